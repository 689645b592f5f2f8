/** Flags of one entry; more than a number has bits for. */
const flagsPerEntry = 1000;

/** Which guides have run, by id: the entries stand as decimal numbers in one text, joined by "_". */
export class ModuleFlags {
  private entries: bigint[] = [];

  has(id: number): boolean {
    return (((this.entries[entryOf(id)] ?? 0n) >> bitOf(id)) & 1n) === 1n;
  }

  add(id: number): void {
    this.entries[entryOf(id)] = (this.entries[entryOf(id)] ?? 0n) | (1n << bitOf(id));
  }

  /** Entries beyond the stored ones stay as they are; what cannot be read holds no flags. */
  read(text: string): void {
    if (text) for (const [index, entry] of text.split('_').entries()) this.entries[index] = toBigInt(entry);
  }

  toString(): string {
    return Array.from(this.entries, (entry) => String(entry ?? 0n)).join('_');
  }
}

const entryOf = (id: number): number => Math.floor(id / flagsPerEntry);
const bitOf = (id: number): bigint => BigInt(id % flagsPerEntry);

function toBigInt(text: string): bigint {
  return /^-?\d+$/.test(text) ? BigInt(text) : 0n;
}
