/*
 * Lets two players on pages of their own take a city from each other. The robber storms it first,
 * its lord reads the report, the clock moves on an hour, and the siege runs the other way with the
 * robber coming to the defence. besiege serves both directions; the part of the defending side is
 * handed in as a callback, which must finish before the defenders are weakened. The outcome is
 * read from city.holding on the server.
 */
import { expect, it } from 'vitest';
import { type Player, smallPageSize } from '../../tools/play';
import { warOf } from '../server/modes/cityWar/cityWarFights';
import type { City } from '../server/modes/cityWar/cityWarMap';
import type { Player as Role } from '../server/player';
import { dwellers } from '../server/scene/actors';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { control, playground, prepareWorld } from './journey';

const hour = 3600;

interface Lord {
  player: Player;
  role: Role;
}

prepareWorld();

const sceneOf = ({ role }: Lord) => role.part(whereaboutsOf).scene;

/** Both live near the middle of the map, where each sees the other's city. */
async function enter(cityIndex: number): Promise<Lord> {
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.enterGame(playground.world, { preset: 'master' });
  const war = warOf(role);
  // A raid would come between the two lords; at this time none ever falls due.
  war.nextRaidAt = Number.POSITIVE_INFINITY;
  // The city he holds already is let go first, so that he starts from the one at cityIndex.
  war.cityOf(role.userId)!.holding = null;
  war.hold(war.cities.get(cityIndex)!, role.userId, role.clock.nowSeconds - 6 * hour);
  return { player, role };
}

async function openMap({ player }: Lord): Promise<void> {
  await player.openFromMenu('btnCitywar', 'CityWarEntranceDlg');
  await player.tap('CityWarEntranceDlg.btnEnter');
  await player.waitFor('CityWarDetailMapDlg.btnRank');
}

/** From the map to the first blow, at which everybody falls who defends the city. */
async function besiege(attacker: Lord, { row: { mineName } }: City, meetsLord: () => Promise<void>) {
  await attacker.player.tapText(mineName!);
  await attacker.player.tap('CityWarEnemyInfoDlg.btnAttack');
  await meetsLord();
  const defenders = () =>
    [...(sceneOf(attacker)?.actors.values() ?? [])].filter(({ teamId }) => teamId === dwellers);
  await expect.poll(() => defenders().length).toBeGreaterThan(1);
  // The defenders are only weakened here; the blow that fells them still has to come from the
  // fight itself.
  for (const defender of defenders()) defender.hp = 1;
}

it('Whoever loses his city reads who has taken it, and takes it back from a lord who defends it', async () => {
  const [robber, lord] = await Promise.all([enter(1), enter(2)]);
  const city = warOf(lord.role).cityOf(lord.role.userId)!;
  const holder = () => city.holding?.holder;
  await openMap(robber);
  await besiege(robber, city, async () => {
    await lord.player.waitForText('攻 城');
  });
  await expect.poll(holder).toBe(robber.role.userId);

  await openMap(lord);
  await lord.player.tap('CityWarDetailMapDlg.btnBattleField');
  await lord.player.waitForText(`${robber.role.nickName}攻占了你的城池`);
  await lord.player.tap('CityWarBattleFieldDlg.btnClose');

  // The new lord's first minutes are over.
  control.setTime(lord.role.clock.nowMs + hour * 1000);
  // The clock has jumped, so both pages ask for the time anew instead of counting on from the old
  // one.
  for (const { player } of [robber, lord])
    await player.inGame(({ gameGlobal }) => gameGlobal.manager.player.reqPintServerTime());
  await besiege(lord, city, async () => {
    await robber.player.tapText('前往');
    // The lord must not win before the robber stands in the same scene, or the city would fall
    // without him.
    await expect.poll(() => sceneOf(robber)?.players.size).toBe(2);
  });
  await expect.poll(holder).toBe(lord.role.userId);
  await lord.player.waitFor('CityWarDetailMapDlg.btnMyCity');
  await robber.player.waitFor('CityWarDetailMapDlg.btnQuickGarrison');
  expect([...lord.player.errors, ...robber.player.errors]).toEqual([]);
});
