/*
 * Sells the gifts of three ring groups one after another. The selected tab sets the group,
 * `showGroup` picks the gift to offer, and `showGift` and `showPrice` fill in its details. The
 * picked gift is kept in `gift` and the button acts on it, so a click buys what was last drawn.
 * Depending on the gift, a click leads to an unmet condition, pays with money or spends currency.
 * Nothing is drawn until the manager's data is there and the tabs are filled.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { NewItemIcon } from '../../items/icons/NewItemIcon';
import type { ListPrice } from '../../items/rewards/ListPrice';
import { TEXT_COLOR_GREEN, TEXT_COLOR_RED } from '../../shell/constants/colors';
import { conditionKind } from '../../shell/constants/conditionKind';
import { checkCostsEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { RechargeType } from '../pay/RechargeType';

/** What each special ring does. */
const rings = [
  {
    effect: '麻痹效果：效果持续期间无法使用攻击、技能，无法移动',
    upgrade: '概率麻痹敌人，升阶提升持续时间及冷却',
    clip: 'mabi',
    ring: 3,
    caption: 1,
  },
  {
    effect: '狂风效果：增加大量攻速及基础属性',
    upgrade: '增加攻击速度，升阶提升攻击速度加成',
    clip: 'kuangfeng',
    ring: 4,
    caption: 1,
  },
  {
    effect: '切割效果：无视怪物防御力造成大量伤害且不受伤害减免影响',
    upgrade: '切割属性百分比增加，升阶提升基础切割伤害\n及加成效果',
    clip: 'qiege',
    ring: 1,
    caption: 2,
  },
] as const;
/**
 * These are both the tab data and the group numbers. Group n uses entry n - 1 of `rings`, so both
 * lists must keep the same length and order.
 */
const ringTypes = [1, 2, 3];
const priceGap = 2;

/** The next gift of one of the special rings. */
export class SpecialRingGiftView extends View {
  override _modelEvents = [GameEvent.SPECIALRING_GIFT_RECHARGE, GameEvent.SPECIALRING_GIFT_LOAD];
  declare lstBtns: List;
  declare imgDesc: ImageView;
  declare imgSkill: ImageView;
  declare textDesc: Label;
  declare lblDesc: Label;
  declare aniView: AniView;
  declare aniRing: AniView;
  declare boxRewards: Box;
  declare boxGift: Box;
  declare lblHead: Label;
  declare btnGet: Button;
  declare lblCdt: Label;
  declare boxPrice: Box;
  declare imgCurMoneyIcon: ImageView;
  declare lblCurPrice: Label;
  declare boxOriPrice: ListPrice;
  declare fontDisc: Label;
  declare imgDiscount: ImageView;
  declare lblExplain: Label;
  private readonly latest = new LatestOnly(this);
  private gift: Data.SpecialRingGift | undefined;

  /** Of the group that is shown first, from 1. */
  constructor(private group = 1) {
    super();
  }

  protected override async onCreate(): Promise<void> {
    const { specialRingGift } = gameGlobal.manager;
    await specialRingGift.prepareData().catch(() => {}); // nothing is sold then
    if (this.destroyed || !specialRingGift.isGetData) return;
    // The layout starts with this box hidden, so a failed load leaves the page without a gift or a
    // button.
    this.boxGift.visible = true;
    this.lstBtns.data = ringTypes;
    this.lstBtns.selectedIndex = this.group - 1;
    keepFresh(this, () => this.showGroup());
  }

  initByOpenParam(group?: number): void {
    // Values other than 1 to 3 are ignored, while a numeric string such as '2' is accepted. If the
    // tabs are not filled yet, only `group` is stored and `onCreate` selects it later.
    if (!ringTypes.includes(Number(group))) return;
    this.group = Number(group);
    if (this.lstBtns.length) this.lstBtns.selectedIndex = this.group - 1;
  }

  onSpecialRingGiftRecharge(): void {
    this.showGroup();
  }

  onSpecialRingGiftLoad(): void {
    this.showGroup();
  }

  protected onLstBtnsRender(cell: { imgTab: ImageView }, index: number): void {
    const state = index === this.lstBtns.selectedIndex ? '_select' : '';
    cell.imgTab.skin = `specialRingGift/img_btn${index + 1}${state}.png`;
  }

  protected onLstBtnsSelect(index: number): void {
    // A negative index means that no tab is selected; it would lead to a group for which `rings`
    // has no entry.
    if (index < 0) return;
    this.group = index + 1;
    // The tab pictures depend on the selected index, so they are rendered again to move the
    // `_select` skin from the old tab to the new one.
    this.lstBtns.refresh();
    this.showGroup();
  }

  protected async onBtnGetClick(): Promise<void> {
    const { gift } = this;
    const { specialRingGift, recharge } = gameGlobal.manager;
    if (!gift) return;
    // Position 0 lets a gift without conditions of its own pass without a look at the one before
    // it; `showGroup` has already picked the first unbought gift of the group.
    if (!specialRingGift.checkCondition(gift, 0)) {
      this.leadToCondition(gift);
    } else if (gift.rechargeId) {
      // No redraw follows here: the manager notes the purchase when its acknowledgement arrives
      // and raises an event that this view listens to.
      await recharge.buyWithMoney(gift.rechargeId, RechargeType.RING_GIFT, String(gift.id));
    } else if (checkCostsEnough(gift.cost, { tip: true })) {
      await specialRingGift.reqSpecialRingBuy(gift.id);
      // A currency purchase raises `SPECIALRING_GIFT_BUY`, which is not among this view's events,
      // so the page is redrawn by hand.
      if (!this.destroyed) this.showGroup();
    }
  }

  /** Where the player gets what is still missing. */
  private leadToCondition(gift: Data.SpecialRingGift): void {
    const { condition, link } = gameGlobal.manager;
    // Requirements are tested one by one, because a test of the whole list would not tell which of
    // them is unmet. The first unmet one decides where the player is led.
    const missing = gift.condition.find((requirement) => !condition.checkIsEnough([requirement]));
    if (missing?.key === conditionKind.vip) link.goToRecharge();
    else if (missing?.key === conditionKind.firstRecharge) queueErrorMessage('未完成首冲');
    else if (missing) link.doLinkTo(condition.getCondition(missing.key)?.linkTo ?? []);
  }

  // ---------------------------------------------------------------- what it shows

  private showGroup(): void {
    if (!this.lstBtns.length) return;
    const { specialRingGift } = gameGlobal.manager;
    const gifts = specialRingGift.getGifts(this.group);
    // With gifts 4, 5 and 6 of which only 4 is bought, 5 is offered. Once all are bought the last
    // one stays on show, marked as bought.
    const gift = gifts.find(({ id }) => !specialRingGift.getBoughtCount(id)) ?? gifts.at(-1);
    this.gift = gift;
    const ring = rings[this.group - 1]!;
    this.imgDesc.skin = `specialRingGift/img_tejiewenzi${ring.caption}.png`;
    this.imgSkill.skin = `specialRingGift/img_jineng${this.group}.png`;
    this.lblDesc.text = ring.effect;
    this.textDesc.text = ring.upgrade;
    this.aniView.skin = `ani.d/tejielibao/${ring.clip}.json`;
    const isRing = gift === gifts[0];
    this.aniRing.visible = isRing;
    this.aniRing.skin = isRing ? `ani.d/ring/ring${ring.ring}.json` : '';
    this.boxRewards.visible = !isRing;
    if (gift) this.showGift(gift);
  }

  private showGift(gift: Data.SpecialRingGift): void {
    const isBought = gameGlobal.manager.specialRingGift.getBoughtCount(gift.id) > 0;
    this.lblHead.text = gift.name;
    this.lblExplain.text = gift.explain;
    this.btnGet.disabled = isBought;
    this.btnGet.label = isBought ? '已购买' : '';
    this.boxPrice.visible = !isBought;
    this.lblCdt.visible = !isBought && gift.condition.length > 0;
    NewItemIcon.drawChildsInBox(this.boxRewards, gift.reward);
    this.fontDisc.visible = this.imgDiscount.visible = gift.sign > 0;
    // A `sign` of 85 reads 8.5折; at 0 the label and its picture are hidden.
    this.fontDisc.text = `${gift.sign / 10}折`;
    // The price arrives later, so the old one is cleared first; otherwise the previous gift's
    // price would stand under the new name while loading.
    this.boxOriPrice.show(null);
    this.lblCurPrice.text = this.imgCurMoneyIcon.skin = '';
    void this.showPrice(gift, isBought);
  }

  private async showPrice(gift: Data.SpecialRingGift, isBought: boolean): Promise<void> {
    const { condition } = gameGlobal.manager;
    const loading = Promise.all([
      gift.rechargeId ? Data.getRechargeCzAsync(gift.rechargeId) : null,
      condition.getDesc(gift.condition.slice(0, 1), false),
    ]);
    // Quick changes of tab start several loads. If each wrote its result on arrival, a slow one
    // could put an earlier gift's price under the current gift.
    const loaded = await this.latest.of(loading);
    if (!loaded) return;
    const [row, text] = loaded;
    const [cost] = gift.cost;
    this.lblCdt.text = text;
    // The text names only the first condition, but the colour covers all of them, so it stays red
    // while any other is unmet.
    this.lblCdt.color = condition.checkIsEnough(gift.condition) ? TEXT_COLOR_GREEN : TEXT_COLOR_RED;
    const price = row?.money ?? cost?.value;
    if (price === undefined || isBought) return;
    const itemId = row ? undefined : cost!.key;
    // `sign` is the percentage of the full price that is asked: 68 at 80 gives 85, and 30 at 85
    // gives 35.29, rounded up to 36. A `sign` of 0 yields 0, which becomes null below, and no old
    // price is shown.
    const full = gift.sign && { value: Math.ceil((price * 100) / gift.sign), itemId };
    this.boxOriPrice.show(full || null);
    this.lblCurPrice.text = row ? `${price}元` : formatBigNumber(price);
    this.imgCurMoneyIcon.skin = row ? '' : itemSkin(cost!.key);
    this.lblCurPrice.x = row ? 0 : this.imgCurMoneyIcon.width + priceGap;
    // Measured after the text is set, so that the box, centred by the layout, is just as wide as
    // its content: an icon of 32, the gap of 2 and a text of 50 make 84.
    this.boxPrice.width = this.lblCurPrice.x + this.lblCurPrice.textWidth;
  }
}
