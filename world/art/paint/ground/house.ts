/*
 * Paints a front-view hall into a landmark picture, from the ground up: shadow, terrace, wall with
 * bays and pillars, roof, ridge, lanterns. Later layers cover the edges of earlier ones, so the
 * order of the steps matters. Heights hang together in a chain: front sets the top of the wall,
 * that sets the eaves, and the eaves with the roof depth set the ridge. Across, the parts are
 * measured from x = 0 in the middle. The seed only moves the lanterns.
 */
import { alpha, mix } from '../basics/color';
import { randomFrom } from '../basics/noise';
import { linear, radial, scoped } from '../basics/surface';
import { type Landmark, landmark, shadow } from './landmark';
import type { Look } from './themes';

/** A hall under a curved roof, seen from the front and above. */
export function house(look: Look, width: number, depth: number, seed: number): Landmark {
  const random = randomFrom(seed);
  const [shade, light] = look.roof;
  const wall = 58;
  const roofDepth = depth * 0.92;
  return landmark(width * 1.2, depth / 2 + wall + 30, depth * 0.5, (context) => {
    const front = depth / 2 - 6;
    const half = width * 0.44;
    shadow(context, 14, front - depth * 0.2, width * 0.66, 0.42, 0.5);
    // Steps and terrace
    context.fillStyle = mix(look.rock[1], '#000000', 0.2);
    context.fillRect(-half - 14, front - 18, half * 2 + 28, 22);
    context.fillStyle = look.rock[2];
    context.fillRect(-half - 14, front - 22, half * 2 + 28, 8);
    // Front wall between red pillars
    const top = front - 20 - wall;
    context.fillStyle = linear(context, [0, top, 0, front - 20], {
      0: mix(look.wall, '#000000', 0.62),
      0.5: look.wall,
      1: mix(look.wall, '#000000', 0.2),
    });
    context.fillRect(-half, top, half * 2, wall);
    // A width of 300 gives round(4.84) = 5 bays; narrow halls still get three, so that the door
    // has a window on either side.
    const bays = Math.max(3, Math.round(width / 62));
    for (let i = 0; i < bays; i++) {
      const left = -half + (i / bays) * half * 2;
      const room = (half * 2) / bays;
      // With 5 bays the door is number 2, exactly in the middle; with 4 it is also number 2, just
      // right of the middle.
      const door = i === Math.floor(bays / 2);
      context.fillStyle = door
        ? linear(context, [0, top, 0, front], { 0: '#2a120c', 1: '#5c2414' })
        : linear(context, [0, top + 12, 0, top + wall * 0.7], { 0: '#fff0bc', 1: '#e89a48' });
      // A door is 44 high and reaches the foot of the wall (14 + 44 = 58), while a window stops
      // after 29. The frame and the middle bar below repeat these measures and must change with
      // them.
      context.fillRect(left + room * 0.2, top + 14, room * 0.6, door ? wall - 14 : wall * 0.5);
      context.strokeStyle = 'rgba(70, 26, 14, 0.85)';
      context.lineWidth = 1.4;
      context.strokeRect(left + room * 0.2, top + 14, room * 0.6, door ? wall - 14 : wall * 0.5);
      context.beginPath();
      context.moveTo(left + room * 0.5, top + 14);
      context.lineTo(left + room * 0.5, top + (door ? wall : wall * 0.5 + 14));
      context.stroke();
    }
    // One pillar more than bays, as both ends get one. They come after the bays and stand on the
    // borders between them.
    for (let i = 0; i <= bays; i++) {
      const x = -half + (i / bays) * half * 2;
      context.fillStyle = linear(context, [x - 5, 0, x + 5, 0], {
        0: '#d86a48',
        0.5: '#a02c1a',
        1: '#58140c',
      });
      context.fillRect(x - 4, top, 8, wall);
    }
    // Roof: two slopes meet at the ridge, the corners rise.
    const eaves = top + 12;
    // For a depth of 100 the roof depth is 92, and the ridge lies about 75 above the eaves.
    const ridge = eaves - roofDepth * 0.82;
    const wide = half + 30;
    const short = half * 0.74;
    // Only lays the path, because the outline is needed twice: once to fill it and once to clip
    // the tiles to it.
    const slope = (): void => {
      context.beginPath();
      context.moveTo(-wide - 6, eaves - 13);
      context.quadraticCurveTo(-wide * 0.8, eaves + 2, 0, eaves + 5);
      context.quadraticCurveTo(wide * 0.8, eaves + 2, wide + 6, eaves - 13);
      context.quadraticCurveTo(short + 14, eaves - roofDepth * 0.3, short, ridge);
      context.lineTo(-short, ridge);
      context.quadraticCurveTo(-short - 14, eaves - roofDepth * 0.3, -wide - 6, eaves - 13);
      context.closePath();
    };
    slope();
    context.fillStyle = linear(context, [0, ridge, 0, eaves + 5], {
      0: light,
      0.35: mix(light, shade, 0.45),
      1: shade,
    });
    context.fill();
    // A clip can only be widened again by restoring, so the tile lines stay inside this scope;
    // otherwise ridge and lanterns would be cut off at the roof's edge.
    scoped(context, () => {
      slope();
      context.clip();
      const tiles = Math.round(width / 9);
      // Runs evenly to both sides of the middle. Odd lines are dark, wide grooves and even ones
      // light, narrow ridges; for negative odd numbers the remainder is -1, which still counts as
      // true.
      for (let i = -tiles; i <= tiles; i++) {
        const share = i / tiles;
        context.strokeStyle =
          i % 2 ? alpha(mix(shade, '#000000', 0.6), 0.6) : alpha(mix(light, '#ffffff', 0.4), 0.4);
        context.lineWidth = i % 2 ? 2 : 1.4;
        context.beginPath();
        context.moveTo(share * short, ridge);
        // Bends at the same height as the roof's side edges, so the lines fan out from the short
        // ridge to the wide eaves. They end slightly below the eaves, and the clip trims them.
        context.quadraticCurveTo(
          share * (short + 12),
          eaves - roofDepth * 0.3,
          share * (wide + 8),
          eaves + 6,
        );
        context.stroke();
      }
      // Rows 1 to 6 divide the slope into seven; ridge and eaves themselves get no line.
      for (let row = 1; row < 7; row++) {
        context.strokeStyle = alpha(mix(shade, '#000000', 0.6), 0.25);
        context.lineWidth = 1;
        const y = ridge + ((eaves - ridge) * row) / 7;
        context.beginPath();
        context.moveTo(-wide, y);
        context.lineTo(wide, y);
        context.stroke();
      }
    });
    const gold = linear(context, [0, ridge - 8, 0, ridge + 4], {
      0: '#fff0bc',
      0.5: '#d8a850',
      1: '#7c4c1c',
    });
    context.fillStyle = gold;
    context.beginPath();
    context.roundRect(-short - 8, ridge - 7, short * 2 + 16, 10, 4);
    context.fill();
    // The ornaments still fill with gold, as only the stroke style changes in this loop. Their
    // tips rise above the start of the gradient and take its first colour.
    for (const side of [-1, 1]) {
      context.beginPath();
      context.moveTo(side * (short - 2), ridge - 4);
      context.quadraticCurveTo(side * (short + 16), ridge - 8, side * (short + 14), ridge - 22);
      context.quadraticCurveTo(side * (short + 2), ridge - 18, side * (short - 10), ridge - 4);
      context.fill();
      context.strokeStyle = '#c8964a';
      context.lineWidth = 4;
      context.beginPath();
      context.moveTo(side * short, ridge);
      context.quadraticCurveTo(side * (short + 14), eaves - roofDepth * 0.3, side * (wide + 6), eaves - 13);
      context.stroke();
    }
    // Lanterns
    for (const side of [-1, 1]) {
      // Each side draws its own random number, so the lanterns hang at 0.42 to 0.47 of the half
      // width and not quite evenly.
      const x = side * half * (0.42 + random() * 0.05);
      // The scope keeps the glow on this lantern; a shadow setting would otherwise stay for
      // whatever is drawn next.
      scoped(context, () => {
        context.shadowColor = '#ff8a3a';
        context.shadowBlur = 12;
        context.fillStyle = radial(context, x - 1, eaves + 15, 10, {
          0: '#ffe0a0',
          0.6: '#f0502c',
          1: '#a01c10',
        });
        context.beginPath();
        context.ellipse(x, eaves + 16, 7, 9, 0, 0, Math.PI * 2);
        context.fill();
      });
    }
  });
}
