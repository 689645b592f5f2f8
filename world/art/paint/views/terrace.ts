/*
 * Paints a round stone platform seen at a slant, centred on the middle of its top. The side wall
 * with its shadow and seams comes first, in plain coordinates. Then the vertical axis is squashed,
 * and the top with its rings is drawn as true circles over the wall's upper edge.
 */
import { trigramRing } from '../basics/shapes';
import { type Context, linear, radial, scoped } from '../basics/surface';

/** Where a hero can stand: carved stone, worn by the feet of many. */
export function paintTerrace(context: Context, x: number, y: number, radius: number): void {
  const flat = 0.26;
  const drop = radius * 0.2;
  scoped(context, () => {
    context.translate(x, y);
    context.save();
    context.shadowColor = 'rgba(10, 30, 40, 0.6)';
    context.shadowBlur = 40;
    context.shadowOffsetY = 24;
    context.fillStyle = linear(context, [-radius, 0, radius, 0], {
      0: '#3a4a52',
      0.35: '#8fa39e',
      0.6: '#5c706e',
      1: '#22323a',
    });
    context.beginPath();
    context.ellipse(0, 0, radius, radius * flat, 0, 0, Math.PI);
    context.lineTo(-radius * 0.86, drop);
    // Runs backwards from the left through the front to the right, so that the lower rim bulges
    // downwards like the upper one.
    context.ellipse(0, drop, radius * 0.86, radius * flat * 0.86, 0, Math.PI, 0, true);
    context.lineTo(radius, 0);
    context.fill();
    context.restore();
    context.strokeStyle = 'rgba(20, 34, 40, 0.45)';
    context.lineWidth = 2;
    context.beginPath();
    for (let i = 1; i < 16; i++) {
      const angle = (i / 16) * Math.PI;
      context.moveTo(Math.cos(angle) * radius, Math.sin(angle) * radius * flat);
      context.lineTo(Math.cos(angle) * radius * 0.86, drop + Math.sin(angle) * radius * flat * 0.86);
    }
    context.stroke();
    // Must follow the wall, which has the flattening in its own numbers already. Line widths
    // shrink as well, so rings look thinner at front and back.
    context.scale(1, flat);
    context.fillStyle = radial(context, 0, 0, radius, {
      0: '#f3efd8',
      0.5: '#c3cbb8',
      0.86: '#93a59c',
      1: '#d9dfca',
    });
    context.beginPath();
    context.arc(0, 0, radius, 0, Math.PI * 2);
    context.fill();
    context.strokeStyle = 'rgba(64, 84, 80, 0.55)';
    for (const [share, line] of [
      [0.95, 4],
      [0.88, 2],
      [0.6, 3],
      [0.56, 2],
      [0.2, 3],
    ] as const) {
      context.lineWidth = line;
      context.beginPath();
      context.arc(0, 0, radius * share, 0, Math.PI * 2);
      context.stroke();
    }
    context.fillStyle = 'rgba(58, 78, 76, 0.7)';
    trigramRing(context, radius, { distance: 0.66, half: 0.13, thick: 0.034 });
  });
}

/** A round block of stone to stand on. */
export function paintPedestal(context: Context, width: number, height: number): void {
  // The radius leaves 0.04 of the width free on each side. Stone reaches about 0.42 radii below
  // the middle: 39 pixels for a width of 200.
  paintTerrace(context, width / 2, height * 0.4, width * 0.46);
}
