/*
 * Shows one actor as a coloured dot whose picture follows from the actor's type. MiniMap places
 * it, moves it and hands it back to the pool.
 */
import type { Tween } from '#engine';
import { ImageView } from '../../base/component/ImageView';
import { ActorType } from '../../battle/codes';

export const MiniMapDotColor = { WHITE: 0, GREEN: 1, RED: 2, YELLOW: 3 } as const;
type Color = (typeof MiniMapDotColor)[keyof typeof MiniMapDotColor];

const names: Record<Color, string> = { 0: 'writedian', 1: 'ludian', 2: 'reddian', 3: 'huangdian' };

/**
 * Types that are not listed here, undefined among them, become red in showActorType.
 */
const colors = new Map<number | undefined, Color>([
  [ActorType.MAIN_ROLE, MiniMapDotColor.WHITE],
  [ActorType.NPC, MiniMapDotColor.GREEN],
  [ActorType.ROLE, MiniMapDotColor.YELLOW],
]);

/** An actor on the mini map. Its middle stands where the actor does. */
export class MiniMapDot extends ImageView {
  /**
   * Set and cleared by MiniMap while the dot glides; null when it rests.
   */
  tween: Tween | null = null;

  constructor() {
    super();
    this.anchorX = this.anchorY = 0.5;
  }

  setType(color: Color): void {
    this.skin = `fight/img_${names[color]}.png`;
  }
  showActorType(type: number | undefined): void {
    this.setType(colors.get(type) ?? MiniMapDotColor.RED);
  }

  /**
   * Leaves no running tween and no parent behind, so that the dot can serve another actor.
   */
  reset(): void {
    this.tween?.stop();
    this.tween = null;
    this.removeSelf();
  }
}
