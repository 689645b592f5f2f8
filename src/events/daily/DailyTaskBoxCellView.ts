/*
 * Draws one reward box by its status and reports taps with the box's id. The owner calls show()
 * for the id and points, then sets `status` and `isSelected` as they change.
 */
import { type Label, NodeEvent } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { acceptClick, View } from '../../base/View';
import { AwardStatus } from '../../shell/constants/awardStatus';

const skins: Readonly<Record<number, string>> = {
  [AwardStatus.none]: 'dailyTask/img_baoxiang.png',
  [AwardStatus.claimed]: 'dailyTask/img_baoxiang2.png',
  [AwardStatus.claimable]: 'dailyTask/img_baoxiang1.png',
};

/** A box on the bar of activity points. */
export class DailyTaskBoxCellView extends View {
  declare imgBox: ImageView;
  declare aniBox: AniView;
  declare imgArrow: ImageView;
  declare lblPoint: Label;

  boxId = 0;

  show(boxId: number, points: number): void {
    this.boxId = boxId;
    this.lblPoint.text = String(points);
  }

  onTap(caller: object, handler: (boxId: number) => unknown): void {
    // The id is read at the tap, not when the handler is added, so a later show() is respected.
    // acceptClick can turn a tap down.
    this.on(NodeEvent.CLICK, caller, () => {
      if (acceptClick(this)) handler.call(caller, this.boxId);
    });
  }

  /**
   * Badge and animation belong to the claimable state; any other status stops the animation as
   * well as hiding it.
   */
  set status(status: number) {
    const claimable = status === AwardStatus.claimable;
    this.imgBox.skin = skins[status] ?? '';
    this.badge = claimable;
    this.aniBox.visible = claimable;
    if (claimable) this.aniBox.play();
    else this.aniBox.stop();
  }

  set isSelected(on: boolean) {
    this.imgArrow.visible = on;
  }
}
