import type { SceneDrop } from './SceneDrop';

/** The drops of one cell, in the order in which they are taken. */
export interface DropCell {
  /** The cell: x shifted left by 16 bits, plus y. */
  readonly pos: number;
  readonly objs: SceneDrop[];
}

/** What a request may take: ids that fit into the free cells of the bag. */
export interface Pick {
  usable: number;
  items: number[];
}

const first = (one: boolean, other: boolean): number => Number(other) - Number(one);

/** Cells by their best drop: those that may be taken first, the least worthy of them in front. */
export function sortDrops(drops: Iterable<SceneDrop>): DropCell[] {
  const cells = new Map<number, DropCell>();
  for (const drop of [...drops].sort((one, other) => one.id - other.id)) {
    const cell = cells.get(drop.pos);
    if (cell) cell.objs.push(drop);
    else cells.set(drop.pos, { pos: drop.pos, objs: [drop] });
  }
  const list = [...cells.values()];
  for (const { objs } of list)
    objs.sort((one, other) => first(one.valid, other.valid) || other.weight - one.weight);
  return list.sort(
    ({ objs: [one] }, { objs: [other] }) => first(one!.valid, other!.valid) || one!.weight - other!.weight,
  );
}

/** Adds what may be taken from the cell; `checksBag` leaves out what finds no room. */
export function pickFrom({ objs }: DropCell, pick: Pick, checksBag: boolean): void {
  for (const drop of objs) {
    if (!drop.valid) return;
    if (checksBag && !drop.canAddatFullBag() && pick.usable-- <= 0) continue;
    pick.items.push(drop.id);
  }
}
