import { type ImageBase, type Label, now, timers } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { View } from '../../base/View';
import { dotReporter } from '../../shell/platform/dotReporter';
import { platformConfig } from '../../shell/platform/platformConfig';

/** Width of the full bar. */
const PROGRESS_WIDTH = 708;
/** Per cent to which a load step lifts the bar, by its number. */
const NODES = [42, 50, 58, 66, 72, 82, 90];
const VIRTUAL_TIME = 3000;
const VIRTUAL_TIME_LONG = 10000;
/** Creep of the second phase, per ms. */
const NODE_SPEED = 0.000008;
const MAX_PROGRESS = 0.9999;

/** The bar under the login picture: first it runs by time, then by the steps of the loading game. */
export class LoginPreloadGame extends View {
  declare imgProgress: ImageBase;
  declare aniHorse: AniView;
  declare lblMsg: Label;

  private progress = 0;
  private stepCount = 0;
  private startTime = 0;
  private started = false;
  private rolling = false;
  private firstPhaseOver = false;

  setVisible(visible: boolean): void {
    this.visible = visible;
  }

  began(): void {
    if (this.started) return;
    this.started = true;
    this.rolling = true;
    dotReporter.startProgressBar();
    this.startTime = now();
    timers.clearAll(this);
    timers.loop(1, this, this.advance);
    this.advance();
  }

  rebegan(): void {
    if (this.started) this.rolling = true;
    else this.began();
  }

  stop(): void {
    this.rolling = false;
  }

  /** Something has been loaded. During the first phase this only counts. */
  step(): void {
    const node = (NODES[this.stepCount++] ?? 0) / 100;
    if (this.firstPhaseOver && this.progress < node) this.progress = node;
  }

  private advance(): void {
    if (!this.rolling) return;
    const firstEnd = NODES[0]! / 100;
    if (this.firstPhaseOver) {
      this.progress = Math.min(this.progress + timers.deltaMs * NODE_SPEED, MAX_PROGRESS);
    } else {
      const phaseTime = platformConfig.specialType === 1 ? VIRTUAL_TIME_LONG : VIRTUAL_TIME;
      const share = (now() - this.startTime) / phaseTime;
      this.firstPhaseOver = share >= 1;
      this.progress = Math.min(Math.max(share, 0), 1) * firstEnd;
    }
    this.draw();
  }

  private draw(): void {
    const width = PROGRESS_WIDTH * this.progress;
    this.imgProgress.scrollRect = { x: 0, y: 0, width, height: this.imgProgress.height };
    this.aniHorse.x = this.imgProgress.x + width;
    this.lblMsg.text = `资源加载中${Math.floor(this.progress * 100)}%`;
  }
}
