/*
 * Shows one piece of legend equipment: icon, colour frame and grade, greyed while the grade is 0.
 * A staticId without a table row leaves the icon empty and uses colour 0.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';

/** A piece of a set; grey before it is forged. */
export class LegendEquipItemView extends View {
  declare imgQulity: ImageView;
  declare imgIcon: ImageView;
  declare imgSelect: ImageView;
  declare lblGrade: Label;

  setData({ staticId, grade }: pb.LegendEquip, pos: number): void {
    const row = Data.getLegendEquip(staticId);
    // LegendEquipSetView reads the position back from the name to mark the chosen piece and to
    // answer clicks.
    this.name = String(pos);
    this.imgIcon.skin = row ? SkinPath.getItemSkin(row.icon) : '';
    this.imgQulity.skin = SkinPath.getItemColorSkin(row?.color ?? 0);
    this.imgIcon.gray = this.imgQulity.gray = grade <= 0;
    this.lblGrade.text = String(grade);
  }
}
