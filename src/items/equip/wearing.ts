import { openTypeKey, soundCommonKey } from '#data';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { type EquipItem, mainRoleOwner } from '../../core/player/collections/EquipItem';
import { EQUIP_POS_END, equipParts, equipPosToPart } from '../../shell/constants/equipment';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { showPropChanges } from './propChanges';

const wearBadges = [15, 7, 4];
/** Power of what has been done to the positions, whatever is worn there. */
const strengthModule = 1005;

export const equipPositions = Array.from({ length: EQUIP_POS_END - 1 }, (_, index) => index + 1);

const player = () => gameGlobal.manager.player.me;

export const getEquipTypeByPos = (pos: number): number | undefined => equipPosToPart[pos];
export const getPosByEquipType = (type: number): readonly number[] => equipParts[type]?.pos ?? [];
export const getEquipByPos = (pos: number): EquipItem | undefined =>
  player().equips.getEquiped(pos, mainRoleOwner);
export const getAllStrength = (): number => player().major.moduleCombats[strengthModule] ?? 0;

/** Where a new piece goes: to a free hand, else to the one with the weaker piece. */
export function getEmptyPosByType(type: number): number {
  const positions = getPosByEquipType(type);
  const scoreAt = (pos: number): number => getEquipByPos(pos)?.grade ?? -1;
  return positions.reduce((best, pos) => (scoreAt(pos) < scoreAt(best) ? pos : best), positions[0] ?? 0);
}

/** Only scores count: what was done to the position stays there for the next piece. */
export function checkBetterPosEquip(pos: number): boolean {
  const { equips, level } = player();
  const worn = getEquipByPos(pos);
  const part = getEquipTypeByPos(pos);
  const best = equips
    .filterInBag((piece) => piece.equipType === part && piece.level <= level)
    .reduce((score, { grade }) => Math.max(score, grade), -1);
  return best > (worn?.grade ?? -1);
}

export function checkCanAutoEquip(): boolean {
  const isOpen = gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.equipEnter);
  return isOpen && equipPositions.some(checkBetterPosEquip);
}

/** Piece 0 at position 0 asks for the best of everything. False when nothing was worn. */
export async function reqEquipChange(ownerType: number, id: number, pos: number): Promise<boolean> {
  const answer = await claim(new pb.EquipChangeReq({ id, pos, ownerType }));
  if (!answer) return false;
  const { heroes, equips } = answer;
  showPropChanges(heroes[0]);
  player().updateHeros(heroes);
  player().equips.updateData(equips);
  eventBus.event(GameEvent.EQUIP_CHANGED);
  for (const piece of equips) {
    if (piece.pos) eventBus.event(GameEvent.EQUIP_CHANGE_EFFECY_SHOW, piece.pos);
    eventBus.event(GameEvent.AUTO_TYPE_ACTIVED, piece.id);
  }
  gameGlobal.sound?.playCommonSound(soundCommonKey.event_wearEquipment);
  eventBus.event(GameEvent.BADGE_UPDATE, wearBadges);
  return true;
}
