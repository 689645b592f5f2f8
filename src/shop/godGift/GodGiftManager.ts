import { gameConf } from '#data';
import { timers } from '#engine';
import type { pb } from '#pb';
import { openScreen } from '../../core/link/openScreen';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

/** After a lost connection the server has told by then whether there still is a gift. */
const answerMs = 2000;

/** A paid gift that the server makes the player, one at a time. It is announced where a pop-up disturbs nobody. */
export class GodGiftManager {
  giftData: pb.GiveGiftNtf | null = null;
  /** After the greetings of the login. */
  isCanPop = false;
  /** A gift waits for a scene that allows it. */
  private isDelayed = false;

  constructor() {
    battleEvents.on(BattleEvent.BATTLE_BEGIN, this, this.onBattleBegin);
    eventBus.on(GameEvent.NET_RECONNECTED, this, this.onNetReconnected);
  }

  /** In ms of server time. */
  get endTime(): number {
    return (this.giftData?.endTime ?? 0) * MS_PER_SECOND;
  }

  isTimeLimit(): boolean {
    return !this.giftData || this.endTime < serverTime();
  }

  firstCheckPop(): void {
    this.isCanPop = true;
    if (this.giftData) this.showOrWait();
  }

  onNotifyGift(gift: pb.GiveGiftNtf): void {
    timers.clear(this, this.rechargeBuySucc);
    this.giftData = gift;
    if (this.isCanPop) this.showOrWait();
  }

  /** Zero for whatever gift there is. */
  rechargeBuySucc(rechargeId: number): void {
    if (!this.giftData || (rechargeId && this.giftData.rechargeId !== rechargeId)) return;
    this.giftData = null;
    eventBus.event(GameEvent.GOD_GIFT_NOTIFY);
  }

  /** It may have been bought meanwhile; the server tells again of the one that waits. */
  private onNetReconnected(): void {
    timers.once(answerMs, this, this.rechargeBuySucc, [0]);
  }

  private onBattleBegin(): void {
    if (this.isDelayed && isSceneAllowed()) this.showOrWait();
  }

  private showOrWait(): void {
    this.isDelayed = !isSceneAllowed();
    if (this.isDelayed) return;
    const { payEnabled } = gameGlobal.manager.recharge;
    if (payEnabled && !this.isTimeLimit() && this.giftData!.isFirst)
      void openScreen('GodGiftAniDlg', 'popup', { closeOnClick: false });
    eventBus.event(GameEvent.GOD_GIFT_NOTIFY);
  }
}

function isSceneAllowed(): boolean {
  const type = gameGlobal.manager.fight.curBattle?.sceneCfg?.type;
  return type !== undefined && String(gameConf.giveGiftOut).split(',').includes(String(type));
}
