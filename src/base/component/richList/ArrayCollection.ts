import { EventDispatcher } from '#engine';

export const COLLECTION_CHANGE = 'collectionChange';

export const CollectionEventKind = {
  ADD: 'add',
  REFRESH: 'refresh',
  REMOVE: 'remove',
  REPLACE: 'replace',
  RESET: 'reset',
  UPDATE: 'update',
} as const;

export interface CollectionEvent<T = unknown> {
  kind: (typeof CollectionEventKind)[keyof typeof CollectionEventKind];
  /** Position of the first item concerned. */
  location: number;
  /** -1 where an item is concerned, 0 where all are. */
  oldLocation: number;
  items: readonly T[];
  oldItems: readonly T[];
}

/** A list that tells of every change, one by one. It works on the list it is given. */
export class ArrayCollection<T = unknown> extends EventDispatcher {
  constructor(private list: T[] = []) {
    super();
  }

  get source(): T[] {
    return this.list;
  }
  set source(value: T[] | null) {
    this.list = value ?? [];
    this.tell('reset');
  }
  get length(): number {
    return this.list.length;
  }
  getItemAt(position: number): T | undefined {
    return this.list[position];
  }
  getItemIndex(item: T): number {
    return this.list.indexOf(item);
  }

  /** The items have changed in a way that only the caller knows. */
  refresh(): void {
    this.tell('refresh');
  }
  addItem(item: T): void {
    this.addItemAt(item, this.list.length);
  }
  addItemAt(item: T, position: number): void {
    this.list.splice(position, 0, item);
    this.tell('add', position, [item]);
  }
  /** The item has changed within. */
  itemUpdated(item: T): void {
    const position = this.list.indexOf(item);
    if (position >= 0) this.tell('update', position, [item]);
  }
  removeAll(): void {
    const items = this.list;
    this.list = [];
    this.tell('remove', 0, items);
  }
  removeItemAt(position: number): T | undefined {
    if (!(position in this.list)) return undefined;
    const [item] = this.list.splice(position, 1) as [T];
    this.tell('remove', position, [item]);
    return item;
  }
  replaceItemAt(item: T, position: number): T | undefined {
    const before = this.list[position];
    this.list[position] = item;
    this.tell('replace', position, [item], before === undefined ? [] : [before]);
    return before;
  }

  /** Changes item by item, so that who shows them keeps what stays. */
  replaceAll(items: T[] | null): void {
    const next = items ?? [];
    while (this.list.length > next.length) this.removeItemAt(next.length);
    next.forEach((item, position) => {
      if (position >= this.list.length) this.addItemAt(item, position);
      else this.replaceItemAt(item, position);
    });
    this.list = next;
  }

  private tell(
    kind: CollectionEvent['kind'],
    location = 0,
    items: readonly T[] = [],
    oldItems: readonly T[] = [],
  ): void {
    const oldLocation = kind === 'reset' || kind === 'refresh' ? 0 : -1;
    const change: CollectionEvent<T> = { kind, location, oldLocation, items, oldItems };
    this.event(COLLECTION_CHANGE, change);
  }
}
