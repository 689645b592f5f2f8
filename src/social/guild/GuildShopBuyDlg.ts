/*
 * Asks how many pieces of one item to buy and hands the number to the callback it was given. The
 * picker holds the valid amount; buttons and text field change it, and the labels are drawn from
 * it. Nothing is sent to the server from here.
 */
import { Data } from '#data';
import { type Label, NodeEvent, type TextInput } from '#engine';
import { AmountPicker } from '../../base/AmountPicker';
import { BaseDialog } from '../../base/BaseDialog';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';

export class GuildShopBuyDlg extends BaseDialog {
  declare viewItem: ItemIcon;
  declare lblName: Label;
  declare lblPrice: Label;
  declare lblTotal: Label;
  declare iptCount: TextInput;
  private readonly picker: AmountPicker;

  constructor(
    private readonly itemId: number,
    private readonly cost: number,
    most: number,
    private readonly buy: (count: number) => void,
  ) {
    super();
    this.picker = new AmountPicker({ max: most });
    // Starts with the largest amount, which the caller has already limited by stock and
    // contribution.
    this.picker.value = most;
  }

  protected override onCreate(): void {
    this.viewItem.showItem(this.itemId);
    this.lblName.text = Data.getItem(this.itemId)?.name ?? '';
    showAmount(this.lblPrice, this.cost);
    // On leaving the field, an emptied one gets the picker's amount back.
    this.iptCount.on(NodeEvent.BLUR, this, this.showCount);
    this.showCount();
  }

  protected onBtnMoreClick(): void {
    this.picker.more();
    this.showCount();
  }
  protected onBtnLessClick(): void {
    this.picker.less();
    this.showCount();
  }
  /** A field that has been emptied waits for what comes next. */
  protected onIptCountChange(): void {
    this.picker.value = this.iptCount.text;
    if (this.iptCount.text) this.showCount();
    else this.showTotal();
  }
  protected onBtnBuyClick(): void {
    this.buy(this.picker.value);
    this.close();
  }

  private showCount(): void {
    const text = String(this.picker.value);
    // Written only when different, so typing a valid number does not rewrite the field.
    if (this.iptCount.text !== text) this.iptCount.text = text;
    this.showTotal();
  }

  private showTotal(): void {
    showAmount(this.lblTotal, this.cost * this.picker.value);
  }
}

function showAmount(label: Label, amount: number): void {
  label.text = formatBigNumber(amount);
  // Green up to and including the contribution owned, red above it.
  label.color = amount <= gameGlobal.manager.guild.guildGX ? '#3dff00' : '#ff3d00';
}
