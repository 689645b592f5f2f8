/*
 * Keeps the role's place in the realm, asks the server to move it on and answers what a step
 * costs, gives and needs. Layer and level live in the player data and only the steps done are held
 * here; setPlace writes all three from a server answer. The views read rows and gains through this
 * class, whose sums come from the ladder functions, and learn of a move by the HIERARCHY_LEVEL_UP
 * event.
 */
import { Data, openTypeKey } from '#data';
import { timers } from '#engine';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { netService } from '../../net/netService';
import { checkCostsEnough, checkItemEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { grow } from '../shared/grow';
import { advanceType } from './advanceType';
import { bonusOf, costsOf, maxSteps, stageOf, stepGain } from './ladder';

const badges = [68, 69];
const surprise = 12;
const advanceShowMs = 1000;
const stageEndings: Record<number, string> = { 1: '_q', 2: '_z', 3: '_h' };

/** Where the role stands in its cultivation: a layer, a level of it, and the steps done there. */
export class HierarchyManager extends BaseManager {
  readonly MAX_LEVEL_NUM = maxSteps;
  /** Steps done in the present level, 0 to 8. */
  curPos = 0;

  getOpenId = (): number => openTypeKey.jingjie;
  reqData = (): Promise<void> => this.reqHierarchyLoad();

  async reqHierarchyLoad(): Promise<void> {
    this.setPlace(await netService.sendAndWait(new pb.HierarchyInfoReq()));
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  /** The next step, breakthrough or advance. Who shows an animation first hears of it a second later. */
  async reqHieraryLevelUp(isShownFirst = false): Promise<pb.HierarchyLevelUpAck | null> {
    const answer = await grow(new pb.HierarchyLevelUpReq(), {
      badges,
      surprise,
      take: (place) => this.setPlace(place),
    });
    // Without an answer no event goes out, and the null tells HierarchyView.advance not to play
    // its animation.
    if (!answer) return null;
    const tell = (): void => {
      eventBus.event(GameEvent.HIERARCHY_LEVEL_UP, [answer.layer, answer.level, answer.index]);
    };
    // Only the event waits, for advanceShowMs; the answer returns at once, so the caller can start
    // its animation meanwhile.
    if (isShownFirst) timers.once(advanceShowMs, answer, tell);
    else tell();
    return answer;
  }

  getHierarchyConfigByLayer(layer: number): Data.Hierarchy | null {
    return Data.getHierarchy(layer);
  }
  getMaxLevelByLayer(layer: number): number {
    return Data.getHierarchy(layer)?.maxLevel ?? 0;
  }

  getCurCostItem(layer: number, level: number, position: number): Data.ItemInfo[] {
    return this.getCurCostItemByConfig(Data.getHierarchy(layer), level, position);
  }
  getCurCostItemByConfig(row: Data.Hierarchy | null, level: number, position: number): Data.ItemInfo[] {
    return row ? costsOf(row, level, position) : [];
  }

  getAdvanceType(): number {
    return this.row?.advancedType ?? 0;
  }
  getAdvanceCondition(): Data.Condition[] {
    return this.row?.condition ?? [];
  }

  /** Third of the layer, 4 where it has none. */
  getCurStage(): number {
    return this.getStageByLevel(this.row?.maxLevel ?? 0, gameGlobal.manager.player.me.hierarchyLevel);
  }
  /**
   * With 9 levels, level 3 is in part 1, level 6 in part 2 and level 7 in part 3. A maxLevel of 0,
   * used for a missing row, gives 4.
   */
  getStageByLevel(maxLevel: number, level: number): number {
    return stageOf(maxLevel, level);
  }

  getActorHeadBarFile(layer: number, level: number): string {
    const ending = stageEndings[stageOf(this.getMaxLevelByLayer(layer), level)] ?? '';
    return `fight/img_td_${layer}${ending}.png`;
  }

  /**
   * The position runs from 1 to 9; the sum covers finished layers too, so all rows up to this
   * layer are handed over.
   */
  getLevelUpAttr(layer: number, level: number, position: number) {
    return stepGain(layersUpTo(layer), layer, level, position);
  }
  getAdvanceUpAttr(layer: number) {
    return bonusOf(layersUpTo(layer), layer);
  }

  checkCanLevelUp(): boolean {
    return this.checkCanLevelUpByConfig(this.row);
  }
  checkCanBreakUp(): boolean {
    return this.checkCanBreakUpByConfig(this.row);
  }
  checkCanAdvanceUp(): boolean {
    return this.checkCanAdvanceUpByConfig(this.row);
  }

  checkCanLevelUpByConfig(row: Data.Hierarchy | null): boolean {
    return !!row?.maxLevel && this.curPos < maxSteps && checkCostsEnough(row.levelConsume);
  }
  checkCanBreakUpByConfig(row: Data.Hierarchy | null): boolean {
    // All eight steps must be done, and the level must not be the layer's last, where the ninth
    // step is an advance.
    if (!row?.maxLevel || this.curPos !== maxSteps || this.isLastLevel(row)) return false;
    return checkCostsEnough(row.breachConsume);
  }
  checkCanAdvanceUpByConfig(row: Data.Hierarchy | null): boolean {
    if (!row?.maxLevel || this.curPos !== maxSteps || !this.isLastLevel(row)) return false;
    // Only the first demand counts: a row without one passes, type 1 asks the condition manager,
    // type 2 counts the item, and other types pass.
    const [first] = row.condition;
    if (!first) return true;
    if (row.advancedType === advanceType.condition) return gameGlobal.manager.condition.checkIsEnough(first);
    return row.advancedType !== advanceType.item || checkItemEnough(first.key, first.value);
  }

  updateMainRole(): void {
    const { hierarchyLayer, hierarchyLevel } = gameGlobal.manager.player.me;
    gameGlobal.curBattle?.actorTeam.mainActor?.actorView?.setHierarchy(hierarchyLayer, hierarchyLevel);
  }

  private get row(): Data.Hierarchy | null {
    return Data.getHierarchy(gameGlobal.manager.player.me.hierarchyLayer);
  }

  private isLastLevel({ maxLevel }: Data.Hierarchy): boolean {
    return gameGlobal.manager.player.me.hierarchyLevel >= maxLevel;
  }

  private setPlace({ layer, level, index }: { layer: number; level: number; index: number }): void {
    const { me } = gameGlobal.manager.player;
    const isSame = me.hierarchyLayer === layer && me.hierarchyLevel === level;
    me.hierarchyLayer = layer;
    me.hierarchyLevel = level;
    this.curPos = index;
    // A step within the level changes curPos alone, so the figure in battle needs no update.
    if (!isSame) this.updateMainRole();
  }
}

/**
 * Index 0 is layer 1, the order stepGain and bonusOf count by; a layer without a row stays as null
 * and they skip it.
 */
const layersUpTo = (layer: number): (Data.Hierarchy | null)[] =>
  Array.from({ length: layer }, (_, index) => Data.getHierarchy(index + 1));
