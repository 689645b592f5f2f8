import { moduleId } from '../moduleIds';
import type { Tables } from '../rows';

/** Where items come from; the resource dialog leads there. */
export const source = {
  wild: 1,
  boss: 2,
  shop: 3,
  smelt: 4,
  tower: 5,
  copy: 6,
  treasure: 7,
  arena: 8,
  task: 9,
} as const;

export const sourceTables: Tables = {
  itemGetPaths: {
    [source.wild]: { id: source.wild, name: '野外历练', linkTo: [88, 0] },
    [source.boss]: {
      id: source.boss,
      name: '挑战个人首领',
      linkTo: [90, 0],
      moduleOpenId: moduleId.personalBoss,
    },
    [source.shop]: { id: source.shop, name: '商城购买', linkTo: [102, 1], moduleOpenId: moduleId.chongzhi },
    [source.smelt]: { id: source.smelt, name: '熔炼装备', linkTo: [21], moduleOpenId: moduleId.recycleDes },
    [source.tower]: { id: source.tower, name: '百炼塔', linkTo: [91], moduleOpenId: moduleId.bailianta },
    [source.copy]: {
      id: source.copy,
      name: '资源副本',
      linkTo: [124, 0],
      moduleOpenId: moduleId.jingyanfuben,
    },
    [source.treasure]: {
      id: source.treasure,
      name: '神兵宝库',
      linkTo: [6],
      moduleOpenId: moduleId.shenbingbaoku,
    },
    [source.arena]: { id: source.arena, name: '竞技场', linkTo: [92], moduleOpenId: moduleId.jjc },
    [source.task]: { id: source.task, name: '每日任务', linkTo: [43, 0], moduleOpenId: moduleId.meirirenwu },
  },
};
