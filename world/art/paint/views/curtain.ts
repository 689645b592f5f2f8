import { cast } from '../basics/cast';
import { alpha } from '../basics/color';
import { type Context, linear, radial, scoped } from '../basics/surface';
import { paintIcon } from '../marks/icons';

/** The left half of a city gate, which shuts between two places; the other half is its mirror image. */
export function paintGate(context: Context, width: number, height: number): void {
  context.fillStyle = linear(context, [0, 0, width, 0], { 0: '#4c120b', 0.5: '#8c2414', 1: '#a8301a' });
  context.fillRect(0, 0, width, height);
  context.fillStyle = linear(context, [0, 0, 0, height], {
    0: 'rgba(255, 190, 120, 0.24)',
    0.4: 'rgba(0, 0, 0, 0)',
    1: 'rgba(20, 2, 0, 0.62)',
  });
  context.fillRect(0, 0, width, height);
  for (let x = 0; x < width; x += width / 5) {
    context.fillStyle = 'rgba(30, 4, 2, 0.5)';
    context.fillRect(x, 0, 2.4, height);
    context.fillStyle = 'rgba(255, 160, 110, 0.2)';
    context.fillRect(x + 2.4, 0, 1.4, height);
  }
  const studs = { across: 4, down: 13 };
  const radius = width * 0.042;
  for (let row = 0; row < studs.down; row++) {
    for (let column = 0; column < studs.across; column++) {
      const x = width * (0.12 + column * 0.21);
      const y = ((row + 0.5) / studs.down) * height;
      // The knocker has its place free.
      if (Math.hypot(x - width, y - height / 2) < width * 0.56) continue;
      context.fillStyle = 'rgba(20, 2, 0, 0.5)';
      context.beginPath();
      context.arc(x + 2, y + 4, radius * 1.16, 0, Math.PI * 2);
      context.fill();
      context.fillStyle = radial(context, x - radius * 0.3, y - radius * 0.45, radius * 1.5, {
        0: '#fffbe0',
        0.3: '#f4cc70',
        0.7: '#b87c28',
        1: '#5c3208',
      });
      context.beginPath();
      context.arc(x, y, radius, 0, Math.PI * 2);
      context.fill();
    }
  }
  const disc = width * 0.42;
  const box = [width - disc * 1.1, height / 2 - disc * 1.1, disc * 1.1, disc * 2.2] as const;
  context.fillStyle = radial(context, width, height / 2, disc * 1.3, {
    0: alpha('#ffc870', 0.5),
    1: alpha('#ffc870', 0),
  });
  context.fillRect(width - disc * 1.3, height / 2 - disc * 1.3, disc * 1.3, disc * 2.6);
  context.fillStyle = '#3a0d08';
  context.beginPath();
  context.arc(width, height / 2, disc * 0.98, 0, Math.PI * 2);
  context.fill();
  cast(context, box, { material: 'gold', bevel: 4 }, (mask) => {
    for (const [share, line] of [
      [0.96, 12],
      [0.76, 4],
      [0.3, 8],
    ] as const) {
      mask.lineWidth = line;
      mask.beginPath();
      mask.arc(disc * 1.1, disc * 1.1, disc * share, 0, Math.PI * 2);
      mask.stroke();
    }
    mask.lineWidth = 5;
    for (let i = 0; i < 24; i++) {
      const angle = (i / 24) * Math.PI * 2;
      mask.beginPath();
      mask.moveTo(disc * (1.1 + Math.cos(angle) * 0.8), disc * (1.1 + Math.sin(angle) * 0.8));
      mask.lineTo(disc * (1.1 + Math.cos(angle) * 0.9), disc * (1.1 + Math.sin(angle) * 0.9));
      mask.stroke();
    }
  });
  scoped(context, () => {
    context.translate(width - disc * 0.86, height / 2 - disc * 0.3);
    paintIcon(context, disc * 0.6, disc * 0.6, { symbol: 'lion', material: 'gold' });
  });
  cast(context, [width - 14, 0, 14, height], { material: 'gold', bevel: 3 }, (mask) =>
    mask.fillRect(4, 0, 10, height),
  );
}

/** An ink drop that closes over a whole screen: one colour inside, so that it bears being stretched. */
export function paintInkDrop(context: Context, width: number, height: number): void {
  context.fillStyle = radial(context, width / 2, height / 2, width / 2, {
    0: '#1a0e0c',
    0.9: '#1a0e0c',
    1: 'rgba(26,14,12,0)',
  });
  context.fillRect(0, 0, width, height);
}
