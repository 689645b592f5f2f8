/*
 * Draws one day of the sign-in list from a SignInEntry and its index. The status decides between
 * three looks: claimed shows mask and stamp, claimable shows the badge, and any other shows
 * neither; today's day has its own frame and animation besides. startOptimal moves parts of the
 * cell into layers shared through SignInCellLayers.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { OptimalLayers } from '../../base/component/OptimalLayers';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { AwardStatus } from '../../shell/constants/awardStatus';

export interface SignInEntry {
  reward: Data.ItemInfo;
  status: AwardStatus;
  /** The day of today. */
  isCurrent: boolean;
}

/**
 * SignInCellView fills effect, image and label itself and passes the whole set on to its item
 * icon.
 */
export class SignInCellLayers extends OptimalLayers {
  readonly border = this.createLayer();
  readonly effect = this.createLayer();
  readonly icon = this.createLayer();
  readonly compare = this.createLayer();
  readonly image = this.createLayer();
  readonly label = this.createLayer();
}

export class SignInCellView extends CellView {
  declare imgFrame: ImageView;
  declare viewItem: ItemIconView;
  declare lblDay: Label;
  declare imgMask: ImageView;
  declare imgSigned: ImageView;
  declare aniCurrent: AniView;

  override updateData({ reward, status, isCurrent }: SignInEntry, index: number): void {
    const isSigned = status === AwardStatus.claimed;
    this.imgFrame.skin = isCurrent ? 'signIn/img_kuang$select.png' : 'signIn/img_kuang.png';
    this.viewItem.setData(reward.key, reward.value);
    // A tap on a day that can be claimed claims it.
    this.viewItem.viewitem.showItemInfo = status !== AwardStatus.claimable;
    // The index starts at 0, so the cell at index 6 is named as day 7.
    this.lblDay.text = `第${index + 1}天`;
    this.imgMask.visible = isSigned;
    this.imgSigned.visible = isSigned;
    this.badge = status === AwardStatus.claimable;
    this.aniCurrent.visible = isCurrent;
    // Both branches are needed: a cell can get new data while its animation is still playing.
    if (isCurrent) this.aniCurrent.play();
    else this.aniCurrent.stop();
  }

  /**
   * The frame is not moved and stays in the cell.
   */
  override startOptimal(layers: SignInCellLayers): void {
    this.viewItem.startOptimal(layers);
    this.aniCurrent.leaveToTarget(layers.effect);
    this.imgMask.leaveToTarget(layers.image);
    this.imgSigned.leaveToTarget(layers.image);
    this.lblDay.leaveToTarget(layers.label);
  }
}
