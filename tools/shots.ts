// Opens views in the running client and saves a picture of each: npm run shots -- LoginDlg HomeDlg BagDlg
import { mkdirSync } from 'node:fs';
import { openPlayground } from './play';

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
  await player.page.evaluate(async (viewName) => {
    const { ui, UI } = globalThis as unknown as {
      ui: { isDialogOpen(view: unknown): boolean; show(view: unknown, options: object): Promise<unknown> };
      UI: Record<string, unknown>;
    };
    if (!UI[viewName]) throw new Error(`No view is registered as ${viewName}`);
    if (!ui.isDialogOpen(UI[viewName])) await ui.show(UI[viewName], { closeAllOther: true });
  }, name);
  await save(name);
}
