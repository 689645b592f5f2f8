/*
 * Shows the system title as a ladder of levels and lets the player buy the next one. The static
 * rows become stages once, and the current level sysMedalLv then goes with them to showStages().
 * Medal info is requested before the ladder is first drawn, while a change of items renews just
 * the line of owned costs. A successful level-up draws everything again.
 */
import { Data, rowsOf } from '#data';
import type { Label } from '#engine';
import { keepFresh } from '../../base/keepFresh';
import { SkinPath } from '../../base/SkinPath';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import { type Stage, StageCellView } from '../shared/StageCellView';
import { StageLadder } from '../shared/StageLadder';
import { TitleTipsDlg } from './TitleTipsDlg';
import { systemTitleId } from './titleKinds';

const levelUpGuide = 4401;

export class TitleCulivateCellView extends StageCellView {}

/** The levels of the title that every role cultivates. */
export class TitleCultivateView extends StageLadder {
  declare lblOwned: Label;

  /**
   * Index and level differ by one: stages[0] is level 1. showOwned() and the tips rely on rows
   * that start at level 1 and have no gaps.
   */
  private readonly stages = rowsOf(Data.systemMedals, Data.getSystemMedal).map(
    (row): Stage => ({
      stage: row.level,
      name: row.name,
      clip: SkinPath.getMedalIconSkin(row.resources),
      costs: row.levelUpItems,
      properties: row.levelUpProperty,
      label: row.level === 1 ? '激活' : '升级',
    }),
  );

  protected override onCreate(): void {
    super.onCreate();
    const { guide, medal } = gameGlobal.manager;
    guide.registCompFun(levelUpGuide, this, (index) => this.getLevelUpButton(index) ?? null);
    keepFresh(this, () => medal.reqMedalInfo(systemTitleId).then(() => this.draw()));
    keepFresh(this, () => this.showOwned(), GameEvent.ITEM_CHANGED);
  }

  protected async advance(): Promise<void> {
    if (await gameGlobal.manager.medal.reqMedalLevelUp(systemTitleId)) this.draw();
  }

  protected onLstStagesCellClick(_event: unknown, index: number): void {
    void ui.popup(TitleTipsDlg, { params: [index + 1] });
  }

  private draw(): void {
    // The requests that lead here can end after the view is gone.
    if (this.destroyed) return;
    const { sysMedalLv } = gameGlobal.manager.medal;
    this.showStages(this.stages, sysMedalLv);
    this.showOwned();
  }

  /** What the player has of the next price. */
  private showOwned(): void {
    const { sysMedalLv } = gameGlobal.manager.medal;
    // The current level doubles as the index of the next stage: at level 3, stages[3] is level 4.
    // Past the last level there is no stage, so the label becomes empty.
    const owned = (this.stages[sysMedalLv]?.costs ?? []).map(
      ({ key }) => `${Data.getItem(key)?.name}:${formatBigNumber(getOwnedCount(key))}`,
    );
    this.lblOwned.text = owned.length ? `当前拥有 ${owned.join('  ')}` : '';
  }
}
