import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { WildBossFirstKillCellView } from './WildBossFirstKillCellView';

/** The lords of the wild, and what the first kill of each brings. */
export class WildBossFirstKillView extends View {
  override _modelEvents = [GameEvent.ON_WILDBOSS_CHANGE];
  declare lstBoss: List;

  protected override onCreate(): void {
    const { guide, wildBoss } = gameGlobal.manager;
    const buttonOf = (index: number) =>
      (this.lstBoss.getCell(index) as WildBossFirstKillCellView | null)?.btnFunction ?? null;
    guide.registCompFun(GuideTargetId.BOSS_FIRST_SKILL_LIST_ITEM, this, buttonOf);
    this.onWildBossChange();
    // A failed load has told the player; what was known before is shown.
    wildBoss.prepareData(false).catch(() => {});
  }

  onWildBossChange(): void {
    this.lstBoss.data = gameGlobal.manager.wildBoss.firstKillData;
  }
}
