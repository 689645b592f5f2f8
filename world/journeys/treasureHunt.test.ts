/*
 * Sends a player to the treasure seeker twice, the first time with the entry refused and the
 * second time granted, and then cuts the connection inside the treasure's scene. Where he stands
 * is read from the server, while walking to the seeker is asked of the client.
 */
import { expect, it } from 'vitest';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { npc } from '../tables/content/city';
import { copyScene } from '../tables/content/modes/copies';
import { regions } from '../tables/content/regions';
import { control, player, preparePlayer, role } from './journey';

preparePlayer({ preset: 'master' });

it('A player walks to the treasure seeker, follows his map, and is back at the treasure after a cut', async () => {
  const scene = () => role.part(whereaboutsOf).scene;
  const figure = () => scene()?.players.get(role.userId);
  const treasure = copyScene.treasure(regions[2]!);
  const visitSeeker = async (): Promise<void> => {
    // The client can only walk a hero it has; right after a change of scene there may be none yet.
    const hasRole = () =>
      player.inGame(({ gameGlobal }) => {
        const battle = gameGlobal.curBattle as { actorTeam: { mainActor: unknown } } | null;
        return Boolean(battle?.actorTeam.mainActor);
      });
    await expect.poll(hasRole).toBe(true);
    await player.inGame(({ gameGlobal }, id) => gameGlobal.manager.fight.moveToNpc(id), npc.treasureSeeker);
  };
  await visitSeeker();

  control.refuse('CopyPrepareReq', 1, '稍后再试');
  await player.reads('稍后再试', () => player.tap('TreasureHuntDlg.btnFunc'));
  control.clear();
  await expect.poll(() => figure() !== undefined).toBe(true);
  expect(scene()!.row.idx).not.toBe(treasure);

  await visitSeeker();
  await player.tap('TreasureHuntDlg.btnFunc');
  // Both in one look, as the scene may be set before his figure stands in it.
  await expect.poll(() => scene()?.row.idx === treasure && figure() !== undefined).toBe(true);

  const before = figure();
  control.closeAll();
  // The old figure may still be there just after the cut, so a different object is awaited as
  // proof of his return.
  await expect.poll(() => figure() !== undefined && figure() !== before).toBe(true);
  expect(scene()!.row.idx).toBe(treasure);
  expect(player.errors).toEqual([]);
});
