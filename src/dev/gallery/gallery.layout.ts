/*
 * Describes the gallery dialog and its five pages as plain data, together with two row cells for
 * the chat list. The dialog holds a view stack that refers to the pages by their keys in the
 * exported object, with a tab bar below it. Small helpers at the top build headings, notes and
 * frames, and shared samples feed several components so that their results can be compared. Where
 * a part has a `var`, the class of that view reaches it under this name, so a name changed here
 * must change there too.
 */
import {
  ani,
  box,
  button,
  comboBox,
  dialog,
  hbox,
  html,
  image,
  input,
  label,
  list,
  type Part,
  type Parts,
  panel,
  part,
  richList,
  spine,
  tileBox,
  view,
  viewStack,
} from '../../base/layout';
import {
  centered,
  colors,
  column,
  dropDown,
  framedList,
  fullPanel,
  goldButton,
  iconButton,
  pages,
  picture,
  primaryButton,
  progress,
  secondaryButton,
  section,
  smallButton,
  tabBar,
  texts,
  tickBox,
} from '../../base/theme';

/**
 * Gives a view the common page size. `GalleryMotion` does not use it, because it also has to pass
 * `resources` and therefore spreads `pages.singleSize` itself. Children may be nested arrays,
 * which is why the results of `map` can stand among single parts.
 */
const page = (children: Parts) => view(pages.singleSize, children);
/**
 * The defaults span the full content width, from 24 to 24 + 672 = 696. Pages with two columns pass
 * 328 as the width and start at 24 and 368, which leaves a gap of 16 and ends at the same right
 * edge, 368 + 328 = 696.
 */
const heading = (title: string, y: number, x = 24, width = 672): Parts => section(title, { x, y, width });
/**
 * The style is spread first, so the text and the position given here win over anything
 * `texts.small` might hold under the same keys.
 */
const note = (text: string, x: number, y: number): Part => label({ ...texts.small, text, x, y });

/**
 * These are only the captions of the buttons; the layout sets no state, and each row is named
 * `boxStates0` to `boxStates3` so that code can get at its buttons. Six buttons of 104 with gaps
 * of 8 take 6 * 104 + 5 * 8 = 664, which just fits the 672 of the content width, so a seventh
 * caption would overflow it.
 */
const states = ['常态', '按下', '选中', '锁定', '禁用', '置灰'];
/**
 * The order decides the row: the index goes into both the `var` and the position, y = 64 + row *
 * 88. `goldButton`, at index 1, becomes `boxStates1` at y 152. The last row starts at 328, and the
 * next heading stands at 424, so a fifth kind would run into it.
 */
const kinds = [primaryButton, goldButton, secondaryButton, smallButton];
/**
 * The same five part objects go to the horizontal box and to all three tile boxes, so a change to
 * one tile shows in four places. Their widths differ while the height stays 40, which makes
 * visible how each box lines up unequal children. The numbers 1 to 5 reveal the order in which a
 * box places them. In the horizontal box they take 208 plus four gaps of 8, that is 240.
 */
const tiles = [40, 56, 40, 32, 40].map((width, index) =>
  box({ width, height: 40 }, [
    picture('common/img_frame.png', { width, height: 40 }),
    label({ ...texts.small, ...centered, text: String(index + 1), width, height: 40 }),
  ]),
);

/**
 * Shared by two drop-downs, which add their own `var` and position after the spread: `cmbTop` near
 * the upper left and `cmbEdge` at the lower right corner of the page, where there is little room
 * below it. Eight labels against a `visibleNum` of 3 mean that the open list cannot show all of
 * them at once.
 */
const professions = {
  labels: '剑客,刀客,枪客,弓手,医者,术士,谋士,行商',
  selectedIndex: 2,
  visibleNum: 3,
  width: 240,
};
/**
 * Chinese text followed by Latin words, so that both ways of breaking a line occur in one label.
 * The overflow samples use it as it is; the scrolling panel repeats it three times, each copy
 * ending with a line break.
 */
const longText = '长风破浪会有时，直挂云帆济沧海。Adventure awaits the brave swordsmen';
/**
 * `as const` keeps the literal types; without it the elements would widen to `string` and no
 * longer name particular overflow modes. Each mode gets one row at y = 64 + row * 56, so
 * 'ellipsis', at index 2, stands at 176. The wrapped samples beside them list only 'ellipsis' and
 * 'shrink' again, as two labels of height 68 in one frame.
 */
const overflows = ['visible', 'hidden', 'ellipsis', 'shrink'] as const;
/**
 * Purely a background: it takes no children, so the content is a sibling that follows it in the
 * list and must repeat the position with its own inset. The chat list, for example, sits 8 inside
 * its frame on every side: 24 + 8 = 32 for x, and 328 - 16 = 312 for the width.
 */
const frame = (x: number, y: number, width: number, height: number): Part =>
  picture('common/img_neikuang.png', { x, y, width, height });

/**
 * Several orders and sizes here have to agree. The names in `stkPages` and the labels in
 * `tabPages` follow the same sequence, so a page that moves in one must move in the other. The
 * three sheets in `boxStrip` lie at x 0, 672 and 1344, the step being the width of `boxPages`, by
 * which `GalleryMotion` multiplies its page number; their count must match its `pageCount`.
 * `GalleryChatCell` states no height, unlike the notice cell, since its text wraps, and its
 * background is pinned to all four sides.
 */
export default {
  ComponentGalleryDlg: dialog({}, [
    fullPanel({ title: '组件一览' }),
    column({}, [
      viewStack({ var: 'stkPages', ...pages.single, mouseThrough: true }, [
        'GalleryButtons',
        'GalleryChoices',
        'GalleryTexts',
        'GalleryLists',
        'GalleryMotion',
      ]),
      tabBar({
        var: 'tabPages',
        labels: '按钮,选择,文字,列表,动画',
        skin: 'wgt/btn_gongnengyeqian.png',
        x: 24,
        bottom: 20,
      }),
    ]),
  ]),

  GalleryButtons: page([
    heading('状态', 8),
    kinds.map((kind, row) =>
      hbox(
        { var: `boxStates${row}`, x: 24, y: 64 + row * 88, space: 8 },
        states.map((text) => kind({ label: text, width: 104, labelSize: 22, on: undefined })),
      ),
    ),
    heading('图标、长按、特效', 424),
    hbox({ x: 24, y: 480, space: 12, align: 'middle' }, [
      (
        [
          'common/btn_guanbi.png',
          'common/btn_fanhui.png',
          'common/btn_bangzhu.png',
          'common/btn_jia.png',
          'common/btn_jian.png',
          'common/btn_you.png',
          'common/btn_shaizi.png',
        ] as const
      ).map((skin) => iconButton(skin, { on: undefined })),
    ]),
    goldButton({ var: 'btnHold', label: '长按 0', holdClick: true, x: 24, y: 584 }),
    secondaryButton({ var: 'btnToggle', label: '开关', toggle: true, x: 264, y: 584, on: undefined }),
    primaryButton({ var: 'btnBadge', label: '很长很长的按钮文字', x: 496, width: 200, y: 584 }),
    button({ skin: 'common/img_frame.png', image: 'item.d/16_t.png', width: 88, height: 88, x: 24, y: 680 }),
    button({
      skin: 'common/img_frame.png',
      image: 'item.d/22_t.png',
      width: 88,
      height: 88,
      effect: 'ani.d/item_effect_5.json',
      effectOn: true,
      effectLayer: 'top',
      effectAutoScale: true,
      x: 128,
      y: 680,
    }),
    image({
      skin: 'common/img_liebiaokuang.png',
      sizeGrid: '24,24,24,24,1',
      x: 264,
      y: 680,
      width: 200,
      height: 88,
    }),
    image({
      skin: 'common/img_yangpizhi.png',
      sizeGrid: '48,48,48,48,1',
      x: 496,
      y: 680,
      width: 200,
      height: 104,
    }),
    heading('排列', 792),
    hbox({ x: 24, y: 848, height: 64, space: 8, align: 'bottom' }, tiles),
    tileBox({ x: 24, y: 928, repeat: 2, space: 4, space2: 8 }, tiles),
    tileBox({ x: 264, y: 928, repeat: 3, space: 8, space2: 4, isVertical: false, hdir: 'left' }, tiles),
    tileBox({ x: 496, y: 928, repeat: 2, space: 4, space2: 8, vdir: 'top', align: 'left' }, tiles),
  ]),

  GalleryChoices: page([
    heading('勾选、页签', 8),
    hbox({ var: 'boxChecks', x: 24, y: 60, space: 24 }, [
      ['未选', '已选', '禁用'].map((text) => tickBox({ label: text, on: undefined })),
    ]),
    tabBar({ labels: '装备,材料,其他', selectedIndex: 1, x: 24, y: 136, on: undefined }),
    heading('下拉框', 224),
    dropDown({ ...professions, var: 'cmbTop', x: 24, y: 280, on: undefined }),
    dropDown({ ...professions, var: 'cmbEdge', right: 24, bottom: 8, on: undefined }),
    comboBox({
      skin: 'common/img_shuru.png',
      sizeGrid: '24,24,24,24',
      labels: '细,行',
      selectedIndex: 0,
      itemSize: 20,
      itemColors: `,,${colors.text}`,
      labelColors: colors.text,
      listSkin: 'common/img_heidi.png',
      x: 288,
      y: 280,
      width: 120,
      height: 72,
    }),
    heading('进度', 512),
    [0, 0.04, 0.5, 1].map((value, row) =>
      progress({ value, x: 24 + row * 168, y: 576, width: 152, tone: row % 2 ? 'cinnabar' : 'jade' }),
    ),
    panel({ x: 24, y: 624, width: 328, height: 120, vScrollBarSkin: 'common/bar_hong$bar.png' }, [
      picture('common/img_yangpizhi.png', { width: 320, height: 360 }),
      label({
        ...texts.ink,
        text: `${longText}\n`.repeat(3),
        wordWrap: true,
        width: 272,
        x: 24,
        y: 24,
      }),
    ]),
    heading('输入', 768),
    [
      { prompt: '请输入名字', maxChars: 6, y: 824 },
      { text: '只能写数字 123', restrict: '0-9', y: 904 },
      { text: '禁用', disabled: true, y: 984 },
    ].map(({ y, ...props }) => [
      picture('common/img_shuru.png', { x: 24, y, width: 328, height: 72 }),
      input({ ...texts.text, ...props, valign: 'middle', x: 44, y, width: 288, height: 72 }),
    ]),
    picture('common/img_shuru.png', { x: 368, y: 824, width: 328, height: 152 }),
    input({
      ...texts.text,
      multiline: true,
      wordWrap: true,
      text: '多行\n文字',
      x: 388,
      y: 840,
      width: 288,
      height: 120,
    }),
  ]),

  GalleryTexts: page([
    heading('放不下的文字', 8),
    overflows.map((overflow, row) => [
      frame(24, 64 + row * 56, 328, 48),
      label({
        ...texts.text,
        overflow,
        text: longText,
        valign: 'middle',
        x: 32,
        y: 64 + row * 56,
        width: 312,
        height: 48,
      }),
    ]),
    frame(368, 120, 328, 160),
    (['ellipsis', 'shrink'] as const).map((overflow, row) =>
      label({
        ...texts.text,
        overflow,
        wordWrap: true,
        text: longText,
        x: 376,
        y: 128 + row * 76,
        width: 312,
        height: 68,
      }),
    ),
    heading('样式、数字', 296),
    hbox({ x: 24, y: 352, space: 16, align: 'middle' }, [
      label({ ...texts.title, text: '描边' }),
      label({ ...texts.text, text: '粗体', bold: true }),
      label({ ...texts.text, text: '斜体', italic: true }),
      label({ ...texts.text, text: '下划线', underline: true }),
      label({ ...texts.text, text: '字距', letterSpacing: 8 }),
      label({ ...texts.value, text: '两行\n居中', align: 'center' }),
    ]),
    part('Label', { var: 'lblNumber', runtime: 'NumberLabel', ...texts.heading, x: 24, y: 432 }),
    part('Label', { var: 'lblFont', runtime: 'NumberLabel', x: 200, y: 424 }),
    label({ var: 'lblCountdown', ...texts.warning, x: 440, y: 432 }),
    part('Label', {
      var: 'lblTalk',
      runtime: 'TalkLabel',
      ...texts.text,
      wordWrap: true,
      width: 672,
      x: 24,
      y: 480,
    }),
    heading('富文本', 568),
    frame(24, 624, 672, 248),
    html({ var: 'divText', x: 40, y: 640, width: 640, on: 'link' }),
    label({ var: 'lblLink', ...texts.small, x: 24, y: 880 }),
    frame(24, 920, 672, 120),
    html({ var: 'divHostile', x: 40, y: 932, width: 640 }),
  ]),

  GalleryLists: page([
    heading('一千行', 8, 24, 328),
    framedList({
      var: 'lstRows',
      cell: {
        width: 312,
        height: 72,
        parts: [
          picture('common/img_heidi.png', { width: 312, height: 72, alpha: 0.5 }),
          label({ var: 'lblName', ...texts.text, x: 16, height: 72, valign: 'middle' }),
          smallButton({ var: 'btnGo', label: '前往', x: 168, on: undefined }),
        ],
      },
      selectEnable: true,
      x: 24,
      y: 64,
      width: 328,
      height: 440,
      on: ['render', 'select'],
    }),
    heading('格子', 8, 368, 328),
    framedList({
      var: 'lstGrid',
      cell: {
        width: 72,
        height: 72,
        parts: [
          picture('common/img_frame.png', { width: 72, height: 72 }),
          image({ var: 'imgIcon', x: 8, y: 8, width: 56, height: 56 }),
        ],
      },
      repeatX: 4,
      spaceX: 8,
      x: 368,
      y: 64,
      width: 328,
      height: 240,
      on: 'render',
    }),
    list({
      var: 'lstStrip',
      cell: {
        width: 96,
        height: 72,
        parts: [
          picture('common/img_heidi.png', { width: 96, height: 72, alpha: 0.7 }),
          label({ var: 'lblName', ...texts.text, ...centered, width: 96, height: 72 }),
        ],
      },
      repeatY: 1,
      spaceX: 8,
      hScrollBarSkin: '',
      x: 368,
      y: 320,
      width: 328,
      height: 72,
      on: 'render',
    }),
    framedList({
      var: 'lstEmpty',
      cell: { width: 312, height: 72, parts: [] },
      empty: '这里还没有东西',
      x: 368,
      y: 408,
      width: 328,
      height: 96,
    }),
    heading('两种行的列表', 520, 24, 328),
    frame(24, 576, 328, 472),
    richList({
      var: 'lstChat',
      cells: ['GalleryNoticeCell', 'GalleryChatCell'],
      vScrollBarSkin: '',
      elasticEnabled: true,
      x: 32,
      y: 584,
      width: 312,
      height: 456,
    }),
    heading('边看边量的列表', 520, 368, 328),
    frame(368, 576, 328, 472),
    box({ var: 'boxVirtual', x: 376, y: 584, width: 312, height: 456 }),
  ]),

  GalleryNoticeCell: view({ width: 312, height: 40 }, [
    picture('common/img_fengexian.png', { width: 312, y: 36 }),
    label({ var: 'lblText', ...texts.heading, ...centered, width: 312, height: 36 }),
  ]),
  GalleryChatCell: view({ width: 312 }, [
    picture('common/img_heidi.png', { left: 0, right: 0, top: 0, bottom: 0, alpha: 0.6 }),
    label({ var: 'lblText', ...texts.text, wordWrap: true, width: 312, padding: '8,12,8,12' }),
  ]),

  GalleryMotion: view({ ...pages.singleSize, resources: ['fight'] }, [
    heading('帧动画、骨骼', 8),
    ani({ skin: 'ani.d/item_effect_5.json', x: 24, y: 80 }),
    box({ var: 'boxClip', x: 264, y: 160 }),
    spine({
      source: 'spine.d/hero/zhanshi_nan.sk',
      x: 360,
      y: 0,
      scaleX: 0.7,
      scaleY: 0.7,
    }),
    heading('遮罩、血条、闪烁', 456),
    [0, 1, 2, 3].map((index) =>
      image({
        var: `imgSweep${index}`,
        skin: `item.d/${index + 1}.png`,
        x: 24 + index * 104,
        y: 512,
        width: 88,
        height: 88,
      }),
    ),
    label({ var: 'lblSweep', ...texts.small, ...centered, x: 24, y: 608, width: 88 }),
    box({ var: 'boxHp', x: 464, y: 544, scaleX: 2, scaleY: 2 }),
    heading('翻页', 648),
    panel({ var: 'boxPages', x: 24, y: 704, width: 672, height: 160 }, [
      box({ var: 'boxStrip' }, [
        ['壹', '贰', '叁'].map((text, index) => [
          picture('common/img_yangpizhi.png', { x: index * 672, width: 672, height: 160 }),
          label({ ...texts.ink, ...centered, text, x: index * 672, width: 672, height: 160 }),
        ]),
      ]),
    ]),
    heading('提示条', 880),
    secondaryButton({ var: 'btnToast', label: '提示', x: 24, y: 944 }),
    note('从左向右滑动翻页', 264, 968),
  ]),
};
