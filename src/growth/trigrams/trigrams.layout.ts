/*
 * Builds the layouts of the trigrams: the main view, its dialogs and the cells of their lists. The
 * keys of the export are the class names gathered in `views`, and a `var` is the field under which
 * a class finds that part, so a rename has to be made on both sides. `around` computes eight
 * points on a circle, which serve the ring of pictures as well as the places to be clicked. Names
 * such as `viewDiagram3` are put together from the part number, and `DiagramView` builds them in
 * the same way.
 */
import {
  ani,
  box,
  dialog,
  embed,
  image,
  label,
  list,
  type Part,
  type Parts,
  type Props,
  view,
} from '../../base/layout';
import {
  centered,
  fill,
  framedList,
  pages,
  picture,
  popPanel,
  primaryButton,
  section,
  smallButton,
  texts,
} from '../../base/theme';
import { tapToClose } from '../shared/layoutParts';

/**
 * The order matters: `DiagramView` reaches the pictures in `boxDiagrams` by index, taking index 0
 * for part 1.
 */
const parts = [1, 2, 3, 4, 5, 6, 7, 8];
/**
 * Size of one place. `around` yields middles, so half of this is taken off to get the top left
 * corner.
 */
const place = { width: 112, height: 136 };
/**
 * Side of the square that holds the places. Their circle has the radius (640 - 136) / 2 = 252
 * about the middle 320, so part 1 is centred at 320, 68 and reaches from y 0 to 136, just touching
 * the top edge. Steps of 45 degrees run clockwise: part 3 is centred at 572, 320.
 */
const disc = 640;
/**
 * Also fits the row in the atlas: with a step of 76 the eighth picture starts at 534 and ends at
 * 606, within a box of 608.
 */
const iconSize = 72;
/**
 * Shared by the bag, the property totals and the activation dialog; the frames and lines in
 * `total` derive their widths from it.
 */
const popWidth = 640;

/** Around a middle, the first on top. */
const around = (middle: number, radius: number): { part: number; x: number; y: number }[] =>
  parts.map((part, index) => ({
    part,
    x: Math.round(middle + radius * Math.sin((index * Math.PI) / 4)),
    y: Math.round(middle - radius * Math.cos((index * Math.PI) / 4)),
  }));

/** Pictures of all pieces in a ring. */
const ring = (width: number, radius: number, props: Props): Part =>
  box(
    { var: 'boxDiagrams', width, height: width, mouseEnabled: false, ...props },
    around(width / 2, radius).map(({ x, y }) =>
      image({ x, y, width: iconSize, height: iconSize, anchorX: 0.5, anchorY: 0.5 }),
    ),
  );

/**
 * An animation that stands still until code plays it, as `DiagramView` does with `playOnce`. It
 * takes no mouse events, because `aniSuccess` lies over the places and would keep clicks from
 * them.
 */
const clip = (name: string, skin: string): Part =>
  ani({ var: name, skin, autoPlay: false, centerX: 0, centerY: 0, mouseEnabled: false });

/**
 * A title, a frame and the lines inside it. `rows` sets the height of the frame alone; `PropLines`
 * is not told of it. With y 104 and 4 rows the frame runs from 160 to 304, and the next block
 * starts at 320, so a change of rows means moving the blocks below.
 */
const total = (title: string, name: string, y: number, rows: number): Parts => [
  section(title, { x: 80, y, width: popWidth - 160 }),
  picture('common/img_neikuang.png', { x: 40, y: y + 56, width: popWidth - 80, height: 32 * rows + 16 }),
  embed('PropLines', { var: name, x: 80, y: y + 64, width: popWidth - 120, columns: 2 }),
];

/**
 * Later children lie over earlier ones. In `DiagramPartView` the sign of the part and the level
 * share the strip at y 98, which works because `setData` shows the sign at level 0 and the text
 * above it. The label of `btnFunc` is just a first value that `showPrice` replaces.
 */
export default {
  DiagramView: view({ ...pages.doubleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    box({ centerX: 0, centerY: -68, width: 720, height: disc, mouseThrough: true }, [
      box({ centerX: 0, width: disc, height: disc, mouseThrough: true }, [
        ani({
          var: 'aniBo',
          skin: 'ani.d/bagua/bo.json',
          autoStop: true,
          visible: false,
          centerX: 0,
          centerY: 0,
          mouseEnabled: false,
        }),
        ring(320, 112, { centerX: 0, centerY: 0 }),
        clip('aniXian', 'ani.d/bagua/xian.json'),
        around(disc / 2, (disc - place.height) / 2).map(({ part, x, y }) =>
          embed('DiagramPartView', {
            var: `viewDiagram${part}`,
            on: ['click'],
            x: x - place.width / 2,
            y: y - place.height / 2,
          }),
        ),
        clip('aniSuccess', 'ani.d/effect/qhcg.json'),
      ]),
      smallButton({ var: 'btnProp', label: '属性', x: 16 }),
      smallButton({ var: 'btnAtlas', label: '图鉴', right: 16 }),
      smallButton({ var: 'btnBag', label: '背包', right: 16, bottom: 0 }),
    ]),
    list({
      var: 'lstCost',
      cell: 'NormalCostItem',
      repeatY: 1,
      spaceX: 8,
      hScrollBarSkin: '',
      centerX: 0,
      bottom: 96,
      height: 128,
    }),
    primaryButton({ var: 'btnFunc', label: '强化', centerX: 0, bottom: 8 }),
  ]),

  DiagramPartView: view(place, [
    picture('common/img_frame.png', { x: 12, y: 4 }),
    embed('BaseIcon', { var: 'viewIcon', x: 8, showItemInfo: false, mouseEnabled: false }),
    picture('common/img_xuanzhong.png', { var: 'imgSelect', x: 8, width: 96, height: 96, visible: false }),
    image({ var: 'imgPart', x: 38, y: 98, width: 36, height: 36 }),
    label({ var: 'lblLevel', ...texts.value, ...centered, y: 98, width: place.width, height: 36 }),
  ]),

  DiagramItemView: view({ width: 96, height: 96 }, [
    embed('ItemIcon', { var: 'viewIcon', showItemInfo: false, mouseEnabled: false }),
    box({ var: 'boxNotUse', x: 4, y: 36, width: 88, height: 28, mouseThrough: true, visible: false }, [
      picture('common/img_heidi.png', fill),
      label({ ...texts.warning, ...centered, fontSize: 20, text: '不可用', width: 88, height: 28 }),
    ]),
  ]),

  DiagramBagDlg: dialog({ width: popWidth, height: 720 }, [
    popPanel({ width: popWidth, title: '八卦背包' }),
    framedList({
      var: 'lstPieces',
      cell: 'DiagramItemView',
      on: ['render', 'cellClick'],
      empty: '暂无八卦',
      spaceX: 8,
      spaceY: 8,
      x: 36,
      y: 104,
      width: 568,
      height: 464,
    }),
    label({
      ...texts.small,
      ...centered,
      text: '（一键分解只分解等级低于身上的八卦）',
      y: 572,
      width: popWidth,
      height: 32,
    }),
    primaryButton({ var: 'btnSmelt', label: '一键分解', centerX: 0, bottom: 24 }),
  ]),

  /** As high as its block. */
  DiagramTipsDlg: view({}, [embed('TipsBlock', { var: 'viewTips' })]),

  DiagramPropDlg: dialog({ width: popWidth, height: 696 }, [
    popPanel({ width: popWidth, title: '八卦属性' }),
    total('当前八卦穿戴属性', 'viewWorn', 104, 4),
    total('激活整套累加属性', 'viewSets', 320, 3),
    total('八卦牌强化属性', 'viewSlots', 496, 3),
  ]),

  DiagramActivePropDlg: dialog({ width: popWidth, height: 720 }, [
    popPanel({ width: popWidth, title: '激活成功', close: false }),
    box({ centerX: 0, y: 104, width: 368, height: 368 }, [
      clip('aniActive', 'ani.d/bagua/jihuo.json'),
      ring(368, 144, {}),
    ]),
    embed('PropLines', { var: 'viewProps', x: 200, y: 496, width: 320 }),
    tapToClose({ bottom: 24, width: popWidth }),
  ]),

  DiagramAtlasDlg: dialog({ width: 704, height: 1040 }, [
    popPanel({ width: 704, title: '八卦图鉴' }),
    framedList({
      var: 'lstAtlas',
      cell: 'DiagramAtlasPartView',
      x: 32,
      y: 104,
      width: 640,
      height: 904,
    }),
  ]),

  DiagramAtlasPartView: view({ width: 624, height: 192 }, [
    picture('common/img_neikuang.png', { var: 'imgBg', ...fill }),
    image({ var: 'imgName', x: 16, y: 12, height: 36 }),
    label({
      var: 'lblActive',
      ...texts.value,
      align: 'right',
      text: '已激活',
      right: 16,
      y: 16,
      width: 120,
      visible: false,
    }),
    box(
      { var: 'boxDiagrams', x: 8, y: 56, width: 608, height: iconSize },
      parts.map((_, index) => image({ x: 2 + 76 * index, width: iconSize, height: iconSize })),
    ),
    embed('PropLines', {
      var: 'viewProps',
      x: 16,
      y: 144,
      width: 592,
      columns: 3,
      nameColor: '#ffbf00',
      valueColor: '#18ff00',
    }),
  ]),
};
