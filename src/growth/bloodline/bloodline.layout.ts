/*
 * Lays out the constellation page as one column under a name, a level and a button for the total
 * properties. Inside the sky the star animation comes first, then dots, nodes and a second
 * animation that starts hidden and does not play by itself. The sky reaches from 72 to 572, so the
 * property line at 624 and the grow panel at 680 stay clear of it.
 */
import { ani, box, embed, image, label, view } from '../../base/layout';
import { centered, fill, pages, smallButton, texts } from '../../base/theme';

/** Constellations are drawn in a square of this size. */
const sky = 500;

export default {
  BloodLineView: view({ ...pages.doubleSize, ...fill }, [
    box({ centerX: 0, top: 72, width: sky, height: sky }, [
      ani({ anchorX: 0.5, anchorY: 0.5, var: 'aniStar', x: sky / 2, y: sky / 2 }),
      box({ var: 'boxDots', width: sky, height: sky }),
      box({ var: 'boxNodes', width: sky, height: sky }),
      ani({
        anchorX: 0.5,
        anchorY: 0.5,
        var: 'aniSky',
        skin: 'ani.d/xuemai/tupo.json',
        autoPlay: false,
        visible: false,
        x: sky / 2,
        y: sky / 2,
      }),
    ]),
    image({ var: 'imgName', x: 24, top: 16 }),
    label({ var: 'lblLvl', ...texts.heading, x: 32, top: 72 }),
    smallButton({ var: 'btnProps', label: '总属性', right: 24, top: 16 }),
    label({ var: 'lblCurProp', ...texts.value, ...centered, left: 0, right: 0, top: 624, height: 40 }),
    embed('GrowPanel', { var: 'viewGrow', x: 24, top: 680 }),
  ]),
};
