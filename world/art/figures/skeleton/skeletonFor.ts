import { clipPage } from '../clips/clips';
import { portraitSkeleton } from '../portrait/portraitSkeleton';
import { clipSkeleton } from './clipSkeleton';
import { godOfWealthPath, godOfWealthSkeleton } from './godOfWealth';
import { writeSkeleton } from './writeSkeleton';

/** Skeletons of which the client shows only one skin, and the clip that this one plays. */
const clipsOfSkins: Readonly<Record<string, string>> = { 'ani.d/chenggong': 'ani.d/shengji' };

/** The skeleton at a path such as "spine.d/hero/zhanshi_nan.sk"; null when there is none. */
export function skeletonFor(path: string): Uint8Array<ArrayBuffer> | null {
  const base = path.replace(/\.sk$/, '');
  if (base === godOfWealthPath) return writeSkeleton(godOfWealthSkeleton());
  const portrait = portraitSkeleton(base);
  if (portrait) return writeSkeleton(portrait);
  const clip = clipsOfSkins[base] ?? base;
  const page = clipPage(clip);
  return page && writeSkeleton(clipSkeleton(clip, page));
}
