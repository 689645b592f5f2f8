import type { Instant } from './TimeUtil';

export const DATE_MASK_TOKENS = /d{1,4}|m{1,4}|yy(?:yy)?|([HhMs])\1?|[LloSZWN]/g;

/** A leading "u" in the mask asks for UTC, a leading "g" means nothing. Unknown tokens stay as they are. */
export function formatDate(date: Instant, mask = 'yyyy-mm-dd HH:MM:ss'): string {
  const utc = mask.startsWith('u');
  const values = maskValues(new Date(date), utc);
  return mask.replace(/^u?g?/, '').replace(DATE_MASK_TOKENS, (token) => String(values[token] ?? token));
}

function maskValues(date: Date, utc: boolean): Record<string, string | number | undefined> {
  // A date moved by the zone's offset shows the device's clock in its UTC fields.
  const shown = utc ? date : new Date(date.getTime() - date.getTimezoneOffset() * 60_000);
  const year = shown.getUTCFullYear();
  const H = shown.getUTCHours();
  const single = {
    d: shown.getUTCDate(),
    m: shown.getUTCMonth() + 1,
    h: H % 12 || 12,
    H,
    M: shown.getUTCMinutes(),
    s: shown.getUTCSeconds(),
  };
  const doubled = Object.entries(single).map(([token, value]) => [
    token + token,
    String(value).padStart(2, '0'),
  ]);
  return { ...single, ...Object.fromEntries(doubled), yy: String(year).slice(-2), yyyy: year };
}
