/*
 * Shows a ring's art at one stage. The picture and the stage name change at once, while the
 * description follows when its row has been loaded.
 */
import { Data } from '#data';
import { type HtmlText, type Label, reportError } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { ringSkins, stageText } from './ringTexts';

/** What a ring does at a stage. */
export class RingStageInfoCellView extends View {
  declare imgSkill: ImageView;
  declare lblStage: Label;
  declare htmlSkill: HtmlText;

  private readonly latest = new LatestOnly(this);

  setData(type: number, stage: number): void {
    this.imgSkill.skin = ringSkins.skill(type);
    this.lblStage.text = stageText(stage);
    this.showText(type, stage).catch(reportError);
  }

  private async showText(type: number, stage: number): Promise<void> {
    const row = await this.latest.of(Data.getRingStageAsync(Data.getRingStageId(type, stage)));
    // Undefined leaves the text untouched; a null row goes on to the next line and clears it.
    if (row === undefined) return;
    this.htmlSkill.innerHTML = row?.skillDes ?? '';
  }
}
