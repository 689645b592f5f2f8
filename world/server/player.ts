import { randomUUID } from 'node:crypto';
import { pb } from '#pb';
import { itemName } from '../tables/lookup';
import type { GameServer } from './gameServer';
import { Refusal } from './handlers';
import type { Session } from './session';

/** [item or currency id, count], as in the tables. */
export type Stack = readonly [id: number, count: number];

export const prop = { level: 1, gold: 16, boundIngot: 17, experience: 18, vip: 20, ingot: 22 } as const;
/** Item ids below this one are amounts that the role itself carries, such as gold. */
const firstBagItem = 1000;

const notEnough = 1;

/** One role on one game server. It lives as long as the world runs. */
export class Player {
  readonly token = randomUUID();
  nickName = '';
  sex = 0;
  avatar = '';
  isNew = true;
  readonly createdAt: number;
  /** Amounts and levels that belong to the role: ids below 1000. */
  readonly props = new Map<number, number>([
    [prop.level, 1],
    [prop.gold, 10_000],
    [prop.boundIngot, 500],
    [prop.experience, 0],
    [prop.ingot, 1000],
  ]);
  readonly items = new Map<number, number>();
  session: Session | null = null;
  private readonly parts = new Map<unknown, unknown>();

  constructor(
    readonly server: GameServer,
    readonly userId: number,
    readonly openId: string,
    readonly serverId: number,
  ) {
    this.createdAt = server.clock.nowSeconds;
  }

  get clock() {
    return this.server.clock;
  }

  get level(): number {
    return this.props.get(prop.level)!;
  }

  /** What one feature keeps for this player; made at the first call. */
  part<State>(create: (player: Player) => State): State {
    if (!this.parts.has(create)) this.parts.set(create, create(this));
    return this.parts.get(create) as State;
  }

  owned(id: number): number {
    return (id < firstBagItem ? this.props : this.items).get(id) ?? 0;
  }

  /** Pushes reach the player when a client is connected; otherwise they are lost, as the state isn't. */
  push(message: pb.Message): void {
    this.session?.push(message);
  }

  /** Takes all or nothing. */
  take(...costs: Stack[]): pb.Goods {
    const totals = merge(costs);
    for (const [id, count] of totals) {
      if (this.owned(id) < count) throw new Refusal(notEnough, `${itemName(id)}不足`);
    }
    return this.change([...totals].map(([id, count]) => [id, -count]));
  }

  give(...gains: Stack[]): pb.Goods {
    return this.change([...merge(gains)]);
  }

  /** Cost and gain in one goods record, so that the client applies them together. */
  trade(costs: Stack[], gains: Stack[]): pb.Goods {
    this.take(...costs);
    const net = merge([...gains, ...costs.map(([id, count]): Stack => [id, -count])]);
    this.change(gains);
    return this.goodsAfter([...net]);
  }

  private change(changes: Stack[]): pb.Goods {
    for (const [id, count] of changes) {
      const store = id < firstBagItem ? this.props : this.items;
      const total = (store.get(id) ?? 0) + count;
      if (total === 0 && store === this.items) store.delete(id);
      else store.set(id, total);
    }
    return this.goodsAfter(changes);
  }

  /** The client takes totals of what it owns, and the differences to show. */
  private goodsAfter(changes: Stack[]): pb.Goods {
    const bag = changes.map(([id]) => id).filter((id) => id >= firstBagItem);
    return new pb.Goods({
      items: bag.filter((id) => this.items.has(id)).map((id) => ({ index: id, count: this.items.get(id)! })),
      delItems: bag.filter((id) => !this.items.has(id)),
      userProps: new Map(changes.filter(([id]) => id < firstBagItem).map(([id]) => [id, this.owned(id)])),
      changes: changes.map(([index, count]) => ({ index, count })),
      showItems: changes.filter(([, count]) => count > 0).map(([index, count]) => ({ index, count })),
    });
  }
}

function merge(stacks: readonly Stack[]): Map<number, number> {
  const totals = new Map<number, number>();
  for (const [id, count] of stacks) totals.set(id, (totals.get(id) ?? 0) + count);
  return totals;
}
