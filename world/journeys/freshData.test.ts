import { expect, it } from 'vitest';
import { pb } from '#pb';
import type { BaseManager } from '../../src/core/BaseManager';
import type { ManagerName, Managers } from '../../src/game/managers';
import { conditionKind } from '../../src/shell/constants/conditionKind';
import type { RechargeType } from '../../src/shop/pay/RechargeType';
import { count } from '../server/events/deeds';
import { reachedBy } from '../server/events/meets';
import { growUp } from '../server/growUp';
import { requestsOf } from '../server/shop/testRequests';
import { idsOf } from '../tables/build';
import { lord } from '../tables/content/monsters';
import { monsterOf, regions, sceneOf } from '../tables/content/regions';
import { levelExperience } from '../tables/curves';
import { item } from '../tables/itemIds';
import { control, player, preparePlayer, role, setTime } from './journey';

const hour = 3_600_000;
/** A day turns some seconds after its hour, and after an outage things load again as late. */
const reactionMs = 6000;

type PlainManager = {
  [Name in ManagerName]: Managers[Name] extends BaseManager ? never : Name;
}[ManagerName];

/**
 * A `BaseManager` knows how it loads. Of the others these have data that screens and red points rely on; the rest
 * hold nothing of the server's, get it with the player's record, or leave it to the screens that show it.
 */
const loads: { readonly [Name in PlainManager]: keyof Managers[Name] | null } = {
  aiActivity: 'reqActivityLoad',
  mail: 'reqMailLoad',
  military: 'reqMilitaryLoad',
  monthCard: 'loadData',
  activity: null,
  badge: null,
  bag: null,
  chat: null,
  cityWar: null,
  condition: null,
  demonLock: null,
  drop: null,
  dropTip: null,
  effect: null,
  fazhen: null,
  fight: null,
  godGift: null,
  guide: null,
  guildBattle: null,
  link: null,
  loginPopup: null,
  mOpen: null,
  pathFind: null,
  platformGift: null,
  player: null,
  popQueueTips: null,
  pref: null,
  propTip: null,
  quickUse: null,
  rank: null,
  recharge: null,
  show: null,
  skill: null,
  smelt: null,
  store: null,
  surpriseGift: null,
  system: null,
  task: null,
  tortoiseRace: null,
  wallet: null,
};

/** Clocks that start with each load. */
const running = ['calls', 'countTaskOne', 'endTime', 'expiries', 'getDataTime'];
/** What the client asks for when somebody looks, and offers that nobody sees once they have run out. */
const unseen = ['aiActivity._myActivityMap', 'medal.medalList', 'strengthGift.gifts'];

preparePlayer({
  equip(grown) {
    growUp(grown, 47);
    grown.isNew = false;
  },
  // Nobody is there to tap celebrations away, which would hold up the features that open after them.
  goOn: () =>
    player.inGame(({ gameGlobal }) => {
      gameGlobal.manager.mOpen.getComponent = () => undefined;
    }),
});

interface Inside {
  isOpen?: boolean;
  isGetData?: boolean;
  /** Only a `BaseManager` has this. */
  outdated?: boolean;
  pending?: unknown;
  hearsOfChanges?: boolean;
}
interface Node {
  type: number;
  isLeaf: boolean;
  value: boolean;
  check(): Promise<void>;
}

/** Managers of open features that have nothing, or something old. */
const waiting = (): Promise<string[]> =>
  player.inGame(({ gameGlobal }) => {
    const managers = Object.entries(gameGlobal.manager) as unknown as [string, Inside][];
    const { queue } = gameGlobal.manager.badge as unknown as { queue: unknown[] };
    const unready = managers.filter(
      ([, it]) => it?.outdated !== undefined && it.isOpen && (!it.isGetData || it.outdated || it.pending),
    );
    return [...unready.map(([name]) => name), ...(queue.length ? ['red points'] : [])];
  });

/** Loads everything anew, and names what was not as the server has it: fields of managers, and red points. */
const findStale = (): Promise<string[]> =>
  player.inGame(
    async ({ gameGlobal }, [loadOf, ignored]) => {
      const hub = gameGlobal.manager as unknown as Record<string, Inside>;
      const nodes = [...(hub.badge as unknown as { nodes: Map<number, Node> }).nodes.values()];
      const leaves = nodes.filter(({ isLeaf }) => isLeaf);
      const names = Object.keys(hub).filter(
        (name) => loadOf[name] || (hub[name]?.outdated !== undefined && hub[name].isOpen),
      );
      const plain = (_: string, value: unknown): unknown => {
        if (typeof value === 'bigint') return String(value);
        if (value instanceof Map) return [...value].map((entry) => JSON.stringify(entry, plain)).sort();
        return value instanceof Set ? [...value] : value;
      };
      const look = (): Map<string, string> => {
        const seen = new Map(leaves.map(({ type, value }) => [`red point ${type}`, String(value)]));
        for (const name of names.filter((it) => hub[it]!.hearsOfChanges !== false))
          for (const [field, value] of Object.entries(hub[name]!))
            if (
              !/key$|alarm$/i.test(field) &&
              !ignored.includes(field) &&
              !ignored.includes(`${name}.${field}`)
            )
              seen.set(`${name}.${field}`, JSON.stringify(value, plain));
        return seen;
      };
      const held = look();
      for (const name of names) {
        const manager = hub[name] as unknown as Record<string, (all?: boolean) => Promise<unknown>>;
        await manager[loadOf[name] ?? 'getData']!(true);
      }
      for (const leaf of leaves) await leaf.check();
      const truth = look();
      return [...truth.keys()].filter((key) => truth.get(key) !== held.get(key));
    },
    [loads as Record<string, string | null>, [...running, ...unseen]] as const,
  );

/** Of these each side knows something else: one counts, the other looks at details. */
const seenOtherwise = ['worn', 'untilServerDay', 'realm', 'partnerRank', 'activity'];

/** What conditions ask for, and the client sees in another way than the server, which pays by it. */
async function findDisputed(): Promise<string[]> {
  const kinds = Object.entries(conditionKind).filter(([name]) => !seenOtherwise.includes(name));
  const seen = await player.inGame(
    ({ gameGlobal }, ids) => ids.map((id) => gameGlobal.manager.condition.getCondition(id)?.getValue()),
    kinds.map(([, id]) => id),
  );
  return kinds.flatMap(([name, id], i) =>
    seen[i] === reachedBy(role, id) ? [] : [`${name}: ${seen[i]}, not ${reachedBy(role, id)}`],
  );
}

const { buy } = requestsOf(() => role);

function act(): void {
  for (const region of regions.slice(0, 3))
    for (let kill = 0; kill < 20; kill++)
      role.server.monsterKilled(role, monsterOf(region, lord), sceneOf(region));
  for (const deed of ['arenaFights', 'bounties', 'escorts', 'personalBosses'] as const) count(role, deed, 3);
}

function rise(level: number): void {
  let experience = 0;
  for (let passed = role.level; passed < level; passed++) experience += levelExperience(passed);
  role.push(new pb.BagForceNtf({ goods: role.give([item.experience, experience]) }));
}

/** The first that can be had of each kind. */
function pay(): void {
  role.give([item.balance, 1_000_000]);
  for (const kind of role.server.features.flatMap(({ offers }) => Object.keys(offers ?? {})))
    idsOf('rechargeCz').some((id) => {
      try {
        buy(Number(kind) as RechargeType, id);
        return true;
      } catch {
        return false;
      }
    });
}

/** Of the running day. */
const hourToday = (hours: number): number => role.clock.dayStartSeconds * 1000 + hours * hour;

it.each([
  { cause: 'he has entered the game', happen: () => {} },
  { cause: 'he has fought', happen: act },
  { cause: 'he has risen', happen: () => rise(60) },
  { cause: 'he has paid', happen: pay },
  { cause: 'the day has turned', happen: () => setTime(hourToday(24) - 1000) },
  { cause: 'it is five', happen: () => setTime(hourToday(5) - 1000) },
  {
    cause: 'much has happened while he had no connection',
    async happen() {
      const online = () => control.online.length;
      control.goOffline();
      await expect.poll(online).toBe(0);
      act();
      rise(78);
      pay();
      control.clear();
      await expect.poll(online).toBe(1);
    },
  },
])('The game knows how things stand when $cause', async ({ happen }) => {
  await happen();
  await player.page.waitForTimeout(reactionMs);
  await expect.poll(waiting, { timeout: 60_000 }).toEqual([]);
  expect(await findStale()).toEqual([]);
  expect(await findDisputed()).toEqual([]);
});
