/*
 * Hides a change of scene behind two doors. Creation starts the closing at once; when the doors
 * meet, the dialog sets `curtainClosed` and raises `CURTAIN_CLOSED`, the sign that scenes can be
 * swapped unseen. Meanwhile `setLoadingProgress` drives the ring, and `showOpen` finally parts the
 * doors and closes the dialog. Doors and pictures are moved by tweens, the late hint by a timer
 * that `showOpen` and `destroy` both cancel.
 */
import { Data, msgCodeKey } from '#data';
import {
  type Box,
  DisplayNode,
  type HtmlText,
  type ImageBase,
  type Label,
  stage,
  Tween,
  timers,
} from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import { SweepMask } from '../../base/component/SweepMask';
import { SkinPath } from '../../base/SkinPath';
import { hostPlaysSounds, WxAudioPool } from '../../base/sound/WxAudioPool';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { platformConfig } from '../../shell/platform/platformConfig';
import { loadingTips } from './loadingTips';

const closeMs = 500;
const fadeMs = 200;
const black = '#000000';

/** Doors that close over one scene and open on the next. */
export class SwitchDlg extends BaseDialog {
  /** Raised on the dialog when nothing of the old scene is seen any more. */
  static readonly CURTAIN_CLOSED = 'curtainClosed';
  /**
   * Milliseconds from the start of the closing until the hint picture fades in; a quicker load
   * never shows it.
   */
  static readonly _DELAY_TIME = 15_000;

  declare boxLeft: Box;
  declare boxRight: Box;
  declare imgLeft: ImageBase;
  declare imgRight: ImageBase;
  declare viewProcess: AniView;
  declare lblLoading: Label;
  declare imgLoading: ImageBase;
  declare imgCopy: ImageBase;
  declare lblTip: HtmlText;
  declare imgTips: ImageBase;

  /**
   * For callers that come after the event was raised and would otherwise wait for it in vain.
   */
  curtainClosed = false;
  private readonly bar = new SweepMask(true);

  constructor(
    public battle: object | null = null,
    readonly _fightType = 0,
  ) {
    super();
    this.autoHideBackground = false;
  }

  protected override onCreate(): void {
    this.showClose();
    this.viewProcess.play();
    // The ring is 292 by 290 in the layout, so 146 and 145 are its middle; change them together.
    this.bar.bindTarget(this.viewProcess, 146, 145, 146, this.lblLoading);
    this.drawBackdrops();
    this.showTip();
  }

  /** Numbers of files. */
  setLoadingProgress(loaded: number, total: number): void {
    // With no files to load the ring counts as full, which also avoids dividing by zero.
    const percent = total > 0 ? loaded / total : 1;
    // A full round takes one second: going from 0.25 to 0.75 lasts 500 ms. A step backwards gets
    // duration 0 instead of a negative one.
    this.bar.tweenValue(percent, Math.max(0, percent - this.bar.percent) * 1000);
  }

  showOpen(): void {
    const { width } = stage;
    const { boxLeft, boxRight, imgCopy, imgTips } = this;
    this.viewProcess.visible = this.imgLoading.visible = this.lblLoading.visible = false;
    timers.clear(this, this.showImageTips);
    // The left door moves in two stages, 250 + 375 = 625 ms, as long as the right door takes in
    // one. On a stage 720 wide it goes from 360 to 180 and then to -180, while the right one goes
    // from 360 to 900. Its second stage ends the dialog.
    Tween.to(boxLeft, { x: width / 4 }, 250, {
      replace: true,
      complete: () => Tween.to(boxLeft, { x: -width / 4 }, 375, { complete: () => this.finish() }),
    });
    Tween.to(boxRight, { x: (width * 5) / 4 }, 625, { replace: true });
    Tween.to(imgCopy, { alpha: 0 }, fadeMs, { replace: true });
    Tween.to(imgTips, { alpha: 0 }, fadeMs, { replace: true });
  }

  override destroy(destroyChildren = true): void {
    this.battle = null;
    timers.clearAll(this);
    // The mask is bound to the ring, so it is released before the children are destroyed.
    this.bar.dispose();
    super.destroy(destroyChildren);
  }

  /**
   * The doors start at the screen edges and meet in the middle. Both take equally long, so only
   * the right one reports the end.
   */
  private showClose(): void {
    const { boxLeft, boxRight } = this;
    const middle = stage.width / 2;
    this.viewProcess.visible = false;
    boxLeft.x = 0;
    boxRight.x = stage.width;
    Tween.to(boxLeft, { x: middle }, closeMs);
    Tween.to(boxRight, { x: middle }, closeMs, { complete: () => this.onClosed() });
    if (hostPlaysSounds()) WxAudioPool.instance.stopBGM();
    timers.once(SwitchDlg._DELAY_TIME, this, this.showImageTips);
  }

  private onClosed(): void {
    this.viewProcess.visible = this.imgLoading.visible = true;
    // Set before the event, so that a listener already reads true.
    this.curtainClosed = true;
    this.event(SwitchDlg.CURTAIN_CLOSED);
  }

  private showImageTips(): void {
    Tween.to(this.imgTips, { alpha: 1 }, closeMs);
  }

  private finish(): void {
    // Closing waits a frame, so listeners of the event below still find the dialog in place.
    timers.frameOnce(1, this, this.close);
    eventBus.event(GameEvent.SWITCH_DLG_OPEN_END);
  }

  /** Black wherever the images of the halves don't reach; the left one has a gap for its image. */
  private drawBackdrops(): void {
    // Coordinates count from the inner edge and, after the shift below, from the middle of the
    // door. The three rectangles leave open x -300 to 0 and y -300 to 300, which the door image
    // has to fill.
    const left = new DisplayNode();
    left.graphics.rect(-5000, -2500, 5000, 2200, black);
    left.graphics.rect(-5000, -2500, 4700, 5000, black);
    left.graphics.rect(-5000, 300, 5000, 2200, black);
    const right = new DisplayNode();
    right.graphics.rect(0, -2500, 5000, 5000, black);
    left.y = this.imgLeft.height / 2;
    right.y = this.imgRight.height / 2;
    this.boxLeft.addChildAt(left, 0);
    this.boxRight.addChildAt(right, 0);
  }

  private showTip(): void {
    if (platformConfig.gameType !== 1 || !platformConfig.specialType) return;
    const { imgCopy, lblTip, _fightType } = this;
    imgCopy.visible = true;
    imgCopy.alpha = 0;
    imgCopy.skin = SkinPath.getFightLogoSkin(_fightType);
    Tween.to(imgCopy, { alpha: 1 }, closeMs);
    Object.assign(lblTip.style, {
      fontSize: 26,
      color: '#fff7e2',
      valign: 'top',
      align: 'center',
      leading: 2,
    });
    // A fight type without an entry, such as 5, gives id 0 and an empty text; a key without a
    // number gives NaN, which fails the comparison too.
    const key = loadingTips[_fightType];
    const messageId = key ? Number(msgCodeKey[key]) : 0;
    lblTip.innerHTML = messageId > 0 ? (Data.getMsg(messageId)?.text ?? '') : '';
  }
}
