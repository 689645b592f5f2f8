/*
 * Uses something up in each mode of `counts`, lets the clock pass midnight and five in the
 * morning, and checks that what the pages show goes back at the right hour. `openPages` puts the
 * views into the running game, `shown` reads one value from each, and `spent` names the modes
 * whose value differs from `fresh`. The first test fills `fresh` and keeps its pages open over
 * both hours. The second compares with the same values after a lost connection, and so has to run
 * after it.
 */
import { expect, it } from 'vitest';
import type { GameGlobal } from '../../src/shell/gameGlobal';
import type { GamePage } from '../../tools/play';
import { spendOnMultiBoss } from '../server/modes/boss/multiBosses';
import { warOf } from '../server/modes/cityWar/cityWarFights';
import { openParty } from '../server/modes/partyCopies';
import { hasKilledPlayer } from '../server/modes/wildPk';
import { whereaboutsOf } from '../server/scene/whereabouts';
import { copyScene } from '../tables/content/modes/copies';
import { lord } from '../tables/content/monsters';
import { monsterOf, regions, sceneOf } from '../tables/content/regions';
import { gameConf } from '../tables/content/settings/gameConf';
import { findRow } from '../tables/lookup';
import { control, player, preparePlayer, role, setTime } from './journey';

const hour = 3_600_000;
const week = 7 * 24 * hour;
const [firstRegion, , timedRegion] = regions as [Region, Region, Region];
type Region = (typeof regions)[number];
/**
 * The row gives both the page its parameter and the kill below its scene, so that the two speak of
 * the same floor.
 */
const floor = findRow('BossHourses', 100 + firstRegion.id)!;

interface Count {
  /** The view that shows it, and where. */
  view: string;
  params?: unknown[];
  /**
   * The way from the page to the value, with dots between the steps. `[2]` asks a list for its
   * cell, while a bare `2` is an index into its data.
   */
  shows: string;
  /** The hour at which it begins anew. */
  resetsAt: 0 | 5;
  spend(): unknown;
}

/** By a request of the client, without the taps that lead to it. */
const asPlayer = (use: (managers: GameGlobal['manager']) => Promise<unknown>): Promise<void> =>
  player.page.evaluate(`(${use})(gameGlobal.manager).then(() => {})`);

/**
 * A new entry needs a value that isn't empty when fresh, differs after a single `spend`, and
 * returns to exactly what it was.
 */
const counts: Readonly<Record<string, Count>> = {
  'sweeps of personal bosses': {
    view: 'PersonalBossView',
    shows: 'lblSweep.text',
    resetsAt: 5,
    // Goes to the page as source text, so it may use its parameter and literals, but no variable
    // of this module.
    spend: () => asPlayer(({ personalBoss }) => personalBoss.reqPersonalBossSweep(1)),
  },
  'chances against a timed boss': {
    view: 'MultiBossView',
    shows: 'lstBoss.[2].lblCount.text',
    resetsAt: 5,
    spend: () => spendOnMultiBoss(role, copyScene.multiBoss(timedRegion)),
  },
  "entries to the guild's boss": {
    view: 'GuildBigBossView',
    shows: 'lblCount.text',
    resetsAt: 0,
    spend: () => asPlayer(({ guild }) => guild.reqGuildBigBossBuyEnterCounts()),
  },
  'copies for several players': {
    view: 'MultiCopyDlg',
    shows: 'lblTodayCount.text',
    resetsAt: 5,
    spend: () => openParty(role, findRow('multiPlayerCopyRandomScenes', 1)!.itemId!),
  },
  'fights in the arena': {
    view: 'ArenaView',
    shows: 'labNum.text',
    resetsAt: 5,
    spend: () => asPlayer(({ arena }) => arena.reqChampionBuy()),
  },
  'kills in the wild': {
    view: 'WildFightView',
    shows: 'fcPK.text',
    resetsAt: 5,
    // He stands on both sides, which saves a second player; only his own count is looked at.
    spend: () => hasKilledPlayer(role, role),
  },
  escorts: {
    view: 'EscortProtectView',
    shows: 'readyView.lblRemainCount.text',
    resetsAt: 5,
    async spend() {
      await asPlayer(({ escort }) => escort.reqStart(1));
      // The reward is due only after the escort's time. This moves the clock in the midst of
      // spending, so it has to fit into the three hours before midnight.
      await setTime(role.clock.nowMs + gameConf.escortTime * 1000);
      await asPlayer(({ escort }) => escort.reqReceiveEscortReward());
    },
  },
  'quick claims in the ladder tower': {
    view: 'LadderQuicklyDlg',
    params: [100],
    shows: 'btnBuy.label',
    resetsAt: 5,
    spend: () => asPlayer(({ ladder }) => ladder.reqLadderTowerHangupReward(1)),
  },
  'resource copies': {
    view: 'ResCopyEnterDlg',
    shows: 'lblTimes.text',
    resetsAt: 5,
    spend: () => asPlayer(({ rescopy }) => rescopy.reqBuyTimes(1)),
  },
  'first kills of the week': {
    view: 'WildBossFirstKillView',
    shows: 'lstBoss.data.0.rewardStat',
    resetsAt: 0,
    // Reported to the server as if the lord had fallen, without a fight.
    spend: () => role.server.monsterKilled(role, monsterOf(firstRegion, lord), sceneOf(firstRegion)),
  },
  'tasks in the house of bosses': {
    view: 'BossHouseDesDlg',
    params: [{ data: { ...floor, consume: [] } }],
    shows: 'lstTask.data.2.progress',
    resetsAt: 0,
    spend: () => role.server.monsterKilled(role, monsterOf(firstRegion, lord), floor.sceneId!),
  },
  'refreshes of the travels': {
    view: 'TemperingView',
    shows: 'lstItem.[0].lblRemainTimes.text',
    resetsAt: 0,
    spend: () => asPlayer(({ copyTravel }) => copyTravel.reqRefresh()),
  },
  'scores of the city war': {
    view: 'CityWarRankTargetView',
    shows: 'lblIntegralVal.text',
    resetsAt: 0,
    spend() {
      const war = warOf(role);
      war.score([...war.cities.values()][0]!, role.userId, 50);
    },
  },
};
/**
 * Results are compared as lists, order included. They are all filtered from this one, and so keep
 * the order of the table.
 */
const modes = Object.keys(counts);
const resettingAt = (clock: number): string[] => modes.filter((mode) => counts[mode]!.resetsAt === clock);

/** On a Sunday evening: by midnight the week has turned, too. */
const evening = (): number => role.clock.weekStartSeconds * 1000 + week - 3 * hour;
/**
 * The values before anything was spent, kept for both tests.
 */
let fresh: Record<string, unknown>;

// The first kills of this week are there already.
preparePlayer({ preset: 'master', equip: () => control.setTime(evening() + week) });

interface Page {
  visible: boolean;
  destroy(): void;
  /** Of a tab: it is shown. */
  awaken?(): void;
}
/**
 * The pages hang on the game's own object in the browser, where a later call finds them to read or
 * destroy them.
 */
interface OpenPages extends GamePage {
  pages?: Record<string, Page>;
}

/** All of them at once; nobody looks at them, so that they cost no pictures. */
const openPages = (): Promise<void> =>
  player.inGame(async (game, wanted) => {
    const { engine, ui, closeScreens } = game;
    const owner = game as OpenPages;
    // What an earlier call has opened goes first, so that each mode has one page, and that one is
    // new.
    closeScreens();
    for (const page of Object.values(owner.pages ?? {})) page.destroy();
    // A class with `onOpened` is a dialog, which `ui.show` opens with its parameters. Another is a
    // plain view: it takes them in its constructor and goes straight onto the stage.
    const open = async ([mode, { view, params = [] }]: (typeof wanted)[number]): Promise<[string, Page]> => {
      const View = engine.runtimeClasses.get(view) as unknown as new (...args: unknown[]) => never;
      const page: Page =
        'onOpened' in View.prototype
          ? await ui.show(View as unknown as Parameters<typeof ui.show>[0], { params, animating: false })
          : engine.stage.addChild(new View(...params));
      page.visible = false;
      page.awaken?.();
      return [mode, page];
    };
    owner.pages = Object.fromEntries(await Promise.all(wanted.map(open)));
  }, Object.entries(counts));

/** What stands on each page. */
const shown = (): Promise<Record<string, unknown>> =>
  player.inGame((game, wanted) => {
    type Node = Record<string, unknown> & { getCell(index: number): unknown };
    // Takes one step of the path: `lstBoss.[2].lblCount.text` goes to the list, its cell 2, the
    // label and its text. Where something is missing the rest gives undefined instead of throwing,
    // so that a poll can wait for late data.
    const step = (node: unknown, field: string): unknown => {
      const cell = /^\[(\d+)\]$/.exec(field);
      return cell ? (node as Node)?.getCell(Number(cell[1])) : (node as Node)?.[field];
    };
    const { pages } = game as OpenPages;
    return Object.fromEntries(
      wanted.map(([mode, { shows }]) => [mode, shows.split('.').reduce(step, pages![mode] as unknown)]),
    );
  }, Object.entries(counts));

/** Those that differ from what stood there in the beginning. */
async function spent(): Promise<string[]> {
  const now = await shown();
  return modes.filter((mode) => now[mode] !== fresh[mode]);
}

async function spendAll(): Promise<void> {
  // One after the other, because they share one role and the escort moves the clock.
  for (const mode of modes) await counts[mode]!.spend();
  await openPages();
  await expect.poll(spent).toEqual(modes);
}

it('What has been used up of a day comes back at its hour, also on an open page', async () => {
  await openPages();
  await expect
    .poll(async () => {
      // Read anew in each round until no value is missing or empty, so what remains is a complete
      // reading. A 0 counts as a value.
      fresh = await shown();
      return modes.filter((mode) => (fresh[mode] ?? '') === '');
    })
    .toEqual([]);
  await spendAll();
  // Kept, because `evening()` goes by the current week: once midnight has passed it would give the
  // Sunday after.
  const midnight = evening() + 3 * hour;
  // Stops a second short, so that the clock runs over the hour by itself while the pages are open.
  // What resets at five must still be spent afterwards.
  await setTime(midnight - 1000);
  await expect.poll(spent).toEqual(resettingAt(5));
  await setTime(midnight + 5 * hour - 1000);
  await expect.poll(spent).toEqual([]);
  expect(player.errors).toEqual([]);
});

it('Whoever has no connection at these hours finds the same', async () => {
  // The first test has ended in a new week, so this is the Sunday after, and the clock goes
  // forward.
  await setTime(evening());
  await spendAll();
  const figure = () => role.part(whereaboutsOf).scene?.players.get(role.userId);
  const before = figure();
  control.closeAll();
  // Half past five in the morning, 21:00 and 8.5 hours: both resets have passed. Only the server
  // is told, since the client has no connection to ask through.
  control.setTime(evening() + 8.5 * hour);
  // Entering again makes a new figure. Undefined means that he is still away, and the old object
  // that he hasn't left yet.
  await expect.poll(() => figure() !== undefined && figure() !== before).toBe(true);
  await openPages();
  await expect.poll(spent).toEqual([]);
});
