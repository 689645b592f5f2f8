/** Colours, sizes and the usual frames, so that all screens look like one game. Used by layout files only. */
import {
  type Binding,
  type ButtonProps,
  box,
  button,
  type ComboProps,
  checkBox,
  comboBox,
  embed,
  image,
  type ListProps,
  label,
  list,
  type Part,
  type Parts,
  type Props,
  progressBar,
  type TabProps,
  tab,
} from './layout';
import { colors, fontSizes } from './palette';
import { getSkinInfo, type SkinName } from './skins';

export { colors, fontSizes };

/** Where the content of a full-screen dialog lies in its column: between title plate and bottom bar. */
export const content = { left: 24, right: 24, top: 112, bottom: 120 } as const;

/**
 * Where the pages of tab dialogs lie in the column, and how large they are on a stage of the design's size. With
 * two strips the second one lies between page and bottom bar.
 */
export const pages = {
  single: { left: 0, right: 0, top: 104, bottom: 112 },
  singleSize: { width: 720, height: 1064 },
  double: { left: 0, right: 0, top: 104, bottom: 192 },
  doubleSize: { width: 720, height: 984 },
} as const;

/** For texts on pictures of any colour. */
export const outlined = { stroke: 3, strokeColor: colors.outline } as const;

/** Text styles to spread into a label: `label({ ...texts.small, text: '…' })`. */
export const texts = {
  title: { fontSize: fontSizes.title, color: colors.brightGold, ...outlined },
  /** On title plates, in the hand that their pictures are written in. */
  plate: { font: '"Ma Shan Zheng", SimHei', fontSize: 46, color: colors.brightGold, ...outlined },
  heading: { fontSize: fontSizes.heading, color: colors.gold },
  text: { fontSize: fontSizes.text, color: colors.text },
  small: { fontSize: fontSizes.small, color: colors.dim },
  value: { fontSize: fontSizes.text, color: colors.jade },
  warning: { fontSize: fontSizes.text, color: colors.cinnabar },
  ink: { fontSize: fontSizes.text, color: colors.ink },
  outlined: { fontSize: fontSizes.small, color: colors.text, ...outlined },
  /** Prices that lie on a button. */
  onButton: { fontSize: fontSizes.heading, color: colors.text, stroke: 2, strokeColor: colors.outline },
} as const;

export const centered = { align: 'center', valign: 'middle' } as const;
export const fill = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** A picture of the skin table, at its own size unless told otherwise, with the edges that must not stretch. */
export function picture(skin: SkinName, props: Props = {}): Part {
  const { width, height, grid } = getSkinInfo(skin);
  const size = {
    ...(props.left !== undefined && props.right !== undefined ? {} : { width }),
    ...(props.top !== undefined && props.bottom !== undefined ? {} : { height }),
  };
  return image({ skin, ...(grid ? { sizeGrid: grid } : {}), ...size, ...props });
}

/**
 * The middle 720 points of a full-screen dialog, from top to bottom: all that is read or tapped lies in it. The
 * stage is 720 wide on phones and 1280 high on everything wider, so count from `top` or `bottom` for what
 * shall stay there, and from both for what grows.
 */
export const column = (props: Props, children: Parts): Part =>
  box({ centerX: 0, width: 720, top: 0, bottom: 0, mouseThrough: true, ...props }, children);

// ---------------------------------------------------------------- panels

export interface PanelProps {
  /** Written on the title plate. */
  title?: string;
  /** Picture on the title plate; the view reaches it as `imgTitle` and may change it. */
  titleSkin?: string;
  /** `btnClose`; true unless told otherwise. */
  close?: boolean;
  /** `btnHelp`, which shows the help of the dialog's module. */
  help?: boolean;
  /** Number under which the guide finds the close button. */
  closeGuide?: number;
}

/**
 * Background, title plate and bottom bar of a full-screen dialog. The way back lies under the right thumb;
 * the rest of the bar (608 by 112 points from the left) is free for tabs and main actions.
 */
export function fullPanel({ title, titleSkin, close = true, help, closeGuide }: PanelProps = {}): Parts {
  return [
    picture('common/img_quanping.png', { ...fill, mouseEnabled: true }),
    picture('common/img_biaoti.png', { top: 16, centerX: 0 }),
    titleText(title, titleSkin, { top: 16, centerX: 0 }),
    picture('common/img_dilan.png', { left: 0, right: 0, bottom: 0 }),
    column({}, [
      help && iconButton('common/btn_bangzhu.png', { var: 'btnHelp', right: 16, top: 20 }),
      close &&
        iconButton('common/btn_fanhui.png', { var: 'btnClose', guide: closeGuide, right: 12, bottom: 12 }),
    ]),
  ];
}

export interface PopPanelProps extends PanelProps {
  /** Of the dialog. */
  width: number;
}
/** Frame of a pop-up, which it fills. Content starts 104 points below the top, 40 from the sides. */
export function popPanel({ width, ...props }: PopPanelProps): Parts {
  const { title, titleSkin, close = true, help, closeGuide } = props;
  // Leaves room for a button on either side.
  const plate = { y: 12, width: Math.min(432, width - 192), centerX: 0 };
  return [
    picture('common/img_tanchuang.png', { ...fill, mouseEnabled: true }),
    (title !== undefined || titleSkin !== undefined) && [
      picture('common/img_biaoti.png', plate),
      titleText(title, titleSkin, plate),
    ],
    help && iconButton('common/btn_bangzhu.png', { var: 'btnHelp', x: 12, y: 12 }),
    close &&
      iconButton('common/btn_guanbi.png', { var: 'btnClose', guide: closeGuide, x: width - 84, y: 12 }),
  ];
}

/** On the title plate, whose place is given. */
function titleText(title: string | undefined, skin: string | undefined, plate: Props): Part | false {
  if (skin !== undefined) {
    const { y, top } = plate;
    const place = typeof top === 'number' ? { top: top + 8 } : { y: (y ?? 0) + 8 };
    return image({ var: 'imgTitle', skin, width: 240, height: 64, centerX: 0, ...place });
  }
  if (!title) return false;
  return label({
    ...texts.plate,
    ...centered,
    text: title,
    width: 432,
    height: 76,
    overflow: 'shrink',
    ...plate,
  });
}

/** A heading between two gold lines, `width` points wide. */
export function section(title: string, props: Props & { width: number }): Parts {
  const { x = 0, y = 0, width } = props;
  return [
    picture('common/img_xiaobiaoti.png', { x, y, width }),
    label({
      ...texts.heading,
      ...centered,
      text: title,
      overflow: 'shrink',
      x: x + 72,
      y,
      width: width - 144,
      height: 48,
    }),
  ];
}

// ---------------------------------------------------------------- buttons

const buttonText = {
  labelSize: fontSizes.heading,
  labelStroke: 2,
  labelStrokeColor: colors.outline,
} as const;

function styledButton(skin: SkinName, labelColors: string, props: ButtonProps): Part {
  const { width, height, grid } = getSkinInfo(skin);
  const size = { width, height, ...(grid ? { sizeGrid: grid } : {}) };
  return button({ skin, ...size, ...buttonText, labelColors, on: 'click', ...props });
}

/** The one thing a screen is for: jade. */
export const primaryButton = (props: ButtonProps): Part =>
  styledButton('common/btn_anniu3.png', '#f4ffe8,#f4ffe8,#dcefd0,#b5b0a5', props);
/** Buying and claiming: gold. */
export const goldButton = (props: ButtonProps): Part =>
  styledButton('common/btn_anniu2.png', '#fff6da,#fff6da,#f2ddaa,#b5b0a5', props);
export const secondaryButton = (props: ButtonProps): Part =>
  styledButton('common/btn_anniu1.png', '#e6bf73,#e6bf73,#fff6da,#8c857a', props);
/** For rows of lists. */
export const smallButton = (props: ButtonProps): Part =>
  styledButton('common/btn_xiao.png', '#fff6da,#fff6da,#f2ddaa,#b5b0a5', {
    labelSize: fontSizes.text,
    ...props,
  });

/** A box to tick, with its caption behind it; hears "change". */
export const tickBox = (props: ButtonProps): Part =>
  checkBox({
    skin: 'common/chk_gou.png',
    height: 72,
    labelSize: fontSizes.small,
    labelColors: colors.dim,
    labelPadding: '0,0,0,8',
    on: 'change',
    ...props,
  });

/** One of several texts, `labels`; the rows of its list are as high as a thumb needs them. */
export function dropDown({ width, ...props }: ComboProps & { width: number }): Part {
  const rowHeight = 64;
  const row = box({ width, height: rowHeight }, [
    { ...picture('common/img_xuanzhong.png', { width, height: rowHeight }), name: 'rollBox' },
    {
      ...label({
        ...texts.text,
        valign: 'middle',
        overflow: 'shrink',
        x: 20,
        width: width - 40,
        height: rowHeight,
      }),
      name: 'label',
    },
  ]);
  const look: ComboProps = {
    skin: 'common/img_shuru.png',
    sizeGrid: getSkinInfo('common/img_shuru.png').grid,
    labelColors: colors.text,
    labelSize: fontSizes.text,
    labelPadding: '0,48,0,16',
    listSkin: 'common/img_shuru.png',
    listSkinSizeGrid: getSkinInfo('common/img_shuru.png').grid,
    itemSize: rowHeight,
  };
  return comboBox({ ...look, on: 'change', width, height: 72, ...props }, [
    { ...row, name: 'render' },
    picture('common/img_xiala.png', { right: 16, centerY: 0 }),
  ]);
}

export function iconButton(skin: SkinName, props: ButtonProps): Part {
  const { width, height } = getSkinInfo(skin);
  return button({ skin, width, height, on: 'click', ...props });
}

// ---------------------------------------------------------------- lists, tabs, bars

/** What a frame around something takes from its properties; the rest is for what it holds. */
type Place = Pick<Props, 'x' | 'y' | 'width' | 'height' | 'left' | 'right' | 'top' | 'bottom' | 'centerX'>;

/**
 * A framed list that scrolls down; the cells lie 8 points inside the frame. In a full-screen dialog it grows
 * with the stage: `left, right, top, bottom`.
 */
export function framedList({
  x,
  y,
  width,
  height,
  left,
  right,
  top,
  bottom,
  centerX,
  ...props
}: ListProps & Place): Part {
  return box({ x, y, width, height, left, right, top, bottom, centerX, mouseThrough: true }, [
    picture('common/img_liebiaokuang.png', fill),
    list({ vScrollBarSkin: '', spaceY: 8, ...props, left: 8, right: 8, top: 8, bottom: 8 }),
  ]);
}

/**
 * Item icons side by side; those for which there is no room scroll. `width` is what the row takes on the screen,
 * however small its icons are.
 */
export function iconRow({ width, scale = 1, ...props }: Omit<ListProps, 'cell'> & { scale?: number }): Part {
  return list({
    var: 'lstReward',
    cell: 'ItemIconView',
    height: 96,
    repeatY: 1,
    spaceX: 8,
    hScrollBarSkin: ' ',
    ...(width !== undefined && { width: width / scale }),
    ...(scale !== 1 && { scaleX: scale, scaleY: scale }),
    ...props,
  });
}

/** Tabs with fixed captions, "装备,材料,其他". */
export const tabBar = (props: TabProps): Part =>
  tab({
    skin: 'wgt/btn_yeqian.png',
    labelSize: fontSizes.text,
    labelColors: `${colors.dim},${colors.gold},${colors.brightGold},#8c857a`,
    labelStroke: 2,
    labelStrokeColor: colors.outline,
    on: 'change',
    ...props,
  });

/** The strip of a tab dialog, whose tabs the dialog supplies; it fits into the bottom bar of a full panel. */
export const tabStrip = (props: Binding & Props): Part =>
  embed('TabListView', { left: 12, bottom: 16, width: 596, height: 80, on: 'change', ...props } as never);

export function progress(props: Props & { value?: number; tone?: 'jade' | 'cinnabar' }): Part {
  const { tone = 'jade', ...rest } = props;
  const skin = tone === 'jade' ? 'common/bar_jindu.png' : 'common/bar_hong.png';
  return progressBar({
    skin,
    sizeGrid: getSkinInfo(skin).grid,
    width: 240,
    height: 24,
    value: 0, // until somebody knows more
    ...rest,
  });
}
