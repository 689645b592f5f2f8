/*
 * Shows the reincarnations as a ladder of stages and lets the player take the next one. The rows
 * become stages once, when the view is made; later draws pass the same list with the level that
 * the player has by then. A raise goes through the manager, which stores the new level before
 * advance draws again and opens the success dialog.
 */
import { Data, rowsOf } from '#data';
import { keepFresh } from '../../base/keepFresh';
import { openScreen } from '../../core/link/openScreen';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { type Stage, StageCellView } from '../shared/StageCellView';
import { StageLadder } from '../shared/StageLadder';
import { ReincarnationConfirmDlg } from './ReincarnationConfirmDlg';

/** Under which the power of new lives is counted. */
const powerKey = 1033;
const levelUpGuide = 220002;

export class ReincarnationCellView extends StageCellView {}

/** The lives of the role, one after the other. */
export class ReincarnationView extends StageLadder {
  declare viewCombat: CommonCombatView;

  /**
   * A row's costs and role level are those for reaching that row, not for leaving it, which fits
   * the manager's check of row rcnLevel + 1.
   */
  private readonly stages = rowsOf(Data.Reincarnations, Data.getReincarnation).map(
    ({ id, name, level, levelUpItems, property }): Stage => ({
      stage: id,
      name,
      picture: `reincarnation/img_zhuan${id}.png`,
      roleLevel: level,
      costs: levelUpItems,
      properties: property,
      label: '转生',
    }),
  );

  protected override onCreate(): void {
    super.onCreate();
    const { guide, reincarnation } = gameGlobal.manager;
    guide.registCompFun(levelUpGuide, this, (index) => this.getLevelUpButton(index) ?? null);
    this.viewCombat.followModule(powerKey);
    // Drawing waits for the manager's data, since rcnLevel is read from the player at that moment.
    keepFresh(this, () => reincarnation.prepareData().then(() => this.draw()));
  }

  protected async advance({ stage }: Stage): Promise<void> {
    // An empty answer means that nothing was raised, so neither the ladder nor the dialog may
    // follow.
    if (!(await gameGlobal.manager.reincarnation.reqReincarnationLevelUp())) return;
    this.draw();
    void ui.popup(ReincarnationConfirmDlg, { params: [stage] });
  }

  /**
   * A role without a row for its level gets a message in place of a property list.
   */
  protected onBtnDetailsClick(): void {
    const row = Data.getReincarnation(gameGlobal.manager.player.me.rcnLevel);
    if (row) openScreen('CommonPropDlg', 'popup', { params: [row.property] });
    else queueMessage('当前还没有转生属性加成');
  }

  private draw(): void {
    // Both callers arrive here after waiting for the server, and the view may have been closed in
    // the meantime.
    if (!this.destroyed) this.showStages(this.stages, gameGlobal.manager.player.me.rcnLevel);
  }
}
