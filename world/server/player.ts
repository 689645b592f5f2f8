import { randomUUID } from 'node:crypto';
import { pb } from '#pb';
import { gameConf } from '../tables/content/settings/gameConf';
import { levelExperience } from '../tables/curves';
import { item } from '../tables/itemIds';
import { itemName, topLevel } from '../tables/lookup';
import type { Clock } from './clock';
import { heroChange } from './core/hero';
import type { GameServer } from './gameServer';
import { Refusal } from './handlers';
import { valueNewPieces } from './items/pieceValues';
import { isPiece, Pieces } from './pieces';
import type { Session } from './session';

/** [item or currency id, count], as in the tables. */
export type Stack = readonly [id: number, count: number];

export interface Trade {
  costs?: readonly Stack[];
  gains?: readonly Stack[];
  /** Ids of pieces that are spent: equipment, gems, runes, heirlooms, trigrams. */
  usedUp?: readonly number[];
}

export const levelProp = 1;
const notEnough = 1;
const amountIds: ReadonlySet<number> = new Set([
  levelProp,
  item.balance,
  item.gold,
  item.boundIngot,
  item.experience,
  item.ingot,
  item.dragonCoin,
]);

/** Amounts that the role itself carries; everything else lies in the bag. */
export const isAmount = (id: number): boolean => amountIds.has(id);

/** The first portrait of those that a new role may choose from. */
export const portraitOf = (sex: number): string => `role.d/${sex ? 'female' : 'male'}/0.jpg`;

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
  /** What is used up stays with count 0, so that a client that comes back hears of it. */
  readonly items = new Map<number, number>([[item.smallHealthPotion, 20]]);
  readonly pieces = new Pieces();
  session: Session | null = null;
  private readonly parts = new Map<unknown, { period: number; state: unknown }>();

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

  /**
   * What one feature keeps for this player; made at the first call. With the start of a period of the clock
   * (`clock.today`) it is made anew when that has passed.
   */
  part<State>(create: (player: Player) => State, period = 0): State {
    const kept = this.parts.get(create);
    if (kept?.period === period) return kept.state as State;
    const state = create(this);
    this.parts.set(create, { period, state });
    return state;
  }

  owned(id: number): number {
    return (isAmount(id) ? this.props : this.items).get(id) ?? 0;
  }

  /** Pushes reach the player when a client is connected; otherwise they are lost, as the state isn't. */
  push(message: pb.Message): void {
    this.session?.push(message);
  }

  /** Takes all or nothing. */
  take(...costs: Stack[]): pb.Goods {
    return this.trade({ costs });
  }

  give(...gains: Stack[]): pb.Goods {
    return this.trade({ gains });
  }

  /**
   * Takes and gives in one goods record, so that the client applies all together. Refuses what the player
   * doesn't have, and counts that are no whole numbers from 0: they come from requests.
   */
  trade({ costs = [], gains = [], usedUp = [] }: Trade): pb.Goods {
    const isCount = ([, count]: Stack): boolean => Number.isSafeInteger(count) && count >= 0;
    if (![...costs, ...gains].every(isCount)) throw new Refusal(1, '数量有误');
    for (const [id, count] of merge(costs)) {
      if (this.owned(id) < count) throw new Refusal(notEnough, `${itemName(id)}不足`);
    }
    if (new Set(usedUp).size < usedUp.length || !usedUp.every((id) => this.pieces.has(id)))
      throw new Refusal(notEnough, '所选物品已不存在');
    const changes = merge([...costs.map(([id, count]): Stack => [id, -count]), ...gains]);
    const newPieces = [...changes].filter(([id]) => isPiece(id));
    if (newPieces.some(([, count]) => count > gameConf.pkgMax)) throw new Refusal(1, '背包空间不足');

    const levelBefore = this.level;
    const goods = new pb.Goods();
    for (const id of usedUp) this.pieces.remove(id, goods);
    for (const [id, count] of newPieces) this.pieces.add(id, count, goods);
    valueNewPieces(goods, this);
    for (const [id, count] of changes) if (!isPiece(id)) this.add(id, count);
    if (changes.has(item.experience)) this.growUp();
    const told = [...changes.keys()];
    if (this.level > levelBefore) {
      this.push(heroChange(this));
      for (const { levelUp } of this.server.features) levelUp?.(this);
      told.unshift(levelProp);
    }
    goods.changes = [...changes].map(([index, count]) => new pb.Item({ index, count }));
    return this.fillIn(goods, told);
  }

  /** All that he has, and what he has no more, for a client that still shows an old state. */
  get belongings(): pb.Goods {
    const goods = new pb.Goods();
    this.pieces.tellAll(goods);
    return this.fillIn(goods, [...this.items.keys(), ...this.props.keys()]);
  }

  private add(id: number, count: number): void {
    const store = isAmount(id) ? this.props : this.items;
    store.set(id, (store.get(id) ?? 0) + count);
  }

  /** Experience counts from the start of the level. */
  private growUp(): void {
    let level = this.level;
    let experience = this.props.get(item.experience)!;
    while (level < topLevel && experience >= levelExperience(level)) experience -= levelExperience(level++);
    this.props.set(levelProp, level);
    this.props.set(item.experience, experience);
  }

  /** The client takes totals of what stacks. */
  private fillIn(goods: pb.Goods, ids: readonly number[]): pb.Goods {
    for (const index of ids.filter((id) => !isPiece(id))) {
      const count = this.owned(index);
      if (isAmount(index)) goods.userProps.set(index, BigInt(count));
      else if (count === 0) goods.delItems.push(index);
      else goods.items.push(new pb.Item({ index, count }));
    }
    return goods;
  }
}

/** One sum for each id; what comes out even is left out. */
function merge(stacks: readonly Stack[]): Map<number, number> {
  const totals = new Map<number, number>();
  for (const [id, count] of stacks) totals.set(id, (totals.get(id) ?? 0) + count);
  return new Map([...totals].filter(([, count]) => count !== 0));
}
