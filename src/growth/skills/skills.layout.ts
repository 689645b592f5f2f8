/*
 * Describes the skill list, its cells and the detail dialog as plain data, keyed by class name.
 * Each `var` matches a field that the class declares, and the list names its cell class by string,
 * so renaming a class or field means changing it here too.
 */
import { box, button, dialog, embed, html, image, label, list, view } from '../../base/layout';
import { centered, fill, pages, picture, popPanel, texts } from '../../base/theme';

/**
 * Two of these and the gap of 8 make 672, the width of the list.
 */
const cell = { width: 332, height: 152 };
/**
 * Leaves 40 on both sides of the 576 that the texts take.
 */
const details = { width: 656, height: 760 };

/**
 * `lblRing` has no x because `SkillCellView` places it behind the level. `imgMask` and `imgLock`
 * follow the icon in order to cover it. In the dialog `htmlUnmet` lies over the costs of
 * `viewGrow`: it ends at 616, just above the button at 624, and takes no taps.
 */
export default {
  RoleSkillView: view({ ...pages.doubleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    list({
      var: 'lstSkills',
      cell: 'SkillCellView',
      repeatX: 2,
      spaceX: 8,
      spaceY: 8,
      vScrollBarSkin: '',
      x: 24,
      width: 672,
      top: 96,
      bottom: 16,
    }),
  ]),

  SkillCellView: view(cell, [
    picture('common/img_neikuang.png', { ...fill }),
    button({ var: 'btnOpen', ...cell, on: 'click' }),
    picture('common/img_frame.png', { x: 12, y: 12 }),
    image({ var: 'imgIcon', x: 16, y: 16, width: 80, height: 80 }),
    image({ var: 'imgName', x: 108, y: 8, width: 200, height: 60 }),
    label({ var: 'lblLevel', ...texts.small, x: 116, y: 72 }),
    label({ var: 'lblRing', ...texts.small, color: '#6fd0a0', y: 72 }),
    label({ var: 'lblText', ...texts.small, overflow: 'ellipsis', x: 16, y: 112, width: 300 }),
    picture('common/img_heidi.png', { var: 'imgMask', x: 12, y: 12, width: 88, height: 88, alpha: 0.7 }),
    picture('common/img_suo.png', { var: 'imgLock', x: 32, y: 32 }),
  ]),

  RoleSkillDataDlg: dialog(details, [
    popPanel({ width: details.width, title: '技能详情' }),
    embed('SkillRow', { var: 'viewSkill', x: 40, y: 112, width: 576 }),
    label({ var: 'lblLevel', ...texts.heading, x: 40, y: 264 }),
    label({ var: 'lblCooldown', ...texts.text, x: 336, y: 264 }),
    label({ var: 'lblProps', ...texts.value, wordWrap: true, x: 40, y: 312, width: 576, height: 96 }),
    box({ var: 'boxTerms', x: 128, y: 416, width: 400, height: 48 }, [
      picture('common/img_xiaobiaoti.png', { width: 400 }),
      label({ var: 'lblTerms', ...texts.heading, ...centered, width: 400, height: 48 }),
    ]),
    embed('GrowPanel', { var: 'viewGrow', x: 24, y: 488, width: 608 }),
    html({
      var: 'htmlUnmet',
      textStyle: { fontSize: 24, color: '#bcbcbc', leading: 2, align: 'center', valign: 'middle' },
      mouseEnabled: false,
      x: 40,
      y: 488,
      width: 576,
      height: 128,
    }),
  ]),
};
