/*
 * Paints one named part of a portrait; scaling comes before the shift, so the shift counts in
 * points and brings the part's corner to the origin.
 */
import type { Context } from '../../paint/basics/surface';
import { Brush } from './brush';
import { pixelsPerPoint, portraitParts } from './portraitSkeleton';

export function paintPortraitPart(context: Context, path: string, name: string): void {
  const part = portraitParts(path)?.find((each) => each.name === name);
  if (!part) throw new Error(`${path} has no part ${name}`);
  context.scale(pixelsPerPoint, pixelsPerPoint);
  context.translate(-part.x, -part.y);
  part.paint(new Brush(context));
}
