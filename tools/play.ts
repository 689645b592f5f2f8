import { type Browser, chromium, type Page } from 'playwright-core';
import { startWorld } from '../world/main';
import { ensureChromium } from './chromium';
import { prepareClient } from './prepare';

/** Size of the page in CSS pixels: the design size, so that one point is one pixel. */
export const pageSize = { width: 720, height: 1280 };

export type World = Awaited<ReturnType<typeof startWorld>>;

/** Runs in the page: finds a component by the path "LoginDlg.startGameContext.btnStart". */
const findScript = `
globalThis.findComponent = (path) => {
  const [viewName, ...fields] = path.split('.');
  const dialogs = ui.manager.getDialogs(engine.runtimeClasses.get(viewName)) ?? [];
  return fields.reduce((node, field) => {
    const index = /^\\[(\\d+)\\]$/.exec(field);
    return index ? node?.getCell(Number(index[1])) : node?.[field];
  }, dialogs.at(-1));
};
globalThis.isOpen = (viewName) => ui.isDialogOpen(engine.runtimeClasses.get(viewName));
globalThis.centerOf = (path) => {
  const node = findComponent(path);
  if (!node || node.destroyed || !node.displayed) return null;
  for (let up = node; up; up = up.parent) if (!up.visible) return null;
  const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  const canvas = engine.stage.canvas.getBoundingClientRect();
  return {
    x: canvas.left + (x * canvas.width) / engine.stage.width,
    y: canvas.top + (y * canvas.height) / engine.stage.height,
  };
};`;

/** A player in a real browser: taps where a finger would. */
export class Player {
  readonly errors: string[] = [];

  constructor(readonly page: Page) {
    page.on('pageerror', (error) => this.errors.push(String(error.stack ?? error)));
    page.on('console', (message) => {
      if (message.type() === 'error') this.errors.push(message.text());
    });
  }

  async open(url: string): Promise<void> {
    await this.page.addInitScript(findScript);
    await this.page.goto(url);
  }

  /** Waits until the component can be seen, then taps its middle. */
  async tap(path: string): Promise<void> {
    const place = await this.waitFor(path);
    await this.page.mouse.move(place.x, place.y);
    await this.page.mouse.down();
    await this.page.waitForTimeout(60);
    await this.page.mouse.up();
  }

  async waitFor(path: string, timeout = 15_000): Promise<{ x: number; y: number }> {
    const place = await this.page.waitForFunction(
      (wanted) => (globalThis as unknown as PageTools).centerOf?.(wanted),
      path,
      { timeout, polling: 50 },
    );
    return (await place.jsonValue()) as { x: number; y: number };
  }

  /** Logs in with a new account that already has a role, and waits for the home screen. */
  async enterGame(url: string): Promise<void> {
    await this.open(url);
    await this.tap('LoginDlg.startGameContext.btnStart');
    await this.page.waitForFunction(() => {
      const { isOpen } = globalThis as unknown as PageTools;
      return isOpen('HomeDlg') || isOpen('CreateRoleDlg');
    });
    const creating = await this.page.evaluate(() =>
      (globalThis as unknown as PageTools).isOpen('CreateRoleDlg'),
    );
    if (creating) {
      await this.page.waitForFunction(
        () => (globalThis as unknown as PageTools).findComponent('CreateRoleDlg.txtInputName')?.text,
      );
      await this.tap('CreateRoleDlg.btnCreate');
    }
    await this.page.waitForFunction(() => {
      const { isOpen } = globalThis as unknown as PageTools;
      return isOpen('HomeDlg') && !isOpen('LoginDlg');
    });
  }
}

interface PageTools {
  centerOf?(path: string): unknown;
  findComponent(path: string): { text?: string } | undefined;
  isOpen(viewName: string): boolean;
}

export interface Playground {
  world: World;
  browser: Browser;
  /** A fresh browser profile: its own storage, so a new account. */
  newPlayer(): Promise<Player>;
  close(): Promise<void>;
}

export async function openPlayground(): Promise<Playground> {
  await prepareClient();
  const world = await startWorld({ port: 0, quiet: true });
  const browser = await chromium.launch({
    executablePath: ensureChromium(),
    args: ['--disable-background-networking', '--enable-unsafe-swiftshader', '--mute-audio'],
  });
  return {
    world,
    browser,
    async newPlayer() {
      const context = await browser.newContext({ viewport: pageSize, hasTouch: false });
      return new Player(await context.newPage());
    },
    async close() {
      await browser.close();
      await world.close();
    },
  };
}
