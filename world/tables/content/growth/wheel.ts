import { item } from '../../itemIds';
import { byId, type ItemStack, type Row, type Tables } from '../../rows';
import { equipmentId } from '../equipment';
import { gemId } from '../items';
import { heirloomId } from './inheritance';

/** Chances of the prizes' grades, the best first, in parts of 10,000. All prizes of a grade are equally likely. */
export const wheelChances = [100, 900, 2500, 6500] as const;

/** In the order of the wheel's fields. */
export const wheelPrizes: readonly [grade: number, prize: ItemStack][] = [
  [0, [equipmentId(1, 10, 6), 1]],
  [3, [item.refineStone, 20]],
  [2, [item.starStone, 5]],
  [3, [item.gold, 20_000]],
  [1, [gemId(1, 3), 1]],
  [3, [item.petFood, 10]],
  [2, [item.breakStone, 2]],
  [3, [item.boundIngot, 50]],
  [1, [item.partnerSoul, 3]],
  [3, [item.skillPage, 5]],
  [0, [heirloomId(1, 1), 1]],
  [3, [item.partnerFood, 10]],
  [2, [item.washStone, 10]],
  [3, [item.gold, 50_000]],
  [1, [item.ringCore, 2]],
  [3, [item.lotusSeed, 5]],
  [2, [item.ringDust, 10]],
  [3, [item.realmPill, 5]],
  [1, [item.godSkillPage, 1]],
  [3, [item.boundIngot, 100]],
];

export const wheelPreview = 5;
const firstPreview = 501;
/** The kind before it is for what is certain, and here nothing is. */
const firstGrade = 2;
const ofGrade = (grade: number): ItemStack[] =>
  wheelPrizes.filter(([it]) => it === grade).map(([, prize]) => prize);

export const wheelTables: Tables = {
  RewardPreviews: byId(
    wheelChances.map((probability, grade): Row<'RewardPreviews'> => {
      const id = firstPreview + grade;
      return {
        id,
        previewType: wheelPreview,
        rewardsType: firstGrade + grade,
        probability,
        rewards: ofGrade(grade),
      };
    }),
  ),
};
