import { pb } from '#pb';
import { ItemType } from '../../src/shell/constants/itemKinds';
import { itemRow } from '../tables/lookup';

/** By the list that a goods record has for them: the list of those that are gone, and how one is made. */
const kinds = {
  equips: { gone: 'delEquips', create: (id: number, index: number) => new pb.Equip({ id, index }) },
  gems: { gone: 'delGems', create: (id: number, itemIdx: number) => new pb.Gem({ id, itemIdx }) },
  zodiacs: { gone: 'delZodiacs', create: (id: number, index: number) => new pb.ZodiacRune({ id, index }) },
  inheritEquips: {
    gone: 'delInheritEquips',
    create: (id: number, index: number) => new pb.InheritEquip({ id, index }),
  },
  gossips: { gone: 'delGossips', create: (id: number, index: number) => new pb.Gossip({ id, index }) },
} as const;
type Kind = keyof typeof kinds;
const kindNames = Object.keys(kinds) as Kind[];

const kindOfType: Readonly<Record<number, Kind>> = {
  [ItemType.equipment]: 'equips',
  [ItemType.gem]: 'gems',
  [ItemType.zodiacRune]: 'zodiacs',
  [ItemType.inherited]: 'inheritEquips',
  [ItemType.trigram]: 'gossips',
};
const kindOf = (index: number): Kind | undefined => kindOfType[itemRow(index)?.type ?? 0];

export const isPiece = (index: number): boolean => kindOf(index) !== undefined;

/** Things that don't stack. Each has an id, which no other piece of its player has, whatever its kind. */
export class Pieces {
  readonly equips = new Map<number, pb.Equip>();
  readonly gems = new Map<number, pb.Gem>();
  readonly zodiacs = new Map<number, pb.ZodiacRune>();
  readonly inheritEquips = new Map<number, pb.InheritEquip>();
  readonly gossips = new Map<number, pb.Gossip>();
  private readonly gone = new pb.Goods();
  private nextId = 1;

  has(id: number): boolean {
    return kindNames.some((kind) => this[kind].has(id));
  }

  add(index: number, count: number, goods: pb.Goods): void {
    const kind = kindOf(index)!;
    for (let n = 0; n < count; n++) {
      const piece = kinds[kind].create(this.nextId++, index);
      (this[kind] as Map<number, object>).set(piece.id, piece);
      (goods[kind] as object[]).push(piece);
    }
  }

  remove(id: number, goods: pb.Goods): void {
    for (const kind of kindNames) {
      if (!this[kind].delete(id)) continue;
      const { gone } = kinds[kind];
      for (const record of [goods, this.gone]) record[gone].push(id);
    }
  }

  /** Those that are here, and those that ever were. */
  tellAll(goods: pb.Goods): void {
    for (const kind of kindNames) {
      const { gone } = kinds[kind];
      (goods[kind] as object[]).push(...this[kind].values());
      goods[gone].push(...this.gone[gone]);
    }
  }
}
