import { preparePictures } from '../world/art/index';
import { buildClientIfChanged } from './build';
import { prepareFont } from './font';
import { buildLayouts } from './layouts';

/** Brings everything that a browser loads up to date: scripts, view definitions, font and the usual pictures. */
export async function prepareClient(): Promise<void> {
  await Promise.all([buildClientIfChanged(), buildLayouts('build/res').then(preparePictures), prepareFont()]);
}
