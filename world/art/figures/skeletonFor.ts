import { portraitSkeleton } from './portrait/portraitSkeleton';
import { writeSkeleton } from './skeleton/writeSkeleton';

/** The skeleton at a path such as "spine.d/dldh/zhanshi_nan.sk"; null when there is none. */
export function skeletonFor(path: string): Uint8Array<ArrayBuffer> | null {
  const skeleton = portraitSkeleton(path.replace(/\.sk$/, ''));
  return skeleton && writeSkeleton(skeleton);
}
