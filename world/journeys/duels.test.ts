/*
 * Sets two players against each other, first on the arena ladder and then over a city, and checks
 * that the beaten one learns of it on his own page. prepareWorld fills one and other, which
 * helpers and tests share. The screen opens each fight, beatDown ends it on the server, and polls
 * wait until scene, ladder or holding have followed. In both halves the loser then strikes back
 * through the same helper, with the parts exchanged.
 */
import { expect, it } from 'vitest';
import { SceneObjType } from '../../src/battle/codes';
import { type GamePage, type Player, smallPageSize } from '../../tools/play';
import { warOf } from '../server/modes/cityWar/cityWarFights';
import type { City } from '../server/modes/cityWar/cityWarMap';
import type { Player as Role } from '../server/player';
import { type Actor, dwellers, RobotActor } from '../server/scene/actors';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { cityScene } from '../tables/content/regions';
import { fell, playground, prepareWorld, setTime } from './journey';

const hour = 3600;
const arena = 'ArenaDlg.viewStack.selection.instance';

interface Fighter {
  player: Player;
  role: Role;
}
let one: Fighter;
let other: Fighter;

prepareWorld(async () => {
  [one, other] = await Promise.all([enter(), enter()]);
});

async function enter(): Promise<Fighter> {
  const player = await playground.newPlayer(smallPageSize);
  return { player, role: await player.enterGame(playground.world, { preset: 'master' }) };
}

const sceneOf = ({ role }: Fighter) => role.part(whereaboutsOf).scene;
/**
 * While the fighter is in no scene this is an empty list, so polls go on instead of failing.
 */
const actorsAround = (fighter: Fighter): Actor[] => [...(sceneOf(fighter)?.actors.values() ?? [])];

function beatDown(fighter: Fighter, victims: readonly Actor[]): void {
  const scene = sceneOf(fighter)!;
  // The fighter is passed along as a player of this scene, so he must have entered it before this
  // is called.
  fell(victims, scene.players.get(fighter.role.userId)!, scene);
}
const errors = (): string[] => [...one.player.errors, ...other.player.errors];

// ---------------------------------------------------------------- the arena

/** Where the fighter sees him; -1 for nowhere. */
const placeOf = ({ player }: Fighter, { role }: Fighter): Promise<number> =>
  player.inGame(
    ({ gameGlobal }, id) => gameGlobal.manager.arena.ranks!.findIndex((entry) => entry.id === id),
    role.userId,
  );

/** Looks at the ladder as it is now, and beats who stands above. */
async function beat(fighter: Fighter, rival: Fighter): Promise<void> {
  const { player } = fighter;
  await player.tap(`${arena}.btnRefresh`);
  // Places count from the top, so the greater one is further down: at 7, with the rival at 4, the
  // fighter stands below him. Both are asked anew in each round, since the refreshed ladder takes
  // a moment to come.
  const isBelow = async () => (await placeOf(fighter, fighter)) > (await placeOf(fighter, rival));
  await expect.poll(isBelow).toBe(true);
  await player.tap(`${arena}.cells.${await placeOf(fighter, rival)}.btn`);
  // The rival does not fight himself: a robot with his user id stands in for him, and it may
  // appear later than the scene.
  const double = () => actorsAround(fighter).find((it) => it instanceof RobotActor);
  await expect.poll(() => double()?.info.user?.userId).toBe(rival.role.userId);
  beatDown(fighter, [double()!]);
  await player.tap('ArenaWinDlg.btnSure');
  await expect.poll(() => sceneOf(fighter)?.row.idx).toBe(cityScene);
  // The ladder opens again on arrival, and whoever looks at it sees no notices.
  await player.waitFor(`${arena}.btnRefresh`);
}

it('Whoever is beaten in the arena reads of it, finds the winner above him and strikes back', async () => {
  for (const { player } of [one, other]) await player.openFromMenu('btnArena', 'ArenaDlg');
  await one.player.tap(`${arena}.btnRefresh`);
  await expect.poll(() => placeOf(one, other)).toBeGreaterThan(0);
  const isOneAbove = (await placeOf(one, one)) < (await placeOf(one, other));
  // Both entered at once, so either may stand higher. The lower one must begin, since beat waits
  // until its fighter is below the rival.
  const [upper, lower] = isOneAbove ? [one, other] : [other, one];
  await beat(lower, upper);

  await upper.player.openFromMenu('btnMail', 'MailDlg');
  await upper.player.waitForText('竞技场战报');
  await upper.player.openFromMenu('btnArena', 'ArenaDlg');
  await beat(upper, lower);
  expect(errors()).toEqual([]);
});

// ---------------------------------------------------------------- the city war

/** Near the middle of the map, where each sees the other's city. */
function settle(lords: readonly Fighter[]): City[] {
  const war = warOf(lords[0]!.role);
  war.nextRaidAt = Number.POSITIVE_INFINITY;
  // All old holdings go before any new one is given, so that one lord can get a city that the
  // other held.
  for (const { role } of lords) {
    const city = war.cityOf(role.userId);
    if (city) city.holding = null;
  }
  return lords.map(({ role }, place) => {
    // The first lord gets city 1 and the second city 2.
    const city = war.cities.get(1 + place)!;
    war.hold(city, role.userId, role.clock.nowSeconds - 6 * hour);
    return city;
  });
}

/** From the map to the last blow. Those who defend the city fall once so many have come. */
async function besiege(attacker: Fighter, { row: { mineName } }: City, defenders: number): Promise<void> {
  const { player } = attacker;
  await player.tapUntilOpen('CityWarEnemyInfoDlg', () => player.tapText(mineName!));
  await player.tap('CityWarEnemyInfoDlg.btnAttack');
  const found = () =>
    actorsAround(attacker).filter(({ teamId, type }) => teamId === dwellers && type === SceneObjType.USER);
  // The number has to be complete, since whoever came after beatDown had run would be left
  // standing.
  await expect.poll(() => found().length).toBe(defenders);
  beatDown(attacker, found());
}

it('A lord who loses his city though he came to defend it reads who has it, and takes it back', async () => {
  const [robber, lord] = [one, other];
  const city = settle([robber, lord])[1]!;
  const holder = () => city.holding?.holder;
  await lord.player.closeScreens();
  await robber.player.show('CityWarEntranceDlg');
  await robber.player.tap('CityWarEntranceDlg.btnEnter');
  /** From the map, where his city burns. */
  const defend = async (): Promise<void> => {
    const { player } = lord;
    await player.waitForText('攻 城');
    await player.show('CityWarEntranceDlg');
    await player.tap('CityWarEntranceDlg.btnEnter');
    await player.tapUntilOpen('CityWarMyCityInfoDlg', () => player.tapText(city.row.mineName!));
    await player.tap('CityWarMyCityInfoDlg.btnPlunder');
  };
  // Both must run side by side: the siege waits for its three defenders while the lord is still on
  // his way to the fight.
  await Promise.all([besiege(robber, city, 3), defend()]);
  await expect.poll(holder).toBe(robber.role.userId);
  // The way back from the fight closes what he has opened too early.
  const readsReport = async (): Promise<boolean> => {
    // Each round opens the reports again and gives false while the sentence is missing, so a
    // dialog that the return from the fight has closed costs just one more try.
    const openReports = () => lord.player.tap('CityWarDetailMapDlg.btnBattleField');
    await lord.player.tapUntilOpen('CityWarBattleFieldDlg', openReports);
    const find = ({ centerOfText }: GamePage, text: string) => Boolean(centerOfText?.(text));
    return lord.player.inGame(find, `${robber.role.nickName}攻占了你的城池`);
  };
  await expect.poll(readsReport, { interval: 500 }).toBe(true);
  await lord.player.tap('CityWarBattleFieldDlg.btnClose');

  // The new lord's first minutes are over.
  await setTime(lord.role.clock.nowMs + hour * 1000, lord.player);
  // The robber is not brought to the defence this time, so the siege waits for two defenders
  // instead of three.
  await besiege(lord, city, 2);
  await expect.poll(holder).toBe(lord.role.userId);
  await lord.player.waitFor('CityWarDetailMapDlg.btnMyCity');
  await robber.player.waitFor('CityWarDetailMapDlg.btnQuickGarrison');
  expect(errors()).toEqual([]);
});
