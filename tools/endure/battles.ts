// Plays a long time in fast motion, with whatever goes wrong in real life: npm run endure -- --minutes=60 --seed=1
//
// Enters and leaves every kind of battle, is refused, dies and loses the connection, by a script that the seed draws.
// Errors, actors that freeze, a player who ends up nowhere and memory that grows are told, and make it fail.
import { FightType } from '../../src/battle/codes';
import { whereaboutsOf } from '../../world/server/scene/whereabouts';
import { countLive } from '../bench/dialogLeaks';
import { buildPageScript } from '../build';
import { option } from '../option';
import { openPlayground } from '../play';
import { drawFrom } from './drawFrom';
import type { Sight } from './page';
import { plannedFault } from './plannedFault';

interface EndurePage {
  endure: typeof import('./page');
  gameGlobal: { manager: { fight: Record<string, (...args: unknown[]) => unknown> } };
  centerOfText(text: string): { x: number; y: number } | null;
}

const minutes = option('minutes', 60);
const seed = option('seed', 1);
/** Lived at once; the server and the page take turns. */
const stepMs = 600;
/** Nobody looks. */
const pageSize = { width: 180, height: 320 };

/** What leads into a battle, as the screens of the modes call it. */
const cityOwner = { mineName: '矿场', userName: '守城人', mineIndx: 1, isLeaguge: 0 };
const entries: [name: string, method: string, ...args: unknown[]][] = [
  ['city', 'enterWildCrowdsBattle', 10_001],
  ['field', 'enterWildCrowdsBattle', 20_001],
  ['lair', 'enterWildCrowdsBattle', 10_601],
  ['ladder tower', 'tryEnterCellarCopyBattle', 1],
  ['lost tower', 'tryEnterLostTowerBattle', 1],
  ['personal boss', 'tryEnterPersonalBossBattle', 1, 0],
  ['guild trial', 'tryEnterPersonalBossBattle', 1, 1],
  ['growing road', 'tryEnterGrowRoadBattle', 4],
  ['multi boss', 'tryEnterMultiBossBattle', 10_401, 1],
  ['experience copy', 'tryEnterResCopyBattle', 101],
  ['gold copy', 'tryEnterResCopyBattle', 201],
  ['wave copy', 'tryEnterResCopyBattle', 301],
  ['party copy', 'tryEnterMultiCopyBattle', 10_110, 1],
  ['guild boss', 'tryEnterGuildBigBossBattle'],
  ['castle siege', 'tryEnterGuildFightBattle'],
  ['guild merge', 'tryEnterGuildAbsorbBattle'],
  ['arena', 'tryEnterArenaBattle', { id: 1, name: '对手', avatar: '', combat: 1 }],
  ['escort', 'tryEnterEscortsBattle', { id: 999, remainCarTime: 60, curEscortId: 1 }],
  ['travels', 'tryEnterTrigramsBattle', { monsterId: 1, name: '对手', combat: 1 }],
  ['plunder', 'tryEnterCityWarBattle', cityOwner, 1],
  ['siege', 'tryEnterCityWarBattle', cityOwner, 2],
  ['race', 'tryEnterTortoiseRaceBattle', 10_106],
];

/** What a player would press, in this order. */
const buttons = [
  ...['立即复活', '原地复活', '回城复活', '确定', '我知道了', '下一层'],
  ...['退出副本', '返回', '确认'],
];
const requests = ['CopyPrepareReq', 'CopyReadyReq', 'CopyEndReq', 'CopyTransferInfoReq', 'SceneJoinFightReq'];
/** Real time within which he must be somewhere again, and alive. */
const patienceMs = 90_000;
/** Game time in which a role that fights by itself does something. */
const idleMs = 120_000;
const field = 20_001;

const playground = await openPlayground({ framePauseMs: 0, drawPauseMs: 0 });
const { control } = playground.world;
const script = await buildPageScript('tools/endure/page.ts', 'endure');
const player = await playground.newPlayer(pageSize);
const { page } = player;
const role = await player.enterGame(playground.world, { preset: 'master' });
await page.addScriptTag({ path: script });
const inspector = await page.context().newCDPSession(page);
await inspector.send('Performance.enable');

const random = drawFrom(seed);
const faults: string[] = [];
const visits = new Map<string, number>();
let last = 'start';
let lastScene = 0;
let planned = 0;
let isInCopy = false;
/** Real time since which the player has been nowhere or dead; 0 while he is alive. */
let awayFrom = Date.now();
let idle = { sign: '', sinceMs: 0 };

const actions: [weight: number, name: string, act: () => unknown][] = [
  [8, 'enters', enter],
  [2, 'leaves', () => call('exitCurrentBattle')],
  [2, 'stays', () => {}],
  [2, 'dies', die],
  [2, 'is refused', disturb],
  [1, 'loses the connection', () => control.closeAll()],
  [1, 'hears nothing any more', () => control.goSilent()],
  [2, 'meets a broken actor', () => inPage((endure) => endure.breakActor())],
];

let usedBefore = await measure();
const startMs = (await watch()).nowMs;
const endMs = startMs + minutes * 60_000;
let isWarm = false;
for (let nowMs = startMs; nowMs < endMs; ) {
  const [, name, act] = draw(actions);
  last = name;
  await act();
  console.log(`${clockOf(nowMs - startMs)} ${last}`);
  const until = nowMs + 5_000 + random() * 30_000;
  while (nowMs < until) ({ nowMs } = await watch());
  control.clear();
  if (!isWarm && nowMs > startMs + (endMs - startMs) / 3) {
    // Caches and pools have filled by then.
    usedBefore = await measure();
    isWarm = true;
  }
}
const usedAfter = await measure();
await playground.close();

console.log(`Visited: ${[...visits].map(([name, count]) => `${name} ${count}`).join(', ')}`);
console.log(`Broken actors: ${planned}`);
for (const [kind, count] of Object.entries(usedAfter))
  console.log(`${kind.padEnd(14)} ${usedBefore[kind as keyof typeof usedBefore]} -> ${count}`);
if (usedAfter.heapMb > 1.25 * usedBefore.heapMb) faults.push('memory grows');
for (const fault of faults) console.error(fault);
console.log(`${faults.length} faults in ${minutes} minutes of game time (seed ${seed})`);
process.exitCode = faults.length > 0 ? 1 : 0;

// ---------------------------------------------------------------- what happens

async function enter(): Promise<void> {
  // From copy to copy nobody is let, which is tried, too.
  if (isInCopy && random() < 0.8) {
    await call('exitCurrentBattle');
    for (let steps = 0; isInCopy && steps < 100; steps++) await watch();
  }
  const [name, method, ...args] = entries[Math.floor(random() * entries.length)]!;
  last = `enters: ${name}`;
  await call(method, ...args);
}

async function call(method: string, ...args: unknown[]): Promise<void> {
  await page.evaluate(
    ([name, values]) => void (globalThis as unknown as EndurePage).gameGlobal.manager.fight[name]!(...values),
    [method, args] as const,
  );
}

/** The next blow of anybody near is the last one. */
function die(): void {
  const { scene } = role.part(whereaboutsOf);
  const victim = scene?.players.get(role.userId);
  const killer = scene?.monsters[0];
  if (!scene || !victim?.isAlive || !killer) return;
  victim.hp = 1;
  for (let blows = 0; blows < 20 && victim.isAlive; blows++)
    scene.strike(killer, [victim], killer.row.skillIds![0]!, 0);
}

/** Every answer to a request goes wrong for a while. */
async function disturb(): Promise<void> {
  const request = requests[Math.floor(random() * requests.length)]!;
  const ways = [
    () => control.refuse(request, 1, '现在不行'),
    () => control.drop(request),
    () => control.closeOn(request),
    () => control.closeAfter(request),
  ];
  const way = Math.floor(random() * ways.length);
  ways[way]!();
  await enter();
  last += `, ${request} ${['refused', 'never answered', 'cut before', 'cut after'][way]}`;
}

// ---------------------------------------------------------------- what is seen

async function watch(): Promise<Sight> {
  const sight = await live();
  for (const error of player.errors.splice(0)) {
    if (error.includes(plannedFault)) planned++;
    else tell(error);
  }
  for (const actor of sight.frozen) tell(`frozen: ${actor}`);
  if (sight.isAlive) awayFrom = 0;
  else if (awayFrom === 0) awayFrom = Date.now();
  else if (Date.now() - awayFrom > patienceMs) {
    tell(`the player is ${sight.sceneId ? `dead in scene ${sight.sceneId}` : 'nowhere'}`);
    awayFrom = Date.now();
  }
  const isAtWork = sight.isAlive && sight.sceneId === field && !sight.hasDialog;
  if (!isAtWork || idle.sign !== sight.sign) idle = { sign: sight.sign, sinceMs: sight.nowMs };
  else if (sight.nowMs - idle.sinceMs > idleMs) {
    tell('the role does nothing in the field');
    idle.sinceMs = sight.nowMs;
  }
  if (sight.sceneId) note(sight);
  isInCopy = sight.sceneId > 0 && sight.fightType !== FightType.WORLD;
  if (!sight.sceneId) await inPage((endure) => endure.closeBoards());
  if (sight.hasDialog || !sight.isAlive) await press();
  return sight;
}

function note({ sceneId, fightType }: Sight): void {
  if (sceneId === lastScene) return;
  lastScene = sceneId;
  const name = `type ${fightType} in ${sceneId}`;
  visits.set(name, (visits.get(name) ?? 0) + 1);
}

function tell(fault: string): void {
  faults.push(`After "${last}": ${fault}`);
  console.error(faults.at(-1));
}

async function press(): Promise<void> {
  for (const label of buttons) {
    const place = await page.evaluate(
      (text) => (globalThis as unknown as EndurePage).centerOfText(text),
      label,
    );
    if (!place) continue;
    await page.mouse.click(place.x, place.y, { delay: 30 });
    return;
  }
  // Beside the dialog, which closes many.
  await page.mouse.click(pageSize.width / 2, pageSize.height - 8, { delay: 30 });
}

/** Game time since the start, as minutes and seconds. */
function clockOf(ms: number): string {
  const seconds = Math.round(ms / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

/** Loads take real time: between two battles nobody hurries. */
async function live(): Promise<Sight> {
  const ms = awayFrom === 0 ? stepMs : 0;
  control.live(ms);
  const sight = await page.evaluate((time) => (globalThis as unknown as EndurePage).endure.live(time), ms);
  if (ms === 0) await page.waitForTimeout(50);
  return sight;
}

async function inPage<Result>(use: (endure: EndurePage['endure']) => Result): Promise<Result> {
  return (await page.evaluate(`(${use})(endure)`)) as Result;
}

/** Always in the same place. */
async function measure(): Promise<Awaited<ReturnType<typeof countLive>> & { heapMb: number }> {
  for (;;) {
    const { sceneId } = await watch();
    if (sceneId === field) break;
    // Who is on his way would begin it anew.
    if (sceneId) await call('enterWildCrowdsBattle', field);
    await page.waitForTimeout(1000);
  }
  const live = await countLive(page, inspector);
  const { usedSize } = await inspector.send('Runtime.getHeapUsage');
  return { ...live, heapMb: Math.round(usedSize / 2 ** 20) };
}

// ---------------------------------------------------------------- chance

function draw<Item extends [weight: number, ...unknown[]]>(items: readonly Item[]): Item {
  let left = random() * items.reduce((sum, [weight]) => sum + weight, 0);
  return items.find(([weight]) => (left -= weight) < 0)!;
}
