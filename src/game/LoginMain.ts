import { Label, loader, reportError, stage } from '#engine';
import { bundleVersion } from '../base/bundleVersion';
import { UIConst } from '../base/UIConst';
import { askRetry, untilDone } from '../core/askRetry';
import { LoginStage } from '../core/login/LoginStage';
import type { EnterGameHandoff } from '../core/login/ReconnectDriver';
import { eventBus, GameEvent } from '../shell/eventBus';
import { dotReporter } from '../shell/platform/dotReporter';
import { removeLaunchCover, tellOnPage } from '../shell/platform/pageNotice';
import { completePaths, platformConfig } from '../shell/platform/platformConfig';
import { platformSdk } from '../shell/platform/platformSdk';
import { pickShareContent } from '../shell/platform/shareContent';
import { applyUrlOverrides } from '../shell/platform/urlOverrides';
import type { GameMain } from './GameMain';
import { GameModuleLoader } from './GameModuleLoader';

const pictureLossMs = 5000;

/** The game's script may come only after the login. */
interface GamePage {
  GameMain?: typeof GameMain;
}

/** First object of the client: sets the engine up, opens the login and hands over to the game. */
export class LoginMain {
  constructor() {
    applyUrlOverrides();
    dotReporter.startEngineInit();
    this.checkCfgPath();
    loader.rootPath = platformConfig.resBase || loader.rootPath;
    loader.basePath = (platformConfig.resBase || loader.basePath) + platformConfig.assetsPath;
    loader.formatUrl = (path) => `${path}?v=${bundleVersion}`;
    Label.defaultFont = 'SimHei';
    Label.defaultFontSize = 22;
    this.start().catch(startAgain);
  }

  checkCfgPath(): void {
    completePaths();
  }

  onStartEnterGame(handoff: EnterGameHandoff): void {
    // Only the first entry starts the game; a reconnection re-enters the running one.
    eventBus.off(GameEvent.START_ENTER_GAME, this, this.onStartEnterGame);
    this.enterGame(handoff).catch(startAgain);
  }

  private async enterGame(handoff: EnterGameHandoff): Promise<void> {
    await untilDone('游戏加载失败，请检查网络后重试', () => GameModuleLoader.loadModule('game'));
    const { GameMain: Game } = globalThis as GamePage;
    if (!Game) throw new Error('The game module is missing');
    const game = new Game();
    await game.prepare(handoff);
    await game.start(handoff);
  }

  private async start(): Promise<void> {
    await stage.init({ designWidth: UIConst.designWidth, designHeight: UIConst.desighHeight });
    watchPicture();
    if (platformConfig.showStat) stage.showStatistics();
    const login = new LoginStage();
    await login.prepare();
    eventBus.on(GameEvent.START_ENTER_GAME, this, this.onStartEnterGame);
    await login.start();
    removeLaunchCover();
    platformSdk.setLoadingProgress(1);
    this.offerShare();
    (globalThis as GamePage).GameMain?.preload().catch(() => {}); // asked for again when the game starts
  }

  private offerShare(): void {
    try {
      const { title, text, url } = pickShareContent();
      const data = { title, message: text, imgUrl: url, url: '?', extend: {} };
      platformSdk.setShareData(data).catch(() => {}); // sharing is the platform's affair
    } catch (error) {
      console.error(error); // a deployment whose share texts do not match is playable all the same
    }
  }
}

/** For what no step of the start expects: half a client cannot go on, and cannot be created twice. */
async function startAgain(error: unknown): Promise<void> {
  reportError(error);
  if (!stage.ready) {
    // Another try would end the same way.
    tellOnPage('无法显示游戏画面，请更新浏览器或开启硬件加速后刷新页面');
    return;
  }
  await askRetry('游戏启动失败，请重新进入');
  location.reload();
}

/** A device may take the graphics away and, as a rule, gives them back at once. */
function watchPicture(): void {
  let timer: ReturnType<typeof setTimeout>;
  let takeBack = (): void => {};
  stage.canvas.addEventListener('webglcontextlost', () => {
    timer = setTimeout(() => {
      takeBack = tellOnPage('游戏画面已中断，请刷新页面');
    }, pictureLossMs);
  });
  stage.canvas.addEventListener('webglcontextrestored', () => {
    clearTimeout(timer);
    takeBack();
  });
}
