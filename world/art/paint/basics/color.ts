/**
 * Colour sums on '#rrggbb' strings: parse splits them into numbers, the others calculate, and
 * toHex rounds and clamps the result. Only alpha returns eight digits, and parse ignores the last
 * two, so its results can be fed back in.
 */
type Rgb = readonly [red: number, green: number, blue: number];

export function parse(hex: string): Rgb {
  const value = Number.parseInt(hex.slice(1, 7), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

const toHex = (color: Rgb): string =>
  `#${color
    .map((it) =>
      Math.max(0, Math.min(255, Math.round(it)))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;

export function mix(from: string, to: string, share: number): string {
  const [a, b] = [parse(from), parse(to)];
  return toHex([0, 1, 2].map((i) => a[i]! + (b[i]! - a[i]!) * share) as unknown as Rgb);
}

export const alpha = (color: string, opacity: number): string =>
  `${color.slice(0, 7)}${Math.round(Math.max(0, Math.min(1, opacity)) * 255)
    .toString(16)
    .padStart(2, '0')}`;

/** From dark to light; 256 steps of three bytes. */
export function rampTable(colors: readonly string[]): Uint8Array {
  const table = new Uint8Array(256 * 3);
  const parsed = colors.map(parse);
  for (let i = 0; i < 256; i++) {
    const at = (i / 255) * (parsed.length - 1);
    // Held one short of the end so that a next colour exists: with five colours, step 255 gives at
    // = 4, index 3 and a share of 1. The list needs at least two colours.
    const index = Math.min(parsed.length - 2, Math.floor(at));
    const [a, b] = [parsed[index]!, parsed[index + 1]!];
    for (let c = 0; c < 3; c++) table[i * 3 + c] = Math.round(a[c]! + (b[c]! - a[c]!) * (at - index));
  }
  return table;
}

/** Shares above 1 lighten. */
export const darken = (color: string, share: number): string =>
  toHex(parse(color).map((part) => part * share) as unknown as Rgb);
