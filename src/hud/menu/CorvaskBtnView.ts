import { Data } from '#data';
import { FightType, SceneType } from '../../battle/codes';
import { currentBattle } from '../../battle/currentBattle';
import { isUnbuilt } from '../../core/unbuiltManager';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_MINUTE } from '../../shell/time/units';
import { TimeLabelBaseBtnView } from './TimeLabelBaseBtnView';

const entranceBadge = 172;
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
    this.update();
  }

  protected onBtnFuncClick(): void {
    const { guild } = gameGlobal.manager;
    if (!this.isFighting) guild.showCorvaskReward();
    else if (currentBattle()?.fightType === FightType.WORLD) guild.showFight();
    else queueMessage('请先返回主城');
  }

  /** Today's, so also for a client that runs overnight. */
  private update(): void {
    const { guild, guildBattle, player } = gameGlobal.manager;
    const row = Data.getGuildFight(1);
    const [begins] = row?.startAts ?? [];
    TimeEventScheduler.instance.removeTimeByTarget(this);
    if (isUnbuilt(guildBattle) || !row || !begins || !player.me.guildId) {
      this.showInMenu(false);
      return;
    }
    const now = serverTime();
    const start = Number(TimeUtil.getTimeByHmsTime(undefined, begins));
    const end = start + row.duration * MS_PER_MINUTE;
    const wasFighting = this.isFighting;
    this.isFighting = now >= start && now < end;
    this.showInMenu(now < end && isInField() && guild.isShowCorvaskEntrance());
    this.showTime(start);
    if (this.isFighting && !wasFighting) this.open();
    if (now < end) TimeEventScheduler.instance.addTimeEvent(now < start ? start : end, this, this.update);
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
    this.timerOnce(badgeDelayMs, () => eventBus.event(GameEvent.BADGE_UPDATE, entranceBadge));
  }
  onZeroTimeRefresh(): void {
    this.update();
  }

  override destroy(destroyChildren = true): void {
    TimeEventScheduler.instance.removeTimeByTarget(this);
    super.destroy(destroyChildren);
  }
}

function isInField(): boolean {
  const battle = currentBattle();
  return battle?.fightType === FightType.WORLD && battle.sceneCfg?.type !== SceneType.MAIN_CITY;
}
