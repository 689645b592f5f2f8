/*
 * Sells the first recharge: it shows the rewards and one or more price tiers, and pays for the
 * tier that is clicked. The tiers come from the price table by the ids in the tiers field, which
 * the web variant replaces with a longer list. Clicking anything but the last tier first asks
 * whether the buyer would rather take the last one. A successful payment of this kind closes the
 * dialog, and its destruction asks the rest of the game to check the offer again.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { keepFresh } from '../../base/keepFresh';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import { RechargeType } from '../pay/RechargeType';
import { InfrequentShopBuyDlg } from '../rareShop/InfrequentShopBuyDlg';
import type { MarkedReward } from '../shared/MarkedRewardView';
import { wearFirstRechargeFashion } from './firstRechargeLook';

interface Tier {
  row: Data.RechargeCz;
  /** Picture of the member rank that comes with it. */
  rank: string;
}

/**
 * Used both for the width of the tier list and for centring the price within a tier, so it has to
 * match the width of the cell.
 */
const tierWidth = 160;
const gap = 8;
/**
 * Without a rank picture above it, the multiple moves up to half of this, 28.
 */
const multipleY = 56;
/**
 * Parts of picture names, used to build the skins of the reward corners.
 */
const [rare, epic, limited] = ['shenhua', 'shishi', 'xianding'] as const;
/** What the corners of the rewards say, by their position. */
const marks: readonly string[] = [
  rare,
  epic,
  ...Array(4).fill(limited),
  rare,
  epic,
  ...Array(4).fill(limited),
];

/** The first purchase of all brings a heap of rewards, once. */
export class FirstRechargeDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ON_RECHARGE_SUCCESS];
  declare viewAvatar: WgtAvatarView;
  declare lstReward: List;
  declare lstTier: List;
  /** Price row to member rank; the last one is recommended. */
  protected tiers: readonly (readonly [id: number, rank: string])[] = [[148, 'img_baiyin']];

  protected override onCreate(): void {
    wearFirstRechargeFashion(this.viewAvatar);
    keepFresh(this, () => this.showTiers());
  }

  /**
   * The last tier is paid for at once, which also covers a dialog with a single tier. The rows can
   * be compared by identity because both come out of the same list data. Nothing is paid when the
   * question ends without a choice.
   */
  protected async onLstTierCellClick(_event: unknown, index: number): Promise<void> {
    const { recharge } = gameGlobal.manager;
    if (recharge.checkFirstRechargeIsDone()) return;
    const { row } = this.lstTier.getItem(index) as Tier;
    const { row: best } = this.lstTier.getItem(this.lstTier.data.length - 1) as Tier;
    const chosen = row === best ? best : await this.askForMore(row, best);
    if (chosen) await recharge.pay(chosen.money, chosen.id, RechargeType.FIRST_RECHARGE);
  }

  /**
   * The event tells of every kind of recharge, so other purchases must not close this dialog.
   */
  onRechargeSuccess(type: number): void {
    if (type === RechargeType.FIRST_RECHARGE) this.close();
  }

  /**
   * The event goes out after the dialog is gone, whether it was bought from or just closed.
   */
  override destroy(destroyChildren = true): void {
    super.destroy(destroyChildren);
    eventBus.event(GameEvent.FIRST_RECHARGE_CHECK);
  }

  /**
   * Fills both lists, the rewards from the first tier that has a row and the tiers from all rows
   * found. Item data is fetched before the rewards are set, because they are drawn from it.
   */
  private async showTiers(): Promise<void> {
    const rows = await Data.getRechargeCzAsync(this.tiers.map(([id]) => id));
    // Ranks are matched by position, so they are attached while rows that were not found still
    // hold their place. Filtering first would shift the ranks of the tiers behind a gap.
    const tiers = rows.flatMap((row, index) => (row ? [{ row, rank: this.tiers[index]![1] }] : []));
    const gifts = tiers[0]?.row.giftAwards ?? [];
    // Some of them are not in the tables that the client has loaded.
    const unknown = gifts.filter(({ key }) => !Data.getItem(key)).map(({ key }) => key);
    // A failed request is ignored, so the tiers and the rewards still appear.
    if (unknown.length) await gameGlobal.manager.bag.reqItemGiftData(unknown).catch(() => {});
    // The dialog may have been closed during either wait, and its lists must not be touched then.
    if (this.destroyed) return;
    this.lstReward.data = gifts.map(({ key, value }, index): MarkedReward => {
      // Beyond the twelfth reward there is no mark, and the corner stays without a picture. The
      // first gets shenhua on the left, the third xianding on the right.
      const mark = marks[index];
      const skin = mark && `firstRecharge/img_${mark}.png`;
      return { itemId: key, count: value, mark: skin, isRight: mark === limited };
    });
    // The last gap is taken off again: four tiers take 4 * 168 - 8 = 664, a single one 160.
    this.lstTier.width = tiers.length * (tierWidth + gap) - gap;
    this.lstTier.data = tiers;
  }

  /** The price row that he decides for. */
  private async askForMore(row: Data.RechargeCz, best: Data.RechargeCz): Promise<Data.RechargeCz | null> {
    const rank = "<span color='#fffb00'>铂金会员</span>";
    const message = `首充${best.money}元可直升${rank},多倍返利更划算!<br/>是否进行${best.money}元首充？`;
    const style = {
      msgAlign: 'center',
      buttonSkins: [{ label: `继续${row.money}元首充` }, { label: `${best.money}元首充` }],
      iconSkin: 'firstRecharge/img_payCheckDlgIcon.d.png',
    } as const;
    const dialog = await ui.popup(InfrequentShopBuyDlg, { params: [message, style] });
    const { data } = await dialog.wait<number>();
    // The answer counts the buttons from one: 1 keeps the clicked tier and 2 takes the best. No
    // answer, or 0, gives null and so no payment.
    return [null, row, best][data ?? 0] ?? null;
  }
}

/** Pages outside the mini-games offer more to choose from. */
export class FirstRechargeWebDlg extends FirstRechargeDlg {
  protected override tiers = [
    [148, ''],
    [149, 'img_baiyin2'],
    [150, 'img_huangj'],
    [151, 'img_bojin'],
  ] as const;
}

/**
 * Draws one tier. Once its row has been bought, a mark takes the place of the price and its unit.
 */
export class FirstRechargeTierView extends CellView {
  declare imgRank: ImageView;
  declare imgMultiple: ImageView;
  declare imgAward: ImageView;
  declare imgButton: ImageView;
  declare imgBought: ImageView;
  declare imgYuan: ImageView;
  declare lblAward: Label;
  declare lblPrice: Label;

  override updateData({ row, rank }: Tier): void {
    const [award] = row.award;
    const isBought = Boolean(gameGlobal.manager.player.me.normalRecharge[row.id]);
    const amount = award?.value ?? 0;
    this.imgRank.skin = rank && `firstRecharge/${rank}.png`;
    this.imgMultiple.y = rank ? multipleY : multipleY / 2; // in the middle of what is free
    // The picture is chosen by how many thousands of the award one yuan brings: 60000 for 6 yuan
    // gives 60000 / 1000 / 6 = 10, hence img_10bei.png. A picture has to exist for each multiple
    // that the table can produce.
    this.imgMultiple.skin = `firstRecharge/img_${Math.round(amount / 1000 / row.money)}bei.png`;
    this.imgAward.skin = itemSkin(award?.key);
    this.lblAward.text = formatBigNumber(amount);
    this.showPrice(row.money);
    this.imgBought.visible = isBought;
    this.lblPrice.visible = this.imgYuan.visible = !isBought;
    this.imgButton.skin = `firstRecharge/btn_anniu${isBought ? '$select' : ''}.png`;
  }

  /** Amount and unit together stand in the middle. */
  private showPrice(money: number): void {
    // The text is set first, as its measured width decides both positions. With a text 30 wide and
    // a unit 20 wide, the price starts at (160 - 30 - 20) / 2 = 55 and the unit at 85.
    const { lblPrice, imgYuan } = this;
    lblPrice.text = String(money);
    lblPrice.x = (tierWidth - lblPrice.textWidth - imgYuan.width) / 2;
    imgYuan.x = lblPrice.x + lblPrice.textWidth;
  }
}
