/*
 * Describes the tips and their dialogs as data: an entry per view, each a tree of parts built by
 * the layout helpers. Embeds and list cells name other entries by string, so a renamed key has to
 * be renamed there as well. Parts with a var are what the classes fill, show and move by that
 * name. Some of them begin hidden and without a position, so the class that shows them must place
 * them too.
 */
import { box, dialog, embed, html, image, label, list, type Part, panel, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * The content of 308 with 22 on both sides makes 352; the widest head lines end at 128 + 204 =
 * 332.
 */
const blockWidth = 352;
/** Between the edges of the frame; what is wider is cut off. */
const contentWidth = 308;
/**
 * One part object serves both TipsBlock and ItemTipsDlg, so a change here shows in both. It comes
 * first in their lists, which keeps it behind the icon and the texts.
 */
const frame = picture('common/img_tanchuang.png', { ...fill, mouseEnabled: true });
/**
 * The dividing line and the note follow this width: 480 - 48 = 432 from x 24, and 480 - 64 = 416
 * from x 32. The head lines do not: their 328 from x 128 end at 456 and have to be changed by
 * hand.
 */
const itemTipsWidth = 480;
/**
 * Six cells of 96 with five gaps of 8 fill the list of 616 exactly, and 44 on both sides of it
 * make 704. A wider cell or gap would cost a column.
 */
const switchWidth = 704;

/** Beside an icon of 96 points that stands at 20, 24. */
const headLine = (name: string, y: number, width: number, style: object): Part =>
  label({ var: name, ...style, valign: 'middle', overflow: 'shrink', x: 128, y, width, height: 32 });

/**
 * The kind ends at 128 + 128 = 256, just before the quality picture at 264, so a longer text
 * shrinks instead of running under it. Side by side the two buttons take 320 of the 352.
 */
const block: Part[] = [
  frame,
  embed('EquipItemView', { var: 'viewItem', x: 20, y: 24 }),
  headLine('lblName', 24, 204, texts.heading),
  headLine('lblKind', 58, 128, texts.text),
  image({ var: 'imgQuality', x: 264, y: 59, width: 64, height: 30 }),
  headLine('lblLevel', 88, 204, texts.small),
  headLine('lblScore', 128, 204, { ...texts.value, color: colors.brightGold }),
  box({ var: 'boxWorn', x: 20, y: 128, width: 96, height: 32, visible: false }, [
    picture('common/img_heidi.png', fill),
    label({ ...texts.small, ...centered, color: colors.jade, text: '已穿戴', width: 96, height: 32 }),
  ]),
  picture('common/img_fengexian.png', { x: 24, y: 168, width: blockWidth - 48 }),
  panel({ var: 'panContent', x: 22, y: 184, width: contentWidth, height: 80, vScrollBarSkin: '' }, [
    html({
      var: 'hlblDesc',
      textStyle: { fontSize: 24, color: '#e7e6a7', leading: 6 },
      width: contentWidth,
    }),
  ]),
  secondaryButton({ var: 'btnSource', label: '获取途径', width: 160, height: 76, visible: false }),
  primaryButton({ var: 'btnFunc', width: 160, height: 76, visible: false }),
];

/**
 * In EquipPropsView the growth line and the properties both stand at y 40, so showing the growth
 * means moving the properties down. In GetResourceDlg four cells of 88 with three gaps of 8 fill
 * the height of 376.
 */
export default {
  EquipPropsView: view({ width: contentWidth }, [
    image({ var: 'imgTitle', height: 32 }),
    label({ var: 'lblSuit', ...texts.text, height: 32 }),
    label({ var: 'lblGrowth', ...texts.small, y: 40, visible: false }),
    html({
      var: 'hlblProps',
      textStyle: { fontSize: 24, color: '#ffffff', leading: 8, wordWrap: false },
      y: 40,
      width: contentWidth,
    }),
    image({
      var: 'imgLuck',
      skin: 'common/img_xiang.png',
      on: 'click',
      x: 150,
      scaleX: 0.9,
      scaleY: 0.9,
      visible: false,
    }),
  ]),

  TipsBlock: view({ width: blockWidth, height: 360 }, block),

  /** As high as its blocks. */
  EquipCompareTipsDlg: view({}, [
    embed('EquipTipsView', { var: 'viewTips', visible: false }),
    embed('EquipTipsView', { var: 'viewWearTips' }),
  ]),
  EquipGemTipsDlg: view({}, [embed('TipsBlock', { var: 'viewTips' })]),

  /** The class places what stands below the note. */
  ItemTipsDlg: dialog({ width: itemTipsWidth, height: 360 }, [
    frame,
    embed('BaseIcon', { var: 'viewIcon', x: 24, y: 28, showItemInfo: false }),
    headLine('lblName', 28, 328, texts.heading),
    image({ var: 'imgQuality', x: 128, y: 66, width: 64, height: 30 }),
    label({ var: 'lblLevel', ...texts.small, valign: 'middle', x: 208, y: 64, width: 240, height: 32 }),
    headLine('lblCount', 100, 328, texts.value),
    picture('common/img_fengexian.png', { x: 24, y: 144, width: itemTipsWidth - 48 }),
    label({
      var: 'lblDesc',
      ...texts.text,
      leading: 6,
      wordWrap: true,
      x: 32,
      y: 160,
      width: itemTipsWidth - 64,
    }),
    secondaryButton({ var: 'btnSource', label: '获取途径', height: 76, visible: false }),
    primaryButton({ var: 'btnOK', label: '使用', height: 76, visible: false }),
  ]),

  GetResourceDlg: dialog({ width: 560, height: 640 }, [
    popPanel({ width: 560, title: '获取途径' }),
    embed('BaseIcon', { var: 'viewIcon', x: 48, y: 104, showItemInfo: false }),
    label({
      var: 'lblName',
      ...texts.heading,
      valign: 'middle',
      overflow: 'shrink',
      x: 160,
      y: 104,
      width: 352,
      height: 96,
    }),
    list({
      var: 'lstSource',
      cell: 'GetResourceCellView',
      on: 'cellChildClick',
      empty: '暂无获取途径',
      vScrollBarSkin: '',
      spaceY: 8,
      x: 40,
      y: 216,
      width: 480,
      height: 376,
    }),
  ]),
  GetResourceCellView: view({ width: 480, height: 88 }, [
    picture('common/img_neikuang.png', fill),
    image({ var: 'imgIcon', x: 12, y: 12, width: 64, height: 64 }),
    label({
      var: 'lblName',
      ...texts.text,
      valign: 'middle',
      overflow: 'shrink',
      x: 92,
      width: 232,
      height: 88,
    }),
    smallButton({ var: 'btnGo', label: '前往', right: 8, centerY: 0 }),
  ]),

  EquipSwitchDlg: dialog({ width: switchWidth, height: 640 }, [
    popPanel({ width: switchWidth, title: '更换装备' }),
    list({
      var: 'lstEquip',
      cell: 'EquipSwitchCellView',
      on: 'cellClick',
      vScrollBarSkin: '',
      spaceX: 8,
      spaceY: 16,
      x: 44,
      y: 112,
      width: 616,
      height: 440,
    }),
    label({
      var: 'lblNone',
      ...texts.text,
      ...centered,
      text: '当前部位无装备可更换',
      x: 44,
      y: 560,
      width: 616,
      height: 32,
    }),
  ]),
  EquipSwitchCellView: view({ width: 96, height: 96 }, [
    picture('common/img_frame.png', { x: 4, y: 4 }),
    embed('EquipItemView', { var: 'viewItem' }),
  ]),
};
