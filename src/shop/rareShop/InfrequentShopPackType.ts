/** Packs of 100 times a kind are the bundles of that kind. */
export const InfrequentShopPackType = {
  BLIND_BOX: 1,
  DAILY: 2,
  WEEKLY: 3,
  MONTHLY: 4,
  LIMITED: 5,
  SECOND_DAILY: 6,
  STANDING: 10_000,
} as const;
