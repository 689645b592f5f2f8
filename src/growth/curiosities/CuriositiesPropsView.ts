/*
 * Shows the name with the stage, the property of each stage and the summed properties of one
 * curiosity. Values that the caller leaves out are taken from the manager, which lets the same
 * view preview a stage not yet reached.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { percentOrWhole } from '../../items/props/propFormats';
import { formatProp, propName } from '../../items/props/propTexts';
import type { PropLines } from '../../items/widgets/PropLines';
import { gameGlobal } from '../../shell/gameGlobal';
import { curiosityProps } from './curiosityProps';

const stageColors = { reached: '#00ff1e', later: '#686868' } as const;

/** What a curiosity gives at its stage, strength and stars: those of the player, unless told otherwise. */
export class CuriositiesPropsView extends View {
  declare lblStage: Label;
  declare lstStages: List;
  declare viewProps: PropLines;

  private stage = 0;

  /**
   * An unknown id leaves the view as it was. Since defaults apply to undefined alone, an explicit
   * 0 is kept and shown as 0.
   */
  updateView(id: number, stage?: number, strength?: number, star?: number): void {
    const { curiosities } = gameGlobal.manager;
    const row = Data.getArtifactCuriosities(id);
    if (!row) return;
    // Must be set before the list gets its data, because rendering the cells compares against it.
    this.stage = stage ?? curiosities.getStageCount(id);
    this.lblStage.text = `${row.name}${this.stage}品`;
    this.lstStages.data = [...row.stageProperties];
    const level = strength ?? curiosities.getStrengthCount(id);
    const tier = curiosities.getStrengthData(id, level);
    this.viewProps.format = percentOrWhole;
    this.viewProps.show(curiosityProps(row, tier, level, star ?? curiosities.getStarCount(id)));
  }

  protected onLstStagesRender(cell: { lblProp: Label }, index: number): void {
    const { key, value } = this.lstStages.getItem(index) as Data.PropInfo;
    cell.lblProp.text = `${propName(key)} +${formatProp(key, value, percentOrWhole)}`;
    // The index counts from 0, so at stage 2 the first two lines are lit and the third is still
    // grey.
    cell.lblProp.color = index < this.stage ? stageColors.reached : stageColors.later;
  }
}
