import { scenes } from '../scenes';
import { common } from './common';
import { events } from './events';
import { fight } from './fight';
import { growth } from './growth';
import { home } from './home';
import { limitedGifts } from './limitedGifts';
import { login } from './login';
import { modes } from './modes';
import type { Named } from './parts';
import { platform } from './platform';
import { rareGoods } from './rareGoods';
import { shop } from './shop';
import { social } from './social';

/** Pictures that are one of a kind, with their natural sizes; by the parts of the game that show them. */
export const singlePictures: Named = {
  ...scenes,
  ...login,
  ...common,
  ...home,
  ...fight,
  ...growth,
  ...events,
  ...modes,
  ...social,
  ...shop,
  ...limitedGifts,
  ...rareGoods,
  ...platform,
};
