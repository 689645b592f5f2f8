/*
 * Runs one notice at a time from right to left across a lane. showMessage picks one of two texts,
 * measures it and tweens it out of sight, with speedUp shortening the trip when many wait. isBusy
 * is held from the call, delay included, until the tween completes.
 */
import { gameConf } from '#data';
import { type Box, Ease, type HtmlText, Tween } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import { richTagParser } from '../../core/show/RichTagParser';
import type { NoticeData } from './NoticeData';

const pointsPerMs = 0.15;
const style = { color: '#ffeec3', fontSize: 24, bold: true, wordWrap: false };

/** A lane of the home screen's marquee. */
export class TipsView extends View {
  declare boxTips: Box;
  declare boxBg: ImageView;
  declare divNotice: HtmlText;
  declare devChatelain: HtmlText;
  isBusy = false;

  protected override createChildren(): void {
    super.createChildren();
    this.mouseEnabled = false;
    for (const text of [this.divNotice, this.devChatelain]) Object.assign(text.style, style);
  }

  /** True once the notice has crossed the lane. */
  showMessage(
    notice: NoticeData,
    width: number,
    _third: unknown,
    start: boolean,
    waiting: number,
    isChatelain: boolean,
    delayMs: number,
  ): Promise<boolean> {
    if (!start || this.isBusy) return Promise.resolve(false);
    this.isBusy = true;
    const text = isChatelain ? this.devChatelain : this.divNotice;
    this.boxBg.visible = isChatelain;
    text.innerHTML = richTagParser.parser(notice.msg);
    // Needs the text set first, since its height and width are measured from the content.
    text.y = (this.boxTips.height - text.contentHeight) / 2;
    const margin = (width - this.boxTips.width) / 2;
    const from = this.boxTips.width + margin;
    const to = -margin - text.contentWidth;
    text.x = from;
    // With both widths 512 and a text of 300, the way is 812 points: about 5413 ms at factor 1,
    // half that at factor 2.
    const durationMs = (from - to) / pointsPerMs / speedUp(waiting);
    return new Promise((resolve) => {
      Tween.to(text, { x: to }, durationMs, {
        ease: Ease.linear,
        delayMs,
        complete: () => {
          text.innerHTML = '';
          // Released before the promise resolves, because ChatView then checks isBusy to refill
          // the lane.
          this.isBusy = false;
          resolve(true);
        },
      });
    });
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    for (const text of [this.divNotice, this.devChatelain]) Tween.clearAll(text);
    super.destroy(destroyChildren);
  }
}

/** The more notices wait, the faster they run: rows of "from how many, unused, factor". */
export function speedUp(waiting: number): number {
  const rows = String(gameConf.chatScrollFrequency ?? '')
    .split(';')
    .map((row) => row.split(',').map(Number));
  // Rows must ascend by their first number. With "1,0,1;5,0,2", 3 waiting gives factor 1 and 7
  // gives 2; fewer than the first row asks for, or a missing or zero factor, gives 1.
  const beyond = rows.findIndex(([least = 0]) => least > waiting);
  const last = rows.at(beyond < 0 ? rows.length - 1 : beyond - 1);
  return beyond === 0 ? 1 : last?.[2] || 1;
}
