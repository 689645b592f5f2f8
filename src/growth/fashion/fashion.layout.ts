import { ani, box, embed, image, label, list, type Part, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  pages,
  picture,
  primaryButton,
  secondaryButton,
  smallButton,
  texts,
  tickBox,
} from '../../base/theme';

const cell = 124;
const icon = 88;
/** From one part to the one below it. */
const partPitch = 112;
const partsWidth = 672;

const fashionList = (top: number): Part =>
  list({
    var: 'lstFashions',
    cell: 'FashionCellView',
    selectEnable: true,
    on: 'select',
    repeatY: 1,
    spaceX: 8,
    hScrollBarSkin: '',
    centerX: 0,
    width: 5 * cell + 4 * 8,
    top,
    height: cell,
  });

/** Costs, the ways to wear it and to raise it. */
const actions: Part[] = [
  embed('CostRow', { var: 'viewCosts', centerX: 0, width: 288, bottom: 96, height: 128 }),
  label({ var: 'lblOr', ...texts.small, text: '或', centerX: 0, bottom: 168, visible: false }),
  tickBox({ var: 'checkHeadBar', label: '显示幻化', x: 24, bottom: 120, width: 184 }),
  secondaryButton({ var: 'btnWear', label: '穿戴', centerX: -119, bottom: 8 }),
  primaryButton({ var: 'btnGrow', label: '激活', centerX: 119, bottom: 8 }),
  ani({ var: 'aniGrown', autoPlay: false, centerX: 0, bottom: 480, mouseEnabled: false }),
];

const partIcon = (number: number): Part[] => {
  const x = number > 4 ? partsWidth - icon - 16 : 16;
  const y = ((number - 1) % 4) * partPitch;
  return [
    embed('BaseIcon', { var: `icon${number}`, x, y }),
    label({
      var: `lbl${number}`,
      ...texts.outlined,
      align: 'right',
      x,
      y: y + icon - 30,
      width: icon - 8,
      height: 24,
      mouseEnabled: false,
    }),
  ];
};

export default {
  FashionView: view({ ...pages.doubleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    smallButton({ var: 'btnDetails', label: '总属性', right: 24, top: 8 }),
    fashionList(96),
    image({ var: 'imgName', centerX: 0, top: 232 }),
    embed('WgtAvatarView', { var: 'viewAvatar', x: 240, top: 400, figureScale: 2, mouseEnabled: false }),
    embed('FashionPartsView', { var: 'partsView', x: 24, top: 304 }),
    ...actions,
    box({ var: 'boxSkill', right: 32, bottom: 112, width: 96, height: 112, on: 'click' }, [
      picture('common/img_frame.png', { x: 4 }),
      image({ var: 'imgSkill', x: 8, y: 4, width: 80, height: 80 }),
      label({
        ...texts.small,
        ...centered,
        text: '时装技能',
        overflow: 'shrink',
        y: 88,
        width: 96,
        height: 24,
      }),
    ]),
  ]),

  FashionPartnerView: view({ ...pages.singleSize, ...fill }, [
    fashionList(8),
    label({ var: 'lblName', ...texts.title, ...centered, centerX: 0, top: 144, width: 400, height: 48 }),
    embed('WgtAvatarView', { var: 'viewAvatar', x: 240, top: 304, figureScale: 2, mouseEnabled: false }),
    box({ x: 24, width: partsWidth, bottom: 240, height: 144 }, [
      picture('common/img_neikuang.png', { ...fill }),
      embed('PropLines', { var: 'viewProps', x: 48, y: 8, width: 576, columns: 2 }),
    ]),
    ...actions,
  ]),

  FashionCellView: view({ width: cell, height: cell }, [
    picture('common/img_neikuang.png', { ...fill }),
    image({ skin: 'border/border_0.png', x: 18, y: 18, width: icon, height: icon }),
    ani({
      var: 'aniShine',
      skin: 'ani.d/shizhuang/shizhuang.json',
      centerX: 0,
      centerY: 0,
      mouseEnabled: false,
      visible: false,
    }),
    image({ var: 'imgIcon', x: 22, y: 22, width: 80, height: 80 }),
    picture('common/img_xuanzhong.png', { var: 'imgSelect', ...fill, visible: false }),
    label({ var: 'imgOn', ...texts.outlined, color: colors.jade, text: '已穿', x: 8, y: 4, visible: false }),
  ]),

  FashionPartsView: view({ width: partsWidth, height: 4 * partPitch, mouseThrough: true } as object, [
    picture('common/img_xuanzhong.png', { var: 'imgSelect', width: 110, height: 110, mouseEnabled: false }),
    box({ var: 'boxItems', ...fill, mouseThrough: true }, [1, 2, 3, 4, 5, 6, 7, 8].map(partIcon)),
  ]),
};
