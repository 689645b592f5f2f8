/*
 * Sells packs during the server days in which their tab is open and gives bonuses for owning
 * enough packs of the same type. Packs and bonuses share one table and are told apart by
 * getCondition, which find checks for both requests. Bonuses that were earned but not taken are
 * mailed at the first new day after the tab has closed.
 */
import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { serverDay } from '../core/serverList';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { sendMail } from '../social/mail';

/**
 * A bonus id enters its set when it is claimed and also when it is mailed.
 */
const boughtOf = () => ({ packs: new Set<number>(), bonuses: new Set<number>() });

type Discount = Row<'TimeDiscounts'>;
const rows = (): Discount[] => idsOf('TimeDiscounts').map((id) => findRow('TimeDiscounts', id)!);

const lastDayOf = ({ type }: Discount): number => findRow('TimeDiscountOpens', type!)!.openTime![1]!;

/** The row, while its tab is on offer; only packs have no condition. */
function find(player: Player, id: number, isPack: boolean): Discount {
  const row = findRow('TimeDiscounts', id);
  // Without a tab the range is 0 to 0, so any later day counts as over.
  const [first = 0, last = 0] = findRow('TimeDiscountOpens', row?.type ?? 0)?.openTime ?? [];
  const today = serverDay(player);
  // First and last day are both included: with 1 and 3, day 3 is open and day 4 is not.
  if (!row || today < first || today > last) throw new Refusal(1, '活动已结束');
  // Stops a bonus from being bought and a pack from being claimed: a row with condition 3 asked
  // for as a pack compares true with false and is refused.
  if (isPack !== !row.getCondition) throw new Refusal(1, '该商品已下架');
  return row;
}

function isEarned(player: Player, { type, getCondition }: Discount): boolean {
  const { packs } = player.part(boughtOf);
  // Only packs of the bonus's own type count; with a condition of 3, two of them and one of
  // another type are not enough.
  return [...packs].filter((id) => findRow('TimeDiscounts', id)!.type === type).length >= getCondition!;
}

/** Packs of the first days, each once, with a bonus for who takes three or all of a theme. */
export const timeDiscounts: Feature = {
  answers: {
    TimeDiscountLoadReq(_, player) {
      const { packs, bonuses } = player.part(boughtOf);
      return new pb.TimeDiscountLoadAck({ buyIds: [...packs], rewardIds: [...bonuses] });
    },

    TimeDiscountBuyReq({ id }, player) {
      const { cost, reward } = find(player, id, true);
      const { packs } = player.part(boughtOf);
      if (packs.has(id)) throw new Refusal(1, '该礼包已购买');
      const goodsChanges = player.trade({ costs: cost!, gains: reward! });
      // Recorded after the trade, so a pack that could not be paid for can be tried again.
      packs.add(id);
      return new pb.TimeDiscountBuyAck({ goodsChanges });
    },

    TimeDiscountRewardReq({ id }, player) {
      const row = find(player, id, false);
      const { bonuses } = player.part(boughtOf);
      if (bonuses.has(id)) throw new Refusal(1, '奖励已领取');
      if (!isEarned(player, row)) throw new Refusal(1, '未达到领取条件');
      const goodsChanges = player.give(...row.reward!);
      bonuses.add(id);
      return new pb.TimeDiscountRewardAck({ goodsChanges });
    },
  },

  newDay(player) {
    const { bonuses } = player.part(boughtOf);
    // Looks at what is recorded and not at which day has just passed, so a bonus is still found if
    // several days went by.
    const missed = rows().filter(
      (row) =>
        row.getCondition &&
        !bonuses.has(row.id!) &&
        lastDayOf(row) < serverDay(player) &&
        isEarned(player, row),
    );
    // Marked as given before the mail goes out; otherwise each further new day would send them
    // again.
    for (const { id } of missed) bonuses.add(id!);
    const goods = missed.flatMap(({ reward }) => reward!);
    if (goods.length > 0) sendMail(player, '限时特惠', '活动已结束，未领取的赠礼现为您补发。', goods);
  },
};
