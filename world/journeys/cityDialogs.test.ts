/*
 * Plays two stretches of the city war on a page and checks them against the server's own objects:
 * what the screen does must agree with what the player owns and what his city holds. Both start
 * from the map that goOn opens, and home, filled in while the player is equipped, serves both.
 * control spoils an answer and is cleared again before the journey goes on.
 */
import { expect, it } from 'vitest';
import { daySeconds } from '../server/clock';
import { warOf } from '../server/modes/cityWar/cityWarFights';
import type { City } from '../server/modes/cityWar/cityWarMap';
import { item } from '../tables/itemIds';
import { control, player, preparePlayer, role, setTime } from './journey';

const map = 'CityWarDetailMapDlg';

let home: City;
preparePlayer({
  preset: 'master',
  equip(master) {
    home = warOf(master).cityOf(master.userId)!;
  },
  async goOn() {
    await player.openFromMenu('btnCitywar', 'CityWarEntranceDlg');
    await player.tap('CityWarEntranceDlg.btnEnter');
  },
});

const ingots = () => role.owned(item.ingot);
/** The map stands still there once its picture has come. */
const ownMarker = () =>
  player.inGame(({ findComponent, centerOfNode }, index) => {
    const { markers } = findComponent<{ markers: Map<number, { btnCity: { width: number } }> }>(
      'CityWarDetailMapDlg',
    )!;
    // A button without width counts as absent, so the poll goes on until it has a size and a
    // centre worth tapping.
    const button = markers.get(index)?.btnCity;
    return button?.width ? centerOfNode(button) : null;
  }, home.index);

it('The peace of the own city is paid once', async () => {
  await player.tap(`${map}.btnMyCity`);
  await expect.poll(ownMarker).toBeTruthy();
  await player.tapAt((await ownMarker())!);
  const before = ingots();
  control.refuse('MineProtectReq', 1, '稍后再来');
  await player.tap('CityWarMyCityInfoDlg.btnProtect');
  await player.reads('稍后再来', () => player.tapText('确定'));
  expect(ingots()).toBe(before);
  control.clear();

  await player.tap('CityWarMyCityInfoDlg.btnProtect');
  const yes = await player.waitForText('确定');
  // Two taps fall on the same spot, yet the price may be taken once: from 500 ingots 400 must be
  // left, not 300.
  await player.tapAt(yes, 2);
  await player.waitUntilClosed('CityWarMyCityInfoDlg');
  expect(ingots()).toBe(before - 100);
  expect(home.holding!.protectedAt).toBeGreaterThan(0);
});

it('A reward whose answer was lost is there all the same, and the next day begins at nothing', async () => {
  warOf(role).score(home, role.userId, 200);
  await player.tap(`${map}.grpBox`);
  const page = 'CityWarRankDlg.viewStack.selection.instance';
  control.closeAfter('AwardsPickupReq');
  const before = role.owned(item.dragonCoin);
  await player.tap(`${page}.lstTarget.[0].btnGet`);
  // The answer is lost to the page, so the coins are read on the server's side: 20 more prove that
  // the pickup went through.
  await expect.poll(() => role.owned(item.dragonCoin)).toBe(before + 20);
  control.clear();
  // The map has gone with the connection; the player comes back into the world.
  await expect.poll(() => player.inGame(({ gameGlobal }) => gameGlobal.curBattle !== null)).toBe(true);

  await player.show('CityWarRankDlg');
  await player.waitFor(`${page}.lstTarget.[0].imgGet`);
  // Right after midnight: as the day goes on, the city earns its lord a place.
  await setTime((role.clock.dayStartSeconds + daySeconds) * 1000);
  await player.show('CityWarRankDlg', [1]);
  await player.waitForText('未上榜');
  expect(player.errors).toEqual([]);
});
