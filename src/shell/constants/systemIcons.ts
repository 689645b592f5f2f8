/**
 * Gives the name, picture and link of game systems by number, so that one lookup yields what is
 * needed both to show a system and to open it. The first number of a link is the target and the
 * rest narrow it down, for instance to a tab. An empty link has no first number, so its length has
 * to be looked at before it is followed.
 */
export interface SystemIcon {
  name: string;
  /**
   * Path of the picture; several numbers may share one, as 78 and 80 do.
   */
  icon: string;
  /** Link target and its arguments; empty where the system has no screen of its own. */
  linkTo: readonly number[];
}

/**
 * Rows from 5001 to 5017 have no link except 5011, whose [122] is a target without arguments. 盾牌,
 * 战轮, 玉佩 and 战鼓 share the target 1001 and the main tab 2 and differ in the last number, 1 to 4.
 * The order written here isn't kept: integer keys are walked from the smallest up, so 78 comes
 * first and 10000 last. A number without a row gives undefined.
 */
export const systemIcons: Readonly<Record<number, SystemIcon>> = {
  5001: { name: '百炼塔', icon: 'sysIcon.d/img_bailianta.png', linkTo: [] },
  5002: { name: '个人BOSS', icon: 'sysIcon.d/img_gerenboss.png', linkTo: [] },
  5003: { name: '行会BOSS', icon: 'sysIcon.d/img_gonghuiboss.png', linkTo: [] },
  5004: { name: '竞技场', icon: 'sysIcon.d/img_jingjichang.png', linkTo: [] },
  5005: { name: '日常任务', icon: 'sysIcon.d/img_richangrenwu.png', linkTo: [] },
  5006: { name: '上古结阵', icon: 'sysIcon.d/img_shanggujiezhen.png', linkTo: [] },
  5007: { name: '怪物悬赏', icon: 'sysIcon.d/img_xuanshang.png', linkTo: [] },
  5008: { name: '押镖', icon: 'sysIcon.d/img_yabiao.png', linkTo: [] },
  5009: { name: '宝物', icon: 'sysIcon.d/img_baowu.png', linkTo: [] },
  5010: { name: '打宝', icon: 'sysIcon.d/img_dabao.png', linkTo: [] },
  5011: { name: '地藏宝库', icon: 'sysIcon.d/img_dizangbaoku.png', linkTo: [122] },
  5012: { name: '游历', icon: 'sysIcon.d/img_lilian.png', linkTo: [] },
  5013: { name: '商城购买', icon: 'sysIcon.d/img_shangcheng.png', linkTo: [] },
  5014: { name: '每日登陆', icon: 'sysIcon.d/img_meiridenglu.png', linkTo: [] },
  5015: { name: '多人BOSS', icon: 'sysIcon.d/img_duorenboss.png', linkTo: [] },
  5016: { name: '神兽寻宝', icon: 'sysIcon.d/img_shenshouxunbao.png', linkTo: [] },
  5017: { name: '攻城略地', icon: 'sysIcon.d/img_gongchengluedi.png', linkTo: [] },
  1005: { name: '装备精炼', icon: 'sysIcon.d/img_jinglian.png', linkTo: [1002, 0] },
  1031: { name: '神佑', icon: 'sysIcon.d/img_shenyou.png', linkTo: [115, 0] },
  1034: { name: '传世装备', icon: 'sysIcon.d/img_chuanshizhuangbei.png', linkTo: [1001, 4, 1] },
  1029: { name: '技能', icon: 'sysIcon.d/img_skill.png', linkTo: [94, 0] },
  10000: { name: '角色', icon: 'sysIcon.d/img_jiaose.png', linkTo: [1001, 0] },
  78: { name: '战将', icon: 'sysIcon.d/img_zhanjiang.png', linkTo: [101, 0] },
  80: { name: '战将', icon: 'sysIcon.d/img_zhanjiang.png', linkTo: [101, 0] },
  1032: { name: '特戒', icon: 'sysIcon.d/img_tejie.png', linkTo: [72, 0] },
  1015: { name: '境界', icon: 'sysIcon.d/img_jingjie.png', linkTo: [93, 0] },
  1041: { name: '宝石', icon: 'sysIcon.d/img_baos.png', linkTo: [1002, 2, 0] },
  1037: { name: '血脉', icon: 'sysIcon.d/img_xiemai.png', linkTo: [112, 1, 0] },
  1040: { name: '四象', icon: 'sysIcon.d/img_shxiang.png', linkTo: [114, 0] },
  1044: { name: '盾牌', icon: 'sysIcon.d/img_hundun.png', linkTo: [1001, 2, 1] },
  1045: { name: '战轮', icon: 'sysIcon.d/img_zhanlun.png', linkTo: [1001, 2, 2] },
  1046: { name: '玉佩', icon: 'sysIcon.d/img_yupei.png', linkTo: [1001, 2, 3] },
  1047: { name: '战鼓', icon: 'sysIcon.d/img_zhangu.png', linkTo: [1001, 2, 4] },
  1043: { name: '注灵', icon: 'sysIcon.d/img_zhuling.png', linkTo: [1002, 3, 0] },
  1036: { name: '宠物', icon: 'sysIcon.d/img_chongwu.png', linkTo: [107, 0] },
};
