/**
 * Fills "%s" and "%d" in their order and "{key}" by name or index; "%%" is a percent sign.
 * Values are a list or a record. What has no value stays as it stands, and values are never filled again.
 */
export function formatText(
  pattern: string,
  values: readonly unknown[] | Readonly<Record<string, unknown>>,
): string {
  const byKey = new Map(Object.entries(values).map(([key, value]) => [key.toLowerCase(), value]));
  let position = 0;
  return pattern.replace(/%%|%[sd]|\{([^{}]+)\}/g, (placeholder, name?: string) => {
    if (placeholder === '%%') return '%';
    const key = name ?? String(position++);
    const value = byKey.get(key.toLowerCase());
    if (byKey.has(key.toLowerCase())) return String(value);
    return name === undefined ? `{${key}}` : placeholder;
  });
}
