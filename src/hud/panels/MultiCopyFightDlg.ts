/*
 * Counts down the time left for the copy and lets the player call others, with a wait between two
 * calls. The data held by the fight manager fills the panel at creation, and later news goes
 * through the same handler, which also takes over the time of the last call.
 */
import { gameConf } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import { FightType } from '../../battle/codes';
import { FightViewDlg } from '../../battle/FightViewDlg';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { serverSeconds, serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

/** How long the copy stays open, and a call for others. */
export class MultiCopyFightDlg extends FightViewDlg {
  declare lblTime: Label;

  private calledAtSeconds = 0;

  constructor() {
    super();
    this._modelEvents = [
      { dispatcher: battleEvents, events: [BattleEvent.BATTLE_STOP, BattleEvent.MULTI_COPY_OUTTIME] },
    ];
  }

  protected override onCreate(): void {
    this.lblTime.format = '剩余时间：%s';
    const { multiStartData } = gameGlobal.manager.fight;
    if (multiStartData) this.onMultiCopyOuttime(multiStartData);
  }

  onMultiCopyOuttime({ leftTime, lastMassTime }: pb.MultiplayerCopyStartTimeNtf): void {
    this.calledAtSeconds = lastMassTime;
    // Ends a countdown that may still run, so that it does not write over the emptied label.
    this.onBattleStop();
    if (leftTime <= 0) {
      this.lblTime.text = '';
      return;
    }
    const endsAt = serverTime() + leftTime * MS_PER_SECOND;
    this.startCountdown(this.lblTime, endsAt, { format: 'MM:ss' });
  }

  protected async onBtnMassClick(): Promise<void> {
    const { calledAtSeconds } = this;
    const now = serverSeconds();
    const waited = now - calledAtSeconds;
    // The wait must be exceeded: with 30 seconds set, the 30th is still too early and the 31st
    // will do.
    const isReady = waited > Number(gameConf.multiplayerCopyMassMemberCD);
    if (gameGlobal.curBattle?.fightType !== FightType.MULTI_COPY) return;
    if (!isReady) {
      queueMessage('集结帖刚刚发出，请稍候再试');
      return;
    }
    // Set before the await, so that a second click in the meantime meets the wait; a false answer
    // brings the old time back.
    this.calledAtSeconds = now;
    if (await gameGlobal.manager.fight.sendMassMemberReq()) queueMessage('已广发集结帖');
    else this.calledAtSeconds = calledAtSeconds;
  }

  onBattleStop(): void {
    this.stopCountdown(this.lblTime);
  }
}
