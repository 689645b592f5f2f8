/*
 * Gathers the growth features into one list, through which their answers and other hooks can be
 * reached together.
 */
import type { Feature } from '../feature';
import { achievements } from './achievements';
import { ancientStone } from './ancientStone';
import { beasts } from './beasts';
import { bloodline } from './bloodline';
import { curiosities } from './curiosities';
import { draws } from './draws';
import { fashion } from './fashion';
import { growEquip } from './growEquip';
import { legend } from './legend';
import { lotus } from './lotus';
import { military } from './military';
import { partner } from './partner';
import { pets } from './pets';
import { realm } from './realm';
import { rebirth } from './rebirth';
import { rings } from './rings';
import { skills } from './skills';
import { souls } from './souls';
import { summon } from './summon';
import { titles } from './titles';
import { treasures } from './treasures';
import { trigrams } from './trigrams';
import { wheel } from './wheel';

/**
 * A feature that is imported but not entered here is missing from the list. The growth test merges
 * the answers in this order, so two features must not answer the same request name, or the later
 * would hide the earlier.
 */
export const growth: readonly Feature[] = [
  skills,
  titles,
  realm,
  bloodline,
  beasts,
  rebirth,
  growEquip,
  partner,
  pets,
  rings,
  fashion,
  legend,
  draws,
  summon,
  wheel,
  trigrams,
  curiosities,
  souls,
  treasures,
  lotus,
  ancientStone,
  achievements,
  military,
];
