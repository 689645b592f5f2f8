/** One thing that the player owns; it follows what the server sends under its key. */
export interface KeyedRecord<Raw> {
  updateData(raw: Raw): void;
}

/** What a collection asks of the class of its records. */
export interface RecordClass<Item, Raw> {
  /** Field of a record that holds its key. */
  getIndexName(): keyof Item & string;
  /** Field of a server record that holds the key. */
  getDataKey(raw: Raw): keyof Raw & string;
  create(raw: Raw): Item | null;
}

/** Records by key, made and changed by what the server sends. They are walked in ascending order of keys. */
export class KeyedCollection<Item extends KeyedRecord<Raw>, Raw extends object> {
  // Without prototype, and with integer keys, which objects keep in ascending order.
  private readonly records: Record<number, Item> = Object.create(null);
  private total = 0;

  constructor(private readonly recordClass: RecordClass<Item, Raw>) {}

  get count(): number {
    return this.total;
  }

  get(key: number): Item | undefined {
    return this.records[key];
  }

  // ---------------------------------------------------------------- walking

  each(visit: (item: Item) => void): void {
    for (const item of this.list()) visit(item);
  }

  /** Stops after the first call that answers false. */
  forBreak(visit: (item: Item) => unknown): void {
    this.list().every((item) => visit(item) !== false);
  }

  filter(test: (item: Item) => unknown): Item[] {
    return this.list().filter(test);
  }

  find(test: (item: Item) => unknown): Item | undefined {
    return this.list().find(test);
  }

  sortBy(rank: (item: Item) => number): Item[] {
    return this.list().sort((one, other) => rank(one) - rank(other));
  }

  // ---------------------------------------------------------------- changing

  add(item: Item): void {
    const key = this.keyOf(item);
    const replaced = this.records[key];
    this.records[key] = item;
    if (replaced) this.onRemoved(replaced);
    else this.total++;
    this.onAdded(item);
  }

  remove(keyOrItem: number | Item): void {
    const key = typeof keyOrItem === 'number' ? keyOrItem : this.keyOf(keyOrItem);
    const item = this.records[key];
    if (!item) return;
    delete this.records[key];
    this.total--;
    this.onRemoved(item);
  }

  clear(): void {
    for (const key of Object.keys(this.records)) this.remove(Number(key));
  }

  /** With `remove` the keys of the given records go; nothing is made then. */
  updateData(raw: Raw | readonly Raw[], remove = false): void {
    for (const each of [raw].flat() as Raw[]) this.updateDataItem(each, remove);
  }

  /** All that there is: what the server no longer names has gone. */
  replaceData(raws: readonly Raw[]): void {
    const named = new Set(raws.map((raw) => Number(raw[this.recordClass.getDataKey(raw)])));
    for (const key of Object.keys(this.records).map(Number)) if (!named.has(key)) this.remove(key);
    this.updateData(raws);
  }

  updateDataItem(raw: Raw, remove = false): void {
    const key = raw[this.recordClass.getDataKey(raw)] as number | undefined;
    if (key === undefined || key === null) return;
    const held = this.records[key];
    if (remove) this.remove(key);
    else if (held) this.update(held, raw);
    else {
      const item = this.create(raw);
      if (item) this.add(item);
    }
  }

  create(raw: Raw): Item | null {
    return this.recordClass.create(raw);
  }

  update(item: Item, raw: Raw): void {
    item.updateData(raw);
  }

  /** For indexes and events of a feature; the record is in its place already. */
  protected onAdded(_item: Item): void {}
  protected onRemoved(_item: Item): void {}

  private keyOf(item: Item): number {
    return Number(item[this.recordClass.getIndexName()]);
  }

  private list(): Item[] {
    return Object.values(this.records);
  }
}
