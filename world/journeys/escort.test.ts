/*
 * Follows carts on the road with their owner on one page and a robber on another. The robber meets
 * a refusal, then robs the first cart; the owner collects his reward, and a second cart arrives
 * while he is offline. The cart's state is changed on the server between the steps, and
 * control.live lets the time of a trip pass without waiting for it. Chance is fixed only while the
 * first cart sets out.
 */
import { expect, it } from 'vitest';
import type { List } from '../../src/base/component/List';
import { type Player, smallPageSize } from '../../tools/play';
import { Clock, daySeconds, hourSeconds } from '../server/clock';
import { warOf } from '../server/modes/cityWar/cityWarFights';
import { emptyRoad } from '../server/modes/escort/escortRoad';
import { gameConf } from '../tables/content/settings/gameConf';
import { item } from '../tables/itemIds';
import { control, playground, prepareWorld } from './journey';

/** Of tomorrow: trips begin anew at five in the morning. */
const noon = (new Clock().dayStartSeconds + daySeconds + 12 * hourSeconds) * 1000;
const page = 'EscortDlg.viewStack.selection.instance';
const robTab = 'EscortDlg.tbrBottom.lstTab.[1]';
const carts = `${page}.listView.lstCar`;

prepareWorld();

async function enter() {
  const player = await playground.newPlayer(smallPageSize);
  const role = await player.enterGame(playground.world, { preset: 'master' });
  await player.show('EscortDlg');
  return { player, role };
}

/** On the road as it is now. */
async function findCart(player: Player, ownerId: number): Promise<string> {
  await player.waitFor(carts);
  const row = await player.inGame(
    async ({ gameGlobal, findComponent }, [id, list]) => {
      const { escort } = gameGlobal.manager;
      await escort.reqEscortListInfo();
      // The row is the cart's index in the page's own list, which is loaded just before; scrolling
      // there brings its button within reach of the tap that follows.
      const index = escort.getAllEscortList().findIndex((cart) => cart.id === id);
      findComponent<List>(list)!.scrollTo(index);
      return index;
    },
    [ownerId, carts] as const,
  );
  return `${carts}.[${row}].btnRob`;
}

it('Whoever is refused a robbery stays at the list; whoever is robbed hears of it, and of each arrival', async () => {
  control.setTime(noon);
  const [owner, robber] = await Promise.all([enter(), enter()]);
  warOf(owner.role).nextRaidAt = Number.POSITIVE_INFINITY; // its notices would stand where those of carts do
  control.setChance(() => 0); // no robot lies in wait
  await owner.player.tap(`${page}.readyView.btnStart`);
  await owner.player.waitForText('镖车货物剩余：100%');
  control.setChance(null);

  await robber.player.tap(robTab);
  await robber.player.tap(`${page}.btnCarList`);
  const { server, serverId, userId } = owner.role;
  const cart = server.part(emptyRoad, serverId).carts.get(userId)!;
  const button = await findCart(robber.player, userId);
  // Set after the robber has the list, so his page still offers the button and the server has to
  // refuse.
  cart.robbed = 3;
  await robber.player.reads('镖车已无货可劫', () => robber.player.tap(button));
  cart.robbed = 0;
  await robber.player.page.waitForFunction(
    'gameGlobal.curBattle && !gameGlobal.manager.fight.isBattleSwitching',
  );

  // The row is looked up again, because the list may have changed since the refusal.
  await robber.player.tap(await findCart(robber.player, userId));
  await robber.player.page.waitForFunction('gameGlobal.fightViewShared.viewTarget.visible');
  await owner.player.waitForText('劫了你的镖车');
  await owner.player.waitForText('镖车货物剩余：80%');
  await robber.player.tapText('确定');

  control.live(gameConf.escortTime * 1000);
  // Read after the trip's time has passed and before the tap, so that the difference is the reward
  // of this cart alone.
  const gold = owner.role.owned(item.gold);
  await owner.player.tap(`${page}.runningView.btnReceive`);
  await expect.poll(() => owner.role.owned(item.gold)).toBe(gold + 40_000);

  // The next cart arrives while nobody can tell him.
  await owner.player.tap(`${page}.readyView.btnStart`);
  await owner.player.waitForText('镖车货物剩余');
  await owner.player.closeScreens();
  // The connection goes first and the time passes after it, so the arrival falls into the gap; the
  // notice has to come once clear lets the page return.
  control.goOffline();
  control.live(gameConf.escortTime * 1000);
  control.clear();
  await owner.player.waitForText('押 镖');
  expect([...owner.player.errors, ...robber.player.errors]).toEqual([]);
});
