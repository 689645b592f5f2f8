/*
 * Tracks how far each player has claimed every kind of achievement, the points this earned and the
 * tower level bought with them. The claimed count of a kind leads to its next row, which serves
 * both the list and the claim. Claims add points, tower upgrades spend them, and the properties of
 * the tower level flow into the hero's power.
 */
import { pb } from '#pb';
import { achievementId, achievementKinds } from '../../tables/content/growth/achievements';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Row } from '../../tables/rows';
import { powerChanged, sum } from '../core/hero';
import { reachedBy } from '../events/meets';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';

const achievementsOf = () => ({
  /** Steps that are claimed, by kind. */
  claimed: {} as Record<number, number>,
  points: 0,
  towerLevel: 0,
});
const kinds = Array.from({ length: achievementKinds }, (_, index) => index + 1);
const nothingLeft = -1;

/**
 * With 3 steps claimed this looks up step 4; after the last step there is no row, which callers
 * have to handle.
 */
const nextRow = (player: Player, kind: number) =>
  findRow('achieve', achievementId(kind, (player.part(achievementsOf).claimed[kind] ?? 0) + 1));

function itemOf(player: Player, kind: number) {
  const row = nextRow(player, kind);
  return { achieveType: kind, achieveId: row?.id ?? nothingLeft, status: row ? reachedFor(player, row) : 0 };
}

function reachedFor(player: Player, { condition }: Row<'achieve'>): number {
  const [id, , details] = condition!;
  return reachedBy(player, id, details);
}

/**
 * Level 0 needs a row in the table as well, because the lookup is taken to succeed.
 */
const towerProperties = (player: Player): Properties =>
  findRow('achieveTower', player.part(achievementsOf).towerLevel)!.property as Properties;

export const achievements: Feature = {
  answers: {
    LoadAchieveReq(_, player) {
      const { points, towerLevel } = player.part(achievementsOf);
      return new pb.LoadAchieveAck({
        achievePoint: points,
        achieveTowerLvl: towerLevel,
        achieveCombat: combatOf(towerProperties(player)),
        achieveList: kinds.map((kind) => itemOf(player, kind)),
      });
    },

    GetAchieveRewardReq({ index: kind }, player) {
      const row = nextRow(player, kind);
      if (!row) throw new Refusal(1, '没有可领取的奖励');
      // The second entry of condition is the amount needed; the first and third tell reachedBy
      // what to measure.
      if (reachedFor(player, row) < row.condition![1]) throw new Refusal(1, '成就尚未达成');
      const state = player.part(achievementsOf);
      // Booked before the answer is built, so itemOf already describes the step after the claimed
      // one.
      state.claimed[kind] = (state.claimed[kind] ?? 0) + 1;
      state.points += row.awardPoints!;
      return new pb.GetAchieveRewardAck({
        achieveItem: itemOf(player, kind),
        goodsChanges: player.give(...row.awardItems!),
        achievePoint: state.points,
      });
    },

    UpgradeAchieveTowerReq(_, player) {
      const state = player.part(achievementsOf);
      // The price stands in the row of the present level and the award in that of the next: going
      // from 3 to 4 costs upCion of row 3 and gives awardItem of row 4.
      const { upCion = 0 } = findRow('achieveTower', state.towerLevel)!;
      const next = findRow('achieveTower', state.towerLevel + 1);
      if (!next) throw new Refusal(1, '已达最高等级');
      if (state.points < upCion) throw new Refusal(1, '成就点不足');
      state.points -= upCion;
      state.towerLevel++;
      // Comes after the level is raised, because power reads the level.
      powerChanged(player);
      return new pb.UpgradeAchieveTowerAck({
        achieveTowerLvl: state.towerLevel,
        goodsChanges: player.give(...next.awardItem!),
        achievePoint: state.points,
        achieveCombat: combatOf(towerProperties(player)),
      });
    },

    GetAchievePropDetailReq: (_, player) =>
      new pb.GetAchievePropDetailAck({ propDetail: sum([towerProperties(player)]) }),
  },

  power: (player) => ({ [moduleId.achieve]: towerProperties(player) }),

  master(player) {
    const state = player.part(achievementsOf);
    Object.assign(state, { points: 64, towerLevel: 12 });
    Object.assign(state.claimed, { 1: 6, 2: 2, 3: 5 });
  },
};
