/*
 * Paints a pond as layers inside one landmark picture, with the middle of the water at the origin.
 * A single set of random shore distances shapes the damp edge, the stone rim and the water, which
 * are filled from the outside in. Ripples, leaves and flowers follow under a clip, so the water
 * has to be outlined before they are drawn.
 */
import { alpha, mix } from '../basics/color';
import { randomFrom } from '../basics/noise';
import { linear, scoped } from '../basics/surface';
import { type Landmark, landmark } from './landmark';
import type { Look } from './themes';

/** A pond with a soft shore, ripples and, where it is green, lotus leaves. */
export function pond(look: Look, width: number, depth: number, seed: number): Landmark {
  const random = randomFrom(seed);
  const [deep, shallow] = look.water;
  return landmark(width * 1.16, depth * 0.58, depth * 0.62, (context) => {
    const points = 26;
    // Distances range from 0.92 to 1.06 of the half width or half depth. With the largest scale of
    // 1.1 a point can lie at 1.166, close to the edge of the requested box.
    const shore = Array.from({ length: points }, () => 0.92 + random() * 0.14);
    const outline = (scale: number): void => {
      context.beginPath();
      for (let i = 0; i <= points; i++) {
        const place = (offset: number): [number, number] => {
          // The remainder wraps past the last point: at i = 26 the offsets 0 and 1 give points 0
          // and 1, so the path closes without a corner.
          const index = (i + offset + points) % points;
          const angle = (index / points) * Math.PI * 2;
          const reach = shore[index]! * scale;
          return [Math.cos(angle) * (width / 2) * reach, Math.sin(angle) * (depth / 2) * reach];
        };
        const [x, y] = place(0);
        const [nextX, nextY] = place(1);
        if (i === 0) context.moveTo((x + nextX) / 2, (y + nextY) / 2);
        else context.quadraticCurveTo(x, y, (x + nextX) / 2, (y + nextY) / 2);
      }
    };
    outline(1.1);
    context.fillStyle = alpha(mix(look.ground[2], '#000000', 0.35), 0.5);
    context.fill();
    outline(1.05);
    context.fillStyle = linear(context, [0, -depth / 2, 0, depth / 2], {
      0: mix(look.rock[0], '#000000', 0.25),
      1: look.rock[2],
    });
    context.fill();
    scoped(context, () => {
      outline(0.98);
      context.clip();
      context.fillStyle = linear(context, [0, -depth / 2, 0, depth / 2], {
        0: mix(deep, '#000000', 0.35),
        0.3: deep,
        1: shallow,
      });
      // Larger than the pond on purpose, as the clip gives it its shape.
      context.fillRect(-width, -depth, width * 2, depth * 2);
      context.lineWidth = 1.6;
      for (let i = 0; i < 22; i++) {
        const [x, y] = [(random() - 0.5) * width, (random() - 0.5) * depth];
        context.strokeStyle = `rgba(255, 255, 255, ${0.12 + random() * 0.26})`;
        context.beginPath();
        context.ellipse(x, y, 12 + random() * 26, 2 + random() * 3, 0, 0.2, Math.PI - 0.2);
        context.stroke();
      }
      for (let i = 0; i < width / 34; i++) {
        const [x, y, size] = [
          (random() - 0.5) * width * 0.8,
          (random() - 0.5) * depth * 0.72,
          7 + random() * 8,
        ];
        context.fillStyle = mix('#1f6a3c', '#8cc86a', random());
        context.beginPath();
        context.ellipse(x, y, size, size * 0.5, 0, 0.3, Math.PI * 2);
        context.lineTo(x, y);
        context.fill();
        // Skipping here leaves a leaf without a flower, which happens for roughly 55 of 100.
        if (random() > 0.45) continue;
        for (let petal = 0; petal < 5; petal++) {
          scoped(context, () => {
            context.translate(x, y - 2);
            // Turning around the flower's base spreads the petals from -1 to 1 radian, with the
            // middle one upright.
            context.rotate((petal - 2) * 0.5);
            context.fillStyle = petal % 2 ? '#ffd4e0' : '#f58aa8';
            context.beginPath();
            context.ellipse(0, -6, 3, 7, 0, 0, Math.PI * 2);
            context.fill();
          });
        }
      }
    });
  });
}
