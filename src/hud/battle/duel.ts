import type { Box, ImageBase, Label } from '#engine';
import { stripServerPrefix } from '../../shell/text/names';

/** `more` are further lines by name, for those layouts that have them. */
export function showDuellist(side: Box, icon: string, name: string, more: Record<string, string>): void {
  (side.getChildByName('imgHead') as ImageBase).skin = icon;
  for (const [label, text] of Object.entries({ labName: stripServerPrefix(name), ...more })) {
    const line = side.getChildByName(label) as Label | null;
    if (line) line.text = text;
  }
}

/** The enemy's bar shrinks toward the other edge: his direction is -1. */
export function showHealth(side: Box, share: number, direction: 1 | -1): void {
  (side.getChildByName('imgHp') as ImageBase).scaleX = share * direction;
  (side.getChildByName('labHp') as Label).text = `${(share * 100).toFixed(0)}%`;
}
