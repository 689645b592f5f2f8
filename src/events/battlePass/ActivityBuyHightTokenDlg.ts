/*
 * Shows two offers side by side, the base tier and the deluxe one, and starts the payment for the
 * one the player taps. Price rows are fetched as a preload, so onCreate can read them from the
 * prices field. What is offered follows from the tier in the token data, which is read afresh at
 * every use and not kept here. Paying changes nothing in this dialog; it closes when the event of
 * a successful purchase arrives.
 */
import { Data } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitListWidth } from '../../shell/listLayout';
import { playerConfirms } from '../../shell/messages';
import { MsgStyle } from '../../shell/messages/MsgStyle';
import type { KeyValue } from '../../shell/records';
import { ActivityTokenTier } from './passCodes';
import { loadPassPrices, type PassPrice, payFor } from './passPrices';
import { titleOfRound } from './roundLooks';

/** Price rows: the base tier, the best one, and the way from the one to the other. */
const PriceId = { BASE: 4, DELUXE: 5, UPGRADE: 6 } as const;
/**
 * Distance from one icon to the next, spacing included; showRewards takes the list's own spacing
 * off again.
 */
const iconPitch = 104;
const listWidth = 560;
const upgradeWidth = 436;
const question =
  "<span color='#c2b795'>升级为战令“豪华版”</span><br/><span color='#00ff18'>可获得“豪华版”全部奖励</span>";

/** Sells the tiers that open the advanced rewards. */
export class ActivityBuyHightTokenDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ACTIVITY_TOKEN_HIGH_SUCESS];

  declare lstBase: List;
  declare btnBase: Button;
  declare aniTitle: AniView;
  declare imgPrice: ImageView;
  declare lstDeluxe: List;
  declare btnDeluxe: Button;

  /**
   * Stays empty until the preload is through, and findPrice gives undefined for a row that did not
   * come.
   */
  private prices: PassPrice[] = [];

  constructor() {
    super();
    this.addPreLoad(this.loadPrices());
  }

  private async loadPrices(): Promise<void> {
    this.prices = await loadPassPrices(Object.values(PriceId));
  }

  private get tier(): number {
    return gameGlobal.manager.activityToken.tokenData?.advanced ?? ActivityTokenTier.none;
  }
  /**
   * Someone without a tier sees the full deluxe price, row 5. Any other tier gives row 6, so a
   * click must still rule out players who already have the best tier.
   */
  private get deluxeId(): number {
    return this.tier === ActivityTokenTier.none ? PriceId.DELUXE : PriceId.UPGRADE;
  }
  private findPrice(id: number): PassPrice | undefined {
    return this.prices.find(({ pack }) => pack.id === id);
  }

  protected override onCreate(): void {
    const round = gameGlobal.manager.activityToken.tokenData?.round ?? 0;
    const isNew = this.tier === ActivityTokenTier.none;
    const base = this.findPrice(PriceId.BASE);
    this.aniTitle.skin = titleOfRound(round);
    this.btnBase.disabled = !isNew;
    // With no price row the label still reads as a purchase, just without an amount.
    this.btnBase.label = isNew ? `${base?.recharge.money ?? ''}元购买` : '已购买';
    this.imgPrice.skin = `activityToken/${isNew ? 'img_98yuan' : 'img_38yuan'}.png`;
    showRewards(this.lstBase, base, listWidth);
    // The first plus reward of the round is shown with the deluxe offer alone; a round without one
    // leaves extra undefined.
    const [extra] = Data.getActivityPlusReward(round)?.reward ?? [];
    showRewards(this.lstDeluxe, this.findPrice(this.deluxeId), isNew ? listWidth : upgradeWidth, extra);
  }

  onActivityTokenHighSucess(): void {
    this.close();
  }

  protected onBtnBaseClick(): void {
    const price = this.findPrice(PriceId.BASE);
    if (price && this.tier === ActivityTokenTier.none) payFor(price);
  }

  protected async onBtnDeluxeClick(): Promise<void> {
    // Tier and price are taken before the question is asked, so the payment is for the offer the
    // player saw, even if the token data changes while he decides.
    const { tier } = this;
    const price = this.findPrice(this.deluxeId);
    if (!price || tier >= ActivityTokenTier.high) return;
    const style = { ...MsgStyle.confirm, msgAlign: 'center' } as const;
    // A first purchase goes straight to payment; only the upgrade from the base tier asks
    // beforehand.
    if (tier === ActivityTokenTier.none || (await playerConfirms(question, style))) payFor(price);
  }
}

function showRewards(list: List, price: PassPrice | undefined, width: number, extra?: KeyValue): void {
  // A missing price row leaves the list untouched.
  if (!price) return;
  const { activityToken } = gameGlobal.manager;
  // The level of the price row counts as extra levels, so the preview also holds rewards of levels
  // the player has yet to reach.
  const rewards = activityToken.getBuyHighReward(price.recharge, price.pack.level, extra);
  fitListWidth(rewards, list, iconPitch - list.spaceX, width);
  list.data = rewards;
}
