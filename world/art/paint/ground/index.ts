/*
 * Paints any rectangle of a map in layers: soil, flagstones, inlays, litter, and last the standing
 * things from back to front. Soil is computed pixel by pixel in picture coordinates; after it the
 * context is moved to map coordinates for the other layers. Noise and random numbers are taken
 * from map places, grid cells or running numbers, not from the picture, so two neighbouring
 * pictures agree on what crosses their border. Landmarks are drawn once and kept by key, then
 * placed wherever they touch the view.
 */
import { cell, type MapPlan } from '../../../maps/plan';
import type { MapTheme } from '../../../tables/content/regions';
import { alpha, mix, parse } from '../basics/color';
import { layeredNoise, type Noise, randomFrom, smoothNoise, smoothStep } from '../basics/noise';
import { type Canvas, type Context, scoped, surface } from '../basics/surface';
import { house } from './house';
import { paintAvenue, paintGreatInlay, paintLotusInlay } from './inlays';
import type { Landmark } from './landmark';
import { litterPainters } from './litter';
import { pond } from './pond';
import { rocks } from './rocks';
import { type Look, looks } from './themes';
import { tree } from './trees';

/** Obstacles stand in blocks of eight cells with free lanes between them. */
const block = 8;
/**
 * In cells from the start of a block: a lane takes cells 0 to 2, whose middle is 1.5.
 */
const laneMiddle = 1.5;

interface GroundOptions extends MapPlan {
  /** Upper left corner of the picture on the map, in points. */
  left: number;
  top: number;
  /** Points of the picture for each point of the map. */
  scale: number;
}

/** A part of a map. All is placed by map coordinates, so that neighbouring parts join. */
export function paintGround(context: Context, width: number, height: number, options: GroundOptions): void {
  const { theme, id, left, top, scale } = options;
  const look = looks[theme];
  const noise = layeredNoise(smoothNoise(id), 4);
  // Must come before the transform, because it writes whole pixels from the picture's corner. The
  // context is expected without a transform and keeps the map's one afterwards.
  paintEarth(context, width, height, options, look, noise);
  context.scale(scale, scale);
  context.translate(-left, -top);
  // The picture's edges in map points: with left 1000, width 512 and scale 0.5, right is 1000 +
  // 1024 = 2024.
  const view = { left, top, right: left + width / scale, bottom: top + height / scale };
  if (look.paved) {
    paintSlabs(context, look.paved, view, noise);
    // Inlays need an almost closed pavement around them; themes with scattered slabs go without.
    if (look.paved.share > 0.9) paintInlays(context, options, look, view);
  }
  // Strongly reduced pictures skip the litter.
  if (scale > 0.3) paintLitter(context, look, view, noise);
  for (const { picture, x, y } of placed(options, look, view)) context.drawImage(picture, x, y);
}

interface View {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/**
 * Soil in soft patches with trodden ways. Computed at half the size, as it has no hard edges, and one step
 * beyond the picture, so that neighbouring pictures are smoothed alike.
 */
function paintEarth(
  context: Context,
  width: number,
  height: number,
  { left, top, scale }: GroundOptions,
  look: Look,
  noise: Noise,
): void {
  // At a scale of 0.3 or less each pixel is computed singly, since a step of two would span too
  // much of the map.
  const step = scale > 0.3 ? 2 : 1;
  const [columns, rows] = [Math.ceil(width / step) + 2, Math.ceil(height / step) + 2];
  const picture = surface(columns, rows);
  const image = picture.getContext('2d').createImageData(columns, rows);
  const [first, second, third] = look.ground.map(parse);
  const path = look.path ? parse(look.path) : undefined;
  for (let row = 0, i = 0; row < rows; row++) {
    // Row 1 is the picture's upper edge and row 0 the extra one before it. With step 2 and scale
    // 0.5, row 3 lies 2 * 2 / 0.5 = 8 points below the top.
    const y = top + ((row - 1) * step) / scale;
    for (let column = 0; column < columns; column++, i += 4) {
      const x = left + ((column - 1) * step) / scale;
      const wide = noise(x / 420, y / 280);
      const near = noise(x / 74 + 9, y / 50 + 5);
      const fine = noise(x / 9, y / 7);
      const patch = smoothStep(0.36, 0.64, wide);
      const spot = smoothStep(0.52, 0.72, near) * 0.75;
      // Fine and wide noise of 0.5 each give 0.86 + 0.14 + 0 = 1, the unchanged colour. Values
      // that pass 255 are clamped by the image data.
      const light = 0.86 + fine * 0.28 + (wide - 0.5) * 0.16;
      const trodden = path ? pathAt(x, y, wide, near) : 0;
      for (let c = 0; c < 3; c++) {
        // Three layers in turn: the second colour in wide patches over the first, the third in
        // spots over both, and the trodden way over everything.
        const soil = first![c]! + (second![c]! - first![c]!) * patch;
        const earthy = soil + (third![c]! - soil) * spot;
        const mixed = path ? earthy + (path[c]! * (0.94 + near * 0.12) - earthy) * trodden : earthy;
        image.data[i + c] = mixed * light;
      }
      image.data[i + 3] = 255;
    }
  }
  picture.getContext('2d').putImageData(image, 0, 0);
  // Shifted back by one step, so that the extra row and column fall outside and pixel 1 meets the
  // picture's corner. Drawing it enlarged smooths the coarse pixels.
  context.drawImage(picture, -step, -step, columns * step, rows * step);
}

/** How much of the way at a place is left of grass, 0 to 1. Ways follow every other lane and wind a little. */
function pathAt(x: number, y: number, wide: number, near: number): number {
  const shift = (wide - 0.5) * 2.6;
  // Gives the signed distance in cells to the nearest lane of every other block. Ways repeat every
  // 16 cells: on the lane |0 - 8| - 8 = 0, one cell beside it |1 - 8| - 8 = -1, and halfway
  // between two ways -8. Adding 16 first keeps the remainder from going negative for places a
  // little outside the map.
  const across = Math.abs(((x / cell.width - laneMiddle + shift + 2 * block) % (2 * block)) - block) - block;
  const down =
    Math.abs(((y / cell.height - laneMiddle + shift * 1.4 + 2 * block) % (2 * block)) - block) - block;
  const distance = Math.min(Math.abs(across), Math.abs(down));
  // With near at 0.5, the way is bare up to 0.55 cells from its middle and gone at 1.2; other
  // values of near fray the edge.
  return 1 - smoothStep(0.55, 1.2, distance + (near - 0.5) * 1.1);
}

/** A lotus at every other crossing; in the middle, where it is open, the great disc on its avenue. */
function paintInlays(
  context: Context,
  { columns, rows, obstacles }: GroundOptions,
  look: Look,
  view: View,
): void {
  // Reach is taken the same in all directions, so a flattened inlay may pass without being
  // visible, but none that shows is dropped.
  const seen = (x: number, y: number, reach: number): boolean =>
    x + reach > view.left && x - reach < view.right && y + reach > view.top && y - reach < view.bottom;
  const [middleX, middleY] = [(columns / 2) * cell.width, (rows / 2) * cell.height];
  // Counted from the obstacle's middle in cells. Avenue and disc appear together or not at all.
  const open = !obstacles.some((it) => Math.abs(it.x - columns / 2) < 5 && Math.abs(it.y - rows / 2) < 8);
  const avenue = 9.5 * cell.height;
  // The 90 covers the lotus at either end: its radius of 124 is flattened to about 83.
  if (open && seen(middleX, middleY, avenue + 90)) {
    paintAvenue(context, look, middleX, middleY - avenue, middleY + avenue, 2 * cell.width);
    for (const end of [-avenue, avenue]) paintLotusInlay(context, look, middleX, middleY + end, 124);
  }
  // Crossings whose block would reach the map's far edge are left out: with 40 rows, rows 0 to 3
  // remain.
  for (let row = 0; (row + 1) * block < rows; row++) {
    for (let column = 0; (column + 1) * block < columns; column++) {
      const x = (column * block + laneMiddle) * cell.width;
      const y = (row * block + laneMiddle) * cell.height;
      // Height counts one and a half times, which undoes the flattening to two thirds, so the
      // square kept free of small lotuses is round on the ground.
      const inSquare = open && Math.hypot(x - middleX, (y - middleY) * 1.5) < 400;
      if ((row + column) % 2 && !inSquare && seen(x, y, 90)) paintLotusInlay(context, look, x, y, 88);
    }
  }
  // Comes last, as it lies on top of the avenue.
  if (open && seen(middleX, middleY, 260)) paintGreatInlay(context, look, middleX, middleY, 250);
}

/** Flagstones, a darker band of them along every lane. */
function paintSlabs(
  context: Context,
  { color, share }: NonNullable<Look['paved']>,
  view: View,
  noise: Noise,
): void {
  const [width, height] = [cell.width, cell.height];
  for (let row = Math.floor(view.top / height) - 1; row * height < view.bottom; row++) {
    for (let column = Math.floor(view.left / width) - 1; column * width < view.right; column++) {
      // The stone's own place is the seed, so it looks the same in each picture that shows it. The
      // order of the random calls belongs to this: one more or one less changes the stones.
      const random = randomFrom(row * 7919 + column * 104_729 + 5);
      random();
      const worn = noise((column * width) / 300, (row * height) / 200);
      // Noise shifts the chance of a stone: a share of 0.6 with worn at 0.7 gives 0.7. Gaps
      // therefore gather in patches instead of spreading evenly.
      if (random() > share + (worn - 0.5) * 0.5) continue;
      // Index 3 is the first line of cells beside a lane, in either direction.
      const kerb = mod(column, block) === 3 || mod(row, block) === 3 ? 0.2 : 0;
      const [x, y] = [column * width, row * height];
      // Some stones are cut in two or four.
      const cut = random();
      const parts = cut < 0.34 ? [2, 1] : cut < 0.6 ? [1, 2] : cut < 0.74 ? [2, 2] : [1, 1];
      for (let i = 0; i < parts[0]!; i++) {
        for (let j = 0; j < parts[1]!; j++) {
          const [w, h] = [width / parts[0]!, height / parts[1]!];
          // The sign picks the partner colour below: with random and worn at 0.5, a kerb stone
          // gets -0.2 and is mixed 0.2 towards dark brown.
          const tint = (random() - 0.5) * 0.13 + (worn - 0.5) * 0.3 - kerb;
          paintSlab(
            context,
            x + i * w,
            y + j * h,
            w,
            h,
            tint > 0 ? mix(color, '#ffffff', tint) : mix(color, '#2c1c14', -tint),
          );
        }
      }
    }
  }
}

function paintSlab(
  context: Context,
  x: number,
  y: number,
  width: number,
  height: number,
  color: string,
): void {
  context.fillStyle = alpha(color, 0.84);
  context.beginPath();
  // The inset leaves a joint of 1.6 points between neighbours, where the soil shows.
  context.roundRect(x + 0.8, y + 0.8, width - 1.6, height - 1.6, 3);
  context.fill();
  context.fillStyle = 'rgba(255, 250, 230, 0.16)';
  context.fillRect(x + 2, y + 1, width - 4, 1.2);
  context.fillStyle = 'rgba(30, 20, 16, 0.2)';
  context.fillRect(x + 2, y + height - 2.2, width - 4, 1.2);
}

/**
 * The remainder keeps the sign of the value, and columns left of the map are negative: -1 % 8 is
 * -1, but this gives 7.
 */
const mod = (value: number, divisor: number): number => ((value % divisor) + divisor) % divisor;

function paintLitter(context: Context, look: Look, view: View, noise: Noise): void {
  const [width, height] = [54, 38];
  // Starts early and ends late, so that a piece whose anchor lies outside the view can still reach
  // into it.
  for (let row = Math.floor(view.top / height) - 2; row * height < view.bottom + 60; row++) {
    for (let column = Math.floor(view.left / width) - 2; column * width < view.right + 80; column++) {
      const random = randomFrom(row * 15_731 + column * 789_221 + 1_376_312_589);
      random();
      const [x, y] = [(column + random()) * width, (row + random()) * height];
      // A theme needs at least one kind of litter, or there is nothing to pick here.
      const kind = look.litter[Math.floor(random() * look.litter.length)]!;
      const wanted = noise(x / 120 + 40, y / 80);
      // Must use the same noise places as the soil, or the litter would keep clear of a way that
      // runs elsewhere.
      const trodden = look.path ? pathAt(x, y, noise(x / 420, y / 280), noise(x / 74 + 9, y / 50 + 5)) : 0;
      if (wanted < 0.5 || trodden > 0.4) continue;
      scoped(context, () => {
        context.translate(x, y);
        // The painter goes on with the same random sequence, so its shapes are fixed by the grid
        // cell too.
        litterPainters[kind](context, look, random);
      });
    }
  }
}

interface Placed {
  picture: Canvas;
  x: number;
  y: number;
  /**
   * Where the thing stands on the map, not where its picture ends; the order of painting follows
   * it.
   */
  foot: number;
}

/** Landmarks are dear to draw and alike: a worker keeps those of the map it draws. */
const kept = new Map<string, Landmark>();

/**
 * The key has to name everything that make depends on, since a hit returns the earlier picture
 * whatever make would draw. When full, the whole store is emptied; things already placed hold
 * their own pictures and are not affected.
 */
function keep(key: string, make: () => Landmark): Landmark {
  let found = kept.get(key);
  if (!found) {
    if (kept.size > 160) kept.clear();
    kept.set(key, (found = make()));
  }
  return found;
}

const treeSizes = [118, 136, 152];

/** One of a few trees of the theme, large by `size` and otherwise told apart by `variant`. */
function treeOf(theme: MapTheme, size: number, variant: number): Landmark {
  // Size may be any whole number from 0 up: 4 % 3 = 1 gives 136. With two variants, a theme gets
  // by with six tree pictures.
  const height = treeSizes[size % treeSizes.length]!;
  const kind = variant % 2;
  return keep(`${theme} tree ${height} ${kind}`, () => tree(looks[theme], height, height + kind * 7));
}

/** What touches the view, from back to front. */
function placed(options: GroundOptions, look: Look, view: View): Placed[] {
  const { theme, id, columns, rows, obstacles } = options;
  const things: Placed[] = [];
  const put = (thing: Landmark, x: number, y: number): void => {
    const [left, top] = [x - thing.x, y - thing.y];
    const { width, height } = thing.picture;
    // Drops what lies wholly outside the view. The landmark has been made by then, so it is in the
    // store either way.
    if (left > view.right || top > view.bottom || left + width < view.left || top + height < view.top) return;
    things.push({ picture: thing.picture, x: left, y: top, foot: y });
  };

  for (const { kind, x, y, halfWidth, halfHeight } of obstacles) {
    const [middleX, middleY] = [(x + 0.5) * cell.width, (y + 0.5) * cell.height];
    // A half width of 1 means one cell on each side of the middle one, so 3 cells in all.
    const [width, depth] = [(2 * halfWidth + 1) * cell.width, (2 * halfHeight + 1) * cell.height];
    const variant = (x * 31 + y * 17 + id) % 3;
    const key = `${theme} ${kind} ${halfWidth} ${halfHeight} ${variant}`;
    if (kind === 'tree') {
      const random = randomFrom(x * 97 + y * 13 + 3);
      const count = 2 + halfWidth + halfHeight;
      for (let i = 0; i < count; i++) {
        const angle = (i / count) * Math.PI * 2 + random();
        // The first tree stands in the middle and the others around it on an ellipse.
        const reach = i === 0 ? 0 : 0.62;
        put(
          treeOf(theme, i + variant, i),
          middleX + Math.cos(angle) * reach * width * 0.36,
          middleY + Math.sin(angle) * reach * depth * 0.4 + depth * 0.14,
        );
      }
    } else {
      const make = { house, rock: rocks, pond }[kind];
      // The seed is built from variant and half width, both part of the key, so equal keys stand
      // for equal pictures.
      put(
        keep(key, () => make(look, width, depth, variant * 7 + halfWidth + 2)),
        middleX,
        middleY,
      );
    }
  }

  // A belt of trees and rocks closes the map.
  const [mapWidth, mapHeight] = [columns * cell.width, rows * cell.height];
  // The running number settles shift, size and kind: 4, 9, 14 and so on are rocks, the rest trees.
  // The callers offset it for each line, so that neighbouring lines do not repeat side by side.
  const belt = (x: number, y: number, i: number): void => {
    const random = randomFrom(i * 7 + 3);
    random();
    const [px, py] = [x + (random() - 0.5) * 30, y + (random() - 0.5) * 24];
    const rock = (): Landmark => keep(`${theme} edge rock`, () => rocks(look, 150, 84, 5));
    put(i % 5 === 4 ? rock() : treeOf(theme, i, i), px, py);
  };
  for (let x = 0, i = 0; x <= mapWidth; x += 74, i++) {
    belt(x, 34, i);
    belt(x + 30, 76, i + 2);
    belt(x, mapHeight - 8, i + 1);
    belt(x + 34, mapHeight - 44, i + 3);
  }
  for (let y = 90, i = 0; y < mapHeight; y += 52, i++) {
    belt(26, y, i);
    belt(92, y + 20, i + 1);
    belt(mapWidth - 26, y, i + 2);
    belt(mapWidth - 92, y + 20, i + 3);
  }
  // Smaller y is further back and is painted first. Sorting keeps equal feet in the order they
  // were added, so overlaps come out alike in neighbouring pictures.
  return things.sort((a, b) => a.foot - b.foot);
}
