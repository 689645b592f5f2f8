import { PropValueType } from '../../shell/constants/PropValueType';
import { formatBigNumber } from '../../shell/text/numberTexts';
import type { PropFormat } from './propTexts';

const asPercent = (value: number): string => `${value / 100}%`;

/** Treasures, the snow lotus and skills: what is no whole number is a share. */
export const wholeOrPercent: PropFormat = (kind, value) =>
  kind === PropValueType.WHOLE ? formatBigNumber(value) : asPercent(value);

/** The partner, curiosities and luck: what is no share is a number, however it is counted elsewhere. */
export const percentOrWhole: PropFormat = (kind, value) =>
  kind === PropValueType.PERCENT ? asPercent(value) : formatBigNumber(value);
