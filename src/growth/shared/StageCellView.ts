/*
 * Draws one stage of a ladder, from its costs, properties and the number reached so far.
 * `StageLadder` copies that number into each item, and `updateData` works out from it whether the
 * stage is reached, comes next or lies further on. The look of the button is only a hint: the
 * ladder checks level, order and costs again when it is tapped.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { Amounts } from '../../items/props/propTexts';
import type { PropLines } from '../../items/widgets/PropLines';
import { checkCostsEnough } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import type { CostRow } from './CostRow';

export interface Stage {
  /** From 1 on. */
  stage: number;
  name: string;
  clip?: string;
  picture?: string;
  /** That the role needs. */
  roleLevel?: number;
  costs: readonly Data.ItemInfo[];
  properties: Amounts;
  /** Of the button: "转生". */
  label: string;
}

export interface ShownStage extends Stage {
  /**
   * Highest stage the player has, the same in each item; with 0 none is reached and stage 1 comes
   * next.
   */
  reached: number;
}

const levelColors = { met: '#ffde00', unmet: '#ff2929' } as const;

/** One stage of a `StageLadder`. */
export class StageCellView extends CellView {
  declare aniFigure: AniView;
  declare imgFigure: ImageView;
  declare lblName: Label;
  declare lblRoleLevel: Label;
  declare viewProps: PropLines;
  declare viewCosts: CostRow;
  declare btnLvUp: Button;
  declare imgPassed: ImageView;
  declare lblState: Label;

  override updateData(item: ShownStage): void {
    const { stage, reached, name, clip = '', picture = '', roleLevel = 0, costs, properties, label } = item;
    const isReached = stage <= reached;
    const isNext = stage === reached + 1;
    const hasLevel = gameGlobal.manager.player.me.level >= roleLevel;
    this.lblName.text = name;
    this.imgFigure.skin = picture;
    this.aniFigure.visible = Boolean(clip);
    // Without a clip the old skin stays, hidden by the line above.
    if (clip) this.aniFigure.skin = clip;
    this.lblRoleLevel.text = roleLevel ? `等级:${roleLevel}` : '';
    this.lblRoleLevel.color = hasLevel ? levelColors.met : levelColors.unmet;
    this.viewProps.show(properties);
    this.viewCosts.show(isReached ? [] : costs);
    // With 3 reached, stages 1 and 2 are darkened, 3 reads 当前阶段, 4 has the live button and 5 a
    // gray one.
    this.imgPassed.visible = stage < reached;
    // Stands in the place of the button, which is hidden for the same stages.
    this.lblState.text = isReached ? (stage === reached ? '当前阶段' : '已达成') : '';
    const { btnLvUp } = this;
    btnLvUp.visible = !isReached;
    btnLvUp.label = label;
    btnLvUp.gray = !isNext;
    btnLvUp.badge = isNext && hasLevel && checkCostsEnough(costs);
  }
}
