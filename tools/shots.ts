// Opens views in the running client and saves a picture of each: npm run shots -- LoginDlg HomeDlg BagDlg
//
// The player is a grown role that has everything; HomeDlg:novice shows what a new one sees. Arguments of a view
// follow as JSON: 'ComponentGalleryDlg:2', 'ItemTipsDlg:{"id":2001},true'. Options: --sizes takes each picture on
// a common phone, a tall one and a tablet; --server=65 plays where the server has opened today (1 is the oldest, where
// everything plays but the offers of the first days).
// --tabs shows each tab of a view, --all every dialog with all its tabs; --sheet puts the pictures on sheets as well.
import { mkdirSync } from 'node:fs';
import { basename } from 'node:path';
import { loadImage } from '@napi-rs/canvas';
import type { Page, Request } from 'playwright-core';
import { serverCount } from '../world/server/core/serverList';
import { type Preset, presets } from '../world/server/presets';
import { drawContactSheet } from './contactSheet';
import { firstDays, listDialogs, paramsOf, tabsIn } from './dialogs';
import { option } from './option';
import { loginPaths, openPlayground, type Player, pageSize } from './play';

interface Shot {
  name: string;
  preset: Preset;
  params: unknown[];
  file: string;
}

/** Views of the login, which only the way to them fills: whose account, and where he taps. */
const loginViews: Record<string, { account: 'new' | 'old'; taps: string[] }> = {
  LoginDlg: { account: 'new', taps: [] },
  LoginAgreement: { account: 'new', taps: ['LoginDlg.btnAgreement'] },
  SelectServersDlg: { account: 'old', taps: [loginPaths.selector] },
  CreateRoleDlg: { account: 'new', taps: [loginPaths.start] },
  LoginRoleFigureDlg: { account: 'new', taps: [loginPaths.start, 'CreateRoleDlg.btnChangeHead'] },
};

const allSizes = [
  { suffix: '', viewport: pageSize },
  { suffix: '-tall', viewport: { width: 540, height: 1260 } },
  { suffix: '-wide', viewport: { width: 768, height: 1024 } },
];

const sheet = { columns: 4, rows: 2, cell: { width: 392, height: 712 } };

/** What the page of the present player is waiting for. */
const loading = new Set<Request>();
let quietSince = 0;
/** A picture that nobody has asked for before is drawn first. */
const patienceMs = 60_000;

const words = process.argv.slice(2);
const shots = words.filter((word) => !word.startsWith('--')).map(readShot);
const isWhole = words.includes('--all');
const hasTabs = isWhole || words.includes('--tabs');
const pictures: string[] = [];
if (shots.length === 0 && !isWhole) {
  console.log('Name the views to open: npm run shots -- LoginDlg HomeDlg');
  process.exit(1);
}
const sizes = words.includes('--sizes') ? allSizes : allSizes.slice(0, 1);
const serverOf = (name: string): number => option('server', firstDays.includes(name) ? serverCount : 1);
const servers = new Set(['', ...firstDays].map(serverOf));

mkdirSync('shots', { recursive: true });
const playground = await openPlayground({ framePauseMs: 100 });
for (const { suffix, viewport } of sizes) {
  for (const shot of shots.filter(({ name }) => name in loginViews)) {
    await withPlayer(viewport, async (player) => {
      await take(player, shot, suffix, () => walkTo(player, shot.name));
    });
  }
  for (const preset of presets)
    for (const serverId of servers) await takeAll(preset, serverId, viewport, suffix);
}
await playground.close();
if (words.includes('--sheet')) {
  for (let first = 0; first < pictures.length; first += sheet.columns * sheet.rows) {
    const paths = pictures.slice(first, first + sheet.columns * sheet.rows);
    const exhibits = paths.map(async (path) => ({
      picture: await loadImage(path),
      caption: basename(path, '.png'),
    }));
    const number = 1 + first / (sheet.columns * sheet.rows);
    drawContactSheet(`shots/sheet-${number}.png`, sheet.columns, sheet.cell, await Promise.all(exhibits));
  }
}

function readShot(word: string): Shot {
  const [, name = word, preset = 'master', params = ''] =
    /^(\w+)(?::(novice|master))?(?::(.+))?$/s.exec(word) ?? [];
  try {
    const file = word.replace(/[^\w]+/g, '-').replace(/-$/, '');
    return { name, preset: preset as Preset, params: JSON.parse(`[${params}]`), file };
  } catch {
    console.error(`${word}: what follows the colon is no JSON`);
    process.exit(1);
  }
}

/** All that is wanted of one role on one server. */
async function takeAll(
  preset: Preset,
  serverId: number,
  viewport: typeof pageSize,
  suffix: string,
): Promise<void> {
  const isHere = ({ name }: Shot): boolean => serverOf(name) === serverId;
  const named = shots.filter((shot) => shot.preset === preset && !(shot.name in loginViews) && isHere(shot));
  const opensAll = isWhole && preset === 'master';
  if (named.length === 0 && !opensAll) return;
  await withPlayer(viewport, async (player) => {
    await player.enterGame(playground.world, { preset, serverId });
    const others = opensAll ? (await listDialogs(player)).map((name) => readShot(name)).filter(isHere) : [];
    for (const shot of [...named, ...others]) {
      const params = shot.params.length > 0 ? shot.params : paramsOf[shot.name];
      await take(player, shot, suffix, async () => {
        await player.show(shot.name, params);
        if (shot.name === 'HomeDlg') await player.unfoldMenus();
      });
      if (hasTabs) await takeTabs(player, shot, suffix);
    }
  });
}

async function withPlayer(viewport: typeof pageSize, play: (player: Player) => Promise<void>): Promise<void> {
  const player = await playground.newPlayer(viewport);
  watchLoading(player.page);
  await play(player);
  await player.page.context().close();
}

/** One view that fails is named and leaves the others alone. */
async function take(
  player: Player,
  { name, file }: Shot,
  suffix: string,
  open: () => Promise<void>,
): Promise<void> {
  try {
    await open();
    await loaded(player.page);
    const path = `shots/${file}${suffix}.png`;
    await player.page.screenshot({ path });
    pictures.push(path);
    console.log(path);
  } catch (error) {
    player.errors.push(String(error));
  }
  for (const error of player.errors.splice(0)) {
    console.error(`${name}: ${error}`);
    process.exitCode = 1;
  }
}

/** The other tabs of an open dialog, and those that each tab has of its own. */
async function takeTabs(player: Player, shot: Shot, suffix: string, strip = 0): Promise<void> {
  const tabs = await tabsIn(player, shot.name, strip);
  for (let tab = 0; tab < tabs; tab++) {
    const own = { ...shot, file: `${shot.file}-${tab + 1}` };
    if (tab > 0) {
      await take(player, own, suffix, async () => void (await tabsIn(player, shot.name, strip, tab)));
    }
    await takeTabs(player, own, suffix, strip + 1);
  }
}

async function walkTo(player: Player, name: string): Promise<void> {
  const { account, taps } = loginViews[name]!;
  if (account === 'old') {
    playground.world.control.createRole('云舒', { serverId: 64 });
    await player.openWithRole(playground.world, { account: '云舒', serverId: 3 });
  } else await player.open(playground.world.url);
  for (const path of taps) await player.tap(path);
  await player.waitFor(name);
}

/** Pictures and maps come after their view: waits until nothing is on its way, and nothing new is asked for. */
async function loaded(page: Page): Promise<void> {
  quietSince = Date.now();
  const patience = Date.now() + patienceMs;
  while ((loading.size > 0 || Date.now() - quietSince < 1000) && Date.now() < patience)
    await page.waitForTimeout(100);
}

function watchLoading(page: Page): void {
  loading.clear();
  const end = (request: Request): void => {
    loading.delete(request);
    quietSince = Date.now();
  };
  page.on('request', (request) => loading.add(request));
  page.on('requestfinished', end).on('requestfailed', end);
}
