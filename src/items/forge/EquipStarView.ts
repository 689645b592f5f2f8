/*
 * Fills the forge page for adding stars. loadRows fetches the rows of the current and next star
 * count, drawRows compares their percentages and returns the costs and limits of the next attempt,
 * and improve sends that attempt. Unlike refining, an answered request can still be a failure,
 * which changes only what is shown afterwards.
 */
import type { Data } from '#data';
import { type Box, formatText, type Label } from '#engine';
import { pb } from '#pb';
import { playOnce } from '../../base/animation/playOnce';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { claim } from '../../core/claim';
import { type EquipItem, mainRoleOwner } from '../../core/player/collections/EquipItem';
import { gameGlobal } from '../../shell/gameGlobal';
import { checkEquipCanStar, getStarLevelDetail, getStarRow } from '../equip/positions';
import { type Craft, ForgePage, type NextStep } from './ForgePage';

type Row = Data.StrengthenStar | null;
type Rows = readonly [current: Row, next: Row];

const starring: Craft = {
  startParam: 'star',
  badge: 17,
  surprise: 3,
  canImprove: checkEquipCanStar,
  levelAt: ({ star }) => star,
};

/** Stars add to the base properties, by the hundred. An attempt may fail. */
export class EquipStarView extends ForgePage<Rows> {
  declare imgTier: ImageView;
  declare boxStars: Box;
  declare boxBase: Box;
  declare lblCur: Label;
  declare lblNext: Label;
  declare lblRate: Label;
  declare lblTop: Label;

  protected readonly craft = starring;

  protected override onCreate(): void {
    super.onCreate();
    this.viewEquipList.starEnable = true;
  }

  /**
   * Splits the star count into a tier, which picks the icon, and a remainder, which is written
   * after the name and lights that many stars. A subLv of 3 fills the children at 0, 1 and 2 and
   * clears the rest.
   */
  protected drawPiece({ name }: EquipItem, stars: number): void {
    const { lv, subLv } = getStarLevelDetail(stars);
    const skin = stars ? SkinPath.getEquipStarIcon(lv) : '';
    this.lblName.text = stars ? `${name} ${subLv}` : name;
    this.imgTier.skin = skin;
    // The icon follows the end of the name, so this has to come after the text is set, when
    // textWidth fits the new name.
    this.imgTier.x = this.lblName.x + this.lblName.textWidth + 8;
    for (let index = 0; index < this.boxStars.numChildren; index++) {
      (this.boxStars.getChildAt(index) as ImageView).skin = index < subLv ? skin : '';
    }
  }

  protected loadRows(pos: number, stars: number): Promise<Rows> {
    return Promise.all([getStarRow(pos, stars), getStarRow(pos, stars + 1)]);
  }

  /**
   * At the top there is no next row: the comparison gives way to the total bonus, and null tells
   * that no step is left.
   */
  protected drawRows([current, next]: Rows): NextStep | null {
    this.boxBase.visible = next !== null;
    this.lblTop.text = !next && current ? `基础属性+${current.levelProperty}%` : '';
    if (!next) return null;
    const { costitem, levelLimit, levelProperty, successRate } = next;
    // A piece without a row for its present stars starts from 0%.
    this.lblCur.text = `+${current?.levelProperty ?? 0}%`;
    this.lblNext.text = `+${levelProperty}%`;
    this.lblRate.text = formatText('本次强星成功率：%s%', [successRate]);
    return {
      costs: costitem,
      roleLevel: levelLimit,
      limit: `升星限制：主角${levelLimit}级`,
      label: '强星',
      repeats: true,
    };
  }

  protected async improve(pos: number): Promise<boolean> {
    const answer = await claim(new pb.EquipUpgradeStarReq({ ownerType: mainRoleOwner, pos }), {
      repeats: true,
    });
    if (!answer) return false;
    const { ownerHammer, isFailed } = answer;
    // The hammer is taken over before the outcome is looked at, so a failed attempt updates the
    // player's state as well.
    if (ownerHammer) gameGlobal.manager.player.me.updateOwnerHammer(ownerHammer);
    this.showResult(isFailed ? 'equip/img_shibai.png' : 'equip/img_chenggong.png');
    if (!isFailed && !this.destroyed)
      void playOnce(this.aniSuccess).then(() => {
        this.aniSuccess.visible = false;
      });
    // True stands for an answered request, whether or not the star was gained.
    return true;
  }
}
