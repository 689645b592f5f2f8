/*
 * Paints landscapes in mist on a canvas from back to front, so that later steps cover earlier
 * ones. Sky, sun and high clouds come first, then one range after another with its towers and a
 * band of mist, then birds, the sea of clouds and the foreground. One noise field serves clouds
 * and rock, read at different places. Scattered things draw from generators started with given
 * numbers, so the number and order of the draws belong to the look.
 */
import { alpha, mix, parse } from '../basics/color';
import { layeredNoise, type Noise, randomFrom, smoothNoise, smoothStep } from '../basics/noise';
import { type Canvas, type Context, linear, radial, scoped, surface } from '../basics/surface';
import { paintPagoda } from './pagoda';
import { paintTerrace } from './terrace';

export interface SceneryOptions {
  /** From the top of the sky to the horizon. */
  sky: readonly string[];
  sun: { x: number; y: number; radius: number; color: string; glow: string };
  /** Ranges from the farthest to the nearest; heights are shares of the picture. */
  ranges: readonly {
    color: string;
    top: number;
    rise: number;
    sharpness: number;
    seed: number;
    /** Place of a peak that is the highest of all, as a share of the width. */
    summit?: number;
  }[];
  mist: string;
  /** Where the sea of clouds begins, as a share of the height. */
  cloudSea: number;
  /** Each stands on one of the ranges. */
  pagodas?: readonly { range: number; x: number; y: number; height: number; tiers?: number }[];
  /** A round stone platform in the clouds, with the middle of its top at this height. */
  terrace?: number;
  pine?: boolean;
  /** The middle of a small flock, as shares of the picture. */
  birds?: { x: number; y: number };
  petals?: string;
  stars?: boolean;
}

/** Ranges in the mist under a wide sky, as old scrolls show them. */
export function paintScenery(context: Context, width: number, height: number, options: SceneryOptions): void {
  const { sky, sun, ranges, mist, cloudSea, pagodas = [], birds, petals, stars } = options;
  const noise = layeredNoise(smoothNoise(7), 5);
  const horizon = height * cloudSea;
  // The colours are spread evenly: three get the stops 0, 0.5 and 1. At least two are needed, as
  // one alone would divide 0 by 0.
  context.fillStyle = linear(
    context,
    [0, 0, 0, horizon],
    Object.fromEntries(sky.map((color, i) => [i / (sky.length - 1), color])),
  );
  context.fillRect(0, 0, width, horizon);
  context.fillStyle = mist;
  context.fillRect(0, horizon, width, height);
  if (stars) paintStars(context, width, horizon * 0.6);

  const [sunX, sunY, sunRadius] = [sun.x * width, sun.y * height, sun.radius * width];
  context.fillStyle = radial(context, sunX, sunY, sunRadius * 4.2, {
    0: alpha(sun.glow, 0.85),
    0.25: alpha(sun.glow, 0.42),
    0.6: alpha(sun.glow, 0.12),
    1: alpha(sun.glow, 0),
  });
  context.fillRect(0, 0, width, height);
  scoped(context, () => {
    context.shadowColor = sun.color;
    context.shadowBlur = sunRadius * 0.25;
    context.fillStyle = radial(context, sunX - sunRadius * 0.2, sunY - sunRadius * 0.2, sunRadius * 1.3, {
      0: '#fffdf2',
      0.7: sun.color,
      1: mix(sun.color, sun.glow, 0.5),
    });
    context.beginPath();
    context.arc(sunX, sunY, sunRadius, 0, Math.PI * 2);
    context.fill();
  });
  paintClouds(context, width, height, noise, {
    top: 0,
    bottom: horizon * 0.95,
    color: mix(sun.glow, '#ffffff', 0.45),
    cover: 0.56,
    stretch: 5,
    opacity: 0.6,
  });

  // A pagoda belongs to the range with its index. It must come before the next range, which may
  // hide its foot, and before the mist that drifts over both.
  ranges.forEach((range, i) => {
    const picture = paintRange(width, height, range, mist, noise, sunX);
    context.drawImage(picture, 0, 0);
    for (const pagoda of pagodas) {
      if (pagoda.range === i) {
        paintPagoda(context, pagoda.x * width, pagoda.y * height, pagoda.height * height, pagoda.tiers);
        paintGrove(
          context,
          pagoda.x * width,
          pagoda.y * height,
          pagoda.height * height,
          mix(range.color, '#10242a', 0.5),
        );
      }
    }
    // Without a peak the ridge would lie at top + rise; this is a tenth of the rise lower. Height
    // 1000, top 0.3 and rise 0.2 give 520, with mist from 480 to 720.
    const base = height * (range.top + range.rise * 1.1);
    // Nearer bands get a lower threshold and so thicker mist. The shift reads another part of the
    // noise, or the bands would repeat the same clouds.
    paintClouds(context, width, height, noise, {
      top: base - height * 0.04,
      bottom: Math.min(height, base + height * 0.2),
      color: mist,
      cover: 0.36 - i * 0.02,
      stretch: 3.2,
      opacity: 0.95,
      shift: i * 13.7,
    });
  });

  if (birds) paintBirds(context, birds.x * width, birds.y * height, width * 0.12);
  // The bottom lies outside the picture to hide the fade at the end of the band: with cloudSea 0.6
  // it spans 0.76 to 1.2 and starts to fade at about 1.07.
  paintClouds(context, width, height, noise, {
    top: height * (cloudSea + 0.16),
    bottom: height * 1.2,
    color: mix(mist, '#ffffff', 0.25),
    cover: 0.36,
    stretch: 2.6,
    opacity: 0.95,
    shift: 91,
  });
  if (options.terrace) paintTerrace(context, width / 2, height * options.terrace, width * 0.34);
  if (options.pine) paintPine(context, width, height);
  if (petals) paintPetals(context, width, height, petals);
}

function paintStars(context: Context, width: number, height: number): void {
  const random = randomFrom(5);
  for (let i = 0; i < 130; i++) {
    // The power pulls stars upwards: a draw of 0.5 lands at 0.33 of the height. Lower ones are
    // also fainter.
    const y = random() ** 1.6 * height;
    context.fillStyle = `rgba(255, 246, 220, ${0.2 + random() * 0.7 * (1 - y / height)})`;
    context.beginPath();
    context.arc(random() * width, y, 0.6 + random() ** 4 * 1.8, 0, Math.PI * 2);
    context.fill();
  }
}

interface CloudBand {
  top: number;
  bottom: number;
  color: string;
  /** Share of the sky below which there is none. */
  cover: number;
  /** How much wider than high. */
  stretch: number;
  opacity: number;
  shift?: number;
}

/** Computed small and drawn large: clouds have no edges. */
function paintClouds(
  context: Context,
  width: number,
  height: number,
  noise: Noise,
  { top, bottom, color, cover, stretch, opacity, shift = 0 }: CloudBand,
): void {
  const scale = 4;
  const columns = Math.ceil(width / scale);
  // Rows below the picture are skipped, while the fade still reckons with the full bottom. One row
  // must remain, because createImageData throws on a size of zero.
  const rows = Math.max(1, Math.ceil((Math.min(bottom, height) - top) / scale));
  const [red, green, blue] = parse(color);
  const picture = surface(columns, rows);
  const image = picture.getContext('2d').createImageData(columns, rows);
  // Ties the noise to the picture's height, so clouds keep their proportions at any resolution.
  const grain = 14 / (height / scale);
  for (let y = 0, i = 0; y < rows; y++) {
    const place = (y * scale) / (bottom - top);
    const band = smoothStep(0, 0.4, place) * (1 - smoothStep(0.7, 1, place));
    for (let x = 0; x < columns; x++, i += 4) {
      const thick = noise((x * grain) / stretch + shift, y * grain + shift * 3);
      // Tops are lit.
      const above = noise((x * grain) / stretch + shift, (y - 3) * grain + shift * 3);
      // Thicker than three rows higher means an upper side, which gets lighter; thinner gets
      // darker. A difference of 0.05 gives 1.12, and the limits are 0.84 and 1.16. The image data
      // itself clamps channels above 255.
      const light = 1 + Math.max(-0.16, Math.min(0.16, (thick - above) * 2.4));
      image.data[i] = red * light;
      image.data[i + 1] = green * light;
      image.data[i + 2] = blue * light;
      // Noise up to cover stays transparent, and clouds thicken from there to cover + 0.3. A
      // higher cover thus means fewer clouds.
      image.data[i + 3] = 255 * opacity * band * smoothStep(cover, cover + 0.3, thick);
    }
  }
  // putImageData replaces pixels instead of blending them, so the clouds need a surface of their
  // own, which drawImage then lays over the picture.
  picture.getContext('2d').putImageData(image, 0, 0);
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, 0, top, columns * scale, rows * scale);
}

/** One range: steep peaks with rock that catches the light, sinking into the mist. */
function paintRange(
  width: number,
  height: number,
  { color, top, rise, sharpness, seed, summit }: SceneryOptions['ranges'][number],
  mist: string,
  noise: Noise,
  sunX: number,
): Canvas {
  const random = randomFrom(seed);
  const peaks = Array.from({ length: 9 }, (_, i) => ({
    x: ((i + random() * 0.9) / 9) * width * 1.2 - width * 0.1,
    height: 0.35 + random() * 0.65,
    spread: width * (0.07 + random() * 0.1),
  }));
  const ridge = new Float32Array(width);
  // The random peaks stay below 1, so 1.12 overtops them. Added after their draws, it leaves them
  // where they were.
  if (summit !== undefined) peaks.push({ x: summit * width, height: 1.12, spread: width * 0.13 });
  for (let x = 0; x < width; x++) {
    let highest = 0;
    for (const peak of peaks) {
      const distance = Math.abs(x - peak.x) / peak.spread;
      // Taking the highest peak instead of a sum leaves notches where two meet. One spread from
      // its middle a peak has half its height, whatever the sharpness.
      highest = Math.max(highest, peak.height / (1 + distance ** sharpness));
    }
    const rough = noise(x * 0.02 + seed, seed * 3) - 0.5;
    // Canvas y grows downwards. With height 1000, top 0.3 and rise 0.2, a peak of 1 reaches 300,
    // one of 0.5 only 400 and the summit 276, before the roughness.
    ridge[x] = height * (top + rise * (1 - highest) - rough * rise * 0.28);
  }
  // The buffer begins at the topmost point of the ridge to leave out empty sky. Its rows count
  // from here, so start returns in the depth and in putImageData.
  const start = Math.max(0, Math.floor(Math.min(...ridge)));
  const [far, near] = [parse(mist), parse(color)];
  const picture = surface(width, height);
  const rows = Math.min(height - start, Math.ceil(height * rise * 1.9));
  const image = picture.getContext('2d').createImageData(width, rows);
  for (let x = 0; x < width; x++) {
    const slope = ridge[Math.min(width - 1, x + 4)]! - ridge[Math.max(0, x - 4)]!;
    // Right of the sun, ground that falls to the right faces away and gets up to 0.1 darker,
    // ground that falls to the left as much lighter; on the other side it is reversed. The effect
    // passes through zero below the sun, so no seam appears.
    const towardsSun =
      Math.max(-1, Math.min(1, (x - sunX) / 90)) * Math.max(-1, Math.min(1, slope / 16)) * -0.1;
    for (let y = 0; y < rows; y++) {
      const depth = y + start - ridge[x]!;
      // Pixels less than one above the ridge go on: at a depth of -0.4 the alpha is 0.6, which
      // smooths the edge.
      if (depth < -1) continue;
      const i = (y * width + x) * 4;
      // Cracks run down the rock: noise that is stretched upright.
      const rock = noise(x * 0.05 + seed * 7, depth * 0.012 + seed);
      const crack = Math.abs(noise(x * 0.032 + seed, depth * 0.008 + 40) - 0.5) * 2;
      const light = (rock - 0.5) * 0.55 + towardsSun + (0.2 - crack) * 0.3 + Math.max(0, 0.16 - depth / 90);
      // For a rise of 200 pixels the mist begins 39 below the ridge and has swallowed the rock at
      // 260.
      const fog = smoothStep(0.15, 1, depth / (height * rise * 1.3));
      for (let c = 0; c < 3; c++) {
        // The added term lets dark colours respond too: a channel of 10 at light 0.3 becomes 22
        // instead of 13.
        const lit = near[c]! * (1 + light) + 30 * light;
        image.data[i + c] = lit + (far[c]! - lit) * fog;
      }
      // The last rows fade out, or the end of the buffer would show as a line.
      image.data[i + 3] = 255 * Math.min(1, depth + 1) * (1 - smoothStep(0.82, 1, y / rows));
    }
  }
  picture.getContext('2d').putImageData(image, 0, start);
  return picture;
}

/** Trees and rock that hide where a tower meets the mountain. */
function paintGrove(context: Context, x: number, y: number, height: number, color: string): void {
  const random = randomFrom(61);
  const bushes = Array.from({ length: 34 }, () => {
    const side = random() * 2 - 1;
    // The square lets bushes sink towards the sides, by up to 0.16 of the tower's height. Lower
    // ones are painted later and cover those behind.
    return { x: side * 0.5, y: 0.03 + side ** 2 * 0.16 + random() * 0.08, size: 0.06 + random() * 0.05 };
  }).sort((a, b) => a.y - b.y);
  for (const bush of bushes) {
    paintNeedles(context, x + bush.x * height, y + bush.y * height, bush.size * height, random, color);
  }
}

function paintBirds(context: Context, x: number, y: number, size: number): void {
  const random = randomFrom(23);
  context.fillStyle = 'rgba(52, 26, 44, 0.85)';
  for (let i = 0; i < 5; i++) {
    const span = size * (0.1 + random() * 0.09);
    const lift = 0.5 + random() * 0.7;
    scoped(context, () => {
      context.translate(
        x + (i * 0.42 - 0.9) * size + random() * 20,
        y - Math.abs(i - 2) * size * 0.16 + random() * 20,
      );
      context.rotate(-0.15);
      context.beginPath();
      context.moveTo(-span, -span * lift * 0.7);
      context.quadraticCurveTo(-span * 0.4, -span * 0.5, 0, 0);
      context.quadraticCurveTo(span * 0.5, -span * 0.6, span * 1.05, -span * lift * 0.5);
      context.quadraticCurveTo(span * 0.5, -span * 0.28, span * 0.1, span * 0.16);
      context.lineTo(span * 0.02, span * 0.5);
      context.lineTo(-span * 0.1, span * 0.14);
      context.quadraticCurveTo(-span * 0.45, -span * 0.22, -span, -span * lift * 0.7);
      context.fill();
    });
  }
}

/** A branch that reaches in from the right edge. */
function paintPine(context: Context, width: number, height: number): void {
  const random = randomFrom(77);
  scoped(context, () => {
    context.translate(width * 0.98, height * 0.42);
    // Points below are laid out for a width of 960. The width scales both axes, so the branch
    // keeps its shape in any format.
    const u = width / 960;
    context.scale(u, u);
    const branch = (points: readonly (readonly [number, number])[], thick: number): void => {
      context.strokeStyle = '#22131a';
      context.lineCap = 'round';
      for (let i = 1; i < points.length; i++) {
        // A stroke has one width, so each piece is stroked by itself. Six points and 24 give 24,
        // 20, 16, 12 and 8; round caps close the joints.
        context.lineWidth = thick * (1 - (i - 1) / points.length);
        context.beginPath();
        context.moveTo(...points[i - 1]!);
        context.lineTo(...points[i]!);
        context.stroke();
      }
    };
    branch(
      [
        [80, 60],
        [10, 26],
        [-50, 20],
        [-104, -6],
        [-160, 2],
        [-214, -20],
      ],
      24,
    );
    branch(
      [
        [-40, 18],
        [-84, 50],
        [-134, 58],
        [-170, 78],
      ],
      13,
    );
    branch(
      [
        [-90, 0],
        [-120, -40],
        [-160, -54],
      ],
      10,
    );
    branch(
      [
        [20, 30],
        [-10, -30],
        [-50, -62],
      ],
      13,
    );
    // Middle and size of each cushion, painted after the wood to cover it. They share one
    // generator, so a new entry changes the needles of those after it.
    const pads: [number, number, number][] = [
      [-214, -32, 64],
      [-156, -66, 60],
      [-120, -20, 56],
      [-172, 66, 62],
      [-100, 44, 56],
      [-52, -76, 74],
      [-10, -30, 66],
      [30, -84, 80],
      [-40, 14, 54],
      [40, 0, 80],
      [-236, 0, 44],
    ];
    for (const [x, y, size] of pads) paintNeedles(context, x, y, size, random);
  });
}

/** Tufts of needles in a flat cushion, light on top. */
function paintNeedles(
  context: Context,
  x: number,
  y: number,
  size: number,
  random: () => number,
  shade = '#0c2028',
): void {
  const tufts = Math.round(size * 0.9);
  const places = Array.from({ length: tufts }, () => {
    const angle = random() * Math.PI * 2;
    // Without the root the tufts would crowd in the middle, where a ring has less area.
    const distance = Math.sqrt(random());
    return [Math.cos(angle) * distance, Math.sin(angle) * distance * 0.36] as const;
  }).sort((a, b) => b[1] - a[1]);
  // The lowest come first, so the lighter upper tufts lie on top: light runs from 0.03 at the
  // bottom to 0.97.
  for (const [px, py] of places) {
    const light = 0.5 - py * 1.3;
    context.strokeStyle = mix(shade, '#5f8a5c', Math.max(0, Math.min(1, light * (0.6 + random() * 0.4))));
    context.lineWidth = 1.3;
    context.beginPath();
    for (let i = 0; i < 11; i++) {
      const angle = -Math.PI * (0.04 + (i / 10) * 0.92);
      const length = size * (0.17 + random() * 0.09);
      context.moveTo(x + px * size, y + py * size);
      context.lineTo(x + px * size + Math.cos(angle) * length, y + py * size + Math.sin(angle) * length);
    }
    context.stroke();
  }
}

function paintPetals(context: Context, width: number, height: number, color: string): void {
  const random = randomFrom(41);
  for (let i = 0; i < 46; i++) {
    // Squaring keeps near petals rarer: a draw of 0.5 gives 0.25 and a size of 5.75. Blur needs a
    // draw above 0.71.
    const near = random() ** 2;
    const size = 3 + near * 11;
    scoped(context, () => {
      context.translate(random() * width, height * (0.1 + random() * 0.85));
      context.rotate(random() * Math.PI * 2);
      context.globalAlpha = 0.9 - near * 0.35;
      if (near > 0.5) context.filter = `blur(${near * 2}px)`;
      context.fillStyle = linear(context, [-size, 0, size, 0], { 0: mix(color, '#ffffff', 0.55), 1: color });
      context.beginPath();
      context.moveTo(-size, 0);
      context.quadraticCurveTo(-size * 0.2, -size * 0.8, size, 0);
      context.quadraticCurveTo(-size * 0.1, size * 0.5, -size, 0);
      context.fill();
    });
  }
}

/** A single cloud on a clear ground. */
export function paintCloudlet(context: Context, width: number, height: number): void {
  const random = randomFrom(17);
  for (let i = 0; i < 26; i++) {
    const side = random() * 2 - 1;
    const size = height * (0.16 + (1 - Math.abs(side)) * 0.2);
    // Taking the size off the reach keeps puffs inside: in 400 by 200 with side 1, the size is 32,
    // x is 368 and the rim ends at 400.
    const x = width / 2 + side * (width / 2 - size);
    const y = height * 0.62 - (1 - side ** 2) * height * 0.16 * random();
    context.fillStyle = radial(context, x, y - size * 0.3, size, {
      0: 'rgba(255, 255, 255, 0.72)',
      0.6: 'rgba(238, 240, 246, 0.4)',
      1: 'rgba(214, 222, 236, 0)',
    });
    context.beginPath();
    context.arc(x, y, size, 0, Math.PI * 2);
    context.fill();
  }
}
