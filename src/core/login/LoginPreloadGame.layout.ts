/*
 * Lays out the loading view: a progress picture over its track, an animated horse and a centred
 * message below.
 */
import { ani, image, label, view } from '../../base/layout';
import { centered, colors, texts } from '../../base/theme';

/**
 * Shared by track and fill so that they coincide; 6 + 708 leaves 6 of the 720 free on the right
 * too. The horse's x and y repeat this corner, which puts its feet on the bar's upper edge.
 */
const bar = { x: 6, y: 80, width: 708, height: 24, sizeGrid: '0,16,0,16' } as const;

export default {
  LoginPreloadGame: view({ width: 720, height: 144 }, [
    image({ ...bar, skin: 'common/bar_jindu.png' }),
    image({ ...bar, var: 'imgProgress', skin: 'common/bar_jindu$bar.png' }),
    ani({
      var: 'aniHorse',
      skin: 'login/horse.mc',
      autoPlay: true,
      x: 6,
      y: 80,
      width: 96,
      height: 80,
      anchorX: 0.5,
      anchorY: 1,
    }),
    label({
      ...texts.text,
      ...centered,
      var: 'lblMsg',
      color: colors.brightGold,
      stroke: 3,
      strokeColor: colors.outline,
      x: 160,
      y: 108,
      width: 400,
      height: 36,
    }),
  ]),
};
