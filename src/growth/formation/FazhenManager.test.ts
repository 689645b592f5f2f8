import { beforeEach, expect, it } from 'vitest';
import { Data } from '#data';
import { PartnerData } from '../../core/player/PartnerData';
import { installManagers } from '../../core/testing';
import { gameGlobal } from '../../shell/gameGlobal';
import { FazhenManager } from './FazhenManager';

const flag = 2223;
const manager = new FazhenManager();
const partner = new PartnerData();

beforeEach(() => {
  const dear = 10;
  Data.buildData(
    {
      items: { [flag]: [flag, '阵旗'] },
      partnerMatrixs: Object.fromEntries(
        [5, dear, 5, dear].map((cost, index) => [index + 1, [index + 1, '', index + 1, '', [[flag, cost]]]]),
      ),
    },
    {
      // From level 5 on a level costs more than the player has.
      asyncDataGetter: async (_, ids) =>
        (ids as number[]).map((id) => {
          const [type, level] = [Math.floor(id / 10_000), id % 10_000];
          return [id, type, level, [[flag, level < 5 ? 5 : dear]], {}, { 100010: level }];
        }),
    },
  );
  installManagers({ player: { me: { partner } } });
  Object.assign(gameGlobal, { me: { items: new Map([[flag, { count: 9 }]]) } });
});

it.each([
  { rule: 'new ones come before levels', levels: [1, 0, 0, 0], positions: [2, 0] },
  { rule: 'what is too dear stays out', levels: [5, 0, 6, 0], positions: [] },
  { rule: 'the top has no next level', levels: [10, 0, 10, 2], positions: [3] },
])('Formations that can grow: $rule', async ({ levels, positions }) => {
  partner.matrix = { 0: 1, ...Object.fromEntries(levels.map((level, index) => [index + 1, level])) };
  expect(await manager.findBadgePositions()).toEqual(positions);
  expect(await manager.checkFazhenBadge()).toBe(positions.length > 0);
});

it('adds up what the activated formations give the role', async () => {
  partner.matrix = {};
  expect(await manager.getFazhenShowProps()).toBeNull();
  partner.matrix = { 0: 3, 1: 2, 2: 0, 3: 7 };
  expect(await manager.getFazhenShowProps()).toEqual({ 100010: 9 });
});
