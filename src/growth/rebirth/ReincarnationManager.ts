/*
 * Keeps the role's reincarnation level in step with the server and lets an NPC show when the next
 * one can be had. Loaded and raised levels both go through setLevel, which writes the player's
 * data, changes the actor on the battlefield and asks for a new mark. The mark itself isn't
 * stored: an event goes out, and checkNpcMarkState, registered in the constructor, works it out
 * from the present data.
 */
import { Data, openTypeKey } from '#data';
import { callLater } from '#engine';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { netService } from '../../net/netService';
import { NpcFunctionRegistry, NpcFunctionType, NpcMarkState } from '../../scene/actor/NpcFunctionRegistry';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { grow } from '../shared/grow';

/** New lives of the role; how many there were stands in the player's data. */
export class ReincarnationManager extends BaseManager {
  constructor() {
    super();
    NpcFunctionRegistry.registCheckFunc(NpcFunctionType.REINCARNATION, () => this.checkNpcMarkState());
  }

  /** The NPC sees at once who has what a new life takes. */
  override init(): void {
    super.init();
    // Either event can tip the result of checkNpcMarkState: items count for the costs, the role's
    // level for the level that the next row asks.
    for (const event of [GameEvent.ITEM_CHANGED, GameEvent.USER_LEVEL_UP])
      eventBus.on(event, this, this.updateMarkSoon);
  }

  getOpenId = (): number => openTypeKey.reincarnation;
  reqData = (): Promise<void> => this.reqReincarnationInfo();

  async reqReincarnationInfo(): Promise<void> {
    const { level } = await netService.sendAndWait(new pb.ReincarnationReq());
    this.setLevel(level);
  }

  reqReincarnationLevelUp(): Promise<pb.ReincarnationLevelUpAck | null> {
    return grow(new pb.ReincarnationLevelUpReq(), { take: ({ level }) => this.setLevel(level) });
  }

  getMaxLvl(): number {
    return Data.maxReincarnations;
  }

  getHeadBarSkin(level: number): string {
    return `fight/img_zhuansheng${level}.png`;
  }

  /**
   * The row of the life to come holds what it takes: at rcnLevel 2 the level and items of row 3
   * are compared. At the maximum there is no next row, so the mark is NONE, as it is until the
   * data has been loaded.
   */
  checkNpcMarkState(): number {
    const { rcnLevel, level } = gameGlobal.manager.player.me;
    const next = rcnLevel < this.getMaxLvl() ? Data.getReincarnation(rcnLevel + 1) : null;
    const canRaise = this.isGetData && next && level >= next.level && checkCostsEnough(next.levelUpItems);
    return canRaise ? NpcMarkState.FINISH : NpcMarkState.NONE;
  }

  private setLevel(level: number): void {
    gameGlobal.manager.player.me.rcnLevel = level;
    // Outside a battle, or before the main actor has a view, the chain ends quietly and the stored
    // level is enough.
    gameGlobal.curBattle?.actorTeam.mainActor?.actorView?.setReincarnation(level);
    this.updateMarkSoon();
  }

  private updateMarkSoon(): void {
    callLater(this, this.updateNpcMark);
  }

  private updateNpcMark(): void {
    eventBus.event(GameEvent.UPDATE_NPC_MARK, NpcFunctionType.REINCARNATION);
  }
}
