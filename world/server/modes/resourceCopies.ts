/*
 * Runs the daily copies for experience, gold and materials: entries and their prices, the fights,
 * and the offer to multiply the winnings afterwards. Entering goes through resourceCopy, which
 * checks the level and the day's entries and then wraps the rules of the kind. The experience and
 * gold copies share the timer in timed and pay out as they go, while the material copy runs in
 * waves and pays at its end. Each leaves its result in winnings, where the request for the
 * multiple finds it and takes it away.
 */
import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { Privilege } from '../../../src/shell/constants/Privilege';
import { rowsOf } from '../../tables/build';
import { buff } from '../../tables/content/buffs';
import { minedIn } from '../../tables/content/modes/contests';
import { gameConf } from '../../tables/content/settings/gameConf';
import { experienceOf } from '../../tables/curves';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { count } from '../events/deeds';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { PlayerActor } from '../scene/actors';
import type { Scene, SceneRules } from '../scene/Scene';
import { whereaboutsOf } from '../scene/whereabouts';
import { fullPrivilege } from '../shop/monthCards';
import { stacksIn } from '../stacks';

/**
 * The settings write pairs of kind and number in the same form as stacks of items, so the same
 * parser reads them.
 */
const numbersByKind = (text: string): Record<number, number> => Object.fromEntries(stacksIn(text));
const secondsOf = numbersByKind(gameConf.CopyDuringTime);

interface Kind {
  /** Of members and cards: more entries a day. */
  privilege: number;
  /** Of each further entry. */
  entryPrices: Stack[];
  multiplePrice: Stack;
  /** Whether the multiple that is offered counts what the player has got already. */
  countsFirstShare: boolean;
}
const kinds: Readonly<Record<number, Kind>> = {
  1: {
    privilege: Privilege.experienceCopies,
    entryPrices: stacksIn(gameConf.expBuyTimes),
    multiplePrice: stacksIn(gameConf.expDoubleRewardCost)[0]!,
    countsFirstShare: false,
  },
  2: {
    privilege: Privilege.goldCopies,
    entryPrices: stacksIn(gameConf.goldBuyTimes),
    multiplePrice: stacksIn(gameConf.goldDoubleRewardCost)[0]!,
    countsFirstShare: false,
  },
  3: {
    privilege: Privilege.materialCopies,
    entryPrices: stacksIn(gameConf.resourceBuyTimes),
    multiplePrice: stacksIn(gameConf.resourceDoubleRewardCost)[0]!,
    countsFirstShare: true,
  },
};
/**
 * In ten-thousandths: 20000 stands for twice the winnings.
 */
const timesOf = numbersByKind(gameConf.awardTimes);
/**
 * Kind 3 has no entry, as its rules offer no quickening.
 */
const quickeningPrices: Readonly<Record<number, Stack[]>> = {
  1: stacksIn(gameConf.expAttackSpeedCost),
  2: stacksIn(gameConf.goldAttackSpeedCost),
};
const entriesPerDay = numbersByKind(gameConf.dayTimes);

/** What a player has won in his last copy, as long as he may pay for more of it. */
const winnings = new WeakMap<Player, { kind: number; won: readonly Stack[] }>();

/** By kind. */
const entriesOf = () => ({ used: {} as Record<number, number>, bought: {} as Record<number, number> });
/**
 * The counts belong to a day that begins at five o'clock, so they start again from nothing then.
 */
const today = (player: Player) => player.part(entriesOf, player.clock.fiveOClockSeconds);

/** The copy that is made for the player's level. */
function copyFor({ level }: Player, kind: number): Row<'ResourceCopys'> {
  const rows = [...rowsOf('ResourceCopys').values()].filter(({ copyType }) => copyType === kind);
  // Relies on the rows of a kind standing in rising order of level. With upper levels of 10, 20
  // and 30, level 15 gets the second row, and level 35 the last.
  return rows.find(({ lvRank2 }) => lvRank2! >= level) ?? rows.at(-1)!;
}

function timesToday(player: Player, kind: number): pb.ResourceCopyTimes {
  const { used, bought } = today(player);
  return new pb.ResourceCopyTimes({
    resourceCopyId: copyFor(player, kind).id,
    challengeTimes: used[kind] ?? 0,
    dayBuyTimes: bought[kind] ?? 0,
  });
}

function checkEntry(
  player: Player,
  { copyType, lvRank2, sceneId }: Row<'ResourceCopys'>,
  scene: Scene,
): void {
  const kind = copyType!;
  // Copies for lower levels stay open, those above his own do not. The row also has to belong to
  // the scene that is entered.
  if (sceneId !== scene.row.idx || lvRank2! > copyFor(player, kind).lvRank2!)
    throw new Refusal(1, '等级不足，无法进入');
  const { challengeTimes, dayBuyTimes } = timesToday(player, kind);
  // Free entries, those from privileges, and those bought today.
  const most = entriesPerDay[kind]! + fullPrivilege(player, kinds[kind]!.privilege) + dayBuyTimes;
  if (challengeTimes >= most) throw new Refusal(1, '今日挑战次数已用完');
}

export const resourceCopies: Feature = {
  answers: {
    ResourceCopyLoadReq: (_, player) =>
      new pb.ResourceCopyLoadAck({
        copyInfos: new Map(
          Object.keys(kinds).map((kind) => [Number(kind), timesToday(player, Number(kind))]),
        ),
      }),

    ResourceCopyBuyTimesReq({ resourceCopyType: kind }, player) {
      const { bought } = today(player);
      // The price depends on how many were bought today. Past the end of the list, or for an
      // unknown kind, there is none, and the purchase is refused.
      const price = kinds[kind]?.entryPrices[bought[kind] ?? 0];
      if (!price) throw new Refusal(1, '今日购买次数已达上限');
      // Paid before it is counted, so a trade that throws leaves the count alone.
      const goodsChanges = player.trade({ costs: [price] });
      bought[kind] = (bought[kind] ?? 0) + 1;
      return new pb.ResourceCopyBuyTimesAck({ goodsChanges, copyInfo: timesToday(player, kind) });
    },

    FightBuyBuffReq(_, player) {
      const { scene } = player.part(whereaboutsOf);
      // Of the copies here, only the timed ones have this rule.
      if (!scene?.rules.quickened) throw new Refusal(1, '此处不可购买');
      scene.rules.quickened(player);
      return new pb.FightBuyBuffAck();
    },

    ResourceCopyDoubleRewardReq({ resourceCopyType: kind }, player) {
      const last = winnings.get(player);
      // Only the last copy counts, and only for its own kind. Amounts of 0, as after a copy
      // without a kill, leave nothing to multiply.
      const won = last?.kind === kind ? last.won.filter(([, amount]) => amount > 0) : [];
      if (won.length === 0) throw new Refusal(1, '没有可领取的奖励');
      const { multiplePrice, countsFirstShare } = kinds[kind]!;
      // With a setting of 20000 this gives 2 further shares, or 1 where the share already received
      // is part of the offer.
      const shares = timesOf[kind]! / 10_000 - (countsFirstShare ? 1 : 0);
      const gains = won.map(([id, amount]): Stack => [id, Math.round(amount * shares)]);
      const goodsChanges = player.trade({ costs: [multiplePrice], gains });
      // Removed after the trade: a second request finds nothing, while a failed payment keeps the
      // offer open.
      winnings.delete(player);
      return new pb.ResourceCopyDoubleRewardAck({ goodsChanges });
    },
  },
};

/** Timed copies for one thing each. The id tells the kind and the ten levels for which it is made. */
export function resourceCopy(scene: Scene, player: Player, id: number): SceneRules {
  const row = findRow('ResourceCopys', id);
  if (!row) throw new Refusal(1, '此地无路可去');
  // Checks first and counts nothing yet; the entry is used up when the player has joined.
  checkEntry(player, row, scene);
  const kind = row.copyType!;
  // Joining again after a lost connection must not cost a second entry.
  let hasEntered = false;
  const rules = [experienceCopy, goldCopy, waveCopy][kind - 1]!(scene, player);
  return {
    ...rules,
    joined() {
      // Runs at each joining, also a repeated one, so that the inner rules can restore what the
      // player had.
      rules.joined?.(player);
      if (hasEntered) return;
      hasEntered = true;
      const { used } = today(player);
      used[kind] = (used[kind] ?? 0) + 1;
      count(player, 'resourceCopies');
    },
  };
}

/**
 * What a timed copy has to supply: how it earns, how it ends, and what it reports.
 */
interface Gathering extends Pick<SceneRules, 'reward' | 'hurt'> {
  end(): void;
  progress(
    common: Pick<MessageInit<pb.ExpCopyInfo>, 'leftTimes' | 'isBuyBuff'>,
  ): MessageInit<pb.SceneCopyInfo>;
}

/**
 * A copy that ends when its time is up or its player falls, once. Nothing is won before the client starts it, or after.
 * Its clock rests while the player has no connection.
 */
function timed(scene: Scene, copyType: number, { end, reward, hurt, progress }: Gathering): SceneRules {
  // The time left as of the last stop of the clock; it is not counted down while the clock runs.
  let leftMs = secondsOf[copyType]! * 1000;
  // Undefined while the clock rests, before the start as well as after a lost connection.
  let endsAtMs: number | undefined;
  let isOver = false;
  let isQuickened = false;
  const isRunning = (): boolean => endsAtMs !== undefined && !isOver;
  return {
    reward:
      reward &&
      ((monster, killer) => {
        if (isRunning()) reward(monster, killer);
      }),
    hurt(victim, by, damage) {
      if (isRunning()) hurt?.(victim, by, damage);
    },
    quickened(player) {
      if (isQuickened) throw new Refusal(1, '每次秘宝副本内只能购买一次攻速加成');
      // Taken before the flag is set, so a payment that throws leaves the quickening for sale.
      tellGoods(player, player.take(...quickeningPrices[copyType]!));
      isQuickened = true;
      scene.empower(player, buff.frenzy);
    },
    joined(player) {
      // Gives the paid effect again to a player who comes back.
      if (isQuickened) scene.empower(player, buff.frenzy);
    },
    started() {
      // A repeated start while the clock runs does not prolong the copy.
      endsAtMs ??= scene.clock.nowMs + leftMs;
    },
    update(now) {
      if (endsAtMs !== undefined && now >= endsAtMs) finish();
    },
    fallen(victim) {
      if (victim instanceof PlayerActor) finish();
    },
    cutOff() {
      // Keeps the rest for the next start. Cut off 60 seconds before the end, the copy gets a new
      // end 60 seconds after it is started again. Without a running clock the rest stays as it is.
      if (endsAtMs !== undefined) leftMs = Math.max(0, endsAtMs - scene.clock.nowMs);
      endsAtMs = undefined;
    },
    progress: () =>
      isOver ? undefined : progress({ leftTimes: Math.ceil(leftMs / 1000), isBuyBuff: isQuickened }),
  };

  function finish(): void {
    // Time running out and the player's fall can both lead here, but the result must be recorded
    // once.
    if (isOver) return;
    isOver = true;
    end();
  }
}

const tellGoods = (player: Player, goods: pb.Goods): void => player.push(new pb.BagForceNtf({ goods }));
const gain = (player: Player, stack: Stack): void => tellGoods(player, player.give(stack));

/** Of hunting elsewhere. A crowd falls in each copy, so that it is worth most of an early level. */
const minutesPerKill = 0.6;
const partOfLevel = 1 / 40;

function experienceCopy(scene: Scene, player: Player): SceneRules {
  scene.populate();
  let [killMonsterNum, expNum] = [0, 0];
  return timed(scene, 1, {
    end() {
      winnings.set(player, { kind: 1, won: [[item.experience, expNum]] });
      scene.endFor(player, () => player.push(new pb.ExpCopyFightEndNtf({ killMonsterNum, expNum })));
    },
    progress: (common) => ({ expCopy: { ...common, killMonsterNum, expNum } }),
    reward({ row }) {
      const amount = experienceOf(row.level!, minutesPerKill, partOfLevel);
      killMonsterNum++;
      expNum += amount;
      // Handed over kill by kill. The sum is kept for the display and for the multiple, and is not
      // given again at the end.
      gain(player, [item.experience, amount]);
    },
  });
}

function goldCopy(scene: Scene, player: Player): SceneRules {
  scene.populate();
  let [attackNum, goldNum] = [0, 0];
  return timed(scene, 2, {
    end() {
      winnings.set(player, { kind: 2, won: [[item.gold, goldNum]] });
      scene.endFor(player, () => player.push(new pb.GoldCopyFightEndNtf({ attackNum, goldNum })));
    },
    progress: (common) => ({ goldCopy: { ...common, attackNum, goldNum } }),
    hurt(victim) {
      // Hits on players bring nothing.
      if (victim.controller) return;
      // Depends on the level and not on the damage: at level 30 each hit brings 800 gold.
      const amount = 200 + 20 * player.level;
      attackNum++;
      goldNum += amount;
      gain(player, [item.gold, amount]);
    },
  });
}

/** The client starts each wave when it has seen the last one fall. */
function waveCopy(scene: Scene, player: Player): SceneRules {
  const waves = [...rowsOf('monsterRefreshes').values()].filter(({ sceneId }) => sceneId === scene.row.idx);
  // Counts the waves that have been sent, and is thus also the index of the next one.
  let wave = 0;
  let isOver = false;
  const end = (): void => {
    isOver = true;
    // One grade of materials for every ten levels: level 25 counts as 3.
    const won = minedIn(Math.ceil(player.level / 10), wave);
    winnings.set(player, { kind: 3, won });
    scene.endFor(player, () => {
      // Nothing was given during the fight, so the whole amount comes here. If no wave was ever
      // started there are no goods, but the client is still told of the end.
      const goodsChanges = wave ? player.give(...won) : undefined;
      player.push(new pb.ResourceCopyFightEndNtf({ goodsChanges }));
    });
  };
  return {
    started() {
      // Ignored while monsters of the last wave stand, so an early or repeated request cannot skip
      // ahead.
      if (!isOver && scene.monsters.length === 0 && waves[wave]) scene.spawn(waves[wave++]!);
    },
    fallen(victim) {
      // The counter equals the number of waves as soon as the last one is sent, so the copy ends
      // when none of its monsters is left.
      const isLastWave = wave === waves.length && scene.monsters.length === 0;
      if (!isOver && (victim instanceof PlayerActor || isLastWave)) end();
    },
    /** The wave that he fights, or the next one. */
    progress: () =>
      isOver ? undefined : { resourceCopy: { waves: scene.monsters.length ? wave - 1 : wave } },
  };
}
