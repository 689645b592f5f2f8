/*
 * Tracks a player's rank and the rewards that lead to the next one. Each rank row sets a combat
 * target for several systems; a system that reaches it opens a reward, and the rank rises when the
 * rewards of all of them are taken. Statuses are worked out afresh from the hero's combat by
 * module, so just the rank, the systems already claimed and the last state told are kept. Answers
 * carry the full state, while pushes are sent when a status or the rank differs from what was
 * told.
 */
import { pb } from '#pb';
import { AwardStatus, awardStatusOf } from '../../../src/shell/constants/awardStatus';
import { topRank } from '../../tables/content/growth/military';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { heroChange, powerChanged, sum } from '../core/hero';
import { isModuleOpen } from '../events/meets';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';

const serviceOf = () => ({
  rank: 1,
  /** Systems whose reward of this rank is taken. */
  claimed: new Set<number>(),
  /** The state as the client knows it. */
  told: '',
});

const rowAt = (rank: number) => findRow('Militarys', rank);
const isOpen = (player: Player): boolean => isModuleOpen(player, moduleId.military);
/**
 * A rank without a row gives no properties, so a rank asked for by a client may be any number.
 */
const propertiesAt = (rank: number): Properties =>
  Object.fromEntries((rowAt(rank)?.properties ?? []).map(([id, amount]) => [id, amount]));

/**
 * The combat of each system is compared with the target of the present rank. A system that the
 * hero has no combat for counts as 0. With a target of 200, a combat of 150 is short and 200 is
 * enough.
 */
function systemsOf(player: Player): Map<number, { combat: number; status: number }> {
  const { rank, claimed } = player.part(serviceOf);
  const { modulesCombat } = heroChange(player).heroes[0]!;
  return new Map(
    rowAt(rank)!.limit!.map(([system, target]) => {
      const combat = Number(modulesCombat.get(system!) ?? 0);
      return [system!, { combat, status: awardStatusOf(combat >= target!, claimed.has(system!)) }];
    }),
  );
}

function stateOf(player: Player) {
  const { rank } = player.part(serviceOf);
  const { lvl, maxLevel } = rowAt(rank)!;
  return { currRank: rank, status: { lvl, totalLvl: maxLevel, militaryStatus: systemsOf(player) } };
}

/** Growth is told only as far as it opens a reward: it comes often. */
function tellNews(player: Player): void {
  if (!isOpen(player)) return;
  const service = player.part(serviceOf);
  // The combat itself is left out of the compared text: a rise from 120 to 150 under a target of
  // 200 changes nothing here, so nothing is pushed. Answers to claims do not touch told, so the
  // next combat deed after a claim pushes once more.
  const state = JSON.stringify([
    service.rank,
    [...systemsOf(player)].map(([id, system]) => [id, system.status]),
  ]);
  if (state === service.told) return;
  service.told = state;
  player.push(new pb.MilitaryRankStatusNtf(stateOf(player)));
}

/**
 * Does not check the status of the systems itself, so callers must pass ids that come from
 * claimable, or a reward could be given twice.
 */
function claim(player: Player, systems: readonly number[]): pb.Goods {
  if (systems.length === 0) throw new Refusal(1, '暂无可领取的奖励');
  const { rank, claimed } = player.part(serviceOf);
  const reward = rowAt(rank)!.reward!;
  // The reward belongs to the rank and is given once per system: three systems give it three
  // times. Marking them comes after, so if giving throws they stay claimable.
  const goods = player.give(...systems.flatMap(() => reward));
  for (const system of systems) claimed.add(system);
  return goods;
}

const claimable = (player: Player): number[] =>
  [...systemsOf(player)].filter(([, system]) => system.status === AwardStatus.claimable).map(([id]) => id);

export const military: Feature = {
  answers: {
    MilitaryRankLoadReq: (_, player) => new pb.MilitaryRankLoadAck(stateOf(player)),

    MilitaryRankUpOneReq({ militaryType }, player) {
      // A system that is not claimable is filtered out, and the empty list makes claim refuse.
      const goodsChange = claim(
        player,
        claimable(player).filter((system) => system === militaryType),
      );
      return new pb.MilitaryRankUpOneAck({ ...stateOf(player), goodsChange });
    },

    MilitaryRankUpAllReq(_, player) {
      const goodsChange = claim(player, claimable(player));
      return new pb.MilitaryRankUpAllAck({ ...stateOf(player), goodsChange });
    },

    MilitaryRankUpReq(_, player) {
      const service = player.part(serviceOf);
      if (service.rank >= topRank) throw new Refusal(1, '已达最高军衔');
      // It is not enough to reach the targets: a reward still waiting blocks the rise, because the
      // claims are cleared with the rank and it would be lost.
      if ([...systemsOf(player).values()].some((system) => system.status !== AwardStatus.claimed))
        throw new Refusal(1, '尚未达到晋升条件');
      // Rank and claims change together before powerChanged, so whatever reads this part from
      // there sees the new rank with nothing taken.
      service.rank++;
      service.claimed.clear();
      powerChanged(player);
      return new pb.MilitaryRankUpAck(stateOf(player));
    },

    MilitaryRankInfoReq({ militaryRank }) {
      const properties = propertiesAt(militaryRank);
      return new pb.MilitaryRankInfoAck({
        combat: BigInt(combatOf(properties)),
        props: sum([properties]),
      });
    },
  },

  power: (player) => ({
    [moduleId.military]: isOpen(player) ? propertiesAt(player.part(serviceOf).rank) : {},
  }),

  did(player, deed) {
    // Other deeds cannot change a status here, since the statuses rest on combat and claims.
    if (deed === 'combat') tellNews(player);
  },
  entered(player) {
    player.part(serviceOf).told = '';
    tellNews(player);
  },
  levelUp: tellNews,

  master(player) {
    player.part(serviceOf).rank = 20;
    player.part(serviceOf).claimed.add(moduleId.jinglian);
  },
};
