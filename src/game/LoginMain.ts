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
/** All that only players see who have logged in. */
const gameScript = 'bin/game.min.js';

/** First object of the client: sets the engine up, opens the login and hands over to the game. */
export class LoginMain {
  private game: Promise<typeof GameMain> | null = null;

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
    const Game = await untilDone('游戏加载失败，请检查网络后重试', () => this.loadGame());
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
    // What fails is asked for again when the game starts.
    loader.letPass(this.loadGame().then((Game) => Game.preload()));
  }

  private loadGame(): Promise<typeof GameMain> {
    this.game ??= loadGameMain();
    this.game.catch(() => {
      this.game = null;
    });
    return this.game;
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

async function loadGameMain(): Promise<typeof GameMain> {
  await GameModuleLoader.loadScripts(gameScript);
  await GameModuleLoader.loadModule('game');
  const page = globalThis as { GameMain?: typeof GameMain };
  if (!page.GameMain) throw new Error('The game module is missing');
  return page.GameMain;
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
