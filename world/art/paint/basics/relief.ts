import { type Material, tableOf } from './materials';
import { type Canvas, surface } from './surface';

export interface ReliefOptions {
  material: Material;
  /** Width of the rounded edge in pixels. */
  bevel?: number;
  /** How steep the edge is; 1 is usual. */
  depth?: number;
  /** A second material where `share` says so (0 to 1, by place from 0 to 1). */
  second?: { material: Material; share: (x: number, y: number) => number };
  /** Makes the bottom darker than the top. */
  fall?: number;
  /** Lightens all of it. */
  lift?: number;
}

const light = normalized(-0.42, -0.78, 0.62);
const halfway = normalized(light[0], light[1], light[2] + 1);

/** Turns a shape into a body of some material, lit from above and a little from the left. */
export function relief(mask: Canvas, options: ReliefOptions): Canvas {
  const { width, height } = mask;
  const { bevel = 6, depth = 1, material, second, fall = 0.16, lift = 0 } = options;
  const image = mask.getContext('2d').getImageData(0, 0, width, height);
  const pixels = image.data;
  const opacity = new Float32Array(width * height);
  for (let i = 0; i < opacity.length; i++) opacity[i] = pixels[i * 4 + 3]! / 255;

  const heights = heightField(opacity, width, height, bevel);
  const table = tableOf(material);
  const secondTable = second && tableOf(second.material);
  const steepness = bevel * 1.5 * depth;
  for (let y = 0, i = 0; y < height; y++) {
    const up = y > 0 ? -width : 0;
    const down = y < height - 1 ? width : 0;
    for (let x = 0; x < width; x++, i++) {
      if (opacity[i] === 0) continue;
      const slopeX = (heights[i + (x < width - 1 ? 1 : 0)]! - heights[i - (x > 0 ? 1 : 0)]!) * steepness;
      const slopeY = (heights[i + down]! - heights[i + up]!) * steepness;
      const length = Math.sqrt(slopeX * slopeX + slopeY * slopeY + 1);
      const lit = (-slopeX * light[0] - slopeY * light[1] + light[2]) / length;
      const mirrored = (-slopeX * halfway[0] - slopeY * halfway[1] + halfway[2]) / length;
      const share = second ? second.share(x / width, y / height) : 0;
      const gloss = second
        ? material.gloss + (second.material.gloss - material.gloss) * share
        : material.gloss;
      const shine = gloss * Math.max(0, mirrored) ** 24 * (0.25 + 0.75 * Math.min(1, length - 1));
      // A flat face looks straight up and shows the middle of the ramp.
      const tone = 0.5 + lift + (lit - light[2]) * 0.62 + fall * (0.5 - y / height) + shine * 0.4;
      const step = Math.max(0, Math.min(255, Math.round(tone * 255))) * 3;
      for (let c = 0; c < 3; c++) {
        const first = table[step + c]!;
        pixels[i * 4 + c] = secondTable ? first + (secondTable[step + c]! - first) * share : first;
      }
    }
  }
  return surface(width, height, (context) => context.putImageData(image, 0, 0));
}

/** Highest where the shape is thick: blurred copies of it added up, so that no ridge shows. */
function heightField(opacity: Float32Array, width: number, height: number, bevel: number): Float32Array {
  const field = new Float32Array(opacity.length);
  const layers = [
    [bevel * 0.25, 0.3],
    [bevel * 0.5, 0.35],
    [bevel, 0.35],
  ] as const;
  for (const [radius, weight] of layers) {
    const blurred = blur(opacity, width, height, Math.max(1, Math.round(radius)));
    for (let i = 0; i < field.length; i++) field[i]! += blurred[i]! * weight;
  }
  return field;
}

/** Three box blurs are as good as a round one. */
export function blur(source: Float32Array, width: number, height: number, radius: number): Float32Array {
  let from = source;
  let to = new Float32Array(source.length);
  const spare = new Float32Array(source.length);
  for (let pass = 0; pass < 3; pass++) {
    blurLines(from, spare, height, width, width, 1, radius);
    blurLines(spare, to, width, height, 1, width, radius);
    from = to;
    if (pass < 2) to = new Float32Array(source.length);
  }
  return from;
}

function blurLines(
  from: Float32Array,
  to: Float32Array,
  lines: number,
  length: number,
  lineStep: number,
  step: number,
  radius: number,
): void {
  const scale = 1 / (2 * radius + 1);
  for (let line = 0; line < lines; line++) {
    const start = line * lineStep;
    let sum = 0;
    for (let i = -radius; i <= radius; i++) {
      if (i >= 0 && i < length) sum += from[start + i * step]!;
    }
    for (let i = 0; i < length; i++) {
      to[start + i * step] = sum * scale;
      const leaving = i - radius;
      const entering = i + radius + 1;
      if (leaving >= 0) sum -= from[start + leaving * step]!;
      if (entering < length) sum += from[start + entering * step]!;
    }
  }
}

function normalized(x: number, y: number, z: number): readonly [number, number, number] {
  const length = Math.hypot(x, y, z);
  return [x / length, y / length, z / length];
}
