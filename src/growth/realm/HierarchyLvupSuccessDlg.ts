/*
 * Shows what a finished level has brought: the level before and after, the gain of the
 * breakthrough, and a list with the gains of the eight steps. All is worked out in onCreate from
 * the layer and level given to the constructor, which are those just completed, not those the role
 * stands in now. A tap closes it.
 */
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { List } from '../../base/component/List';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BaseGain, HierarchyBaseAttrCellView } from './HierarchyBaseAttrCellView';
import { maxSteps } from './ladder';

/** In the order in which they are lit. */
const trigrams = [8, 5, 4, 2, 7, 6, 3, 1];

/** A level of the realm is complete: what each of its nine steps has added. */
export class HierarchyLvupSuccessDlg extends BaseDialog {
  declare aniShine: AniView;
  declare cellView1: HierarchyBaseAttrCellView;
  declare cellView2: HierarchyBaseAttrCellView;
  declare lstSteps: List;

  constructor(
    private readonly layer: number,
    private readonly level: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { layer, level } = this;
    const name = gameGlobal.manager.hierarchy.getHierarchyConfigByLayer(layer)?.name ?? '';
    this.cellView1.showTexts('境界阶级', `${name}${level}重`, `${name}${level + 1}重`);
    // maxSteps + 1 is position 9, the breakthrough.
    this.cellView2.updateData(this.gainOf(maxSteps + 1, 'state/img_tupo02.png'));
    // The index gives the position and the trigram only the picture: the first entry is position 1
    // with sign 8.
    this.lstSteps.data = trigrams.map((trigram, index) =>
      this.gainOf(index + 1, `state/img_bagua0${trigram}.png`),
    );
  }

  protected override onOpened(): void {
    super.onOpened();
    void playOnce(this.aniShine);
  }

  protected onBoxTapClick(): void {
    this.close();
  }

  private gainOf(position: number, icon: string): BaseGain {
    const { preAttr, curAttr } = gameGlobal.manager.hierarchy.getLevelUpAttr(
      this.layer,
      this.level,
      position,
    );
    return { icon, preAtt: preAttr, curAtt: curAttr };
  }
}
