import { PropValueType } from '../constants/PropValueType';

export const BIG_NUMBER_UNITS = ['万', '亿', '兆'] as const;

const WAN = 10_000;

/** Rounds to at most `decimals` places; a whole number gets them all as zeros. */
export function toFixedText(value: number, decimals: number): string {
  const text = String(roundTo(value, decimals));
  return decimals > 0 && !text.includes('.') ? `${text}.${'0'.repeat(decimals)}` : text;
}

export function formatWanYi(value: number): string {
  if (value < 100_000) return String(value);
  if (value / WAN < WAN) return `${Math.round(value / WAN)}万`;
  return `${Math.round(value / WAN ** 2)}亿`;
}

/** Five digits at most before the unit, two decimals at most. */
export function formatBigNumber(value: number): string {
  if (value < 100_000) return String(value);
  const power = value < WAN ** 2 ? 1 : value < WAN ** 3 ? 2 : 3;
  const scaled = value / WAN ** power;
  const digits = String(Math.floor(scaled)).length;
  const decimals = Math.min(2, Math.max(0, 5 - digits));
  return `${roundTo(scaled, decimals)}${BIG_NUMBER_UNITS[power - 1]}`;
}

/** For narrow places: three digits, up to four before the next unit begins. */
export function formatShortNumber(value: number): string {
  if (value < WAN) return String(value);
  const power = value < WAN ** 2 ? 1 : value < WAN ** 3 ? 2 : 3;
  const scaled = value / WAN ** power;
  const decimals = scaled < 10 ? 2 : scaled < 100 ? 1 : 0;
  return `${toFixedText(scaled, decimals)}${BIG_NUMBER_UNITS[power - 1]}`;
}

/** `type` is that of the property's row. */
export function formatPropValue(type: number, value: number): string {
  if (type === PropValueType.PERCENT) return `${value / 100}%`;
  if (type === PropValueType.TIMES) return `${Math.floor(value / 100) / 100}倍`;
  return formatBigNumber(value);
}

export function padNumber(value: number | string, width = 2): string {
  return String(value).padStart(width, '0');
}

export const padZero = padNumber;

/** Halves go away from zero. */
function roundTo(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  return (Math.sign(value) * Math.round(Math.abs(value) * scale)) / scale;
}
