/** Shares above 1 lighten. */
export function darken(color: string, share: number): string {
  const value = Number.parseInt(color.slice(1), 16);
  // Capped at 255 and padded to two digits: "#e08040" with share 1.5 becomes "#ffc060".
  const part = (shift: number): string =>
    Math.round(Math.min(255, ((value >> shift) & 255) * share))
      .toString(16)
      .padStart(2, '0');
  return `#${part(16)}${part(8)}${part(0)}`;
}
