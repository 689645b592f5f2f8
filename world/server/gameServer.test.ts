/*
 * Runs a whole world in this process and talks to it through real sockets, as a client does. The
 * tests share that world and its roles, so they enter under different names. `world.control` lets
 * a test disturb the server by refusing, closing, slicing or pushing, and is cleared after each
 * test. The cases go from login and role creation over chat, counted deeds, foreign origins and
 * lost connections to debug requests and table lookups.
 */
import { afterAll, afterEach, beforeAll, describe, expect, it } from 'vitest';
import { WebSocket } from 'ws';
import { pb } from '#pb';
import { conditionKind } from '../../src/shell/constants/conditionKind';
import { startWorld, type World } from '../main';
import { cityScene } from '../tables/content/regions';
import { levelProp } from './player';
import { TestClient } from './testClient';

let world: World;
// Started once for all tests; whatever a role has gained stays for the tests after it.
beforeAll(async () => {
  world = await startWorld({ quiet: true });
});
afterAll(() => world.close());
afterEach(() => world.control.clear());

describe('the road into the game', () => {
  it('leads from the login over the role to the own player, and back with the same role', async () => {
    const client = await TestClient.connect(world.port);
    const login = await client.ask(new pb.LoginReq({ openId: 'lian' }));
    // The address must lead back to this very world, whose port is known only after the start.
    expect(login.latestServer!.addr).toBe(`127.0.0.1:${world.port}`);
    expect(login.userServers).toEqual([]);

    const entry = { openId: 'lian', loginKey: login.loginKey, serverId: login.latestServer!.serverId };
    const { user } = await client.ask(new pb.EnterGameReq(entry));
    // Entering already yields a user with an id, but his name stays empty until `CreateUserReq`.
    expect(user!.nickName).toBe('');
    const { name } = await client.ask(new pb.RoleGetRandomNameReq({ sex: 1 }));
    await client.ask(new pb.CreateUserReq({ nickName: name, sex: 1 }));
    const loaded = await client.ask(new pb.LoadUserInfoReq());
    expect(loaded.user).toMatchObject({ userid: user!.userid, nickName: name, sex: 1 });
    expect(loaded.user!.lastSceneCopy!.sceneId).toBeGreaterThan(0);

    // The same account logs in again, and the server that was missing from the list before now
    // appears with the new role's name.
    const later = await client.ask(new pb.LoginReq({ openId: 'lian' }));
    expect(later.userServers.map((server) => server.nickName)).toEqual([name]);
    client.close();
  });

  it.each([
    { rule: 'a wrong login key', entry: { openId: 'mo', loginKey: 'guess', serverId: 1 } },
    { rule: 'an unknown server', entry: { openId: 'mo', serverId: 999 } },
    { rule: 'a server under maintenance', entry: { openId: 'mo', serverId: 7 } },
  ])('refuses $rule', async ({ entry }) => {
    const client = await TestClient.connect(world.port);
    const { loginKey } = await client.ask(new pb.LoginReq({ openId: 'mo' }));
    // `entry` is spread last, so 'guess' replaces the real key, while the other two rows keep it
    // and fail because of the server alone. The pattern wants a code, a colon and some text.
    await expect(client.ask(new pb.EnterGameReq({ loginKey, ...entry }))).rejects.toThrow(/^\d+: ./);
    // A refused entry must not leave the connection with a player.
    await expect(client.ask(new pb.LoadUserInfoReq())).rejects.toThrow('请先登录');
    client.close();
  });

  it('gives a name to one role of a server only', async () => {
    const first = await TestClient.enter(world.port, 'twin');
    const second = await TestClient.connect(world.port);
    const { loginKey } = await second.ask(new pb.LoginReq({ openId: 'other' }));
    await second.ask(new pb.EnterGameReq({ openId: 'other', loginKey, serverId: 1 }));
    // Bad names come back as a `failCode` in an ordinary answer, not as a refusal: 21 for a taken
    // name, 22 for one with markup in it.
    expect((await second.ask(new pb.CreateUserReq({ nickName: 'twin' }))).failCode).toBe(21);
    expect((await second.ask(new pb.CreateUserReq({ nickName: '<b>twin' }))).failCode).toBe(22);
    first.close();
    second.close();
  });
});

it('carries what one player says to all, and keeps it for those who come later', async () => {
  const speaker = await TestClient.enter(world.port, '柳三变', 2);
  const hearer = await TestClient.enter(world.port, '苏掌柜', 2);
  // The server's players can be changed directly, since the world runs in the same process.
  for (const player of world.control.online) player.props.set(levelProp, 10);
  await speaker.ask(new pb.ChatSendReq({ type: 1, msg: '话说三百年前……' }));
  // Lines with an event id are passed over, so that the one compared is what the player said.
  const line = await hearer.pushed(pb.ChatMessageNtf, ({ eventId }) => !eventId);
  expect(line).toMatchObject({ msg: '话说三百年前……', sender: { name: '柳三变' } });
  const late = await TestClient.enter(world.port, '燕九', 2);
  // The newcomer entered after the line was spoken, so he can have it only from what the server
  // kept. It must stand last in the list.
  expect((await late.ask(new pb.ChatMessageListReq())).msgs.at(-1)).toMatchObject({ msg: line.msg });
  for (const client of [speaker, hearer, late]) client.close();
});

it('counts what players do, for conditions', async () => {
  const client = await TestClient.enter(world.port, 'deeds');
  const { goods } = await client.ask(new pb.NewRoleGuideReq());
  // The guide gives three pieces of equipment; smelting them all must bring the count to 3.
  await client.ask(new pb.EquipSmeltReq({ ids: goods!.equips.map(({ id }) => id) }));
  await client.pushed(pb.ConditionNtf, ({ monolayers }) => monolayers.get(conditionKind.smelted) === 3);
  client.close();
});

it.each([
  { address: 'a path that is no address', path: '//', origin: undefined },
  { address: 'a page of another site', path: '/ws', origin: 'http://evil.example' },
  { address: 'one whose name only begins like ours', path: '/ws', origin: 'http://localhost.evil.example' },
])('lets $address open no socket, and goes on', async ({ path, origin }) => {
  const socket = new WebSocket(`ws://127.0.0.1:${world.port}${path}`, { origin });
  // Whichever event comes first settles the promise, so the test fails if the socket opens.
  await expect(
    new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject)),
  ).rejects.toThrow();
  const own = new WebSocket(`ws://127.0.0.1:${world.port}/ws`, { origin: `http://localhost:${world.port}` });
  await new Promise((resolve, reject) => own.once('open', resolve).once('error', reject));
  own.close();
});

it('tells a client that comes back what it missed, and one that is thrown out why', async () => {
  const first = await TestClient.enter(world.port, 'torn');
  await first.ask(new pb.LoadUserInfoReq());
  world.control.closeAfter('NewRoleGuideReq');
  // Not awaited, because the connection closes around this request; the goods it granted are
  // expected later as a push.
  void first.ask(new pb.NewRoleGuideReq());
  await first.closed;
  world.control.clear();
  const again = await TestClient.enter(world.port, 'torn');
  await again.ask(new pb.CopyReadyReq({ sceneId: cityScene }));
  // The three pieces from the torn connection must arrive without being asked for again.
  const { goods } = await again.pushed(pb.BagForceNtf);
  expect(goods!.equips).toHaveLength(3);
  // A second entry into the same account throws out `again`, which must still hear the reason
  // before its socket closes.
  const third = await TestClient.enter(world.port, 'torn');
  expect((await again.pushed(pb.KickUserNtf)).reason).toContain('别处登录');
  for (const client of [again, third]) client.close();
});

describe('control', () => {
  it('slices long answers so that they join to the same message', async () => {
    const client = await TestClient.enter(world.port, 'slices');
    // The header takes 8 of the 40 bytes, so each slice carries at most 32; a frame of 100 bytes
    // would travel as 32, 32, 32 and 4.
    world.control.frameLimit = 40;
    const { servers } = await client.ask(new pb.GetServerListReq({ startIndex: 30, count: 30 }));
    // The request skips 30 servers, so indexes 31 to 60 must come back complete and in order.
    expect(servers.map((server) => server.index)).toEqual(Array.from({ length: 30 }, (_, i) => i + 31));
    client.close();
  });

  it('refuses, drops and closes by request name, and pushes by name', async () => {
    const client = await TestClient.enter(world.port, 'control');
    world.control.refuse('PingReq', 7, '稍后');
    await expect(client.ask(new pb.PingReq())).rejects.toThrow('7: 稍后');
    // Without this the later pings would be refused too.
    world.control.clear();
    world.control.push('ErrorMsgNtf', { message: '你好' });
    // The push was sent first on the same socket, so once this answer is here the push has arrived
    // as well.
    await client.ask(new pb.PingReq());
    // Matching against an array also checks its length: exactly one push.
    expect(client.pushes).toMatchObject([{ message: '你好' }]);
    world.control.closeOn('PingReq');
    void client.ask(new pb.PingReq());
    await client.closed;
  });
});

it('answers a request that no feature knows with its empty acknowledgement', async () => {
  const client = await TestClient.enter(world.port, 'generic');
  expect(pb.nameOf(await client.ask(new pb.LoadAchieveReq()))).toBe('LoadAchieveAck');
  client.close();
});

it('grants nothing to debug requests unless the developer has switched them on', async () => {
  const client = await TestClient.enter(world.port, 'cheat');
  await expect(client.ask(new pb.DebugAddGoodsReq({ id: 22, count: 9999 }))).rejects.toThrow('未开启');
  client.close();
  // Debugging is chosen at the start, so this needs a world of its own, and the test has to close
  // it because `afterAll` closes only the shared one.
  const open = await startWorld({ quiet: true, debug: true });
  const developer = await TestClient.enter(open.port, 'developer');
  const { added } = await developer.ask(new pb.DebugAddGoodsReq({ id: 22, count: 5 }));
  // The new role has 1000 of this to begin with, and the request adds 5. Amounts are bigints,
  // hence the `n`.
  expect(added!.userProps.get(22)).toBe(1005n);
  developer.close();
  await open.close();
});

it('looks up table rows by id, and nothing for names that are no table', async () => {
  const client = await TestClient.enter(world.port, 'rows');
  const { data } = await client.ask(new pb.GetGameDbReq({ tabName: 'lvls', ids: [2, 99_999] }));
  // A row comes as a JSON array with its id first. An id without a row gives an empty string,
  // which `&&` passes on unparsed.
  expect(data.map((row) => row && JSON.parse(row)[0])).toEqual([2, '']);
  // Plain objects all have a `__proto__`, so a bare lookup by name would find something here that
  // is no table.
  const unknown = await client.ask(new pb.GetGameDbReq({ tabName: '__proto__', ids: [1] }));
  expect(unknown.data).toEqual(['']);
  client.close();
});
