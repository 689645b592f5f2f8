import { alpha } from '../basics/color';
import { type Material, type MaterialName, materials } from '../basics/materials';
import { relief } from '../basics/relief';
import { type Context, linear, radial, scoped, surface } from '../basics/surface';
import { symbolShapes } from '../basics/symbols';

export interface IconOptions {
  symbol: string;
  material: MaterialName;
  /** The end of the thing that is made of something else, such as the hilt of a sword. */
  accent?: { material: MaterialName; side: 'lower left' | 'bottom' | 'top' | 'middle'; share?: number };
  /** Light around it. */
  glow?: string;
  /** Part of the picture that stays free on each side. */
  margin?: number;
  /** Of the bevel; thin things need less. */
  bevel?: number;
  /** Left and right change sides. */
  mirrored?: boolean;
}

/** A thing, solid and lit, on a clear ground. */
export function paintIcon(context: Context, width: number, height: number, options: IconOptions): void {
  const { symbol, material, accent, glow, margin = 0.07, bevel = 0.035 } = options;
  const small = Math.min(width, height);
  const size = small * (1 - 2 * margin) * 2;
  const { mask, whole } = symbolShapes(symbol, size, small * margin * 2);
  const second = accent && { material: materials[accent.material], share: shareOf(accent) };
  const depth: Material = { ramp: materials[material].ramp.slice(0, 3), gloss: 0 };
  // Gaps inside show the dark body below.
  const body = relief(whole, { material: depth, bevel: size * 0.05 });
  const face = relief(mask, {
    material: materials[material],
    second,
    bevel: size * bevel,
    fall: 0.3,
    lift: 0.05,
  });

  const x = (width - small) / 2;
  const y = (height - small) / 2;
  scoped(context, () => {
    context.imageSmoothingQuality = 'high';
    if (options.mirrored) context.transform(-1, 0, 0, 1, width, 0);
    if (glow) {
      context.shadowColor = glow;
      context.shadowBlur = small * 0.14;
      context.drawImage(body, x, y, small, small);
    }
    // A dark edge lets it stand out on any ground.
    context.shadowColor = 'rgba(14, 5, 2, 0.95)';
    context.shadowBlur = Math.max(2, small * 0.03);
    context.drawImage(body, x, y, small, small);
    context.shadowColor = 'rgba(0, 0, 0, 0.55)';
    context.shadowBlur = small * 0.05;
    context.shadowOffsetY = small * 0.035;
    context.drawImage(body, x, y, small, small);
    context.shadowColor = 'transparent';
    context.drawImage(face, x, y, small, small);
  });
}

function shareOf({
  side,
  share = 0.42,
}: NonNullable<IconOptions['accent']>): (x: number, y: number) => number {
  const soft = (distance: number): number => Math.max(0, Math.min(1, 0.5 + distance * 14));
  switch (side) {
    case 'lower left':
      return (x, y) => soft(share - (x + 1 - y) / 2);
    case 'bottom':
      return (_, y) => soft(y - 1 + share);
    case 'top':
      return (_, y) => soft(share - y);
    case 'middle':
      return (x, y) => soft(share / 2 - Math.hypot(x - 0.5, y - 0.5));
  }
}

export interface EmblemOptions extends IconOptions {
  /** Of the ground behind the thing. */
  color: string;
  shape?: 'round' | 'square';
  rim?: MaterialName;
}

/** A thing on a medal, as the buttons of the home screen and skills have it; without a symbol, the bare medal. */
export function paintEmblem(context: Context, width: number, height: number, options: EmblemOptions): void {
  const { color, shape = 'round', rim = 'gold', ...icon } = options;
  const size = Math.min(width, height);
  const [x, y] = [width / 2, height / 2];
  const outline = (target: Context, inset: number): void => {
    target.beginPath();
    if (shape === 'round') target.arc(x, y, size / 2 - inset, 0, Math.PI * 2);
    else
      target.roundRect(
        x - size / 2 + inset,
        y - size / 2 + inset,
        size - 2 * inset,
        size - 2 * inset,
        size * 0.14,
      );
  };
  const edge = size * 0.045;
  scoped(context, () => {
    outline(context, edge);
    context.shadowColor = 'rgba(0, 0, 0, 0.7)';
    context.shadowBlur = size * 0.06;
    context.shadowOffsetY = size * 0.02;
    context.fillStyle = '#1c0d0a';
    context.fill();
    context.shadowColor = 'transparent';
    context.clip();
    context.fillStyle = radial(context, x, y + size * 0.12, size * 0.62, {
      0: color,
      0.55: alpha(color, 0.62),
      1: alpha(color, 0.16),
    });
    context.fillRect(0, 0, width, height);
    // Rays from behind the thing.
    context.translate(x, y);
    context.fillStyle = 'rgba(255, 240, 200, 0.09)';
    for (let i = 0; i < 10; i++) {
      context.rotate(Math.PI / 5);
      context.beginPath();
      context.moveTo(0, 0);
      context.lineTo(-size * 0.09, -size);
      context.lineTo(size * 0.09, -size);
      context.fill();
    }
    context.translate(-x, -y);
    context.fillStyle = linear(context, [0, y - size / 2, 0, y + size * 0.1], {
      0: 'rgba(255, 255, 255, 0.22)',
      1: 'rgba(255, 255, 255, 0)',
    });
    context.fillRect(0, 0, width, height);
  });
  const ring = surface(width * 2, height * 2, (mask) => {
    mask.scale(2, 2);
    mask.lineWidth = size * 0.055;
    mask.strokeStyle = '#fff';
    outline(mask, edge);
    mask.stroke();
  });
  scoped(context, () => {
    context.imageSmoothingQuality = 'high';
    context.drawImage(relief(ring, { material: materials[rim], bevel: size * 0.05 }), 0, 0, width, height);
  });
  if (icon.symbol) paintIcon(context, width, height, { margin: 0.17, ...icon });
}
