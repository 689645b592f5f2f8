import type { Feature } from '../feature';
import { pieceLists } from './pieceLists';
import { use } from './use';
import { wear } from './wear';

export const items: readonly Feature[] = [wear, use, pieceLists];
