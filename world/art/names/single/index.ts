import { scenes } from '../scenes';
import { banners } from './banners';
import { cityWar } from './cityWar';
import { common } from './common';
import { features } from './features';
import { fight, tips } from './fight';
import { growth } from './growth';
import { limitedGifts } from './limitedGifts';
import { login } from './login';
import { more } from './more';
import type { Named } from './parts';
import { rareGoods } from './rareGoods';
import { shop } from './shop';

/** Pictures that are one of a kind, with their natural sizes. */
export const singlePictures: Named = {
  ...scenes,
  ...login,
  ...common,
  ...fight,
  ...tips,
  ...growth,
  ...features,
  ...banners,
  ...cityWar,
  ...more,
  ...shop,
  ...limitedGifts,
  ...rareGoods,
};
