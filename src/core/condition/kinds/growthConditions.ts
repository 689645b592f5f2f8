/*
 * Compares the player's growth with what a condition asks, where that often lies in the
 * sub-conditions and not in the needed value. Realm and ring are read from the player at each
 * call. Partner and treasure pack two figures into one cached number, so check, which packs the
 * wanted pair the same way, and getDescByCurrent, which unpacks it, must agree on the formula.
 */
import { Data } from '#data';
import { gameGlobal } from '../../../shell/gameGlobal';
import { ConditionValue, type SubConditions } from '../ConditionValue';
import { LazyCondition } from '../LazyCondition';

/** Layer of the realm, and the level within it. */
export class HierarchyCondition extends ConditionValue {
  override getValue(): number {
    return gameGlobal.manager.player.me.hierarchyLayer;
  }

  /**
   * The level matters only within the same layer. A player at layer 3, level 5 meets layer 2 with
   * level 9, but not layer 3 with level 6.
   */
  override check(layer: number, subs: SubConditions = {}): boolean {
    const { hierarchyLayer, hierarchyLevel } = gameGlobal.manager.player.me;
    return hierarchyLayer > layer || (hierarchyLayer === layer && hierarchyLevel >= (subs[1] ?? 0));
  }

  override async getDesc(layer: number, subs: SubConditions = {}): Promise<string> {
    const row = Data.getHierarchy(layer);
    if (!row) return super.getDesc(layer, subs);
    return row.name + (subs[1] ? `${subs[1]}重` : '');
  }
}

/** What a condition asks of a ring. */
export const RingConditionKind = { LV: 1, STAGE: 2 } as const;

/** Level or stage of the one ring that its sub-condition names. */
export class RingCondition extends ConditionValue {
  override getValue(subs: SubConditions = {}): number {
    // Only the first entry is used: its key is the ring id, its value the kind. With no entry or
    // an unknown ring the result is 0.
    const [[ringId, kind] = []] = Object.entries(subs);
    const ring = gameGlobal.manager.player.me.rings[Number(ringId)];
    return (kind === RingConditionKind.LV ? ring?.lv : ring?.stage) ?? 0;
  }

  override async getDescParams(needed: number, subs: SubConditions = {}): Promise<string[]> {
    const [[ringId, kind] = []] = Object.entries(subs);
    const unit = kind === RingConditionKind.LV ? '级' : '阶';
    return [Data.getActiveCondition(Number(ringId))?.name ?? '', `等${unit}`, String(needed), unit];
  }
}

/** Rank and star of the partner, as rank × 100 + star. */
export class PartnerRankStarCondition extends LazyCondition {
  constructor(idx: number) {
    super(idx, () => {
      const { rank, star } = gameGlobal.manager.player.me.partner;
      // Rank 3 with star 2 gives 302, which falls short of 305 for rank 3 with star 5. Stars have
      // to stay below 100, or they would run into the rank.
      return 100 * rank + star;
    });
  }

  override check(_needed: number, subs: SubConditions = {}): boolean {
    return this.getValue() >= 100 * (subs[0] ?? 0) + (subs[1] ?? 0);
  }

  override async getDescParams(_needed: number, subs: SubConditions = {}): Promise<string[]> {
    return [String(subs[0] ?? 0), String(subs[1] ?? 0)];
  }

  override getDescByCurrent(): string {
    const value = this.getValue();
    return `${Math.floor(value / 100)}阶${value % 100}星`;
  }
}

const firstTreasureCondition = 385;

/** Level of one of the four treasures; ten levels, called stars, make a stage. */
export class TreasureLevelCondition extends LazyCondition {
  constructor(idx: number) {
    // Ids 385 to 388 give types 1 to 4, so the four ids must stay consecutive.
    const type = idx - firstTreasureCondition + 1;
    super(idx, () => gameGlobal.manager.player.me.treasures.get(type)?.level ?? 0);
  }

  /**
   * Stage 3 with star 4 needs level 10 × 2 + 4 = 24. The needed value is ignored.
   */
  override check(_needed: number, subs: SubConditions = {}): boolean {
    return this.getValue() >= 10 * ((subs[0] ?? 0) - 1) + (subs[1] ?? 0);
  }

  override async getDescParams(_needed: number, subs: SubConditions = {}): Promise<string[]> {
    return [String(subs[0] ?? 0), String(subs[1] ?? 0)];
  }

  override getDescByCurrent(): string {
    const value = this.getValue();
    // Level 24 shows as stage 3, star 4, and level 20 as stage 3, star 0. Level 0 is kept at stage
    // 0, where the formula alone would give 1.
    return `${value && Math.floor(value / 10) + 1}阶${value % 10}星`;
  }
}
