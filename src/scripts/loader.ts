/** Starts the client: runs its scripts in order. The host page has set `platformConfig` and `loadLib`. */
import { openCanvas } from '../engine/stage/openCanvas';
import { loadLibPromise } from '../shell/platform/loadLibPromise';
import { tellOnPage } from '../shell/platform/pageNotice';
import type { PlatformConfig } from '../shell/platform/platformConfig';
import { sdkScript } from '../shell/platform/sdk/tarvo';

interface HostPage {
  screenOrientation?: string;
  platformConfig?: PlatformConfig;
  stageCanvas?: HTMLCanvasElement;
  loadLib(url: string): void;
}

/**
 * The same global object, typed with what the host page and this script put on it.
 */
const page = globalThis as unknown as HostPage;

async function start(): Promise<void> {
  page.screenOrientation = 'portrait';
  page.loadLib('libs/engine.min.js');
  const app = loadLibPromise('app.js');
  // Runs before the await, so the canvas is opened without waiting for app.js.
  page.stageCanvas = openCanvas();
  // The scripts below are requested once this has loaded. If it rejects, none of them is, and the
  // catch at the end tells the player.
  await app;
  page.loadLib(sdkScript(page.platformConfig));
  page.loadLib('libs/loginsupport.min.js');
  page.loadLib('libs/gamesupport.min.js');
  page.loadLib('bin//bundle.min.js');
}

start().catch((error) => {
  console.error('The game did not start', error);
  tellOnPage('游戏加载失败，请检查网络后刷新页面');
});
