/*
 * Shows a curiosity at its present stage next to the same one a stage higher, and sends the
 * request to raise it. Each draw reads the manager again and either fills the preview and the grow
 * panel or, at the top, replaces both with the mark for the maximum. The combat value is kept
 * apart from drawing, so that it can run up to its new value after a success.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { keepFresh } from '../../base/keepFresh';
import { SkinPath } from '../../base/SkinPath';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import type { GrowPanel } from '../shared/GrowPanel';
import type { CuriositiesPropsView } from './CuriositiesPropsView';

/**
 * The grow panel is given no more costs than this.
 */
const mostCosts = 2;

/** Raises the stage of a curiosity. Stage, strength and stars are those of the player, unless told otherwise. */
export class CuriositiesStageDlg extends BaseDialog {
  declare aniShow: AniView;
  declare lblName: Label;
  declare viewCombat: CommonCombatView;
  declare viewProps: CuriositiesPropsView;
  declare viewPropsNext: CuriositiesPropsView;
  declare viewGrow: GrowPanel;
  declare imgMax: ImageView;

  constructor(private readonly id = 0) {
    super();
  }

  /**
   * The guard lets the event go out once. It is sent after closing, so that views which stay open
   * redraw with the new stage.
   */
  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    eventBus.event(GameEvent.CURIOSITIES_DATA_CHANGE);
  }

  protected override onCreate(): void {
    // Set directly, as there is no earlier value to run up from; addStage animates later changes.
    this.viewCombat.value = gameGlobal.manager.curiosities.getCombat(this.id);
    keepFresh(this, () => this.draw(), GameEvent.CURIOSITIES_DATA_CHANGE);
  }

  protected onImgMaxClick(): void {
    queueMessage('已升到最高品');
  }

  private draw(): void {
    const { id } = this;
    const { curiosities } = gameGlobal.manager;
    const row = Data.getArtifactCuriosities(id);
    if (!row) return;
    // Read once, so that both sides of the comparison rest on the same strength and stars and
    // differ in the stage alone.
    const [stage, strength, star] = [
      curiosities.getStageCount(id),
      curiosities.getStrengthCount(id),
      curiosities.getStarCount(id),
    ];
    const isTop = stage >= row.stageMax;
    const isActive = curiosities.isActive(id);
    this.aniShow.skin = SkinPath.getCuriositiesShowRes(row.showId);
    this.lblName.text = `${row.name}${stage}品`;
    this.viewProps.updateView(id, stage, strength, star);
    this.viewPropsNext.visible = this.viewGrow.visible = !isTop;
    this.imgMax.visible = isTop;
    // Without this the preview would be asked for a stage beyond the last.
    if (isTop) return;
    this.viewPropsNext.updateView(id, stage + 1, strength, star);
    const costs = row.stageRes.slice(0, mostCosts);
    this.viewGrow.show({
      label: '升阶',
      costs,
      // Worked out whenever it is read, so a changed item count is noticed without a redraw.
      // Whether the curiosity is active stays as it was when drawn.
      get badge() {
        return isActive && checkCostsEnough(costs);
      },
      // An inactive curiosity can be looked at here but not raised: with or without the material,
      // the player is told to activate it first.
      take: () => (isActive ? this.addStage() : queueMessage('请先激活')),
      lack: () => queueMessage(isActive ? '升阶材料不足' : '请先激活'),
    });
  }

  private async addStage(): Promise<void> {
    const { curiosities } = gameGlobal.manager;
    // A refused request and a dialog closed in the meantime both end here, before any component is
    // touched.
    if (!(await curiosities.reqArtifactGrade(this.id)) || this.destroyed) return;
    // The manager holds the new combat by now. Drawing leaves this view alone, so it does not cut
    // the animation short.
    this.viewCombat.tweenCombat = curiosities.getCombat(this.id);
    this.draw();
  }
}
