/*
 * Picks the maker of a skeleton by its path, first the god of wealth, then a portrait, then a
 * clip, and has writeSkeleton turn the result into bytes.
 */
import { clipSkeleton } from './clipSkeleton';
import { clipPage } from './clips';
import { godOfWealthPath, godOfWealthSkeleton } from './godOfWealth';
import { portraitSkeleton } from './portrait/portraitSkeleton';
import { writeSkeleton } from './skeleton/writeSkeleton';

/** The skeleton at a path such as "spine.d/hero/zhanshi_nan.sk"; null when there is none. */
export function skeletonFor(path: string): Uint8Array<ArrayBuffer> | null {
  // A path without the ending is taken as it stands.
  const base = path.replace(/\.sk$/, '');
  if (base === godOfWealthPath) return writeSkeleton(godOfWealthSkeleton());
  const portrait = portraitSkeleton(base);
  if (portrait) return writeSkeleton(portrait);
  const page = clipPage(base);
  return page && writeSkeleton(clipSkeleton(base, page));
}
