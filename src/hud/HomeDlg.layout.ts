/*
 * Builds the layout of the home screen from three groups: `figures` at the top left, `menus` along
 * the edges and `underTheThumb` at the bottom. Small helpers give buttons, amounts, balls and
 * arrows their common shape, and the export stacks the groups in one dialog. The outer parts are
 * mostly placed by their distance from an edge, so they keep to it when the screen changes size.
 * Many rows have `filterVisible`, so that a hidden button need not leave a gap. Parts with
 * `visible: false` wait for code to show them.
 */
import { box, button, dialog, embed, hbox, image, label, type Parts, richList, vbox } from '../base/layout';
import { centered, colors, fill, picture, texts, tickBox } from '../base/theme';
import { homeGuideTarget } from '../core/guide/guideTargets';

// Home screen and battle view lie over each other and share one grid. The battle has the top right corner down to
// 172 (the map), the strip from 136, 152 to 548, 236 (the target), 280, 908 to 368, 988 (automatic fighting) and
// the free middle. What comes by itself finds its place between them: `ScreenRoom`.

/** The picture carries the caption. With an open key the button comes with its feature. */
const menuButton = (name: string, picture: string, openKey?: string, size = 72) =>
  button({
    var: name,
    skin: `home/btn_${picture}.png`,
    width: size,
    height: size,
    openKey,
    guide: (homeGuideTarget as Record<string, number | undefined>)[name],
  });
/**
 * The larger size, as high as the rows `boxMenuUpper` and `boxMenu`. The size comes after the key,
 * so a button without a key, such as `btnBag`, passes undefined in its place. The name also
 * selects the guide target in `menuButton`: a renamed button loses its target unless
 * `homeGuideTarget` is changed too.
 */
const mainButton = (name: string, picture: string, openKey?: string) =>
  menuButton(name, picture, openKey, 88);

/** An amount beside its coin. */
const amount = (name: string, icon: string, itemId: number, x: number): Parts => [
  image({ skin: 'home/img_huobi.png', x: x + 4, y: 8, width: 144, height: 32 }),
  image({ var: icon, skin: `item.d/${itemId}_t.png`, x, y: 6, width: 36, height: 36 }),
  label({
    ...texts.small,
    ...centered,
    var: name,
    color: colors.text,
    overflow: 'shrink',
    x: x + 36,
    y: 8,
    width: 104,
    height: 32,
  }),
];

/**
 * `side` brings the distance from the left or right edge and must not be left out, as the box has
 * no other horizontal place. The label is as large as the picture, so its centred text falls in
 * the middle. With 88 above a bottom of 24 the ball ends at 112, within the bar of 120 at the foot
 * of the screen.
 */
const ball = (name: string, labelName: string, side: object): Parts => [
  box({ var: name, ...side, bottom: 24, width: 88, height: 88, mouseEnabled: false }, [
    image({ skin: 'home/img_qiu.png', width: 88, height: 88 }),
    label({
      ...texts.outlined,
      ...centered,
      var: labelName,
      width: 88,
      height: 88,
    }),
  ]),
];

/** A round button that folds a menu; the mark on it turns. */
const arrow = (name: string, mark: string, place: object): Parts => [
  box({ var: name, width: 72, height: 72, ...place }, [
    image({ skin: 'home/img_qiu.png', x: 8, y: 8, width: 56, height: 56 }),
    image({
      var: mark,
      skin: 'common/img_xiala.png',
      width: 32,
      height: 32,
      anchorX: 0.5,
      anchorY: 0.5,
      centerX: 0,
      centerY: 0,
    }),
  ]),
];

/**
 * Positions count from the corner of `boxTop`, which is 548 by 152. The dark panel takes the upper
 * 84; the row of buttons starts at 80 and ends at 152, the lower edge of the box. The amounts
 * stand 152 apart, at 88, 240 and 392, and the last one ends at 540, inside the panel. The number
 * given to `amount` picks the picture, so 16 shows `item.d/16_t.png`. The head at 8 with a width
 * of 68 leaves 4 on each side within its frame of 76. The name, the caption and the power share
 * the line at y 44.
 */
const figures: Parts = [
  picture('common/img_heidi.png', { width: 548, height: 84 }),
  picture('common/img_neikuang.png', { width: 548, height: 84 }),
  picture('common/img_frame.png', { x: 4, y: 4, width: 76, height: 76 }),
  image({ var: 'imgIcon', skin: 'role.d/male/0.jpg', x: 8, y: 8, width: 68, height: 68 }),
  image({ skin: 'home/img_touxiangkuang.png', x: 4, y: 4, width: 76, height: 76, mouseEnabled: false }),
  amount('lblGold', 'imgTopIcon1', 16, 88),
  amount('lblYuanbao', 'imgTopIcon2', 22, 240),
  amount('lblDiamond', 'imgTopIcon3', 10002, 392),
  label({
    ...texts.text,
    var: 'lblNickname',
    color: colors.brightGold,
    valign: 'middle',
    overflow: 'shrink',
    x: 92,
    y: 44,
    width: 200,
    height: 32,
  }),
  label({ ...texts.text, text: '战力', color: colors.gold, valign: 'middle', x: 308, y: 44, height: 32 }),
  label({
    ...texts.heading,
    var: 'lblCombat',
    color: colors.brightGold,
    valign: 'middle',
    overflow: 'shrink',
    x: 364,
    y: 44,
    width: 176,
    height: 32,
  }),
  hbox({ x: 88, y: 80, height: 72, space: 8, filterVisible: true }, [
    button({
      var: 'btnVip',
      skin: 'home/btn_huiyuan.png',
      openKey: 'vip',
      width: 72,
      height: 72,
      enableAnimating: false,
    }),
    button({
      var: 'btnAchieve',
      skin: 'home/btn_chengjiu.png',
      openKey: 'achieve',
      width: 72,
      height: 72,
      enableAnimating: false,
    }),
    button({
      var: 'btnMilitary',
      skin: 'home/btn_junxian.png',
      openKey: 'military',
      width: 72,
      height: 72,
      guide: homeGuideTarget.btnMilitary,
      enableAnimating: false,
    }),
  ]),
  tickBox({
    var: 'cbx_autoRevive',
    label: '自动复活',
    labelColors: colors.text,
    labelStroke: 3,
    labelStrokeColor: colors.outline,
    x: 320,
    y: 84,
    width: 160,
    visible: false,
  }),
];

/** Features add buttons to them; full rows and columns shrink. */
const menus: Parts = [
  box({ var: 'boxGoalButton', width: 136, height: 384, mouseThrough: true }),
  arrow('btnLeftArrow', 'imgLeftArrow', { left: 10, top: 388 }),
  vbox({ var: 'boxMenuLeft', left: 10, top: 464, width: 72, space: 8, filterVisible: true }, [
    menuButton('btnMonthCard', 'yueka', 'monthCard'),
    menuButton('btnFuncPre', 'gongnengyugao', 'gongnengyugao'),
  ]),
  arrow('btnTopArrow', 'imgTopArrow', { right: 20, top: 240 }),
  hbox({ var: 'boxMenuTop1', right: 10, top: 240, height: 72, space: 4, filterVisible: true }, [
    menuButton('btnLottery', 'shenbing', 'shenbingbaoku'),
    menuButton('btnWelfare', 'fuli', 'signWelfare'),
  ]),
  hbox({ var: 'boxMenuTop2', right: 10, top: 316, height: 72, space: 4, filterVisible: true }, [
    menuButton('btnCitywar', 'gongcheng', 'mineoccupy'),
    menuButton('btnMultiCopy', 'mijing', 'luopan'),
    menuButton('btnCumlative', 'leichong', 'successivePay'),
    menuButton('btnRechargeGift', 'lihe', 'rechargeGift'),
  ]),
  hbox({ var: 'boxMenuTop3', right: 10, top: 392, height: 92, space: 4, filterVisible: true }, [
    embed('TortoiseRaceBtnView', { var: 'btnTortoise' }),
    embed('CorvaskBtnView', { var: 'btnCorvask' }),
  ]),
  vbox({ var: 'boxMenuRight', right: 10, top: 488, width: 72, space: 4, filterVisible: true }, [
    menuButton('btnStore', 'shangcheng'),
    menuButton('btnInfrequentShop', 'xianshi', 'mysteryShop'),
    menuButton('btnRank', 'paihang'),
  ]),
];

/**
 * Heights count from the bottom edge and fit closely: the experience bar ends at 24, `boxMenu`
 * runs from 26 to 114, `boxMenuUpper` from 118 to 206, and the chat backdrop from 206 to 300, with
 * `viewHunt` above it at 304. Raising one row means moving those above. The bar at the foot takes
 * the mouse itself, so a click between its buttons does not fall through. `pbrExp` starts with
 * width 0 and has 380 to grow into. `lblLevel` has a negative x, as it stands to the left of the
 * bar.
 */
const underTheThumb: Parts = [
  embed('TaskNewView', { var: 'viewTask', left: 8, bottom: 292, visible: false }),
  embed('HomeHuntView', { var: 'viewHunt', left: 376, bottom: 304, visible: false }),
  picture('common/img_heidi.png', { right: 12, bottom: 206, width: 356, height: 94, alpha: 0.5 }),
  richList({
    var: 'lstChat',
    cells: ['ChatNewCellView'],
    space: 0,
    vScrollBarSkin: '',
    right: 20,
    bottom: 209,
    width: 340,
    height: 87,
    visible: false,
  }),
  button({
    var: 'btnMail',
    skin: 'home/btn_youjian.png',
    left: 268,
    bottom: 208,
    width: 72,
    height: 72,
    visible: false,
  }),
  // Fights with a way out of their own have its button here.
  hbox({ left: 104, bottom: 208, height: 72, space: 8, filterVisible: true }, [
    button({ var: 'btnReturn', skin: 'home/btn_huicheng.png', width: 72, height: 72 }),
    button({ var: 'btnRandom', skin: 'home/btn_suiji.png', width: 72, height: 72 }),
  ]),

  picture('common/img_dilan.png', { left: 0, right: 0, bottom: 0, height: 120, mouseEnabled: true }),
  box({ left: 12, bottom: 120, width: 72, height: 72, mouseThrough: true }, [
    button({ var: 'btnAddHp', skin: 'home/img_qiu.png', width: 72, height: 72 }),
    image({ var: 'imgAddHp', x: 12, y: 10, width: 48, height: 48, mouseEnabled: false }),
    label({
      ...texts.outlined,
      ...centered,
      var: 'lblAddHp',
      mouseEnabled: false,
      y: 48,
      width: 72,
      height: 24,
    }),
  ]),
  box({ right: 4, bottom: 116, width: 88, height: 88, mouseThrough: true }, [
    // It stands out round the button.
    image({ var: 'imgSkillProgress', skin: 'home/img_lanqiu.png', width: 88, height: 88 }),
    button({ var: 'btnDividedSkill', skin: 'home/btn_fenshen.png', x: 6, y: 6, width: 76, height: 76 }),
    box({ var: 'imgSkillLock', width: 88, height: 88 }, [
      image({ skin: 'home/img_qiu.png', x: 12, y: 12, width: 64, height: 64, mouseEnabled: false }),
      image({ skin: 'home/img_suo.png', x: 26, y: 24, width: 36, height: 36, mouseEnabled: false }),
    ]),
  ]),
  ball('aniHp', 'lblHp', { left: 4 }),
  ball('aniMp', 'lblMp', { right: 4 }),

  hbox({ var: 'boxMenuUpper', centerX: 0, bottom: 118, height: 88, filterVisible: true }, [
    mainButton('btnDailyTask', 'richang', 'meirirenwu'),
    mainButton('btnBossList', 'shouling', 'personalBoss'),
    mainButton('btnResCopy', 'fuben', 'jingyanfuben'),
    mainButton('btnArena', 'jingji', 'jjc'),
    mainButton('btnYouli', 'youli', 'experience'),
    mainButton('btnRing', 'tejie', 'specialRing'),
  ]),
  hbox({ var: 'boxMenu', centerX: 0, bottom: 26, height: 88, filterVisible: true }, [
    mainButton('btnEquip', 'juese', 'equipEnter'),
    mainButton('btnPartner', 'huoban', 'petEnter'),
    mainButton('btnJingLian', 'duanzao', 'jinglian'),
    mainButton('btnHierarchy', 'jingjie', 'jingjie'),
    mainButton('btnGuild', 'hanghui', 'hanghui'),
    mainButton('btnBag', 'beibao'),
  ]),

  box({ centerX: 0, bottom: 4, width: 380, height: 20, mouseEnabled: false }, [
    picture('common/bar_jindu.png', { width: 380, height: 20 }),
    picture('common/bar_jindu$bar.png', { var: 'pbrExp', height: 20, width: 0 }),
    image({
      var: 'spExp',
      skin: 'fight/img_writedian.png',
      anchorX: 0.5,
      anchorY: 0.5,
      y: 10,
      width: 16,
      height: 16,
    }),
    label({
      ...texts.small,
      ...centered,
      var: 'lblExp',
      fontSize: 16,
      color: colors.text,
      width: 380,
      height: 20,
    }),
    label({
      ...texts.small,
      var: 'lblLevel',
      color: colors.brightGold,
      align: 'right',
      valign: 'middle',
      x: -96,
      width: 80,
      height: 20,
    }),
  ]),
];

/**
 * The order is the stacking: the menus lie over `boxBatchHomeSheets`, and `pickUpContainer` over
 * everything else. Both boxes fill the screen, so they must let the mouse through, or they would
 * keep clicks from what lies beneath; the container, being on top, has its own mouse events off as
 * well. `viewPartner` fits under the head, to the left of the row of buttons that starts at x 88.
 * The dialog names `home` among its resources, the folder from which many of the skins above are
 * taken. Spreading `menus` and `underTheThumb` makes their parts direct children, placed against
 * the edges of the dialog.
 */
export default {
  HomeDlg: dialog({ resources: ['home'] }, [
    box({ var: 'boxTop', width: 548, height: 152, mouseThrough: true }, figures),
    embed('PartnerHeadCellView', { var: 'viewPartner', x: 6, y: 88, visible: false }),
    box({ var: 'boxBatchHomeSheets', ...fill, mouseThrough: true }),
    ...menus,
    ...underTheThumb,
    box({ var: 'pickUpContainer', ...fill, mouseEnabled: false, mouseThrough: true }),
  ]),
};
