import { formatBigNumber } from '../../shell/text/numberTexts';
import type { PropFormat } from './propTexts';

const kinds = { percent: 1, whole: 2 } as const;
const asPercent = (value: number): string => `${value / 100}%`;

/** Treasures, the snow lotus and skills: what is no whole number is a share. */
export const wholeOrPercent: PropFormat = (kind, value) =>
  kind === kinds.whole ? formatBigNumber(value) : asPercent(value);

/** The partner, curiosities and luck: what is no share is a number, however it is counted elsewhere. */
export const percentOrWhole: PropFormat = (kind, value) =>
  kind === kinds.percent ? asPercent(value) : formatBigNumber(value);
