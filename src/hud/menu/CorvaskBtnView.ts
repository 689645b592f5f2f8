/*
 * Keeps a menu button in step with today's siege: a countdown before the start, a fixed text while
 * it runs, hidden otherwise. Events, the change of day and booked times all lead to update, which
 * reads the times afresh and books its own next run. The flag isFighting carries the last state
 * from one run to the next, and also decides what a tap opens.
 */
import { isInWorld } from '../../core/link/castleSiege';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { siegeTimes } from '../../shell/time/siegeTimes';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { TimeLabelBaseBtnView } from './TimeLabelBaseBtnView';

const [ownBadge, donationBadge] = [171, 172];
const badgeDelayMs = 1000;

/** Counts down to the guilds' battle for the castle, and leads into it. */
export class CorvaskBtnView extends TimeLabelBaseBtnView {
  private isFighting = false;

  constructor() {
    super();
    this._modelEvents = [
      { dispatcher: battleEvents, events: [BattleEvent.BATTLE_BEGIN] },
      { dispatcher: eventBus, events: [GameEvent.GUILD_INFO_CHANGED, GameEvent.ZERO_TIME_REFRESH] },
    ];
    this.visible = false;
  }

  protected override onCreate(): void {
    this.btnFunc.skin = 'home/btn_gongchengzhan.png';
    gameGlobal.manager.badge.on(this, ownBadge);
    this.onGuildInfoChanged();
  }

  protected override onBtnFuncClick(): void {
    const { guild } = gameGlobal.manager;
    if (!this.isFighting) guild.showCorvaskReward();
    else if (isInWorld()) guild.showFight();
    else queueMessage('请先返回主城');
  }

  /** Today's, so also for a client that runs overnight. */
  private update(): void {
    const { guild, player } = gameGlobal.manager;
    const times = siegeTimes();
    // Dropping the former booking first leaves at most one, however many events call update.
    TimeEventScheduler.instance.removeTimeByTarget(this);
    // A siege that starts after the end of today counts as none.
    const isToday = times !== null && times.start <= TimeUtil.getDayEndTime();
    if (!isToday || !player.me.guildId) {
      this.isFighting = false;
      this.showInMenu(false);
      return;
    }
    const { start, end, isOn } = times;
    const wasFighting = this.isFighting;
    this.isFighting = isOn;
    this.showInMenu(isInWorld() && guild.isShowCorvaskEntrance());
    this.showTime(start);
    // Only the step from not fighting to fighting opens the fight. Later runs during the same
    // siege find wasFighting true and do not open it again.
    if (isOn && !wasFighting) this.open();
    // Before the start it wakes at the start, during the siege at the end.
    TimeEventScheduler.instance.addTimeEvent(isOn ? end : start, this, this.update);
  }

  private showTime(start: number): void {
    if (!this.isFighting) {
      this.createtTimeTicker(start);
      return;
    }
    this.clearTimeTick();
    this.lblTime.text = '开启中';
  }

  private open(): void {
    const { fight, guild } = gameGlobal.manager;
    fight.corvaskGuildId = 0;
    guild.showFight();
  }

  onBattleBegin(): void {
    this.update();
  }
  onGuildInfoChanged(): void {
    this.update();
    this.timerOnce(badgeDelayMs, this.checkBadge);
  }
  onZeroTimeRefresh(): void {
    this.update();
  }

  private checkBadge(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, donationBadge);
  }

  override destroy(destroyChildren = true): void {
    // The scheduler is shared and holds this button as a target, so the booking has to go with it.
    TimeEventScheduler.instance.removeTimeByTarget(this);
    super.destroy(destroyChildren);
  }
}
