/*
 * Draws the page of one card kind together with the free card, and turns button clicks into
 * payments, activations or claims. The state belongs to the month card manager; the view reads it
 * anew for each drawing. A card notice redraws tips, rewards and buttons, while a claim needs only
 * the buttons. Clicks on the two main buttons meet in use, which picks the request by the card's
 * state.
 */
import type { Box, HtmlText, Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { MonthCardType } from '../../shell/constants/offers';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { longToNumber } from '../../shell/records';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { RechargeType } from '../pay/RechargeType';
import type { MarkedReward } from '../shared/MarkedRewardView';

const { FREE, DAILY, WEEK, SUPER, MONTH, FOREVER } = MonthCardType;
/**
 * Kinds without an entry here take usualPicture, as the month card does.
 */
const pictures: Readonly<Record<number, string>> = {
  [DAILY]: 'monthCard/img_rika.png',
  [WEEK]: 'monthCard/img_zhouka.png',
  [FOREVER]: 'monthCard/img_yongjiuka.png',
};
const usualPicture = 'monthCard/img_yueka.png';
const privilegeMarks: Readonly<Record<number, string>> = {
  [MONTH]: 'monthCard/img_zidonghuishou.png',
  [FOREVER]: 'monthCard/img_zidongfuhuo.png',
};
/** Corners of the rewards: with the purchase, daily, weekly, for good. */
const rewardMarks = ['', 'shouci', 'meiri', 'meizhou', 'yongjiu'];
/**
 * These repeat the size and spacing of lstAward and its cells in the layout, so both places must
 * change together. Three rewards make the list 3 * (96 + 7) + 7 = 316 wide, which keeps a short
 * row centred; from five on it stays at 570.
 */
const [rowWidth, cellWidth, gap, cellsOfRow] = [570, 96, 7, 5];
const strikeColor = '#d5130d';

/** What one card brings, and the free card below it. */
export class MonthCardView extends View {
  /**
   * The second event comes from use: a claim changes the card in place and the manager then
   * announces only badges, so without it the buttons would keep their old state.
   */
  override _modelEvents = [GameEvent.RECHARE_MONTHCARD_NTF, GameEvent.MONTHCARD_UPDATA_CARD];
  declare imgCard: ImageView;
  declare imgPrivilege: ImageView;
  declare boxBoth: Box;
  declare boxDiscount: Box;
  declare boxStrike: Box;
  declare lblOriginal: Label;
  declare lblDiscount: Label;
  declare lblTime: Label;
  declare divTips: HtmlText;
  declare lstAward: List;
  declare btnGet: Button;
  declare btnRenew: Button;
  declare btnFree: Button;
  /**
   * The month card unless a subclass overrides it, as the tabs of MonthCardDlg do.
   */
  protected readonly kind: number = MONTH;

  protected override onCreate(): void {
    const { kind } = this;
    this.boxBoth.visible = kind === SUPER;
    this.imgCard.visible = kind !== SUPER;
    this.imgCard.skin = pictures[kind] ?? usualPicture;
    this.imgPrivilege.skin = privilegeMarks[kind] ?? '';
    // boxBoth ends at 24 + 480 = 504, so the discount moves right of it instead of covering it.
    if (kind === SUPER) Object.assign(this.boxDiscount, { x: 520, top: 96 }); // beside the two cards
    this.onMonthCardNtf();
  }

  onMonthCardNtf(): void {
    const { card } = this;
    if (!card) return;
    this.divTips.innerHTML = card.Tips.replaceAll('\\', '');
    this.lstAward.width =
      card.ShowAwards.length >= cellsOfRow ? rowWidth : card.ShowAwards.length * (cellWidth + gap) + gap;
    // A reward with itemGiftConf 2 gets the mark img_meiri; one without a value gets no mark.
    this.lstAward.data = card.ShowAwards.map(
      ({ index, count, itemGiftConf }): MarkedReward => ({
        itemId: index,
        count: longToNumber(count),
        mark: itemGiftConf && `monthCard/img_${rewardMarks[Number(itemGiftConf)]}.png`,
      }),
    );
    this.onMonthCardUpdateCard();
  }

  onMonthCardUpdateCard(): void {
    this.showFreeCard();
    if (this.card) this.showCard(this.card);
  }

  protected onBtnGetClick(): void {
    void this.use(this.kind);
  }

  protected onBtnFreeClick(): void {
    void this.use(FREE);
  }

  protected onBtnRenewClick(): void {
    // Goes straight to payment, since use would try to claim from a card that is still active.
    if (this.card) this.buy(this.card);
  }

  protected onBtnTipsClick(): void {
    void ui.showHelp(Number(this.card?.MoreTips));
  }

  protected onBtnPreviewClick(): void {
    void openScreen('InheritSuitPreViewDlg', 'popup');
  }

  /**
   * Looked up on each access, because every notice replaces the manager's whole record and a kept
   * card would go stale.
   */
  private get card(): pb.MonthCardState | undefined {
    return gameGlobal.manager.monthCard.monthCardData[this.kind];
  }

  private showCard(card: pb.MonthCardState): void {
    const { btnGet, kind } = this;
    const { activated, price } = card;
    // A claim counts only while the card is active; an inactive card shows its price and can be
    // bought whatever claimed says.
    const isClaimed = activated && card.claimed;
    btnGet.disabled = isClaimed;
    btnGet.badge = activated && !isClaimed;
    if (!activated) btnGet.label = `￥${price}`;
    else if (isClaimed) btnGet.label = '已领取';
    else btnGet.label = kind === SUPER ? '购买' : '领取';
    this.showDiscount(card);
    this.showTime(card);
  }

  private showDiscount({ Discount, activated }: pb.MonthCardState): void {
    const [usualPrice, percent] = Discount;
    const { boxDiscount, lblOriginal, lblDiscount, boxStrike } = this;
    boxDiscount.visible = Discount.length === 2;
    lblOriginal.text = `￥${usualPrice}`;
    // Measured after the text is set, as the strike must fit the new price. A width of 50 in a box
    // of 176 puts the line at 60 with a length of 56, three beyond the text on either side.
    const { textWidth } = lblOriginal;
    boxStrike.x = (boxDiscount.width - textWidth) / 2 - 3;
    // Cleared first, or each redraw would add another line to the earlier ones.
    boxStrike.graphics.clear().rect(0, 0, textWidth + 6, 2, strikeColor);
    lblDiscount.text = activated && this.kind === SUPER ? '￥0' : `限时折扣-${percent}%`;
  }

  /** Only the month card is renewed before its end. */
  private showTime({ activated, validDays, expiredAt }: pb.MonthCardState): void {
    const { lblTime, btnRenew } = this;
    btnRenew.visible = lblTime.visible = this.kind === MONTH && activated;
    // A countdown from an earlier drawing would otherwise go on writing over the number of days.
    this.stopCountdown(lblTime);
    if (!lblTime.visible) return;
    // Three valid days show as days; at one or less a clock runs to expiredAt, which is in
    // seconds.
    if (validDays > 1) lblTime.text = `剩余:${validDays}天`;
    else this.startCountdown(lblTime, expiredAt * MS_PER_SECOND, { format: '剩余时间：HH:MM:ss' });
  }

  private showFreeCard(): void {
    const card = gameGlobal.manager.monthCard.monthCardData[FREE];
    const { btnFree } = this;
    const isClaimed = card?.claimed ?? false;
    btnFree.disabled = isClaimed;
    btnFree.badge = !isClaimed;
    btnFree.label = isClaimed ? '已领取' : card?.activated ? '领取' : '激活';
  }

  private async use(kind: number): Promise<void> {
    const { monthCard } = gameGlobal.manager;
    const card = monthCard.monthCardData[kind];
    // Nothing is left to do for a card already claimed, nor for a kind the server has not told of.
    if (!card || (card.activated && card.claimed)) return;
    if (!card.activated && kind !== FREE) {
      this.buy(card);
      return;
    }
    // The server takes the requests in this order.
    if (!card.activated) void monthCard.reqActivityMonthCard(kind);
    // Only the claim is awaited; the answer to an activation redraws the page through the
    // manager's own notice.
    if (await monthCard.reqGetMonthCardReward(kind)) eventBus.event(GameEvent.MONTHCARD_UPDATA_CARD);
  }

  private buy({ price, rechargeId }: pb.MonthCardState): void {
    void gameGlobal.manager.recharge.pay(price, rechargeId, RechargeType.MONTH_CARD);
  }
}
