import { propId } from '../../../../src/shell/constants/propId';
import { item } from '../../itemIds';
import { rowsFrom, type Tables } from '../../rows';

/** Members, and their score: ten for each yuan. The first recharges promise silver, gold and platinum. */
const ranks: readonly [name: string, score: number][] = [
  ['布衣', 0],
  ['青铜', 60],
  ['白银', 300],
  ['黄金', 680],
  ['铂金', 1280],
  ['琉璃', 5000],
  ['翡翠', 10_000],
  ['琥珀', 20_000],
  ['紫晶', 50_000],
  ['星辰', 100_000],
  ['至尊', 200_000],
];

const propertiesOf = (rank: number): Record<number, number> => ({
  [propId.health]: 200 * rank,
  [propId.attackLow]: 10 * rank,
  [propId.attackHigh]: 15 * rank,
});

/** Fights against the guild's boss, which from then on take their player in by themselves. */
const ofTheHighest = (rank: number): Record<number, number> =>
  rank > 4 ? { 15: Math.ceil((rank - 4) / 3) } : {};

/** Bag cells, boss entries, seconds of cultivation, kill experience in 1/10,000, boss sweeps, arena fights, revivals … */
const privilegesOf = (rank: number): Record<number, number> => ({
  1: 10 * rank,
  3: Math.ceil(rank / 3),
  5: 1800 * rank,
  7: 500 * rank,
  9: rank,
  10: rank,
  11: rank,
  12: rank,
  13: rank,
  14: Math.ceil(rank / 3),
  ...ofTheHighest(rank),
  16: rank,
  18: Math.ceil(rank / 4),
  19: Math.ceil(rank / 3),
  20: Math.ceil(rank / 3),
  22: 50 * rank,
  23: 500 * rank,
  24: Math.ceil(rank / 3),
  25: Math.ceil(rank / 3),
  26: Math.ceil(rank / 3),
});

export const vipTables: Tables = {
  vips: rowsFrom(0, ranks.length - 1, (id) => {
    const [name, score] = ranks[id]!;
    return {
      id,
      name,
      score,
      lvlAwardItem: id
        ? [
            [item.boundIngot, 100 * id],
            [item.starStone, 5 * id],
            [item.summonToken, id],
            [item.redPacket, 1],
          ]
        : [[item.boundIngot, 50]],
      dailyFreeItem: id
        ? [
            [item.gold, 10_000 * id],
            [item.refineStone, 5 * id],
            [item.surprisePacket, 1],
          ]
        : [[item.gold, 5000]],
      properties: id ? propertiesOf(id) : {},
      privilege: id ? privilegesOf(id) : {},
    };
  }),
};
