/*
 * Keeps one animated sign for a figure and puts it into the titles layer of the map. As the sign
 * is no child of the figure, it does not move along by itself: subclasses must call placeMark()
 * from updateHeadPos(), which showMark() runs after every change.
 */
import { AniView } from '../../base/component/AniView';
import { SceneMap } from '../map/SceneMap';
import { SceneLayer } from '../types';
import { ActorView } from './ActorView';

/** A figure that may carry a sign over its head. */
export abstract class MarkedView extends ActorView {
  protected mark: AniView | null = null;

  /** Nothing takes the sign away. */
  protected showMark(skin: string | undefined): void {
    if (!skin) {
      this.mark?.destroy();
      this.mark = null;
      return;
    }
    this.mark ??= Object.assign(new AniView(), { anchorX: 0.5, anchorY: 1 });
    this.mark.skin = skin;
    this.mark.play();
    // Index 0 puts a new sign behind whatever the layer already holds.
    if (!this.mark.parent) SceneMap.shared?.getLayer(SceneLayer.TITLES)?.addChildAt(this.mark, 0);
    this.updateHeadPos();
  }

  protected placeMark(y: number): void {
    if (!this.mark) return;
    this.mark.x = this.standX;
    this.mark.y = y;
  }
}
