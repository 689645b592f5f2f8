// Opens views in the running client and saves a picture of each: npm run shots -- LoginDlg HomeDlg BagDlg
// What follows a colon are arguments of the view: ComponentGalleryDlg:2
import { mkdirSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { TestClient } from '../world/server/testClient';
import { openPlayground, type Player } from './play';

interface PageGlobals {
  engine: { runtimeClasses: Map<string, unknown> };
  ui: { isDialogOpen(dialog: unknown): boolean; show(dialog: unknown, options: object): Promise<unknown> };
}

const start = 'LoginDlg.startGameContext.btnStart';

/** Views of the login, which only the way to them fills: whose account, and where he taps. */
const loginViews: Record<string, { account: 'new' | 'old'; taps: string[] }> = {
  LoginDlg: { account: 'new', taps: [] },
  LoginAgreement: { account: 'new', taps: ['LoginDlg.btnAgreement'] },
  SelectServersDlg: { account: 'old', taps: [start, 'LoginDlg.startGameContext.selector'] },
  CreateRoleDlg: { account: 'new', taps: [start] },
  LoginRoleFigureDlg: { account: 'new', taps: [start, 'CreateRoleDlg.btnChangeHead'] },
};

const names = process.argv.slice(2);
if (names.length === 0) {
  console.log('Name the views to open: npm run shots -- LoginDlg HomeDlg');
  process.exit(1);
}

mkdirSync('shots', { recursive: true });
const playground = await openPlayground();
const beforeLogin = names.filter((name) => name in loginViews);
const inGame = names.filter((name) => !(name in loginViews));

for (const name of beforeLogin) {
  const player = await playground.newPlayer();
  await walkTo(player, name);
  await save(player, name);
  for (const error of player.errors) console.error(error);
  await player.page.context().close();
}
if (inGame.length > 0) {
  const player = await playground.newPlayer();
  await player.enterGame(playground.world.url);
  for (const name of inGame) {
    await show(player, name);
    await save(player, name);
  }
  for (const error of player.errors) console.error(error);
}
await playground.close();

async function walkTo(player: Player, name: string): Promise<void> {
  const { account, taps } = loginViews[name]!;
  if (account === 'old') {
    for (const serverId of [3, 64]) (await TestClient.enter(playground.world.port, '云舒', serverId)).close();
    await player.page.addInitScript(() => localStorage.setItem(':oid', '云舒'));
  }
  await player.open(playground.world.url);
  for (const path of taps) await player.tap(path);
  await player.waitFor(name);
}

/** A view that is no dialog is shown alone on the main layer. */
async function show(player: Player, name: string): Promise<void> {
  await player.page.evaluate(async (call) => {
    const [viewName = '', ...params] = call.split(':');
    const { engine, ui } = globalThis as unknown as PageGlobals;
    const view = engine.runtimeClasses.get(viewName);
    if (!view) throw new Error(`No view is registered as ${viewName}`);
    if (params.length || !ui.isDialogOpen(view)) await ui.show(view, { params, closeAllOther: true });
  }, name);
}

async function save({ page }: Player, name: string): Promise<void> {
  await loaded(page);
  const file = `shots/${name.replaceAll(':', '-')}.png`;
  await page.screenshot({ path: file });
  console.log(file);
}

/** Pictures and maps come after their view: waits until nothing has been fetched for a while. */
async function loaded(page: Page): Promise<void> {
  let last = Date.now();
  const note = (): void => {
    last = Date.now();
  };
  page.on('request', note);
  page.on('response', note);
  const patience = Date.now() + 20_000;
  while (Date.now() - last < 1500 && Date.now() < patience) await page.waitForTimeout(100);
  page.off('request', note);
  page.off('response', note);
}
