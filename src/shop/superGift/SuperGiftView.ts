/*
 * Shows one offer with its rewards and price, and rolls the drawn saving on a row of digit strips.
 * initData has to come first, as the saving and the strike through the old price are worked out
 * from what it sets. updateData then derives state and look from the drawn entry, while
 * onGetDiscount rolls the digits before it does the same. The view sends no requests itself; a tap
 * is passed on as PRESSED.
 */
import type { Box, Label } from '#engine';
import type { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import { View } from '../../base/View';
import type { KeyValue } from '../../shell/records';
import { fillRow } from '../shared/fillRow';
import { SuperGiftDigitRoller } from './SuperGiftDigitRoller';

export const SuperGiftState = { BOUGHT: 0, UNTRIED: 1, TRIED: 2 } as const;

/**
 * The ones roll for 3 s and each place above them 1 s longer than the one below; the roll counts
 * as done 1 s before the highest place stands.
 */
const [firstRollMs, morePerPlaceMs, earlyMs] = [3000, 1000, 1000];
const [strikeColor, strikeWidth] = ['#ff0000', 3];
const bought = 1;

/** One offer: the player draws what he saves, and may then buy it at that price. */
export class SuperGiftView extends View {
  /** The player has tapped the button. */
  static readonly PRESSED = 'pressed';

  declare boxReward: Box;
  declare imgCost: ImageView;
  declare imgCost2: ImageView;
  declare lblCost: Label;
  declare boxStrike: Box;
  declare lblRealCost: Label;
  declare lblTips: Label;
  declare lblTry: Label;
  declare boxMoneys: Box;
  declare btnBuy: Button;
  declare aniBuy: AniView;
  declare aniLight: AniView;
  /**
   * The starting value holds off presses until updateData has set the real state.
   */
  state: number = SuperGiftState.BOUGHT;
  private srcValue = 0;
  /** Ones first. */
  declare private rollers: SuperGiftDigitRoller[];

  protected override createChildren(): void {
    super.createChildren();
    const { boxMoneys } = this;
    // The strips reach beyond the box, so it is clipped to the one digit of each that should be
    // seen.
    boxMoneys.scrollRect = { x: 0, y: 0, width: boxMoneys.width, height: boxMoneys.height };
    const strips = Array.from(
      { length: boxMoneys.numChildren },
      (_, place) => boxMoneys.getChildAt(place) as Box,
    );
    // The children stand with the highest place first; reversed, a roller's index is its power of
    // ten.
    this.rollers = strips.reverse().map((strip) => new SuperGiftDigitRoller(strip));
    this.aniLight.stop();
  }

  initData(rewards: readonly KeyValue[], [currency = 0, price = 0]: readonly number[] = []): void {
    this.srcValue = price;
    fillRow(this.boxReward, rewards);
    this.imgCost.skin = this.imgCost2.skin = itemSkin(currency);
    this.lblCost.text = String(price);
  }

  /** `entry`: what the player has drawn. */
  updateData(entry: pb.ActivityStep | undefined): void {
    const { lblTips, lblRealCost, imgCost2, lblTry, btnBuy } = this;
    const isBought = entry?.picked === bought;
    const isOnSale = entry !== undefined && !isBought;
    this.state = !entry ? SuperGiftState.UNTRIED : isBought ? SuperGiftState.BOUGHT : SuperGiftState.TRIED;
    // With a price of 1000 and a count of 600 the digits show 400 saved; a type of 4000 reads 40%.
    this.show(entry ? this.srcValue - entry.count : 0);
    lblTips.text = entry ? `${entry.type / 100}%` : '';
    lblTips.visible = entry !== undefined;
    lblRealCost.text = entry ? String(entry.count) : '';
    lblRealCost.visible = imgCost2.visible = isOnSale;
    lblTry.text = isBought ? '已购买' : '试试手气';
    lblTry.visible = !isOnSale;
    btnBuy.disabled = isBought;
    this.shine(this.aniBuy, !isBought);
    this.strike(entry !== undefined);
  }

  /** Settles shortly before the last digit stands. */
  async onGetDiscount(entry: pb.ActivityStep): Promise<void> {
    await this.roll(this.srcValue - entry.count);
    if (!this.destroyed) this.updateData(entry);
  }

  /** The activity has ended. */
  closeSale(): void {
    this.btnBuy.disabled = true;
    this.shine(this.aniBuy, false);
  }

  protected onBtnBuyClick(): void {
    this.event(SuperGiftView.PRESSED);
  }

  override destroy(destroyChildren = true): void {
    // The tweens run on the rollers, not on the view, so they are stopped here one by one.
    for (const roller of this.rollers) roller.destroy();
    super.destroy(destroyChildren);
  }

  private show(amount: number): void {
    for (const [place, roller] of this.rollers.entries()) roller.set(digitAt(amount, place));
  }

  private async roll(amount: number): Promise<void> {
    for (const [place, roller] of this.rollers.entries())
      roller.roll(digitAt(amount, place), firstRollMs! + morePerPlaceMs! * place);
    // The state is still UNTRIED during the roll, so a second tap would ask for another draw.
    this.btnBuy.mouseEnabled = false;
    this.shine(this.aniLight, true);
    const longestMs = firstRollMs + morePerPlaceMs * (this.rollers.length - 1);
    // With four places the longest roll takes 6000 ms and this wait 5000. The easing has then
    // covered all but (1/6)^4 of the way, less than a tenth of a digit, so the jump to the final
    // digits hardly shows.
    await new Promise<void>((resolve) => this.timerOnce(longestMs - earlyMs, resolve));
    this.btnBuy.mouseEnabled = true;
    this.shine(this.aniLight, false);
  }

  private shine(animation: AniView, isOn: boolean): void {
    animation.visible = isOn;
    if (isOn) animation.play();
    else animation.stop();
  }

  private strike(isOn: boolean): void {
    const { boxStrike, lblCost } = this;
    // Cleared first, since updateData can run again and the lines would pile up.
    boxStrike.graphics.clear();
    if (isOn) boxStrike.graphics.rect(0, 0, lblCost.textWidth, strikeWidth, strikeColor);
  }
}

/**
 * For 407, place 1 gives floor(40.7) % 10 = 0; places above the number give 0 too, so the strips
 * show leading zeros.
 */
const digitAt = (amount: number, place: number): number => Math.floor(amount / 10 ** place) % 10;
