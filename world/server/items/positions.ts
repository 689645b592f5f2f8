/*
 * Keeps a refine level and a number of stars for each position of the body, raises them on request
 * and turns them into power. Both live in the player's parts, keyed by position and not by piece.
 * Refining goes through `climb`, while stars pay and draw here because they can fail. Login and
 * the answers report them in the same hammer record.
 */
import { pb } from '#pb';
import { equipPosToPart } from '../../../src/shell/constants/equipment';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { heroChange, mainRole, powerChanged, sum } from '../core/hero';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player } from '../player';
import { basePropertiesOf, equipRow } from './pieceValues';
import { wornAt, wornBy } from './worn';

/** What was done to the positions on the body; it stays when another piece is worn there. */
export const refinesOf = (): Record<number, number> => ({});
export const starsOf = (): Record<number, number> => ({});

const allPositions = Object.keys(equipPosToPart).map(Number);
/**
 * Position 3 at level 12 is row 30012; with two stars it is star row 3002.
 */
const refineRow = (pos: number, level: number) => findRow('equipRefines', 10_000 * pos + level);
const starRow = (pos: number, stars: number) => findRow('StrengthenStars', 1000 * pos + stars);

function hammersOf(player: Player, positions: Iterable<number>): pb.OwnerHammer {
  const [refines, stars] = [player.part(refinesOf), player.part(starsOf)];
  return new pb.OwnerHammer({
    owner: mainRole,
    hammers: [...positions].map((pos) => ({ pos, refine: refines[pos] ?? 0, star: stars[pos] ?? 0 })),
  });
}

export const positions: Feature = {
  answers: {
    // Something must be worn at the position, as `wornAt` refuses otherwise. The callback runs
    // inside `climb` before the price is taken, so a piece of too low a stage costs nothing.
    // Growing pieces are spared the stage check.
    EquipRefineReq({ pos }, player) {
      const { stage = 0, specialType } = equipRow(wornAt(player, pos));
      const { goods } = climb(player, player.part(refinesOf), pos, (level) => {
        const row = refineRow(pos, level);
        if (row && !specialType && stage < row.stageNeed!) throw new Refusal(1, `需要${row.stageNeed}阶装备`);
        return row && { costs: row.needItems!, roleLevel: row.level };
      });
      return new pb.EquipRefineAck({ goods, ownerHammer: hammersOf(player, [pos]) });
    },

    /** The price is paid for the attempt. */
    EquipUpgradeStarReq({ pos }, player) {
      wornAt(player, pos);
      const stars = player.part(starsOf);
      const row = starRow(pos, (stars[pos] ?? 0) + 1);
      if (!row) throw new Refusal(1, '已达最高等级');
      if (player.level < row.levelLimit!) throw new Refusal(1, `需要达到${row.levelLimit}级`);
      const goods = player.trade({ costs: row.costitem! });
      // With a rate of 30, draws of 1 to 30 succeed and 31 to 100 fail; a rate of 100 cannot fail.
      const isFailed = player.clock.between(1, 100) > row.successRate!;
      if (!isFailed) {
        stars[pos] = (stars[pos] ?? 0) + 1;
        powerChanged(player);
      }
      // The hero goes into the answer after a failure, too.
      const [hero] = heroChange(player).heroes;
      return new pb.EquipUpgradeStarAck({ isFailed, hero, ownerHammer: hammersOf(player, [pos]), goods });
    },
  },

  master(player) {
    for (const pos of allPositions) Object.assign(player.part(refinesOf), { [pos]: 10 + pos });
    Object.assign(player.part(starsOf), { 1: 11, 2: 9, 3: 1 });
  },

  login(player) {
    // A position may be known from one record alone; `hammersOf` fills the other number with 0.
    const known = new Set([...Object.keys(player.part(refinesOf)), ...Object.keys(player.part(starsOf))]);
    return { ownerHammers: [hammersOf(player, [...known].map(Number))] };
  },

  /** Stars add to what is worn, by the hundred. */
  power(player) {
    // Refining counts even where nothing is worn, whereas stars need a piece to work on.
    const refined = Object.entries(player.part(refinesOf)).flatMap(([pos, level]): Properties[] => {
      const row = refineRow(Number(pos), level);
      return row ? [row.levelProperty!, row.breakProperty!] : [];
    });
    const starred = wornBy(player).map((piece): Properties => {
      // A rate of 15 on an amount of 230 adds floor(34.5) = 34. Rolled properties are left out,
      // and a missing row adds 0.
      const rate = starRow(piece.pos, player.part(starsOf)[piece.pos] ?? 0)?.levelProperty ?? 0;
      const properties = Object.entries(basePropertiesOf(piece, player.level));
      return Object.fromEntries(properties.map(([id, amount]) => [id, Math.floor((amount * rate) / 100)]));
    });
    return { [moduleId.jinglian]: Object.fromEntries(sum([...refined, ...starred])) };
  },
};
