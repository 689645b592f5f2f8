/*
 * Asks the player how many of one item to use and hands the number back as the dialog's result.
 * The parameters are read on creation: they fill in the icon, the name and the description and set
 * the bounds of the counter. Confirming only closes the dialog with the counter's value; acting on
 * it is left to whoever opened the dialog.
 */
import { type Data, gameConf } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import { confirmed } from '../../base/DialogResult';
import type { ItemBase } from '../../core/player/collections/ItemBase';
import { getOwnedCount } from '../../shell/costs';
import type { ItemIcon } from '../icons/ItemIcon';
import { itemRowOf } from '../icons/itemTips';
import type { SetCountView } from '../widgets/SetCountView';

export interface BagUseItemParam {
  data: ItemBase | Data.Item;
  titleSkin?: string;
  /** All that the player holds unless given. */
  maxBuyNum?: number;
  /** Tells what the item is for, in place of how large the bag can get. */
  isShowDsc?: boolean;
}

const usualNote = 64;

/** How many to use at once; closes with the number. */
export class BagUseItemDlg extends BaseDialog {
  declare imgTitle: ImageView;
  declare viewIcon: ItemIcon;
  declare lblName: Label;
  declare lblDesc: Label;
  declare viewCount: SetCountView;

  constructor(private readonly param: BagUseItemParam | null = null) {
    super();
  }

  protected override onCreate(): void {
    if (!this.param) return;
    const { data, titleSkin = 'bag/img_piliangshiyong.png', maxBuyNum = -1, isShowDsc = false } = this.param;
    const row = itemRowOf(data);
    const owned = getOwnedCount(row.idx);
    // A limit of 0 is still a limit; only a negative number, as the default of -1, falls back to
    // what is owned.
    const isLimited = maxBuyNum >= 0;
    const most = isLimited ? maxBuyNum : owned;
    this.imgTitle.skin = titleSkin;
    this.lblName.text = row.name;
    Object.assign(this.viewIcon, { data, count: owned, showCount: !isLimited });
    this.lblDesc.text = isShowDsc ? row.note : `最多扩容至上限${gameConf.pkgMax}格`;
    // Measured after the text is set: a note 100 high adds 36 to the dialog, one of 64 or less
    // adds nothing.
    this.height += Math.max(0, this.lblDesc.height - usualNote);
    // With nothing to use both bounds are 0, not 1 above 0; with 5 they are 1 and 5.
    this.viewCount.setMaxMin(most, Math.min(1, most), most);
  }

  protected onBtnOKClick(): void {
    this.close(confirmed, this.viewCount.value);
  }
}
