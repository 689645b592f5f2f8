/*
 * Describes the pets' page, dialog and cells as data, under the names of their view classes. Each
 * var matches a field that the class declares, and lists name their cells by class name, so
 * renaming either side means renaming the other. Positions and visibility here are starting
 * values, which the classes change as data arrives: btnEquip begins hidden until showPet has its
 * rows.
 */
import { ani, box, dialog, embed, image, label, richList, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  pages,
  picture,
  popPanel,
  secondaryButton,
  section,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Four cells in a row with their gaps take 4 * 158 + 3 * 8 = 656 of the 672 that the list is wide.
 */
const cell = { width: 158, height: 200 };
/**
 * The list of bonuses starts at 168 and is 800 - 200 = 600 high, so it ends 32 above the lower
 * edge; on the right 320 + 344 = 664 leaves 32 as well.
 */
const details = { width: 696, height: 800 };
/**
 * The width also serves the list and its heading. The height is only the first one, as
 * PetTotalStarCellView sets 80, 110 or 130 by its lines.
 */
const bonus = { width: 344, height: 110 };
/**
 * Shared by the three PropLines, so that properties look alike on the page, in the dialog and in
 * the bonus cells.
 */
const propColors = { nameColor: '#bda57b', valueColor: '#ffe062' } as const;

/**
 * In the bonus cell lblReach and viewProps stand at the same place, which works because the label
 * is visible only while there are no lines.
 */
export default {
  PetView: view({ ...pages.doubleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    smallButton({ var: 'btnDetails', label: '总属性', right: 24, top: 8 }),
    framedList({
      var: 'lstPets',
      cell: 'PetCellView',
      selectEnable: true,
      on: 'select',
      repeatX: 4,
      spaceX: 8,
      x: 24,
      width: 672,
      top: 96,
      bottom: 424,
    }),
    box({ x: 24, width: 672, bottom: 240, height: 176 }, [
      picture('common/img_neikuang.png', { ...fill }),
      embed('PropLines', { var: 'viewProps', ...propColors, x: 48, y: 8, width: 576 }),
    ]),
    embed('GrowPanel', { var: 'viewGrow', x: 24, bottom: 8 }),
    secondaryButton({ var: 'btnEquip', label: '出战', centerX: 119, bottom: 16, visible: false }),
    ani({ var: 'aniGrown', autoPlay: false, centerX: 0, bottom: 480, mouseEnabled: false }),
  ]),

  PetCellView: view(cell, [
    picture('common/img_neikuang.png', { ...fill }),
    picture('common/img_xuanzhong.png', { var: 'imgSelect', ...fill, visible: false }),
    box({ var: 'boxPet', ...fill }, [
      image({ var: 'imgPet', x: 19, y: 8, width: 120, height: 120 }),
      label({
        var: 'lblName',
        ...texts.text,
        ...centered,
        overflow: 'shrink',
        y: 128,
        width: 158,
        height: 32,
      }),
      label({ var: 'lblStar', ...texts.small, ...centered, y: 160, width: 158, height: 32 }),
    ]),
    label({
      var: 'lblEquipped',
      ...texts.outlined,
      color: colors.jade,
      text: '出战',
      x: 8,
      y: 8,
      visible: false,
    }),
  ]),

  PetPropertiesDlg: dialog(details, [
    popPanel({ width: details.width, title: '宠物属性' }),
    section('宠物加成', { x: 32, y: 104, width: 264 }),
    embed('PropLines', { var: 'viewProps', ...propColors, x: 40, y: 168, width: 256 }),
    label({
      var: 'lblNone',
      ...texts.small,
      ...centered,
      text: '尚未激活宠物',
      x: 32,
      y: 168,
      width: 264,
      height: 40,
      visible: false,
    }),
    section('总星级加成', { x: 320, y: 104, width: bonus.width }),
    richList({
      var: 'lstBonuses',
      cells: ['PetTotalStarCellView'],
      vScrollBarSkin: '',
      x: 320,
      y: 168,
      width: bonus.width,
      height: details.height - 200,
    }),
  ]),

  PetTotalStarCellView: view(bonus, [
    box({ var: 'boxContent', ...fill }, [
      picture('common/img_neikuang.png', { ...fill }),
      label({ var: 'lblStars', ...texts.heading, x: 16, y: 8, width: 200, height: 32 }),
      label({ var: 'lblReach', ...texts.small, text: '宠物自动拾取周围掉落', x: 16, y: 42 }),
      embed('PropLines', {
        var: 'viewProps',
        ...propColors,
        x: 16,
        y: 42,
        width: 312,
        columns: 2,
        lineHeight: 26,
        fontSize: 18,
      }),
    ]),
    label({ var: 'lblInactive', ...texts.small, text: '未激活', align: 'right', right: 16, y: 8, width: 96 }),
  ]),
};
