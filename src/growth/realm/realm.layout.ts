/*
 * Describes the parts of the realm page and its dialogs as data: sizes, places, pictures and the
 * var names by which the views reach them. The keys of the exported object bear the names of view
 * and dialog classes, and embed and list cells refer to such names. The constants and helpers
 * before it serve the ring, the strip and the gain cells, which repeat the same parts. Names,
 * numbering and anchors have to match the classes, which look parts up by name and centre clips on
 * steps.
 */
import { ani, box, dialog, embed, image, label, list, type Part, view } from '../../base/layout';
import { centered, colors, fill, pages, picture, popPanel, texts } from '../../base/theme';
import { tapToClose } from '../shared/layoutParts';

/**
 * The size is that of the box and the progress clip; HierarchyMiddleStateView uses its half, 187,
 * for the sweep, so both change together. The radius runs from the middle to the centre of a step:
 * 150 plus half a step of 36 is 186, just inside the box.
 */
const ring = { size: 374, radius: 150 };
const step = 72;
/**
 * From one step's corner to the next: 72 of step and 3 of gap. The lines are this long and start
 * half a step in, so each reaches from centre to centre.
 */
const stripPitch = 75;
/**
 * Eight pitches and the ninth step: 8 × 75 + 72 = 672.
 */
const strip = { width: 8 * stripPitch + step, height: 88 };
/** In the order in which they are lit. */
const trigrams = [8, 5, 4, 2, 7, 6, 3, 1];

/**
 * One numbered step. The number is the position counted from 1, as getParts looks it up, while the
 * sign comes from the list above: stateView1 and botState1 both show sign 8.
 */
const trigram = (name: string, index: number, x: number, y: number): Part =>
  embed('HierarchyBaguaView', {
    var: `${name}${index + 1}`,
    on: ['click'],
    x,
    y,
    templateParam: `imgSign.skin=state/img_bagua0${trigrams[index]}.png`,
  });

/**
 * The ninth step goes without imgSign, since HierarchyBreakView swaps the picture of imgState
 * instead.
 */
const station = (sign: boolean) =>
  view({ width: step, height: step }, [
    image({
      var: 'imgState',
      skin: 'state/img_tupo02.png',
      width: step,
      height: step,
    }),
    ...(sign ? [image({ var: 'imgSign', centerX: 0, centerY: 0, width: 40, height: 40 })] : []),
    picture('common/img_xuanzhong.png', { var: 'imgSelected', width: step, height: step, visible: false }),
  ]);

/**
 * Four parts side by side: 160 for the name, 128 for the old value, 64 for the arrow and 128 for
 * the new value make 480.
 */
const line = { width: 480, height: 40 };
const success = { width: 640, height: 656 };
/**
 * The icon is as wide as a line is high, 40, which leaves 8 before the text.
 */
const iconRoom = 48;
/**
 * Used bare and, shifted by iconRoom, in the cell with an icon; both therefore have the three
 * labels that HierarchyLvupCellView writes to.
 */
const gainCell = [
  label({ var: 'lblAtt', ...texts.text, valign: 'middle', width: 160, height: line.height }),
  label({ var: 'lblCurVal', ...texts.text, ...centered, x: 160, width: 128, height: line.height }),
  picture('common/img_xiala.png', {
    x: 320,
    y: line.height / 2,
    anchorX: 0.5,
    anchorY: 0.5,
    rotation: -90,
  }),
  label({ var: 'lblNextVal', ...texts.value, ...centered, x: 352, width: 128, height: line.height }),
];

export default {
  HierarchyBaguaView: station(true),
  HierarchyBreakView: station(false),

  HierarchyMiddleStateView: view({ width: 720, height: 456 }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0 }),
    box({ centerX: 0, y: 80, width: ring.size, height: ring.size }, [
      ani({ var: 'aniProgress', skin: 'ani.d/jingjie/jindu.json', width: ring.size, height: ring.size }),
      ...trigrams.map((_, index) => {
        // A quarter turn back puts the first step on top; y grows downwards, so the others follow
        // clockwise, 45 degrees apart.
        const angle = (index / trigrams.length) * 2 * Math.PI - Math.PI / 2;
        // From the centre out by the radius, then back by half a step to the corner. Index 0 gives
        // x 187 − 36 = 151 and y 187 − 150 − 36 = 1; index 2, at the right, gives 301 and 151.
        const place = (turn: number): number => Math.round(ring.size / 2 + ring.radius * turn - step / 2);
        return trigram('stateView', index, place(Math.cos(angle)), place(Math.sin(angle)));
      }),
      ani({
        anchorX: 0.5,
        anchorY: 0.5,
        var: 'aniSelect',
        skin: 'ani.d/jingjie/dianji.json',
        mouseEnabled: false,
      }),
      ani({
        anchorX: 0.5,
        anchorY: 0.5,
        var: 'aniStep',
        skin: 'ani.d/jingjie/jinjie.json',
        autoPlay: false,
        mouseEnabled: false,
      }),
    ]),
  ]),

  HierarchyBottomView: view(strip, [
    ...trigrams.slice(1).map((_, index) =>
      image({
        var: `imgLine${index + 1}`,
        skin: 'state/img_jingdutiao.png',
        x: index * stripPitch + step / 2,
        y: step / 2 - 6,
        width: stripPitch,
      }),
    ),
    ...trigrams.map((_, index) => trigram('botState', index, index * stripPitch, 0)),
    embed('HierarchyBreakView', { var: 'botState9', on: ['click'], x: 8 * stripPitch }),
  ]),

  HierarchyLvupCellView: view(line, gainCell),

  HierarchyBaseAttrCellView: view({ ...line, width: iconRoom + line.width }, [
    image({ var: 'imgIcon', width: line.height, height: line.height }),
    box({ x: iconRoom, ...line, mouseThrough: true }, gainCell),
  ]),

  HierarchyLvupSuccessDlg: dialog(success, [
    popPanel({ width: success.width, title: '突破成功', close: false }),
    // Behind what has been reached.
    ani({
      var: 'aniShine',
      skin: 'ani.d/common_effect.json',
      autoPlay: false,
      centerX: 200,
      y: 100,
      alpha: 0.6,
    }),
    embed('HierarchyBaseAttrCellView', { var: 'cellView1', centerX: 0, y: 120 }),
    embed('HierarchyBaseAttrCellView', { var: 'cellView2', centerX: 0, y: 168 }),
    picture('common/img_fengexian.png', { centerX: 0, y: 220, width: 528 }),
    list({
      var: 'lstSteps',
      cell: 'HierarchyBaseAttrCellView',
      centerX: 0,
      y: 232,
      width: iconRoom + line.width,
      height: 8 * line.height,
    }),
    tapToClose({ bottom: 24, width: success.width }),
  ]),

  HierarchyView: view({ ...pages.doubleSize, ...fill }, [
    embed('HierarchyMiddleStateView', { var: 'baguaTopView', top: 8 }),
    image({ var: 'imgLayer', centerX: 0, top: 240 }),
    image({ var: 'imgStage', centerX: 0, top: 304 }),
    label({ var: 'lblLevel', ...texts.heading, ...centered, left: 0, right: 0, top: 472, height: 40 }),
    embed('HierarchyBottomView', { var: 'baguaBotView', centerX: 0, top: 528 }),
    label({
      var: 'lblAttName',
      ...texts.text,
      align: 'right',
      valign: 'middle',
      x: 120,
      top: 632,
      width: 160,
      height: 40,
    }),
    label({ var: 'lblAttValue', ...texts.text, ...centered, x: 288, top: 632, width: 112, height: 40 }),
    picture('common/img_xiala.png', {
      var: 'imgAttArrow',
      x: 416,
      top: 636,
      anchorX: 0.5,
      anchorY: 0.5,
      rotation: -90,
    }),
    label({ var: 'lblAttAdd', ...texts.value, valign: 'middle', x: 448, top: 632, width: 160, height: 40 }),
    image({ var: 'imgLvlState', centerX: 0, top: 624, visible: false }),
    embed('GrowPanel', { var: 'viewGrow', x: 24, top: 696 }),
    embed('HierarchyLvlUpView', { var: 'viewAdvance', ...fill, visible: false }),
    ani({
      var: 'aniLvlUp',
      skin: 'ani.d/jingjie/jinjie.json',
      autoPlay: false,
      visible: false,
      centerX: 0,
      top: 400,
    }),
  ]),

  HierarchyLvlUpView: view({ ...pages.doubleSize }, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.6, mouseEnabled: true }),
    box({ centerX: 0, top: 80, width: 640, height: 760 }, [
      picture('common/img_tanchuang.png', { ...fill }),
      label({
        ...texts.title,
        ...centered,
        color: colors.brightGold,
        text: '破境',
        y: 24,
        width: 640,
        height: 56,
      }),
      image({ var: 'imgPreState', centerX: -160, y: 112 }),
      picture('common/img_xiala.png', { x: 320, y: 144, anchorX: 0.5, anchorY: 0.5, rotation: -90 }),
      image({ var: 'imgState', centerX: 160, y: 112 }),
      list({
        var: 'lstAtts',
        cell: 'HierarchyAttCell',
        centerX: 0,
        y: 216,
        width: line.width,
        height: 264,
      }),
      embed('GrowPanel', { var: 'viewGrow', x: 24, y: 504, width: 592 }),
      embed('ConditionProcessView', {
        var: 'viewDemand',
        comleteColor: '#00ff06',
        centerX: 0,
        y: 552,
        visible: false,
      }),
    ]),
  ]),
};
