/*
 * Shows the head, name and level of one boss and marks the chosen one. Level and selection are set
 * at once by the owner, while name and picture wait for the monster's data.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { LatestOnly } from '../../base/LatestOnly';
import { SkinPath } from '../../base/SkinPath';

const headSkins = { plain: 'wildboss/btn_touxqi.png', selected: 'wildboss/btn_touxqi$select.png' } as const;
const levelColors = { open: '#fff2e0', locked: '#ff0000' } as const;

/** Head of a boss in a strip of them. */
export class BossItem extends CellView {
  declare imgCellBg: ImageView;
  declare imgHead: ImageView;
  declare lblLevel: Label;
  declare lblName: Label;

  private readonly latest = new LatestOnly(this);
  private monsterId = 0;

  showLevel(level: number | undefined, isLocked: boolean): void {
    // An unknown level leaves the label empty; 0 would still be written as Lv.0.
    this.lblLevel.text = level === undefined ? '' : `Lv.${level}`;
    this.lblLevel.color = isLocked ? levelColors.locked : levelColors.open;
  }

  set selected(isSelected: boolean) {
    this.imgCellBg.skin = isSelected ? headSkins.selected : headSkins.plain;
  }

  async showMonster(monsterId: number): Promise<void> {
    // Asking for the same boss again neither blanks the cell nor loads anew.
    if (this.monsterId === monsterId) return;
    this.monsterId = monsterId;
    // Emptied before the wait, so the former boss isn't shown under the new id.
    this.lblName.text = this.imgHead.skin = '';
    const monster = await this.latest.of(Data.getMonsterAsync(monsterId));
    if (!monster) return;
    this.lblName.text = monster.name;
    this.imgHead.skin = SkinPath.getPartnerIconSmallSkin(monster.bossIcon);
  }
}
