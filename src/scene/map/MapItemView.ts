import { DisplayNode, ImageBase, NodeEvent, Timeline } from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { mapEffectClipPath, mapEffectImagePath } from './mapEffects';
import type { MapItem, MapItemTween } from './mapFile';

const looks = ['scaleX', 'scaleY', 'rotation', 'alpha', 'pivotX', 'pivotY'] as const;
const movable = ['x', 'y', ...looks] as const;
type Movement = Partial<Record<(typeof movable)[number], number>>;

/** A decoration of the map: a picture or a looping clip, which may move in a loop of its own. */
export class MapItemView extends DisplayNode {
  private readonly picture: ImageBase | ClipPlayer | null = null;
  private readonly timeline: Timeline | null = null;
  private largestScale: number;
  /** Farthest that the loop leads from the item's place, to any side. */
  private roaming = 0;

  constructor(private readonly item: MapItem) {
    super();
    if (isFileName(item.source)) {
      this.picture = this.addChild(
        item.sourceType === 'image' ? showImage(item.source) : playClip(item.source),
      );
    }
    this.x = item.x;
    this.y = item.y;
    for (const name of looks) this[name] = item[name] || this[name];
    if (item.blendMode === 'add' || item.blendMode === 'lighter') this.blendMode = 'lighter';
    this.largestScale = Math.max(Math.abs(this.scaleX), Math.abs(this.scaleY));
    if (item.tweens?.length) this.timeline = this.move(item.tweens);
  }

  /** Whether the rectangle may show something of it; what has not loaded is not ruled out. */
  reaches(left: number, top: number, width: number, height: number): boolean {
    const size = this.picture ? this.picture.width + this.picture.height : 0;
    if (!size) return true;
    const { x, y } = this.item;
    const reach = size * this.largestScale + this.roaming;
    return x + reach >= left && x - reach <= left + width && y + reach >= top && y - reach <= top + height;
  }

  override get visible(): boolean {
    return super.visible;
  }
  /** What nobody sees does not move either. */
  override set visible(visible: boolean) {
    if (super.visible === visible) return;
    super.visible = visible;
    if (visible) this.timeline?.play();
    else this.timeline?.stop();
  }

  clear(): void {
    this.destroy();
  }

  override destroy(destroyChildren = true): void {
    this.timeline?.reset();
    super.destroy(destroyChildren);
  }

  private move(tweens: readonly (MapItemTween | null)[]): Timeline | null {
    const timeline = new Timeline();
    const start: Movement = {};
    let hasSteps = false;
    for (const tween of tweens) {
      if (!tween?.time || !tween.props) continue;
      const values = readMovement(tween.props);
      for (const name of Object.keys(values) as (keyof Movement)[]) start[name] = this[name];
      const { x = this.x, y = this.y, scaleX = 0, scaleY = 0 } = values;
      this.roaming = Math.max(this.roaming, Math.abs(x - this.x), Math.abs(y - this.y));
      this.largestScale = Math.max(this.largestScale, Math.abs(scaleX), Math.abs(scaleY));
      timeline.to<MapItemView>(this, values, tween.duration, undefined, tween.delay ?? 0);
      hasSteps = true;
    }
    if (!hasSteps) return null;
    timeline.on(NodeEvent.COMPLETE, this, () => {
      Object.assign(this, start);
      timeline.play();
    });
    timeline.play();
    return timeline;
  }
}

function showImage(source: string): ImageBase {
  return new ImageBase(mapEffectImagePath(source.replace(/\.png$/, '')));
}

function playClip(source: string): ClipPlayer {
  const clip = new ClipPlayer();
  clip.clipSource = mapEffectClipPath(source.replace(/\.json$/, ''));
  clip.play();
  return clip;
}

/** Files lie in the folder of map effects, or deeper. */
function isFileName(source: string): boolean {
  return !/\.\.|:|^[~/]/.test(source);
}

/** A map file moves its decorations and sets nothing else on them. */
function readMovement(values: Record<string, unknown>): Movement {
  const movement: Movement = {};
  for (const name of movable) {
    const value = values[name];
    if (typeof value === 'number') movement[name] = value;
  }
  return movement;
}
