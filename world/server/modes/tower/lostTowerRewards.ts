/*
 * Pays what the lost tower gives outside its fights: a reward for each milestone floor, picked
 * once, and sweeps that pay for cleared floors again. Both go by the next floor to fight in
 * `towersOf`, which won fights raise. What was picked and where the last sweep took place are kept
 * together in one part of the player.
 */
import { pb } from '#pb';
import { floorRewards, lostFloors } from '../../../tables/content/modes/towers';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { item } from '../../../tables/itemIds';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import type { Player, Stack } from '../../player';
import { towersOf } from './towers';

/** What waits at which floor. */
const milestones: readonly { floor: number; reward: Stack }[] = [
  { floor: 5, reward: [item.infusionStone, 20] },
  { floor: 10, reward: [item.boundIngot, 500] },
  { floor: 20, reward: [item.trigramSand, 60] },
  { floor: 30, reward: [item.breakStone, 30] },
  { floor: 45, reward: [item.ingot, 1000] },
];
/**
 * `open` says only that a reward hasn't been picked, not that its floor is cleared; the pickup
 * checks that.
 */
const [open, claimed] = [0, 1];

/**
 * A `sweptFloor` of 0 means that the player has never swept.
 */
const claimsOf = () => ({ picked: [] as number[], sweptFloor: 0 });

const rewardsFor = (player: Player): pb.LostTowerReward[] => {
  const { picked } = player.part(claimsOf);
  return milestones.map(
    ({ floor, reward: [index, count] }, i) =>
      new pb.LostTowerReward({
        index: i + 1,
        layers: floor,
        status: picked.includes(i + 1) ? claimed : open,
        rewardItem: { index, count: BigInt(count) },
      }),
  );
};

/** Rewards on the way up the lost tower, and the sweep of floors that a player has passed before. */
export const lostTowerRewards: Feature = {
  answers: {
    LostTowerLoadReq: (_, player) =>
      new pb.LostTowerLoadAck({
        curLayers: player.part(towersOf).lost,
        maxLayers: lostFloors,
        sweepLayers: player.part(claimsOf).sweptFloor,
        rewards: rewardsFor(player),
      }),

    LostTowerPickupRewardReq({ index }, player) {
      // The client counts from 1. A number outside the list finds no milestone and is refused as
      // not earned.
      const milestone = milestones[index - 1];
      const { picked } = player.part(claimsOf);
      // `lost` is the floor still to be fought, so the milestone of floor 5 is earned from 6 on.
      const isEarned = milestone && player.part(towersOf).lost > milestone.floor;
      if (!isEarned || picked.includes(index)) throw new Refusal(1, '奖励不可领取');
      picked.push(index);
      const changeGoods = player.trade({ gains: [milestone.reward] });
      return new pb.LostTowerPickupRewardAck({ changeGoods, rewards: rewardsFor(player) });
    },

    LostTowerSweepReq(_, player) {
      const claims = player.part(claimsOf);
      const { lost } = player.part(towersOf);
      // The first sweep is measured from 0 and has its own limit; later ones need enough new
      // floors since the last.
      const distance = claims.sweptFloor ? gameConf.nextSweepLayerMaxLimit : gameConf.sweepLayerMaxLimit;
      if (lost - claims.sweptFloor < distance) throw new Refusal(1, '尚不能扫荡');
      // As many as the client shows, down from the last one.
      const count = Math.max(1, lost - gameConf.sweepLayerMaxLimit);
      // Starts at the last cleared floor: with `lost` at 15 and a count of 5 these are 14, 13, 12,
      // 11 and 10.
      const floors = Array.from({ length: count }, (_, i) => lost - 1 - i);
      claims.sweptFloor = lost;
      const changeGoods = player.trade({ gains: floors.flatMap(floorRewards) });
      return new pb.LostTowerSweepAck({ changeGoods, sweepLayers: lost });
    },
  },
  master: (player) => {
    // Fourteen cleared floors put the milestones of 5 and 10 within reach.
    player.part(towersOf).lost = 15;
  },
};
