// Pieces of the rich texts that our own text element draws.

const entities: Record<string, string> = { '&': '&amp;', '"': '&quot;', '<': '&lt;', '>': '&gt;' };

export function escapeHtml(text: string): string {
  return text.replace(/[&"<>]/g, (char) => entities[char]!);
}

const entity = '(?:amp|lt|gt|quot|apos|nbsp|#\\d+);';
const bareSign = new RegExp(`<|&(?!${entity})`, 'g');

/** For texts that travelled through the server: most are escaped already, and what is not may come from anybody. */
export const escapeBareSigns = (text: string): string => text.replace(bareSign, escapeHtml);

export function isHtmlSpan(text: string): boolean {
  const start = text.indexOf('<span ');
  const end = text.indexOf('>', start);
  return start >= 0 && end >= 0 && text.includes('</span>', end);
}

/** Texts that are no span yet become one and show as they are written. */
export function wrapHtmlSpan(text: string): string {
  return isHtmlSpan(text) ? text : `<span>${text.replace(/[&<]/g, (char) => entities[char]!)}</span>`;
}

export function colorSpan(text: string | number, color = '#f6e1ac'): string {
  return `<span style = 'color:${color}'>${text}</span>`;
}

export function htmlImgTag(source: string, width: number, height: number): string {
  return `<img src = '${source}' style = 'width:${width}px;height:${height}px'></img>`;
}
