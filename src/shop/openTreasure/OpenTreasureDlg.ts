/*
 * Shows the goods that points can be traded for, with the points owned and the time left. A tap
 * opens the purchase dialog, and its event comes back here, where the manager counts the purchase
 * and the list is built anew. After a reconnect the manager's data is prepared again before the
 * list is redrawn.
 */
import { Data, gameConf } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { closeAsOver } from '../../core/activity/closeAsOver';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { succeeds } from '../../shell/succeeds';
import { formatDuration } from '../../shell/time/formatDuration';
import { ui } from '../../shell/ui';
import { OpenTreasureBuyDlg } from './OpenTreasureBuyDlg';
import { exchangePoint, isUsedUp, type TreasureGoods } from './OpenTreasureManager';

const daysAndUnits = 4;

/** Where points of the first days turn into goods. */
export class OpenTreasureDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.TREASURE_AFTER_BUY,
    GameEvent.USER_PROP_CHANGED,
    GameEvent.NET_RECONNECTED,
  ];
  declare lblRemainTime: Label;
  declare lblOwnCount: Label;
  declare lblDesc: Label;
  declare imgCostItem: ImageView;
  declare lstItem: List;

  constructor() {
    super();
    // onCreate builds the goods list from the manager's counts, so these are loaded ahead of it.
    this.addPreLoad(gameGlobal.manager.openTreasure.prepareData());
  }

  protected override onCreate(): void {
    // Three numbers parted by commas: 10,1,5 would read as 10 points for 1 of item 5.
    const [points, gain, itemId] = String(gameConf.pointExchange).split(',').map(Number);
    const name = Data.getItem(itemId!)?.name ?? '';
    this.lblDesc.text = `活动结束未兑换的点数会${points}：${gain}转化为${name}通过邮件发送`;
    this.imgCostItem.skin = itemSkin(exchangePoint);
    // No label is handed over, since tick writes the text with words of its own around the time.
    this.startCountdown(null, gameGlobal.manager.openTreasure.endTime(), {
      tick: (seconds: number) => {
        this.lblRemainTime.text = `剩余时间：${formatDuration(seconds, daysAndUnits)}`;
      },
      end: () => closeAsOver(this),
    });
    this.showGoods();
  }

  onTreasureAfterBuy(id: number, count: number): void {
    // The manager has to count first, because the new list takes its bought counts and its order
    // from there.
    gameGlobal.manager.openTreasure.afterBuy(id, count);
    this.showGoods();
  }

  async onNetReconnected(): Promise<void> {
    // After a failed load the present list stays.
    if ((await succeeds(gameGlobal.manager.openTreasure.prepareData())) && !this.destroyed) this.showGoods();
  }

  /**
   * showGoods calls this too, so the points are also written at opening and after a purchase.
   */
  onUserPropChanged(): void {
    this.lblOwnCount.text = String(getOwnedCount(exchangePoint));
  }

  protected onLstItemCellClick(_event: unknown, index: number): void {
    const goods = this.lstItem.getItem(index) as TreasureGoods;
    // Used-up goods stay in the list, so a tap on them gets a message instead of the dialog.
    if (isUsedUp(goods)) queueErrorMessage('当前商品已经售罄');
    else ui.popup(OpenTreasureBuyDlg, { params: [goods] });
  }

  protected onBtnGetClick(): void {
    gameGlobal.manager.link.goToRecharge();
  }

  private showGoods(): void {
    this.lstItem.data = gameGlobal.manager.openTreasure.getGoodsList();
    this.onUserPropChanged();
  }
}
