import { Data } from '#data';
import { propDefs, propGroupDefs } from '../../shell/constants/propDefs';
import { formatPropValue } from '../../shell/text/numberTexts';

/** Amounts by property id. */
export type Amounts = Readonly<Record<number, number>>;
/** Writes an amount of a property of that kind (`type` of its row). */
export type PropFormat = (kind: number, value: number) => string;

export interface PropLine {
  id: number;
  name: string;
  value: string;
}

/** Lowest and highest attack are one range, so are those of defence: the first that is met stands for both. */
export function mergeProperties(ids: readonly number[]): number[] {
  const groups = new Set<number>();
  return ids.filter((id) => {
    const { group } = propDefs[id] ?? {};
    if (!group) return true;
    const isFirst = !groups.has(group);
    groups.add(group);
    return isFirst;
  });
}

/** Property ids of the text's values: both ends of a range. */
export function rangeOf(id: number): readonly number[] {
  const { group } = propDefs[id] ?? {};
  return group ? propGroupDefs[group]!.props : [id];
}

export const propName = (id: number): string => propDefs[id]?.displayName.trim() ?? '';

export function formatProp(id: number, value: number, format: PropFormat = formatPropValue): string {
  return format(Data.getProperty(id)?.type ?? 0, value);
}

/** Both ends of a range on one line, or only the higher one there; false: each end on its own. */
export type RangeStyle = boolean | 'highest';

/** What a set of properties says, line by line; what nobody has a name for is left out. */
export function describeProps(
  properties: Amounts,
  { ranges = true, format = formatPropValue }: { ranges?: RangeStyle; format?: PropFormat } = {},
): PropLine[] {
  const ids = Object.keys(properties).map(Number);
  return (ranges ? mergeProperties(ids) : ids).flatMap((id) => {
    const definition = propDefs[id];
    if (!definition) return [];
    const { group, displayName } = definition;
    if (!ranges || !group)
      return { id, name: displayName.trim(), value: formatProp(id, properties[id]!, format) };
    const ends = rangeOf(id).map((end) => properties[end] ?? 0);
    const shown = ranges === 'highest' ? [Math.max(...ends)] : ends;
    const value = shown.map((amount) => formatProp(id, amount, format)).join('-');
    return { id, name: propGroupDefs[group]!.displayName, value };
  });
}
