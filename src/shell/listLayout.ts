import type { DisplayNode, ListBase } from '#engine';

type SizedNode = Pick<DisplayNode, 'x' | 'width' | 'scaleX'>;

/** Widths that lists had before they were fitted to what they show. */
const places = new WeakMap<ListBase, number>();

/** Shows one row in the middle of the list's place, or `most` items of it while the others can be scrolled. */
export function showInMiddle(
  list: ListBase & { data: unknown[] },
  items: readonly unknown[],
  most?: number,
): void {
  const { cellWidth, spaceX } = list;
  const place = places.get(list) ?? list.width;
  places.set(list, place);
  list.data = [...items];
  fitListWidth(items, list, cellWidth, most ? most * cellWidth + (most - 1) * spaceX : place);
}

/** Centres a list of one row in its parent and makes it no wider than its items; answers its x. */
export function fitListWidth(
  items: readonly unknown[] | null | undefined,
  list: ListBase,
  itemWidth: number,
  width?: number,
): number {
  return fitWidth(items?.length ?? 0, list, itemWidth, width);
}

/** The same for a list that breaks into rows. */
export function fitRepeatListWidth(
  items: readonly unknown[] | null | undefined,
  list: ListBase,
  itemWidth: number,
  width?: number,
): number {
  const columns = Math.min(items?.length ?? 0, list.repeatX);
  return fitWidth(columns, list, itemWidth, width);
}

function fitWidth(count: number, list: ListBase, itemWidth: number, width?: number): number {
  if (width !== undefined) list.width = width;
  const needed = count ? itemWidth * count + (count - 1) * list.spaceX : 0;
  list.width = Math.min(needed, list.width);
  const parentWidth = list.parent?.width ?? 0;
  list.x = Math.floor((parentWidth - list.width * list.scaleX) / 2);
  return list.x;
}

/** Equal gaps between the children and at both ends. */
export function spreadEvenly(totalWidth: number, children: readonly SizedNode[]): void {
  const widths = children.map((child) => child.width * child.scaleX);
  const gap = (totalWidth - widths.reduce((sum, width) => sum + width, 0)) / (children.length + 1);
  let x = gap;
  children.forEach((child, index) => {
    child.x = x;
    x += widths[index]! + gap;
  });
}
