/*
 * Shows a shelf of discounted goods that the player can buy from or have replaced for a price.
 * load fetches shelf, logs, refresh count and remaining time, and its countdown calls load again
 * at the end, so the view keeps itself current. Purchases name goods by index, so buying and
 * refreshing are both barred while renewalAt is unknown or nearly reached. Every wait is followed
 * by a check that the view still exists.
 */
import { Data, gameConf } from '#data';
import { type Box, Ease, type Label } from '#engine';
import { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { LogRoller } from '../../base/LogRoller';
import { MsgBox, NoPopKey } from '../../base/MsgBox';
import { View } from '../../base/View';
import { claim } from '../../core/claim';
import type { NewItemIcon } from '../../items/icons/NewItemIcon';
import { netService } from '../../net/netService';
import { checkCostsEnough, checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { MsgStyle, playerConfirms, queueErrorMessage } from '../../shell/messages';
import { colorSpan, htmlImgTag } from '../../shell/text/html';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_HOUR, MS_PER_SECOND } from '../../shell/time/units';

const bought = 1;
/**
 * The most log entries kept when new ones arrive; the oldest go first.
 */
const keptLogs = 50;
const iconSize = 50;
const [logWidth, logHeight] = [548, 89];
/** Goods are bought by their place: none of them while the shelf may be changing. */
const lastCallMs = 2 * MS_PER_SECOND;
/** One request at a time, as each of them changes the shelf. */
const kind = 'mysteryShop';

/** Discounted goods that the server has rolled for the player. */
export class MysteryShopView extends View {
  override _modelEvents = [
    GameEvent.MYSTERY_SHOP_NTF,
    GameEvent.NET_RECONNECTED,
    GameEvent.ZERO_TIME_REFRESH,
  ];
  declare lstItems: List;
  declare btnGet: Button;
  declare imgCurMoneyIcon: ImageView;
  declare lblCurPrice: Label;
  declare lblCount: Label;
  declare lblDur: Label;
  declare lblRefresh: Label;
  declare lblTicker: Label;
  declare boxRewards: Box;
  declare boxLog: Box;
  declare boxLogContent: Box;

  private items: pb.MysteryShopItem[] = [];
  private rewardLogs: pb.MysteryShopLog[] = [];
  /**
   * Refreshes already used today, as last told by the server.
   */
  private hasRefreshCount = 0;
  /** When the server puts up other goods, in ms; 0 while it is not known. */
  private renewalAt = 0;
  private logRoller!: LogRoller<pb.MysteryShopLog>;
  private readonly mostRefreshes = Number(gameConf.mysteryShopRefreshTimes);
  /**
   * Item id and count, separated by a comma: 5,20 would mean twenty of item 5.
   */
  private readonly refreshCost = String(gameConf.mysteryShopRefreshCost).split(',').map(Number);

  protected override onCreate(): void {
    const [costId = 0, costCount = 0] = this.refreshCost;
    this.imgCurMoneyIcon.skin = itemSkin(costId);
    this.lblCurPrice.text = String(costCount);
    this.lblCount.text = `每日可手动刷新${this.mostRefreshes}次`;
    // The setting is in seconds: 14400 becomes 4 hours.
    const hours = (Number(gameConf.mysteryShopAutoRefreshTime) * MS_PER_SECOND) / MS_PER_HOUR;
    this.lblDur.text = `每${hours}小时自动刷新商品`;
    // Cuts the log off at the edges of its window, so lines rolling through do not show outside
    // it.
    this.boxLog.scrollRect = { x: 0, y: 0, width: logWidth, height: logHeight };
    this.logRoller = new LogRoller(this.boxLogContent, Ease.strongInOut);
    this.showSamples();
    void this.load();
  }

  onMysteryShopNtf(logs: pb.MysteryShopLog[]): void {
    this.rewardLogs.push(...logs);
    // With 53 entries the first 3 go; below 50 the count is negative, which splice takes as zero.
    this.rewardLogs.splice(0, this.rewardLogs.length - keptLogs);
  }

  onNetReconnected(): void {
    void this.load();
  }

  /** Refreshes are counted by day. */
  onZeroTimeRefresh(): void {
    void this.load();
  }

  // ---------------------------------------------------------------- the shelf

  private async load(): Promise<void> {
    // Bars purchases and refreshes until the answer is in. It stays 0 if the request fails, and a
    // later click on goods then loads again.
    this.renewalAt = 0;
    const request = new pb.MysteryShopLoadReq();
    const answer = await netService.sendAndWait(request).catch(() => null);
    if (!answer || this.destroyed) return;
    this.items = answer.items;
    this.rewardLogs = answer.rewardLogs;
    this.hasRefreshCount = answer.hasRefreshCount;
    // The server sends a remaining time, so it is turned into a moment that isShelfFixed can
    // compare with the clock.
    this.renewalAt = serverTime() + answer.leftSeconds * MS_PER_SECOND;
    this.startCountdown(this.lblTicker, this.renewalAt, { end: () => this.renew() });
    this.update();
  }

  private renew(): void {
    this.lblTicker.text = '';
    void this.load();
  }

  private update(): void {
    this.lblRefresh.text = `今日刷新 (${this.hasRefreshCount}/${this.mostRefreshes})`;
    this.lstItems.data = this.items;
    this.logRoller.show(this.rewardLogs);
  }

  private get isShelfFixed(): boolean {
    // With a renewal at 10000 ms the shelf counts as fixed until just before 8000. A renewalAt of
    // 0 makes this false at any time.
    return serverTime() < this.renewalAt - lastCallMs;
  }

  protected async onLstItemsCellChildClick(_event: unknown, index: number): Promise<void> {
    const goods = this.items[index];
    const row = goods && Data.getMysteryShop(goods.id);
    if (!row || goods.status === bought) return;
    if (!this.isShelfFixed) {
      queueErrorMessage('商品正在刷新，请稍候');
      if (!this.renewalAt) void this.load(); // the last load may have failed
      return;
    }
    if (!checkCostsEnough([row.cost], { tip: true })) return;
    // The place on the shelf is sent, not the goods' id, so items must be in the server's order.
    const answer = await claim(new pb.MysteryShopBuyReq({ id: index }), { show: 'dialog', kind });
    if (this.destroyed) return;
    // Marks the entry that was clicked, held since before the wait. If a load has replaced items
    // meanwhile, other goods at the same index are not marked by mistake.
    if (answer) goods.status = bought;
    else void this.load();
    this.lstItems.refresh();
  }

  // ---------------------------------------------------------------- other goods for a price

  protected async onBtnGetClick(): Promise<void> {
    // Checked before the question, so nobody confirms a refresh that the daily limit rules out.
    if (this.hasRefreshCount >= this.mostRefreshes) {
      queueErrorMessage('今日刷新次数已用完');
      return;
    }
    if (!(await this.confirmRefresh()) || this.destroyed) return;
    const [costId = 0, costCount = 0] = this.refreshCost;
    // The question may have stood open for long, so the shelf is checked only now, along with the
    // player's means.
    if (!this.isShelfFixed || !checkItemEnough(costId, costCount, { tip: true })) return;
    const answer = await claim(new pb.MysteryShopRefreshReq(), { kind });
    if (this.destroyed) return;
    if (!answer) {
      void this.load(); // there may be other goods all the same
      return;
    }
    // Only goods and count are taken over; renewalAt and the running countdown stay as they were.
    this.items = answer.items;
    this.hasRefreshCount = answer.hasRefreshCount;
    this.update();
  }

  private async confirmRefresh(): Promise<boolean> {
    const key = NoPopKey.MYSTERY_SHOP_REFRESH;
    // Counts as a yes without asking when the question is switched off for this key.
    if (MsgBox.isNoPop(key)) return true;
    const [costId = 0, costCount = 0] = this.refreshCost;
    const cost = `${htmlImgTag(itemSkin(costId), iconSize, iconSize)}${colorSpan(`x${costCount}`, '#ffffff')}`;
    const message = `${colorSpan('将消耗')}${cost}${colorSpan('重置当前商品')}<br/>${colorSpan('是否继续刷新?')}`;
    return playerConfirms(message, { ...MsgStyle.confirmCheck, msgAlign: 'center' }, key);
  }

  // ---------------------------------------------------------------- what it may have

  private showSamples(): void {
    const samples = String(gameConf.mysteryShopAutoRefreshShow).split(';').filter(Boolean);
    const { boxRewards } = this;
    for (let index = 0; index < boxRewards.numChildren; index++) {
      const icon = boxRewards.getChildAt(index) as NewItemIcon;
      // Only the id before the comma is used. With 12,1;15,1 the first two icons show items 12 and
      // 15, and the remaining children get id 0 and are hidden.
      const [itemId] = (samples[index] ?? '').split(',').map(Number);
      icon.visible = Boolean(itemId);
      if (itemId) icon.setData(itemId, 1, false);
    }
  }
}
