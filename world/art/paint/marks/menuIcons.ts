import type { MaterialName } from '../basics/materials';
import { type Context, scoped } from '../basics/surface';
import { type IconOptions, paintEmblem, paintIcon } from './icons';
import { paintLettering } from './lettering';

interface MenuIconOptions extends IconOptions {
  caption: string;
  color: string;
}

/** A way into a feature: its thing on a medal, its name across the lower edge. */
export function paintMenuIcon(
  context: Context,
  width: number,
  height: number,
  { caption, ...emblem }: MenuIconOptions,
): void {
  const medal = Math.min(width, height * 0.92);
  scoped(context, () => {
    context.translate((width - medal) / 2, 0);
    paintEmblem(context, medal, medal, emblem);
  });
  const line = height * 0.32;
  paintCaption(context, width, height, line, caption, line * 0.72);
}

interface TabFaceOptions extends Omit<IconOptions, 'symbol' | 'material'> {
  caption: string;
  symbol?: string;
  material?: MaterialName;
}

/** What stands on a tab: the thing above, its name below. */
export function paintTabFace(
  context: Context,
  width: number,
  height: number,
  { caption, symbol, material = 'gold', ...icon }: TabFaceOptions,
): void {
  const line = symbol ? height * 0.4 : height;
  if (symbol) {
    const size = height * 0.66;
    scoped(context, () => {
      context.translate((width - size) / 2, 0);
      paintIcon(context, size, size, { symbol, material, margin: 0.04, ...icon });
    });
  }
  paintCaption(context, width, height, line, caption, symbol ? line * 0.78 : 26);
}

/** A name along the lower edge, smaller where it would not fit. */
function paintCaption(
  context: Context,
  width: number,
  height: number,
  line: number,
  caption: string,
  size: number,
): void {
  scoped(context, () => {
    context.translate(0, height - line);
    paintLettering(context, width, line, {
      text: caption,
      plain: true,
      material: 'paleGold',
      outline: '#2c0f08',
      size: Math.min(size, (width - 6) / caption.length),
    });
  });
}
