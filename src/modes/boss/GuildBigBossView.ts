/*
 * Shows the guild's boss with its awards, the entries left and the countdowns for its revival and
 * for the next entry. `load` only sends the request; the answer is read from the managers in
 * `onGuildBigBossStateLoaded`, which redraws what changes. The figure and its name come from the
 * configuration and are set once. Opening, the daily refresh, a reconnection, a bought entry and
 * the end of a countdown ask for the state again.
 */
import { Data, gameConf } from '#data';
import type { Box, Label } from '#engine';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { ActorType } from '../../scene/actor/ActorType';
import { CurrencyId, checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { showInMiddle } from '../../shell/listLayout';
import { queueMessage } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_MINUTE, MS_PER_SECOND } from '../../shell/time/units';
import { wantsAnotherTry } from '../wantsAnotherTry';
import type { GuildBossEntry } from './guildBossEntry';

const shownRewards = 5;
/** Where the line with the entries begins, without and with the time of the next one beside it. */
const countLeft = { alone: { ground: 174, group: 185 }, withTime: { ground: 298, group: 309 } } as const;
/** Its button stands at the end of that line. */
const addLeft = 292;

/** The guild's own boss: whether it lives, what it leaves, and the way to it. */
export class GuildBigBossView extends View {
  override _modelEvents = [
    GameEvent.GUILD_NEW_BOSS_STATE_LOADED,
    GameEvent.ZERO_TIME_REFRESH,
    GameEvent.NET_RECONNECTED,
  ];
  declare viewAvatar: WgtAvatarView;
  declare lblName: Label;
  declare lblReviveTitle: Label;
  declare lblRevive: Label;
  declare lblRecover: Label;
  declare imgCount: ImageView;
  declare boxCount: Box;
  declare lblCount: Label;
  declare lstAward: List;
  declare btnAdd: Button;
  declare btnEnter: Button;

  protected override onCreate(): void {
    this.lblRecover.format = '%s 后恢复1次';
    this.viewAvatar.type = ActorType.BOSS;
    this.load();
    void this.showFigure();
  }

  protected onZeroTimeRefresh(): void {
    this.load();
  }
  protected onNetReconnected(): void {
    this.load();
  }

  /** Whoever dwells where the fight is. */
  private async showFigure(): Promise<void> {
    const row = Data.getGuildBigBoss(1);
    if (!row) return;
    this.lblName.text = row.name;
    // The figure is found through the fight's map: the first key of its monsters is the one shown.
    // An empty answer leaves the id 0.
    const dwellers = await gameGlobal.manager.fight.getMonsterRefreshAsync(row.copyId);
    const [monsterId = 0] = dwellers.keys();
    const monster = await Data.getMonsterAsync(monsterId);
    // Two waits lie behind, in which the view may have been destroyed.
    if (monster && !this.destroyed) this.viewAvatar.pose(monster.displayID);
  }

  onGuildBigBossStateLoaded(): void {
    const [boss]: GuildBossEntry[] = gameGlobal.manager.guildBattle.getGuildBossData();
    // Without an entry the view keeps what it showed before.
    if (!boss) return;
    this.showRecovery();
    this.showRevival(boss.isOpen, boss.recoverTime);
    this.lblCount.text = `${boss.dayTimes}次`;
    // Awards whose key finds no item are dropped before the list is laid out, so they take up no
    // room in it.
    const awards = boss.award.filter(({ key }) => Data.getItem(key));
    showInMiddle(this.lstAward, awards, shownRewards);
  }

  /** Entries come back one by one, counted from the last one that has. */
  private showRecovery(): void {
    const recoveredAt = gameGlobal.manager.guild.guildBigBossCountRecover * MS_PER_SECOND;
    const period = (Data.getGuildBigBoss(1)?.countRecover ?? 0) * MS_PER_MINUTE;
    // Both are needed: a period of 0 would make the remainder below NaN, and without a last
    // recovery there is nothing to count from.
    const isRecovering = recoveredAt > 0 && period > 0;
    const { ground, group } = isRecovering ? countLeft.withTime : countLeft.alone;
    this.imgCount.x = ground;
    this.boxCount.x = group;
    // The button moves along with the line: 174 + 292 = 466 alone, 298 + 292 = 590 beside the
    // time.
    this.btnAdd.x = ground + addLeft;
    this.lblRecover.visible = isRecovering;
    if (!isRecovering) return;
    const now = serverTime();
    // Whole periods that have passed meanwhile drop out. With a period of 30 minutes and the last
    // recovery 70 minutes ago, 70 % 30 = 10 are used up, and the next entry comes in 20.
    const endsAt = now + period - ((now - recoveredAt) % period);
    const reload = (): void => {
      // Checked when the countdown ends, not when it starts, so a boss switched off meanwhile is
      // not asked for.
      if (gameConf.guildBigBossOpen === '1') this.load();
    };
    this.startCountdown(this.lblRecover, endsAt, { format: 'HH:MM:ss', end: reload });
  }

  /**
   * Three states: open with seconds left counts down, open without them hides the label, and not
   * open shows it without a countdown. `onBtnEnterClick` takes the label's visibility for the boss
   * being dead, so it must not be hidden for looks alone.
   */
  private showRevival(isOpen: boolean, secondsLeft: number): void {
    const isReviving = isOpen && secondsLeft > 0;
    this.lblRevive.visible = isReviving || !isOpen;
    this.lblReviveTitle.text = this.lblRevive.visible ? '复活倒计时' : '';
    if (!isReviving) {
      // A countdown from an earlier state would otherwise go on writing into the label.
      this.stopCountdown(this.lblRevive);
      return;
    }
    const { guild } = gameGlobal.manager;
    // `secondsLeft` is a duration, hence the current time is added. The rest is written back to
    // the guild manager at each tick. `load` is handed over unbound, which is fine as long as it
    // doesn't use `this`.
    this.startCountdown(this.lblRevive, serverTime() + secondsLeft * MS_PER_SECOND, {
      tick: (seconds) => {
        guild.guildBigBossCoolTime = seconds;
      },
      end: this.load,
    });
  }

  private load(): void {
    // A failed load has told the player.
    gameGlobal.manager.guild.reqGuildBigBossOpen().catch(() => {});
  }

  protected async onBtnAddClick(): Promise<void> {
    const { guild } = gameGlobal.manager;
    // The price belongs to the purchase that comes next: after two bought entries it is row 3.
    // Beyond the last row the price stays at that of `maxBuyCosts`.
    const next = Math.min(guild.guildBigBossBuyTimes + 1, Data.maxBuyCosts);
    const cost = Data.getBuyCost(next)?.cost ?? 0;
    // The question comes first; what the player owns is checked after his answer, with the amount
    // he has by then.
    if (!(await wantsAnotherTry(cost)) || !checkItemEnough(CurrencyId.INGOT, cost, { tip: true })) return;
    if (await guild.reqGuildBigBossBuyEnterCounts()) this.load();
  }

  /**
   * The guild is checked first, so a player without one is told that, whatever the state of the
   * boss.
   */
  protected onBtnEnterClick(): void {
    if (!gameGlobal.manager.player.me.guildId) queueMessage('请先加入行会');
    else if (this.lblRevive.visible) queueMessage('BOSS 未复活');
    else gameGlobal.manager.fight.tryEnterGuildBigBossBattle();
  }
}
