import type { Label } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import type { DiagramItem } from '../../core/player/collections/DiagramItem';
import type { BaseIcon } from '../../items/icons/BaseIcon';

/** One of the eight places, with the piece that is worn there. */
export class DiagramPartView extends View {
  declare viewIcon: BaseIcon;
  declare imgPart: ImageView;
  declare lblLevel: Label;
  declare imgSelect: ImageView;

  get data(): DiagramItem | null {
    return this.viewIcon.data as DiagramItem | null;
  }

  /** `level`: how far the place has been strengthened. */
  setData(piece: DiagramItem | undefined, part: number, level: number): void {
    this.viewIcon.data = piece ?? null;
    this.imgPart.skin = `diagram/${part}.png`;
    this.imgPart.visible = level === 0;
    this.lblLevel.text = level ? `+${level}` : '';
  }
}
