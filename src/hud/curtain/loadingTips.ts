import type { msgCodeKey } from '#data';

/** What the player reads while a fight of that type loads. */
export const loadingTips: Readonly<Record<number, keyof typeof msgCodeKey>> = {
  3: 'SERVICEBATTLE3',
  4: 'BANQUET3',
  6: 'TOWER3',
  8: 'CHECKPOINT3',
  14: 'ARENA3',
  15: 'PRESIDENTCONTENTION3',
  16: 'PERSONALBOSS3',
  17: 'MULTIPERSONBOSS3',
  19: 'WORLDBOSS3',
  20: 'GUILDFLIGHT3',
  21: 'FLIGHT3',
  22: 'GUILDBOSS3',
  23: 'TORTOISE',
  24: 'INTRUSION3',
  25: 'SERVICEBATTLE3',
  28: 'BOOMERANG3',
  31: 'NOMINELOADING',
  32: 'NOMINELOADING',
  33: 'LADDER',
  34: 'TRIGRAMSCOPY',
  35: 'EXPERIENCECOPY',
  36: 'SACRED3',
  37: 'YUANDANLOADING1',
};
