/*
 * Lets the player pick a grade, then a recipe of that grade, and merge the runes it costs into the
 * result. The selection in lstItem is the sole record of the current recipe; the recipe panel, the
 * click handlers and the request read it from there. Selecting a grade refills the second list,
 * and selecting a recipe redraws the panel. Changes to the runes or to the badge redraw both lists
 * and the panel without touching the selection.
 */
import { Data, rowsOf } from '#data';
import type { Label, PointerInput } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { openScreen } from '../../core/link/openScreen';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import type { ZodiacItmeView } from './ZodiacItmeView';

interface Grade {
  name: string;
  rows: Data.ZodiacRuneCompose[];
}

/**
 * The same number as badge.compose in ZodiacsEquipsDlg; updates of other badges are ignored here.
 */
const composeBadge = 10;
const colors = { enough: '#24ff00', missing: '#ff0000' } as const;

/**
 * Groups the recipes by grade. A Map keeps the order of insertion, so grades stand in the order in
 * which their first row appears, and that row gives the name: rows of grade 1, 1, 2 make two
 * entries, with two rows and one.
 */
function listGrades(): Grade[] {
  const grades = new Map<number, Grade>();
  for (const row of rowsOf(Data.ZodiacRuneComposes, Data.getZodiacRuneCompose)) {
    const { rows } = grades.get(row.grade) ?? { rows: [] };
    grades.set(row.grade, { name: rows[0]?.name ?? row.name, rows: [...rows, row] });
  }
  return [...grades.values()];
}

/** Two kinds of runes make a better one. */
export class ZodiacComposeDlg extends BaseDialog {
  override _modelEvents = [GameEvent.BADGE_UPDATE, GameEvent.ZODIACS_CHANGED];

  declare lstGrade: List;
  declare lstItem: List;
  declare viewItem1: ZodiacItmeView;
  declare viewItem2: ZodiacItmeView;
  declare viewItem3: ZodiacItmeView;
  declare lblName1: Label;
  declare lblName2: Label;
  declare lblName3: Label;
  declare lblCount1: Label;
  declare lblCount2: Label;
  declare btnCompose: Button;

  onBadgeUpdate(...types: number[]): void {
    if (types.includes(composeBadge)) this.callLater(this.refresh);
  }
  onZodiacsChanged(): void {
    this.callLater(this.refresh);
  }

  protected override onCreate(): void {
    // The data has to come before the index, as the selection handler reads the selected grade to
    // fill the second list.
    this.lstGrade.data = listGrades();
    this.lstGrade.selectedIndex = 0;
  }

  protected onLstGradeSelect(): void {
    // Renders the cells again so that the selection mark moves, since each cell compares its own
    // index when it is rendered.
    this.lstGrade.refresh();
    this.lstItem.data = (this.lstGrade.selectedItem as Grade | undefined)?.rows ?? [];
    this.lstItem.scrollTo(0);
    this.lstItem.selectedIndex = 0;
    // Called directly because the index may have been 0 before, so the panel does not depend on
    // the list reporting a new selection.
    this.showRecipe();
  }

  protected onLstGradeRender(
    cell: { lblName: Label; imgSelected: ImageView; badge: boolean },
    index: number,
  ): void {
    const { name, rows } = this.lstGrade.getItem(index) as Grade;
    cell.lblName.text = name;
    cell.imgSelected.visible = index === this.lstGrade.selectedIndex;
    cell.badge = gameGlobal.manager.equip.checkSuitGradeZodiacsCanCompose(rows);
  }

  protected onLstItemSelect(): void {
    this.lstItem.refresh();
    this.showRecipe();
  }

  protected onLstItemRender(
    cell: { viewRune: ZodiacItmeView; imgSelected: ImageView; badge: boolean },
    index: number,
  ): void {
    const row = this.lstItem.getItem(index) as Data.ZodiacRuneCompose;
    const canCompose = gameGlobal.manager.equip.checkCanComposeZodiacs(row);
    cell.viewRune.setData(row.zodiacId);
    cell.viewRune.setGray(!canCompose);
    cell.imgSelected.visible = index === this.lstItem.selectedIndex;
    cell.badge = canCompose;
  }

  protected async onBtnComposeClick(): Promise<void> {
    const { recipe } = this;
    if (!recipe) return;
    const { equip } = gameGlobal.manager;
    if (!equip.checkCanComposeZodiacs(recipe)) {
      queueErrorMessage('合成材料不足');
      return;
    }
    // Taken from the recipe before the wait, so a selection made meanwhile does not change what is
    // requested.
    const { costItemId, zodiacId } = recipe;
    const ids = equip.getZodiacCostIds(costItemId, zodiacId);
    // The dialog may be closed while the request runs, hence the check for destroyed; a request
    // that fails leaves the display as it is.
    if ((await equip.reqZodiacRuneMerge(zodiacId, ids)) && !this.destroyed) this.refresh();
  }

  /**
   * Serves all three rune cells. The map knows only the two costs, so a click on the result finds
   * nothing and falls back to the id of the composed rune.
   */
  protected onViewItemClick({ currentTarget }: PointerInput): void {
    const { recipe, viewItem1, viewItem2 } = this;
    if (!recipe) return;
    const [first, second] = recipe.costItemId;
    const shown = new Map<unknown, number | undefined>([
      [viewItem1, first?.key],
      [viewItem2, second?.key],
    ]);
    const item = Data.getItem(shown.get(currentTarget) ?? recipe.zodiacId);
    void openScreen('ZodiacsEquipTipsDlg', 'popup', { params: [item] });
  }

  private get recipe(): Data.ZodiacRuneCompose | undefined {
    return this.lstItem.selectedItem as Data.ZodiacRuneCompose | undefined;
  }

  private refresh(): void {
    this.lstGrade.refresh();
    this.lstItem.refresh();
    this.showRecipe();
  }

  private showRecipe(): void {
    const { recipe, viewItem1, viewItem2, viewItem3, lblName1, lblName2, lblName3 } = this;
    if (!recipe) return;
    viewItem3.setData(recipe.zodiacId);
    lblName3.text = nameOf(recipe.zodiacId);
    // The result is drawn before this point, so it shows even for a recipe without two costs.
    const [first, second] = recipe.costItemId;
    if (!first || !second) return;
    viewItem1.setData(first.key);
    viewItem2.setData(second.key);
    lblName1.text = nameOf(first.key);
    lblName2.text = nameOf(second.key);
    // Taken off the manager and called bare, so it has to work without its receiver.
    const { getZodiacCountsById } = gameGlobal.manager.equip;
    const held = getZodiacCountsById(first.key);
    // What the first cost takes is no longer there for the second.
    const left = first.key === second.key ? held - first.value : getZodiacCountsById(second.key);
    showCount(this.lblCount1, held, first.value);
    // When both costs are the same rune, with 3 held and 2 needed for each, the labels read 3/2
    // and 1/2. With 1 held the rest would be -1, which is shown as 0.
    showCount(this.lblCount2, Math.max(0, left), second.value);
  }
}

const nameOf = (runeId: number): string => Data.getZodiacRune(runeId)?.name ?? '';

/**
 * Exactly enough counts as enough: 2/2 is green, 1/2 is red.
 */
function showCount(label: Label, count: number, needed: number): void {
  label.text = `${count}/${needed}`;
  label.color = count >= needed ? colors.enough : colors.missing;
}
