/** Prices in yuan: first those of the ingot shelf, then those that offers name. */
export const ingotPrices: readonly [yuan: number, ingots: number][] = [
  [6, 60],
  [30, 300],
  [68, 680],
  [128, 1280],
  [328, 3280],
  [648, 6480],
];
export const offerPrices = [1, 3, 6, 12, 18, 30, 38, 68, 98, 128, 198, 328] as const;
const firstOfferPrice = 101;

/** The price row of an offer that is paid with money. */
export const price = (yuan: (typeof offerPrices)[number]): number =>
  firstOfferPrice + offerPrices.indexOf(yuan);

/** The gift that the client knows by this price row. */
export const cheapGift = 27;
/** Of these a player buys one, once. The multiple is that of the gold, compared with a thousand for a yuan. */
export const firstRecharges = [
  { id: 148, yuan: 6, multiple: 10 },
  { id: 149, yuan: 30, multiple: 12 },
  { id: 150, yuan: 68, multiple: 15 },
  { id: 151, yuan: 128, multiple: 20 },
] as const;

/** Price rows of the battle pass: one, three or five levels, and the ways to its paid tiers. */
export const passPrices = {
  level: { id: 154, yuan: 6 },
  threeLevels: { id: 155, yuan: 12 },
  fiveLevels: { id: 156, yuan: 18 },
  base: { id: 37, yuan: 68 },
  deluxe: { id: 152, yuan: 98 },
  upgrade: { id: 153, yuan: 38 },
} as const;
