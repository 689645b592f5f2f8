/*
 * Shows a batch of drops as a centred row of pooled icons. Each drop waits its turn in a timed
 * queue, then its icon joins the row and springs into place. Once all have landed, a click or a
 * timer closes the dialog. Closing and destroying both empty the queue and hand the icons back.
 */
import { NodeEvent, timers } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { SkinRecord } from '../../base/SkinRecord';
import { TimedQueue } from '../../shell/messages';
import { ObjectPool } from '../../shell/ObjectPool';
import { AutoRowBox } from './AutoRowBox';
import { type DropData, DropItemIcon } from './DropItemIcon';

const stepMs = 200;
const restMs = 1000;

/** Shows special drops, one after the other, in a row that goes by itself or with a tap. */
export class SpecialEffectDlg extends BaseDialog {
  private readonly slots: DropItemIcon[] = [];
  private readonly timeQueue = new TimedQueue<DropData>(stepMs);
  private readonly box = new AutoRowBox();

  constructor(readonly datas: readonly DropData[] = []) {
    super();
    this.autoHideBackground = false;
  }

  /** All that it shows are the drops. */
  override getSkin(): SkinRecord {
    return {};
  }

  protected override onCreate(): void {
    this.left = this.right = this.top = this.bottom = 0;
    this.box.centerX = this.box.centerY = 0;
    this.addChild(this.box);
  }

  protected override async animatingShow(): Promise<void> {
    await Promise.all(this.datas.map((data) => this.showDrop(data)));
    if (this.destroyed) return;
    this.on(NodeEvent.CLICK, this, () => this.close());
    timers.once(restMs, this, this.close);
  }

  private showDrop(data: DropData): Promise<void> {
    return new Promise((resolve) => {
      this.timeQueue.add(data, () => {
        // A turn that comes after the dialog is gone resolves, so that animatingShow can reach its
        // own check.
        if (this.destroyed) return resolve();
        const icon = ObjectPool.get(DropItemIcon);
        this.slots.push(icon);
        // The icon joins the row before it springs, because doAnimation takes its current x and y
        // as the goal.
        this.box.addChild(icon);
        icon.updateDropData(data, this.box);
        icon.doAnimation().then(resolve);
      });
    });
  }

  override close(result = 1, data?: unknown): void {
    this.clearSlots();
    super.close(result, data);
  }

  override destroy(destroyChildren = true): void {
    this.clearSlots();
    super.destroy(destroyChildren);
  }

  private clearSlots(): void {
    this.timeQueue.clear();
    // Cancels the automatic close when a tap came first.
    timers.clear(this, this.close);
    // The splice empties the list, so a destroy after a close puts no icon into the pool twice.
    for (const icon of this.slots.splice(0)) ObjectPool.put(icon);
  }
}
