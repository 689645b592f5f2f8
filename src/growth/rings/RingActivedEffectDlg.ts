/*
 * Plays the scene that follows the waking of a ring. The rows for level 1 and stage 1 are
 * requested in the constructor as a preload; onCreate then fills in the texts, and present runs
 * the two animations one after the other before it shows the hint.
 */
import { Data } from '#data';
import { type Box, type HtmlText, type Label, reportError, Tween } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import type { PropLines } from '../../items/widgets/PropLines';
import { Presentation } from '../shared/Presentation';
import { ringSkins, skillTitle, stageText } from './ringTexts';

const slideMs = 100;

/** A ring has woken: it rises into the light, then it tells what it does. */
export class RingActivedEffectDlg extends Presentation {
  declare boxStage: Box;
  declare boxTexts: Box;
  declare aniLight: AniView;
  declare aniRing: AniView;
  declare aniActive: AniView;
  declare imgName: ImageView;
  declare viewProps: PropLines;
  declare lblSkill: Label;
  declare htmlSkill: HtmlText;

  /**
   * Both rows stay null if loading fails, so their readers fall back to empty texts and
   * properties.
   */
  private level: Data.RingLevel | null = null;
  private stage: Data.RingStage | null = null;

  constructor(private readonly type: number) {
    super();
    // What can't be loaded stays out; the player sees his ring in any case.
    this.addPreLoad(this.load().catch(reportError));
  }

  protected override onCreate(): void {
    const { type, level, stage } = this;
    this.imgName.skin = ringSkins.name(type);
    // Both columns are joined in one list here; a key found in both would show the right one's
    // value.
    this.viewProps.show({ ...level?.leftProperty, ...level?.rightProperty });
    this.lblSkill.text = skillTitle(type, stageText(1));
    this.htmlSkill.innerHTML = stage?.skillDes ?? '';
  }

  private async load(): Promise<void> {
    // The two requests stand or fall together: if one fails, neither field is set.
    [this.level, this.stage] = await Promise.all([
      Data.getRingLevelAsync(Data.getRingLevelId(this.type, 1)),
      Data.getRingStageAsync(Data.getRingStageId(this.type, 1)),
    ]);
  }

  protected async present(): Promise<void> {
    const { boxStage, boxTexts } = this;
    // The tween starts from the given value and ends at the layout's place: with y 100 and height
    // 400 the box rises from 300 to 100.
    Tween.from(boxStage, { y: boxStage.y + boxStage.height / 2 }, slideMs);
    await playOnce(this.aniLight);
    // The dialog may have been closed while the light was playing, so its parts are touched again
    // only after this check.
    if (this.destroyed) return;
    this.aniRing.skin = ringSkins.awake(this.type);
    boxTexts.visible = true;
    Tween.from(boxTexts, { x: boxTexts.x - boxTexts.width }, slideMs);
    await playOnce(this.aniActive);
    if (!this.destroyed) this.lblHint.visible = true;
  }
}
