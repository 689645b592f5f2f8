/*
 * Shows the outcome of a step that made something stronger: a title, perhaps a figure with its
 * name, and the properties. `onCreate` fills the dialog from the `Success` given to the
 * constructor and fits its height to the content; the shine plays once after opening.
 */
import type { Box, Label } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import type { Amounts } from '../../items/props/propTexts';
import type { PropLines } from '../../items/widgets/PropLines';

export interface Success {
  /** "升阶成功" */
  title: string;
  /** What has grown: an animation or a picture. */
  clip?: string;
  picture?: string;
  name?: string;
  properties: Amounts;
  /** With it, `properties` are those from before. */
  next?: Amounts;
}

const figureHeight = 240;
/**
 * The hint needs 56 of the lower 80: it is 32 high and stands 24 above the edge.
 */
const room = { aboveLines: 136, belowLines: 80 } as const;

/** Something has grown. A tap anywhere closes it; features derive theirs and need no layout. */
export class SuccessDlg extends BaseDialog {
  declare aniShine: AniView;
  declare lblTitle: Label;
  declare boxFigure: Box;
  declare aniFigure: AniView;
  declare imgFigure: ImageView;
  declare lblName: Label;
  declare viewProps: PropLines;
  declare lblHint: Label;

  constructor(protected readonly success: Success) {
    super();
  }

  protected override onCreate(): void {
    const { title, clip = '', picture = '', name = '', properties, next } = this.success;
    this.lblTitle.text = title;
    this.lblName.text = name;
    // A name alone is enough, since its label lies inside the box.
    const hasFigure = Boolean(clip || picture || name);
    this.boxFigure.visible = hasFigure;
    this.imgFigure.skin = picture;
    if (clip) this.aniFigure.skin = clip;
    this.viewProps.show(properties, next);
    // The lines begin at 136, or at 376 below a figure. They are filled first, because the
    // dialog's height is taken from theirs.
    this.viewProps.y = room.aboveLines + (hasFigure ? figureHeight : 0);
    this.height = this.viewProps.y + this.viewProps.height + room.belowLines;
  }

  protected override onOpened(): void {
    super.onOpened();
    void playOnce(this.aniShine);
  }

  /**
   * Closes at once, whereas a `Presentation` waits for its hint to be visible.
   */
  protected onBoxTapClick(): void {
    this.close();
  }
}
