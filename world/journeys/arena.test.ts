/*
 * Plays two people against each other in the arena, each with a client of their own. The taps go
 * through the clients, while the state of the fights is read and changed directly on the server's
 * scenes. The lower one on the ladder wins first; the loser then reads the report in the mail,
 * finds the winner above and wins in turn.
 */
import { expect, it } from 'vitest';
import { type Player, smallPageSize } from '../../tools/play';
import type { Player as Role } from '../server/player';
import { RobotActor } from '../server/scene/actors';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { cityScene } from '../tables/content/regions';
import { playground, prepareWorld } from './journey';

const page = 'ArenaDlg.viewStack.selection.instance';

prepareWorld();

interface Fighter {
  player: Player;
  role: Role;
}

async function enter(): Promise<Fighter> {
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.enterGame(playground.world, { preset: 'master' });
  return { player, role };
}
const sceneOf = ({ role }: Fighter) => role.part(whereaboutsOf).scene;

/**
 * The index in the ladder that this fighter's client holds, where a smaller one is higher up; -1
 * if the role is not on it.
 */
const placeOf = ({ player }: Fighter, { role }: Fighter): Promise<number> =>
  player.inGame(
    ({ gameGlobal }, id) => gameGlobal.manager.arena.ranks!.findIndex((entry) => entry.id === id),
    role.userId,
  );
/** The ladder as it is now; the neighbours stand at its foot. */
async function look(fighter: Fighter, isBelow: (own: number, rival: number) => boolean, rival: Fighter) {
  await fighter.player.tap(`${page}.btnRefresh`);
  await expect
    .poll(async () => isBelow(await placeOf(fighter, fighter), await placeOf(fighter, rival)))
    .toBe(true);
}

/** The last blow comes early. */
async function beat(fighter: Fighter, rival: Fighter): Promise<void> {
  const { player } = fighter;
  await player.tap(`${page}.cells.${await placeOf(fighter, rival)}.btn`);
  // The rival is met as a robot that carries his user id, not as his own player. The fallback
  // covers the time before the scene exists.
  const double = () => [...(sceneOf(fighter)?.actors.values() ?? [])].find((it) => it instanceof RobotActor);
  await expect.poll(() => double()?.info.user?.userId).toBe(rival.role.userId);
  // Taken only after the robot has been seen, so the scene is surely there.
  const scene = sceneOf(fighter)!;
  double()!.hp = 1;
  scene.strike(scene.players.get(fighter.role.userId)!, [double()!], 1001, 0);
  await player.tap('ArenaWinDlg.btnSure');
  await expect.poll(() => sceneOf(fighter)?.row.idx).toBe(cityScene);
}

it('Whoever is beaten in the arena reads of it, finds the winner above him and strikes back', async () => {
  const fighters = await Promise.all([enter(), enter()]);
  for (const { player } of fighters) await player.openFromMenu('btnArena', 'ArenaDlg');
  const isThere = (own: number, rival: number) => own >= 0 && rival >= 0;
  const [one, other] = fighters;
  await look(one, isThere, other);
  // With `one` at index 3 and `other` at 5, `one` is the upper. The lower has to attack, so that
  // the win can change their order.
  const [upper, lower] =
    (await placeOf(one, one)) < (await placeOf(one, other)) ? [one, other] : [other, one];
  const isAbove = (own: number, rival: number) => isThere(own, rival) && rival < own;
  await look(lower, isAbove, upper);
  await beat(lower, upper);

  await upper.player.openFromMenu('btnMail', 'MailDlg');
  await upper.player.waitForText('竞技场战报');
  await upper.player.openFromMenu('btnArena', 'ArenaDlg');
  // The same test from the other side: the earlier winner must now stand above the one he beat.
  await look(upper, isAbove, lower);
  await beat(upper, lower);
  expect([...upper.player.errors, ...lower.player.errors]).toEqual([]);
});
