/*
 * Gives pictures of the login folder their painters, fixed sizes and texts, keyed by full path
 * with extension.
 */
import type { Drawing } from '../paint/index';

/**
 * Lamps differ in colour alone; img_weihu and img_wei get the same grey.
 */
const lamp = (color: string): Drawing => ({ painter: 'lamp', width: 32, height: 32, options: { color } });
/**
 * Both lines go into one notice of 640 by 64, so a third would have to share that height.
 */
const lines = [
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。',
  '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
];

export const loginPictures: Record<string, Drawing> = {
  'login/img_logo.png': {
    painter: 'logo',
    width: 560,
    height: 280,
    options: { title: '栖霞纪', seal: '霞', subtitle: '云岚洲奇侠录' },
  },
  'login/img_shiling.png': { painter: 'ageSign', width: 88, height: 112, options: { age: 12 } },
  'login/img_zhonggao.png': {
    painter: 'notice',
    width: 640,
    height: 64,
    options: { lines, color: '#e8d8b4' },
  },
  'login/img_liuchang.png': lamp('#2fc46a'),
  'login/img_huobao.png': lamp('#f0402a'),
  'login/img_man.png': lamp('#f0a020'),
  'login/img_weihu.png': lamp('#8a8a94'),
  'login/img_wei.png': lamp('#8a8a94'),
  'login/img_xinfu.png': { painter: 'tag', width: 56, height: 32, options: { text: '新', color: '#c8321e' } },
  'login/img_nan.png': {
    painter: 'icon',
    width: 32,
    height: 32,
    options: { symbol: 'male', material: 'sapphire' },
  },
  'login/img_nv.png': {
    painter: 'icon',
    width: 32,
    height: 32,
    options: { symbol: 'female', material: 'pink' },
  },
};
