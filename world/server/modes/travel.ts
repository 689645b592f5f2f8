/*
 * Runs a board game for one player: a die moves him over the sights of trigramsConfig, arriving
 * pays out, and a sight with an enemy bars the way until it is beaten in a duel or skipped for
 * ingots. Progress lives in a run that lasts until a refresh replaces it, while the refresh
 * counters live in a second part that starts anew with the day. A skip and a won fight end in the
 * same function, which pays first and then marks the sight as beaten. The run's level, not the
 * current one, decides enemies and rewards, so what was shown at the start stays true.
 */
import { pb } from '#pb';
import { Privilege } from '../../../src/shell/constants/Privilege';
import { spawnPoint } from '../../maps/plan';
import { idsOf } from '../../tables/build';
import { travelFinds, travelGoal, travelSpoils } from '../../tables/content/modes/contests';
import { leader } from '../../tables/content/monsters';
import { monsterOf, regions } from '../../tables/content/regions';
import { gameConf } from '../../tables/content/settings/gameConf';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import type { Scene, SceneRules } from '../scene/Scene';
import { vipPrivilege } from '../shop/privileges';
import { stacksIn } from '../stacks';
import { duel } from './duel';
import { items, lost } from './prize';

const firstSight = 1;
const lastSight = Math.max(...idsOf('trigramsConfig'));
const enemySight = 1;
const faces = 6;
const freeRefreshes = 1;
const refreshPrice: Stack = [item.travelToken, 1];
/** Stands in the log for what belongs to no sight. */
const noSight = 0;
const enemyPlace = 11;

interface Run {
  sight: number;
  /** Where the last roll leads. */
  target: number;
  /** Newest first. */
  logs: { currentSights: number; items: ReturnType<typeof items> }[];
  beaten: Set<number>;
  /** The role's level when the run began: enemies and rewards are made for it. */
  level: number;
}

/**
 * A target equal to the sight means that no roll is pending, so the first go throws the die.
 */
const newRun = ({ level }: Player): Run => ({
  sight: firstSight,
  target: firstSight,
  logs: [],
  beaten: new Set(),
  level,
});
const stateOf = (player: Player) => ({ run: newRun(player) });
export const runOf = (player: Player): Run => player.part(stateOf).run;

/** `bought` are paid in ingots, of which some were bought ahead. */
const dayOf = () => ({ refreshes: 0, free: 0, bought: 0, ahead: 0 });
/**
 * The start of the day is the period of this part, so unused refreshes that were bought ahead
 * lapse when it changes.
 */
const today = (player: Player) => player.part(dayOf, player.clock.dayStartSeconds);
/** Refreshes that cost nothing any more. */
const freeLeft = (player: Player): number =>
  freeRefreshes + vipPrivilege(player, Privilege.travelRefreshes) + today(player).ahead - today(player).free;

const holdsEnemy = (sight: number): boolean => findRow('trigramsConfig', sight)?.posType === enemySight;
/**
 * True from the moment a walk stops on an enemy until beat has marked that sight; the rest of the
 * roll waits meanwhile.
 */
const isBarred = (run: Run): boolean => holdsEnemy(run.sight) && !run.beaten.has(run.sight);

/** Leaders of the regions that the player has come through, the strongest last. */
function enemyAt(sight: number, level: number) {
  // One region for every ten levels, and one weaker for every five sights before the last. At
  // level 45 with enough regions, own is 5: the last sight has the leader of region 5, and a sight
  // seven before it the one of region 4. The result never goes below 1, and the final -1 turns it
  // into an array index.
  const own = Math.min(regions.length, Math.ceil(level / 10));
  const region = regions[Math.max(1, own - Math.floor((lastSight - sight) / 5)) - 1]!;
  return findRow('monsters', monsterOf(region, leader))!;
}

function awardsAt(sight: number, level: number): Stack[] {
  if (sight === firstSight) return [];
  // Level 10 gives 1 and level 41 gives 5, by which the counts of the table are multiplied.
  const worth = Math.ceil(level / 10);
  // Sights without an enemy take turns through the list of finds, so a road longer than the list
  // repeats them.
  const found = holdsEnemy(sight) ? travelSpoils : [travelFinds[sight % travelFinds.length]!];
  return found.map(([id, count]): Stack => [id, count * worth]);
}

/** Gives what lies on the sight, and at the last one what waits at the end of the road. The newest log comes last. */
function reward(player: Player, costs: Stack[] = []): { logs: Run['logs']; goodsChanges: pb.Goods } {
  const run = runOf(player);
  const stacks = awardsAt(run.sight, run.level);
  const extra = run.sight === lastSight ? travelGoal : [];
  const logs = [
    ...(extra.length ? [{ currentSights: noSight, items: items(extra) }] : []),
    { currentSights: run.sight, items: items(stacks) },
  ];
  // The trade throws when the costs can't be paid, so it has to come before the log is touched.
  // The reversal turns the answer's order, newest last, into that of the run, newest first.
  const goodsChanges = player.trade({ costs, gains: [...stacks, ...extra] });
  run.logs.unshift(...logs.toReversed());
  return { logs, goodsChanges };
}

/**
 * The sight is marked after the reward went through: a skip that the player can't pay leaves the
 * enemy standing.
 */
function beat(player: Player, costs?: Stack[]): ReturnType<typeof reward> {
  const run = runOf(player);
  const result = reward(player, costs);
  run.beaten.add(run.sight);
  return result;
}

/** Takes the price that the player can pay: free ones go first, then tokens, ingots last. */
function payRefresh(player: Player): pb.Goods | undefined {
  const day = today(player);
  // This limit covers free refreshes too. The count itself is raised by the request handler, after
  // the payment has succeeded.
  if (day.refreshes >= gameConf.maxFreshCount) throw new Refusal(1, '今日刷新次数已达到上限');
  if (freeLeft(player) > 0) {
    day.free++;
    return undefined;
  }
  const [token, count] = refreshPrice;
  if (player.owned(token) >= count) return player.take(refreshPrice);
  return buyRefresh(player);
}

function buyRefresh(player: Player): pb.Goods {
  const day = today(player);
  // Counts both purchases made for an immediate refresh and those made ahead, since both come
  // through here.
  if (day.bought >= gameConf.freshCount + vipPrivilege(player, Privilege.travelRefreshes))
    throw new Refusal(1, '已达到今日元宝购买上限');
  const goods = player.take(...ingotPrice);
  // Counted after the ingots are gone, because take throws when there are too few.
  day.bought++;
  return goods;
}

/**
 * Its users read it inside their bodies, when a request comes, so it may stand below them.
 */
const ingotPrice = stacksIn(gameConf.trigramsPurchase);

/** The board of travels: a die leads from sight to sight, and enemies have to be beaten or paid off. */
export const travel: Feature = {
  answers: {
    LoadTrigramsCopyReq(_, player) {
      const { sight, target, logs, beaten, level } = runOf(player);
      const { refreshes, bought } = today(player);
      const sights = [...idsOf('trigramsConfig')];
      // Made from the run's level, as the fight does it, so the player meets the enemy that he was
      // shown.
      const enemies = sights.filter(holdsEnemy).map((id) => {
        const { idx, name, level: enemyLevel, combat } = enemyAt(id, level);
        const enemy = { monsterId: idx, name, level: enemyLevel, combat: BigInt(combat!) };
        return [id, new pb.TrigramsEnemyInfo({ ...enemy, status: beaten.has(id) })] as const;
      });
      const awards = sights.map(
        (id) => [id, new pb.TrigramsSightAward({ items: items(awardsAt(id, level)) })] as const,
      );
      const [buyItem] = items(ingotPrice);
      return new pb.LoadTrigramsCopyAck({
        currentSights: sight,
        targetSights: target,
        logs,
        freshCount: freeLeft(player),
        useFreshCount: refreshes,
        costItems: items([refreshPrice]),
        buyItem,
        buyCount: bought,
        userStatus: new Map(enemies),
        AwardItems: new Map(awards),
      });
    },

    TrigramsGoReq(_, player) {
      const run = runOf(player);
      if (isBarred(run)) throw new Refusal(1, '前路受阻，请先击败眼前的敌人');
      if (run.sight === lastSight) throw new Refusal(1, '本轮游历已走完，刷新后可再次出发');
      // An enemy may have stopped the last roll midway. With sight 3 and a throw of 5 the target
      // is 8; an enemy on 5 halts him there, and once it is beaten the next go walks the remaining
      // 3 steps without a new throw.
      const goesOn = run.target > run.sight;
      if (!goesOn) run.target = Math.min(lastSight, run.sight + player.clock.between(1, faces));
      // Taken before the walk, so the client learns the distance to the target even when an enemy
      // stops him earlier.
      const steps = run.target - run.sight;
      // The sight is raised before it is tested, so the enemy just beaten on the starting sight
      // doesn't stop him again.
      while (run.sight < run.target) if (holdsEnemy(++run.sight)) break;
      // On an enemy's sight nothing is paid yet; beat does that later.
      const found = isBarred(run) ? {} : reward(player);
      return new pb.TrigramsGoAck({ currentSights: run.sight, steps, ...found });
    },

    TrigramsCopyFreshReq(_, player) {
      // Paying comes first: if it is refused, the old run and the counter stay as they are.
      const goodsChanges = payRefresh(player);
      today(player).refreshes++;
      player.part(stateOf).run = newRun(player);
      return new pb.TrigramsCopyFreshAck({ goodsChanges });
    },

    TrigramsFightSkipReq(_, player) {
      const run = runOf(player);
      checkEnemy(player);
      const price = findRow('trigramsConfig', run.sight)!.skipPrice!;
      const { logs, goodsChanges } = beat(player, [[item.ingot, price]]);
      return new pb.TrigramsFightSkipAck({
        currentSights: run.sight,
        targetSights: run.target,
        status: true,
        logs,
        goodsChanges,
      });
    },

    TrigramsBuyCountReq(_, player) {
      const goodsChange = buyRefresh(player);
      const day = today(player);
      // Raises the free allowance, so using this refresh later costs nothing and isn't counted as
      // bought a second time.
      day.ahead++;
      return new pb.TrigramsBuyCountAck({ buyCount: day.bought, goodsChange });
    },
  },

  /** Some way behind him, and an enemy in front. */
  master(player) {
    const run = runOf(player);
    for (const sight of [2, 4]) {
      run.sight = sight;
      reward(player);
    }
    // Leaves a roll pending, so the next go after the enemy leads on to 7.
    run.sight = 5;
    run.target = 7;
  },
};

export function checkEnemy(player: Player): void {
  if (!isBarred(runOf(player))) throw new Refusal(1, '眼前并无敌人');
}

/** The fight with the enemy on the player's sight, for a limited time. */
export function travelFight(scene: Scene, player: Player): SceneRules {
  const run = runOf(player);
  scene.addMonster(spawnPoint(scene.row.mapId!, enemyPlace), enemyAt(run.sight, run.level));
  const endsAt = scene.clock.nowSeconds + gameConf.fightEndTime;
  const { end, fallen } = duel(scene, player, (result) => {
    const status = Boolean(result);
    // Asked again at the end, because the enemy may have been paid off during the fight; the
    // reward is then not given twice.
    const goodsChanges = status && isBarred(run) ? beat(player).goodsChanges : undefined;
    player.push(new pb.TrigramsCopyEndNtf({ status, goodsChanges }));
  });
  return {
    fallen,
    update(now) {
      // The time comes in milliseconds, the limit is kept in seconds.
      if (now / 1000 >= endsAt) end(lost);
    },
  };
}
