/*
 * Draws a posed Solid into pixels without a graphics card. Relief projects the points, keeps the
 * nearest surface at each fine point, colours it and adds the lines; shrink then averages nine
 * fine points into one pixel. The order is fixed: shading reads the depths that draw leaves, and
 * the outline copies colours that shading has set. Colours stay multiplied by alpha until shrink
 * divides it out. boundsOf uses the same projection as Relief.draw, and the two have to change
 * together.
 */
import { parse } from '../../paint/basics/color';
import { smoothStep } from '../../paint/basics/noise';
import type { Bounds } from '../clips/Clip';
import { unit } from './Matrix';
import type { Material, Solid } from './Solid';

/** Points inside a pixel on each axis: edges come out smooth. */
const fine = 3;
/**
 * In pixels at scale 1, where it makes 3.75 fine points. It grows with the root of the scale: at
 * scale 4 the line is twice as wide, not four times.
 */
const lineWidth = 1.25;
/** Room for the line around the figure. */
const margin = 3;

/** The camera looks down by this much, as it does on the map. */
const tilt = (24 * Math.PI) / 180;
/**
 * Cosine and sine of the tilt, about 0.91 and 0.41: a point 100 up appears 91 higher, and one 100
 * nearer appears 41 lower.
 */
const lift = Math.cos(tilt);
const drop = Math.sin(tilt);

/** From above, in front and a little left. */
const light = unit([-0.5, 0.72, 0.55]);
/**
 * Halfway between the light and the viewer, who looks along z; a surface that faces this way shows
 * the brightest spark.
 */
const half = unit([light[0], light[1], light[2] + 1]);
const ink = [38, 20, 18] as const;

/** The place on the ground below it belongs to what a figure covers, even when it flies. */
export function boundsOf({ points }: Solid, withGround = true): Bounds {
  // Starting from 0 keeps the origin inside the box. Starting from infinity lets the points alone
  // decide, so without ground the figure needs at least one.
  const far = withGround ? 0 : Number.POSITIVE_INFINITY;
  let [left, right, top, bottom] = [far, -far, far, -far];
  for (let at = 0; at < points.length; at += 3) {
    const x = points[at]!;
    const y = drop * points[at + 2]! - lift * points[at + 1]!;
    if (x < left) left = x;
    if (x > right) right = x;
    if (y < top) top = y;
    if (y > bottom) bottom = y;
  }
  // Rounded outwards to whole pixels: points from -10.4 to 10.4 give x -14 and width 28.
  const x = Math.floor(left) - margin;
  const y = Math.floor(top) - margin;
  return { x, y, width: Math.ceil(right) + margin - x, height: Math.ceil(bottom) + margin - y };
}

/** Pixels of the figure as RGBA, not premultiplied. */
export function render(solid: Solid, bounds: Bounds, scale = 1): Uint8ClampedArray<ArrayBuffer> {
  const width = Math.round(bounds.width * scale);
  const height = Math.round(bounds.height * scale);
  // Bounds of 100 by 80 at scale 2 are drawn on 600 by 480 fine points.
  const picture = new Relief(width * fine, height * fine);
  picture.draw(solid, bounds, scale * fine);
  const colors = picture.shade(solid.materials, scale);
  return shrink(colors, width, height);
}

/** What is seen at each point: how near it is, where its surface looks and what it is made of. */
class Relief {
  /**
   * Greater is nearer. Negative infinity marks a point where nothing was drawn, and shade and
   * outline rely on it.
   */
  private readonly depth: Float32Array;
  private readonly normals: Float32Array;
  /**
   * An index in one byte, which leaves room for 256 materials in a figure.
   */
  private readonly material: Uint8Array;
  private readonly part: Uint16Array;

  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {
    const size = width * height;
    this.depth = new Float32Array(size).fill(Number.NEGATIVE_INFINITY);
    this.normals = new Float32Array(size * 3);
    this.material = new Uint8Array(size);
    this.part = new Uint16Array(size);
  }

  draw({ points, normals, triangles, materialOf, partOf }: Solid, { x, y }: Bounds, scale: number): void {
    const count = points.length / 3;
    // Six numbers for a point: x and y in the picture, nearness, and the normal as the camera sees
    // it.
    const seen = new Float32Array(count * 6);
    for (let index = 0; index < count; index++) {
      const [py, pz] = [points[index * 3 + 1]!, points[index * 3 + 2]!];
      const [ny, nz] = [normals[index * 3 + 1]!, normals[index * 3 + 2]!];
      seen[index * 6] = (points[index * 3]! - x) * scale;
      seen[index * 6 + 1] = (drop * pz - lift * py - y) * scale;
      seen[index * 6 + 2] = (lift * pz + drop * py) * scale;
      seen[index * 6 + 3] = normals[index * 3]!;
      // Normals are tilted like the points but neither moved nor scaled, and their y still goes up
      // while that of the picture goes down.
      seen[index * 6 + 4] = lift * ny - drop * nz;
      seen[index * 6 + 5] = lift * nz + drop * ny;
    }
    for (let triangle = 0; triangle < materialOf.length; triangle++) {
      const at = triangle * 3;
      this.fill(
        seen,
        triangles[at]! * 6,
        triangles[at + 1]! * 6,
        triangles[at + 2]! * 6,
        materialOf[triangle]!,
        partOf[triangle]!,
      );
    }
  }

  /**
   * Here a, b and c are offsets into `seen`, already times six. The shares weigh the corners: in a
   * triangle (0,0), (4,0), (0,4) the area term is 16, and point (1,1) gets 0.5, 0.25 and 0.25.
   * Dividing by the signed area makes triangles of either winding count.
   */
  private fill(seen: Float32Array, a: number, b: number, c: number, material: number, part: number): void {
    const { width, depth, normals } = this;
    const ax = seen[a]!;
    const ay = seen[a + 1]!;
    const abx = seen[b]! - ax;
    const aby = seen[b + 1]! - ay;
    const acx = seen[c]! - ax;
    const acy = seen[c + 1]! - ay;
    const area = abx * acy - aby * acx;
    // A triangle seen edge-on covers nothing and would divide by almost zero.
    if (Math.abs(area) < 1e-6) return;
    const left = Math.max(0, Math.floor(ax + Math.min(0, abx, acx)));
    const right = Math.min(width - 1, Math.ceil(ax + Math.max(0, abx, acx)));
    const top = Math.max(0, Math.floor(ay + Math.min(0, aby, acy)));
    const bottom = Math.min(this.height - 1, Math.ceil(ay + Math.max(0, aby, acy)));
    for (let y = top; y <= bottom; y++) {
      for (let x = left; x <= right; x++) {
        const shareB = ((x - ax) * acy - (y - ay) * acx) / area;
        const shareC = (abx * (y - ay) - aby * (x - ax)) / area;
        const shareA = 1 - shareB - shareC;
        if (shareA < 0 || shareB < 0 || shareC < 0) continue;
        const near = shareA * seen[a + 2]! + shareB * seen[b + 2]! + shareC * seen[c + 2]!;
        const at = y * width + x;
        // At equal depth the triangle drawn first stays, so the order in which shapes were added
        // decides.
        if (near <= depth[at]!) continue;
        depth[at] = near;
        this.material[at] = material;
        this.part[at] = part;
        normals[at * 3] = shareA * seen[a + 3]! + shareB * seen[b + 3]! + shareC * seen[c + 3]!;
        normals[at * 3 + 1] = shareA * seen[a + 4]! + shareB * seen[b + 4]! + shareC * seen[c + 4]!;
        normals[at * 3 + 2] = shareA * seen[a + 5]! + shareB * seen[b + 5]! + shareC * seen[c + 5]!;
      }
    }
  }

  /** Premultiplied colours, with a line around the figure and where one part lies before another. */
  shade(materials: readonly Material[], scale: number): Float32Array {
    const { width, height, depth, normals } = this;
    const tones = materials.map(toneOf);
    const colors = new Float32Array(width * height * 4);
    const color: [number, number, number] = [0, 0, 0];
    for (let y = 0; y < height; y++) {
      for (let x = 0; x < width; x++) {
        const at = y * width + x;
        if (depth[at] === Number.NEGATIVE_INFINITY) continue;
        const tone = tones[this.material[at]!]!;
        lightUp(color, tone, normals[at * 3]!, normals[at * 3 + 1]!, normals[at * 3 + 2]!);
        // What glows takes neither shade nor inner lines from the parts before it.
        const dim = tone.glow ? 1 : this.dimming(x, y, at, scale);
        for (let part = 0; part < 3; part++) colors[at * 4 + part] = color[part]! * dim * tone.alpha;
        colors[at * 4 + 3] = tone.alpha;
      }
    }
    this.outline(colors, lineWidth * fine * Math.sqrt(scale));
    return colors;
  }

  /** Corners get less light, and what lies behind an edge carries its line. */
  private dimming(x: number, y: number, at: number, scale: number): number {
    const { width, height, depth, part } = this;
    const own = depth[at]!;
    let covered = 0;
    let edge = 1;
    for (let index = 0; index < neighbours.length; index += 2) {
      const nx = x + Math.round(neighbours[index]! * scale);
      const ny = y + Math.round(neighbours[index + 1]! * scale);
      if (nx < 0 || ny < 0 || nx >= width || ny >= height) continue;
      const other = ny * width + nx;
      // A part does not shade itself. Empty points get past this check, but their depth of
      // negative infinity ends them at the next one.
      if (part[other] === part[at]) continue;
      // Undoes the scaling of the depths, so the limits below hold in the figure's own units at
      // any scale.
      const ahead = (depth[other]! - own) / (fine * scale);
      if (ahead <= 0.6) continue;
      // Only the four nearest points can draw the line, which halves the light.
      if (index < nextOnes && ahead > 1.4) edge = 0.5;
      // Shade is strongest about 3 units ahead and fades with distance: 3 gives 0.925, 20 gives
      // 0.5, and from 40 on nothing.
      covered += Math.min(1, ahead / 3) * Math.max(0, 1 - ahead / 40);
    }
    // The list holds 24 numbers for 12 points, so even with all of them covered less than half the
    // light is lost.
    return (1 - covered / neighbours.length) * edge;
  }

  /**
   * Paints a disc of ink around each border point, on empty points only. Emptiness is read from
   * the depths, which stay as they are, so the line cannot grow from itself.
   */
  private outline(colors: Float32Array, radius: number): void {
    const { width, height, depth } = this;
    const reach = Math.ceil(radius);
    const isEmpty = (x: number, y: number): boolean =>
      x < 0 || y < 0 || x >= width || y >= height || depth[y * width + x] === Number.NEGATIVE_INFINITY;
    for (let y = 0; y < height; y++) {
      for (let x = 0; x < width; x++) {
        if (isEmpty(x, y)) continue;
        // Points with four filled neighbours lie inside and are skipped.
        if (!isEmpty(x - 1, y) && !isEmpty(x + 1, y) && !isEmpty(x, y - 1) && !isEmpty(x, y + 1)) continue;
        const own = (y * width + x) * 4;
        const alpha = colors[own + 3]!;
        for (let dy = -reach; dy <= reach; dy++) {
          for (let dx = -reach; dx <= reach; dx++) {
            if (dx * dx + dy * dy > radius * radius || !isEmpty(x + dx, y + dy)) continue;
            const at = ((y + dy) * width + x + dx) * 4;
            // Points beyond the picture also count as empty, so the limits are checked again
            // before writing. Where discs overlap, only a higher alpha replaces what is there.
            if (x + dx < 0 || y + dy < 0 || x + dx >= width || y + dy >= height || colors[at + 3]! >= alpha)
              continue;
            // A dark mix of the figure's colour and ink: beside a solid red of 255 the line gets
            // 255 * 0.16 + 38 * 0.7, about 67. Ink is multiplied by alpha because the copied
            // colour already is.
            for (let part = 0; part < 3; part++)
              colors[at + part] = colors[own + part]! * 0.16 + ink[part]! * 0.7 * alpha;
            colors[at + 3] = alpha;
          }
        }
      }
    }
  }
}

/** Where light may be held back from: x and y of fine points, those next to it first. */
const neighbours = [
  ...[-2, 0, 2, 0, 0, -2, 0, 2],
  ...[-6, -5, 0, -9, 6, -5, -8, 2, 8, 2, 0, 6, -3, -15, 3, -15],
];
/**
 * Counts numbers, not points: the first eight are four pairs.
 */
const nextOnes = 8;

interface Tone {
  base: readonly [number, number, number];
  shine: number;
  glow: number;
  alpha: number;
}

function toneOf({ color, shine = 0, glow = 0, alpha = 1 }: Material): Tone {
  return { base: parse(color), shine, glow, alpha };
}

/**
 * Writes into the given `color`, which shade uses again for each point.
 */
function lightUp(color: [number, number, number], tone: Tone, x: number, y: number, z: number): void {
  // Sheets are seen from either side.
  const side = z < 0 ? -1 : 1;
  // Makes the normal one long and turns it towards the viewer; a normal of zero length stays zero
  // instead of becoming NaN.
  const length = side / (Math.hypot(x, y, z) || 1);
  const nx = x * length;
  const ny = y * length;
  const nz = z * length;
  // Moves the range from -1 to 1 into 0 to 1, so a surface at right angles to the light gets 0.5.
  const facing = (nx * light[0] + ny * light[1] + nz * light[2]) * 0.5 + 0.5;
  const bright =
    smoothStep(0.3, 0.82, facing) * (1 - tone.shine * 0.25) +
    tone.shine * 0.25 * smoothStep(0.55, 0.7, facing);
  const blaze = smoothStep(0.82, 1, facing) * 0.3;
  const spark = Math.max(0, nx * half[0] + ny * half[1] + nz * half[2]) ** 22 * tone.shine;
  // A pale edge where the surface turns away from the viewer, strongest facing up and gone facing
  // down.
  const rim = (1 - nz) ** 3 * (0.5 + ny * 0.5) * 0.3;
  // For a red of 200, `lit` runs from 76 in shadow to 212 in light, and full glow gives 230
  // whatever the light. Sums over 255 are cut only when shrink stores them.
  for (let part = 0; part < 3; part++) {
    const base = tone.base[part]!;
    const dark = base * shadow[part]!;
    const lit = dark + (base * 1.06 - dark) * bright;
    const full = lit + (255 - lit) * blaze * 0.45 + glint[part]! * spark * 0.9 + sky[part]! * rim;
    color[part] = full + (Math.min(255, base * 1.15) - full) * tone.glow;
  }
}

/**
 * Blue keeps the most, so shadows turn cooler rather than just darker.
 */
const shadow = [0.38, 0.33, 0.46] as const;
const glint = [255, 240, 205] as const;
const sky = [150, 175, 215] as const;

/**
 * Dividing by the summed alpha keeps empty points from darkening edges: with 3 of 9 points solid
 * at red 240, the pixel gets 720 / 3 = 240 and an alpha of 85.
 */
function shrink(colors: Float32Array, width: number, height: number): Uint8ClampedArray<ArrayBuffer> {
  const pixels = new Uint8ClampedArray(width * height * 4);
  const samples = fine * fine;
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      let [red, green, blue, alpha] = [0, 0, 0, 0];
      for (let dy = 0; dy < fine; dy++) {
        for (let dx = 0; dx < fine; dx++) {
          const at = ((y * fine + dy) * width * fine + x * fine + dx) * 4;
          red += colors[at]!;
          green += colors[at + 1]!;
          blue += colors[at + 2]!;
          alpha += colors[at + 3]!;
        }
      }
      // Nothing was drawn here; the pixel stays transparent, and 0 is not divided by 0.
      if (alpha === 0) continue;
      const to = (y * width + x) * 4;
      pixels[to] = red / alpha;
      pixels[to + 1] = green / alpha;
      pixels[to + 2] = blue / alpha;
      pixels[to + 3] = (alpha / samples) * 255;
    }
  }
  return pixels;
}
