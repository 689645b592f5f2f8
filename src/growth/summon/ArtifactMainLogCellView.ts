/*
 * Writes one draw as a line of three labels, each beginning where the text before it ends; null
 * hides the cell.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import { CellView } from '../../base/component/CellView';
import { qualityTextColors } from '../../shell/constants/colors';

/** Who has drawn what; the words between stand in the layout. */
export class ArtifactMainLogCellView extends CellView {
  declare lblName: Label;
  declare lblVerb: Label;
  declare lblItem: Label;

  setData(log: pb.ArtifactSummonLog | null): void {
    this.visible = log !== null;
    if (!log) return;
    const item = Data.getItem(log.itemId);
    this.lblName.text = log.nickname;
    this.lblItem.text = item?.name ?? '';
    this.lblItem.color = qualityTextColors[item?.color ?? 1]!;
    // Needs the texts set first, and goes from left to right: a name at 10 that is 80 wide puts
    // the verb at 90.
    this.lblVerb.x = this.lblName.x + this.lblName.textWidth;
    this.lblItem.x = this.lblVerb.x + this.lblVerb.textWidth;
  }
}
