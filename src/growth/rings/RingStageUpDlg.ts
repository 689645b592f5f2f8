/*
 * Shows a ring's present stage beside the next one and lets the player raise it. Each draw starts
 * from the stage in the player's data, loads that stage's row and decides between three cases: top
 * stage, conditions still open, or costs to pay. A raise goes through the ring manager, which has
 * stored the new stage by the time the dialog draws again.
 */
import { Data } from '#data';
import type { Label, LayoutBox } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import type { GrowPanel } from '../shared/GrowPanel';
import { showConditions } from './conditionLines';
import type { RingStageInfoCellView } from './RingStageInfoCellView';
import { RingStep } from './RingStep';

/** A higher stage makes the ring's art stronger. */
export class RingStageUpDlg extends BaseDialog {
  declare viewNow: RingStageInfoCellView;
  declare viewNext: RingStageInfoCellView;
  declare lblStep: Label;
  declare boxConditions: LayoutBox;
  declare viewGrow: GrowPanel;
  declare aniGrown: AniView;

  private readonly latest = new LatestOnly(this);

  constructor(private readonly type: number) {
    super();
  }

  protected override onCreate(): void {
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    await gameGlobal.manager.ring.prepareData();
    if (!this.destroyed) await this.draw();
  }

  private async draw(): Promise<void> {
    const { type, viewGrow, viewNow, viewNext } = this;
    const { condition, ring } = gameGlobal.manager;
    const stage = ring.getRingStage(type);
    // Cleared before the row is awaited, so that the button and costs of the former stage can't be
    // used meanwhile.
    viewGrow.clear();
    viewNow.setData(type, stage);
    const row = await this.latest.of(Data.getRingStageAsync(Data.getRingStageId(type, stage)));
    if (!row) return;
    // The row describes the step away from its stage, so one without items is the last.
    const isTop = row.item.length === 0;
    // Below the top the two cells mirror each other: with viewNext at centerX 150, viewNow goes to
    // -150.
    viewNext.visible = !isTop;
    // Alone it stands in the middle.
    viewNow.centerX = isTop ? 0 : -(viewNext.centerX ?? 0);
    showConditions(this.boxConditions, []);
    this.lblStep.text = '';
    if (isTop) {
      viewGrow.show(null);
      return;
    }
    viewNext.setData(type, stage + 1);
    // An empty list of needs blocks nothing and isn't put to the check.
    const isBlocked = row.stageNeed.length > 0 && !condition.checkIsEnough(row.stageNeed);
    this.lblStep.text = isBlocked ? '升阶条件:' : '升阶消耗:';
    if (isBlocked) showConditions(this.boxConditions, row.stageNeed);
    // While conditions are open the panel gets no costs and a badge that is off; otherwise the
    // badge is left undefined.
    viewGrow.show({
      label: '升阶',
      costs: isBlocked ? [] : row.generalItem,
      badge: isBlocked ? false : undefined,
      take: () => this.raiseStage(),
    });
  }

  private async raiseStage(): Promise<void> {
    // A refused raise changes nothing, and a closed dialog has nothing left to draw.
    if (!(await gameGlobal.manager.ring.reqRingUp(this.type, RingStep.STAGE)) || this.destroyed) return;
    // Not awaited, so the animation starts while the new stage is still loading.
    this.draw().catch(ui.reportFailure);
    await playOnce(this.aniGrown);
  }
}
