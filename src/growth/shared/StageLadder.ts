import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { checkCostsEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import type { ShownStage, Stage, StageCellView } from './StageCellView';

/** All stages of something, one below the other; only the next one can be had. */
export abstract class StageLadder extends View {
  declare lstStages: List;

  private shownReached = -1;

  /** Sends the request for the next stage; all that it needs is there. */
  protected abstract advance(stage: Stage): unknown;

  protected override onCreate(): void {
    keepFresh(this, () => this.lstStages.refresh(), GameEvent.ITEM_CHANGED);
  }

  protected showStages(stages: readonly Stage[], reached: number): void {
    this.lstStages.data = stages.map((stage): ShownStage => ({ ...stage, reached }));
    if (reached === this.shownReached) return; // the player may have scrolled on
    this.shownReached = reached;
    this.lstStages.scrollTo(Math.max(0, reached - 1));
  }

  protected getLevelUpButton(index: number): StageCellView['btnLvUp'] | undefined {
    return (this.lstStages.getCell(index) as StageCellView | null)?.btnLvUp;
  }

  protected onLstStagesCellChildClick(_event: unknown, index: number): void {
    const item = this.lstStages.getItem(index) as ShownStage;
    const { stage, reached, roleLevel = 0, costs } = item;
    if (gameGlobal.manager.player.me.level < roleLevel) queueMessage(`请升级到${roleLevel}级`);
    else if (stage !== reached + 1) queueMessage('请升级上一阶段');
    else if (checkCostsEnough(costs, { tip: true, openStore: true })) this.advance(item);
  }
}
