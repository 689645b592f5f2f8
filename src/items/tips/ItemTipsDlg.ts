/*
 * Shows an item's name, level, count and note, and lets goods of the bag be used. The constructor
 * turns its input into an ItemBase but remembers whether it came as one, since only then is the
 * use button offered. onCreate fills the labels and then arranges buttons and height. A click on
 * the button settles how many to use, and the private use method sends the request and reacts by
 * kind of item.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { confirmed } from '../../base/DialogResult';
import { SkinPath } from '../../base/SkinPath';
import { openScreen } from '../../core/link/openScreen';
import { BagItem } from '../../core/player/collections/BagItem';
import { ItemBase } from '../../core/player/collections/ItemBase';
import { qualityTextColors, TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import { BagTag, ItemType } from '../../shell/constants/itemKinds';
import { getOwnedCount } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { applyBlessing, showGiftContents } from '../bag/useGoods';
import type { BaseIcon } from '../icons/BaseIcon';

export interface ItemTipsParam {
  /** Goods of the bag, which can be used from here, or an item as such. */
  data: ItemBase | Data.Item;
  showCount?: boolean;
}

const shortestNote = 96;
const buttonRow = 88;
const bottomGap = 24;

/** What an item is for, and where more of it can be got. */
export class ItemTipsDlg extends BaseDialog {
  declare viewIcon: BaseIcon;
  declare imgQuality: ImageView;
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblCount: Label;
  declare lblDesc: Label;
  declare btnSource: Button;
  declare btnOK: Button;

  private readonly item: ItemBase | null;
  private readonly isInBag: boolean;
  private readonly showsCount: boolean;

  constructor({ data, showCount = false }: Partial<ItemTipsParam> = {}) {
    super();
    this.isInBag = data instanceof ItemBase;
    this.showsCount = showCount;
    if (!data || data instanceof ItemBase) this.item = data ?? null;
    else this.item = BagItem.create({ index: data.idx, count: getOwnedCount(data.idx) });
  }

  protected override onCreate(): void {
    const { item, lblName, lblLevel, lblDesc, btnSource, btnOK } = this;
    if (!item) return;
    const { itemConfig: row, color } = item;
    this.viewIcon.data = item;
    this.imgQuality.skin = SkinPath.getEquipQualitySkin(color);
    Object.assign(lblName, { text: item.name, color: qualityTextColors[color] ?? TEXT_COLOR_WHITE });
    lblLevel.text = `等级：${row.level}`;
    lblLevel.visible = row.level > 0;
    this.showNumber((item as BagItem).count);
    lblDesc.text = row.note;
    btnSource.visible = row.getSource.length > 0;
    btnOK.visible = this.isInBag && item.canUse;
    // Comes last because the layout depends on the height of the note and on which buttons are
    // visible.
    this.arrange();
  }

  protected onBtnSourceClick(): void {
    void openScreen('GetResourceDlg', 'popup', { params: [this.item!.itemId] });
  }

  protected async onBtnOKClick(): Promise<void> {
    const { itemConfig, itemId, bagType, count } = this.item as BagItem;
    // Goods other than gifts are used one at a time, without asking for a number.
    if (bagType !== BagTag.gift) return this.use(1);
    const most = await gameGlobal.manager.bag.getOpenableCount(itemId, count);
    // Nothing happens when none can be opened. A single gift skips the dialog for the number, as
    // there is nothing to choose.
    if (this.destroyed || most === 0) return;
    if (count <= 1) return this.use(1);
    const param = { data: itemConfig, isShowDsc: true, maxBuyNum: most };
    const dialog = await openScreen('BagUseItemDlg', 'popup', { params: [param] });
    const { result, data } = (await dialog?.wait<number>()) ?? {};
    // Closing without confirming, or a number of 0, uses nothing. This dialog may itself have been
    // destroyed while the other was open.
    if (result === confirmed && data && !this.destroyed) await this.use(data);
  }

  private async use(count: number): Promise<void> {
    const { bag, fight } = gameGlobal.manager;
    const { itemId, isBinding, bagType, type } = this.item!;
    const answer = await bag.reqGiftUse(itemId, count, isBinding ? 1 : 0);
    // Without an answer the dialog stays as it is, so the player can try again.
    if (!answer) return;
    if (bagType === BagTag.gift) showGiftContents(itemId);
    else if (type === ItemType.blessingOil) {
      applyBlessing(answer);
      const left = getOwnedCount(itemId);
      // With 3 left the dialog stays open and shows 3; with none left it goes on to the close at
      // the end.
      if (left > 0 && !this.destroyed) {
        this.showNumber(left);
        return;
      }
    } else if (type === ItemType.partyTicket && answer.sceneId) {
      // The ticket is gone: it has to lead there from wherever the player is.
      fight.tryEnterMultiCopyBattle(answer.sceneId, 0, null, true);
      return;
    }
    if (!this.destroyed) this.close();
  }

  private showNumber(count: number): void {
    this.lblCount.text = `数量：${formatBigNumber(count)}`;
    // The label is hidden at 0 even when the count was asked for.
    this.lblCount.visible = this.showsCount && count > 0;
  }

  private arrange(): void {
    const { lblDesc, btnSource, btnOK, width } = this;
    // A short note still takes the minimum room: one 40 high counts as 96, which keeps the buttons
    // from moving up.
    const bottom = lblDesc.y + Math.max(shortestNote, lblDesc.height);
    const buttons = [btnSource, btnOK].filter(({ visible }) => visible);
    // Read before the loop narrows btnOK by 16. A further call would start from the narrowed
    // width, so this relies on arrange running once, from onCreate.
    const pitch = btnOK.width - 8;
    buttons.forEach((button, index) => {
      Object.assign(button, {
        width: pitch - 8,
        x: width / 2 + (index - buttons.length / 2) * pitch + 4,
        y: bottom + 8,
      });
    });
    this.height = bottom + (buttons.length ? buttonRow : 0) + bottomGap;
  }
}
