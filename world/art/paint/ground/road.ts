/*
 * Paints the backdrop of a road: the ground first, then one track for each lane, then houses,
 * trees, rocks and ponds on top. `paintRoad` changes to road units once the ground is done, so
 * tracks and landmarks share their coordinates with `lanes`. `alongside` decides what stands where
 * and returns a list sorted by depth, which is drawn just as it comes.
 */
import type { MapTheme } from '../../../tables/content/regions';
import { alpha, mix } from '../basics/color';
import { randomFrom, smoothNoise } from '../basics/noise';
import { type Context, scoped } from '../basics/surface';
import { house } from './house';
import { paintGround } from './index';
import type { Landmark } from './landmark';
import { pond } from './pond';
import { rocks } from './rocks';
import { looks } from './themes';
import { tree } from './trees';

interface RoadOptions {
  theme: MapTheme;
  /** Where wheels touch the ground, from the top of the road. */
  lanes: readonly number[];
  /** Points of the picture for each point of the road. */
  scale: number;
}

const above = 44;
const below = 18;
const step = 12;
/** Behind the first lane, and before the last one. */
const verge = { behind: 92, before: 96 } as const;

/** A country road from left to right with a track for each lane, a village at either end and trees along it. */
export function paintRoad(context: Context, width: number, height: number, options: RoadOptions): void {
  const { theme, lanes, scale } = options;
  const ground = { id: 7, theme, columns: 400, rows: 400, obstacles: [], left: 5000, top: 5000, scale };
  // The ground gets the size in picture points and `scale` as an option, so it is painted before
  // the context itself is scaled.
  scoped(context, () => paintGround(context, width, height, ground));
  const [roadWidth, roadHeight] = [width / scale, height / scale];
  context.scale(scale, scale);
  // Paved themes have no `path`, hence the fallback soil.
  for (const lane of lanes) paintTrack(context, looks[theme].path ?? '#b99a66', lane, roadWidth);
  for (const { thing, x, y } of alongside(options, roadWidth, roadHeight))
    context.drawImage(thing.picture, x - thing.x, y - thing.y);
}

function paintTrack(context: Context, soil: string, lane: number, width: number): void {
  const noise = smoothNoise(lane);
  // Strays from `y` by 18 times the distance of the noise from 0.5: a noise of 0.75 moves the edge
  // 4.5 down.
  const edge = (x: number, y: number, seed: number): number => y + (noise(x / 46, seed) - 0.5) * 18;
  for (const [grow, color] of [
    [5, alpha(mix(soil, '#3c5a28', 0.5), 0.45)],
    [0, soil],
  ] as const) {
    context.fillStyle = color;
    context.beginPath();
    // The top edge runs to the right and the bottom edge back to the left, which makes one closed
    // shape. Different seeds, 3 and 9, let the two edges wander independently.
    for (let x = 0; x <= width + step; x += step) context.lineTo(x, edge(x, lane - above - grow, 3));
    for (let x = width + step; x >= 0; x -= step) context.lineTo(x, edge(x, lane + below + grow, 9));
    context.fill();
  }
  const random = randomFrom(lane);
  for (let x = 0; x < width; x += 7) {
    // Keeps pebbles 12 inside both unwarped edges: from `lane - 32` to `lane + 6`.
    const [y, size] = [lane - above + 12 + random() * (above + below - 24), 1.5 + random() * 3];
    context.fillStyle = alpha(random() < 0.5 ? '#fff0cc' : '#5a3c20', 0.16);
    context.beginPath();
    context.ellipse(x + random() * 7, y, size * 1.6, size, 0, 0, Math.PI * 2);
    context.fill();
  }
  context.lineWidth = 4;
  // Both ruts use seed 21, so they sway together and stay 22 apart, with only 0.4 of the sway of
  // the edges.
  for (const rut of [-24, -2]) {
    context.strokeStyle = alpha(mix(soil, '#3a2414', 0.5), 0.5);
    context.beginPath();
    for (let x = 0; x <= width + step; x += step)
      context.lineTo(x, edge(x, lane + rut, 21) * 0.4 + (lane + rut) * 0.6);
    context.stroke();
  }
}

interface Placed {
  thing: Landmark;
  x: number;
  y: number;
}

/** From behind to before, so that what is nearer covers what is farther. */
function alongside({ theme, lanes }: RoadOptions, width: number, height: number): Placed[] {
  const look = looks[theme];
  const random = randomFrom(29);
  const between = (low: number, high: number): number => low + random() * (high - low);
  const things: Placed[] = [];
  // Needs at least one lane, and the topmost one first; the front row takes the largest lane
  // whatever the order.
  const back = lanes[0]! - verge.behind;
  const front = Math.max(...lanes) + verge.before;
  for (let x = 40; x < width; x += between(90, 190)) {
    const isEnd = x < 420 || x > width - 420;
    const kind = random();
    const thing =
      isEnd && kind < 0.5
        ? house(look, 190, 110, Math.round(x))
        : kind < 0.8
          ? tree(look, between(110, 150), Math.round(x))
          : rocks(look, 100, 60, Math.round(x));
    things.push({ thing, x, y: between(back - 50, back) });
  }
  // With the last lane at 300, `front` is 396 and the front row starts at 440, so a picture no
  // higher than that gets none.
  const isDeep = front + 44 < height;
  for (let x = 70; isDeep && x < width; x += between(250, 330)) {
    const kind = random();
    const thing =
      kind < 0.25
        ? pond(look, 230, 100, Math.round(x))
        : kind < 0.8
          ? tree(look, between(100, 130), Math.round(x))
          : rocks(look, 110, 60, Math.round(x));
    // Crowns must not reach into the last lane: carts are drawn over the picture.
    things.push({ thing, x, y: between(front + 44, height + 10) });
  }
  return things.sort((one, other) => one.y - other.y);
}
