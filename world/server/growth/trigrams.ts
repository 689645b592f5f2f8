/*
 * Lets a player wear one piece on each of eight parts, strengthen those places, activate full sets
 * and recycle older pieces. The pieces lie in the player's own store and name their wearer in
 * owner; the part kept here has only the levels of the places and the activated grades. The number
 * of sets decides which grade can be worn, so activating one opens the next grade and frees the
 * one before for recycling once it is taken off.
 */
import { pb } from '#pb';
import { trigramId } from '../../tables/content/growth/trigrams';
import { item } from '../../tables/itemIds';
import { findRow, itemRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { mainRole, powerChanged, sum } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { gossipRow } from '../items/pieceValues';
import { climb } from '../ladder';
import type { Player, Stack } from '../player';

const parts = [1, 2, 3, 4, 5, 6, 7, 8];

export const trigramsOf = () => ({
  /** By part: how far the places have been strengthened. */
  levels: {} as Record<number, number>,
  /** Grades of the sets that have been activated, one after the other. */
  sets: [] as number[],
});

const wornPieces = (player: Player): pb.Gossip[] =>
  [...player.pieces.gossips.values()].filter(({ owner }) => owner === mainRole);

/** Only this grade can be worn. */
const gradeOf = (player: Player): number => player.part(trigramsOf).sets.length + 1;

const slotOf = (player: Player, part: number): pb.GossipSlot =>
  new pb.GossipSlot({ part, Level: player.part(trigramsOf).levels[part] ?? 0 });

/** What recycling the piece gives. */
function yieldOf(player: Player, id: number): Stack[] {
  const piece = player.pieces.gossips.get(id);
  // Only unworn pieces below the present grade pass: with two sets activated that grade is 3, so
  // grades 1 and 2 can go.
  if (!piece || piece.owner || gossipRow(piece).grade! >= gradeOf(player))
    throw new Refusal(1, '此八卦不可分解');
  return itemRow(piece.index)!.sellGet!;
}

export const trigrams: Feature = {
  answers: {
    GossipSlotLoadReq: (_, player) =>
      new pb.GossipSlotLoadAck({ gossipSlots: parts.map((part) => slotOf(player, part)) }),

    GossipChangeReq({ id }, player) {
      const gossip = player.pieces.gossips.get(id);
      if (!gossip) throw new Refusal(1, '没有这枚八卦');
      const { part, grade } = gossipRow(gossip);
      // Lower grades are refused as well, not only higher ones. Older pieces that are already on
      // stay until their part is replaced.
      if (grade !== gradeOf(player)) throw new Refusal(1, '当前不可穿戴此品阶的八卦');
      // Keeps one piece to a part. It has to run before the new piece gets its owner, or the loop
      // would take that one off again.
      for (const worn of wornPieces(player)) if (gossipRow(worn).part === part) worn.owner = 0;
      gossip.owner = mainRole;
      powerChanged(player);
      return new pb.GossipChangeAck({ gossip });
    },

    GossipSetActiveReq(_, player) {
      const grade = gradeOf(player);
      const worn = wornPieces(player).filter((piece) => gossipRow(piece).grade === grade);
      // Counting is enough, because GossipChangeReq leaves at most one worn piece for each part:
      // eight of the same grade fill all eight.
      if (worn.length < parts.length) throw new Refusal(1, '需要集齐一套同品阶的八卦');
      // The grade is always one more than the number of sets, so the list runs 1, 2, 3 without
      // gaps, and gradeOf moves up with this push.
      player.part(trigramsOf).sets.push(grade);
      powerChanged(player);
      return new pb.GossipSetActiveAck({ activeId: grade });
    },

    GossipSmeltReq({ ids }, player) {
      // All ids are checked before the trade, so one bad piece refuses the whole batch with
      // nothing used up.
      const gains = ids.flatMap((id) => yieldOf(player, id));
      return new pb.GossipSmeltAck({ goodsChange: player.trade({ usedUp: ids, gains }) });
    },

    GossipStrengthenReq({ part }, player) {
      // The level belongs to the place and stays when its piece is exchanged; a piece must be worn
      // only while strengthening.
      if (!wornPieces(player).some((piece) => gossipRow(piece).part === part))
        throw new Refusal(1, '请先装备八卦');
      // For part 3, levels 1 and 2 both read row 30002, and level 5 reads 30005.
      const { goods } = climb(player, player.part(trigramsOf).levels, part, (level) => {
        // The first step costs as much as the second.
        const row = findRow('GossipStrengthens', 10_000 * part + Math.max(2, level));
        return row && { costs: row.item! };
      });
      return new pb.GossipStrengthenAck({ goodsChange: goods, gossipSlot: slotOf(player, part) });
    },
  },

  /** Pieces are told apart from the login record. */
  entered(player) {
    const gossips = [...player.pieces.gossips.values()];
    const setIds = player.part(trigramsOf).sets;
    // A player with neither pieces nor sets is sent nothing.
    if (gossips.length || setIds.length) player.push(new pb.GossipNtf({ gossips, setIds }));
  },

  power(player) {
    const { levels, sets } = player.part(trigramsOf);
    // Activated sets keep counting after their pieces have been replaced, and the places count by
    // their level alone, whatever piece is on them.
    const total = sum([
      ...wornPieces(player).map((piece) => gossipRow(piece).properties!),
      ...sets.map((grade) => findRow('GossipSets', grade)!.properties!),
      ...Object.entries(levels).map(
        ([part, level]) => findRow('GossipStrengthens', 10_000 * Number(part) + level)!.LevelProperty!,
      ),
    ]);
    return { [moduleId.bagua]: Object.fromEntries(total) };
  },

  /** One piece short of the second set, and that one lies in the bag. */
  master(player) {
    const state = player.part(trigramsOf);
    // With grade 1 activated gradeOf gives 2, so the second pieces handed out below are the ones
    // that can be worn.
    state.sets.push(1);
    Object.assign(state.levels, { 1: 12, 2: 9, 3: 9, 4: 7, 5: 4, 6: 1 });
    player.give([item.trigramSand, 500]);
    for (const part of parts) player.give([trigramId(part, 1), 1], [trigramId(part, 2), 1]);
    player.give([trigramId(3, 2), 2], [trigramId(5, 3), 1]);
    for (const part of parts) {
      const index = trigramId(part, part === 4 ? 1 : 2);
      // The pieces given above must be in the store by now. Of several with the same index the
      // first is worn, and the spares stay in the bag.
      const piece = [...player.pieces.gossips.values()].find((each) => each.index === index)!;
      piece.owner = mainRole;
    }
  },
};
