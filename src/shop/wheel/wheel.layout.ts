/*
 * Lays out the page of the investment wheel: log lines at the top, the wheel in the middle, the
 * cost and the button at the bottom. The parts of the wheel share one square box and are placed
 * from its centre. Pictures that turn are anchored at that point, while rates and lamps get a
 * rounded top left corner from `around`.
 */
import { box, embed, image, label, type Part, view } from '../../base/layout';
import { centered, colors, fill, goldButton, pages, picture, texts } from '../../base/theme';

const logWidth = 548;
/**
 * Five lines of 26 make a content 130 high, while `boxLog` has 104, which is room for four; the
 * fifth starts right at its lower edge.
 */
const lineHeight = 26;
const lines = [0, 1, 2, 3, 4];
const wheelSize = 520;
/**
 * The box that holds the wheel takes its width and height from here, too, so `centre` stays its
 * middle when the size changes.
 */
const boxSize = 600;
const centre = boxSize / 2;
/**
 * The indices run from 0 to 28, so `lampsOf` puts 15 lamps into the even group and 14 into the odd
 * one.
 */
const lamps = Array.from({ length: 29 }, (_, index) => index);
const lampSize = 28;
/** Middles of the nine segments, in degrees from the top. */
const segments = [55, 90, 125, 161, 198, 235, 272, 308, 2];

/** A point around the wheel's centre. */
function around(degrees: number, radius: number, size: readonly [number, number]): { x: number; y: number } {
  // Cosine and sine count from the right, hence the 90 degrees taken off to count from the top. A
  // label of 96 by 40 at 90 degrees and radius 184 gets x = 300 + 184 - 48 = 436 and y = 300 - 20
  // = 280.
  const angle = ((degrees - 90) * Math.PI) / 180;
  return {
    x: Math.round(centre + radius * Math.cos(angle) - size[0] / 2),
    y: Math.round(centre + radius * Math.sin(angle) - size[1] / 2),
  };
}

/**
 * The middles lie 276 from the centre, so the lamp at the top covers 262 to 290: outside the
 * wheel's 260 and within the box's 300.
 */
const lamp = (index: number, skin: string, name?: string): Part =>
  image({
    var: name,
    skin,
    width: lampSize,
    height: lampSize,
    ...around((index * 360) / lamps.length, 276, [lampSize, lampSize]),
  });

/** Turns around the centre of the wheel. */
const turning = (name: string, skin: string, size: number): Part =>
  image({
    var: name,
    skin,
    x: centre,
    y: centre,
    width: size,
    height: size,
    anchorX: 0.5,
    anchorY: 0.5,
  });

/**
 * Same places as the single lamps `imgL0` and on, so a group covers the same spots with the other
 * picture. Both groups start hidden.
 */
const lampsOf = (name: string, parity: number): Part =>
  box({ var: name, width: boxSize, height: boxSize, visible: false }, [
    lamps.filter((index) => index % 2 === parity).map((index) => lamp(index, 'turntable/img_deng0.png')),
  ]);

/**
 * Keys written after a spread replace its values, so `color` has to follow `texts.heading` to have
 * an effect.
 */
export default {
  TurntableInvestView: view({ ...pages.doubleSize, ...fill }, [
    picture('common/img_heidi.png', { left: 24, right: 24, top: 4, height: 112, alpha: 0.5 }),
    box({ var: 'boxLog', centerX: 0, top: 8, width: logWidth, height: 104 }, [
      box({ var: 'boxLogContent', width: logWidth, height: lines.length * lineHeight }, [
        lines.map((line) => embed('TurntableLogCellView', { y: line * lineHeight })),
      ]),
    ]),
    label({ ...texts.text, valign: 'middle', text: '今日累充：', x: 32, top: 124, height: 40 }),
    label({
      var: 'lblTodayValue',
      ...texts.heading,
      color: colors.brightGold,
      valign: 'middle',
      x: 152,
      top: 124,
      width: 144,
      height: 40,
    }),
    label({ ...texts.text, valign: 'middle', text: '剩余时间：', x: 352, top: 124, height: 40 }),
    label({ var: 'lblTime', ...texts.value, valign: 'middle', x: 472, top: 124, width: 216, height: 40 }),

    box({ centerX: 0, centerY: 0, width: boxSize, height: boxSize }, [
      turning('imgWheel', 'turntable/img_zhuanpan.d.png', wheelSize),
      turning('imgSel0', 'turntable/img_light0.d.png', wheelSize),
      turning('imgSel1', 'turntable/img_light1.d.png', wheelSize),
      turning('imgLight0', 'turntable/img_light0.d.png', wheelSize * 0.6),
      turning('imgLight1', 'turntable/img_light1.d.png', wheelSize * 0.6),
      segments.map((degrees, index) =>
        label({
          var: `lblRate${index + 1}`,
          ...texts.heading,
          ...centered,
          stroke: 4,
          strokeColor: colors.outline,
          ...around(degrees, 184, [96, 40]),
          width: 96,
          height: 40,
        }),
      ),
      lampsOf('boxLight0', 0),
      lampsOf('boxLight1', 1),
      lamps.map((index) => lamp(index, 'turntable/img_deng1.png', `imgL${index}`)),
      image({
        var: 'imgArrow',
        skin: 'turntable/img_zhizhen.png',
        x: centre,
        y: centre,
        width: 96,
        height: 200,
        anchorX: 0.5,
        anchorY: 0.76,
      }),
    ]),

    label({
      var: 'lblNeed',
      ...texts.warning,
      ...centered,
      overflow: 'shrink',
      left: 24,
      right: 24,
      bottom: 140,
      height: 36,
    }),
    label({
      ...texts.text,
      align: 'right',
      valign: 'middle',
      text: '投入',
      x: 232,
      bottom: 100,
      width: 72,
      height: 36,
    }),
    image({ var: 'imgCost', x: 312, bottom: 102, width: 32, height: 32 }),
    label({
      var: 'lblCostVal',
      ...texts.heading,
      color: colors.brightGold,
      valign: 'middle',
      x: 352,
      bottom: 100,
      width: 160,
      height: 36,
    }),
    goldButton({ var: 'btnTurn', label: '开始投资', centerX: 0, bottom: 16 }),
  ]),
};
