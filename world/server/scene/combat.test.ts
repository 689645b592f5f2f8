import { expect, it } from 'vitest';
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
