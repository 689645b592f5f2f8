/** Names carry their server in front: "s12.Hero". */
export function stripServerPrefix(name: string | null | undefined): string {
  // Without a dot `indexOf` gives -1, so the slice starts at 0 and keeps the whole name.
  return name?.slice(name.indexOf('.') + 1) ?? '';
}

const charWidth = (char: string): number => (/[\u4e00-\u9fa5]/.test(char) ? 2 : 1);

/** Chinese characters count 2, others 1. */
export const textWidth = (text: string): number => [...text].reduce((sum, char) => sum + charWidth(char), 0);

export function truncateByWidth(text: string, width = 14): string {
  let used = 0;
  let kept = '';
  for (const char of text) {
    used += charWidth(char);
    // Checked before adding, so a wide character that would pass the limit is left out whole.
    if (used > width) break;
    kept += char;
  }
  return kept;
}

export function ensureTrailingSlash(path: string | undefined, keepEmpty = true): string {
  // An empty path stays relative; "/" would point to the root.
  if (!path) return keepEmpty ? '' : '/';
  return path.endsWith('/') ? path : `${path}/`;
}
