import { type Context, linear, radial, scoped } from '../basics/surface';

/** A shadow on the ground. */
export function paintGroundShadow(context: Context, width: number, height: number): void {
  scoped(context, () => {
    context.translate(width / 2, height / 2);
    context.scale(1, height / width);
    context.fillStyle = radial(context, 0, 0, width / 2, {
      0: 'rgba(0, 0, 0, 0.55)',
      0.6: 'rgba(0, 0, 0, 0.32)',
      1: 'rgba(0, 0, 0, 0)',
    });
    context.fillRect(-width / 2, -width / 2, width, width);
  });
}

/** Red light from all edges: the hero is about to fall. */
export function paintAlarm(context: Context, width: number, height: number): void {
  for (const [box, reach] of [
    [[0, 0, width * 0.2, 0], 0.2],
    [[width, 0, width * 0.8, 0], 0.2],
    [[0, 0, 0, height * 0.12], 0.12],
    [[0, height, 0, height * 0.88], 0.12],
  ] as const) {
    context.fillStyle = linear(context, box, {
      0: `rgba(220, 24, 10, ${0.4 + reach})`,
      1: 'rgba(220, 24, 10, 0)',
    });
    context.fillRect(0, 0, width, height);
  }
}
