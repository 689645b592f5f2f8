/*
 * Plays the login dialog through its real layouts and clicks, while spies on the shared login
 * context stand in for the servers. Opening the dialog already takes the platform step, so the
 * tests begin at the account step unless the platform refuses. From there pressStart takes the
 * next step, and the tests check which server calls were made and which embedded view is visible.
 * The clock is moved by hand, so a test that depends on elapsed time has to advance it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setClock, stage } from '#engine';
import { pb } from '#pb';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import type { SkinMap } from '../../base/SkinRecord';
import { click, pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { netService } from '../../net/netService';
import { eventBus } from '../../shell/eventBus';
import { platformSdk } from '../../shell/platform/platformSdk';
import { installUi, ui } from '../../shell/ui';
import { loginContext } from './LoginContext';
import { LoginDlg } from './LoginDlg';
import loginLayout from './LoginDlg.layout';
import progressLayout from './LoginPreloadGame.layout';
import startLayout from './LoginStartGame.layout';
import { loginViews } from './loginViews';

const server = { serverId: 1, index: 1, name: '栖霞', addr: 'localhost:1' };
const newAccount = new pb.LoginAck({ openId: 'a', serverCount: 1, latestServer: server });
/**
 * Differs from newAccount by its one role, which makes takeSteps stop after the account login
 * instead of going on to the game server.
 */
const oldAccount = new pb.LoginAck({
  ...newAccount,
  userServers: [{ serverIndex: 1, nickName: '云舒', lvl: 9 }],
});

describe('LoginDlg', () => {
  let dialog: LoginDlg;
  const toast = vi.fn();
  let time: number;

  beforeEach(() => {
    time = 0;
    setClock(() => time);
    stage.size(720, 1280);
    installUi(new UIFacade());
    ui.init({ loadingImpl: View, toastImpl: toast, modelEventsDispatcher: eventBus });
    registerLoginComponents();
    for (const [name, type] of Object.entries(loginViews)) registerViewClass(type, name);
    const layouts: SkinMap = { ...loginLayout, ...progressLayout, ...startLayout };
    // The override goes into copies, so the imported layout objects stay unchanged for the next
    // test.
    View.setSkinMap({ ...layouts, LoginDlg: { ...layouts.LoginDlg, uiResMap: [] } });
    // init builds a new player, server list and driver, so the spies below must come after it; set
    // earlier, they would sit on discarded objects.
    loginContext.init();
    // A connected socket lets loginToServer skip connectLoginServer, so a call to it can come from
    // returnToStart alone.
    Object.assign(netService, { ws: { isConnected: true } });
    vi.spyOn(loginContext.player, 'reqLogin').mockResolvedValue(newAccount);
    // The nickname matters: without one the dialog would go into createRole before entering the
    // game.
    vi.spyOn(loginContext.player, 'reqEnterGame').mockResolvedValue(
      new pb.EnterGameAck({ user: { nickName: '云舒' } }),
    );
    vi.spyOn(loginContext.net, 'connectLoginServer').mockResolvedValue();
    vi.spyOn(loginContext.net, 'connectGameServer').mockResolvedValue();
    vi.spyOn(loginContext.net, 'startEnterGame').mockResolvedValue();
  });

  afterEach(() => {
    // Relies on openLogin having set the dialog, so a test has to call it.
    dialog.close();
    eventBus.offAll();
    toast.mockReset();
    setClock(null);
    vi.restoreAllMocks();
  });

  // The promise is awaited after the first pass, so that opening can go on meanwhile. The second
  // pass leaves room for the platform login, which onCreate starts without waiting for it.
  async function openLogin(): Promise<void> {
    const opening = ui.show(LoginDlg, {});
    await pass(100);
    dialog = await opening;
    await pass(100);
  }

  async function pressStart(): Promise<void> {
    const { btnStart } = dialog.startGameContext;
    // onStartgameClick disables the button while a step runs, so this also proves that the
    // previous step has ended.
    expect(btnStart.mouseEnabled).toBe(true);
    time += 1000; // a second press within 200 ms would count as a slip
    click(btnStart);
    await pass(300);
  }

  it('takes a new account straight into the latest server', async () => {
    await openLogin();
    await pressStart();
    expect(loginContext.net.connectGameServer).toHaveBeenCalledWith(expect.objectContaining({ index: 1 }));
    expect(loginContext.net.startEnterGame).toHaveBeenCalledOnce();
    expect(dialog.preloadGameContext.visible).toBe(true);
  });

  it('lets an account with roles choose its server first', async () => {
    vi.mocked(loginContext.player.reqLogin).mockResolvedValue(oldAccount);
    await openLogin();
    await pressStart();
    expect(loginContext.net.connectGameServer).not.toHaveBeenCalled();
    expect(dialog.startGameContext.selector.visible).toBe(true);
    // The first press left the dialog at ENTER_SERVER, so this one goes straight to the game
    // server.
    await pressStart();
    expect(loginContext.net.startEnterGame).toHaveBeenCalledOnce();
  });

  it('gives the start button back when the platform refuses', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    // Opening uses up the rejection, which has no message and so brings the default toast. The
    // step stays at SDK_LOGIN, and the next press gets the ticket and runs through to the game in
    // one go.
    vi.spyOn(platformSdk, 'login').mockRejectedValueOnce({ code: 1 }).mockResolvedValue({ ticket: 't' });
    await openLogin();
    expect(toast).toHaveBeenCalledOnce();
    await pressStart();
    expect(loginContext.player.params).toEqual({ ticket: 't' });
    expect(loginContext.net.startEnterGame).toHaveBeenCalledOnce();
  });

  // The first case throws in connectGameServer, the second connects but gets null from
  // reqEnterGame; both lead to returnToStart.
  it.each([
    { failure: 'cannot be reached', connect: () => Promise.reject(new Error('unreachable')) },
    { failure: 'refuses the player', connect: () => Promise.resolve(), answer: null },
  ])('shows the start again, and the chosen server, when that $failure', async ({ connect, answer }) => {
    const { net, player, servers } = loginContext;
    vi.mocked(player.reqLogin).mockResolvedValue(oldAccount);
    await openLogin();
    await pressStart();
    // No login answer contains this name, so finding it at the end shows that the second login
    // refreshed the selection instead of starting it over.
    servers.setServer({ ...servers.selectedServer!, index: 2, name: '听潮' });
    servers.setSelectedServer(1);

    vi.mocked(net.connectGameServer).mockImplementationOnce(connect);
    if (answer === null) vi.mocked(player.reqEnterGame).mockResolvedValueOnce(answer);
    await pressStart();
    expect(dialog.startGameContext.visible).toBe(true);
    expect(dialog.preloadGameContext.visible).toBe(false);
    // The game server knows nothing of logins.
    expect(net.connectLoginServer).toHaveBeenCalledOnce();
    // One press is enough, since returnToStart has already logged the account in again.
    await pressStart();
    expect(net.connectGameServer).toHaveBeenLastCalledWith(expect.objectContaining({ name: '听潮' }));
    expect(net.startEnterGame).toHaveBeenCalledOnce();
  });

  it('logs nobody in without an account', async () => {
    await openLogin();
    const before = loginContext.player.openId;
    // A blank is trimmed to nothing, and loginToServer returns before it assigns openId, so the
    // stored account survives.
    dialog.startGameContext.account.text = ' ';
    await pressStart();
    expect(loginContext.player.reqLogin).not.toHaveBeenCalled();
    expect(loginContext.player.openId).toBe(before);
  });

  it('moves the bar by time first, then by what has been loaded', async () => {
    await openLogin();
    const { preloadGameContext: bar } = dialog;
    // The clock moves before the pass, so that the bar's update sees the new time.
    const textAfter = async (ms: number) => {
      time += ms;
      await pass();
      return bar.lblMsg.text;
    };
    bar.began();
    bar.step();
    bar.step();
    // Time alone brings 21 after 1500 ms and 42 after 3000. The third step then lifts it to 58
    // within 20 ms, and after stop a further step changes nothing.
    expect(await textAfter(1500)).toBe('资源加载中21%');
    expect(await textAfter(1500)).toBe('资源加载中42%');
    bar.step(); // the first two came too early to move it
    expect(await textAfter(20)).toBe('资源加载中58%');
    bar.stop();
    bar.step();
    expect(await textAfter(20)).toBe('资源加载中58%');
  });
});
