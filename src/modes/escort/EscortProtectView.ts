/*
 * Switches between the page for choosing a cart and the page for one under way, depending on
 * whether the escort data has a `curEscortId`. A page is built when first needed and then kept, so
 * switching swaps the child of `boxPage`. Loaded info and a received reward take the same path,
 * which also renews the double-reward countdown.
 */
import type { Box, Label } from '#engine';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MS_PER_SECOND } from '../../shell/time/units';
import { EscortProtectReadyView } from './EscortProtectReadyView';
import { EscortProtectRuningView } from './EscortProtectRuningView';

/** Where a cart is sent, and then its way. */
export class EscortProtectView extends View {
  override _modelEvents = [
    GameEvent.ESCORT_INFO_LOAD,
    GameEvent.ESCORT_MULTI_REWARD_TIME_CHANGED,
    GameEvent.ESCORT_REWARD_RECEIVE,
  ];
  declare boxPage: Box;
  declare boxDouble: Box;
  declare lblDoubleRemainTime: Label;

  private readyView: EscortProtectReadyView | null = null;
  private runningView: EscortProtectRuningView | null = null;

  awaken(): void {
    gameGlobal.manager.escort.reqEscortInfo().catch(() => {}); // what is shown stays
  }

  protected override onCreate(): void {
    // Data loaded earlier is shown at once, without waiting for a new answer.
    if (gameGlobal.manager.escort.userEscortInfo) this.onEscortInfoLoad();
  }

  onEscortInfoLoad(): void {
    const hasCart = Boolean(gameGlobal.manager.escort.myEscortData?.curEscortId);
    const page = hasCart
      ? (this.runningView ??= new EscortProtectRuningView())
      : (this.readyView ??= new EscortProtectReadyView());
    if (page.parent !== this.boxPage) {
      this.boxPage.removeChildren();
      this.boxPage.addChild(page);
    }
    // A page that is not ready yet is skipped, because it refreshes itself in its own `onCreate`.
    if (page.ready) page.refresh();
    this.onEscortsMultiRewardTimeChanged();
  }

  onEscortRewardReceive(): void {
    this.onEscortInfoLoad();
  }

  onEscortsMultiRewardTimeChanged(): void {
    const { isDoubleTime, multiRewardTime } = gameGlobal.manager.escort;
    const showButton = (): void => this.runningView?.showDoubleButton();
    this.boxDouble.visible = isDoubleTime;
    this.stopCountdown(this.lblDoubleRemainTime);
    if (isDoubleTime) {
      const end = (): void => this.onEscortsMultiRewardTimeChanged();
      // The manager's time is in seconds and the countdown takes milliseconds.
      this.startCountdown(this.lblDoubleRemainTime, multiRewardTime * MS_PER_SECOND, {
        format: 'MM:ss',
        end,
      });
    }
    showButton();
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    // The page not on display is no child of `boxPage`, so destroying the children would miss it.
    this.readyView?.destroy();
    this.runningView?.destroy();
    super.destroy(destroyChildren);
  }
}
