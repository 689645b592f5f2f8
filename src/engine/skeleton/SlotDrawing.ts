import { PictureMesh } from '../display/PictureMesh';
import type { Texture } from '../resources/Texture';
import type { SlotPose } from './Poser';
import { additivePrefix, type Display, DisplayType } from './SkeletonFile';
import type { SkeletonTemplate } from './SkeletonTemplate';

/** Corners run clockwise from the top left. */
const quadIndices = Uint32Array.of(0, 1, 2, 0, 2, 3);
const upright = Float32Array.of(0, 0, 1, 0, 1, 1, 0, 1);
const flipped = Float32Array.of(0, 1, 1, 1, 1, 0, 0, 0);
const flippedAndTurned = Float32Array.of(0, 0, 0, 1, 1, 1, 1, 0);

/** Draws one slot: every picture is a small mesh, so that all of them go into one draw call. */
export class SlotDrawing {
  readonly mesh = new PictureMesh();
  /** Takes the place of whatever picture the slot shows. */
  private replacement: Texture | null = null;
  private display: Display | null = null;
  /** Corners of a picture whose empty edges were cut off; null when it has all of them. */
  private trimmed: Float32Array | null = null;

  constructor(private readonly template: SkeletonTemplate) {
    this.mesh.visible = false;
  }

  replace(texture: Texture | null): void {
    this.replacement = texture;
    if (this.display) this.setDisplay(this.display);
  }

  show({ display, alpha, points }: SlotPose): void {
    if (this.display !== display) this.setDisplay(display);
    if (!display || !this.mesh.visible) return;
    if (this.mesh.alpha !== alpha) this.mesh.alpha = alpha;
    this.mesh.moveShape(this.trimmed ? this.trim(display, points, this.trimmed) : points);
  }

  destroy(): void {
    this.mesh.destroy();
  }

  private setDisplay(display: Display | null): void {
    this.display = display;
    const picture = display && this.template.pictureOf(display);
    const texture = this.replacement ?? picture?.texture;
    this.mesh.visible = !!display && !!texture && display.type <= DisplayType.WEIGHTED_MESH;
    if (!display || !texture || !this.mesh.visible) return;
    const isImage = display.type === DisplayType.IMAGE;
    this.mesh.setShape(
      texture.source,
      isImage ? this.imageUvs(display) : (picture?.uvs ?? display.uvs),
      isImage ? quadIndices : Uint32Array.from(display.triangles),
    );
    this.mesh.blendMode = display.attachment.startsWith(additivePrefix) ? 'add' : 'normal';
    const region = picture?.region;
    const isTrimmed = region && (region.frameWidth !== region.width || region.frameHeight !== region.height);
    this.trimmed = isImage && isTrimmed && !this.replacement ? new Float32Array(8) : null;
  }

  /** A picture that was packed flipped or turned tells so by its corners on the page. */
  private imageUvs({ uvs }: Display): Float32Array {
    if (!this.replacement || uvs.length < 8 || uvs[1]! <= uvs[5]!) return upright;
    return uvs[0]! > uvs[4]! ? flippedAndTurned : flipped;
  }

  private trim(display: Display, points: Float32Array, into: Float32Array): Float32Array {
    const { region } = this.template.pictureOf(display)!;
    const { frameX, frameY, frameWidth, frameHeight, width, height } = region;
    for (let corner = 0; corner < 4; corner++) {
      // Frame offsets say how far the frame begins before the picture.
      const shareX = (-frameX + (corner === 1 || corner === 2 ? width : 0)) / frameWidth;
      const shareY = (-frameY + (corner >= 2 ? height : 0)) / frameHeight;
      for (let axis = 0; axis < 2; axis++) {
        const origin = points[axis]!;
        const across = points[2 + axis]! - origin;
        const down = points[6 + axis]! - origin;
        into[corner * 2 + axis] = origin + across * shareX + down * shareY;
      }
    }
    return into;
  }
}
