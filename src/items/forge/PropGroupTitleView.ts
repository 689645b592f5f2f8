import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';

const pictures = {
  active: 'equip/img_yijihuoshuxing.png',
  inactive: 'equip/img_weijihuoshuxing.png',
} as const;

/** Stands above the properties that a piece has, and above those that it might have. */
export type PropGroupTitle = keyof typeof pictures;

export class PropGroupTitleView extends CellView {
  declare imgTitle: ImageView;

  override updateData(group: PropGroupTitle): void {
    this.imgTitle.skin = pictures[group];
  }
}

/** Each group that isn't empty, below its title. */
export function withTitles<Row>(active: readonly Row[], inactive: readonly Row[]): (PropGroupTitle | Row)[] {
  return [
    ...(active.length ? ['active' as const, ...active] : []),
    ...(inactive.length ? ['inactive' as const, ...inactive] : []),
  ];
}

/** Which of a list's cells shows the item: the title comes first in its layout. */
export const cellOf = (row: unknown): number => (typeof row === 'string' ? 0 : 1);
