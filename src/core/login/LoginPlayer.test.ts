/*
 * Checks what the account sends at login, what it stores and how it treats failures, with
 * sendAndWait replaced by a spy. Storage and environment are reset around the tests, because the
 * player reads both while it builds a request.
 */
import { afterEach, beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { pb } from '#pb';
import { UIFacade } from '../../base/UIFacade';
import { netService } from '../../net/netService';
import { platformConfig } from '../../shell/platform/platformConfig';
import { platformSdk } from '../../shell/platform/platformSdk';
import { installUi, ui } from '../../shell/ui';
import { LoginPlayer } from './LoginPlayer';

describe('LoginPlayer', () => {
  let player: LoginPlayer;
  let send: MockInstance<typeof netService.sendAndWait>;

  beforeEach(() => {
    localStorage.clear();
    platformConfig.env = 0;
    installUi(new UIFacade());
    vi.spyOn(ui, 'toast').mockReturnValue();
    player = new LoginPlayer();
    send = vi.spyOn(netService, 'sendAndWait');
  });

  afterEach(() => {
    delete platformConfig.env;
    vi.restoreAllMocks();
  });

  // Reading openId draws the id and stores it, so a second player finds the same one. After the
  // login, onLogin stores the server's name in its place.
  it('draws an account once and takes over what the server calls it', async () => {
    const drawn = player.openId;
    expect(drawn).toMatch(/^[0-9A-Z]{16}$/);
    expect(new LoginPlayer().openId).toBe(drawn);

    send.mockResolvedValue(new pb.LoginAck({ openId: 'hero', channelId: 3 }));
    await player.reqLogin();
    expect(send.mock.lastCall?.[0]).toMatchObject({ openId: drawn, forceLogin: 0, loginTicket: '' });
    expect(new LoginPlayer().openId).toBe('hero');
  });

  it('shows a platform its own ticket', async () => {
    platformConfig.env = 1;
    // login_type arrives as text and is parsed to the number 4, while the reconnect flag turns
    // into forceLogin 1.
    player.params = { login_type: '4', ticket: 't', nonce: 'n', signature: 's' };
    send.mockResolvedValue(new pb.LoginAck());
    await player.reqLogin(true);
    const request = {
      loginType: 4,
      loginTicket: 't',
      nonce: 'n',
      signature: 's',
      channelId: 3,
      forceLogin: 1,
    };
    expect(send.mock.lastCall?.[0]).toMatchObject(request);
  });

  // The first code asks for a refresh. The second has a handled field, and its mere presence, even
  // as false, marks a server's refusal and prevents a toast. The plain string has none, so the
  // player is told of a timeout.
  it.each([
    { reason: { code: -10122, message: '', handled: false }, refreshes: 1, toasts: 0 },
    { reason: { code: 3, message: '账号已被封停', handled: false }, refreshes: 0, toasts: 0 },
    { reason: 'LoginReq,timeout', refreshes: 0, toasts: 1 },
  ])('has no answer after $reason', async ({ reason, refreshes, toasts }) => {
    const refresh = vi.spyOn(platformSdk, 'gameRefresh').mockReturnValue();
    send.mockRejectedValue(reason);
    expect(await player.reqLogin()).toBeNull();
    expect(refresh).toHaveBeenCalledTimes(refreshes);
    expect(ui.toast).toHaveBeenCalledTimes(toasts);
  });
});
