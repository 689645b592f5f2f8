import { links } from '../links';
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
    [source.wild]: { id: source.wild, name: '野外历练', linkTo: links.field },
    [source.boss]: {
      id: source.boss,
      name: '挑战个人首领',
      linkTo: links.personalBoss,
      moduleOpenId: moduleId.personalBoss,
    },
    [source.shop]: {
      id: source.shop,
      name: '商城购买',
      linkTo: links.chongzhi,
      moduleOpenId: moduleId.chongzhi,
    },
    [source.smelt]: {
      id: source.smelt,
      name: '熔炼装备',
      linkTo: links.recycleDes,
      moduleOpenId: moduleId.recycleDes,
    },
    [source.tower]: {
      id: source.tower,
      name: '百炼塔',
      linkTo: links.bailianta,
      moduleOpenId: moduleId.bailianta,
    },
    [source.copy]: {
      id: source.copy,
      name: '资源副本',
      linkTo: links.jingyanfuben,
      moduleOpenId: moduleId.jingyanfuben,
    },
    [source.treasure]: {
      id: source.treasure,
      name: '神兵宝库',
      linkTo: links.shenbingbaoku,
      moduleOpenId: moduleId.shenbingbaoku,
    },
    [source.arena]: { id: source.arena, name: '竞技场', linkTo: links.jjc, moduleOpenId: moduleId.jjc },
    [source.task]: {
      id: source.task,
      name: '每日任务',
      linkTo: links.meirirenwu,
      moduleOpenId: moduleId.meirirenwu,
    },
  },
};
