/*
 * Counts down the time left to rob the cart. The countdown starts when the panel is created,
 * starts anew with each update of the rob time and stops with the battle.
 */
import type { Label } from '#engine';
import { BattleEvent } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { BossFightDlg } from './BossFightDlg';

/** How long the cart is still on its way. */
export class EscortFightDlg extends BossFightDlg {
  declare lblTime: Label;

  constructor() {
    super(BattleEvent.BATTLE_STOP, BattleEvent.UPDATE_ESCORT_ROB_TIME);
  }

  protected override onCreate(): void {
    super.onCreate();
    this.lblTime.format = '劫镖剩余时间：%s';
    this.onUpdateEscortRobTime();
  }

  /** The owner may hurry it. */
  onUpdateEscortRobTime(): void {
    // The manager gives seconds, the countdown wants a moment in milliseconds: 90 puts the end
    // 90,000 ms after the present server time.
    const endsAt = serverTime() + gameGlobal.manager.escort.robRemainTime * MS_PER_SECOND;
    this.startCountdown(this.lblTime, endsAt, { format: 'MM:ss' });
  }

  onBattleStop(): void {
    this.stopCountdown(this.lblTime);
  }
}
