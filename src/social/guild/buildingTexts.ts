import { Data } from '#data';

/** One line of what a level brings: the text's number, then its values. */
export interface LevelLine {
  current: readonly string[];
  next: readonly string[];
  /** False for a value that belongs to the next level alone. */
  hasNext: boolean;
}

const buffText = '9100003';
const costText = '9100006';

/** Both descriptions have the same lines in the same order. The buff is that of all buildings together. */
export function compareLevels(current: string, next: string, buffLevel: number | undefined): LevelLine[] {
  const nextLines = parse(next || current);
  return parse(current).map((line, index) => {
    const later = nextLines[index] ?? [];
    if (line[0] === buffText && buffLevel !== undefined)
      return {
        current: [buffText, String(buffLevel)],
        next: [buffText, String(buffLevel + 1)],
        hasNext: true,
      };
    return { current: line, next: later, hasNext: line[0] !== costText };
  });
}

const parse = (description: string): string[][] =>
  description
    .split(';')
    .filter(Boolean)
    .map((line) => line.split(','));

/** The left text, and the right one when the next level changes it. */
export function writeLine({ current, next, hasNext }: LevelLine): { left: string; right: string } {
  const label = labelOf(current);
  if (!hasNext) return { left: fill(label, next[1]), right: '' };
  const nextLabel = labelOf(next);
  const isSame = label === nextLabel && current.length < 2 && next.length < 2;
  const [, rest = ''] = nextLabel.split('%s');
  return { left: fill(label, current[1]), right: isSame ? '' : `${next[1] ?? ''}${rest}` };
}

const labelOf = ([id]: readonly string[]): string => Data.getGameText(Number(id))?.note ?? '';
const fill = (label: string, value = ''): string => label.replace('%s', () => value);
