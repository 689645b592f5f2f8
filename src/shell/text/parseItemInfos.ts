import { Data } from '#data';

/** A list of items and counts such as "16,100;22,5". */
export function parseItemInfos(text: string, separator = ';'): InstanceType<typeof Data.ItemInfo>[] {
  return text.split(separator).map((piece) => new Data.ItemInfo(piece.split(',').map(Number)));
}
