import type { PropFormat } from '../../items/props/propTexts';
import { formatBigNumber } from '../../shell/text/numberTexts';

const whole = 2;

/** How treasures and the snow lotus write their properties. */
export const wholeOrPercent: PropFormat = (kind, value) =>
  kind === whole ? formatBigNumber(value) : `${value / 100}%`;
