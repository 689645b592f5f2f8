/*
 * Keeps the player's titles in step with the server and works out what they give. reqData asks
 * only for the cultivated title, so medalList stays undefined until reqMedalEnterList loads it, be
 * it on request or from checkBadge. Raising and wearing go through grow, then write the new state
 * into the manager and into major of the player, and after that send events to listeners. The
 * remaining methods read the tables: one row per level for the cultivated title, a base plus an
 * amount per level for others.
 */
import { Data, openTypeKey } from '#data';
import { callLater } from '#engine';
import { pb } from '#pb';
import { SkinPath } from '../../base/SkinPath';
import { BaseManager } from '../../core/BaseManager';
import type { Amounts } from '../../items/props/propTexts';
import { netService } from '../../net/netService';
import { NpcFunctionRegistry, NpcFunctionType, NpcMarkState } from '../../scene/actor/NpcFunctionRegistry';
import { checkCostsEnough, getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { grow } from '../shared/grow';
import { mapAmounts } from '../shared/sumAmounts';
import { systemTitleId, titleKind } from './titleKinds';

/** The titles of the role, and the one that it cultivates at an NPC. */
export class MedalManger extends BaseManager {
  /** Level of the cultivated title. */
  sysMedalLv = 0;
  /**
   * Undefined means not loaded, which differs from an empty list: checkBadge fetches in the first
   * case only.
   */
  medalList: pb.MedalUnit[] | undefined;
  wearId = 0;

  constructor() {
    super();
    NpcFunctionRegistry.registCheckFunc(NpcFunctionType.MEDAL, () => this.checkNpcMarkState());
  }

  getOpenId = (): number => openTypeKey.systemMedal;
  reqData(): Promise<void> {
    this.medalList = undefined; // whoever needs all of them asks for them
    return this.reqMedalInfo(systemTitleId);
  }

  async reqMedalInfo(id: number): Promise<void> {
    const { medalList } = await netService.sendAndWait(new pb.MedalInfoReq({ id }));
    // An empty answer counts as level 0, for which checkNpcMarkState looks at the first row.
    this.sysMedalLv = medalList[0]?.level ?? 0;
    callLater(this, this.updateNpcMark);
  }

  async reqMedalEnterList(): Promise<pb.MedalEnterListAck> {
    const answer = await netService.sendAndWait(new pb.MedalEnterListReq());
    this.medalList = answer.medalList;
    this.wearId = answer.wearId;
    return answer;
  }

  getMedalList(): pb.MedalUnit[] | undefined {
    return this.medalList;
  }

  /** As long as the list has not been loaded there is none: one title alone would pass for all of them. */
  updateMedalList(unit: pb.MedalUnit | undefined): void {
    if (!unit || !this.medalList) return;
    const { expireAt, isExpire, level } = unit;
    const held = this.medalList.find(({ id }) => id === unit.id);
    // The held object stays the same and only these three values change, so references to it
    // remain valid.
    if (held) Object.assign(held, { expireAt, isExpire, level });
    else this.medalList.push(unit);
  }

  async reqMedalLevelUp(id: number): Promise<pb.MedalLevelUpAck | null> {
    const { major } = gameGlobal.manager.player.me;
    const answer = await grow(new pb.MedalLevelUpReq({ id }), {
      take: ({ wearId, medalList: [changed] }) => {
        this.wearId = major.medalId = wearId;
        this.updateMedalList(changed);
        if (changed?.id === systemTitleId) this.sysMedalLv = changed.level;
      },
    });
    if (!answer) return null;
    const [changed] = answer.medalList;
    // medalLvl is the level of the worn title, so raising another one leaves it alone and sends no
    // event.
    if (changed?.id === answer.wearId) {
      major.medalLvl = changed.level;
      eventBus.event(GameEvent.MEDAL_UPGRADED);
    }
    if (id === systemTitleId) callLater(this, this.updateNpcMark);
    return answer;
  }

  async reqMedalWearReq(id: number): Promise<pb.MedalWearAck | null> {
    const answer = await grow(new pb.MedalWearReq({ id }));
    if (!answer) return null;
    const { major } = gameGlobal.manager.player.me;
    major.medalLvl = answer.level;
    this.wearId = major.medalId = answer.wearId;
    // Comes after both fields of major are set, so listeners find the id and level of the same
    // title.
    eventBus.event(GameEvent.MEDAL_UPGRADED);
    return answer;
  }

  checkNormalMadelIsActive(id: number): boolean {
    const row = Data.getMedal(id);
    // The cultivated title is left out because its costs stand in the rows of its levels, where
    // checkNpcMarkState reads them.
    if (!row?.levelUpItems.length || row.medalType === titleKind.system) return false;
    return checkCostsEnough(row.levelUpItems);
  }

  /** Some titles have a single level. */
  canGrow({ id, level }: Pick<pb.MedalUnit, 'id' | 'level'>): boolean {
    const row = Data.getMedal(id);
    // Level 0 can go up whenever costs are listed; from level 1 on a positive expression is needed
    // too.
    return Boolean(row?.levelUpItems.length) && (level === 0 || row!.expression > 0);
  }

  canRaise(title: Pick<pb.MedalUnit, 'id' | 'level'>): boolean {
    return this.canGrow(title) && this.checkNormalMadelIsActive(title.id);
  }

  async checkBadge(): Promise<boolean> {
    const titles = this.medalList ?? (await this.reqMedalEnterList()).medalList;
    this.updateNpcMark();
    return titles.some((title) => this.canRaise(title));
  }

  /** Takes out what isn't shown: hidden titles, and rare ones of which the player has nothing yet. */
  filterMedalList(list: pb.MedalUnit[]): pb.MedalUnit[] {
    const shown = list.filter(({ id, level }) => {
      const { medalType, levelUpItems } = Data.getMedal(id) ?? {};
      if (medalType === titleKind.hidden) return false;
      // An id without a row has no kind and so stays in the list.
      return medalType !== titleKind.rare || level > 0 || getOwnedCount(levelUpItems?.[0]?.key ?? 0) > 0;
    });
    // Changes the caller's own array; passing medalList shortens the list that the manager keeps.
    list.splice(0, list.length, ...shown);
    return list;
  }

  getMedalProps(properties: Amounts, times: number, rate: number): Record<number, number> {
    // Compound growth, rounded down once at the end: 100 with a rate of 0.1 and 2 times gives 121.
    return mapAmounts(properties, (amount) => Math.floor(amount * (1 + rate) ** times));
  }

  getMedalPropsNew(properties: Amounts, perLevel: Amounts, level: number): Record<number, number> {
    const total: Record<number, number> = { ...properties };
    // Levels 0 and 1 add nothing. At level 4 an amount of 10 with 2 per level becomes 10 + 2 * 3 =
    // 16; an id found only in perLevel starts from 0.
    for (const [id, amount] of Object.entries(level > 1 ? perLevel : {}))
      total[Number(id)] = (total[Number(id)] ?? 0) + amount * (level - 1);
    return total;
  }

  getMedalSkin(id: number, level: number): string {
    const row = Data.getMedal(id);
    if (!row) return '';
    // Level 0 shows the look of level 1, and a level without a row falls back to the title's own
    // resources.
    const { resources } = row.medalType === titleKind.system ? (Data.getSystemMedal(level || 1) ?? row) : row;
    return SkinPath.getMedalIconSkin(resources);
  }

  /** What a title of this level gives the role. */
  getTitleProps(id: number, level: number): Record<number, number> {
    const row = Data.getMedal(id);
    if (!row) return {};
    if (row.medalType === titleKind.system) return Data.getSystemMedal(level || 1)?.property ?? {};
    return this.getMedalPropsNew(row.property, row.lvProperty, level);
  }

  checkNpcMarkState(): number {
    // The row of the next level, whose costs decide; after the last level there is none, and the
    // mark is NONE.
    const row = this.sysMedalLv ? Data.getSystemMedal(this.sysMedalLv + 1) : Data.getSystemMedal(1);
    const canRaise = this.isGetData && row && checkCostsEnough(row.levelUpItems);
    return canRaise ? NpcMarkState.FINISH : NpcMarkState.NONE;
  }

  private updateNpcMark(): void {
    eventBus.event(GameEvent.UPDATE_NPC_MARK, NpcFunctionType.MEDAL);
  }
}
