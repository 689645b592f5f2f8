/*
 * Builds a banner from back to front: a clipped view, a dark veil for the words, the icon, the
 * lettering and last a gold frame. The size of a letter is settled first, and the icon gets the
 * width that remains. Both use the same side margin, so a change to one measure moves the other.
 */
import { cast } from '../basics/cast';
import type { MaterialName } from '../basics/materials';
import { atCorners, fret, notched } from '../basics/shapes';
import { type Context, linear, scoped, surface } from '../basics/surface';
import { paintScenery, type SceneryOptions } from '../views/scenery';
import { paintIcon } from './icons';
import { paintLettering } from './lettering';

interface BannerOptions {
  text: string;
  symbol: string;
  material: MaterialName;
  scene: SceneryOptions;
}

const gap = 8;

/** A wide picture above a page: a view of the mountains, large words, the thing that can be won. */
export function paintBanner(context: Context, width: number, height: number, options: BannerOptions): void {
  const { text, symbol, material, scene } = options;
  const full = surface(width, width, (view) => paintScenery(view, width, width, scene));
  scoped(context, () => {
    context.beginPath();
    notched(context, 3, 3, width - 6, height - 6, 12);
    context.clip();
    // The view is a square as wide as the banner, and the shift picks a strip of it: at 1000 by
    // 300, rows 200 to 500.
    context.drawImage(full, 0, -width * 0.2);
    context.fillStyle = linear(context, [0, 0, width, 0], {
      0: 'rgba(30, 10, 14, 0.62)',
      0.55: 'rgba(30, 10, 14, 0.3)',
      1: 'rgba(30, 10, 14, 0)',
    });
    context.fillRect(0, 0, width, height);
  });
  // Words come first: the thing takes what they leave.
  const letter = Math.min(height * 0.42, (width * 0.55) / Math.max(1, text.length));
  const start = width * 0.05;
  // At 1000 by 300 with four letters, a letter is 126, the room 388 and the icon 258. Words take
  // at most 0.55 of the width. An empty text counts as one letter only in the division, which
  // avoids dividing by zero.
  const room = width - 2 * start - letter * text.length - gap;
  const size = Math.min(height * 0.86, room);
  scoped(context, () => {
    context.translate(width - start - size, (height - size) / 2);
    paintIcon(context, size, size, { symbol, material, glow: '#ffc860' });
  });
  scoped(context, () => {
    const glowRoom = Math.min(width, height) * 0.2;
    // Moves back by the room set aside for the glow.
    context.translate(start + gap - glowRoom, 0);
    paintLettering(context, width, height, { text, glow: '#ff8a3a', size: letter, align: 'left' });
  });
  cast(context, [0, 0, width, height], { material: 'gold', bevel: 1.8 }, (mask) => {
    mask.lineWidth = 3.6;
    mask.beginPath();
    // Same outline as the clip, so the frame covers the cut edge.
    notched(mask, 3, 3, width - 6, height - 6, 12);
    mask.stroke();
    atCorners(mask, width, height, () => fret(mask, 16, 16, 10, 1.6));
  });
}
