/*
 * Shows a short speech that types itself out and leaves again without a tap. Creation measures the
 * full text to size the parchment, then sets two timers: one starts the typing, the other the
 * fade, whose end closes the dialog. The room gets a wish for the place, and only the vertical
 * part of its answer is applied.
 */
import type { Data } from '#data';
import { type Box, type ImageBase, type Rectangle, stage, Tween } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { TalkLabel } from '../../base/component/TalkLabel';
import { type Guest, GuestRank, type Wish } from '../../base/ScreenRoom';
import { ui } from '../../shell/ui';

const minimumHeight = 122;
/** Of the parchment around the words. */
const padding = 62;
const startMs = 200;
const readMs = 2000;
const fadeMs = 1000;
const charMs = 100;
const charFactor = 0.8;
/** Over the thumb's half, below the role. */
const fromMiddle = 200;

/** Somebody says a few words, and goes. */
export class GuideSpecialDlg extends BaseDialog implements Guest {
  readonly rank = GuestRank.guide;
  readonly lasts = true;
  readonly patienceMs = 0;
  override soundOpenOn = false;
  declare box: Box;
  declare imgContent: ImageBase;
  declare lblText: TalkLabel;

  private readonly words: string;

  constructor(step: Data.GuideStep) {
    super();
    this.words = step.words ?? '';
  }

  protected override onCreate(): void {
    super.onCreate();
    const { imgContent, lblText, words } = this;
    ui.room.invite(this);
    // Nobody has to stop for it.
    this.mouseEnabled = false;
    lblText.text = words;
    // The label must still hold the whole text here; emptied first, it could not give the height
    // that the words need.
    imgContent.height = Math.max(padding + lblText.height, minimumHeight);
    lblText.text = '';
    imgContent.alpha = 0;
    lblText.charMultiTimes = charFactor;
    lblText.charExtraSpeed = 1;
    this.timerOnce(startMs, this.speak);
    // Ten characters fade after 2000 + 10 * 100 * 0.8 = 2800 ms and close the dialog at about
    // 3800. Spreading counts a surrogate pair as one character.
    this.timerOnce(readMs + [...words].length * charMs * charFactor, this.fade);
  }

  wish(): Wish {
    const { width, height } = this;
    const x = (stage.width - width) / 2;
    const place = { x, y: (stage.height - height) / 2 + fromMiddle, width, height };
    return { place, within: { x, y: 0, width, height: stage.height } };
  }

  settle(place: Rectangle | null): void {
    // Turns a top edge into an offset from the middle: on a stage 1280 high, a dialog of 160 at y
    // 760 gets 760 - 560 = 200.
    if (place) this.centerY = place.y + (place.height - stage.height) / 2;
  }

  private speak(): void {
    this.imgContent.alpha = 1;
    this.lblText.play(this.words);
  }

  private fade(): void {
    Tween.to(this.box, { alpha: 0 }, fadeMs, { complete: () => this.close() });
  }
}
