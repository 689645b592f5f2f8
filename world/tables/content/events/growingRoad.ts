/*
 * Makes six tasks for each region, a chapter that closes them, and the clone skill the chapter
 * names. Tasks take their chapter from the region's own id, while chapters count places in
 * `regions`, so the two meet only if each id is its place plus one. Goals and rewards are worked
 * out from that number, and `growingParts` needs an entry for each region.
 */
import { needs } from '../../conditions';
import { item } from '../../itemIds';
import { byId, type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { growingId, growingParts } from '../equipment';
import { lord } from '../monsters';
import { levelOf, monsterOf, regions, sceneOf } from '../regions';
import { cloneSkill, skillLevelId } from '../skills';

/** Ten chapters that lead from region to region; each ends with its lord and a stronger clone. */
export const roadTables: Tables = {
  growingRoads: byId(
    regions.flatMap((region) => {
      // The first task asks for eight levels more than this.
      const level = levelOf(region);
      const tasks: [Row<'growingRoads'>['condition'], ItemStack[]][] = [
        [needs('level', level + 8), [[item.refineStone, 10 * region.id]]],
        [needs('killsIn', 50 * region.id, { 1: sceneOf(region) }), [[item.gold, 20_000 * region.id]]],
        [needs('combat', 500 * region.id * (region.id + 1) + 1000), [[item.starStone, 2 * region.id]]],
        [needs('personalBosses', 3 * region.id), [[item.skillPage, 5 * region.id]]],
        [needs('refineLevels', 10 * region.id), [[item.partnerFood, 5 * region.id]]],
        [needs('smelted', 20 * region.id), [[item.boundIngot, 20 * region.id]]],
      ];
      // The region fills the hundreds of the id, so the third task of region 2 is 203. For region
      // 3 that task asks for 500 * 3 * 4 + 1000 = 7000 combat.
      return tasks.map(
        ([condition, reward], i): Row<'growingRoads'> => ({
          id: 100 * region.id + i + 1,
          chapterId: region.id,
          condition,
          reward,
        }),
      );
    }),
  ),
  growingRoadChapters: rowsFrom(1, regions.length, (id) => ({
    id,
    chapter: id,
    chapterReward: [
      [growingId(growingParts[id - 1]!), 1],
      [item.boundIngot, 50 * id],
      [item.godSkillPage, id],
      [item.summonToken, Math.ceil(id / 3)],
    ],
    chapterPicture: `chapter_${id}`,
    monsterId: monsterOf(regions[id - 1]!, lord),
    godSkillId: id,
  })),
  godSkills: rowsFrom(1, regions.length, (id) => ({
    id,
    skillLvlId: skillLevelId(cloneSkill, id),
    shadowNum: 1 + Math.floor(id / 4),
    keepSeconds: 15 + id,
    propRate: 3000 + 500 * id,
    bookId: String(id),
  })),
};
