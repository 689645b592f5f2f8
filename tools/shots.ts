// Opens views in the running client and saves a picture of each: npm run shots -- LoginDlg HomeDlg BagDlg
// What follows a colon are arguments of the view: ComponentGalleryDlg:2
import { mkdirSync } from 'node:fs';
import { openPlayground } from './play';

interface PageGlobals {
  engine: { runtimeClasses: Map<string, unknown> };
  ui: { isDialogOpen(dialog: unknown): boolean; show(dialog: unknown, options: object): Promise<unknown> };
}

const names = process.argv.slice(2);
if (names.length === 0) {
  console.log('Name the views to open: npm run shots -- LoginDlg HomeDlg');
  process.exit(1);
}

mkdirSync('shots', { recursive: true });
const playground = await openPlayground();
const player = await playground.newPlayer();
const save = async (name: string): Promise<void> => {
  await player.page.waitForTimeout(800);
  await player.page.screenshot({ path: `shots/${name}.png` });
  console.log(`shots/${name}.png`);
};

const loginViews = new Set(['LoginDlg', 'SelectServersDlg', 'CreateRoleDlg', 'LoginAgreement']);
const beforeLogin = names.filter((name) => loginViews.has(name));
const inGame = names.filter((name) => !loginViews.has(name));

if (beforeLogin.length > 0) {
  await player.open(playground.world.url);
  await player.waitFor('LoginDlg.startGameContext.btnStart');
  for (const name of beforeLogin) await shoot(name);
}
if (inGame.length > 0) {
  await player.enterGame(playground.world.url);
  for (const name of inGame) await shoot(name);
}
for (const error of player.errors) console.error(error);
await playground.close();

/** A view that is no dialog is shown alone on the main layer. */
async function shoot(name: string): Promise<void> {
  await player.page.evaluate(async (call) => {
    const [viewName = '', ...params] = call.split(':');
    const { engine, ui } = globalThis as unknown as PageGlobals;
    const view = engine.runtimeClasses.get(viewName);
    if (!view) throw new Error(`No view is registered as ${viewName}`);
    if (params.length || !ui.isDialogOpen(view)) await ui.show(view, { params, closeAllOther: true });
  }, name);
  await save(name.replaceAll(':', '-'));
}
