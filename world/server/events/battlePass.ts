/*
 * Runs the pass: rounds of four weeks in which tasks give experience, experience gives levels, and
 * levels give rewards. Almost everything goes through pass, which first settles a round that has
 * ended and then hands out the state of the running one. Task progress lives apart from it, in one
 * map for each type of task, since those begin anew by day, week or round. Deeds reach the maps
 * through did, and the sale raises levels or the tier and pays what that opens.
 */
import { pb } from '#pb';
import { ActivityTokenTier, LevelState } from '../../../src/events/battlePass/passCodes';
import { conditionKind } from '../../../src/shell/constants/conditionKind';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import type { ConditionKind } from '../../tables/conditions';
import { passTables } from '../../tables/content/events/battlePass';
import { gameConf } from '../../tables/content/settings/gameConf';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Row } from '../../tables/rows';
import { type Clock, weekSeconds } from '../clock';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import type { Offer } from '../shop/purchases';
import { sendForgotten } from '../social/mail';
import { isModuleOpen, reachedBy } from './meets';

const weeksOfRound = 4;
/**
 * Takes the place of the count in the progress map. Being below any need, it also keeps a finished
 * task from counting as done again.
 */
const taskTaken = -1;
const priceKind = { levels: 1, tier: 2 } as const;
/** The tier that a player must have for a price row, and the one that it brings. */
const steps: Readonly<Record<number, { from: number; to: number }>> = {
  4: { from: ActivityTokenTier.none, to: ActivityTokenTier.base },
  5: { from: ActivityTokenTier.none, to: ActivityTokenTier.high },
  6: { from: ActivityTokenTier.base, to: ActivityTokenTier.delta },
};
/** Known at any time; everything else is counted. */
const states: readonly number[] = [conditionKind.level, conditionKind.combat, conditionKind.ladderFloor];

const levels = Object.values(passTables.ActivityTokens!);
const tasks = Object.values(passTables.ActivityTokenConditions!);
const prices = Object.values(passTables.ActivityLvPays!);
const rounds = Math.max(...levels.map(({ round }) => round!));
const topLevel = Math.max(...levels.map(({ lvl }) => lvl!));

/** Rounds follow each other, and after the last one the first comes again. */
function roundAt({ weekStartSeconds }: Clock) {
  // Weeks are counted from the epoch and rounded down. Week 10 is the third of its round, so the
  // round began two weeks earlier; with two rounds in the table its number is 1 + (2 % 2) = 1.
  const week = Math.floor(weekStartSeconds / weekSeconds);
  const weekOfRound = week % weeksOfRound;
  const startsAt = weekStartSeconds - weekOfRound * weekSeconds;
  return {
    round: 1 + (Math.floor(week / weeksOfRound) % rounds),
    startsAt,
    endsAt: startsAt + weeksOfRound * weekSeconds,
  };
}

const newPass = (clock: Clock) => ({
  ...roundAt(clock),
  lvl: 1,
  exp: 0,
  advanced: ActivityTokenTier.none as number,
  /** By level. */
  rewards: new Map<number, number>(),
});
type Pass = ReturnType<typeof newPass>;
const passOf = ({ clock }: Player): Pass => newPass(clock);

/** Of the running round. What was left of the one before goes to the player. */
function pass(player: Player): Pass {
  const state = player.part(passOf);
  // Compares the start and not the round's number, because the same number comes back after the
  // last round, and a player may have been away that long.
  if (state.startsAt === roundAt(player.clock).startsAt) return state;
  // Must be collected before the state is overwritten, since the rewards depend on the old round
  // and the old tier.
  const left = levelsUpTo(state.lvl).flatMap((lvl) => (state.rewards.has(lvl) ? [] : rewardsOf(state, lvl)));
  // Fills the same object anew instead of replacing it, as this is the one that the player's part
  // holds.
  Object.assign(state, newPass(player.clock));
  if (isModuleOpen(player, moduleId.zhanling)) sendForgotten(player, '战令', left);
  return state;
}

const levelsUpTo = (lvl: number): number[] => Array.from({ length: lvl }, (_, index) => index + 1);
const levelRow = ({ round }: Pass, lvl: number) =>
  levels.find((row) => row.round === round && row.lvl === lvl);

/** The advanced ones are for paid tiers only. */
function rewardsOf(state: Pass, lvl: number): Stack[] {
  // A level without a row gives an empty list, not an error.
  const { reward = [], rewardMax = [] } = levelRow(state, lvl) ?? {};
  return [...reward, ...(state.advanced === ActivityTokenTier.none ? [] : rewardMax)];
}

/** Task id to progress; each kind of tasks begins anew at its own time. */
type Progress = Map<number, number>;
/**
 * The three creators look alike but must stay separate functions: part is given only the function
 * and a start, so the types could not be told apart with a shared one.
 */
const progressOf: Readonly<Record<number, { create: () => Progress; start(clock: Clock): number }>> = {
  1: { create: () => new Map(), start: ({ dayStartSeconds }) => dayStartSeconds },
  2: { create: () => new Map(), start: ({ weekStartSeconds }) => weekStartSeconds },
  3: { create: () => new Map(), start: (clock) => roundAt(clock).startsAt },
};
function progressIn(player: Player, type: number): Progress {
  const { create, start } = progressOf[type]!;
  return player.part(create, start(player.clock));
}

type Task = Row<'ActivityTokenConditions'>;
const currentTasks = ({ clock }: Player): Task[] =>
  tasks.filter(({ round }) => round === roundAt(clock).round);

function reached(player: Player, { id, type, condition }: Task): number {
  const [deed] = condition!;
  const counted = progressIn(player, type!).get(id!) ?? 0;
  // Comes before the states, or a claimed level task would look finished again as long as the
  // level holds.
  if (counted === taskTaken) return taskTaken;
  if (states.includes(deed)) return reachedBy(player, deed);
  // Whoever asks has logged in, also when the day has turned meanwhile.
  return deed === conditionKind.logins ? Math.max(1, counted) : counted;
}
const isDone = (player: Player, task: Task): boolean => reached(player, task) >= task.condition![1];

const taskStat = (player: Player): Progress =>
  new Map(
    currentTasks(player).map((task) => [task.id!, Math.min(reached(player, task), task.condition![1])]),
  );

const redPoints = (player: Player) =>
  new pb.ActivityTokenRedDotNtf({
    redType: new Map(
      currentTasks(player)
        .filter((task) => isDone(player, task))
        .map(({ type }) => [type!, 1]),
    ),
  });

function learn(player: Player, exp: number): void {
  const state = pass(player);
  const total = state.exp + exp;
  // With 500 for a level, 350 and 700 more make 1050: two levels, and 50 remain. The gain stops at
  // the top level, where the experience left over is dropped.
  const gained = Math.min(Math.floor(total / gameConf.tokenExp), topLevel - state.lvl);
  state.lvl += gained;
  state.exp = state.lvl === topLevel ? 0 : total - gained * gameConf.tokenExp;
}

/** Everything that a paid tier pays at once: what is open of the levels up to the new one. */
function openRewards(state: Pass, upTo: number): Stack[] {
  return levelsUpTo(upTo).flatMap((lvl) => {
    const { reward = [], rewardMax = [] } = levelRow(state, lvl) ?? {};
    // Untouched levels pay both lists. A level taken without a tier still owes the advanced list;
    // one taken with a tier has paid it already, although it is marked NORMAL too.
    const taken = state.rewards.get(lvl);
    if (!taken) return [...reward, ...rewardMax];
    return taken === LevelState.NORMAL && state.advanced === ActivityTokenTier.none ? rewardMax! : [];
  });
}

const priceOf = (rechargeId: number) => prices.find((row) => row.rechargeId === rechargeId);
const levelAfter = (player: Player, bought: number): number => Math.min(pass(player).lvl + bought, topLevel);

const sale: Offer = {
  find(player, { rechargeId }) {
    const price = priceOf(rechargeId);
    if (!price) return undefined;
    if (price.type === priceKind.levels)
      return pass(player).lvl + price.level! <= topLevel ? { rechargeId, goods: [] } : undefined;
    const { from, to } = steps[price.id!]!;
    // The offer holds only for the tier the player has right now.
    if (pass(player).advanced !== from) return undefined;
    const extra =
      to === ActivityTokenTier.base
        ? []
        : findRow('ActivityPlusRewards', roundAt(player.clock).round)!.reward!;
    const { giftAwards = [] } = findRow('rechargeCz', rechargeId)!;
    // Worked out while the old tier still stands, as openRewards needs it to see what is owed. It
    // reaches up to the level that sold will set.
    const open = openRewards(pass(player), levelAfter(player, price.level!));
    return { rechargeId, goods: [...extra, ...giftAwards, ...open] };
  },
  sold(player, { rechargeId }) {
    const { id: tableId, type, level } = priceOf(rechargeId)!;
    const state = pass(player);
    state.lvl = levelAfter(player, level!);
    if (type === priceKind.tier) {
      state.advanced = steps[tableId!]!.to;
      // The goods of the offer have paid all these levels in full, so none may be claimed again or
      // mailed at the end of the round.
      for (let lvl = 1; lvl <= state.lvl; lvl++) state.rewards.set(lvl, LevelState.ALL);
    }
    player.push(new pb.ActivityTokenLvlBuyNtf({ tableId: tableId!, lvl: state.lvl }));
  },
};

export const battlePass: Feature = {
  offers: { [RechargeType.ACTIVITY_TOKEN]: sale },

  answers: {
    ActivityTokenLoaderReq(_, player) {
      const { lvl, exp, advanced, rewards, round, endsAt } = pass(player);
      return new pb.ActivityTokenLoaderAck({
        endUnix: endsAt,
        lvl,
        advanced,
        exp,
        round,
        lvlRewardStat: rewards,
        taskStat: taskStat(player),
      });
    },

    ActivityTokenLvlRewardReq({ lvl }, player) {
      const state = pass(player);
      // The lookup also turns away numbers such as 0, which are not above the player's level but
      // have no row.
      if (!levelRow(state, lvl) || lvl > state.lvl) throw new Refusal(1, '战令等级不足');
      if (state.rewards.has(lvl)) throw new Refusal(1, '奖励已领取');
      const goodsChanges = player.give(...rewardsOf(state, lvl));
      state.rewards.set(lvl, LevelState.NORMAL);
      return new pb.ActivityTokenLvlRewardAck({ goodsChanges });
    },

    ActivityTokenTaskDonedReq({ id }, player) {
      const task = currentTasks(player).find((it) => it.id === id);
      if (!task || !isDone(player, task)) throw new Refusal(1, '任务未完成');
      const goodsChanges = player.give(...task.reward!);
      // Marked before the experience is added and the new task list is built, so the answer
      // already shows the task as taken.
      progressIn(player, task.type!).set(id, taskTaken);
      learn(player, task.exp!);
      const { lvl, exp } = pass(player);
      return new pb.ActivityTokenTaskDonedAck({ goodsChanges, lvl, exp, taskStat: taskStat(player) });
    },
  },

  did(player, deed: ConditionKind, amount) {
    const kind = conditionKind[deed];
    // Most deeds can be dropped here, before the player's progress is looked at; this asks for
    // tasks of every round, so it may let some through in vain.
    const waiting = tasks.some(({ condition }) => condition![0] === kind);
    if (!waiting) return;
    for (const task of currentTasks(player)) {
      const current = reached(player, task);
      // A taken task must be skipped, or adding the amount to its mark would turn it back into a
      // count.
      if (task.condition![0] !== kind || current === taskTaken) continue;
      const progress = progressIn(player, task.type!);
      // What is known at any time has changed by now; noted is how far it was at the last change.
      const isState = states.includes(kind);
      const before = isState ? (progress.get(task.id!) ?? 0) : current;
      const after = isState ? current : current + amount;
      progress.set(task.id!, after);
      const needed = task.condition![1];
      // Sent only when this deed crosses the need: with 3 needed, going from 2 to 3 tells the
      // client, and going from 3 to 4 does not.
      if (before < needed && after >= needed) player.push(redPoints(player));
    }
  },
  levelUp: (player) => player.push(redPoints(player)),
  // Asking for the pass is enough to close an ended round, so its mail does not wait until the
  // player opens the pass.
  newDay: (player) => void pass(player),

  master(player) {
    Object.assign(pass(player), { lvl: 12, exp: 350 });
    // Levels 9 to 12 stay unclaimed, so there is something left to take.
    for (let lvl = 1; lvl <= 8; lvl++) pass(player).rewards.set(lvl, LevelState.NORMAL);
    // Spreads the counted tasks over three stages: with 10 needed, they stand in turn at 0, 5 and
    // 10.
    for (const [index, task] of currentTasks(player).entries())
      if (!states.includes(task.condition![0]))
        progressIn(player, task.type!).set(task.id!, Math.floor((task.condition![1] * (index % 3)) / 2));
  },
};
