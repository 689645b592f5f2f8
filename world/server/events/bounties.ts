/*
 * Offers one bounty at a time, from being drawn through accepting and killing to the reward, up to
 * a fixed number a day. The state belongs to the day, so hunts, refreshes and sweeps all begin
 * anew with it. The status decides which request is allowed, and after each reward a new bounty is
 * drawn. Answers that show an offer go through offerOf, which also notes that the client has seen
 * it.
 */
import { pb } from '#pb';
import { HuntStatus } from '../../../src/shell/constants/HuntStatus';
import { rowText } from '../../tables/build';
import { bountyId, huntsPerDay } from '../../tables/content/events/bounties';
import { regions } from '../../tables/content/regions';
import { findRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { vipPrivilege } from '../shop/privileges';
import { count } from './deeds';

const freeRefreshPrivilege = 16;
/**
 * The last row of refresh prices; any later refresh costs as much as this one.
 */
const paidRefreshes = 10;

/**
 * Draws while the state is still being made, so draw must not ask for the hunt itself.
 */
const huntOf = (player: Player) => ({
  rowId: draw(player),
  /** The client has been told. */
  isKnown: false,
  status: HuntStatus.OFFERED as number,
  finishCount: 0,
  process: 0,
  refreshTimes: 0,
  sweepCount: 0,
});
/** Of this day. */
const hunt = (player: Player) => player.part(huntOf, player.clock.dayStartSeconds);
const rowOf = (player: Player) => findRow('monsterOfferRewards', hunt(player).rowId)!;

export const bounties: Feature = {
  answers: {
    LoadHuntTaskReq: (_, player) => new pb.LoadHuntTaskAck(offerOf(player)),

    AcceptHuntTaskReq(_, player) {
      const task = hunt(player);
      if (task.status !== HuntStatus.OFFERED) throw new Refusal(1, '当前没有可接受的悬赏');
      Object.assign(task, { status: HuntStatus.HUNTING, process: 0 });
      return new pb.AcceptHuntTaskAck({ userHuntTask: task });
    },

    RefreshHuntTaskReq({ isPay }, player) {
      const task = hunt(player);
      if (task.status !== HuntStatus.OFFERED) throw new Refusal(1, '当前悬赏不可刷新');
      const free = findRow('resetCounts', 1)!.freeResetCount! + vipPrivilege(player, freeRefreshPrivilege);
      // How many refreshes have been paid for, or below zero while free ones are left. With 3
      // free, the fourth has paid 0 and costs price row 1; the sixteenth has paid 12 and costs row
      // 10.
      const paid = task.refreshTimes - free;
      if (paid >= 0 && !isPay) throw new Refusal(1, '免费刷新次数已用完');
      const price = findRow('payResets', Math.min(paid + 1, paidRefreshes))?.pay;
      // Nothing is taken while free refreshes last, even if the client agreed to pay.
      const goodsChanges = paid >= 0 ? player.take(price!) : undefined;
      task.refreshTimes++;
      task.rowId = draw(player);
      return new pb.RefreshHuntTaskAck({ ...offerOf(player), goodsChanges });
    },

    HuntTaskAwardReq({ isSweep }, player) {
      const task = hunt(player);
      // A sweep replaces the kills, so it needs a bounty that is accepted but not finished; the
      // usual claim needs a finished one.
      if (task.status !== (isSweep ? HuntStatus.HUNTING : HuntStatus.REACHED))
        throw new Refusal(1, '悬赏尚未完成');
      const costs = isSweep ? sweepCosts(player) : [];
      // Costs and rewards depend on the current row and on both counters, so they are settled
      // before any of these change.
      const goodsChanges = player.trade({ costs, gains: rewardsOf(player) });
      if (isSweep) task.sweepCount++;
      task.finishCount++;
      task.process = 0;
      task.status = task.finishCount >= huntsPerDay ? HuntStatus.DAY_DONE : HuntStatus.OFFERED;
      task.rowId = draw(player);
      count(player, 'bounties');
      return new pb.HuntTaskAwardAck({ ...offerOf(player), goodsChanges });
    },
  },

  /** What he hasn't seen yet lies where he hunts by now, for the same stars. */
  levelUp(player) {
    const task = hunt(player);
    // The last two digits of the id are the rarity, so only the region changes. A bounty already
    // shown stays as it is.
    if (!task.isKnown) task.rowId = bountyId(regionOf(player).id, task.rowId % 100);
  },

  killed(killer, monsterId) {
    const task = hunt(killer);
    const { monster, amount } = rowOf(killer);
    // Kills before accepting or after reaching the amount do not count.
    if (task.status !== HuntStatus.HUNTING || !monster!.includes(monsterId)) return;
    task.process++;
    if (task.process >= amount!) task.status = HuntStatus.REACHED;
    killer.push(new pb.HuntTaskNtf({ userHuntTask: task }));
  },
};

function offerOf(player: Player) {
  const task = hunt(player);
  // From here on a level up no longer moves this bounty to another region.
  task.isKnown = true;
  return { userHuntTask: task, taskInfo: rowText('monsterOfferRewards', task.rowId) };
}

/**
 * Ten levels to a region: 1 to 10 are the first and 11 begins the second. Levels beyond the last
 * region stay in it.
 */
const regionOf = ({ level }: Player) => regions[Math.min(Math.ceil(level / 10), regions.length) - 1]!;

/** A monster of the player's region; the better the pay, the rarer. */
function draw(player: Player): number {
  const region = regionOf(player);
  let chance = player.clock.between(1, 10_000);
  for (let rarity = 1; ; rarity++) {
    const id = bountyId(region.id, rarity);
    const row = findRow('monsterOfferRewards', id);
    if (!row) return bountyId(region.id, 1);
    // Each rate takes its share of the chance. With rates of 6000, 3000 and 1000, a chance of 7500
    // leaves 1500 and then -1500, so rarity 2 is drawn. If the rows run out first, rarity 1 is the
    // answer.
    chance -= Number(row.rate);
    if (chance <= 0) return id;
  }
}

/** Later hunts of a day bring more. */
function rewardsOf(player: Player): Stack[] {
  const { reward, otherReward } = rowOf(player);
  // The counter holds finished hunts, so the running one is the next. Without a row for it the
  // reward stays plain; with 1.5, an amount of 25 becomes 37.
  const extra = findRow('offerRewards', hunt(player).finishCount + 1)?.extra ?? 1;
  const stacks = [...reward!, ...otherReward!.slice(0, 1)];
  return stacks.map(([id, amount]) => [id, Math.floor(amount * extra)]);
}

/** Free at first, then for an item, and for money when the player has none. */
function sweepCosts(player: Player): Stack[] {
  const { freeSweepCount, sweepCost, paySweepCost } = findRow('resetCounts', 1)!;
  if (hunt(player).sweepCount < freeSweepCount!) return [];
  const [item, amount] = sweepCost![0]!;
  // The item is used only when it covers the whole cost; the two ways of paying are never mixed.
  return player.owned(item) >= amount ? [[item, amount]] : [paySweepCost![0]!];
}
