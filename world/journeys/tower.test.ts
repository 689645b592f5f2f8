import { expect, it } from 'vitest';
import { towersOf } from '../server/modes/tower/towers';
import { item } from '../tables/itemIds';
import { control, player, preparePlayer, role } from './journey';

const page = 'LadderDlg.viewStack.selection.instance';

preparePlayer({ preset: 'master' });

it('Five floors fall one after another, a refusal ends it, and the next tap goes on from there', async () => {
  const floors = role.part(towersOf);
  floors.ladder = 101;
  await player.show('LadderDlg');
  await player.waitForText('碾压五层');
  await player.tap(`${page}.btnChallenge`);
  await expect.poll(() => floors.ladder).toBe(103);
  control.refuse('LadderTowerRollingReq', 1, '稍后再来');
  await player.waitForText('稍后再来');
  expect(floors.ladder).toBe(103);
  control.clear();

  await player.tap(`${page}.btnChallenge`);
  await expect.poll(() => floors.ladder).toBe(108);
  await player.tap(`${page}.imgStore`);
  await expect.poll(() => role.owned(item.soulFragment)).toBeGreaterThan(0);
  expect(player.errors).toEqual([]);
});
