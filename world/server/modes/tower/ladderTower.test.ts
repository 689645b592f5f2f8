/*
 * Drives the ladder tower's handlers directly, on a fresh server and player for each test, and
 * moves the player's clock instead of waiting. The expected amounts rest on the yield of a new
 * player's floor, 6 fragments an hour.
 */
import { beforeEach, expect, it } from 'vitest';
import type { pb } from '#pb';
import type { MessageInit } from '../../../../src/net/messageClasses';
import { item } from '../../../tables/itemIds';
import { GameServer } from '../../gameServer';
import type { Player } from '../../player';
import { makeMaster } from '../../presets';
import { ladderTowerMode } from './ladderTower';
import { towersOf } from './towers';

const hour = 3600;
let server: GameServer;
let player: Player;
beforeEach(() => {
  server = new GameServer({ debug: false });
  player = server.accounts.enter('climber', 1);
});

/**
 * The cast lets a test pass a plain object with only the fields that a handler reads.
 */
const answers = ladderTowerMode.answers as unknown as Record<
  string,
  (request: object, player: Player) => never
>;
const load = (): MessageInit<pb.LadderTowerLoaderAck> => answers.LadderTowerLoaderReq!({}, player);
const hangup = (lILian: number) => answers.LadderTowerHangupRewardReq!({ lILian }, player);
const pass = (seconds: number) => player.clock.setTime(player.clock.nowMs + seconds * 1000);
const fragments = () => player.owned(item.soulFragment);

it('fills the store by the hour, for four hours at most', () => {
  load();
  expect(() => hangup(0)).toThrow('暂无可领取的产出');
  pass(hour);
  hangup(0);
  expect(fragments()).toBe(6);
  pass(30 * hour);
  hangup(0);
  // Of the 30 hours only four count: 4 * 6 = 24 on top of the first 6.
  expect(fragments()).toBe(6 + 24);
});

it('gives two hours at once: free, then for ingots, and again on the next day', () => {
  hangup(1);
  expect(fragments()).toBe(12);
  const ingots = player.owned(item.ingot);
  player.give([item.ingot, 1000]);
  for (let bought = 0; bought < 9; bought++) hangup(1);
  // The very first claim was free, so only the nine after it cost 20 ingots each, 180 in all.
  expect(player.owned(item.ingot)).toBe(ingots + 1000 - 9 * 20);
  expect(() => hangup(1)).toThrow('今日次数已用完');
  pass(24 * hour);
  expect(load().lILianCount).toBe(0);
});

it('lets the strong pass their own floor without a fight', () => {
  expect(() => answers.LadderTowerRollingReq!({ id: 1 }, player)).toThrow('战力不足');
  makeMaster(player);
  // Read after `makeMaster`, which moves the player up; the copied number then stays put while the
  // roll raises the player's own.
  const { ladder } = player.part(towersOf);
  expect(() => answers.LadderTowerRollingReq!({ id: ladder - 1 }, player)).toThrow();
  expect(answers.LadderTowerRollingReq!({ id: ladder }, player)).toMatchObject({ floor: ladder + 1 });
});

it('rewards a phase once, as soon as enough players have climbed so high', () => {
  const claim = () => answers.LadderTowerRankTowerRewardReq!({ phase: 1 }, player);
  // The number is the next floor to fight: 10 means nine floors cleared, 11 means ten, which tips
  // the count for the phase.
  player.part(towersOf).ladder = 10;
  expect(claim).toThrow('奖励不可领取');
  player.part(towersOf).ladder = 11;
  claim();
  expect(claim).toThrow('奖励不可领取');
});
