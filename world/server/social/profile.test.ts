/*
 * Tests the profile, chat and player answers by calling their handlers directly, with no socket
 * between. Each test gets a new server with two accounts: `player`, who asks, and another who
 * holds the name 云舒, so that there is a taken name to run into. Results are read from the answers
 * and from the player's own goods.
 */
import { beforeEach, expect, it } from 'vitest';
import { pb } from '#pb';
import { RankListType } from '../../../src/social/rank/RankListType';
import { item } from '../../tables/itemIds';
import { displayOf } from '../core/hero';
import { standings } from '../core/rankings';
import { GameServer } from '../gameServer';
import { levelProp, type Player } from '../player';
import { createRole } from '../presets';
import { chat } from './chat';
import { players } from './players';
import { profile } from './profile';

let player: Player;
const { AlterPlayerInfoReq: rename, CdKeyUseReq: redeem } = profile.answers!;
/**
 * Gives back a function instead of calling at once, as `toThrow` has to make the call itself. Sex
 * and portrait stay the same, so only the name decides.
 */
const change = (nickName: string) => () =>
  rename!(new pb.AlterPlayerInfoReq({ nickName, sex: 1, avatar: 'role.d/female/1.jpg' }), player);

// Vitest runs the returned function after each test, which closes that test's server.
beforeEach(() => {
  const server = new GameServer({ debug: false });
  player = server.accounts.enter('someone', 1);
  player.nickName = '无名';
  Object.assign(server.accounts.enter('other', 1), { nickName: '云舒' });
  return () => server.close();
});

it('takes its price from the second change on, and nothing for a refused one', () => {
  const isClean = (name: string) =>
    profile.answers!.RoleCheckNameReq!(new pb.RoleCheckNameReq({ name }), player) as pb.RoleCheckNameAck;
  // Whoever wants another portrait keeps his name; a taken one is refused with its own words.
  expect(['无名', '云舒', 'a<b'].map((name) => isClean(name).succeeded)).toEqual([true, true, false]);
  expect(change('云舒')).toThrow('已被使用');
  const before = player.owned(item.ingot);
  // These refusals come before the first accepted change, so the free one must still be there
  // afterwards: 江澄 costs nothing, and only 江月 takes 100.
  for (const name of ['云舒', 'a<b', 's1.a', '', '长'.repeat(15)]) expect(change(name)).toThrow();
  change('江澄')();
  expect([player.nickName, player.owned(item.ingot)]).toEqual(['江澄', before]);
  change('江月')();
  expect(player.owned(item.ingot)).toBe(before - 100);
});

it('gives the goods of a code once', () => {
  // The space and the small letters are meant: the code has to be found in spite of them.
  const use = () => redeem!(new pb.CdKeyUseReq({ cdkey: ' qixia888' }), player);
  const before = player.owned(item.boundIngot);
  use();
  expect(use).toThrow('该兑换码已使用');
  expect(player.owned(item.boundIngot)).toBe(before + 100);
});

it('lets players talk only where players talk, and not without a pause', () => {
  const say = (type: number) => () =>
    chat.answers!.ChatSendReq!(new pb.ChatSendReq({ type, msg: 'a' }), player);
  expect(say(1)).toThrow(); // only from some level on
  player.props.set(levelProp, 10);
  expect(say(1)).not.toThrow();
  // Type 1 worked a moment ago and is refused now because of the pause; the other types are closed
  // to players.
  for (const type of [0, 1, 2, 4]) expect(say(type)).toThrow();
});

it('shows others the title that a player wears', () => {
  const other = createRole(player.server, 'master', { preset: 'master' });
  const { medalId, medalLvl } = displayOf(other);
  // Without a real medal the comparison below could match two zeros and prove nothing.
  expect(medalId).toBeGreaterThan(0);
  const details = players.answers!.GetUserCombatReq!(
    new pb.GetUserCombatReq({ userId: other.userId }),
    player,
  );
  expect(details).toMatchObject({ user: { medalIdx: medalId, medalLvl } });
});

it('tells about everybody who stands in a ranking', () => {
  // Whoever is no player on the server goes through the rival's details, which throw for an
  // unknown id.
  for (const { id, name } of standings(player, RankListType.COMBAT, 0)) {
    const details = players.answers!.GetUserCombatReq!(new pb.GetUserCombatReq({ userId: id }), player);
    expect(details).toMatchObject({ user: { name } });
  }
});
