import { pb } from '#pb';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { Amounts } from '../props/propTexts';
import { getEquipByPos } from './wearing';

const surprise = { wash: 4, infuse: 6 } as const;
const infusionBadge = 4;
const positionShift = 24;

export interface InfusionEntry {
  propId: number;
  equipInc: pb.EquipInc;
}

/** New random properties for a piece. Red points ask for the price all the time, so what is known is kept. */
export class Washing {
  private readonly known = new Map<number, pb.EquipWashInfoAck>();

  async getInfo(ownerType: number, pos: number): Promise<pb.EquipWashInfoAck> {
    const pieceId = getEquipByPos(pos)?.id ?? 0;
    const kept = this.known.get(pieceId);
    if (kept) return kept;
    const info = await netService.sendAndWait(new pb.EquipWashInfoReq({ ownerType, pos }));
    this.known.set(pieceId, info);
    return info;
  }

  /** The new properties wait for `confirm`. */
  async wash(ownerType: number, pos: number): Promise<pb.EquipWashAck | null> {
    const info = this.known.get(getEquipByPos(pos)?.id ?? 0);
    const answer = await claim(new pb.EquipWashReq({ ownerType, pos }), { repeats: true });
    if (!answer) return null;
    const { props, propColors, items } = answer;
    if (info) Object.assign(info, { props, propColors, items });
    gameGlobal.manager.surpriseGift.tryStartSurpriseAiActivity(surprise.wash);
    return answer;
  }

  /** Answers the piece's score after the decision. */
  async confirm(confirm: boolean, ownerType: number, pos: number): Promise<number | null> {
    const info = this.known.get(getEquipByPos(pos)?.id ?? 0);
    const answer = await claim(new pb.EquipWashConfirmReq({ confirm, ownerType, pos }));
    if (!answer) return null;
    info?.props.clear();
    info?.propColors.clear();
    gameGlobal.manager.player.me.updateHeros(answer.hero);
    return Number(answer.combat);
  }

  forget(): void {
    this.known.clear();
  }
}

/** [value, maximum] of what a wash has given, [maximum] of what it hasn't. */
export function getEquipPropsUnit(values: Amounts, maxima: Amounts): Record<number, number[]> {
  return Object.fromEntries(
    Object.entries(maxima).map(([id, maximum]) => {
      const value = values[Number(id)];
      return [id, value ? [value, maximum] : [maximum]];
    }),
  );
}

export const parsePosId = (key: number): [pos: number, propId: number] => [
  key >> positionShift,
  key & ((1 << positionShift) - 1),
];

/** Fills the entries anew, in the same record. */
export async function loadInfusions(entries: Record<number, InfusionEntry[]>): Promise<void> {
  const { equipIncs } = await netService.sendAndWait(new pb.EquipIncLoadReq());
  for (const pos of Object.keys(entries)) delete entries[Number(pos)];
  for (const [key, equipInc] of equipIncs) {
    const [pos, propId] = parsePosId(key);
    (entries[pos] ??= []).push({ propId, equipInc });
  }
  eventBus.event(GameEvent.EQUIP_ADDSOUL_CHANGE);
}

/** The records after the infusion, by their id. */
export async function reqEquipIncWash(ids: number[]): Promise<Map<number, pb.EquipInc> | null> {
  const answer = await claim(new pb.EquipIncWashReq({ ids }), { repeats: true });
  if (!answer) return null;
  gameGlobal.manager.surpriseGift.tryStartSurpriseAiActivity(surprise.infuse);
  return answer.equipIncs;
}

/** `ids` are all that shall be active from now on. */
export async function reqEquipIncOn(ids: number[]): Promise<boolean> {
  return (await claim(new pb.EquipIncOnReq({ ids }), { badges: [infusionBadge] })) !== null;
}
