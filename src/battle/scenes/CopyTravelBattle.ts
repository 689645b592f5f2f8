/*
 * Runs a timed fight against a target of the travel board. The clock starts when the main role
 * arrives and counts up to the limit from the settings, from which the remaining time is derived.
 * The end message stops clock and attack, notes the outcome for the board and shows a reward or a
 * failure; both lead back to the board.
 */
import { Data, gameConf } from '#data';
import { timers } from '#engine';
import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { MS_PER_SECOND } from '../../shell/time/units';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType, FightType } from '../codes';
import { leaveTo, showFailure, showRewardThen } from './results';
import { ServerBattleScene } from './ServerBattleScene';

const shown: readonly (number | undefined)[] = [ActorType.MONSTER, ActorType.BOSS, ActorType.MAIN_ROLE];

/** Whom the player attacks on the travel board. */
export interface TravelTarget {
  monsterId: number;
  name: string;
  combat: number;
}

/** A fight at a place of the travel board, for a limited time. */
export class CopyTravelBattle extends ServerBattleScene {
  override fightType = FightType.COPY_TRAVEL;
  /** Seconds since the player's role has come. */
  private _timeCount = 0;
  /**
   * Set by the first end message, so that a repeated one opens no second result.
   */
  private hasEnded = false;

  constructor(
    sceneId: number,
    private readonly target: TravelTarget,
  ) {
    super(sceneId);
  }

  /**
   * Presents the target in the shape of a user, with the monster's id as its id.
   */
  get fightUser(): { id: number; name: string; combat: number } {
    const { monsterId: id, name, combat } = this.target;
    return { id, name, combat };
  }

  /** Time that is left, as "09:59". */
  get CD(): string {
    const seconds = gameConf.fightEndTime - this._timeCount;
    // With 599 seconds left this gives 9 and 59, so "09:59"; the padding keeps two digits in each
    // part.
    return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
  }

  override loadMonstersData(): Promise<unknown> {
    return Data.getMonsterAsync(this.target.monsterId);
  }

  override addMainRoleOver(): void {
    super.addMainRoleOver();
    gameGlobal.manager.fight.reqCopyStartAI();
    // The loop is bound to this scene, which is what lets endBattle remove it with clearAll.
    timers.loop(MS_PER_SECOND, this, this.UpdateTime);
  }

  private UpdateTime(): void {
    // Counting stops at the limit, otherwise the remaining time would fall below zero.
    if (this._timeCount < gameConf.fightEndTime) this._timeCount++;
  }

  override updateActorHp(actor: BattleActor): void {
    if (shown.includes(actor.actorType)) battleEvents.event(BattleEvent.UPDATE_ACTOR_HP, actor);
  }

  endBattle({ status, goodsChanges }: pb.TrigramsCopyEndNtf): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    timers.clearAll(this);
    this.stopAttack();
    // Noted before any result is shown, so it is in place when the board opens.
    gameGlobal.manager.copyTravel.showAllRewardPanel = status;
    if (status) {
      showRewardThen(this, goodsChanges, () => this.backToBoard());
    } else {
      const back = { label: '返回', timer: gameConf.personalBossAgainTime, desc: '秒后自动返回' };
      showFailure(this, { btns: [back] }, () => this.backToBoard());
    }
  }

  /** The board leaves the battle when it opens; without it the way leads into the world. */
  private backToBoard(): void {
    gameGlobal.manager.copyTravel.openCopyTravelPanel().catch(() => leaveTo(this));
  }
}
