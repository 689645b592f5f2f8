/*
 * Describes the achievement screen and one row of its list as plain data. The var names are the
 * fields that AchieveView and AchieveCellView declare, so both sides have to be renamed together.
 * In the header, btnUpLv and lblTop take the same corner, and the view shows one of them according
 * to the level. The header box ends at 216 and the list begins at 232, which leaves a gap of 16.
 */
import { box, embed, label, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  iconRow,
  pages,
  picture,
  primaryButton,
  progress,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * The first line of a row uses this width up: the description runs from 16 to 392, the caption
 * from 400 to 560 and the points from 568 to 640, with a margin of 16 left.
 */
const cell = { width: 656, height: 152 };
const iconScale = 0.75;

export default {
  AchieveView: view({ ...pages.singleSize, ...fill }, [
    box({ x: 24, width: 672, top: 8, height: 208 }, [
      picture('common/img_neikuang.png', { ...fill }),
      embed('CommonCombatView', { var: 'viewCombat', centerX: 0, y: 8 }),
      smallButton({ var: 'btnDetails', label: '总属性', right: 16, y: 16 }),
      label({ var: 'lblLevel', ...texts.heading, x: 24, y: 104 }),
      progress({ var: 'barPoints', x: 24, y: 152, width: 384 }),
      label({ var: 'lblPoints', ...texts.outlined, ...centered, x: 24, y: 148, width: 384, height: 32 }),
      primaryButton({ var: 'btnUpLv', label: '升级', right: 16, y: 116 }),
      label({
        var: 'lblTop',
        ...texts.heading,
        ...centered,
        text: '已满级',
        right: 16,
        y: 116,
        width: 200,
        height: 72,
        visible: false,
      }),
    ]),
    framedList({
      var: 'lstAchieve',
      cell: 'AchieveCellView',
      on: 'cellChildClick',
      empty: '全部成就已达成',
      x: 24,
      width: 672,
      top: 232,
      bottom: 16,
    }),
  ]),

  AchieveCellView: view(cell, [
    picture('common/img_neikuang.png', { ...fill }),
    label({
      var: 'lblDesc',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 16,
      y: 8,
      width: 376,
      height: 32,
    }),
    label({
      ...texts.small,
      text: '成就点',
      align: 'right',
      valign: 'middle',
      x: 400,
      y: 8,
      width: 160,
      height: 32,
    }),
    label({
      var: 'lblPoints',
      ...texts.small,
      color: colors.jade,
      valign: 'middle',
      x: 568,
      y: 8,
      width: 72,
      height: 32,
    }),
    progress({ var: 'barProgress', x: 16, y: 44, width: 376 }),
    label({ var: 'lblProgress', ...texts.outlined, ...centered, x: 16, y: 40, width: 376, height: 32 }),
    iconRow({ x: 12, y: 74, scale: iconScale, width: 380 }),
    smallButton({ var: 'btnLink', right: 16, y: 56, visible: false }),
  ]),
};
