/*
 * Offers two cards in one dialog: a free one, then one for money. The field kind decides which;
 * the card, the lines, the title and the button all follow it, so showKind sets it before anything
 * else. Claiming the free card moves the dialog on to the paid one, and a month card notice
 * refreshes the button. PowerLineView draws one privilege of the list.
 */
import { Data, openTypeKey } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { SkinPath } from '../../base/SkinPath';
import { MonthCardType } from '../../shell/constants/offers';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { RechargeType } from '../pay/RechargeType';

const { GIFT_POWER, GIFT_POWER_FREE } = MonthCardType;
/** Of the list; more lines scroll. */
const mostHeight = 536;
/** Around it. */
const frame = 32;

/**
 * isFull goes with each line, since a cell is given only its own row.
 */
interface PowerLine {
  privilege: pb.MonthCardPrivilege;
  isFull: boolean;
}

/** A rage that makes stronger for good: a free one first, then one that costs money. */
export class GiftPowerDlg extends BaseDialog {
  override _modelEvents = [GameEvent.RECHARE_MONTHCARD_NTF];
  declare imgTitle: ImageView;
  declare aniPower: AniView;
  declare lstPower: List;
  declare imgLines: ImageView;
  declare btnBuy: Button;
  private kind: number = GIFT_POWER_FREE;

  /**
   * Has the cards requested ahead of onCreate, which already reads them.
   */
  constructor() {
    super();
    this.addPreLoad(gameGlobal.manager.monthCard.prepareData());
  }

  protected override onCreate(): void {
    const { monthCard, mOpen } = gameGlobal.manager;
    const canHaveMore = mOpen.checkModuleOpenByID(openTypeKey.violentPower);
    // The paid card comes up first only when its module is open and the free one is active.
    this.showKind(
      canHaveMore && monthCard.checkMonthCardActive(GIFT_POWER_FREE) ? GIFT_POWER : GIFT_POWER_FREE,
    );
  }

  onMonthCardNtf(): void {
    this.showButton();
  }

  protected async onBtnBuyClick(): Promise<void> {
    const { monthCard, recharge } = gameGlobal.manager;
    if (this.kind === GIFT_POWER) {
      if (this.card) await recharge.buyWithMoney(this.card.rechargeId, RechargeType.MONTH_CARD);
      return;
    }
    // The request goes out only if the card isn't active yet.
    const isActive =
      monthCard.checkMonthCardActive(GIFT_POWER_FREE) ||
      (await monthCard.reqActivityMonthCard(GIFT_POWER_FREE));
    // The dialog may have been closed during the request.
    if (isActive && !this.destroyed) this.showKind(GIFT_POWER);
  }

  private get card(): pb.MonthCardState | undefined {
    return gameGlobal.manager.monthCard.monthCardData[this.kind];
  }

  private showKind(kind: number): void {
    this.kind = kind;
    const isFull = kind === GIFT_POWER;
    this.imgTitle.skin = `giftpower/img_${isFull ? 'jixiankuangbaotxt' : 'kuangbaotxt'}.png`;
    const { lstPower } = this;
    const lines = (this.card?.function ?? []).map((privilege): PowerLine => ({ privilege, isFull }));
    lstPower.spaceY = isFull ? 0 : 60;
    // No space after the last line: 3 free lines of height 100 take 3 * 160 - 60 = 420, while 6
    // paid ones would take 600 and are held to 536.
    const height = lines.length * (lstPower.cellHeight + lstPower.spaceY) - lstPower.spaceY;
    lstPower.height = Math.min(mostHeight, height);
    this.imgLines.height = lstPower.height + frame;
    // Needs the new height of imgLines, which itself follows from the list, so the order of these
    // steps matters.
    this.btnBuy.top = this.imgLines.top! + this.imgLines.height + frame;
    lstPower.data = lines;
    this.showButton();
  }

  private showButton(): void {
    const { btnBuy, kind, card } = this;
    const isActive = card?.activated ?? false;
    this.aniPower.skin = SkinPath.getPowrIconSkin(kind === GIFT_POWER ? 2 : 1);
    btnBuy.disabled = isActive;
    btnBuy.label = isActive ? '已激活' : kind === GIFT_POWER ? '购买' : '免费领取';
    // The label 购买 stands until the price has been loaded.
    if (!isActive && kind === GIFT_POWER) void this.showPrice();
  }

  private async showPrice(): Promise<void> {
    const row = await Data.getRechargeCzAsync(this.card?.rechargeId ?? 0);
    // By now the dialog may be gone or the card active; in the latter case 已激活 must stay.
    if (row && !this.destroyed && !this.btnBuy.disabled) this.btnBuy.label = `${row.money}元`;
  }
}

export class PowerLineView extends CellView {
  declare imgIcon: ImageView;
  declare imgName: ImageView;
  declare imgMore: ImageView;
  declare lblValue: Label;

  override updateData({ privilege, isFull }: PowerLine): void {
    const { key, value } = privilege;
    // A privilege without a name leaves icon, name and value empty.
    const [name, text] = gameGlobal.manager.vip.getPrivilegeDesc(key, value);
    this.imgIcon.skin = name ? `giftpower/img_priv_${key}_a.png` : '';
    this.imgName.skin = name ? `giftpower/img_priv_${key}_b.png` : '';
    this.lblValue.text = name ? `+${text}` : '';
    this.imgMore.visible = isFull && name !== undefined;
  }
}
