/*
 * Draws one property row with its name, amount and a bar towards the maximum, for both washing and
 * infusion. updateData tells the two kinds of row apart and calls the matching setter; each setter
 * works out a text and a share of the maximum, and draw turns these into the bar and the
 * animation. The setters add the colours and the hint after that.
 */
import type { Box, Label } from '#engine';
import type { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { formatProp, propName } from '../props/propTexts';

const barWidth = 162;
const activeColor = '#f3e6c8';
const inactiveColor = '#bda57b';

/** A property of a piece that can be washed: [value, maximum], or [maximum] alone without a value. */
export interface WashRow {
  propId: number;
  unit: readonly number[];
  /** Missing for a property that the piece hasn't got. */
  color?: string;
}
export interface InfusionRow {
  propId: number;
  equipInc: pb.EquipInc;
}

/** A property on its way to its maximum. */
export class EquipPropsChangeCellView extends CellView {
  /** Takes the taps of the row. */
  declare boxRow: Box;
  declare lblPropName: Label;
  declare lblPropValue: Label;
  declare boxProgress: Box;
  declare imgValue: ImageView;
  declare lblHint: Label;
  declare aniMax: AniView;

  override updateData(row: WashRow | InfusionRow): void {
    // The presence of equipInc alone decides the kind, so a WashRow must never carry a field of
    // that name.
    if ('equipInc' in row) this.setAddSoulData(row.propId, row.equipInc);
    else this.setData(row.propId, row.unit, row.color);
  }

  setData(propId: number, unit: readonly number[], color?: string): void {
    // The maximum is the last entry in either form: [30, 120] gives value 30 and share 0.25, while
    // [120] gives value 0. An empty unit counts as 0 of 0, and dividing by 1 then keeps the share
    // at 0 instead of NaN.
    const maximum = unit.at(-1) ?? 0;
    const value = unit.length > 1 ? unit[0]! : 0;
    this.draw(propId, `+${formatProp(propId, value)}`, value / (maximum || 1), color !== undefined);
    this.lblPropName.color = this.lblPropValue.color = color ?? inactiveColor;
    this.lblHint.visible = false;
  }

  setAddSoulData(propId: number, { active, randProp, injectProp, propMax }: pb.EquipInc): void {
    const share = (randProp + injectProp) / (propMax || 1);
    // At the maximum the whole amount is shown as infused: with propMax 100, 40 random and 60
    // infused become 0 and 100. Below it, 40 and 20 stay as they are.
    const [random, infused] = share >= 1 ? [0, propMax] : [randProp, injectProp];
    const isActive = active === 1;
    this.draw(propId, `+${formatProp(propId, random)}(+${formatProp(propId, infused)})`, share, isActive);
    this.lblPropName.color = this.lblPropValue.color = isActive ? activeColor : inactiveColor;
    this.lblHint.visible = !isActive;
  }

  private draw(propId: number, value: string, share: number, isActive: boolean): void {
    const { lblPropName, lblPropValue, imgValue, aniMax } = this;
    lblPropName.text = propName(propId);
    lblPropValue.text = value;
    // The share may exceed 1, so the width is capped; a share of 0.25 gives 40.5 of 162.
    imgValue.width = barWidth * Math.min(1, share);
    imgValue.visible = share > 0;
    lblPropName.gray = imgValue.gray = !isActive;
    aniMax.visible = share >= 1;
    // The skin is set before play, because the full bar has one animation for an active property
    // and another for an inactive one.
    aniMax.skin = share < 1 ? '' : isActive ? 'ani.d/zhuling.json' : 'ani.d/zhulinghoary.json';
    if (share >= 1) aniMax.play();
    else aniMax.stop();
  }
}
