/*
 * Takes one player through attacks on other cities and on his own, with refusals and broken
 * connections in between. Each journey acts on the screen and follows the scene id to learn where
 * the player has arrived. neighbour supplies a target before the map is opened, so that the map
 * finds its new lord in place. Where only the way there and back matters, startFight and endFight
 * decide the fight on the server.
 */
import { expect, it } from 'vitest';
import { CityType } from '../../src/modes/cityWar/cityWarCodes';
import { endFight, startFight, warOf } from '../server/modes/cityWar/cityWarFights';
import type { City, CityWar } from '../server/modes/cityWar/cityWarMap';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { copyScene } from '../tables/content/modes/copies';
import { gameConf } from '../tables/content/settings/gameConf';
import { control, player, preparePlayer, role } from './journey';

const patience = { timeout: 60_000, interval: 250 };
const mainCity = Number(gameConf.mainCityId);
const longAgoSeconds = 6 * 3600;

let war: CityWar;
preparePlayer({
  preset: 'master',
  equip(master) {
    war = warOf(master);
    war.nextRaidAt = Number.POSITIVE_INFINITY;
  },
});

const sceneId = () => role.part(whereaboutsOf).scene?.row.idx;
const arriveIn = (scene: number) => expect.poll(sceneId, patience).toBe(scene);

async function openMap(): Promise<void> {
  await player.openFromMenu('btnCitywar', 'CityWarEntranceDlg');
  await player.tap('CityWarEntranceDlg.btnEnter');
  await player.waitFor('CityWarDetailMapDlg.btnMyCity');
}

/** One of the nearest to the player's own, so that it is in sight; its lord can be attacked. */
function neighbour(place = 0): City {
  const own = war.cityOf(role.userId)!.row;
  // Straight distance: a city 3 away on one axis and 4 on the other lies 5 away.
  const distance = ({ row: { coordinate } }: City) =>
    Math.hypot(...own.coordinate!.map((it, axis) => it - coordinate![axis]!));
  // The holder plays no part in the choice, so places 0 and 1 give two different cities, though
  // the first has just changed hands.
  const city = [...war.cities.values()]
    .filter(({ row }) => row.areaId === own.areaId && row.type === CityType.ordinary && row.id !== own.id)
    .sort((one, other) => distance(one) - distance(other))[place];
  const lord = war.idleRobots().find(({ id }) => !war.areAllies(id, role.userId))!.id;
  war.hold(city!, lord, role.clock.nowSeconds - longAgoSeconds);
  return city!;
}

it('A city is taken once, however often the button is tapped, and nothing is lost by a refusal', async () => {
  const city = neighbour();
  await openMap();
  await player.tapText(city.row.mineName!);
  control.refuse('MineStartReq', 1, '稍后再试');
  await player.reads('稍后再试', () => player.tap('CityWarEnemyInfoDlg.btnAttack'));
  control.clear();
  // Three taps at one point must lead to one siege, and the refusal before them must have left the
  // button usable.
  await player.tapAt(await player.waitFor('CityWarEnemyInfoDlg.btnAttack'), 3);
  await arriveIn(copyScene.citySiege);
  await player.waitFor('CityWarFightBattleDlg.btnClose');
  // The siege is decided on the server; with true the attacker wins, as the check of cityOf below
  // shows.
  endFight(war, city, true);
  await player.waitFor('CityWarDetailMapDlg.btnMyCity');
  expect(war.cityOf(role.userId)).toBe(city);
  await player.tapText(city.row.mineName!);
  await player.tap('CityWarMyCityInfoDlg.btnClose');
  await player.tap('CityWarDetailMapDlg.btnBack');
  await arriveIn(mainCity);
  expect(player.errors).toEqual([]);
});

it('Who leaves a robbery may pay for the next one, and whoever loses the connection finds back', async () => {
  const city = neighbour();
  const next = neighbour(1);
  await openMap();
  control.closeAll();
  await arriveIn(mainCity);
  await openMap();
  await player.tapText(city.row.mineName!);
  // The robbery has begun on the server when the connection breaks, so the player lands in the
  // main city first and is then offered the way back to the fight.
  control.closeAfter('MineStartReq');
  await player.tap('CityWarEnemyInfoDlg.btnPlunder');
  await arriveIn(mainCity);
  control.clear();
  await player.waitForText('掠 夺');
  await player.tapText('前往');
  await arriveIn(copyScene.cityRaid);
  await player.tap('CityWarFightBattleDlg.btnClose');
  await player.waitFor('CityWarDetailMapDlg.btnMyCity');
  await player.tapText(next.row.mineName!);
  await player.tap('CityWarEnemyInfoDlg.btnPlunder');
  // The next robbery comes with a question, and the raid scene opens once its first button is
  // tapped.
  await player.tap('MsgBox.btnFirst');
  await arriveIn(copyScene.cityRaid);
  await player.tap('CityWarFightBattleDlg.btnClose');
  await player.waitFor('CityWarDetailMapDlg.btnMyCity');
  await player.tap('CityWarDetailMapDlg.btnBack');
  await arriveIn(mainCity);
});

it('Whose own city is attacked is called home, and gets out even when the map refuses him', async () => {
  const own = war.cityOf(role.userId)!;
  startFight(war, own, 1, war.idleRobots()[0]!.id);
  await player.waitForText('掠 夺');
  await player.tapText('前往');
  await arriveIn(copyScene.cityRaid);
  // With the list of the map refused, the end of the fight must still bring him to the main city
  // and not leave him in the raid.
  control.refuse('MineListReq');
  endFight(war, own, false);
  await arriveIn(mainCity);
});
