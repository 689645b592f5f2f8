/*
 * Presents an opened feature and closes by itself. The dialog fades in, stamps the picture, waits,
 * then measures the picture and hands its place to whoever waits for the result. Each step starts
 * the next, about 2.5 seconds in all: 300 + 150 + 2000 + 100 ms.
 */
import { Data } from '#data';
import { type ImageBase, NodeEvent, Timeline, Tween, timers } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { confirmed } from '../../base/DialogResult';
import { SkinPath } from '../../base/SkinPath';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { ObjectPool } from '../../shell/ObjectPool';

const fadeInMs = 300;
const fadeOutMs = 100;
const stampMs = 50;
const shownMs = 2000;

/** Tells the player that a feature has opened. Its data are where the picture stands: middle and size. */
export class ModuleOpenDlg extends BaseDialog {
  declare imgIcon: ImageBase;
  declare imgName: ImageBase;

  /**
   * Set by the first close, so that a second one during the fade-out neither starts again nor
   * changes the result.
   */
  private leaves = false;

  constructor(private readonly moduleId: number) {
    super();
  }

  protected override onCreate(): void {
    const icon = Data.getModuleOpen(this.moduleId)?.icon ?? '';
    this.imgIcon.skin = SkinPath.getModuleOpenIconSkin(icon);
    this.imgName.skin = `moduleopen.d/label/${icon}.png`;
    this.alpha = 0;
  }

  protected override onOpened(): void {
    this.imgIcon.visible = false;
    this.imgIcon.scaleX = this.imgIcon.scaleY = 1.5;
    Tween.to(this as BaseDialog, { alpha: 1 }, fadeInMs, { complete: () => this.stampIcon() });
  }

  private stampIcon(): void {
    const { imgIcon } = this;
    imgIcon.visible = true;
    const stamp = ObjectPool.get(Timeline);
    // Three steps of 50 ms from 1.5 down to 1. The last scale must be 1, as the picture's plain
    // size is reported later.
    for (const scale of [1, 1.1, 1]) stamp.to(imgIcon, { scaleX: scale, scaleY: scale }, stampMs);
    stamp.once(NodeEvent.COMPLETE, this, () => {
      ObjectPool.put(stamp);
      timers.once(shownMs, this, this.finish);
    });
    stamp.play();
  }

  private finish(): void {
    const { width, height } = this.imgIcon;
    // Measured before the fade-out, while the picture still stands on the stage.
    const { x, y } = this.imgIcon.localToGlobal({ x: width / 2, y: height / 2 });
    this.close(confirmed, [x, y, width, height]);
  }

  override close(result = 1, data?: unknown): void {
    if (this.leaves) return;
    this.leaves = true;
    const complete = () => super.close(result, data);
    Tween.to(this as BaseDialog, { alpha: 0 }, fadeOutMs, { replace: true, complete });
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    // Cancels a waiting `finish`, which would otherwise touch a destroyed picture.
    timers.clearAll(this);
    super.destroy(destroyChildren);
    eventBus.event(GameEvent.MODULE_OPEN_ANI_PLAYOVER, this.moduleId);
  }
}
