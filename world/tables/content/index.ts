import type { Tables } from '../rows';
import { start } from './start';

/** All content. A table may be spread over several files; an id may stand in one of them only. */
export const content: readonly Tables[] = [start];
