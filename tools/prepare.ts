import { buildClientIfChanged } from './build';
import { buildLayouts } from './layouts';

/** Brings everything that a browser loads up to date: scripts and view definitions. */
export async function prepareClient(): Promise<void> {
  await Promise.all([buildClientIfChanged(), buildLayouts('build/res')]);
}
