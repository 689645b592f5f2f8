/*
 * Handles the ladder tower outside its fights: output that gathers with time, floors rolled over
 * by strength, and rewards for phases that the players of a server reach together. Nearly all of
 * it hangs on the next floor to fight, kept in `towersOf`, which won fights raise as well. The
 * store's start, the day's quick claims and the claimed phases are separate parts of the player.
 * Handlers throw a `Refusal` before they give anything or change these parts.
 */
import { pb } from '#pb';
import { AwardStatus, awardStatusOf } from '../../../../src/shell/constants/awardStatus';
import {
  floorRewards,
  ladderFloors,
  ladderPhases,
  phaseRewards,
  rivalFloors,
} from '../../../tables/content/modes/towers';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { findRow } from '../../../tables/lookup';
import { hourSeconds } from '../../clock';
import { combat } from '../../core/hero';
import { tell } from '../../events/deeds';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import type { Player, Stack } from '../../player';
import { fullPrivilege } from '../../shop/monthCards';
import { stacksIn } from '../../stacks';
import { guardCombat, ladderRow, towersOf } from './towers';

/** Of `LadderTowerHangupRewardReq`. */
const quickClaim = 1;
const rankingType = 36;
const outputPrivilege = 17;
const fullAfterSeconds = 4 * hourSeconds;
const quickSeconds = 2 * hourSeconds;

/** Since when the store fills. */
const storeOf = ({ clock }: Player) => ({ since: clock.nowSeconds });
const quickClaimsOf = () => ({ count: 0 });
const phasesOf = () => new Set<number>();

/**
 * The five o'clock time ties the count to a day, so it starts at 0 again on the next one.
 */
const quickClaimsToday = (player: Player) => player.part(quickClaimsOf, player.clock.fiveOClockSeconds);
/**
 * The stored number is the floor still to be fought, so a newcomer at 1 has cleared 0.
 */
const clearedFloors = (player: Player): number => player.part(towersOf).ladder - 1;

/**
 * Pays whole periods only and rounds once, over their sum. With an amount of 7, a privilege of
 * 1000 (a share of 1.1) and ten periods this gives 77, where rounding each period would give 70.
 */
function outputIn(player: Player, seconds: number): Stack {
  const [id, amount] = ladderRow(player).resourcesReward!;
  const share = 1 + fullPrivilege(player, outputPrivilege) / 10_000;
  return [id, Math.floor(amount * share * Math.floor(seconds / gameConf.produceTime))];
}

/** The next floor on which more is produced than on the player's. */
function nextRise(player: Player): { uprewardFloor: number; uprewardNum: number } {
  const [, amount] = ladderRow(player).resourcesReward!;
  // Neighbouring floors may yield the same, so the search goes on until the amount really grows.
  // The amounts compared are those of the table, without the privilege's share.
  for (let floor = player.part(towersOf).ladder + 1; floor <= ladderFloors; floor++) {
    const [, more] = findRow('ladderTowers', floor)!.resourcesReward!;
    if (more > amount) return { uprewardFloor: floor, uprewardNum: more };
  }
  // Zeros tell that no higher floor yields more, also when the player stands past the last floor
  // and the loop never runs.
  return { uprewardFloor: 0, uprewardNum: 0 };
}

/**
 * The rivals' floors from the tables count as climbers beside the players with the same server id.
 */
function climbersTo(floor: number, { server, serverId }: Player): number {
  const players = [...server.players.values()].filter((player) => player.serverId === serverId);
  return [...rivalFloors, ...players.map(clearedFloors)].filter((cleared) => cleared >= floor).length;
}

/**
 * A phase's id is its place in the table plus one, and claims are remembered by it, so reordering
 * the table would shift what counts as claimed. The state depends on the number of climbers and
 * not on how high this player has come.
 */
function phasesFor(player: Player) {
  const claimed = player.part(phasesOf);
  return ladderPhases.map(({ floor, climbers }, i) => {
    const id = i + 1;
    const count = climbersTo(floor, player);
    return { id, count, state: awardStatusOf(count >= climbers, claimed.has(id)) };
  });
}

/** The player's own way up the ladder tower: what it yields, floors that need no fight, and goals of the whole server. */
export const ladderTowerMode: Feature = {
  answers: {
    LadderTowerLoaderReq(_, player) {
      const phases = phasesFor(player);
      return new pb.LadderTowerLoaderAck({
        floor: player.part(towersOf).ladder,
        lILianCount: quickClaimsToday(player).count,
        hangupRewardTmstm: player.part(storeOf).since,
        ...nextRise(player),
        allRewardStat: new Map(phases.map(({ id, state }) => [id, state])),
        allRankNum: new Map(phases.map(({ id, count }) => [id, count])),
        combat: guardCombat(player),
      });
    },

    LadderTowerHangupRewardReq({ lILian }, player) {
      const store = player.part(storeOf);
      if (lILian === quickClaim) {
        const today = quickClaimsToday(player);
        if (today.count >= gameConf.experience) throw new Refusal(1, '今日次数已用完');
        // The first claim of a day costs nothing. The count rises only after the trade, so a trade
        // that throws uses up no claim.
        const costs = today.count > 0 ? stacksIn(gameConf.consume) : [];
        const goodsChanges = player.trade({ costs, gains: [outputIn(player, quickSeconds)] });
        today.count++;
        // A quick claim leaves `since` alone, and the store goes on filling as before.
        return new pb.LadderTowerHangupRewardAck({ hangupRewardTmstm: store.since, goodsChanges });
      }
      const now = player.clock.nowSeconds;
      // If a period were 600 seconds, a wait of 1500 would pay two periods and set `since` to 300
      // seconds ago, keeping the rest.
      const seconds = Math.min(now - store.since, fullAfterSeconds);
      if (seconds < gameConf.produceTime) throw new Refusal(1, '暂无可领取的产出');
      const goodsChanges = player.give(outputIn(player, seconds));
      // A period that has begun goes on, but for a store that had no room any more.
      store.since = seconds < fullAfterSeconds ? now - (seconds % gameConf.produceTime) : now;
      return new pb.LadderTowerHangupRewardAck({ hangupRewardTmstm: store.since, goodsChanges });
    },

    LadderTowerRollingReq({ id }, player) {
      const floors = player.part(towersOf);
      const { suppressPower = 0 } = ladderRow(player);
      // Only the next floor can be rolled over, so none is paid twice or skipped. The second test
      // is needed once the top is cleared, when the player's number lies past the last floor.
      if (id !== floors.ladder || id > ladderFloors) throw new Refusal(1, '请先通关前面的楼层');
      // A row without `suppressPower` can't be rolled over at any strength.
      if (!suppressPower || combat(player) < suppressPower) throw new Refusal(1, '战力不足，无法碾压');
      const goodsChanges = player.give(...floorRewards(id));
      floors.ladder++;
      tell(player, 'ladderFloor');
      // Built after the step up, so guards, next rise and floor all describe the new floor.
      const answer = { goodsChanges, combat: guardCombat(player), ...nextRise(player), floor: floors.ladder };
      return new pb.LadderTowerRollingAck(answer);
    },

    LadderTowerRankTowerRewardReq({ phase }, player) {
      // An unknown phase finds no state and is refused like one that isn't claimable.
      const state = phasesFor(player).find(({ id }) => id === phase)?.state;
      if (state !== AwardStatus.claimable) throw new Refusal(1, '奖励不可领取');
      const goodsChanges = player.give(...phaseRewards(phase));
      player.part(phasesOf).add(phase);
      return new pb.LadderTowerRankTowerRewardAck({ goodsChanges });
    },
  },

  rankings: {
    [rankingType]: {
      // Nobody is scored with 0: a player without a cleared floor yields undefined.
      scoreOf: (player) => clearedFloors(player) || undefined,
      // `reverse` works in place, so it gets a copy; the climbers are counted from the same array.
      rivals: () => [...rivalFloors].reverse(),
    },
  },

  master(player) {
    // Thirty floors count as cleared, and the store gains two hours of filling.
    player.part(towersOf).ladder = 31;
    player.part(storeOf).since -= quickSeconds;
  },
};
