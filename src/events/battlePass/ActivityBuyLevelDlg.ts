/*
 * Offers three packs of levels and previews what the chosen one unlocks. The rows from
 * loadPassPrices, the three buttons and the chosen index are matched by position, so their order
 * must agree. A tap on a pack runs choose, which checks the level limit before it changes the
 * selection, the target text and the reward list. The buy button then pays for the chosen row, and
 * the purchase event closes the dialog.
 */
import type { Label, PointerInput } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import type { ListPrice } from '../../items/rewards/ListPrice';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { queueMessage } from '../../shell/messages';
import { loadPassPrices, type PassPrice, payFor } from './passPrices';

/**
 * The order counts: the first id belongs to btnPack1, and the titles in TokenLevelItemCellView
 * follow the same places.
 */
const packIds = [1, 2, 3];
const iconPitch = 104;
const iconsInRow = 5;
const rowsAtOnce = 2;

/** Sells one, three or five levels at once. */
export class ActivityBuyLevelDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ACTIVITY_TOKEN_HIGH_SUCESS];

  declare btnPack1: TokenLevelItemCellView;
  declare btnPack2: TokenLevelItemCellView;
  declare btnPack3: TokenLevelItemCellView;
  declare lblTarget: Label;
  declare lstReward: List;

  private prices: PassPrice[] = [];
  /**
   * Index into prices as well as into packs.
   */
  private chosen = 0;

  constructor() {
    super();
    this.addPreLoad(this.loadPrices());
  }

  private async loadPrices(): Promise<void> {
    this.prices = await loadPassPrices(packIds);
  }

  private get packs(): TokenLevelItemCellView[] {
    return [this.btnPack1, this.btnPack2, this.btnPack3];
  }

  protected override onCreate(): void {
    for (const [index, pack] of this.packs.entries()) {
      const price = this.prices[index];
      // A pack without a price row is hidden and gets no data, since setData needs both parts of
      // the row.
      pack.visible = price !== undefined;
      if (price) pack.setData(index, price.pack, price.recharge);
    }
    this.choose(0);
  }

  onActivityTokenHighSucess(): void {
    this.close();
  }

  protected onBtnPackClick({ target }: PointerInput): void {
    // The tap may land on something inside a pack, so the pack is found by what it contains and
    // not by comparing it with the target.
    this.choose(this.packs.findIndex((pack) => pack.contains(target)));
  }

  protected onBtnBuyClick(): void {
    const price = this.prices[this.chosen];
    if (price) payFor(price);
  }

  private choose(index: number): void {
    const { activityToken } = gameGlobal.manager;
    // The number of levels comes from the price row: at level 7 a pack of 3 gives target 10.
    const count = this.prices[index]?.pack.level ?? 0;
    const target = (activityToken.tokenData?.lvl ?? 0) + count;
    // Checked before anything is changed, so a pack that leads past the last level leaves the
    // earlier choice and its preview standing.
    if (target > activityToken.getMaxLevel()) {
      queueMessage('超出等级上限，无法购买');
      return;
    }
    this.chosen = index;
    for (const [position, pack] of this.packs.entries()) pack.setSelect(position === index);
    this.lblTarget.text = `升到${target}级，直接解锁奖励`;
    const rewards = activityToken.getNextAward(count);
    // The list grows with its content up to two rows: 4 rewards give one row and a height of 104,
    // 7 give two and 208, and 12 would need three but stay at 208.
    const rows = Math.min(Math.ceil(rewards.length / iconsInRow), rowsAtOnce);
    this.lstReward.height = rows * iconPitch;
    // The width is capped at five icons, 5 * 104 = 520, and the icon size passed on is the pitch
    // without the list's spacing.
    fitRepeatListWidth(rewards, this.lstReward, iconPitch - this.lstReward.spaceX, iconsInRow * iconPitch);
    this.lstReward.data = rewards;
  }
}

/** One of the packs to choose from. */
export class TokenLevelItemCellView extends View {
  declare imgFrame: ImageView;
  declare imgTitle: ImageView;
  declare lblPrice: Label;
  declare viewListPrice: ListPrice;
  declare lblDiscount: Label;

  setData(index: number, { discount }: PassPrice['pack'], { money }: PassPrice['recharge']): void {
    // The title image goes by the place of the pack, not by the level in its row, so a changed row
    // needs a matching image here.
    this.imgTitle.skin = `activityToken/img_tisheng${[1, 3, 5][index]}txt.png`;
    this.lblPrice.text = `${money}元`;
    // Works back from the reduced price to the one before: 80 at 20 percent off gives 8000 / 80 =
    // 100. Fractions are rounded up, so 30 at 10 percent off gives 34 and not 33.33.
    const before = Math.ceil((money * 100) / (100 - discount));
    // A discount of 0 passes null, so no earlier price equal to the current one is handed over.
    this.viewListPrice.show(discount ? { value: before } : null);
    this.lblDiscount.text = discount ? `限时折扣：-${discount}%` : '';
  }

  setSelect(isSelected: boolean): void {
    this.imgFrame.skin = `activityToken/img_tishengbg${isSelected ? 2 : 1}.png`;
  }
}
