/*
 * Keeps one cell for each side and shows it only while its skill is flying. play makes the cell
 * visible and starts it; the cell's STOPPED event hides it again. A newer skill on the same side
 * takes over the cell.
 */
import { NodeEvent } from '#engine';
import { View } from '../../base/View';
import type { SkillReleaseTipCellView } from './SkillReleaseTipCellView';

type Cell = 'viewMySkill' | 'viewEnemySkill';

/** The latest skill of either side. */
export class SkillReleaseTipsView extends View {
  declare viewMySkill: SkillReleaseTipCellView;
  declare viewEnemySkill: SkillReleaseTipCellView;

  protected override onCreate(): void {
    for (const cell of [this.viewMySkill, this.viewEnemySkill]) {
      cell.visible = false;
      cell.on(NodeEvent.STOPPED, this, () => {
        cell.visible = false;
      });
    }
  }

  preload(cell: Cell, background: string, icon: string): void {
    this[cell].preload(background, icon);
  }

  play(cell: Cell, background: string, icon: string, level = -1, starCount = -1): void {
    this[cell].visible = true;
    // The cell takes 1 as coming from the right and anything else as from the left.
    this[cell].play(cell === 'viewMySkill' ? 1 : 0, background, icon, level, starCount);
  }
}
