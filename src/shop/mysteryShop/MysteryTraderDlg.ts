/*
 * Turns a timed activity into a list of packs that are paid for with money, and sends a tap on a
 * pack's button to the recharge manager. showGoods joins lists of the activity that belong
 * together by index, then adds from the player's own record which packs are bought. Opening the
 * dialog and the three activity events run that same method, so the list is rebuilt rather than
 * patched. The cell draws a pack at once and adds its prices when the recharge row has arrived.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { ActivityKind } from '../../core/activity/ActivityKind';
import type { ActivityModel } from '../../core/activity/ActivityModel';
import { closeAsOver } from '../../core/activity/closeAsOver';
import { NewItemIcon } from '../../items/icons/NewItemIcon';
import type { ListPrice } from '../../items/rewards/ListPrice';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage, TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import type { KeyValue } from '../../shell/records';
import { MS_PER_SECOND } from '../../shell/time/units';
import { RechargeType } from '../pay/RechargeType';

interface TraderPack {
  rechargeId: number;
  items: KeyValue[];
  name: string;
  /** In tenths of the full price. */
  discount: number;
  isBought: boolean;
}

/**
 * The value under a recharge id in the record's props that marks the pack as bought; a missing
 * entry counts as not bought.
 */
const bought = 1;

/** Packs that a trader brings along, for money, each of them once. */
export class MysteryTraderDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.ACTIVITY_CONDITION_CHANGED,
    GameEvent.AI_ACTIVITY_JOIN,
    GameEvent.AI_ACTIVITY_LOADED,
  ];
  declare lstGoods: List;
  declare lblTime: Label;

  protected override onCreate(): void {
    void this.showGoods();
  }

  onActivityConditionChanged(): void {
    void this.showGoods();
  }
  onAiActivityJoin(): void {
    void this.showGoods();
  }
  onAiActivityLoaded(): void {
    void this.showGoods();
  }

  protected onLstGoodsCellChildClick(_event: unknown, index: number): void {
    const { activity } = this;
    const { rechargeId, isBought } = this.lstGoods.getItem(index) as TraderPack;
    if (isBought) return;
    // The activity may have ended or gone while the dialog stayed open, so it is checked at the
    // tap; a missing one counts as closed.
    if (!activity?.checkActivityOpen()) {
      queueErrorMessage(TEXT_ACTIVITY_ENDED);
      return;
    }
    const activityId = String(activity.activityId);
    void gameGlobal.manager.recharge.buyWithMoney(rechargeId, RechargeType.MYSTERY_TRADER, activityId);
  }

  /**
   * Looked up anew at each use, which lets showGoods compare the activity before and after its
   * wait.
   */
  private get activity(): ActivityModel | undefined {
    return gameGlobal.manager.aiActivity.getActivityByType(ActivityKind.MYSTERY_TRADER);
  }

  private async showGoods(): Promise<void> {
    const { activity } = this;
    if (!activity) {
      this.lstGoods.data = [];
      // The countdown stops before its label is cleared, so that it cannot write a time there
      // again.
      this.stopCountdown(this.lblTime);
      this.lblTime.text = '';
      return;
    }
    // endTime is in seconds and the countdown takes milliseconds. It starts before the wait below,
    // so the time shows while the record is still loading.
    this.startCountdown(this.lblTime, activity.endTime * MS_PER_SECOND, {
      format: 'D天 HH:MM:ss 后离开',
      end: () => closeAsOver(this),
    });
    // A failed request leaves the record undefined, and the packs then appear as not bought
    // instead of not at all.
    const record = await gameGlobal.manager.aiActivity
      .getMyActivity(activity.activityId)
      .catch(() => undefined);
    // During the wait the dialog may have closed or the activity may have changed, and old packs
    // must not be written over newer ones.
    if (this.destroyed || activity !== this.activity) return;
    const names = activity.getExValues3<string[]>([]);
    const discounts = activity.getExValues2<number[]>([]);
    const items = activity.getItems<Record<number, number>[]>([]);
    // The recharge ids lead. Where another list is shorter, the pack gets an empty name, an empty
    // item record or a discount of 0, which the cell takes as no full price to show.
    this.lstGoods.data = activity.getExValues<number[]>([]).map(
      (rechargeId, index): TraderPack => ({
        rechargeId,
        items: activity.changeItem([items[index] ?? {}]),
        name: names[index] ?? '',
        discount: discounts[index] ?? 0,
        isBought: record?.props.find(({ key }) => key === rechargeId)?.value === bought,
      }),
    );
  }
}

/** 3.5 is a large 3 and a small 5. */
export function digitsOf(discount: number): [big: string, small: string] {
  // Rounding to whole tenths comes first so that a carry reaches the large digit: 3.96 becomes 40
  // and gives 4 and 0, not 3 and 10.
  const tenths = Math.round(discount * 10);
  return [String(Math.floor(tenths / 10)), String(tenths % 10)];
}

export class MysteryTraderCellView extends CellView {
  declare fontDiscBig: Label;
  declare fontDiscSmall: Label;
  declare lblName: Label;
  declare boxRewards: Box;
  declare btnGet: Button;
  declare lblMoney: ListPrice;
  declare lblCurPrice: Label;
  private readonly latest = new LatestOnly(this);

  override updateData(pack: TraderPack): void {
    const [big, small] = digitsOf(pack.discount);
    this.fontDiscBig.text = big;
    // A small digit of 0 is dropped: 3.5 ends in .5折, while 5 ends in 折 alone.
    this.fontDiscSmall.text = small === '0' ? '折' : `.${small}折`;
    this.lblName.text = pack.name;
    NewItemIcon.drawChildsInBox(this.boxRewards, pack.items);
    this.btnGet.disabled = pack.isBought;
    this.btnGet.label = pack.isBought ? '已购买' : '';
    // Both prices are cleared before the row is requested, or a cell used again would show the
    // former pack's price during the wait.
    this.lblCurPrice.text = '';
    this.lblMoney.show(null);
    void this.showPrice(pack);
  }

  private async showPrice({ rechargeId, discount, isBought }: TraderPack): Promise<void> {
    const row = await this.latest.of(Data.getRechargeCzAsync(rechargeId));
    // Without a row both prices stay as updateData cleared them.
    if (!row) return;
    // The discount is in tenths, so 35 at 3.5 gives 35 * 10 / 3.5 = 100 as the full price. A
    // discount of 0 must not reach the division.
    this.lblMoney.show(discount ? { value: Math.round((row.money * 10) / discount) } : null);
    // This label lies over the button, so it stays empty for a bought pack and leaves 已购买
    // readable.
    if (!isBought) this.lblCurPrice.text = `${row.money}元`;
  }
}
