/*
 * Describes the pictures of the login screen, keyed by path: logo, age sign, health notice, server
 * seals and tabs.
 */
import { icon, type Named, seal, tab } from './parts';

/**
 * Each entry is one line of the picture, in reading order.
 */
const notice = [
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。',
  '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
];

/**
 * One object serves two paths below, so a change to its text, size or colour shows in both.
 */
const noticePicture = {
  painter: 'notice',
  width: 640,
  height: 64,
  options: { lines: notice, color: '#e8d8b4' },
} as const;

/**
 * Both '维' seals repeat the same grey by hand; change them together.
 */
export const login: Named = {
  'login/img_logo.png': {
    painter: 'logo',
    width: 560,
    height: 280,
    options: { title: '栖霞纪', seal: '霞', subtitle: '云岚洲奇侠录' },
  },
  'login/img_shiling.png': { painter: 'ageSign', width: 88, height: 112, options: { age: 12 } },
  'login/img_zhonggao.png': noticePicture,
  // The same in mini-games.
  'login/login_sign.d.png': noticePicture,
  'login/img_liuchang.png': seal('畅', '#2a9a5a'),
  'login/img_huobao.png': seal('爆', '#d8402a'),
  'login/img_man.png': seal('满', '#c8801a'),
  'login/img_weihu.png': seal('维', '#6a6a76'),
  'login/img_wei.png': seal('维', '#6a6a76'),
  'login/img_xinfu.png': seal('新', '#2a78c8'),
  'login/img_nan.png': icon('male', 'sapphire', 64),
  'login/img_nv.png': icon('female', 'pink', 64),
  'login/btn_anyeqian.png': tab(176, 72, true),
  // Its writing is grey.
  'login/btn_daqu2.png': { painter: 'parchment', width: 176, height: 72 },
};
