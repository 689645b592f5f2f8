/*
 * Lays out the page that sells the ring gifts: a row of tabs, a frame that explains the ring and a
 * second frame with the gift, its price and the button. All but the tabs sit in `boxGift`, which
 * starts hidden until the view has its data. Names under `var` match the fields of
 * `SpecialRingGiftView`, and the tab list's `render` and `select` are answered by its
 * `onLstBtnsRender` and `onLstBtnsSelect`.
 */
import { ani, box, embed, hbox, image, label, list, view } from '../../base/layout';
import { centered, colors, fill, fontSizes, goldButton, pages, picture, texts } from '../../base/theme';
import { priceTag } from '../shared/priceTag';

/**
 * Cell, picture and list width all follow from this: three tabs and two gaps of 12 make 3 * 216 +
 * 24 = 672.
 */
const tabWidth = 216;

/**
 * Some parts depend on each other. `imgDiscount` and `fontDisc` share one rectangle, so the text
 * lies on the picture and both must move together. `aniRing` and `boxRewards` take turns, since
 * `showGroup` shows one and hides the other. The width of `boxPrice` is only a starting value that
 * `showPrice` replaces. Offsets within `boxGift` count from its own edges: the first frame ends at
 * 392 and the second begins at 408.
 */
export default {
  SpecialRingGiftView: view({ ...pages.doubleSize, ...fill }, [
    list({
      var: 'lstBtns',
      cell: { width: tabWidth, height: 88, parts: [image({ var: 'imgTab', width: tabWidth, height: 88 })] },
      on: ['render', 'select'],
      selectEnable: true,
      x: 24,
      top: 8,
      width: 3 * tabWidth + 2 * 12,
      height: 88,
      repeatY: 1,
      spaceX: 12,
    }),
    box({ var: 'boxGift', left: 24, right: 24, top: 112, bottom: 16, visible: false }, [
      picture('common/img_neikuang.png', { left: 0, right: 0, top: 0, height: 392 }),
      image({ var: 'imgDesc', centerX: 0, top: 16, width: 480, height: 56 }),
      ani({ var: 'aniView', centerX: 0, top: 208, width: 8, height: 8, mouseEnabled: false }),
      image({ var: 'imgSkill', x: 24, top: 288, width: 80, height: 80 }),
      label({
        var: 'lblDesc',
        ...texts.text,
        color: colors.brightGold,
        wordWrap: true,
        x: 120,
        top: 276,
        width: 528,
        height: 56,
        leading: 4,
        fontSize: 20,
      }),
      label({
        var: 'textDesc',
        ...texts.small,
        x: 120,
        top: 332,
        width: 528,
        height: 48,
        fontSize: 20,
      }),

      picture('common/img_neikuang.png', { left: 0, right: 0, top: 408, bottom: 0 }),
      label({
        var: 'lblHead',
        ...texts.title,
        ...centered,
        overflow: 'shrink',
        left: 120,
        right: 120,
        top: 424,
        height: 48,
      }),
      image({
        var: 'imgDiscount',
        skin: 'common/img_xiaobiaoti.png',
        x: 16,
        top: 424,
        width: 112,
        height: 48,
      }),
      label({
        var: 'fontDisc',
        ...texts.heading,
        ...centered,
        color: colors.brightGold,
        x: 16,
        top: 424,
        width: 112,
        height: 48,
      }),
      ani({ var: 'aniRing', centerX: 0, top: 644, width: 8, height: 8, mouseEnabled: false }),
      hbox({ var: 'boxRewards', centerX: 0, top: 496, height: 96, space: 16, filterVisible: true }, [
        [0, 1, 2, 3].map(() => embed('NewItemIcon', {})),
      ]),
      label({
        var: 'lblExplain',
        ...texts.small,
        ...centered,
        overflow: 'shrink',
        left: 24,
        right: 24,
        top: 644,
        height: 32,
      }),
      box({ var: 'boxPrice', centerX: 0, top: 684, width: 320, height: 40 }, [
        embed('ListPrice', { var: 'boxOriPrice', x: 0, y: 4 }),
        priceTag({ fontSize: fontSizes.heading, x: 176, y: 4, width: 144 }),
      ]),
      goldButton({ var: 'btnGet', centerX: 0, top: 728 }),
      label({
        var: 'lblCdt',
        ...texts.warning,
        ...centered,
        overflow: 'shrink',
        left: 24,
        right: 24,
        top: 808,
        height: 36,
      }),
    ]),
  ]),
};
