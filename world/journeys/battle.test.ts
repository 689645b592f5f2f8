import { expect, it } from 'vitest';
import { type GamePage, smallPageSize } from '../../tools/play';
import type { Player as Role } from '../server/player';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { item } from '../tables/itemIds';
import { control, player, preparePlayer } from './journey';

interface Figure {
  id: number;
  actorType: number;
  died: boolean;
  actorView: { getBodyCenter(): object; parent: { localToGlobal(point: object): object } };
  getDistance(other: object): number;
}

interface Battle {
  sceneId: number;
  isStartAi: boolean;
  actorTeam: { mainActor: Figure | null; enemyTeam: Map<number, Figure> };
}

/** Fights pass as slowly as the machine draws. */
const patience = { timeout: 240_000, interval: 1000 };
/** Its common monsters leave new players alone. */
const field = 20_001;

preparePlayer();

const hero = (): Role => control.online[0]!;
const place = () => {
  const { scene } = hero().part(whereaboutsOf);
  return { sceneId: scene?.row.idx, ...scene?.players.get(hero().userId)?.at };
};

const waitForBattle = (sceneId: number) =>
  player.page.waitForFunction((wanted) => {
    const battle = (globalThis as unknown as GamePage).gameGlobal.curBattle as Battle | null;
    return battle?.sceneId === wanted && battle.isStartAi && battle.actorTeam.mainActor;
  }, sceneId);

/** Drags over the free map until the hero has come up. */
async function steerUp(): Promise<void> {
  const { mouse } = player.page;
  const row = (): number => place().y ?? 0;
  const start = row();
  await mouse.move(smallPageSize.width / 2, smallPageSize.height / 2);
  await mouse.down();
  await mouse.move(smallPageSize.width / 2, smallPageSize.height / 2 - 40, { steps: 4 });
  await expect.poll(row, patience).toBeLessThan(start);
  await mouse.up();
}

/** Where the nearest common monster stands, in points of the design: two for each of the phone's. */
const findPrey = () =>
  player.inGame(({ gameGlobal }) => {
    const { mainActor, enemyTeam } = (gameGlobal.curBattle as Battle).actorTeam;
    const [prey] = [...enemyTeam.values()]
      .filter(({ actorType, died }) => actorType === 0 && !died)
      .sort((one, other) => mainActor!.getDistance(one) - mainActor!.getDistance(other));
    const { actorView } = prey!;
    return actorView.parent.localToGlobal(actorView.getBodyCenter()) as { x: number; y: number };
  });

it('A hero walks through the city, kills in the field, and is back there after a lost connection', async () => {
  await waitForBattle(hero().part(whereaboutsOf).lastOpenScene);
  const start = place();
  await expect
    .poll(async () => {
      await player.tapAt({ x: smallPageSize.width / 2 - 40, y: smallPageSize.height / 2 + 90 });
      return place();
    })
    .not.toEqual(start);

  await player.inGame(({ gameGlobal }, sceneId) => {
    gameGlobal.manager.fight.enterWildCrowdsBattle(sceneId);
  }, field);
  await waitForBattle(field);
  await player.tap('FightView.aniAuto');
  await steerUp();
  let taps = 0;
  await expect
    .poll(async () => {
      // An offer that has just come may have taken the last tap.
      await player.closeScreens();
      // Toward a monster that is out of sight, and then on it; buttons lie along the edges.
      const { x, y } = await findPrey();
      const free = (left: number, top: number) => ({
        x: Math.max(60, Math.min(left, 240)),
        y: Math.max(120, Math.min(top, 420)),
      });
      const near = free(x / 2, y / 2);
      // No way leads onto a tree, so each tap on the ground goes a little elsewhere.
      const isPrey = near.x === x / 2 && near.y === y / 2;
      const aside = isPrey ? 0 : ((taps++ % 5) - 2) * 30;
      await player.tapAt(free(near.x + aside, near.y - aside));
      return hero().owned(item.experience);
    }, patience)
    .toBeGreaterThan(0);

  control.closeAll();
  await expect.poll(() => control.online.length, patience).toBe(0);
  await expect.poll(() => control.online.length && place().sceneId, patience).toBe(field);
  await waitForBattle(field);
  // Every battle begins with a hero who fights by himself.
  const experience = hero().owned(item.experience);
  await expect.poll(() => hero().owned(item.experience), patience).toBeGreaterThan(experience);
  expect(player.errors).toEqual([]);
}, 400_000);
