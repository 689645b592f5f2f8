import { afterAll, beforeAll, expect, it } from 'vitest';
import { openPlayground, type Player, type Playground } from '../../tools/play';
import type { Player as ServerPlayer } from '../server/player';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { item } from '../tables/itemIds';

interface Figure {
  id: number;
  actorType: number;
  died: boolean;
  actorView: { getBodyCenter(): object; parent: { localToGlobal(point: object): object } };
  getDistance(other: object): number;
}

/** What the page knows of its battle. */
interface PageGame {
  gameGlobal: {
    manager: { fight: { enterWildCrowdsBattle(sceneId: number): void } };
    curBattle: {
      sceneId: number;
      isStartAi: boolean;
      actorTeam: { mainActor: Figure | null; enemyTeam: Map<number, Figure> };
    } | null;
  };
}

const phone = { width: 360, height: 640 };
/** Fights pass as slowly as the machine draws. */
const patience = { timeout: 240_000, interval: 1000 };
/** Its common monsters leave new players alone. */
const field = 20_001;

let playground: Playground;
let player: Player;
beforeAll(async () => {
  playground = await openPlayground();
  player = await playground.newPlayer(phone);
});
afterAll(() => playground?.close());

const hero = (): ServerPlayer => playground.world.control.online[0]!;
const place = () => {
  const { scene } = hero().part(whereaboutsOf);
  return { sceneId: scene?.row.idx, ...scene?.players.get(hero().userId)?.at };
};

const waitForBattle = (sceneId: number) =>
  player.page.waitForFunction((wanted) => {
    const { curBattle } = (globalThis as unknown as PageGame).gameGlobal;
    return curBattle?.sceneId === wanted && curBattle.isStartAi && curBattle.actorTeam.mainActor;
  }, sceneId);

async function tapAt(x: number, y: number): Promise<void> {
  await player.page.mouse.click(x, y, { delay: 60 });
}

/** Drags over the free map until the hero has come up. */
async function steerUp(): Promise<void> {
  const { mouse } = player.page;
  const row = (): number => place().y ?? 0;
  const start = row();
  await mouse.move(phone.width / 2, phone.height / 2);
  await mouse.down();
  await mouse.move(phone.width / 2, phone.height / 2 - 40, { steps: 4 });
  await expect.poll(row, patience).toBeLessThan(start);
  await mouse.up();
}

/** Where the nearest common monster stands, in points of the design: two for each of the phone's. */
const findPrey = () =>
  player.page.evaluate(() => {
    const { curBattle } = (globalThis as unknown as PageGame).gameGlobal;
    const { mainActor, enemyTeam } = curBattle!.actorTeam;
    const [prey] = [...enemyTeam.values()]
      .filter(({ actorType, died }) => actorType === 0 && !died)
      .sort((one, other) => mainActor!.getDistance(one) - mainActor!.getDistance(other));
    const { actorView } = prey!;
    return actorView.parent.localToGlobal(actorView.getBodyCenter()) as { x: number; y: number };
  });

it('A hero walks through the city, kills in the field, and is back there after a lost connection', async () => {
  const { control } = playground.world;
  await player.enterGame(playground.world);
  await waitForBattle(hero().part(whereaboutsOf).lastOpenScene);
  const start = place();
  await expect
    .poll(async () => {
      await tapAt(phone.width / 2 - 40, phone.height / 2 + 90);
      return place();
    })
    .not.toEqual(start);

  await player.page.evaluate((sceneId) => {
    (globalThis as unknown as PageGame).gameGlobal.manager.fight.enterWildCrowdsBattle(sceneId);
  }, field);
  await waitForBattle(field);
  await player.tap('FightView.aniAuto');
  await steerUp();
  await expect
    .poll(async () => {
      // Toward a monster that is out of sight, and then on it; buttons lie along the edges.
      const { x, y } = await findPrey();
      await tapAt(Math.max(60, Math.min(x / 2, 240)), Math.max(120, Math.min(y / 2, 420)));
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
