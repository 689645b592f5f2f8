import { type MaterialName, materials } from '../basics/materials';
import { relief } from '../basics/relief';
import { brushFont, type Context, surface, textFont } from '../basics/surface';

export interface LetteringOptions {
  text: string;
  material?: MaterialName;
  /** Around the letters; dark red unless told otherwise. */
  outline?: string;
  /** Light behind them. */
  glow?: string;
  /** Printed letters in place of the brush. */
  plain?: boolean;
  /** Height of a letter; as large as fits when absent. */
  size?: number;
  spacing?: number;
  align?: 'left' | 'center';
  vertical?: boolean;
  /** No shadow: letters of a font stand side by side. */
  tight?: boolean;
}

/** Written with a broad brush and cast in metal, as large as the picture allows. */
export function paintLettering(
  context: Context,
  width: number,
  height: number,
  options: LetteringOptions,
): void {
  const {
    text,
    material = 'gold',
    outline = '#3a0d06',
    glow,
    plain,
    spacing = 0,
    align = 'center',
    vertical,
  } = options;
  const scale = 2;
  const font = (size: number): string => `${size}px ${plain ? textFont : brushFont}`;
  const letters = [...text];
  const margin = Math.max(3, Math.min(width, height) * (glow ? 0.2 : 0.07));
  const size =
    (options.size ?? fitting(context, letters, font, width - 2 * margin, height - 2 * margin, options)) *
    scale;

  const write = (target: Context, action: 'fillText' | 'strokeText'): void => {
    target.font = font(size);
    target.textBaseline = 'middle';
    if (vertical) {
      target.textAlign = 'center';
      const step = size * 1.02;
      letters.forEach((letter, i) => {
        target[action](
          letter,
          (width * scale) / 2,
          (height * scale) / 2 + (i - (letters.length - 1) / 2) * step,
        );
      });
      return;
    }
    target.letterSpacing = `${spacing * scale}px`;
    target.textAlign = align;
    const x = align === 'left' ? margin * scale : ((width + spacing) * scale) / 2;
    // The middle of the line box lies above the middle of Chinese letters.
    target[action](text, x, (height * scale) / 2 + size * (plain ? 0.05 : 0.02));
  };

  const mask = surface(width * scale, height * scale, (target) => {
    target.fillStyle = '#fff';
    write(target, 'fillText');
  });
  const edge = surface(width * scale, height * scale, (target) => {
    target.lineJoin = 'round';
    target.strokeStyle = outline;
    target.lineWidth = Math.max(5, size * (size > 160 ? 0.1 : 0.15));
    write(target, 'strokeText');
  });
  // Thin strokes have no flat face left, so they need more light.
  const lift = 0.24 - Math.min(0.2, size / 800);
  const body = relief(mask, {
    material: materials[material],
    bevel: Math.max(2, size * 0.06),
    fall: 0.42,
    lift,
  });
  context.save();
  context.imageSmoothingQuality = 'high';
  if (glow) {
    context.shadowColor = glow;
    context.shadowBlur = size * 0.16;
    context.drawImage(edge, 0, 0, width, height);
  }
  context.shadowColor = options.tight ? 'transparent' : 'rgba(0, 0, 0, 0.6)';
  context.shadowBlur = 3;
  context.shadowOffsetY = 2;
  context.drawImage(edge, 0, 0, width, height);
  context.shadowColor = 'transparent';
  context.drawImage(body, 0, 0, width, height);
  context.restore();
}

function fitting(
  context: Context,
  letters: string[],
  font: (size: number) => string,
  width: number,
  height: number,
  { vertical, spacing = 0 }: LetteringOptions,
): number {
  if (vertical) return Math.min(width, height / (letters.length * 1.02));
  context.save();
  context.font = font(100);
  const natural = context.measureText(letters.join('')).width;
  context.restore();
  return Math.min(height * 0.96, ((width - spacing * letters.length) / natural) * 100);
}
