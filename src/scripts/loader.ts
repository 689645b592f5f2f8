/** Starts the client: runs its scripts in order. The host page has set `platformConfig` and `loadLib`. */
import { loadLibPromise } from '../shell/loadLibPromise';
import type { PlatformConfig } from '../shell/platformConfig';
import { sdkScript } from '../shell/sdk/tarvo';

interface HostPage {
  screenOrientation?: string;
  platformConfig?: PlatformConfig;
  loadLib(url: string): void;
}

const page = globalThis as unknown as HostPage;

async function start(): Promise<void> {
  page.screenOrientation = 'portrait';
  page.loadLib('libs/engine.min.js');
  await loadLibPromise('app.js');
  page.loadLib(sdkScript(page.platformConfig));
  page.loadLib('libs/loginsupport.min.js');
  page.loadLib('libs/gamesupport.min.js');
  page.loadLib('bin//bundle.min.js');
}

function tellPlayer(error: unknown): void {
  console.error('The game did not start', error);
  const line = document.createElement('p');
  line.textContent = '游戏加载失败，请检查网络后刷新页面';
  line.style.cssText =
    'position:fixed;z-index:100;inset:45% 0 auto;margin:0;text-align:center;font:18px sans-serif;color:#fff;background:#000a';
  document.body.append(line);
}

start().catch(tellPlayer);
