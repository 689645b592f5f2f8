import { powerPairsAt } from '../../curves';
import { item } from '../../itemIds';
import { moduleId } from '../../moduleIds';
import { rowsFrom, type Tables } from '../../rows';

const titles = ['步卒', '伍长', '什长', '百夫长', '校尉', '都尉', '偏将', '将军', '大将军', '镇国元帅'];
const stepsOfTitle = 5;
export const topRank = titles.length * stepsOfTitle;

/** Growth that a soldier has to show: the power of a system that the last rank asks for, and the first rank with it. */
const demands: readonly [system: number, atTop: number, from: number][] = [
  [moduleId.jinglian, 12_000, 1],
  [moduleId.jingjie, 50_000, 1],
  [moduleId.gemstone, 8000, 6],
  [moduleId.pet, 5500, 11],
  [moduleId.specialRing, 2700, 21],
];
/** Early ranks come quickly. */
const steepness = 1.6;

export const militaryTables: Tables = {
  Militarys: rowsFrom(1, topRank, (id) => {
    const title = Math.ceil(id / stepsOfTitle);
    return {
      id,
      militaryId: title,
      titleName: titles[title - 1]!,
      lvl: ((id - 1) % stepsOfTitle) + 1,
      properties: powerPairsAt(44 + id, 0.04),
      limit: demands
        .filter(([, , from]) => id >= from)
        .map(([system, atTop]) => [system, Math.ceil((atTop * (id / topRank) ** steepness) / 10) * 10]),
      maxLevel: stepsOfTitle,
      reward: [
        [item.boundIngot, 5 + id],
        [item.titleToken, Math.ceil(id / stepsOfTitle)],
      ],
    };
  }),
};
