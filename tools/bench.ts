// Measures the client in Chromium against the real world: a table, and last one line of JSON.
import type { Page } from 'playwright-core';
import { idsOf, rowText } from '../world/tables/build';
import { writeBigTables } from './bench/bigTables';
import { timeWorks } from './bench/cpuTime';
import { findDialogLeaks } from './bench/dialogLeaks';
import { median } from './bench/median';
import type { BenchPage } from './bench/page';
import { buildPageScript, scriptsGzipKb } from './build';
import { loginPaths, openPlayground, type Player, smallPageSize } from './play';

/**
 * Parked on the page's global object because separate evaluate calls share nothing else:
 * measureStart's pointerup listener writes it, and a later call reads it back.
 */
interface TappedPage {
  tappedAt?: number;
}

/**
 * The default of repeat; the crowds ask for crowdRuns instead.
 */
const runs = 5;
/** A browser compiles the same scripts a little differently in each page, which tells in the small differences here. */
const crowdRuns = 9;
/**
 * The openings between the two counts; findDialogLeaks opens the dialog 100 times more beforehand,
 * and those are not counted.
 */
const dialogOpenings = 1000;
/**
 * Named from two sides: writeBigTables puts the file under build/, and the page asks for it with a
 * leading "~". Both build on this constant, so they stay in step.
 */
const tablesPath = 'res/bench_tables.json';
/** Without frames of its own: those that are measured run by hand. */
const launchedPage =
  '<!doctype html><body style="margin:0"><script>platformConfig = {}; requestAnimationFrame = () => 0</script>';
/**
 * The order matters: onLaunchedPage waits for each script before it adds the next, so a later one
 * may use what an earlier one has defined.
 */
const sharedScripts = [
  'libs/engine.min.js',
  'app.js',
  'libs/loginsupport.min.js',
  'libs/gamesupport.min.js',
  'tools/bench.js',
];

/**
 * The world and every player come from this playground, so it opens first and closes only after
 * the last measurement. The bench script and the big tables must be written before any page asks
 * for them.
 */
const playground = await openPlayground({ framePauseMs: 0, drawPauseMs: 0 });
const { world } = playground;
await buildPageScript('tools/bench/page.ts', 'bench');
await writeBigTables(`build/${tablesPath}`);

// The world draws its pictures when somebody first asks for them; players find them drawn.
await measureStart('warm-up');

/**
 * Each run gets an account of its own, bench-0 to bench-4, so none meets what an earlier run has
 * left behind.
 */
const starts = await repeat((run) => measureStart(`bench-${run}`));
const tables = await repeat(measureTables);
/**
 * The order of the names fixes the order of the results: ms[0] and the top of the ratio are ours,
 * ms[1] is bare PixiJS.
 */
const screen = await onLaunchedPage(async (page) => {
  await page.evaluate(() => (globalThis as unknown as BenchPage).bench.openScreen());
  return timeWorks(page, ['ours', 'bare']);
});
/**
 * With a single work the ratio compares it with itself, so only ms counts. At 0.02 ms a record,
 * 1000 / 0.02 gives 50,000 a second.
 */
const messages = await onLaunchedPage(async (page) => {
  await page.evaluate(() => (globalThis as unknown as BenchPage).bench.openMessages());
  return timeWorks(page, ['bag']);
});
/**
 * Here the library comes first, the other way round than for the screen, so a larger ratio is
 * better for us: 0.6 ms against 0.2 ms gives 3.
 */
const ways = await onLaunchedPage(async (page) => {
  await page.evaluate(() => (globalThis as unknown as BenchPage).bench.openWays());
  return timeWorks(page, ['library', 'ours']);
});
const crowds = await repeat(measureCrowd, crowdRuns);
/**
 * The results below pick these counts by position: ms[0] is 60 fighters, ms[1] is 15, ms[2] is
 * 120. 120 is 8 times 15, so battleGrowth is 1 when the cost grows in step with the number: 0.1 ms
 * and 0.8 ms give 1, 0.1 ms and 1.6 ms give 2.
 */
const battles = await timeBattles(60, 15, 120);
const leaks = await countLeaks();
await playground.close();

/**
 * Each entry is a value and a note. The table prints both; the JSON keeps only the value under the
 * same key, so renaming a key changes what a reader of the JSON finds.
 */
const results = {
  loginMs: [Math.round(median(starts.map(({ loginMs }) => loginMs))), 'page load to login dialog'],
  homeMs: [Math.round(median(starts.map(({ homeMs }) => homeMs))), 'tap on start to home screen'],
  scriptsGzipKb: [Math.round(scriptsGzipKb()), 'all scripts together'],
  uiFrameRatio: [
    round(screen.ratio),
    `${round(screen.ms[0]!)} ms a frame; bare PixiJS ${round(screen.ms[1]!)} ms; aim: at most 1.3`,
  ],
  messagesPerSecond: [Math.round(1000 / messages.ms[0]!), 'record of 50 goods, encoded and decoded'],
  sceneFrameRatio: [
    round(median(crowds.map(({ ratio }) => ratio))),
    `${crowdMs(0)} ms for a crowd that fights; ${crowds[0]!.sprites} sprites of bare PixiJS ${crowdMs(1)} ms; aim: at most 1.5`,
  ],
  battleFrameMs: [round(battles.ms[0]!), 'one frame of a battle with 60 fighters; aim: under 1'],
  battleGrowth: [
    round(battles.ms[2]! / (8 * battles.ms[1]!)),
    `${round(battles.ms[1]!)} ms with 15 fighters, ${round(battles.ms[2]!)} with 120; aim: at most 1`,
  ],
  wayMs: [round(ways.ms[1]!), 'finding a way on a map of 200 by 200 cells; aim: well under 1'],
  pathRatio: [round(ways.ratio), `times as many ways a second as the package "pathfinding"; aim: at least 2`],
  tableLoadMs: [Math.round(median(tables.map(({ ms }) => ms))), 'loading and first use of a 7 MB file'],
  tableMemoryMb: [round(median(tables.map(({ mb }) => mb))), 'what it keeps'],
  dialogLeaks: [
    Object.values(leaks).reduce((sum, count) => sum + count, 0),
    `after ${dialogOpenings} openings: ${JSON.stringify(leaks)}; aim: 0`,
  ],
} as const;

// Padding never cuts: a name over 18 characters or a value over 8 only pushes its own line out of
// the columns.
for (const [name, [value, note]] of Object.entries(results)) {
  console.log(`${name.padEnd(18)} ${String(value).padStart(8)}  ${note}`);
}
// Must stay the last output and on one line, so that a script can take the final line and parse
// it.
console.log(
  JSON.stringify(Object.fromEntries(Object.entries(results).map(([name, [value]]) => [name, value]))),
);

/**
 * Runs one after another, never side by side, so that they do not compete for the processor. The
 * first failure ends the whole series.
 */
async function repeat<Result>(measure: (run: number) => Promise<Result>, times = runs): Promise<Result[]> {
  const results: Result[] = [];
  for (let run = 0; run < times; run++) results.push(await measure(run));
  return results;
}

/** A player with a role, on a browser that has never seen the game. */
async function measureStart(account: string): Promise<{ loginMs: number; homeMs: number }> {
  // The role has to exist before the page logs in, since the measurement ends at the home screen.
  world.control.createRole(account);
  return withPlayer(async (player) => {
    await player.open(world.url, { account });
    const loginMs = await timeOf(player, `centerOf('${loginPaths.start}')`);
    await player.tap(loginPaths.start);
    await player.waitFor(loginPaths.selector);
    // Installed only now because it fires once: set up earlier, it would be used up by the first
    // tap on start, the one that leads to the selector.
    await player.page.evaluate(() => {
      const page = globalThis as TappedPage;
      addEventListener('pointerup', () => (page.tappedAt = performance.now()), { once: true });
    });
    await player.tap(loginPaths.start);
    // Both moments come from the page's performance.now(), so the round trips to the browser fall
    // out of the difference: a tap at 2400 and the home screen at 3150 give 750 ms.
    const homeAt = await timeOf(player, "isOpen('HomeDlg') && !isOpen('LoginDlg')");
    const tappedAt = await player.page.evaluate(() => (globalThis as TappedPage).tappedAt!);
    return { loginMs, homeMs: homeAt - tappedAt };
  });
}

/** The page's own time, from its load on, at which the condition has come true. */
async function timeOf({ page }: Player, condition: string): Promise<number> {
  // Checked in every animation frame; null keeps it waiting, and the time ends the wait. The first
  // two tests hold the condition back until the game's scripts have defined what it calls.
  const time = await page.waitForFunction(
    `globalThis.isOpen && globalThis.ui && (${condition}) ? performance.now() : null`,
    undefined,
    { polling: 'raf' },
  );
  return (await time.jsonValue()) as number;
}

/** Fighters, effects and numbers, drawn by our engine and by bare PixiJS. */
async function measureCrowd(): Promise<{ sprites: number } & Awaited<ReturnType<typeof timeWorks>>> {
  return onLaunchedPage(async (page) => {
    const sprites = await page.evaluate(() => (globalThis as unknown as BenchPage).bench.openCrowd());
    return { sprites, ...(await timeWorks(page, ['ours', 'bare'])) };
  });
}
/**
 * The median over all crowd pages; 0 is ours and 1 bare PixiJS, as named in measureCrowd. The
 * printed ratio is a median of ratios, so it may differ a little from the quotient of these two.
 */
function crowdMs(work: 0 | 1): number {
  return round(median(crowds.map(({ ms }) => ms[work]!)));
}

/** One frame, by the number of fighters. */
async function timeBattles(...counts: number[]): ReturnType<typeof timeWorks> {
  // Taken from the world's tables here in Node and sent into the page as plain text by id.
  const monsters = Object.fromEntries(
    idsOf('monsters')
      .slice(0, 6)
      .map((id) => [id, rowText('monsters', id)]),
  );
  return onLaunchedPage(async (page) => {
    await page.evaluate(
      ([numbers, rows]) => (globalThis as unknown as BenchPage).bench.openBattles(numbers, rows),
      [counts, monsters] as const,
    );
    // The counts as strings are the names of the works, so ms comes back in the order of the
    // arguments.
    return timeWorks(page, counts.map(String));
  });
}

async function measureTables(): Promise<{ ms: number; mb: number }> {
  return onLaunchedPage(async (page) => {
    const inspector = await page.context().newCDPSession(page);
    // Collects garbage before it reads, so the difference of two readings is what is still held
    // and not what was used in passing.
    const usedBytes = async (): Promise<number> => {
      await inspector.send('HeapProfiler.collectGarbage');
      return (await inspector.send('Runtime.getHeapUsage')).usedSize;
    };
    // Read after the scripts have been loaded, which keeps their own memory out of the result.
    const before = await usedBytes();
    const ms = await page.evaluate(
      (path) => (globalThis as unknown as BenchPage).bench.measureTables(path),
      `~${tablesPath}`,
    );
    return { ms, mb: ((await usedBytes()) - before) / 2 ** 20 };
  });
}

/** The dialog with the most in it that needs nothing but a login: lists, tabs and pictures. */
async function countLeaks(): Promise<Awaited<ReturnType<typeof findDialogLeaks>>> {
  return withPlayer(async (player) => {
    await player.open(world.url);
    // This one runs on the real game and not on the launched page, so the game must be up before
    // the bench script joins it.
    await player.waitFor(loginPaths.start);
    await player.page.addScriptTag({ url: '/tools/bench.js' });
    return findDialogLeaks(player.page, 'SelectServersDlg', dialogOpenings);
  });
}

/** The client's scripts without the game on top. */
function onLaunchedPage<Result>(measure: (page: Page) => Promise<Result>): Promise<Result> {
  return withPlayer(async ({ page }) => {
    // The route must stand before the page is opened, since no server answers this address. Under
    // the world's own address, the script paths below lead to its server.
    await page.route('**/launched', (route) =>
      route.fulfill({ contentType: 'text/html', body: launchedPage }),
    );
    await page.goto(`${world.url}launched`);
    for (const script of sharedScripts) await page.addScriptTag({ url: `/${script}` });
    return measure(page);
  });
}

/** Each in a browser profile of its own: nothing is cached. */
async function withPlayer<Result>(use: (player: Player) => Promise<Result>): Promise<Result> {
  const player = await playground.newPlayer(smallPageSize);
  try {
    return await use(player);
  } finally {
    // Runs after a failure too, and the error still reaches the caller. It also ends the inspector
    // session that measureTables leaves open.
    await player.page.context().close();
  }
}

/** Three digits tell: the small numbers are thousandths. */
function round(value: number): number {
  // 0.012345 becomes 0.0123 and 1234 becomes 1230; Number turns the "1.23e+3" of toPrecision back
  // into a plain figure.
  return Number(value.toPrecision(3));
}
