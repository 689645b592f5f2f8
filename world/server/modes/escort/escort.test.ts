/*
 * Plays rides and robberies of carts between two players, owner and robber, on a server whose time
 * the tests move themselves. Requests go straight to the handlers in escort.answers, so a refusal
 * arrives as a thrown error; one test goes through server.answer instead, because it is about two
 * requests at once. Fights are run by attack, which builds the scene, and by outcomes, which
 * reports a fall to its rules. server.live(way) carries a cart to its goal.
 */
import { beforeEach, expect, it } from 'vitest';
import { pb } from '#pb';
import { copyScene } from '../../../tables/content/modes/copies';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { item } from '../../../tables/itemIds';
import { findRow } from '../../../tables/lookup';
import { GameServer } from '../../gameServer';
import type { Player } from '../../player';
import { makeMaster } from '../../presets';
import { Scene } from '../../scene/Scene';
import { guildOf } from '../../social/guild/guilds';
import { begin } from '../sceneModes';
import { escort } from './escort';

/**
 * Milliseconds, as the clock of the server is moved in them; gameConf counts seconds.
 */
const way = gameConf.escortTime * 1000;
const day = 24 * 3600 * 1000;
/** Ten there: no cart is still on its way when the day changes at five. */
const morning = Date.UTC(2027, 0, 5, 2);
let server: GameServer;
let owner: Player;
let robber: Player;
beforeEach(() => {
  server = new GameServer({ debug: false });
  server.clock.setTime(morning);
  // No ambush by robots.
  server.clock.setChance(() => 0);
  [owner, robber] = ['owner', 'robber'].map((name) => {
    const player = server.accounts.enter(name, 1);
    player.nickName = name;
    player.give([item.escortToken, 20]);
    return player;
  }) as [Player, Player];
  return () => server.close();
});

const answers = escort.answers as unknown as Record<string, (request: object, player: Player) => never>;
const start = (player: Player, escortId = 1) => answers.EscortStartReq!({ escortId }, player);
const info = (player: Player): pb.EscortInfoAck => answers.EscortInfoReq!({}, player);
const listed = (id: number, viewer = robber): pb.EscortUserInfo | undefined =>
  (answers.EscortListInfoReq!({}, viewer) as pb.EscortListInfoAck).data.find(({ userId }) => userId === id);
const claim = (player: Player) => answers.EscortReceiveRewardReq!({}, player);

function attack(player: Player, victim: Player): Scene {
  const scene = new Scene(findRow('scenes', copyScene.escort(1))!, server.clock);
  // A refusal comes out of attack as an error, before there is a scene to answer.
  begin(scene, player, victim.userId);
  scene.join(player);
  return scene;
}
const outcomes = {
  // The first argument is who falls, the second who struck him; swapping them turns the victory
  // into a defeat.
  won: (scene: Scene) => scene.rules.fallen!(scene.monsters[0]!, roleIn(scene)),
  lost: (scene: Scene) => scene.rules.fallen!(roleIn(scene), scene.monsters[0]!),
  // Nothing to do: the test itself lets the robber leave.
  left: () => {},
};
const roleIn = ({ players }: Scene) => [...players.values()][0]!;

it.each([
  { outcome: 'won', robNumber: 1, gold: 10_000, cargo: 0.8, events: [1] },
  { outcome: 'lost', robNumber: 0, gold: 0, cargo: 1, events: [] },
  { outcome: 'left', robNumber: 0, gold: 0, cargo: 1, events: [] },
] as const)('a robbery that is $outcome costs a try, and the cart what it has lost', (row) => {
  start(owner);
  const gold = robber.owned(item.gold);
  const scene = attack(robber, owner);
  expect(listed(owner.userId)).toMatchObject({ robberNumber: 1 });
  expect(() => attack(robber, owner)).toThrow('镖车正在被劫');
  outcomes[row.outcome](scene);
  scene.leave(robber);

  // This robNumber counts the tries the robber has spent, one in each row; the one in the list
  // below counts successful robberies of the cart.
  expect(info(robber).userEscortInfo).toMatchObject({ robNumber: 1 });
  expect(robber.owned(item.gold)).toBe(gold + row.gold);
  expect(listed(owner.userId)).toMatchObject({ robberNumber: 0, robNumber: row.robNumber });
  expect(info(owner).escortInfo!.events.map(({ eventId }) => eventId)).toEqual(row.events);

  const before = owner.owned(item.gold);
  expect(() => claim(owner)).toThrow('镖车尚未抵达');
  server.live(way);
  claim(owner);
  // A won robbery takes a fifth: 50,000 · 0.8 = 40,000 are left for the owner, and 10,000 went to
  // the robber.
  expect(owner.owned(item.gold)).toBe(before + 50_000 * row.cargo);
  expect(() => claim(owner)).toThrow('当前没有镖车');
});

it('lets nobody rob a cart or send one more often than he may, until five in the morning', () => {
  // The same number twice, for two days: the second round shows that the allowance is back after a
  // day.
  for (const tries of [gameConf.escortProtect, gameConf.escortProtect]) {
    for (let sent = 0; sent < tries; sent++) {
      start(owner);
      expect(() => start(owner)).toThrow('镖车已在途中');
      server.live(way);
      claim(owner);
    }
    expect(() => start(owner)).toThrow('次数不足');
    server.clock.setTime(server.clock.nowMs + day);
  }

  start(owner);
  // Leaving without a fight spends a try too, and as the cart is not robbed by it, the same one
  // serves for each.
  for (let tries = 0; tries < gameConf.escortBattle; tries++) attack(robber, owner).leave(robber);
  expect(() => attack(robber, owner)).toThrow('劫镖次数不足');
  expect(() => attack(owner, owner)).toThrow('自己的镖车无法劫镖');
});

it('halves the way for ingots, and doubles the reward of a guild that has paid for it', () => {
  start(owner);
  expect(() => answers.EscortMultiRewardReq!({}, owner)).toThrow();
  makeMaster(owner);
  // Read after makeMaster, so that whatever it may give does not count.
  const [ingots, gold] = [owner.owned(item.ingot), owner.owned(item.gold)];
  answers.EscortQuickReq!({}, owner);
  expect(info(owner).escortInfo!.remainTime).toBe(gameConf.escortTime / 2);
  answers.EscortMultiRewardReq!({}, owner);
  expect(guildOf(owner)!.lines.at(-1)!.msg).toContain('双倍奖励');
  expect(() => answers.EscortMultiRewardReq!({}, owner)).toThrow('双倍奖励已开启');
  expect(owner.owned(item.ingot)).toBe(ingots - 50 - 300);
  // Half the time is enough because the way was shortened.
  server.live(way / 2);
  claim(owner);
  expect(owner.owned(item.gold)).toBe(gold + 2 * 50_000);
});

it('lets only one of two robbers at a cart who come at the same moment', async () => {
  start(owner);
  const request = new pb.CopyReadyReq({ sceneId: copyScene.escort(1), id: owner.userId });
  const come = (player: Player) => {
    player.session = { push() {}, knowsPlayer: true } as never;
    return server.answer('CopyReadyReq', request, { player, isOpen: true } as never);
  };
  // Both requests start before either is awaited, so they overlap; allSettled keeps the refusal of
  // the second as a result instead of throwing.
  const [first, second] = await Promise.allSettled([come(robber), come(server.accounts.enter('rival', 1))]);
  expect([first.status, String((second as PromiseRejectedResult).reason)]).toEqual([
    'fulfilled',
    expect.stringContaining('镖车正在被劫'),
  ]);
});

it('gives back what was robbed to the one who robs the robber', () => {
  start(owner);
  start(robber);
  for (const [player, victim] of [
    [robber, owner],
    [owner, robber],
  ] as const)
    outcomes.won(attack(player, victim));
  // Event 1 is the robbery he suffered first, so the list runs from the newest to the oldest.
  // Robbing back sets his robNumber to zero again.
  expect(info(owner).escortInfo).toMatchObject({
    robNumber: 0,
    events: [{ eventId: 3 }, { eventId: 4 }, { eventId: 1 }],
  });
  expect(info(robber).escortInfo).toMatchObject({ robNumber: 1 });
});

it('always has robots on the road, one in a fight and one in its double time', () => {
  for (let minute = 0; minute < 40; minute++) {
    const { data } = answers.EscortListInfoReq!({}, owner) as pb.EscortListInfoAck;
    const { nowSeconds } = server.clock;
    expect(data).toHaveLength(10);
    expect(data.filter(({ robberNumber }) => robberNumber)).toHaveLength(1);
    expect(data.filter(({ multiRewardTime }) => multiRewardTime > nowSeconds)).toHaveLength(1);
    // Forty steps of 61 seconds cover a little over 40 minutes, so the three counts are checked as
    // time goes on and not just at the start.
    server.clock.setTime(server.clock.nowMs + 61_000);
  }
});
