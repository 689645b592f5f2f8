import { type Browser, chromium, type Page } from 'playwright-core';
import type { UIFacade } from '../src/base/UIFacade';
import type { GameGlobal } from '../src/shell/gameGlobal';
import { startWorld } from '../world/main';
import type { Player as Role } from '../world/server/player';
import type { RoleOptions } from '../world/server/presets';
import { ensureChromium } from './chromium';
import { drawScript, findScript, frameScript, noGuideScript } from './pageScripts';
import { prepareClient } from './prepare';

/** Size of the page in CSS pixels: the design size, so that one point is one pixel. */
export const pageSize = { width: 720, height: 1280 };

/** For whoever does not look at the pictures: without a graphics card, pixels take longer than all else. */
export const smallPageSize = { width: 360, height: 640 };

/** How many times slower than this machine the players' devices are. */
const slowdown = Number(process.env.SLOWDOWN ?? 1);

/** A busy machine may take a minute to the login; who waits in vain is told by the test's own limit as well. */
const patienceMs = 110_000;
/** After that a player looks around whether what he reached for is still there. */
const glanceMs = 5000 * slowdown;

export type World = Awaited<ReturnType<typeof startWorld>>;

/** A player in a real browser: taps where a finger would. */
export class Player {
  readonly errors: string[] = [];

  constructor(readonly page: Page) {
    page.on('pageerror', (error) => this.errors.push(String(error.stack || error)));
    page.on('console', (message) => {
      if (message.type() === 'error') this.errors.push(message.text());
    });
  }

  /**
   * For that account, else for one that nobody has had. Without `guide` nothing leads a new player
   * by the hand: no opening story, no forced taps.
   */
  async open(url: string, { guide = false, account = '' } = {}): Promise<void> {
    await this.page.addInitScript(findScript);
    if (account) await this.page.addInitScript((id) => localStorage.setItem(':oid', id), account);
    if (!guide) await this.page.addInitScript(noGuideScript);
    await this.page.goto(url);
  }

  /**
   * Waits until the component rests in its place and takes taps, then taps its middle; again if something caught it.
   * After an arrival several things may come, one after another.
   */
  async tap(path: string, timeout = patienceMs): Promise<void> {
    const find = (wanted: string) => (globalThis as unknown as GamePage).centerToTap?.(wanted);
    for (let tries = 0; tries < 10; tries++) {
      await this.tapAt(await this.waitUntil(find, path, timeout));
      // A tap may also lead to another page.
      if (await this.inGame(({ hasReached }) => hasReached()).catch(() => true)) return;
    }
  }

  /**
   * Opens what a button of the folding menus leads to. They fold on arrival in the city, perhaps right now, and an
   * offer that comes late pushes the others aside: as a player does, it looks and taps again.
   */
  openFromMenu(button: string, dialog: string): Promise<void> {
    const path = `HomeDlg.${button}`;
    return this.tapUntilOpen(dialog, async () => {
      await this.closeScreens();
      const isShown = await this.inGame(({ centerOf }, wanted) => Boolean(centerOf?.(wanted)), path);
      if (!isShown) await this.tap('HomeDlg.btnTopArrow');
      await this.tap(path, glanceMs).catch(() => {});
    });
  }

  /** Looks and taps again where something may have caught the first tap. */
  async tapUntilOpen(dialog: string, tap: () => Promise<void>): Promise<void> {
    const isOpen = () => this.inGame((game, name) => game.isOpen(name), dialog);
    for (let tries = 0; tries < 10 && !(await isOpen()); tries++) {
      await tap();
      for (let wait = 0; wait < 50 && !(await isOpen()); wait++) await this.page.waitForTimeout(100);
    }
    if (!(await isOpen())) throw new Error(`${dialog} did not open`);
  }

  async tapText(text: string): Promise<void> {
    const find = (wanted: string) => {
      const { centerOfText, onceAtRest } = globalThis as unknown as GamePage;
      return onceAtRest?.(centerOfText?.(wanted) ?? null);
    };
    await this.tapAt(await this.waitUntil(find, text));
  }

  /** Once he has seen what stands there. More taps follow at once, whatever the first one has led to. */
  async tapAt(place: Place, times = 1, pauseMs = 0): Promise<void> {
    const isSeen = (wanted: Place) => !(globalThis as unknown as GamePage).isUnseen(wanted);
    await this.page.waitForFunction(isSeen, place, { polling: 'raf' });
    for (let tap = 0; tap < times; tap++) {
      if (tap > 0) await this.page.waitForTimeout(pauseMs);
      await this.press(place);
    }
  }

  /** Nothing comes between down and up: on a busy machine a pause would turn the tap into a long press. */
  private async press({ x, y }: Place): Promise<void> {
    const { mouse } = this.page;
    await Promise.all([mouse.move(x, y), mouse.down(), mouse.up()]);
  }

  waitFor(path: string): Promise<Place> {
    return this.waitUntil((wanted) => (globalThis as unknown as GamePage).centerOf?.(wanted), path);
  }

  /** Any text on the screen that contains this one. */
  waitForText(text: string): Promise<Place> {
    return this.waitUntil((wanted) => (globalThis as unknown as GamePage).centerOfText?.(wanted), text);
  }

  /** Notices don't stay for long: who wants to read one looks before he acts. */
  async reads(text: string, act: () => Promise<unknown>): Promise<void> {
    await Promise.all([this.waitForText(text), act()]);
  }

  /** The text of a label or an input. */
  textOf(path: string): Promise<string | undefined> {
    return this.inGame(({ findComponent }, wanted) => findComponent<{ text: string }>(wanted)?.text, path);
  }

  /**
   * Runs in the page, so it knows nothing but what it is given; `value` and the result travel as JSON. What only the
   * game has, such as a piece of the bag, is found there by a `Find` in a list.
   */
  inGame<Result, Value>(
    use: (game: GamePage, value: Value) => Result | Promise<Result>,
    value?: Value,
  ): Promise<Result> {
    return this.page.evaluate(`(${use})(globalThis, ${sourceOf(value)})`);
  }

  /** Opens a view alone over the home screen. Rejects with what the game says against it. */
  async show(name: string, params: readonly unknown[] = []): Promise<void> {
    const refusal = await this.inGame(
      ({ engine, ui, isOpen, closeScreens }, [viewName, args]) => {
        const view = engine.runtimeClasses.get(viewName) as Parameters<UIFacade['show']>[0] | undefined;
        if (!view) return 'no view is registered under this name';
        closeScreens();
        if (isOpen(viewName)) return ''; // always there
        return ui.show(view, { params: args, animating: false }).then(
          () => '',
          (error: Partial<Error>) => error.stack ?? error.message ?? JSON.stringify(error),
        );
      },
      [name, params] as const,
    );
    if (refusal) throw new Error(refusal);
  }

  /** Whoever arrives in the city finds the menus of the home screen folded. */
  async unfoldMenus(): Promise<void> {
    for (const [menu, arrow] of [
      ['boxMenuLeft', 'btnLeftArrow'],
      ['boxMenuRight', 'btnTopArrow'],
    ] as const) {
      const path = `HomeDlg.${menu}`;
      const isShown = () =>
        this.inGame(
          ({ findComponent }, wanted) => findComponent<{ visible: boolean }>(wanted)?.visible,
          path,
        );
      for (let tries = 0; tries < 3 && !(await isShown()); tries++) await this.tap(`HomeDlg.${arrow}`);
    }
  }

  /** Back to the home screen. */
  closeScreens(): Promise<void> {
    return this.inGame(({ closeScreens }) => closeScreens());
  }

  async waitUntilClosed(viewName: string): Promise<void> {
    await this.page.waitForFunction(
      (wanted) => !(globalThis as unknown as GamePage).isOpen(wanted),
      viewName,
    );
  }

  private async waitUntil<Result>(
    find: (wanted: string) => Result,
    wanted: string,
    timeout = patienceMs,
  ): Promise<NonNullable<Result>> {
    const found = await this.page
      .waitForFunction(find, wanted, { polling: 'raf', timeout })
      .catch((error) => {
        throw new Error(`"${wanted}" did not appear`, { cause: error });
      });
    return (await found.jsonValue()) as NonNullable<Result>;
  }

  /** Opens the page for an account that has a role already, and answers the server's side of it. */
  async openWithRole(
    world: World,
    { account = `player${++accounts}`, guide, ...options }: EntryOptions = {},
  ): Promise<Role> {
    const role = world.control.createRole(account, options);
    await this.open(world.url, { guide, account });
    await this.tap(loginPaths.start);
    await this.waitFor(loginPaths.selector);
    return role;
  }

  /** Goes on to the home screen. */
  async enterGame(world: World, options?: EntryOptions): Promise<Role> {
    const role = await this.openWithRole(world, options);
    await this.goHome();
    return role;
  }

  /** From the login, when the account is known. */
  async goHome(): Promise<void> {
    await this.tap(loginPaths.start);
    // The first battle closes what has been opened before it begins.
    await this.page.waitForFunction(() => {
      const { isOpen, gameGlobal } = globalThis as unknown as GamePage;
      const battle = gameGlobal.curBattle as { isStartAi?: boolean } | null;
      return isOpen('HomeDlg') && !isOpen('LoginDlg') && battle?.isStartAi;
    });
  }
}

/** The first tap on start logs in, the second one enters the chosen server. */
export const loginPaths = {
  start: 'LoginDlg.startGameContext.btnStart',
  selector: 'LoginDlg.startGameContext.selector',
} as const;

export interface EntryOptions extends RoleOptions {
  /** A new one unless named. */
  account?: string;
  /** Without it nothing leads a new player by the hand. */
  guide?: boolean;
}
let accounts = 0;

/** In CSS pixels of the page. */
interface Place {
  x: number;
  y: number;
}

export type Find = (game: GamePage) => unknown;

function sourceOf(value: unknown): string {
  if (typeof value === 'function') return `(${value})(globalThis)`;
  return Array.isArray(value) ? `[${value.map(sourceOf).join()}]` : `${JSON.stringify(value)}`;
}

/** What the game and `pageScripts.ts` have made global in the page. */
export interface GamePage {
  Data: typeof import('#data').Data;
  engine: typeof import('#engine');
  gameGlobal: GameGlobal;
  ui: UIFacade;
  /** The caller knows what stands there. */
  findComponent<Type = object>(path: string): Type | undefined;
  isOpen(viewName: string): boolean;
  closeScreens(): void;
  centerOf?(path: string): Place | null;
  centerToTap?(path: string): Place | null;
  hasReached(): boolean;
  /** Where nothing is drawn by itself. */
  drawStage(): void;
  centerOfText?(text: string): Place | null;
  /** The place, once it has been the same for a frame. */
  onceAtRest?(place: Place | null): Place | null;
  centerOfNode(node: object): Place | null;
  /** It has just come, moved or changed, and takes no tap yet. */
  isUnseen(place: Place): boolean;
  /** False also for a moment after it has moved. */
  takesTaps(node: object): boolean;
  /** Something else would take a tap on its middle. */
  isCovered(node: object): boolean;
}

export interface Playground {
  world: World;
  browser: Browser;
  /** A fresh browser profile: its own storage, so a new account. */
  newPlayer(viewport?: { width: number; height: number }): Promise<Player>;
  close(): Promise<void>;
}

/** Whoever measures needs every frame, and each of them drawn: pauses of 0. */
export async function openPlayground({
  debug = false,
  framePauseMs = 40,
  drawPauseMs = 1000,
} = {}): Promise<Playground> {
  await prepareClient();
  const world = await startWorld({ port: 0, quiet: true, debug });
  const browser = await chromium.launch({
    executablePath: ensureChromium(),
    args: ['--disable-background-networking', '--enable-unsafe-swiftshader', '--mute-audio'],
  });
  return {
    world,
    browser,
    async newPlayer(viewport = pageSize) {
      const context = await browser.newContext({ viewport, hasTouch: false });
      context.setDefaultTimeout(patienceMs);
      await context.addInitScript(frameScript(framePauseMs));
      if (drawPauseMs) await context.addInitScript(drawScript(drawPauseMs));
      const page = await context.newPage();
      if (slowdown > 1) {
        const inspector = await context.newCDPSession(page);
        await inspector.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
      }
      return new Player(page);
    },
    async close() {
      await browser.close();
      await world.close();
    },
  };
}
