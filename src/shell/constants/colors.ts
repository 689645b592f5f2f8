/**
 * Maps the numeric quality of goods and the number of a chat channel to hex colours, and names a
 * few fixed text colours. The tables are independent lookups: the same quality can have another
 * shade in each, as 2 is #14aa00 in one and #6df936 in the other.
 */
export interface QualityColor {
  color: string;
  cnName: string;
}

/** Name and colour of the qualities of items and equipment. */
export const qualityColors: Readonly<Record<number, QualityColor>> = {
  0: { color: '#e9e0e0', cnName: '白色' },
  1: { color: '#e9e0e0', cnName: '白色' },
  2: { color: '#14aa00', cnName: '绿色' },
  3: { color: '#0895ca', cnName: '蓝色' },
  4: { color: '#c40ad9', cnName: '紫色' },
  5: { color: '#f3a900', cnName: '橙色' },
  6: { color: '#c72b1b', cnName: '红色' },
  7: { color: '#F5F5DC', cnName: '黑色' },
  8: { color: '#fe7acd', cnName: '炫粉' },
  9: { color: '#5dfbfb', cnName: '炫青' },
  10: { color: '#975dfd', cnName: '灰玫瑰' },
  11: { color: '#fcec5b', cnName: '酷金' },
  12: { color: '#7b060e', cnName: '炫黑' },
  13: { color: '#c2c2c2', cnName: '白色' },
  14: { color: '#c2c2c2', cnName: '白色' },
  15: { color: '#c2c2c2', cnName: '白色' },
  16: { color: '#c2c2c2', cnName: '白色' },
  100: { color: '#c72b1b', cnName: '红色' },
};

/**
 * Covers 1 to 8 and 100 only; 0 or 9 to 16, which qualityColors has, give undefined here.
 */
export const qualityTextColors: Readonly<Record<number, string>> = {
  1: '#ffffff',
  2: '#6df936',
  3: '#82d3f9',
  4: '#cd30fe',
  5: '#ffdd3f',
  6: '#eb2200',
  7: '#ff38d7',
  8: '#37bbf8',
  100: '#eb2200',
};

export const TEXT_COLOR_WHITE = '#ffffff';

export const TEXT_COLOR_GOLD = '#f0d197';

/** A progress that has reached its target. */
export const TEXT_COLOR_GREEN = '#00ff18';

/** A progress that has not. */
export const TEXT_COLOR_RED = '#e4441d';

/**
 * 13 and 14 share one colour; a channel without a row, such as 3, gives undefined.
 */
export const chatChannelColors: Readonly<Record<number, string>> = {
  1: '#00ecbd',
  11: '#ff5de7',
  12: '#fec343',
  2: '#a1aeff',
  13: '#ff8135',
  14: '#ff8135',
  4: '#f6e1ac',
};
