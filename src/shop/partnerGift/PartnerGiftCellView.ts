/*
 * Draws one pack as a row with its pictures, rewards, requirements and price. updateData fills in
 * what the pack and the managers can tell at once, then showPrice adds the price, which may have
 * to be loaded first. Since the cell may be given another pack meanwhile, both share shownId, the
 * id of the pack last handed in.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { TEXT_COLOR_GREEN, TEXT_COLOR_RED } from '../../shell/constants/colors';
import { conditionKind } from '../../shell/constants/conditionKind';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';

const colorOf = (isMet: boolean): string => (isMet ? TEXT_COLOR_GREEN : TEXT_COLOR_RED);

export class PartnerGiftCellView extends CellView {
  declare imgTitle: ImageView;
  declare imgAtt: ImageView;
  declare imgGift: ImageView;
  declare lstReward: List;
  declare imgCurMoneyIcon: ImageView;
  declare lblCurPrice: Label;
  declare lblMoney: Label;
  declare lblNeed1: Label;
  declare lblNeed2: Label;
  declare btnBuy: Button;
  declare imgHasBuy: ImageView;
  private shownId = 0;

  override updateData(pack: Data.PartnerGift): void {
    const { id, preId, condition, reward } = pack;
    const { partnerGift, condition: conditions } = gameGlobal.manager;
    const isBought = partnerGift.giftHasBuy(id);
    const [requirement] = condition;
    // The name appears for a first requirement of the vip kind with a known row; otherwise vipName
    // is false or undefined and lblNeed2 stays empty.
    const vipName = requirement?.key === conditionKind.vip && Data.getVip(requirement.value)?.name;
    this.shownId = id;
    this.imgTitle.skin = `partnerGift.d/tittle_${id}.png`;
    this.imgAtt.skin = `partnerGift.d/tag_${id}.png`;
    this.imgGift.skin = `partnerGift.d/gift_${id}.png`;
    this.lstReward.data = reward;
    this.lblNeed1.text = preId ? `需要购买${Data.getPartnerGift(preId)?.name ?? ''}` : '';
    this.lblNeed2.text = vipName ? `${vipName}会员可购买` : '';
    this.lblNeed1.color = colorOf(partnerGift.giftHasBuy(preId));
    this.lblNeed2.color = colorOf(conditions.checkIsEnough(condition.slice(0, 1)));
    void this.showPrice(pack);
    this.imgHasBuy.visible = isBought;
    const { imgCurMoneyIcon, lblCurPrice, lblMoney, lblNeed1, lblNeed2, btnBuy } = this;
    // Set both ways, so that a cell which showed a bought pack gets its price and button back for
    // an unbought one.
    for (const part of [imgCurMoneyIcon, lblCurPrice, lblMoney, lblNeed1, lblNeed2, btnBuy])
      part.visible = !isBought;
  }

  private async showPrice({ id, cost, rechargeId }: Data.PartnerGift): Promise<void> {
    const [price] = cost;
    this.imgCurMoneyIcon.skin = price ? itemSkin(price.key) : '';
    this.lblCurPrice.text = price ? formatBigNumber(price.value) : '';
    this.lblMoney.text = '';
    if (price || !rechargeId) return;
    const row = await Data.getRechargeCzAsync(rechargeId);
    // During the wait the cell may have been destroyed or given another pack, whose price must not
    // be overwritten.
    if (row && !this.destroyed && this.shownId === id) this.lblMoney.text = `${row.money}元`;
  }
}
