// The configuration tables hold small lists as texts, such as "16,100;22,5".

export interface ItemCount {
  idx: number;
  count: number;
}

/** A single item: "22,50". */
export function parseItemCount(text: unknown): ItemCount {
  const [idx = 0, count = 0] = String(text).split(',').map(Number);
  return { idx, count };
}

export function parseItemPairs(text: string, separator = ';', pairSeparator = ','): ItemCount[] {
  return text.split(separator).map((piece) => {
    const [idx, count] = piece.split(pairSeparator);
    return { idx: Number(idx), count: Number(count) };
  });
}

/** Both halves stay texts; of equal keys the last one counts. */
export function parseKeyValuePairs(
  text: string,
  separator = ';',
  pairSeparator = ',',
): Record<string, string | undefined> {
  const pairs: Record<string, string | undefined> = Object.create(null);
  for (const piece of text.split(separator)) {
    const [key = '', value] = piece.split(pairSeparator);
    pairs[key] = value;
  }
  return pairs;
}

/** Clock times such as "0:30;12" as seconds of the day. */
export function parseDayTimes(text: string): number[] {
  return text.split(';').map((piece) => {
    const parts = piece.split(':').map(Number);
    const [hours = 0, minutes = 0, seconds = 0] = parts;
    return parts.length > 3 ? 0 : hours * 3600 + minutes * 60 + seconds;
  });
}
