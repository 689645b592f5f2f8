import { randomUUID } from 'node:crypto';
import { pb } from '#pb';
import { itemType } from '../tables/content/goods';
import { levelExperience } from '../tables/curves';
import { item } from '../tables/itemIds';
import { itemName, itemRow, topLevel } from '../tables/lookup';
import type { Clock } from './clock';
import { heroChange } from './core/hero';
import type { GameServer } from './gameServer';
import { Refusal } from './handlers';
import type { Session } from './session';

/** [item or currency id, count], as in the tables. */
export type Stack = readonly [id: number, count: number];

export const levelProp = 1;
const notEnough = 1;
const equipmentType = 1;
/** Things that do not stack have an id each. Apart from equipment the client keeps them in lists of their own. */
const pieceLists: Readonly<Record<number, PieceList>> = {
  [itemType.gem]: 'gems',
  [itemType.zodiacRune]: 'zodiacs',
  [itemType.inherited]: 'inheritEquips',
  [itemType.trigram]: 'gossips',
};
export type PieceList = 'gems' | 'zodiacs' | 'inheritEquips' | 'gossips';
export interface Piece {
  id: number;
  index: number;
}
/** Amounts that the role itself carries; everything else lies in the bag. */
const amountIds: ReadonlySet<number> = new Set([
  levelProp,
  6,
  item.gold,
  item.boundIngot,
  item.experience,
  20,
  item.ingot,
  37,
  item.militaryMerit,
  item.dragonCoin,
]);

/** One role on one game server. It lives as long as the world runs. */
export class Player {
  readonly token = randomUUID();
  nickName = '';
  sex = 0;
  avatar = '';
  isNew = true;
  storyStep = 0;
  readonly createdAt: number;
  readonly props = new Map<number, number>([
    [levelProp, 1],
    [item.gold, 10_000],
    [item.boundIngot, 500],
    [item.experience, 0],
    [item.ingot, 1000],
  ]);
  readonly items = new Map<number, number>([[item.smallHealthPotion, 20]]);
  readonly equips = new Map<number, pb.Equip>();
  readonly pieces: Readonly<Record<PieceList, Piece[]>> = {
    gems: [],
    zodiacs: [],
    inheritEquips: [],
    gossips: [],
  };
  session: Session | null = null;
  private readonly parts = new Map<unknown, unknown>();
  private nextPieceId = 1;

  constructor(
    readonly server: GameServer,
    readonly userId: number,
    readonly openId: string,
    readonly serverId: number,
  ) {
    this.createdAt = server.clock.nowSeconds;
  }

  get clock(): Clock {
    return this.server.clock;
  }

  get level(): number {
    return this.props.get(levelProp)!;
  }

  /** What one feature keeps for this player; made at the first call. */
  part<State>(create: (player: Player) => State): State {
    if (!this.parts.has(create)) this.parts.set(create, create(this));
    return this.parts.get(create) as State;
  }

  owned(id: number): number {
    return (amountIds.has(id) ? this.props : this.items).get(id) ?? 0;
  }

  /** Pushes reach the player when a client is connected; otherwise they are lost, as the state isn't. */
  push(message: pb.Message): void {
    this.session?.push(message);
  }

  /** Takes all or nothing. */
  take(...costs: Stack[]): pb.Goods {
    return this.trade(costs, []);
  }

  give(...gains: Stack[]): pb.Goods {
    return this.trade([], gains);
  }

  /** Cost and gain in one goods record, so that the client applies them together. */
  trade(costs: readonly Stack[], gains: readonly Stack[], usedUp: readonly pb.Equip[] = []): pb.Goods {
    for (const [id, count] of merge(costs)) {
      if (this.owned(id) < count) throw new Refusal(notEnough, `${itemName(id)}不足`);
    }
    const levelBefore = this.level;
    const goods = new pb.Goods({ delEquips: usedUp.map(({ id }) => id) });
    for (const { id } of usedUp) this.equips.delete(id);
    const changes = merge([...costs.map(([id, count]): Stack => [id, -count]), ...gains]);
    for (const [id, count] of changes) {
      if (isPiece(id)) this.addPieces(id, count, goods);
      else this.add(id, count);
    }
    if (changes.has(item.experience)) this.growUp();
    if (this.level > levelBefore) this.push(heroChange(this));
    return this.fillIn(goods, changes, this.level > levelBefore);
  }

  private addPieces(index: number, count: number, goods: pb.Goods): void {
    for (let n = 0; n < count; n++) {
      const id = this.nextPieceId++;
      const list = pieceLists[itemRow(index)!.type!];
      if (list) {
        this.pieces[list].push({ id, index });
        (goods[list] as object[]).push(list === 'gems' ? { id, itemIdx: index } : { id, index });
      } else {
        const equip = new pb.Equip({ id, index });
        this.equips.set(id, equip);
        goods.equips.push(equip);
      }
    }
  }

  private add(id: number, count: number): void {
    const store = amountIds.has(id) ? this.props : this.items;
    const total = (store.get(id) ?? 0) + count;
    if (total === 0 && store === this.items) store.delete(id);
    else store.set(id, total);
  }

  /** Experience counts from the start of the level. */
  private growUp(): void {
    let level = this.level;
    let experience = this.props.get(item.experience)!;
    while (level < topLevel && experience >= levelExperience(level)) experience -= levelExperience(level++);
    this.props.set(levelProp, level);
    this.props.set(item.experience, experience);
  }

  /** The client takes totals of what it owns, and the differences to show. */
  private fillIn(goods: pb.Goods, changes: ReadonlyMap<number, number>, levelUp: boolean): pb.Goods {
    const ids = [...changes.keys()].filter((id) => !isPiece(id));
    const inBag = ids.filter((id) => !amountIds.has(id));
    const amounts = ids.filter((id) => amountIds.has(id));
    if (levelUp) amounts.unshift(levelProp);
    const lists = new pb.Goods({
      items: inBag
        .filter((id) => this.items.has(id))
        .map((id) => ({ index: id, count: this.items.get(id)! })),
      delItems: inBag.filter((id) => !this.items.has(id)),
      userProps: new Map(amounts.map((id) => [id, this.owned(id)])),
      changes: [...changes].map(([index, count]) => ({ index, count })),
    });
    const { items, delItems, userProps } = lists;
    return Object.assign(goods, { items, delItems, userProps, changes: lists.changes });
  }
}

const isPiece = (id: number): boolean => {
  const type = itemRow(id)?.type;
  return type === equipmentType || (type !== undefined && type in pieceLists);
};

function merge(stacks: readonly Stack[]): Map<number, number> {
  const totals = new Map<number, number>();
  for (const [id, count] of stacks) totals.set(id, (totals.get(id) ?? 0) + count);
  return totals;
}
