/*
 * Tests how the driver behind `context.net` restores lost game connections, with a mocked network
 * and fake timers. The setup opens one connection and collects the loss callbacks handed to
 * netService in `losses`. A test runs such a callback to break a connection, moves the clock and
 * compares what `heard` recorded: 'back' for NET_RECONNECTED, 'again' for NET_RESTARTGAME.
 * Questions to the player are answered by finding a button's text on the stage and clicking its
 * parent.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { type Callback, type DisplayNode, Label, runCallback, stage, type UIComponent } from '#engine';
import { pb } from '#pb';
import { click } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { installUi, ui } from '../../shell/ui';
import { page } from '../askRetry';
import { LoginContext } from './LoginContext';

const server = { serverId: 1, index: 1, addr: 'localhost:1' };
const loginAck = new pb.LoginAck({ serverCount: 1, latestServer: server });

/**
 * Searches depth first and gives the first label with exactly this text, or undefined. Buttons are
 * found this way, hence the `parent` at the callers.
 */
function findText(node: DisplayNode, text: string): DisplayNode | undefined {
  if (node instanceof Label && node.text === text) return node;
  return node.children.map((child) => findText(child, text)).find(Boolean);
}

describe('ReconnectDriver', () => {
  let context: LoginContext;
  /** What the network service does when the n-th game connection is lost. */
  let losses: Callback[];
  const heard = vi.fn();

  beforeEach(async () => {
    vi.useFakeTimers();
    installUi(new UIFacade());
    vi.spyOn(ui, 'forceRemoveLoading').mockReturnValue();
    vi.spyOn(ui, 'toast').mockReturnValue();
    losses = [];
    vi.spyOn(netService, 'connect').mockResolvedValue();
    // Resolves at once, so the driver takes the connection for open; a loss reported before that
    // would make it reject instead of reconnect.
    vi.spyOn(netService, 'disconnectAndConnect').mockImplementation(async (_url, _table, onLost) => {
      losses.push(onLost);
    });
    context = new LoginContext();
    context.init();
    context.servers.initServerData(loginAck);
    vi.spyOn(context.player, 'reqLogin').mockResolvedValue(loginAck);
    // An answer without a user passes as long as `startEnterGame` has not run, for the driver then
    // has no user id to compare with.
    vi.spyOn(context.player, 'reqEnterGame').mockResolvedValue(new pb.EnterGameAck());
    eventBus.on(GameEvent.NET_RECONNECTED, heard, () => heard('back'));
    eventBus.on(GameEvent.NET_RESTARTGAME, heard, () => heard('again'));
    // This is attempt 1 and its callback is losses[0]. The first loss in a test thus starts
    // attempt 2, whose callback becomes losses[1].
    await context.net.connectGameServer(context.servers.selectedServer!);
  });

  afterEach(() => {
    // Each driver subscribes to START_RECONNECT when it is built; without this, drivers of earlier
    // tests would answer as well.
    eventBus.offAll();
    heard.mockReset();
    vi.restoreAllMocks();
    vi.useRealTimers();
  });

  it('restores a lost connection once, whatever else asks for it', async () => {
    runCallback(losses[0]);
    // Both events fall into a running attempt and share one timer of 5 s. The success of that
    // attempt cancels the timer, so `connect` is called only once.
    eventBus.event(GameEvent.START_RECONNECT);
    eventBus.event(GameEvent.START_RECONNECT);
    await vi.advanceTimersByTimeAsync(20_000);
    // The loss of a connection that has been replaced is nobody's business any more.
    runCallback(losses[0]);
    await vi.advanceTimersByTimeAsync(20_000);
    expect(heard.mock.calls).toEqual([['back']]);
    expect(netService.connect).toHaveBeenCalledOnce();
  });

  it('tries again when the game server refuses the player', async () => {
    vi.mocked(context.player.reqEnterGame).mockResolvedValueOnce(null);
    runCallback(losses[0]);
    // The refusal raises 'again' and schedules the next try after 5000 ms, which falls within
    // these 6000.
    await vi.advanceTimersByTimeAsync(6000);
    expect(heard.mock.calls).toEqual([['again'], ['back']]);
  });

  it('asks for a new login when the server refuses him again and again', async () => {
    const reload = vi.spyOn(page, 'reload').mockReturnValue();
    Object.assign(netService, { ws: { disconnect: () => true } });
    // The real method is needed here, as it keeps the count of refusals that the driver reads; the
    // refusal now comes from `sendAndWait`.
    vi.mocked(context.player.reqEnterGame).mockRestore();
    const enter = vi.spyOn(netService, 'sendAndWait').mockRejectedValue({ code: 3, message: '登录已过期' });
    runCallback(losses[0]);
    await vi.advanceTimersByTimeAsync(60_000);
    // Tries run at 0, 5 and 10 s. A minute would have room for many more, so three calls show that
    // the driver has stopped.
    expect(enter).toHaveBeenCalledTimes(3);
    click(findText(stage, '重新登录')!.parent as UIComponent);
    await vi.advanceTimersByTimeAsync(0);
    expect(reload).toHaveBeenCalledOnce();
  });

  it('leaves it to the player when his server has been closed meanwhile', async () => {
    const closed = new pb.LoginAck({ latestServer: { ...server, isClose: 1, info: '维护到八点' } });
    vi.mocked(context.player.reqLogin).mockResolvedValueOnce(closed);
    runCallback(losses[0]);
    // No timer runs while the question is open, so even a minute brings no further attempt. The
    // closed answer holds for one login; after the click the default one lets the player in.
    await vi.advanceTimersByTimeAsync(60_000);
    expect(ui.forceRemoveLoading).toHaveBeenCalled();
    expect(heard).not.toHaveBeenCalled();

    click(findText(stage, '重试')!.parent as UIComponent);
    await vi.advanceTimersByTimeAsync(0);
    expect(heard.mock.calls).toEqual([['back']]);
  });

  it.each([
    { server: 'knows him', user: { userid: 7, nickName: '云舒' }, isBack: true },
    { server: 'has set him back to a new role', user: { userid: 7 }, isBack: false },
    { server: 'has somebody else', user: { userid: 8, nickName: '云舒' }, isBack: false },
  ])('lets the player go on only when the server $server', async ({ user, isBack }) => {
    const reload = vi.spyOn(page, 'reload').mockReturnValue();
    Object.assign(netService, { ws: { disconnect: () => true } });
    const own = new pb.EnterGameAck({ user: { userid: 7, nickName: '云舒' } });
    vi.spyOn(netService, 'sendAndWait').mockResolvedValue(own);
    // Makes the driver remember user 7 as the one playing. Only then does it compare the id and
    // ask for a nickname in later answers.
    await context.net.startEnterGame(() => {});
    vi.mocked(context.player.reqEnterGame).mockResolvedValue(new pb.EnterGameAck({ user }));
    runCallback(losses[0]);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(heard.mock.calls).toEqual(isBack ? [['back']] : []);
    // The button exists just in the cases that give up; when the player is back there is nothing
    // to click.
    const button = findText(stage, '重新登录');
    if (button) click(button.parent as UIComponent);
    await vi.advanceTimersByTimeAsync(0);
    expect(reload).toHaveBeenCalledTimes(isBack ? 0 : 1);
  });

  it('ignores what an attempt hears after a newer one has begun', async () => {
    let answerLate!: (answer: null) => void;
    vi.mocked(context.player.reqEnterGame).mockReturnValueOnce(
      new Promise((resolve) => {
        answerLate = resolve;
      }),
    );
    runCallback(losses[0]);
    // Lets attempt 2 get as far as its unanswered `reqEnterGame`; before that losses[1] does not
    // exist.
    await vi.advanceTimersByTimeAsync(0);
    runCallback(losses[1]); // lost again while it enters the game
    await vi.advanceTimersByTimeAsync(0);
    // Were it not void, this null would count as a refusal and add an 'again' to the calls.
    answerLate(null);
    await vi.advanceTimersByTimeAsync(20_000);
    expect(heard.mock.calls).toEqual([['back']]);
  });

  it('keeps trying while the login server is away', async () => {
    vi.mocked(netService.connect).mockRejectedValueOnce(undefined).mockRejectedValueOnce(undefined);
    runCallback(losses[0]);
    // Two failed connects put the tries at 0, 5 and 10 s: nothing is heard at 9 s, and the third
    // try succeeds at 10 s.
    await vi.advanceTimersByTimeAsync(9000);
    expect(heard).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1000);
    expect(heard.mock.calls).toEqual([['back']]);
  });

  it('tells the login when the game server cannot be reached', async () => {
    vi.mocked(netService.disconnectAndConnect).mockImplementation((_url, _table, onLost) => {
      setTimeout(() => runCallback(onLost), 2000);
      return new Promise(() => {});
    });
    // The expectation is attached before the clock moves; otherwise the rejection at 2 s would
    // find no handler.
    const entry = expect(context.net.connectGameServer(context.servers.selectedServer!)).rejects.toThrow();
    await vi.advanceTimersByTimeAsync(20_000);
    await entry;
    expect(netService.connect).not.toHaveBeenCalled();
  });
});
