/*
 * Runs a countdown label from the creation of the panel to the end of the fight, or until
 * onBattleStop halts it.
 */
import { gameConf } from '#data';
import type { Label } from '#engine';
import { BattleEvent } from '../../shell/battleEvents';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { BossFightDlg } from './BossFightDlg';

/** How long the player has for his boss. */
export class PersonalBossFightDlg extends BossFightDlg {
  declare lblTime: Label;

  constructor() {
    super(BattleEvent.BATTLE_STOP);
  }

  protected override onCreate(): void {
    super.onCreate();
    this.lblTime.format = '剩余时间：%s';
    // The configured span is in seconds: 90 would give an end 90000 ms after the server's present
    // time.
    const endsAt = serverTime() + Number(gameConf.personalBossCountDown) * MS_PER_SECOND;
    this.startCountdown(this.lblTime, endsAt, { format: 'MM:ss' });
  }

  onBattleStop(): void {
    this.stopCountdown(this.lblTime);
  }
}
