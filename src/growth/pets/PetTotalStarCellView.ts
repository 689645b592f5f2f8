/*
 * Shows one bonus for a total of stars, grey until the player has that many, and fits its own
 * height to the lines of properties. The total is read in createChildren, which has to run before
 * setData compares it.
 */
import type { Label, UIComponent } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { Amounts } from '../../items/props/propTexts';
import type { PropLines } from '../../items/widgets/PropLines';
import { gameGlobal } from '../../shell/gameGlobal';
import type { StarBonus } from './PetPropertiesDlg';

const heights = { reach: 80, few: 110, many: 130 } as const;
const fewLines = 2;

/** A number of stars, how far the player is, and what it gives. */
export class PetTotalStarCellView extends CellView {
  declare boxContent: UIComponent;
  declare lblStars: Label;
  declare lblInactive: Label;
  declare lblReach: Label;
  declare viewProps: PropLines;

  private totalStar!: number;

  override updateData(bonus: StarBonus): void {
    this.setData(bonus, bonus.properties);
  }

  setData({ star }: StarBonus, properties: Amounts): void {
    this.lblStars.text = `${this.totalStar}/${star}`;
    const isActive = this.totalStar >= star;
    this.lblInactive.visible = !isActive;
    this.boxContent.gray = !isActive;
    this.viewProps.show(properties);
    // The height counts only after show has filled the lines. At a line height of 26, a height of
    // 52 is 2 lines and makes the cell 110 high, 78 is 3 lines and makes it 130; without lines the
    // text on the reach takes their place at 80.
    const lines = this.viewProps.height / this.viewProps.lineHeight;
    this.lblReach.visible = lines === 0;
    this.height = lines === 0 ? heights.reach : lines > fewLines ? heights.many : heights.few;
  }

  protected override createChildren(): void {
    super.createChildren();
    this.totalStar = gameGlobal.manager.pet.getTotalStar();
  }
}
