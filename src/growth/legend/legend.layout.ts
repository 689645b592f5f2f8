/*
 * Describes the page of the legend equipment, its embedded views and its two dialogs as plain
 * data. The page stacks a row of types, the eight pieces, the name, the details and the grow
 * panel. The `var` names are those under which the view classes reach their parts, so a name
 * changed here has to change in the class as well.
 */
import { ani, box, dialog, embed, image, label, list, type Parts, view } from '../../base/layout';
import { centered, fill, pages, picture, popPanel, section, smallButton, texts } from '../../base/theme';

/**
 * Edge of a piece. Its frame of 88 sits 4 in from each side, the icon of 72 another 8.
 */
const item = 96;
/**
 * Edge of a type button. Three of them and two gaps of 16 make up the width of `lstType`: 3 * 86 +
 * 32 = 290.
 */
const typeSize = 86;
/**
 * Holds two rows of four pieces. Index 5 lies in column 1 of row 1, at x = 48 + 160 = 208 and y =
 * 8 + 108 = 116, and ends at 212 of 224.
 */
const setSize = { width: 672, height: 224 };
/**
 * At 30 a line, three lines from y = 8 end at 98, before the skill row at 112. A fourth would run
 * into it.
 */
const detailsHeight = 232;
/**
 * Both dialogs count from this width, but the upgrade dialog also has fixed numbers that rest on
 * 600: its icon is centred by x = (600 - 96) / 2 = 252.
 */
const popWidth = 600;

/**
 * Heading, panel and property lines of one block. `name` becomes the `var` of the lines and has to
 * be a field of the dialog. For y = 104 the panel runs from 160 to 304, so the next block can
 * start at 320.
 */
const total = (title: string, name: string, y: number): Parts => [
  section(title, { x: 60, y, width: popWidth - 120 }),
  picture('common/img_neikuang.png', { x: 32, y: y + 56, width: popWidth - 64, height: 144 }),
  embed('PropLines', { var: name, x: 64, y: y + 64, width: popWidth - 96, columns: 2 }),
];

/**
 * The keys are the class names listed in `views`. `aniSuccess` starts hidden and stopped, so code
 * has to show and play it.
 */
export default {
  LegendEquipView: view({ ...pages.doubleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    smallButton({ var: 'btnProps', label: '属性', right: 24, top: 8 }),
    list({
      var: 'lstType',
      cell: {
        width: typeSize,
        height: typeSize,
        parts: [
          image({ var: 'imgType', width: typeSize, height: typeSize }),
          picture('common/img_xuanzhong.png', { var: 'imgSelect', width: typeSize, height: typeSize }),
        ],
      },
      selectEnable: true,
      on: ['render', 'select'],
      repeatY: 1,
      spaceX: 16,
      hScrollBarSkin: '',
      centerX: 0,
      top: 96,
      width: 3 * typeSize + 32,
      height: typeSize,
    }),
    embed('LegendEquipSetView', { var: 'viewSet', centerX: 0, top: 200 }),
    label({ var: 'lblEquipName', ...texts.title, ...centered, left: 24, right: 24, top: 440, height: 48 }),
    embed('LegendEquipPropView', { var: 'viewProps', centerX: 0, top: 496 }),
    embed('GrowPanel', { var: 'viewGrow', x: 24, bottom: 8 }),
    ani({
      var: 'aniSuccess',
      skin: 'ani.d/effect/qhcg.json',
      autoPlay: false,
      visible: false,
      centerX: 0,
      top: 312,
      mouseEnabled: false,
    }),
  ]),

  LegendEquipSetView: view(setSize, [
    picture('common/img_neikuang.png', fill),
    box(
      { var: 'boxItem', ...fill },
      Array.from({ length: 8 }, (_, index) =>
        embed('LegendEquipItemView', { x: 48 + 160 * (index % 4), y: 8 + 108 * Math.floor(index / 4) }),
      ),
    ),
  ]),

  LegendEquipItemView: view({ width: item, height: item, mouseEnabled: true }, [
    image({ var: 'imgQulity', x: 4, y: 4, width: 88, height: 88 }),
    image({ var: 'imgIcon', x: 12, y: 12, width: 72, height: 72 }),
    label({ var: 'lblGrade', ...texts.outlined, align: 'right', x: 12, y: 62, width: 72, height: 26 }),
    picture('common/img_xuanzhong.png', { var: 'imgSelect', width: item, height: item, visible: false }),
  ]),

  LegendEquipPropView: view({ width: 672, height: detailsHeight }, [
    picture('common/img_neikuang.png', fill),
    embed('PropLines', { var: 'viewProps', x: 24, y: 8, width: 632, columns: 2, lineHeight: 30 }),
    embed('SkillRow', { var: 'viewSkill', x: 24, y: 112, width: 624 }),
  ]),

  LegendEquipUpgradeDlg: dialog({ width: popWidth, height: 640 }, [
    popPanel({ width: popWidth, title: '套装升级', close: false }),
    image({ var: 'imgType', x: 252, y: 104, width: 96, height: 96 }),
    label({
      var: 'lblBefore',
      ...texts.heading,
      align: 'right',
      valign: 'middle',
      x: 80,
      y: 132,
      width: 144,
      height: 40,
    }),
    label({ var: 'lblAfter', ...texts.value, valign: 'middle', x: 376, y: 132, width: 144, height: 40 }),
    label({ var: 'lblLvl', ...texts.heading, ...centered, y: 216, width: popWidth, height: 40 }),
    picture('common/img_neikuang.png', { x: 32, y: 264, width: popWidth - 64, height: 144 }),
    embed('PropLines', { var: 'lstSprcial', x: 64, y: 272, width: popWidth - 96, columns: 2 }),
    embed('SkillRow', { var: 'viewSkill', x: 48, y: 432, width: 504 }),
    label({ ...texts.small, ...centered, text: '点击空白处关闭', y: 584, width: popWidth, height: 32 }),
  ]),

  LegendPropDlg: dialog({ width: popWidth, height: 592 }, [
    popPanel({ width: popWidth, title: '身法属性' }),
    total('强化属性', 'viewPieces', 104),
    total('套装属性', 'viewSet', 320),
    label({ var: 'lblName', ...texts.heading, ...centered, y: 528, width: popWidth, height: 40 }),
  ]),
};
