/*
 * Plays single blows and whole fights through `hit` with the chance pinned, so that each result
 * can be worked out by hand. The first test sends one role against three monsters in a row; the
 * table after it checks one rule of the damage formula per row. No scene takes part: the actors
 * are built directly, and the first test takes the damage off their hp itself.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { monsterOf, regions } from '../../tables/content/regions';
import { findRow } from '../../tables/lookup';
import { GameServer } from '../gameServer';
import { type Actor, MonsterActor, PlayerActor } from './actors';
import { hit } from './combat';

const slash = 1001;
const common = findRow('monsters', monsterOf(regions[0]!, 1))!;

it('lets a new role without equipment win against the first pack', () => {
  const server = new GameServer({ debug: false });
  const { accounts, clock } = server;
  clock.setChance(() => 0.5);
  const at = { x: 0, y: 0 };
  const role = new PlayerActor(1, at, accounts.enter('novice', 1));
  const strike = (attacker: Actor, target: Actor, skillId: number): void => {
    const { damage } = hit(attacker, target, skillId * 1000 + 1, clock);
    target.hp -= damage;
  };
  // The role keeps his wounds from one monster to the next, and a monster felled in a round still
  // deals its blow in that round.
  for (let n = 0; n < 3; n++) {
    const monster = new MonsterActor(2, at, common, 0);
    while (monster.isAlive && role.isAlive) {
      strike(role, monster, slash);
      strike(monster, role, common.skillIds![0]!);
    }
  }
  server.close();
  expect(role.hp).toBeGreaterThan(role.maxHp / 2);
});

describe('a blow of a role', () => {
  let server: GameServer;
  beforeEach(() => {
    server = new GameServer({ debug: false });
  });
  afterEach(() => server.close());

  const at = { x: 0, y: 0 };
  const plain = { 100040: 1000, 100050: 1000 };
  /** Blow and cut with these properties, at a chance of a tenth: it hits, and is not critical by itself. */
  function blow(own: Record<number, number>, foe: Record<number, number> = {}): number[] {
    const { accounts, clock } = server;
    // Without agility and accuracy the miss chance is 0.05, and so is the critical one; a draw of
    // 0.1 is below neither.
    clock.setChance(() => 0.1);
    const role = new PlayerActor(1, at, accounts.enter('striker', 1));
    const monster = new MonsterActor(2, at, common, 0);
    const toMap = (properties: object) =>
      new Map(Object.entries(properties).map(([id, amount]) => [Number(id), amount as number]));
    role.properties = toMap({ ...plain, ...own });
    monster.properties = toMap(foe);
    const { damage, cut } = hit(role, monster, slash * 1000 + 1, clock);
    return [damage, cut];
  }

  // With a draw of 0.1, a level of 100 makes the critical chance 0.05 + 0.1 = 0.15, so 1000
  // becomes 1500; a toughness of 90 leaves 0.06, and it stays 1000. The cut is 200 + 1000 * 500 /
  // 10,000 = 250.
  it.each<{ rule: string; own: Record<number, number>; foe?: Record<number, number>; result: number[] }>([
    { rule: 'is its attack', own: {}, result: [1000, 0] },
    { rule: 'cuts monsters besides', own: { 100490: 200, 100520: 500 }, result: [1000, 250] },
    { rule: 'is critical by level', own: { 100160: 100 }, result: [1500, 0] },
    {
      rule: 'is critical by rate, and stronger then',
      own: { 100530: 2000, 100180: 2000 },
      result: [1700, 0],
    },
    { rule: 'is less critical to the tough', own: { 100160: 100 }, foe: { 100170: 90 }, result: [1000, 0] },
    { rule: 'is blocked by half', own: {}, foe: { 100430: 200 }, result: [500, 0] },
    { rule: 'falls with all its might by luck', own: { 100040: 0, 100100: 9 }, result: [1000, 0] },
  ])('$rule', ({ own, foe, result }) => {
    expect(blow(own, foe)).toEqual(result);
  });
});
