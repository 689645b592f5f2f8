/*
 * Gathers the features for chat, mail, guilds and players into one readonly list. A new social
 * feature has to be added here to be part of it.
 */
import type { Feature } from '../feature';
import { chat } from './chat';
import { bigBoss } from './guild/bigBoss';
import { buildings } from './guild/buildings';
import { membership } from './guild/membership';
import { treasury } from './guild/treasury';
import { trials } from './guild/trials';
import { mail } from './mail';
import { players } from './players';
import { profile } from './profile';

export const social: readonly Feature[] = [
  chat,
  mail,
  membership,
  buildings,
  treasury,
  trials,
  bigBoss,
  players,
  profile,
];
