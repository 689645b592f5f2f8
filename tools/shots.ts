// Opens views in the running client and saves a picture of each: npm run shots -- LoginDlg HomeDlg BagDlg
//
// The player is a grown role that has everything; HomeDlg:novice shows what a new one sees. Arguments of a view
// follow as JSON: 'ComponentGalleryDlg:2', 'ItemTipsDlg:{"id":2001},true'. Options: --sizes takes each picture on
// a common phone, a tall one and a tablet; --server=65 plays where the server has opened today (1 is the oldest, where
// everything plays but the offers of the first days).
// --tabs shows each tab of a view, --all every dialog with all its tabs; --sheet puts the pictures on sheets as well.
// Three clients share the work; --clients=5 takes more.
import { mkdirSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { loadImage } from '@napi-rs/canvas';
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

/** So many clients share the work, if each has enough of it. */
const clientCount = option('clients', 3);
const viewsPerClient = 20;
/** A picture that nobody has asked for before is drawn first. */
const loadLimitMs = 120_000;
const viewLimitMs = 180_000;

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
const playground = await openPlayground({ framePauseMs: 100, drawPauseMs: Number.MAX_VALUE });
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
  pictures.sort();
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
  const wanted = shots.filter((shot) => shot.preset === preset && !(shot.name in loginViews) && isHere(shot));
  let isListed = !isWhole || preset !== 'master';
  const clients: Promise<void>[] = [];
  /** Takes one view after the other; when one hangs, a new client goes on with the next. */
  const takeNext = async (): Promise<void> => {
    while (wanted.length > 0 || !isListed) {
      await withPlayer(viewport, async (player) => {
        await player.enterGame(playground.world, { preset, serverId });
        if (!isListed) wanted.push(...(await listDialogs(player)).map(readShot).filter(isHere));
        isListed = true;
        while (clients.length < Math.min(clientCount, wanted.length / viewsPerClient))
          clients.push(takeNext());
        let answers = true;
        for (let shot = wanted.shift(); shot; shot = answers ? wanted.shift() : undefined)
          answers = await takeView(player, shot, suffix);
      });
    }
  };
  clients.push(takeNext());
  for (const client of clients) await client;
}

async function withPlayer(viewport: typeof pageSize, play: (player: Player) => Promise<void>): Promise<void> {
  const player = await playground.newPlayer(viewport);
  await play(player);
  await player.page.context().close();
}

/** Answers false when the client has stopped answering. */
async function takeView(player: Player, shot: Shot, suffix: string): Promise<boolean> {
  const params = shot.params.length > 0 ? shot.params : paramsOf[shot.name];
  const answers = await take(player, shot, suffix, async () => {
    await player.show(shot.name, params);
    if (shot.name === 'HomeDlg') await player.unfoldMenus();
  });
  return answers && (!hasTabs || takeTabs(player, shot, suffix));
}

/** One view that fails is named and leaves the others alone; answers false when the client hangs. */
async function take(
  player: Player,
  { name, file }: Shot,
  suffix: string,
  open: () => Promise<void>,
): Promise<boolean> {
  const work = async (): Promise<void> => {
    await open();
    const { picture, missing } = await photograph(player);
    player.errors.push(...missing.map((path) => `${path} does not come`));
    const path = `shots/${file}${suffix}.png`;
    writeFileSync(path, Buffer.from(picture.slice(picture.indexOf(',')), 'base64'));
    pictures.push(path);
    console.log(path);
  };
  let timer: NodeJS.Timeout | undefined;
  const limit = new Promise<boolean>((resolve) => {
    timer = setTimeout(resolve, viewLimitMs, false);
  });
  const answers = await Promise.race([
    limit,
    work().then(
      () => true,
      (error) => player.errors.push(String(error)) > 0,
    ),
  ]);
  clearTimeout(timer);
  if (!answers) player.errors.push('hangs');
  for (const error of player.errors.splice(0)) {
    console.error(`${name}: ${error}`);
    process.exitCode = 1;
  }
  return answers;
}

/** The other tabs of an open dialog, and those that each tab has of its own. */
async function takeTabs(player: Player, shot: Shot, suffix: string, strip = 0): Promise<boolean> {
  const { count, chosen } = await tabsIn(player, shot.name, strip);
  for (let tab = 0; tab < count; tab++) {
    const own = { ...shot, file: `${shot.file}-${tab + 1}` };
    const open = async (): Promise<void> => void (await tabsIn(player, shot.name, strip, tab));
    if (tab === chosen) await open();
    else if (!(await take(player, own, suffix, open))) return false;
    if (!(await takeTabs(player, own, suffix, strip + 1))) return false;
  }
  return true;
}

/**
 * Answers, pictures and maps come after their view, and some frames later stand the texts: waits until nothing is on its
 * way, and nothing new is asked for.
 */
function photograph(player: Player): Promise<{ picture: string; missing: string[] }> {
  return player.inGame(async ({ engine, gameGlobal, drawStage }, limitMs) => {
    const { jobs } = engine.loader as unknown as { jobs: ReadonlyMap<string, unknown> };
    const start = performance.now();
    let quietSince = start;
    let quietFrames = 0;
    for (let now = start; now - start < limitMs; now = performance.now()) {
      if (now - quietSince >= 500 && quietFrames >= 5) break;
      await new Promise(requestAnimationFrame);
      quietFrames++;
      if (jobs.size > 0 || gameGlobal.debug?.isWaiting) {
        quietSince = performance.now();
        quietFrames = 0;
      }
    }
    drawStage();
    // What is drawn can be read only until the browser shows it.
    return { picture: engine.stage.canvas.toDataURL(), missing: [...jobs.keys()] };
  }, loadLimitMs);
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
