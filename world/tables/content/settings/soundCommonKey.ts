import type { SoundCommonKey } from '../../../../src/data/settings';

/** Sound names and the common-sound rows that they play. */
export const soundCommonKey: Record<SoundCommonKey, number> = {
  ui_button: 1,
  ui_copen: 2,
  ui_close: 3,
  ui_reward: 4,
  ui_drugs: 5,
  delivery_appear: 6,
  die_man: 7,
  die_woman: 8,
  hit_man: 9,
  hit_woman: 10,
  walk: 11,
  run: 12,
  event_pickupEquipment: 13,
  event_wearEquipment: 14,
};
