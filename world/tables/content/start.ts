/*
 * Holds a small fixed set of rows: one scene, five currencies, two levels and one skill with its
 * level row.
 */
import type { Tables } from '../rows';

/**
 * Wherever a row has `idx` or `lvl`, it repeats the key it stands under, so both change together.
 */
export const start: Tables = {
  scenes: { 1: { idx: 1, mapId: 1001, mapName: '栖霞城', type: 151, reviveType: [2] } },
  items: {
    16: { idx: 16, name: '金币', note: '通行云岚洲的钱币。', iconId: '16', color: 2, type: 2 },
    17: { idx: 17, name: '绑元', note: '可代替元宝使用。', iconId: '17', color: 4, type: 2 },
    18: { idx: 18, name: '经验', note: '累积足够便可升级。', iconId: '18', color: 3, type: 2 },
    22: { idx: 22, name: '元宝', note: '珍贵的货币。', iconId: '22', color: 5, type: 2 },
    70: { idx: 70, name: '龙币', note: '攻城所得的战功钱。', iconId: '70', color: 5, type: 2 },
  },
  lvls: { 1: { lvl: 1, reqExp: 100 }, 2: { lvl: 2, reqExp: 200 } },
  skill: {
    1001: { idx: 1001, name: '普通攻击', attackDistance: 1, maxLinkNum: 3, hitTime: [0], hitRate: [10000] },
  },
  skillLvs: { 1001001: {} },
};
