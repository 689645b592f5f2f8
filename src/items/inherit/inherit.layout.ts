/*
 * Describes the children of the views and dialogs for heirlooms as plain data, keyed by the name
 * of the class that uses them. The var names are those the classes declare as fields, so a change
 * on one side needs the same change on the other. Small helpers build what recurs: places around
 * the figure, a piece with its name, a block of suit text. Later children lie above earlier ones,
 * which is why marks come last and let taps through.
 */
import {
  ani,
  box,
  dialog,
  embed,
  html,
  image,
  label,
  list,
  type Part,
  type Parts,
  view,
} from '../../base/layout';
import {
  centered,
  fill,
  goldButton,
  pages,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Side of a place. The marks and the columns at the right edge reckon with it as well.
 */
const slot = 96;
const width = 672;
const bodyHeight = 480;
const popWidth = 640;

interface Place {
  x: number;
  y: number;
}
/** Around the figure, from the top of the left side to the foot of the right one. */
const beside = (parts: readonly number[], pitch: number): Parts => {
  // Half of the parts go to each side, so their number has to be even.
  const rows = parts.length / 2;
  // Centres the column: four rows at a pitch of 120 take 3 * 120 + 96 = 456 of 480 and start at
  // 12, while a single row starts at 192.
  const top = (bodyHeight - (rows - 1) * pitch - slot) / 2;
  // Of eight parts, index 5 stands on the right at x 576 in the second row, at y 12 + 120 = 132.
  // The name carries the part number that InheritSlots reads back, and with showTips off the taps
  // reach the place instead of its picture.
  return parts.map((part, index) =>
    embed('InheritItemView', {
      name: String(part),
      showTips: false,
      x: index < rows ? 0 : width - slot,
      y: top + (index % rows) * pitch,
    }),
  );
};
/**
 * The mark has the same parent as boxSlots, which sits at the origin, so it can take over the x
 * and y of a place unchanged. It ignores the mouse, or it would catch taps meant for the place
 * beneath.
 */
const slots = (parts: readonly number[]): Parts => [
  box({ var: 'boxSlots', width, height: bodyHeight, mouseThrough: true }, beside(parts, 120)),
  picture('common/img_xuanzhong.png', { var: 'imgSelect', width: slot, height: slot, mouseEnabled: false }),
];

/**
 * Columns are 216 wide and start 228 apart, so the third ends at 456 + 216 = 672, the full width.
 */
const suit = (name: string, caption: string, x: number): Parts => [
  label({ ...texts.small, ...centered, text: caption, x, y: 8, width: 216, height: 28 }),
  label({ var: name, ...texts.value, ...centered, x, y: 36, width: 216, height: 32 }),
];

/**
 * The name is 144 wide and begins 24 to the left, which centres it under a place of 96; it starts
 * 2 below the place.
 */
const piece = (icon: string, name: string, { x, y }: Place, tips = true): Parts => [
  embed('InheritItemView', { var: icon, showTips: tips, x, y }),
  label({
    var: name,
    ...texts.small,
    ...centered,
    overflow: 'shrink',
    x: x - 24,
    y: y + 98,
    width: 144,
    height: 28,
  }),
];

/**
 * The number ends up in the var names, so stage(1) and stage(2) give the two sets of fields that
 * InheritSuitPropDlg declares. The skill text ends at 136 + 64 = 200, within the 208 of its box.
 */
const stage = (n: number): Parts => [
  html({ var: `hlblTitle${n}`, x: 48, y: 8, width: popWidth - 96, height: 32 }),
  embed('PropLines', { var: `viewProps${n}`, x: 48, y: 56, width: popWidth - 96 }),
  label({
    var: `lblSkill${n}`,
    ...texts.small,
    wordWrap: true,
    leading: 4,
    x: 48,
    y: 136,
    width: popWidth - 96,
    height: 64,
  }),
];

/**
 * Five to a row: index 7 lies at x 272, y 136. The fifth place ends at 544 + 96 = 640, the width
 * of the box.
 */
const exchangePlace = (index: number): Place => ({ x: (index % 5) * 136, y: Math.floor(index / 5) * 136 });
/**
 * Places and names are both built from these indexes, so child n of one box belongs to child n of
 * the other, as InheritActiveView expects.
 */
const tenth = Array.from({ length: 10 }, (_, index) => index);
/**
 * Size of a cell in the list for taking apart. The frame around the list is 16 wider, for the
 * margin of 8 on either side.
 */
const row = { width: 656, height: 120 };

const arrow = (x: number): Part => image({ skin: 'wgt/img_jiantouyou.png', x, y: 32, width: 40, height: 40 });

export default {
  InheritItemView: view({ width: slot, height: slot }, [
    image({ var: 'imgBg', on: 'click', x: 4, y: 4, width: 88, height: 88 }),
    image({ var: 'imgIcon', x: 12, y: 12, width: 72, height: 72, mouseEnabled: false }),
  ]),
  InheritWeaponView: view({ width, height: bodyHeight, mouseThrough: true }, slots([1, 2])),
  InheritEquipView: view({ width, height: bodyHeight, mouseThrough: true }, slots([3, 4, 5, 6, 7, 8, 9, 10])),

  InheritView: view({ ...pages.doubleSize, ...fill }, [
    box({ centerX: 0, width, top: 0, height: 72 }, [
      suit('lblWeapon', '传世兵甲套', 0),
      suit('lblEquip1', '传世装备套', 228),
      suit('lblEquip2', '传世首饰套', 456),
    ]),
    box({ centerX: 0, centerY: -120, width, height: bodyHeight, mouseThrough: true }, [
      embed('WgtAvatarView', {
        var: 'viewAvatar',
        x: 216,
        y: 144,
        figureScale: 2.2,
        mouseEnabled: false,
      }),
      embed('InheritWeaponView', { var: 'viewWeapon' }),
      embed('InheritEquipView', { var: 'viewEquip', visible: false }),
    ]),
    box({ centerX: 0, width, height: 80, bottom: 272 }, [
      secondaryButton({ var: 'btnWeapon', label: '兵甲', width: 160 }),
      secondaryButton({ var: 'btnEquip', label: '装备', width: 160, x: 168 }),
      secondaryButton({ var: 'btnPreView', label: '预览', width: 160, x: 344 }),
      secondaryButton({ var: 'btnSuitView', label: '套装', width: 160, x: 512 }),
    ]),
    box({ centerX: 0, width, height: 152, bottom: 108 }, [
      picture('common/img_neikuang.png', fill),
      box({ var: 'boxSingle', ...fill }, piece('viewPiece', 'lblPiece', { x: (width - slot) / 2, y: 12 })),
      box({ var: 'boxLevelUp', ...fill, visible: false }, [
        piece('viewNow', 'lblNow', { x: 64, y: 12 }),
        label({ ...texts.title, ...centered, text: '+', x: 160, y: 12, width: 128, height: slot }),
        piece('viewMaterial', 'lblMaterial', { x: 288, y: 12 }),
        label({ var: 'lblCount', ...texts.text, ...centered, x: 384, y: 80, width: 120, height: 28 }),
        arrow(424),
        piece('viewNext', 'lblNext', { x: 512, y: 12 }),
      ]),
      ani({
        var: 'aniLevelUp',
        autoPlay: false,
        visible: false,
        centerX: 0,
        centerY: 0,
        mouseEnabled: false,
      }),
    ]),
    box({ centerX: 0, width, height: 80, bottom: 16 }, [
      secondaryButton({ var: 'btnActive', label: '兑换分解', x: 96 }),
      primaryButton({ var: 'btnFunc', label: '升级', x: 352 }),
    ]),
  ]),

  /** As high as its blocks. */
  InheritTipsDlg: view({}, [
    embed('InheritTipsView', { var: 'viewTips1' }),
    embed('InheritTipsView', { var: 'viewTips2', visible: false }),
  ]),

  InheritSuitPropDlg: dialog({ width: popWidth, height: 560 }, [
    popPanel({ width: popWidth, title: '套装属性' }),
    box({ y: 104, width: popWidth, height: 208 }, stage(1)),
    box({ var: 'boxNext', y: 320, width: popWidth, height: 208 }, [
      picture('common/img_fengexian.png', { x: 48, width: popWidth - 96 }),
      stage(2),
    ]),
  ]),

  InheritSuitPreViewDlg: dialog({ width: popWidth, height: 720 }, [
    popPanel({ width: popWidth, titleSkin: '' }),
    picture('common/img_neikuang.png', { x: 40, y: 104, width: popWidth - 80, height: 496 }),
    label({
      var: 'lblStage',
      ...texts.heading,
      ...centered,
      x: 40,
      y: 120,
      width: popWidth - 80,
      height: 40,
    }),
    embed('ActorSkillView', { var: 'viewSkill', x: popWidth / 2, y: 416 }),
    label({ var: 'lblText', ...texts.text, ...centered, x: 40, y: 624, width: popWidth - 80, height: 40 }),
  ]),

  InheritActiveView: view({ ...pages.doubleSize, ...fill }, [
    box({ centerX: 0, top: 24, width: 640, height: 272 }, [
      box(
        { var: 'boxSlots', width: 640, height: 272 },
        tenth.map((index) => embed('InheritItemView', { showTips: false, ...exchangePlace(index) })),
      ),
      box(
        { var: 'boxNames', width: 640, height: 272, mouseEnabled: false },
        tenth.map((index) => {
          // Sixteen more on either side than the place itself. At a pitch of 136, names 128 wide
          // keep a gap of 8, and longer ones shrink.
          const { x, y } = exchangePlace(index);
          return label({
            ...texts.small,
            ...centered,
            overflow: 'shrink',
            x: x - 16,
            y: y + 98,
            width: 128,
            height: 28,
          });
        }),
      ),
      picture('common/img_xuanzhong.png', {
        var: 'imgSelect',
        width: slot,
        height: slot,
        mouseEnabled: false,
      }),
    ]),
    box({ centerX: 0, top: 320, bottom: 120, width: 656 }, [
      picture('common/img_neikuang.png', fill),
      embed('InheritItemView', { var: 'viewPiece', x: 32, y: 32 }),
      label({ var: 'lblName', ...texts.heading, valign: 'middle', x: 152, y: 32, width: 400, height: slot }),
      embed('PropLines', { var: 'viewProps', x: 40, y: 152, width: 576 }),
      embed('NormalCostItem', {
        var: 'viewCost',
        enoughColor: '#04d604',
        lackColor: '#f0190c',
        centerX: 0,
        bottom: 24,
      }),
    ]),
    goldButton({ var: 'btnExchange', label: '兑换', centerX: 0, bottom: 24 }),
  ]),

  InheritDecomposeView: view({ ...pages.doubleSize, ...fill }, [
    box({ centerX: 0, top: 16, bottom: 16, width: row.width + 16 }, [
      picture('common/img_liebiaokuang.png', fill),
      list({
        var: 'lstPiece',
        cell: 'InheritDecomposeCellView',
        on: 'cellChildClick',
        empty: '暂无可分解的传世装备',
        vScrollBarSkin: '',
        spaceY: 8,
        left: 8,
        right: 8,
        top: 8,
        bottom: 8,
      }),
    ]),
  ]),
  InheritDecomposeCellView: view(row, [
    picture('common/img_neikuang.png', fill),
    embed('InheritItemView', { var: 'viewPiece', x: 16, y: 12 }),
    label({
      var: 'lblName',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 128,
      y: 16,
      width: 352,
      height: 36,
    }),
    embed('BaseIcon', { var: 'viewYield', x: 128, y: 56, scaleX: 0.5, scaleY: 0.5 }),
    label({ var: 'lblYield', ...texts.small, valign: 'middle', x: 184, y: 60, width: 288, height: 40 }),
    smallButton({ var: 'btnDecompose', label: '分解', right: 16, centerY: 0 }),
  ]),
};
