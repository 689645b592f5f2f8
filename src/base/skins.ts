/**
 * The pictures of the usual frames and controls: the art tool draws them from this table, the theme builds
 * frames from it. A feature's own pictures stand in its layouts.
 */

/** How a picture is drawn. "plate" carries a title, "bar" is a track or its filling, "rule" a dividing line. */
export type SkinLook =
  | 'screen'
  | 'panel'
  | 'parchment'
  | 'inset'
  | 'frame'
  | 'slot'
  | 'plate'
  | 'ribbon'
  | 'button'
  | 'tab'
  | 'bar'
  | 'filling'
  | 'badge'
  | 'rule'
  | 'icon'
  | 'check'
  | 'input'
  | 'shade'
  | 'foot';

/**
 * Independent of the look: buttons come in jade, gold, lacquer and cinnabar. The word "parchment"
 * exists both as a look and as a tone, so a row for such a sheet names it twice.
 */
export type SkinTone = 'lacquer' | 'gold' | 'jade' | 'cinnabar' | 'parchment' | 'ink';

/** Twins beside the picture: "btn_a$down.png" and so on. */
export type SkinState = 'down' | 'select' | 'lock';

/**
 * Describes one row of the table. Width and height are the picture's own size, not the size at
 * which a layout shows it. With a grid the middle takes up the difference: the 256 x 256 panel
 * with "104,72,72,72" has a middle of 112 x 80, and at a width of 640 its side edges stay 72 wide
 * while the middle grows to 496. In each row of the table opposite edges add up to less than the
 * side they share, so some middle is left to stretch; a new row should keep to that.
 */
export interface Skin {
  width: number;
  height: number;
  look: SkinLook;
  tone: SkinTone;
  /** "top,right,bottom,left": edges that keep their size when the picture is stretched. */
  grid?: string;
  /**
   * Has to be readonly, since the lists below are constant tuples, which TypeScript does not
   * assign to a mutable array. A row without states has no twins. The fillings of the bars are not
   * states: "$bar" pictures have rows of their own, because their look and tone differ from those
   * of the track.
   */
  states?: readonly SkinState[];
  /** What an icon or a round button shows. */
  icon?:
    | 'close'
    | 'back'
    | 'help'
    | 'again'
    | 'plus'
    | 'minus'
    | 'arrow'
    | 'left'
    | 'up'
    | 'down'
    | 'tick'
    | 'dice'
    | 'lock'
    | 'spinner'
    | 'hand';
}

/**
 * For controls that can be pressed, selected and locked. The constant assertion keeps the three
 * words as literal types; as plain strings they would not fit `SkinState` and the table would not
 * compile.
 */
const allStates = ['down', 'select', 'lock'] as const;
/**
 * For tabs and the check mark, which change when selected but have no pressed or locked twin.
 */
const selectable = ['select'] as const;

/**
 * The keys are the names by which layouts and code ask for a picture, so renaming one affects its
 * users. `satisfies` checks each row against `Skin`, so a misspelt look or tone is a compile
 * error, while `as const` and the missing type annotation keep the exact keys for `SkinName`. Rows
 * with an icon have no grid: stretching them would distort the sign. `btn_anniu1` and `btn_liang`
 * describe the same drawing under two names; the second is the default of the dialog buttons, so a
 * change to one does not reach the other.
 */
export const skins = {
  // Panels
  'common/img_quanping.png': {
    width: 720,
    height: 1280,
    look: 'screen',
    tone: 'lacquer',
    grid: '176,72,72,72',
  },
  'common/img_tanchuang.png': {
    width: 256,
    height: 256,
    look: 'panel',
    tone: 'gold',
    grid: '104,72,72,72',
  },
  'common/img_neikuang.png': { width: 64, height: 64, look: 'inset', tone: 'lacquer', grid: '24,24,24,24' },
  'common/img_liebiaokuang.png': {
    width: 64,
    height: 64,
    look: 'frame',
    tone: 'gold',
    grid: '24,24,24,24',
  },
  'common/img_xuanzhong.png': { width: 64, height: 64, look: 'frame', tone: 'jade', grid: '24,24,24,24' },
  'common/img_yangpizhi.png': {
    width: 128,
    height: 128,
    look: 'parchment',
    tone: 'parchment',
    grid: '48,48,48,48',
  },
  'common/img_dilan.png': { width: 720, height: 112, look: 'foot', tone: 'lacquer', grid: '24,40,24,40' },
  'common/img_heidi.png': { width: 32, height: 32, look: 'shade', tone: 'ink', grid: '12,12,12,12' },

  // Titles and lines
  'common/img_biaoti.png': { width: 432, height: 80, look: 'plate', tone: 'gold', grid: '0,120,0,120' },
  'common/img_xiaobiaoti.png': { width: 304, height: 48, look: 'ribbon', tone: 'lacquer', grid: '0,80,0,80' },
  'common/img_fengexian.png': { width: 304, height: 4, look: 'rule', tone: 'gold', grid: '0,80,0,80' },

  // Buttons
  'common/btn_anniu3.png': {
    width: 224,
    height: 80,
    look: 'button',
    tone: 'jade',
    grid: '0,48,0,48',
    states: allStates,
  },
  'common/btn_anniu2.png': {
    width: 224,
    height: 80,
    look: 'button',
    tone: 'gold',
    grid: '0,48,0,48',
    states: allStates,
  },
  'common/btn_anniu1.png': {
    width: 224,
    height: 80,
    look: 'button',
    tone: 'lacquer',
    grid: '0,48,0,48',
    states: allStates,
  },
  'common/btn_xiao.png': {
    width: 136,
    height: 72,
    look: 'button',
    tone: 'gold',
    grid: '0,40,0,40',
    states: allStates,
  },
  'common/btn_guanbi.png': {
    width: 72,
    height: 72,
    look: 'button',
    tone: 'cinnabar',
    icon: 'close',
    states: ['down'],
  },
  'common/btn_fanhui.png': {
    width: 88,
    height: 88,
    look: 'button',
    tone: 'gold',
    icon: 'back',
    states: ['down'],
  },
  'common/btn_bangzhu.png': {
    width: 72,
    height: 72,
    look: 'button',
    tone: 'gold',
    icon: 'help',
    states: ['down'],
  },
  'common/btn_jia.png': {
    width: 72,
    height: 72,
    look: 'button',
    tone: 'jade',
    icon: 'plus',
    states: allStates,
  },
  'common/btn_jian.png': {
    width: 72,
    height: 72,
    look: 'button',
    tone: 'cinnabar',
    icon: 'minus',
    states: allStates,
  },
  'common/btn_you.png': {
    width: 72,
    height: 72,
    look: 'button',
    tone: 'gold',
    icon: 'arrow',
    states: allStates,
  },
  'common/btn_zuo.png': {
    width: 72,
    height: 72,
    look: 'button',
    tone: 'gold',
    icon: 'left',
    states: allStates,
  },
  'common/btn_liang.png': {
    width: 224,
    height: 80,
    look: 'button',
    tone: 'lacquer',
    grid: '0,48,0,48',
    states: allStates,
  },
  'common/btn_shaizi.png': {
    width: 72,
    height: 72,
    look: 'button',
    tone: 'jade',
    icon: 'dice',
    states: ['down'],
  },

  // Tabs
  'wgt/btn_yongyonganan.png': {
    width: 120,
    height: 80,
    look: 'tab',
    tone: 'gold',
    grid: '0,32,0,32',
    states: selectable,
  },
  'wgt/btn_gongnengyeqian.png': {
    width: 112,
    height: 72,
    look: 'tab',
    tone: 'lacquer',
    grid: '0,32,0,32',
    states: selectable,
  },
  'wgt/btn_yeqian.png': {
    width: 168,
    height: 72,
    look: 'tab',
    tone: 'lacquer',
    grid: '0,32,0,32',
    states: selectable,
  },

  // Bars, inputs and marks
  'common/bar_jindu.png': { width: 240, height: 24, look: 'bar', tone: 'lacquer', grid: '0,16,0,16' },
  'common/bar_jindu$bar.png': { width: 240, height: 24, look: 'filling', tone: 'jade', grid: '0,16,0,16' },
  'common/bar_hong.png': { width: 240, height: 24, look: 'bar', tone: 'lacquer', grid: '0,16,0,16' },
  'common/bar_hong$bar.png': { width: 240, height: 24, look: 'filling', tone: 'cinnabar', grid: '0,16,0,16' },
  'common/img_shuru.png': { width: 240, height: 72, look: 'input', tone: 'lacquer', grid: '24,24,24,24' },
  'common/chk_gou.png': {
    width: 48,
    height: 48,
    look: 'check',
    tone: 'gold',
    icon: 'tick',
    states: selectable,
  },
  'common/img_xiala.png': { width: 32, height: 32, look: 'icon', tone: 'gold', icon: 'down' },
  'common/redpoint.e.png': { width: 28, height: 28, look: 'badge', tone: 'cinnabar' },
  'common/img_shouqi.png': { width: 32, height: 32, look: 'icon', tone: 'gold', icon: 'left' },
  'common/img_suo.png': { width: 48, height: 48, look: 'icon', tone: 'gold', icon: 'lock' },
  'common/img_hand.png': { width: 96, height: 96, look: 'icon', tone: 'gold', icon: 'hand' },
  'common/img_frame.png': { width: 88, height: 88, look: 'slot', tone: 'lacquer', grid: '16,16,16,16' },
  'common.d/img_jiazai.png': { width: 96, height: 96, look: 'icon', tone: 'gold', icon: 'spinner' },
} as const satisfies Record<string, Skin>;

/**
 * Follows the table by itself: a new row adds its name. Pictures that belong to a single feature,
 * such as the title in the rewards layout, are not part of this union.
 */
export type SkinName = keyof typeof skins;

/**
 * Answers with the general `Skin`, so a caller can ask any row for `grid`, `states` or `icon`; on
 * the exact row types a property that some rows lack could not be read. The result is the row of
 * the table itself, not a copy.
 */
export const getSkinInfo = (name: SkinName): Skin => skins[name];
