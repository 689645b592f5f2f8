/*
 * Draws the present level as a strip of nine steps joined by seven lines. RealmSteps lights the
 * steps and handles taps; this class adds the picture of the ninth step and the lines between the
 * first eight.
 */
import type { PointerInput } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import type { HierarchyBaguaView } from './HierarchyBaguaView';
import type { HierarchyBreakView } from './HierarchyBreakView';
import { maxSteps } from './ladder';
import type { RealmPlace } from './place';
import { RealmSteps } from './RealmSteps';

const lineSkins = { done: 'state/img_jingdutiao02.png', open: 'state/img_jingdutiao.png' } as const;

/** All nine steps of the level in a row. */
export class HierarchyBottomView extends RealmSteps {
  declare botState9: HierarchyBreakView;

  override updateView(place: RealmPlace): void {
    super.updateView(place);
    this.botState9.dataChanged(place);
    this.getParts<ImageView>('imgLine', maxSteps - 1).forEach((line, index) => {
      line.skin = index + 1 < place.curPos ? lineSkins.done : lineSkins.open;
    });
  }

  protected get steps(): HierarchyBaguaView[] {
    return this.getParts('botState', maxSteps + 1);
  }

  protected onBotStateClick(event: PointerInput): void {
    this.onStateViewClick(event);
  }
}
