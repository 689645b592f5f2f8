import { callLater, loader, now } from '#engine';
import { AtlasGraphicsPool } from './AtlasGraphicsPool';

/** What is still drawn when graphics memory runs short: a kind is hidden while the level is at or below its value. */
export const DisplayLevel = {
  NONE: 0,
  OTHER_INVALID: 1,
  SELF_PARTNER_BODY: 2,
  SELF_PARTNER_SKILL_EFFECT: 3,
  PARTNER_BODY: 4,
  PLAYER_SKILL_EFFECT: 5,
  PARTNER_SKILL_EFFECT: 6,
  MAX: 7,
} as const;

const quickMs = 5000;
const quickCollectionsPerLevel = 2;

/** Frees what nobody shows; when that has to happen again and again, less is drawn. */
export class ResourceGc {
  private level: number = DisplayLevel.MAX;
  private lastTime = Number.NEGATIVE_INFINITY;
  private quickCount = 0;

  get showLevel(): number {
    return this.level;
  }

  resetLevel(): void {
    this.level = DisplayLevel.MAX;
  }

  /** Once before the next drawing, however often it is called. */
  gc(): void {
    callLater(this, this.collect);
  }

  private collect(): void {
    AtlasGraphicsPool.destroyUnusedResources();
    loader.releaseUnused();
    const time = now();
    if (time - this.lastTime >= quickMs) {
      this.quickCount = 0;
    } else if (++this.quickCount >= quickCollectionsPerLevel && this.level > DisplayLevel.NONE) {
      this.level--;
      this.quickCount = 0;
    }
    this.lastTime = time;
  }
}

export const resourceGc = new ResourceGc();
