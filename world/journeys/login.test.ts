/*
 * Takes a new page for each test through the login, and then through a running game whose
 * connection is disturbed. The faults come from `control`, which refuses, closes, falls silent or
 * sends damaged bytes, or from routes of the page that spoil a download. Each test then compares
 * what the page shows with whom the server has online. The world is shared by the tests, so each
 * one leaves by closing its browser context, and the faults of `control` are cleared before the
 * next begins.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { type GamePage, loginPaths, type Player, smallPageSize } from '../../tools/play';
import { TestClient } from '../server/testClient';
import { item } from '../tables/itemIds';
import { control, playground, prepareWorld } from './journey';

const { start } = loginPaths;

/**
 * Not the `player` that journey.ts exports for a whole file: this one is replaced before each
 * test.
 */
let player: Player;

// Has to stand before the hook below: on a second try it replaces `playground`, and the new page
// must be opened in that one.
prepareWorld();
beforeEach(async () => {
  player = await playground.newPlayer(smallPageSize);
});
afterEach(async ({ task }) => {
  // Errors and picture have to be taken before the context closes, since the page goes with it.
  if (task.result?.state === 'fail') {
    console.error(player.errors.join('\n'));
    await player.page.screenshot({ path: `shots/${task.name}.png` });
  }
  await player.page.context().close();
});

/**
 * Works from the login screen and leaves the start button to the caller. For example,
 * `chooseServer(2, 3)` leads to the server with id 34.
 */
async function chooseServer(tab: number, cell: number): Promise<void> {
  await player.tap(loginPaths.selector);
  await player.tap(`SelectServersDlg.lstTab.[${tab}]`);
  await player.tap(`SelectServersDlg.lstServer.[${cell}]`);
}

describe('logging in', () => {
  it('makes a role the first time', async () => {
    await player.open(playground.world.url);
    await player.tap(start);
    await player.tap('CreateRoleDlg.btnFemale');
    await player.tap('CreateRoleDlg.btnChangeHead');
    await player.tap('LoginRoleFigureDlg.lstIcons.[11]');
    await player.tap('LoginRoleFigureDlg.btnConfirm');
    await player.tap('CreateRoleDlg.btnCreate');
    await player.waitFor('HomeDlg.lblNickname');
    const nickName = await player.textOf('HomeDlg.lblNickname');
    // An array has to match in length too, so nobody else may be online. Cell 11 of the female
    // heads must come back as 11.jpg, and the name on the screen must be the server's.
    expect(control.online).toMatchObject([{ sex: 1, avatar: 'role.d/female/11.jpg', nickName }]);
    expect(player.errors).toEqual([]);
  });

  it.each([
    { platform: 'a web page', settings: 'env=1' },
    { platform: 'a quick game', settings: 'env=2&quickGame=1' },
    { platform: 'another mini-game', settings: 'env=3' },
  ])('leads from $platform to the first scene', async ({ platform, settings }) => {
    // The platform's name doubles as the account, so that each case meets a world that has no role
    // for it yet and asks for a new one.
    await player.open(`${playground.world.url}?${settings}&account=${platform}`);
    await player.tap('CreateRoleDlg.btnCreate');
    // Runs in the page again and again. Before the game has loaded there is no `gameGlobal`, and
    // before the first scene no battle; both give undefined, and the waiting goes on.
    await player.page.waitForFunction(() => {
      const { curBattle } = (globalThis as unknown as GamePage).gameGlobal ?? {};
      return (curBattle as { isStartAi?: boolean } | null)?.isStartAi;
    });
    expect(player.errors).toEqual([]);
  });

  it('leads past a closed server to one on another page', async () => {
    await player.openWithRole(playground.world, { account: 'wanderer', serverId: 65 });
    await chooseServer(1, 6);
    await player.reads('本服正在维护', () => player.tap(start));
    await chooseServer(2, 3);
    await player.tap(start);
    // The account's role belongs to server 65, so on server 34 it has to make another.
    await player.tap('CreateRoleDlg.btnCreate');
    await player.waitFor('HomeDlg.lblNickname');
    expect(control.online).toMatchObject([{ openId: 'wanderer', serverId: 34 }]);
  });

  it('offers another try when the game server is full', async () => {
    await player.openWithRole(playground.world);
    control.refuse('EnterGameReq', 6, '服务器已满');
    await player.reads('服务器已满', () => player.tap(start));
    // A refusal stands until it is cleared; without this the second tap would be turned away like
    // the first.
    control.clear();
    await player.tap(start);
    await player.waitFor('HomeDlg.lblNickname');
  });

  it('waits for the login server and asks again for the game and for broken tables', async () => {
    control.goOffline();
    // Set before the page opens, so that the script already fails when the game is first asked
    // for. Each fault is lifted only after its message has appeared, and so each retry gets one
    // step further.
    await player.page.route('**/bin/game.min.js', (route) => route.abort());
    await player.open(playground.world.url);
    await player.waitForText('无法连接登录服务器');
    control.clear();
    await player.tapText('重试');

    // Cut off in the middle, so the download succeeds and only the parsing fails.
    await player.page.route('**/res/data_v1.json', (route) => route.fulfill({ body: '{"items":' }));
    await player.tap(start);
    await player.tap('CreateRoleDlg.btnCreate');
    await player.waitForText('游戏加载失败');
    await player.page.unroute('**/bin/game.min.js');
    await player.tapText('重试');
    await player.waitForText('游戏资源加载失败');
    await player.page.unroute('**/res/data_v1.json');
    await player.tapText('重试');
    await player.waitFor('HomeDlg.lblNickname');
  });
});

describe('the running game', () => {
  /** The player sees what the server pushes. Who has just come back may be told his real gold after the first push. */
  async function expectGold(gold: number): Promise<void> {
    const pushAndRead = () => {
      control.push('BagForceNtf', { goods: { userProps: { [item.gold]: gold } } });
      return player.textOf('HomeDlg.lblGold');
    };
    // Each round pushes again, because a single push could be overwritten by the real gold.
    // Callers who expect gold twice take a new number, such as 1234 and then 4321: the old label
    // would pass at once.
    await expect.poll(pushAndRead).toBe(String(gold));
  }

  async function expectReturn(): Promise<void> {
    // The 0 has to come first. Whoever has not been dropped yet still counts as 1, and waiting for
    // that alone would end before the connection was lost.
    for (const count of [0, 1]) {
      await expect.poll(() => control.online.length).toBe(count);
    }
  }

  it('goes on when the server has been away', async () => {
    await player.enterGame(playground.world);
    await expectGold(1234);
    control.goOffline();
    // The client must have knocked in vain at least once before the server is back; otherwise the
    // test might not touch its repeated attempts.
    await expect.poll(() => control.refusedConnections).toBeGreaterThan(0);
    control.clear();
    await expect.poll(() => control.online.length).toBe(1);
    await expectGold(4321);
  });

  it('notices that its line is dead, and takes a new one', async () => {
    await player.enterGame(playground.world);
    control.goSilent();
    // Three pings go out and find no answer; nobody has to sleep through that.
    await player.inGame(async ({ engine }) => {
      // Each step is just past 5 or 10 seconds, together 25,003 ms of game time.
      for (const ms of [5001, 10_001, 10_001]) {
        engine.stepFrame(ms);
        // Gives the page's event loop a turn, so that what one step has set off can run before the
        // next.
        await new Promise((resolve) => setTimeout(resolve));
      }
    });
    await expectReturn();
    await expectGold(1234);
  });

  it('shows what a sale has brought whose answer was lost, and sells again', async () => {
    await player.enterGame(playground.world);
    // True if an answer came. The potion's id is handed over as an argument, because the function
    // runs in the page, where `item` doesn't exist.
    const sell = () =>
      player.inGame(async ({ gameGlobal }, potion) => {
        return (await gameGlobal.manager.bag.reqGoodsSell(0, [potion], 5)) !== null;
      }, item.smallHealthPotion);
    // Only the label is polled. The expected gold is read once, when this is called, so the server
    // must have booked the sale by then.
    const expectServersGold = () =>
      expect.poll(() => player.textOf('HomeDlg.lblGold')).toBe(String(control.online[0]?.owned(item.gold)));
    const before = control.online[0]!.owned(item.gold);
    // The line closes after the request has been dealt with: the client gets null, and yet the
    // server's gold has risen.
    control.closeAfter('GoodsSellReq');
    expect(await sell()).toBe(false);
    await expectReturn();
    expect(control.online[0]!.owned(item.gold)).toBeGreaterThan(before);
    await expectServersGold();
    control.clear();
    expect(await sell()).toBe(true);
    await expectServersGold();
  });

  it('tells whoever is replaced by another device, and leads him back to the login', async () => {
    await player.enterGame(playground.world, { account: 'twofold' });
    // Entering is enough to push the page out, so the second client may leave at once.
    (await TestClient.enter(playground.world.port, 'twofold')).close();
    await player.waitForText('别处登录');
    await player.tapText('确定');
    await player.waitFor(start);
  });

  it('leads back to the login when the server has lost the role', async () => {
    await player.enterGame(playground.world);
    control.restart();
    await player.tapText('重新登录');
    await player.waitFor(start);
  });

  it('loses nothing but the damaged message', async () => {
    // Set before entering, so that the answers to the login are sliced as well.
    control.frameLimit = 600; // nearly every answer comes in slices
    await player.enterGame(playground.world);
    control.sendBytes(Uint8Array.of(0, 65, 0, 0)); // cut short
    control.sendBytes(Uint8Array.of(0xff, 0xfe, 0, 0, 0, 0, 0, 8)); // an id that nobody knows
    control.sendBytes(Uint8Array.of(31, 64, 0, 0, 0, 0, 0, 10, 1, 2)); // a first slice without the others
    control.push('BagForceNtf'); // its handler misses the goods
    await expectGold(777);
    // Beyond surviving the damage, the client must be able to come back after it. The gold is then
    // 778, since 777 may still stand on the label.
    control.closeAll();
    await expectReturn();
    await expectGold(778);
  });

  it('rewards a share on whose way back the connection was lost', async () => {
    await player.open(`${playground.world.url}?env=2&account=sharer`);
    await player.tap('CreateRoleDlg.btnCreate');
    await player.waitFor('HomeDlg.lblNickname');
    await player.show('WxShareDlg');
    await player.waitForText('3/3');
    control.closeOn('UserWxShareLoadReq');
    await player.tap('WxShareDlg.viewStack.selection.instance.btnShare');
    // The fault may be cleared only when the role has gone. Earlier, the request might still be on
    // its way and would then arrive undisturbed.
    await expect.poll(() => control.online.length).toBe(0);
    control.clear();
    // One less than before: the share has counted in the end, although its first request met a
    // closing line.
    await player.waitForText('2/3');

    const shareGift = 2;
    await player.show('PlatformGiftDlg', [shareGift]);
    control.closeOn('OnceMarkReq');
    await player.tap('PlatformGiftDlg.btnAward');
    await player.waitUntilClosed('PlatformGiftDlg'); // as whatever has lost an answer
    control.clear();
    await player.show('PlatformGiftDlg', [shareGift]);
    // The gift can still be claimed: the request that was cut off has not used it up.
    await player.waitForText('领取');
  });
});
