import { EventDispatcher } from '#engine';
import { pb } from '#pb';
import { bundleVersion } from '../../base/bundleVersion';
import { netService } from '../../net/netService';
import { refusalCode } from '../../net/SocketConnection';
import { AccountStorage } from '../../shell/accountStorage';
import { deviceStorage } from '../../shell/deviceStorage';
import { dotReporter } from '../../shell/platform/dotReporter';
import { PlatformEnv, platformConfig } from '../../shell/platform/platformConfig';
import { platformSdk } from '../../shell/platform/platformSdk';
import type { LoginParams } from '../../shell/platform/sdk/tarvo';
import { serverTime } from '../../shell/time/serverTime';
import { ui } from '../../shell/ui';
import { platformAppId } from './platformAppId';
import type { ServerEntry } from './ServerList';

const openIdKey = ':oid';
const openIdLength = 16;
const openIdCharacters = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** The platform asks the client to reload itself with fresh login parameters. */
const refreshGameCode = -10122;

/** The account: who logs in, and what the servers answered. */
export class LoginPlayer extends EventDispatcher {
  /** What the publisher SDK's login gave; empty for an account typed in by hand. */
  params: LoginParams = {};
  channelId = 0;
  loginKey = '';
  userId = 0;
  /** How often in a row the game server has refused him. */
  entryRefusals = 0;
  createUserAck: pb.CreateUserAck | null = null;
  private account = '';
  private loginReq: pb.LoginReq | null = null;
  private loginAck: pb.LoginAck | null = null;

  get requrestPack(): pb.LoginReq | null {
    return this.loginReq;
  }

  get responsePack(): pb.LoginAck | null {
    return this.loginAck;
  }

  get openId(): string {
    if (!this.account) this.openId = deviceStorage.get(openIdKey) || randomOpenId();
    return this.account;
  }

  set openId(openId: string) {
    if (openId === this.account) return;
    this.account = openId;
    deviceStorage.set(openIdKey, openId);
  }

  /** The login server's answer, or null when it refused or did not answer; the player has been told then. */
  async reqLogin(reconnect = false): Promise<pb.LoginAck | null> {
    const request = this.createLoginReq(reconnect);
    dotReporter.time_req_login();
    try {
      const answer = await netService.sendAndWait(request);
      dotReporter.playerLogInServerSucess();
      dotReporter.time_req_login(true);
      this.onLogin(request, answer);
      deviceStorage.set('channelId', String(answer.channelId));
      return answer;
    } catch (reason) {
      if (refusalCode(reason) === refreshGameCode) platformSdk.gameRefresh();
      else if (!isServerRefusal(reason)) ui.toast('登录超时，请检查网络后重试');
      return null;
    }
  }

  onLogin(request: pb.LoginReq, answer: pb.LoginAck): void {
    this.loginReq = request;
    this.loginAck = answer;
    this.openId = answer.openId;
    this.channelId = answer.channelId;
    this.loginKey = answer.loginKey;
    AccountStorage.setOpenId(answer.openId);
  }

  /** The game server's answer, or null for any failure. */
  async reqEnterGame(server: ServerEntry): Promise<pb.EnterGameAck | null> {
    dotReporter.playerClickStartGame();
    dotReporter.time_req_entergame();
    const request = new pb.EnterGameReq({
      openId: this.openId,
      channel: this.channelId,
      loginKey: this.loginKey,
      serverIndex: server.index,
      serverId: server.serverId,
      mobileInfo: '',
      microApp: JSON.stringify({
        IsOpen: platformSdk.getClientIsOpen(),
        IsMicroLogin: platformSdk.getIsClient(),
      }),
    });
    try {
      const answer = await netService.sendAndWait(request);
      dotReporter.time_req_entergame(true);
      serverTime(answer.ts * 1000);
      this.userId = answer.user?.userid ?? 0;
      this.entryRefusals = 0;
      return answer;
    } catch (reason) {
      if ((refusalCode(reason) ?? -1) >= 0) this.entryRefusals++;
      return null;
    }
  }

  onCreateRole(answer: pb.CreateUserAck): void {
    this.createUserAck = answer;
    this.userId = answer.user?.userid ?? 0;
  }

  private createLoginReq(reconnect: boolean): pb.LoginReq {
    const { env, gameKey, openidLogin } = platformConfig;
    const normalLogin = reconnect ? 1 : 0;
    const request = new pb.LoginReq({
      appId: platformAppId(),
      gameKey,
      version: bundleVersion,
      forceLogin: openidLogin ? 2 : normalLogin,
    });
    if (env === PlatformEnv.DEVELOPMENT) {
      request.openId = this.openId;
      return request;
    }
    const { login_type, ticket, nonce, signature } = this.params;
    request.loginType = Number.parseInt(String(login_type), 10) || 0;
    request.loginTicket = ticket ?? '';
    request.timeStamp = String(serverTime());
    request.nonce = nonce ?? '';
    request.signature = signature ?? '';
    request.channelId = 3;
    if (this.account) request.openId = this.account;
    return request;
  }
}

/** On a development server this id alone is the login, so it must not be guessable. */
function randomOpenId(): string {
  const numbers = crypto.getRandomValues(new Uint32Array(openIdLength));
  return Array.from(numbers, (number) => openIdCharacters[number % openIdCharacters.length]).join('');
}

/** The text of a server's refusal is shown by the connection itself. */
function isServerRefusal(reason: unknown): boolean {
  return (reason as { handled?: unknown } | null)?.handled !== undefined;
}
