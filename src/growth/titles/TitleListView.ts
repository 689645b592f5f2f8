/*
 * Loads the titles from the medal manager, sorts them and shows them as folding rows. This happens
 * through keepFresh() and again at MEDAL_CHANGED, which the rows raise. As new data folds the
 * rows, load() notes which were open and unfolds them again. The details button makes a request of
 * its own and sums what the owned titles give.
 */
import { NodeEvent } from '#engine';
import type { pb } from '#pb';
import type { VList } from '../../base/component/VList';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { sumAmounts } from '../shared/sumAmounts';
import { TitleListCellView } from './TitleListCellView';
import { systemTitleId, titleModule } from './titleKinds';

/** The titles that the role has or could have. */
export class TitleListView extends View {
  override _modelEvents = [GameEvent.MEDAL_CHANGED];

  declare viewCombat: CommonCombatView;
  declare lstTitles: VList;

  protected override onCreate(): void {
    this.viewCombat.followModule(titleModule);
    this.lstTitles.setItem(TitleListCellView);
    keepFresh(this, () => this.load());
  }

  onMedalChanged(): void {
    this.load().catch(ui.reportFailure);
  }

  protected async onBtnDetailsClick(): Promise<void> {
    const { medal } = gameGlobal.manager;
    const { medalList } = await medal.reqMedalEnterList();
    // Level 0 marks a title that the role doesn't own; its properties stay out of the sum.
    const owned = medalList.filter(({ level }) => level > 0);
    const total = sumAmounts(owned.map(({ id, level }) => medal.getTitleProps(id, level)));
    openScreen('CommonPropDlg', 'popup', { params: [total] });
  }

  private async load(): Promise<void> {
    const { medal } = gameGlobal.manager;
    const { medalList, wearId } = await medal.reqMedalEnterList();
    if (this.destroyed) return;
    // Sort keys, the most important first; 0 goes before 1. The id comes last and settles ties, so
    // the order stays the same between loads.
    const ranks = (unit: pb.MedalUnit): number[] => [
      unit.id === wearId ? 0 : 1,
      medal.checkNormalMadelIsActive(unit.id) ? 0 : 1,
      unit.level > 0 ? 0 : 1,
      unit.id === systemTitleId ? 0 : 1,
      unit.id,
    ];
    // Must be read before the data is replaced, because setData() folds a row.
    const opened = this.rows.filter(({ isOpen }) => isOpen).map(({ titleId }) => titleId);
    // The list is copied, since sort() works in place.
    this.lstTitles.data = medal
      .filterMedalList([...medalList])
      .sort((one, other) => compare(ranks(one), ranks(other)));
    // Matched by title id and not by place, as the order may have changed.
    for (const row of this.rows) if (opened.includes(row.titleId)) row.unfold();
    this.lstTitles.event(NodeEvent.CHANGE);
  }

  private get rows(): readonly TitleListCellView[] {
    return this.lstTitles.children as readonly TitleListCellView[];
  }
}

/** The first number in which two lists differ decides. */
function compare(one: readonly number[], other: readonly number[]): number {
  // For [1, 0, 0, 1, 12] and [1, 0, 1, 1, 5] the index is 2 and the result 0 - 1 = -1, so the
  // first title leads although its id is higher.
  const index = one.findIndex((value, place) => value !== other[place]);
  return index < 0 ? 0 : one[index]! - other[index]!;
}
