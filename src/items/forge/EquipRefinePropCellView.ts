/*
 * Shows a property either as a step from one amount to the next or as a single amount. levelProps
 * turns a record of amounts into the rows that updateData takes.
 */
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { formatProp, propName } from '../props/propTexts';
import type { LevelAmounts } from './levelAmounts';

const nextColor = '#3aed00';
const aloneColor = '#c2b795';

export interface LevelProp {
  prop: number;
  value: LevelAmounts[number];
}

/**
 * Object.entries yields the keys as strings, so the id is turned back into a number for propName
 * and formatProp.
 */
export const levelProps = (amounts: LevelAmounts): LevelProp[] =>
  Object.entries(amounts).map(([prop, value]) => ({ prop: Number(prop), value }));

/** A property with its amount, and what it becomes. */
export class EquipRefinePropCellView extends CellView {
  declare lblName: Label;
  declare lblCur: Label;
  declare imgArrow: ImageView;
  declare lblNext: Label;

  override updateData({ prop, value }: LevelProp): void {
    this.setPropViewElement(prop, value);
  }

  setPropViewElement(propId: number, value: LevelAmounts[number]): void {
    const { lblName, lblCur, imgArrow, lblNext } = this;
    // A plain number means there is nothing to compare with: 50 fills only lblNext, in the colour
    // for a lone amount, while [50, 60] shows 50, the arrow and 60.
    const [now, next] = typeof value === 'number' ? [null, value] : value;
    lblName.text = propName(propId);
    lblCur.text = now === null ? '' : formatProp(propId, now);
    lblNext.text = formatProp(propId, next);
    lblNext.color = now === null ? aloneColor : nextColor;
    lblCur.visible = imgArrow.visible = now !== null;
  }
}
