/*
 * Climbs the tower by the button that takes five floors at once, with the server's floor number as
 * the measure. A spy on the control brings a refusal in the middle of the first climb, and the
 * second climb runs undisturbed.
 */
import { expect, it, vi } from 'vitest';
import { towersOf } from '../server/modes/tower/towers';
import { item } from '../tables/itemIds';
import { control, player, preparePlayer, role } from './journey';

const page = 'LadderDlg.viewStack.selection.instance';

// The client may ask for his floor as soon as he has arrived.
preparePlayer({ preset: 'master', equip: (master) => Object.assign(master.part(towersOf), { ladder: 101 }) });

it('Five floors fall one after another, a refusal ends it, and the next tap goes on from there', async () => {
  const floors = role.part(towersOf);
  await player.show('LadderDlg');
  await player.waitForText('碾压五层');
  // Watches the answers and sets the refusal once the floor is 103, so the climb from 101 stops
  // after two floors.
  const answered = vi.spyOn(control, 'answered').mockImplementation((request) => {
    if (request === 'LadderTowerRollingReq' && floors.ladder === 103) control.refuse(request, 1, '稍后再来');
  });
  await player.reads('稍后再来', () => player.tap(`${page}.btnChallenge`));
  expect(floors.ladder).toBe(103);
  answered.mockRestore();
  control.clear();

  await player.tap(`${page}.btnChallenge`);
  // A full climb of five from 103.
  await expect.poll(() => floors.ladder).toBe(108);
  await player.tap(`${page}.imgStore`);
  await expect.poll(() => role.owned(item.soulFragment)).toBeGreaterThan(0);
  await expect.poll(() => player.textOf(`${page}.lblStore`)).toBe('产出中');
  expect(player.errors).toEqual([]);
});
