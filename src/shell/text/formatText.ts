/** Puts values into a text: "{0}" is the first one, as is the first "%s" or "%d"; "%%" is a percent sign. */
export function formatText(text: string, values: readonly unknown[]): string {
  let next = 0;
  return text
    .replace(/%([sd%])/g, (_, kind) => (kind === '%' ? '%' : `{${next++}}`))
    .replace(/\{(\d+)\}/g, (hole, index) => String(values[Number(index)] ?? hole));
}
