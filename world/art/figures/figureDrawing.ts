import type { Drawing } from '../paint/index';
import { clipPage } from './clips';
import { portraitPage } from './portrait/portraitSkeleton';

/** The page of a clip or of a large figure, by its path without extension. */
export function figureDrawing(path: string): Drawing | undefined {
  const page = clipPage(path);
  if (page) return { painter: 'clip', width: page.width, height: page.height, options: { path } };
  return portraitPage(path)?.drawing;
}
