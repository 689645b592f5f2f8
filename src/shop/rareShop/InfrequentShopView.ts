/*
 * Shows the shop's tabs with their packs and sells these singly or as a bundle. The manager's
 * event leads to showTabs, which settles curType and redraws the lists. A click on a pack goes
 * through choose, which may offer the bundle, and ends in a free claim or a payment. For blind
 * boxes the page also takes over showing the goods: the set of price rows being bought and the
 * flags in the recharge manager have to agree, and another tab, a lost connection or the end of
 * the page hands that task back.
 */
import { Data } from '#data';
import { type Box, type Label, stage, timers } from '#engine';
import type { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { colorSpan } from '../../shell/text/html';
import { serverTime } from '../../shell/time/serverTime';
import { ui } from '../../shell/ui';
import { RechargeType } from '../pay/RechargeType';
import { InfrequentShopBoxDlg } from './InfrequentShopBoxDlg';
import { InfrequentShopBuyDlg } from './InfrequentShopBuyDlg';
import { InfrequentShopPackType } from './InfrequentShopPackType';
import { daysUntilNewPacks, msUntilNewDay } from './newPacks';

type Pack = Data.InfrequentShop;

const { BLIND_BOX, DAILY, WEEKLY, MONTHLY, SECOND_DAILY } = InfrequentShopPackType;
/** Kinds of which all packs can be had at once. */
const bundled: readonly number[] = [BLIND_BOX, DAILY, SECOND_DAILY];
const renewed: readonly number[] = [DAILY, WEEKLY, MONTHLY];
/**
 * Kinds that are missing here have no help button.
 */
const helpIds: Readonly<Record<number, number>> = { [BLIND_BOX]: 114, [DAILY]: 116, [SECOND_DAILY]: 116 };
const openingClip = 'ani.d/infrequentShop/kaixiang.json';
const openingMs = 1100;
/** Stands for the price row of a free box. */
const noPrice = 0;
const [roomForBundle, roomWithoutBundle] = [156, 10];

/** The second set of daily packs looks like the first. */
const lookOf = (type: number): number => (type === SECOND_DAILY ? DAILY : type);

/** Packs for money, by kind. */
export class InfrequentShopView extends View {
  override _modelEvents = [GameEvent.INFREQUENT_SHOP_NTF, GameEvent.NET_DISCONNECTED];
  declare lstBtns: List;
  declare boxBanner: Box;
  declare imgBannerText: ImageView;
  declare lblTicker: Label;
  declare lblRefresh: Label;
  declare lstItems: List;
  declare lstOneItems: List;
  declare boxBuy: Box;
  declare lblMoney: Label;
  declare btnBuy: Button;
  declare imgHelp: Button;
  declare aniOpen: AniView;
  declare bgBox: Box;
  curType: number = BLIND_BOX;
  /**
   * Loading sends the shop's event itself, while onCreate still waits. Until this is set, such
   * events are ignored.
   */
  private hasPacks = false;
  /** Price rows of blind boxes that are being bought: this page shows what was in them. */
  private readonly opening = new Set<number>();
  /**
   * Goods whose opening is playing now; null when none is. Emptied on showing, so that they show
   * once.
   */
  private found: pb.Goods | null = null;

  /**
   * The kind of the bundle: DAILY is 2, its bundle is of kind 200.
   */
  get curBuyAllType(): number {
    return 100 * this.curType;
  }

  protected override async onCreate(): Promise<void> {
    await gameGlobal.manager.infrequentShop.prepareData().catch(() => {}); // the page then stays empty
    // The page may have been closed during the load.
    if (this.destroyed || !gameGlobal.manager.infrequentShop.isGetData) return;
    this.hasPacks = true;
    this.showTabs();
  }

  /** Without goods the packs have only been loaded again. */
  onInfrequentShopNtf(goods?: pb.Goods): void {
    if (!this.hasPacks) return;
    // This has to come before the look at the set: on a tab without boxes, selecting it again
    // empties the set, and the goods are then not played here.
    this.showTabs();
    if (goods && this.opening.size > 0) this.playOpening(goods);
  }

  /** What was in the boxes comes by an answer, which is lost now; the goods come all the same. */
  onNetDisconnected(): void {
    this.leaveRewardsToOthers();
  }

  /**
   * Payments under way are handed back first. Goods of a running opening are then shown at once,
   * while the page's boxes still exist, as the timer would come too late.
   */
  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.leaveRewardsToOthers();
    this.showFound();
    super.destroy(destroyChildren);
  }

  // ---------------------------------------------------------------- what it shows

  protected onLstBtnsRender(cell: { imgTab: ImageView }, index: number): void {
    const state = index === this.lstBtns.selectedIndex ? '_select' : '';
    cell.imgTab.skin = `infrequentShop/img_infrequent${lookOf(this.lstBtns.getItem(index) as number)}${state}.png`;
  }

  protected onLstBtnsSelect(index: number): void {
    const type = this.lstBtns.getItem(index) as number | undefined;
    if (type === undefined) return;
    // Every shop event selects the current tab again. The box tab must keep its rows then, or the
    // goods that came with the event would not be played.
    if (type !== BLIND_BOX) this.leaveRewardsToOthers();
    this.curType = type;
    this.lstBtns.refresh();
    this.showListView();
  }

  /** The daily tab turns into the second set when everything in it is bought, and back with the new day. */
  private showTabs(): void {
    const index = Math.max(0, this.lstBtns.selectedIndex);
    this.lstBtns.data = gameGlobal.manager.infrequentShop.getShopList();
    // The direct call redraws the page even if the same tab stays selected, since counts may have
    // changed.
    if (this.lstBtns.selectedIndex === index) this.onLstBtnsSelect(index);
    else this.lstBtns.selectedIndex = index;
  }

  private showListView(): void {
    const { curType, lstItems } = this;
    const { infrequentShop } = gameGlobal.manager;
    const isBoxes = curType === BLIND_BOX;
    const isBundled = bundled.includes(curType);
    (this.lstOneItems.parent as Box).visible = this.lblRefresh.visible = isBoxes;
    this.boxBanner.visible = lstItems.visible = !isBoxes;
    if (!isBoxes) this.imgBannerText.skin = `infrequentShop/img_bannerText${lookOf(curType)}.png`;
    this.boxBuy.visible = isBundled;
    // One purchase is enough to bar the bundle: with 4 left of 5, 5 <= 4 fails. The manager
    // answers true for a kind without packs.
    this.btnBuy.disabled = !infrequentShop.checkCanBuyAll(curType);
    this.imgHelp.visible = curType in helpIds;
    lstItems.bottom = isBundled ? roomForBundle : roomWithoutBundle;
    if (isBoxes) this.lstOneItems.data = infrequentShop.getDataByType(BLIND_BOX);
    else lstItems.data = infrequentShop.getDataByType(curType);
    this.showRenewal();
    if (isBundled) void this.showBundlePrice(curType);
  }

  private async showBundlePrice(type: number): Promise<void> {
    // The bundle is read before the wait and so belongs to the given type. By the time the price
    // is there another tab may be open, whose price must not be overwritten; hence the check
    // below.
    const row = await Data.getRechargeCzAsync(this.bundle?.rechargeId ?? 0);
    if (row && !this.destroyed && type === this.curType) this.lblMoney.text = `打包价：${row.money}元`;
  }

  /**
   * The clock runs to the next change of day, with whole days put before it as fixed text: 2 gives
   * 2天 and then the time, 0 gives the time alone. At the end this method runs again and counts the
   * days anew. The second daily set is not among the renewed kinds and has no clock.
   */
  private showRenewal(): void {
    const { curType, lblTicker } = this;
    lblTicker.visible = renewed.includes(curType);
    if (!lblTicker.visible) {
      this.stopCountdown(lblTicker);
      return;
    }
    const now = serverTime();
    const days = daysUntilNewPacks(curType, now);
    const format = `${days > 0 ? `${days}天` : ''}HH:MM:ss后更新礼包`;
    this.startCountdown(lblTicker, now + msUntilNewDay(now), { format, end: () => this.showRenewal() });
  }

  // ---------------------------------------------------------------- buying

  protected onLstItemsCellChildClick(_event: unknown, index: number): void {
    void this.choose(this.lstItems.getItem(index) as Pack);
  }

  protected onLstOneItemsCellChildClick(_event: unknown, index: number, child: string): void {
    const pack = this.lstOneItems.getItem(index) as Pack;
    // A click on any other part of the box opens the preview of what it can bring.
    if (child === 'btnGet') void this.choose(pack);
    else ui.popup(InfrequentShopBoxDlg, { params: [pack.rewardPreViewType] });
  }

  protected onBtnBuyClick(): void {
    if (this.bundle) void this.pay(this.bundle);
  }

  protected onImgHelpClick(): void {
    const help = helpIds[this.curType];
    if (help) void ui.showHelp(help);
  }

  private get bundle(): Pack | undefined {
    return gameGlobal.manager.infrequentShop.getDataByType(this.curBuyAllType)[0];
  }

  /** Whoever has bought nothing of the kind yet may have all of it. */
  private async choose(pack: Pack): Promise<void> {
    const { infrequentShop } = gameGlobal.manager;
    // Taken before the question is asked, as the getter follows curType and the tab may change
    // meanwhile.
    const { bundle } = this;
    if (infrequentShop.getLeftCount(pack.id) <= 0) return;
    const asks = bundled.includes(this.curType) && infrequentShop.checkCanBuyAll(this.curType);
    // Without a question the choice is 1, the single pack. Any result but 1 or 2, such as
    // undefined when a price row is missing, buys nothing.
    const choice = asks && bundle ? await this.askForBundle(pack, bundle) : 1;
    if (choice === 1) await this.buy(pack);
    else if (choice === 2) await this.pay(bundle!);
  }

  private async askForBundle(pack: Pack, bundle: Pack): Promise<number | undefined> {
    const { infrequentShop } = gameGlobal.manager;
    const [row, whole] = await Data.getRechargeCzAsync([pack.rechargeId, bundle.rechargeId]);
    if (!row || !whole || this.destroyed) return undefined;
    // Counts purchases, not packs: two packs with a buyCount of 5 and 3 make 8.
    const total = infrequentShop.getPacks(pack.type).reduce((sum, { buyCount }) => sum + buyCount, 0);
    const word = pack.type === BLIND_BOX ? '盲盒' : '礼包';
    const money = this.isFree(pack) ? 0 : row.money;
    const message = `${whole.money}元可直接${colorSpan('打包购买', '#fffb00')}全部${total}个${word}, 更优惠!<br/>是否进行打包购买？`;
    const style = {
      msgAlign: 'center',
      buttonSkins: [{ label: `${money}元单独购买` }, { label: `${whole.money}元打包购买` }],
      iconSkin: 'infrequentShop/img_libao1.png',
    } as const;
    const dialog = await ui.popup(InfrequentShopBuyDlg, { params: [message, style] });
    return (await dialog.wait<number>()).data;
  }

  private isFree({ type }: Pack): boolean {
    return type === BLIND_BOX && gameGlobal.manager.infrequentShop.freeTimes > 0;
  }

  private async buy(pack: Pack): Promise<void> {
    if (!this.isFree(pack)) {
      await this.pay(pack);
      return;
    }
    // The manager sends its event before reqBuy answers, so the row must be in the set beforehand
    // for the page to play the opening.
    this.opening.add(noPrice);
    const goods = await gameGlobal.manager.infrequentShop.reqBuy(pack.id);
    // If the row is gone, the player left the tab or the connection broke, and the page has not
    // taken the goods; they are shown from here instead. A failed claim has no goods and shows
    // nothing.
    const isShown = this.opening.delete(noPrice);
    if (goods && !isShown) void gameGlobal.manager.show.popReceiveRewardsDlg(goods);
  }

  private async pay({ id, type, rechargeId }: Pack): Promise<void> {
    const { recharge } = gameGlobal.manager;
    // The bundle of blind boxes, kind 100, is opened on this page like a single box. Flag and row
    // are both set before the payment starts, because the goods may arrive while it is still
    // waited for.
    if (type === BLIND_BOX || type === 100 * BLIND_BOX) {
      recharge.isShowRewardDlg[rechargeId] = false;
      this.opening.add(rechargeId);
    }
    await recharge.buyWithMoney(rechargeId, RechargeType.RARE_SHOP, String(id));
    // The player has thought better of it, or the goods are here already.
    if (recharge.isShowRewardDlg[rechargeId] !== false) this.opening.delete(rechargeId);
  }

  // ---------------------------------------------------------------- opening blind boxes

  private playOpening(goods: pb.Goods): void {
    // Goods of an opening that still plays are shown now; otherwise the new ones would replace
    // them unseen.
    this.showFound();
    this.found = goods;
    const { bgBox, aniOpen } = this;
    // The dark ground has to cover the whole stage, wherever the page lies. For an unscaled page
    // at 40, 100 the stage's corner is at -40, -100 in its own coordinates.
    Object.assign(bgBox, this.globalToLocal({ x: 0, y: 0 }));
    bgBox.size(stage.width, stage.height);
    bgBox.graphics.clear().rect(0, 0, stage.width, stage.height, '#000000', 0.7);
    bgBox.visible = bgBox.mouseEnabled = true;
    aniOpen.skin = openingClip;
    aniOpen.play();
    timers.once(openingMs, this, this.showFound);
  }

  private showFound(): void {
    // Called early, by a further opening or by destroy, this also stops the old timer, which would
    // otherwise cut the next opening short.
    timers.clear(this, this.showFound);
    if (!this.found) return;
    void gameGlobal.manager.show.popReceiveRewardsDlg(this.found);
    this.found = null;
    this.bgBox.visible = false;
  }

  /** What is paid from now on shows like any other purchase. */
  private leaveRewardsToOthers(): void {
    // Without the flag set to false, the payment road shows the goods itself. Clearing the set
    // keeps this page from playing them too.
    for (const rechargeId of this.opening) delete gameGlobal.manager.recharge.isShowRewardDlg[rechargeId];
    this.opening.clear();
  }
}
