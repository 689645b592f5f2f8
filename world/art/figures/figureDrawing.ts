import type { Drawing } from '../paint/index';
import { clipPage } from './clips/clips';
import { portraitPage } from './portrait/portraitSkeleton';
import { godOfWealthPage, godOfWealthPath } from './skeleton/godOfWealth';

/** The page of a clip or of a large figure, by its path without extension. */
export function figureDrawing(path: string): Drawing | undefined {
  if (path === godOfWealthPath) return godOfWealthPage().drawing;
  const portrait = portraitPage(path);
  if (portrait) return portrait.drawing;
  const page = clipPage(path);
  return page ? { painter: 'clip', width: page.width, height: page.height, options: { path } } : undefined;
}
