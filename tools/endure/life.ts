// A new player grows up by what the screen offers him, then comes back each day. Told are his levels, what he found
// and by what, and whatever went wrong.
import { combat } from '../../world/server/core/hero';
import { Ledger } from '../life/Ledger';
import { Newcomer } from '../life/Newcomer';
import { RedPoints } from '../life/RedPoints';
import { option } from '../option';
import { loginPaths, openPlayground, type Player } from '../play';
import { drawFrom } from './drawFrom';

const hours = option('hours', 3);
const days = option('days', 0);
/** Who comes back every day, or only now and then. */
const every = option('every', 1);
const minuteMs = 60_000;
const dayMs = 24 * 60 * minuteMs;
/** One is long enough to take what is free. */
const visitMs = option('visit', 1) * minuteMs;
/** Nobody plays on for so long without a new level or task. */
const patienceMs = 60 * minuteMs;
const tellsAll = process.argv.includes('--diary');
/** Nobody stays on one screen for so long. */
const screenMs = 3 * minuteMs;
/** Nobody looks. */
const pageSize = { width: 180, height: 320 };
/** What the server says when a request has failed in it. */
const serverFault = '服务器开小差了';

const playground = await openPlayground({ framePauseMs: 0 });
const { control } = playground.world;
control.setChance(drawFrom(option('seed', 1)));
const account = 'newcomer';
const role = control.createRole(account, { level: option('level', 1) });
const ledger = new Ledger(role);
const redPoints = new RedPoints();

/** Real time goes on as well, so the clock is asked. */
let playedMs = 0;
let today = 1;
let news = { what: '', sinceMs: 0 };
let lastStep = '';
let screen = { view: '', sinceMs: 0 };
let heard: readonly string[] = [];
let falls = 0;
const found = new Map<string, string>();
const faults = new Set<string>();

await visit(hours * 60 * minuteMs);
while (today + every <= days) {
  for (let nights = 0; nights < every; nights++, today++) control.live(dayMs);
  console.log(`Day ${today}`);
  await visit(visitMs);
}
await playground.close();

console.log(`\nMinutes for each level\n${ledger.curve}`);
for (const [name, sight] of redPoints.lasting) console.log(`Red point on ${name} for ${sight}`);
console.log(`\n${found.size} views, with the level and what led there`);
for (const [view, way] of found) console.log(`${view.padEnd(28)} ${way}`);
console.log(`${faults.size} faults until level ${role.level}, after ${clockOf(playedMs)} in ${today} days`);
process.exitCode = faults.size > 0 ? 1 : 0;

async function visit(lengthMs: number): Promise<void> {
  const player = await playground.newPlayer(pageSize);
  // Of what it can't draw, the graphics card only warns.
  player.page.on('console', (message) => {
    if (message.text().includes('GL_INVALID')) player.errors.push(message.text());
  });
  await player.open(playground.world.url, { guide: true, account });
  await player.tap(loginPaths.start);
  await player.waitFor(loginPaths.selector);
  await player.goHome();
  const newcomer = await Newcomer.take(player, playground.world);
  const enteredMs = newcomer.sight.nowMs;
  const playedBefore = playedMs;
  while (playedMs < playedBefore + lengthMs) {
    const choice = await newcomer.live();
    playedMs = playedBefore + newcomer.sight.nowMs - enteredMs;
    watch(newcomer, player);
    if (choice) {
      if (choice.by === 'red point') redPoints.follow(choice.thing.name, livedMs());
      lastStep = `${choice.by}: ${choice.thing.name} ${choice.thing.text}`;
      if (tellsAll) console.log(`${clockOf(playedMs)}   ${lastStep}`);
      if (tellsAll && choice.by === 'leaving') console.log(`       it said: ${textOf(newcomer)}`);
    }
    if (playedMs - news.sinceMs > patienceMs && today === 1) {
      tell(`stuck at "${newcomer.task}"`);
      break;
    }
  }
  await player.page.context().close();
}

/** Nights included: what still shines after them has been followed on several days. */
function livedMs(): number {
  return playedMs + (today - 1) * dayMs;
}

function watch({ sight, task }: Newcomer, player: Player): void {
  const hour = ledger.note(playedMs);
  if (hour) console.log(hour);
  const progress = `level ${role.level}, ${task.replace(/ \(.*/, '')}`;
  if (task && progress !== news.what) {
    console.log(`${clockOf(playedMs)} ${progress} (combat ${combat(role)}, fell ${falls} times)`);
    news = { what: progress, sinceMs: playedMs };
  }
  if (sight.view === 'HomeDlg') redPoints.see(sight.things, sight.points, livedMs());
  if (sight.view !== screen.view) {
    screen = { view: sight.view, sinceMs: playedMs };
    if (sight.view === 'RebirthDlg') falls++;
  }
  if (sight.view !== 'HomeDlg' && playedMs - screen.sinceMs > screenMs) {
    const things = sight.things.filter(({ name }) => name.startsWith(sight.view));
    tell(`no way out of ${sight.view}: ${things.map(({ name, text }) => `${name} ${text}`).join(', ')}`);
  }
  if (!found.has(sight.view)) found.set(sight.view, `${role.level} ${lastStep}`);
  for (const message of sight.messages)
    if (tellsAll && !heard.includes(message)) console.log(`       "${message}"`);
  heard = sight.messages;
  for (const error of player.errors.splice(0)) tell(error);
  if (sight.messages.some((message) => message.includes(serverFault))) tell(serverFault);
}

function tell(fault: string): void {
  if (faults.has(fault)) return;
  faults.add(fault);
  console.error(`Day ${today}, level ${role.level}, after "${lastStep}": ${fault}`);
}

/** All that the screen says; red points are stars. */
function textOf({ sight: { view, things } }: Newcomer): string {
  const own = things.filter(({ name }) => name.startsWith(view));
  return own.map(({ text, hasRedPoint }) => text + (hasRedPoint ? '*' : '')).join(' | ');
}

function clockOf(ms: number): string {
  const minutes = Math.floor(ms / minuteMs);
  return `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
}
