/*
 * Answers taps on a bubble with two targets. Both run `clickHandler`, which is null until an owner
 * sets it; only the button goes on to the platform's app and the click reports.
 */
import { type Callback, type ImageBase, runCallback } from '#engine';
import type { Button } from '../../base/component/Button';
import { View } from '../../base/View';
import { gameGlobal } from '../../shell/gameGlobal';
import { reportMicroAppClick } from '../../shell/platform/dotReporter';
import { platformSdk } from '../../shell/platform/platformSdk';

/** Offers the publisher's own client to a player who sits in a browser. */
export class MicroAppHintView extends View {
  declare imgBg: ImageBase;
  declare btnOpen: Button;

  clickHandler: Callback | null = null;

  constructor() {
    super();
    this.anchorX = 0.5;
  }

  protected onImgBgClick(): void {
    runCallback(this.clickHandler);
  }

  protected onBtnOpenClick(): void {
    runCallback(this.clickHandler);
    // The handler has run by now, so the owner hears of the tap even where this returns and
    // nothing is reported.
    if (platformSdk.getIsClient() || !platformSdk.getClientIsOpen()) return;
    void platformSdk.getApp();
    reportMicroAppClick();
    gameGlobal.manager.player.reportClickMicro('2', 'downLoadBtn');
  }
}
