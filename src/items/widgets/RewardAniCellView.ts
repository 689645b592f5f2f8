/*
 * Shows a reward as a card with icon, count and coloured name. Data is set first; playAni then
 * unfolds the card from no width, and endAni cuts that short and leaves it open.
 */
import { Data } from '#data';
import { type Box, type Label, Timeline } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { RewardCell } from '../../base/results/ReceiveRewardsDlg';
import { qualityTextColors, TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import type { ItemIcon } from '../icons/ItemIcon';

/** Widths of the card as it turns around. */
const turn = [0.01, 0.6, 1.2, 1];
/**
 * Four steps make a turn of 200 ms.
 */
const stepMs = 50;

/** A reward with its name, which turns around when it is revealed. */
export class RewardAniCellView extends CellView implements RewardCell {
  declare boxCard: Box;
  declare viewitem: ItemIcon;
  declare lblName: Label;

  private _showName = true;
  private readonly turning = turn.reduce(
    (timeline, scaleX) => timeline.to<Box>(this.boxCard, { scaleX }, stepMs),
    new Timeline(),
  );

  get showName(): boolean {
    return this._showName;
  }
  set showName(show: boolean) {
    this._showName = this.lblName.visible = show;
  }

  /**
   * The visibility of the name follows showCount here, so a showName meant to prevail has to be
   * set afterwards. An unknown item gets an empty name.
   */
  setData(itemId: number, count: number, showCount = false, _equipmentId = 0): void {
    const item = Data.getItem(itemId);
    this.viewitem.showItem(itemId);
    Object.assign(this.viewitem, { showCount, showName: false, count });
    this.lblName.text = item?.name ?? '';
    this.lblName.color = qualityTextColors[item?.color ?? 1] ?? TEXT_COLOR_WHITE;
    this.lblName.visible = showCount;
  }

  /**
   * Rounds down: 3 with a multiplier of 1.5 gives 4.
   */
  setDataByItemInfo({ key, value }: Data.ItemInfo, showCount = true, multiplier = 1): void {
    this.setData(key, Math.floor(value * multiplier), showCount);
  }

  playAni(): void {
    if (this.destroyed) return;
    this.boxCard.scaleX = 0;
    this.turning.play();
  }

  endAni(): void {
    this.turning.stop();
    this.boxCard.scaleX = 1;
  }

  override destroy(destroyChildren?: boolean): void {
    // The timeline works on the card, so it is reset before the card can be destroyed with its
    // parent.
    this.turning.reset();
    super.destroy(destroyChildren);
  }
}
