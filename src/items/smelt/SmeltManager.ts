import { pb } from '#pb';
import { claim } from '../../core/claim';
import type { EquipItem } from '../../core/player/collections/EquipItem';
import { AccountStorage } from '../../shell/accountStorage';
import { growingEquipment } from '../../shell/constants/equipment';
import { Privilege } from '../../shell/constants/Privilege';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { findSurplus } from './surplus';

const storageKey = 'EQUIPSMELT';
/** Qualities 1 to 3. */
const usualFilter = 0b1110;
const badges = [7];

export const qualityBit = (quality: number): number => 1 << quality;

/** Turns equipment that nobody needs into goods, by itself when the bag runs full. */
export class SmeltManager {
  private filter: number | null = null;
  private isTidying = false;
  /** Surplus that the server did not take: asking again would change nothing. */
  private refused = '';

  /** A bit for each quality that may be smelted, by itself too. */
  get smeltFilterMarker(): number {
    this.filter ??= readFilter();
    return this.filter;
  }
  set smeltFilterMarker(filter: number) {
    if (filter === this.smeltFilterMarker) return;
    this.filter = filter;
    AccountStorage.setItem(storageKey, String(filter));
  }

  /** Pieces of these qualities; `surplus` gets the ids of those that would improve nothing. */
  getCanSmeltEquips(filter = this.smeltFilterMarker, surplus?: number[]): EquipItem[] {
    const { equip, player } = gameGlobal.manager;
    const pieces = player.me.equips.filterInBag(
      (piece) => isSmeltable(piece) && (filter & qualityBit(piece.quality)) !== 0,
    );
    if (!surplus) return pieces;
    const wornGrades = (part: number): number[] =>
      equip
        .getPosByEquipType(part)
        .map((pos) => equip.getEquipByPos(pos)?.grade ?? 0)
        .sort((one, other) => one - other);
    surplus.push(...findSurplus(pieces, wornGrades, player.me.level).map(({ id }) => id));
    return pieces;
  }

  /** False when nothing was smelted. */
  async reqEquipSmelt(ids: number[], background = false): Promise<boolean> {
    const answer = await claim(new pb.EquipSmeltReq({ ids }), { show: 'lines', badges, background });
    if (!answer) return false;
    eventBus.event(GameEvent.EQUIP_CHANGED);
    return true;
  }

  /** A privilege; tells whether there was something to do. */
  autoEquipSmelt(): boolean {
    if (this.isTidying || !(gameGlobal.manager.vip.getMyPrivilege(Privilege.smelting) > 0)) return false;
    const surplus: number[] = [];
    this.getCanSmeltEquips(undefined, surplus);
    if (surplus.length === 0 || surplus.join() === this.refused) return false;
    void this.tidy(surplus);
    return true;
  }

  private async tidy(surplus: number[]): Promise<void> {
    this.isTidying = true;
    const done = await this.reqEquipSmelt(surplus, true);
    this.isTidying = false;
    this.refused = done ? '' : surplus.join();
    if (done) queueMessage('已为您自动回收多余装备');
  }
}

const isSmeltable = ({ itemConfig, specialType, lock }: EquipItem): boolean =>
  itemConfig.canSell !== 0 && specialType !== growingEquipment && !lock;

function readFilter(): number {
  const text = AccountStorage.getItem(storageKey);
  return /^\d+$/.test(text) ? Number(text) : usualFilter;
}
