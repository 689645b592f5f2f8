import { device, type ImageBase, type Label, NodeEvent, soundManager, stage } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { bundleVersion } from '../../base/bundleVersion';
import type { Button } from '../../base/component/Button';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { platformSdk } from '../../shell/platform/platformSdk';
import type { SdkFailure } from '../../shell/platform/sdk/tarvo';
import { ui } from '../../shell/ui';
import { untilDone } from '../askRetry';
import { readSoundSettings } from '../system/soundSettings';
import { createRoleAlone, mayCreateRoleAlone } from './automaticRole';
import { CreateRoleDlg } from './CreateRoleDlg';
import { LoginAgreement } from './LoginAgreement';
import { loginContext } from './LoginContext';
import type { LoginPreloadGame } from './LoginPreloadGame';
import type { LoginStartGame } from './LoginStartGame';
import { closedServerText } from './ReconnectDriver';

/** What the start button does next. */
const Step = { SDK_LOGIN: 0, ACCOUNT_LOGIN: 1, ENTER_SERVER: 2 } as const;
type Step = (typeof Step)[keyof typeof Step];

/** An answer that comes sooner needs no sign that one waits for it. */
const answerMs = 500;

/** The one screen of the login, from the account to the entry into a game server. */
export class LoginDlg extends BaseDialog {
  static readonly BGMSOUNDURL = 'music.d/bgm/login/loading.mp3';

  declare imgBackground: ImageBase;
  declare imgTips: ImageBase;
  declare version: Label;
  declare btnAgreement: Button;
  declare imgAge: ImageBase;
  declare btnNotice: Button;
  declare btnClear: Button;
  declare startGameContext: LoginStartGame;
  declare preloadGameContext: LoginPreloadGame;

  private _modelStatus: Step = Step.SDK_LOGIN;

  constructor() {
    super();
    this.isShowLoading = false; // the page's own cover lies over it
    this._modelEvents = [GameEvent.START_GAME_CLICK];
  }

  protected override onCreate(): void {
    this.version.text = bundleVersion;
    this.preloadGameContext.setVisible(false);
    this.startGameContext.setVisible(true);
    this.btnClear.visible = device.onMiniClient;
    this.btnNotice.visible = false; // notices are part of the game's announcements
    this.imgTips.skin = platformSdk.getEditionImageUrl() || 'login/img_zhonggao.png';
    eventBus.once(GameEvent.ENTER_GAME, this, this.close);
    this.playMusic();
    stage.on(NodeEvent.FOCUS, this, this.playMusic); // leaving the page has ended it
    this.onStartgameClick();
  }

  /** Also the start button: each press takes the next step, one at a time. */
  async onStartgameClick(): Promise<void> {
    const { btnStart } = this.startGameContext;
    if (!btnStart.mouseEnabled) return;
    btnStart.mouseEnabled = false;
    this.timerOnce(answerMs, this.showWaiting);
    try {
      await this.takeSteps();
    } catch (error) {
      console.error(error);
      const refusal = error instanceof Error ? null : (error as SdkFailure | undefined);
      ui.toast(refusal?.message || '登录失败，请重试');
    } finally {
      this.clearTimer(this.showWaiting);
      if (!btnStart.destroyed) Object.assign(btnStart, { gray: false, mouseEnabled: true });
    }
  }

  onBtnAgreementClick(): void {
    ui.show(LoginAgreement, { closeOnClick: true, popupNoMask: false });
  }

  onImgAgeClick(): void {
    ui.show(LoginAgreement, { closeOnClick: true, popupNoMask: false, params: [true] });
  }

  onBtnClearClick(): void {
    ui.toast('正在清理中');
    platformSdk.clearLocalStorage();
  }

  override destroy(destroyChildren = true): void {
    eventBus.offOwner(this);
    stage.offOwner(this);
    soundManager.stopMusic();
    super.destroy(destroyChildren);
  }

  private showWaiting(): void {
    this.startGameContext.btnStart.gray = true;
  }

  private async takeSteps(): Promise<void> {
    if (this._modelStatus === Step.SDK_LOGIN && !(await this.loginToPlatform())) return;
    if (this._modelStatus === Step.ACCOUNT_LOGIN) {
      if (!(await this.loginToServer())) return;
      // Who has a role somewhere chooses; a new account goes to the latest server at once.
      if (loginContext.servers.checkRegisted()) return;
    }
    await this.connectGameServer();
  }

  /** True when the platform knows the account; else the player types one. */
  private async loginToPlatform(): Promise<boolean> {
    const params = await platformSdk.login();
    this._modelStatus = Step.ACCOUNT_LOGIN;
    if (params) loginContext.player.params = params;
    else this.startGameContext.showAccountInput(true);
    return !!params;
  }

  private async loginToServer(): Promise<boolean> {
    const { player, servers } = loginContext;
    const account = this.startGameContext.account.text.trim();
    if (!account) {
      ui.toast('请输入账号');
      return false;
    }
    player.openId = account;
    if (!netService.ws.isConnected) await loginContext.net.connectLoginServer();
    const answer = await player.reqLogin();
    if (!answer) return false;
    if (!answer.latestServer) {
      ui.toast('暂无可用服务器，请稍后重试');
      return false;
    }
    // Who comes back from a server that did not let him in keeps his choice.
    if (servers.selectedServer) servers.refreshSelected(answer);
    else servers.initServerData(answer);
    this.startGameContext.selectServerButtonType();
    this._modelStatus = Step.ENTER_SERVER;
    return true;
  }

  private async connectGameServer(): Promise<void> {
    const { player, servers, net } = loginContext;
    const server = servers.selectedServer;
    if (!server) return;
    if (server.isClose) {
      ui.toast(closedServerText(server));
      return;
    }
    this.showProgress();
    try {
      await net.connectGameServer(server);
    } catch {
      await this.returnToStart('无法连接服务器，请稍后重试');
      return;
    }
    const refusals = player.entryRefusals;
    const answer = await player.reqEnterGame(server);
    if (!answer) {
      const isTold = player.entryRefusals > refusals; // by the server, which knows why
      await this.returnToStart(isTold ? '' : '登录失败，请尝试刷新游戏重新进入');
      return;
    }
    if (!answer.user?.nickName) await this.createRole();
    await this.doEnterGame();
  }

  private async createRole(): Promise<void> {
    this.preloadGameContext.stop();
    if (mayCreateRoleAlone(loginContext.servers.checkRegisted()) && (await createRoleAlone())) return;
    const dialog = await untilDone('角色创建界面加载失败，请检查网络后重试', () =>
      ui.show(CreateRoleDlg, {}),
    );
    await dialog.wait();
  }

  private async doEnterGame(): Promise<void> {
    this.showProgress();
    const onStep = () => {
      if (!this.destroyed) this.preloadGameContext.step();
    };
    await untilDone('角色数据读取失败，请检查网络后重试', () => loginContext.net.startEnterGame(onStep));
  }

  private showProgress(): void {
    this.startGameContext.setVisible(false);
    this.imgAge.visible = false;
    this.preloadGameContext.rebegan();
    this.preloadGameContext.setVisible(true);
  }

  /** The player may try again or choose another server; for both the login server has to know him again. */
  private async returnToStart(message: string): Promise<void> {
    if (message) ui.toast(message);
    this.preloadGameContext.stop();
    this.preloadGameContext.setVisible(false);
    this.imgAge.visible = true;
    this.startGameContext.setVisible(true);
    this._modelStatus = Step.ACCOUNT_LOGIN;
    const { net } = loginContext;
    await net
      .connectLoginServer()
      .then(() => this.loginToServer())
      .catch(() => {}); // the next press tries it again
  }

  private playMusic(): void {
    const { musicOpen, musicVal } = readSoundSettings();
    if (musicOpen) soundManager.playMusic(LoginDlg.BGMSOUNDURL, { volume: musicVal / 100 });
  }
}
