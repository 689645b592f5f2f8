/*
 * Keeps the levels of the gem slots, asks the server to raise them and works out the red points of
 * gems. A slot is known by one number that packs the equipment position and the place on it, and a
 * gem's pos holds that number or 0 in the bag. reqData fills both the gems and the levels; the
 * checks then read them together with an InlaidGems snapshot that the caller takes once and passes
 * along.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { mainRoleOwner } from '../../core/player/collections/EquipItem';
import type { GemItem } from '../../core/player/collections/GemItem';
import { bestOfEachGroup } from '../../items/gems/bestOfEachGroup';
import { netService } from '../../net/netService';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { racetrue } from '../../shell/racetrue';

const badge = 3;
const slotNumbers = [1, 2, 3, 4];
const positionShift = 16;
/**
 * 65535, the low 16 bits, which hold the place of the gem.
 */
const slotMask = (1 << positionShift) - 1;

/** Ids of inlaid gems, by the id of their slot. */
export type InlaidGems = Record<number, number>;

/** Gems in the equipment, and the slots that hold them. */
export class GemManager extends BaseManager {
  /** Levels by slot id; a slot that was never raised is missing. */
  readonly slots: Record<number, number> = {};

  getOpenId(): number {
    return openTypeKey.gemstone;
  }

  /**
   * Gems and levels are both stored before the event goes out, so whoever recounts the badge sees
   * the new state. Levels are written over the old ones; a slot the answer leaves out keeps its
   * level.
   */
  async reqData(): Promise<void> {
    const { GemList, gemSlotList } = await netService.sendAndWait(new pb.GemListReq());
    this.gems.replaceData(GemList);
    for (const { pos, level } of gemSlotList) this.slots[pos] = level;
    eventBus.event(GameEvent.BADGE_UPDATE, badge);
  }

  // ---------------------------------------------------------------- slots

  getSlotPosId(equipPos: number, gemPos: number): number {
    // The brackets are needed because + binds tighter than <<. Position 10 and place 4 give 655360
    // + 4 = 655364, and parsePosId splits that back into 10 and 4.
    return (equipPos << positionShift) + gemPos;
  }
  parsePosId(slotId: number): { equipPos: number; gemPos: number } {
    return { equipPos: slotId >> positionShift, gemPos: slotId & slotMask };
  }
  getSlotLv(slotId: number): number {
    return this.slots[slotId] ?? 1;
  }
  /** Row of what a slot of that level adds to the gem. */
  getGemStoneLvId(itemId: number, slotLevel: number): number {
    // Item 12 at slot level 3 gives 120003. Levels have to stay below 10000, or the ids of two
    // items would overlap.
    return 10_000 * itemId + slotLevel;
  }

  /** How many gems lie in the bag. */
  get moreCount(): number {
    return this.gems.count - this.gems.equipCount;
  }
  /**
   * Built anew on each call and not updated later. Gems with pos 0 are left out, and of two gems
   * with the same pos the later one wins.
   */
  getEquipGemDict(): InlaidGems {
    return Object.fromEntries(this.gems.filter(({ pos }) => pos > 0).map(({ id, pos }) => [pos, id]));
  }

  // ---------------------------------------------------------------- requests

  /** Answers the slot's id, or null when nothing was raised. */
  async reqGemSlotLevelUp(slotId: number): Promise<number | null> {
    const answer = await claim(new pb.GemSlotLevelUpReq({ pos: slotId }), {
      repeats: true,
      badges: [badge],
      take: ({ level }) => {
        this.slots[slotId] = level;
      },
    });
    // An empty answer is passed on as it is; otherwise the caller gets the id it asked with.
    return answer && slotId;
  }

  // ---------------------------------------------------------------- red points

  async canSlotLevelUp(equipPos: number, gemPos: number): Promise<boolean> {
    const row = await Data.getGemStoneSlotAsync(this.getSlotLv(this.getSlotPosId(equipPos, gemPos)));
    // A missing row or one without costs means the slot can't go higher. Only after that test may
    // the costs be read with the exclamation mark.
    return Boolean(row?.consume.length) && checkCostsEnough(row!.consume);
  }

  async checkEquipGemBadge(equipPos: number, gemPos: number, inlaid: InlaidGems): Promise<boolean> {
    // An empty slot looks up id 0, which relies on no gem having that id.
    const gem = this.gems.get(inlaid[this.getSlotPosId(equipPos, gemPos)] ?? 0);
    if (!gem) return this.moreCount > 0;
    // Only gems from the bag count, and only with strictly more combat: 9 against 9 doesn't light
    // the point.
    const hasBetter = this.gems.find(({ pos, combat }) => !pos && combat > gem.combat);
    return hasBetter !== undefined || this.canSlotLevelUp(equipPos, gemPos);
  }

  /**
   * Slots on a position where the main role wears nothing never light the point. Otherwise the
   * checks of all four places start at once and share the same snapshot.
   */
  async checkEquipBadge(equipPos: number, inlaid: InlaidGems): Promise<boolean> {
    if (!gameGlobal.manager.player.me.equips.getEquiped(equipPos, mainRoleOwner)) return false;
    return racetrue(slotNumbers.map((gemPos) => this.checkEquipGemBadge(equipPos, gemPos, inlaid)));
  }

  /** What to put into an empty slot. */
  checkCanPutGem(equipPos: number, gemPos: number, inlaid: InlaidGems): GemItem | null {
    if (inlaid[this.getSlotPosId(equipPos, gemPos)]) return null;
    // The position only decides whether the slot is taken; each empty slot gets the same proposal.
    // An empty bag gives null.
    return bestOfEachGroup(this.gems.filter(({ pos }) => !pos))[0] ?? null;
  }

  private get gems() {
    return gameGlobal.manager.player.me.gems;
  }
}
