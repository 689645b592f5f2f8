import { preparePictures } from '../world/art/index';
import { buildClientIfChanged } from './build';
import { buildLayouts } from './layouts';

/** Brings everything that a browser loads up to date: scripts, view definitions and the usual pictures. */
export async function prepareClient(): Promise<void> {
  await Promise.all([buildClientIfChanged(), buildLayouts('build/res').then(preparePictures)]);
}
