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
