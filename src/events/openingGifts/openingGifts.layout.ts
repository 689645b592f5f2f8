/*
 * Describes the page of opening packs: a row of packs on top, then the time left, a banner, the
 * rewards, the prices and the buttons. The view fills in what changes, and parts that may not
 * apply, such as the countdown and the preview, start hidden.
 */
import { box, embed, image, label, list, view } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  pages,
  picture,
  primaryButton,
  secondaryButton,
  texts,
} from '../../base/theme';

/**
 * Size of a cell and of its selection frame. Five cells and four gaps of 12 make the list 5 * 120
 * + 4 * 12 = 648 wide.
 */
const pack = { width: 120, height: 136 } as const;
/**
 * Enlarges the whole list: 512 by 208 becomes about 666 by 270, which still fits its box of 672 by
 * 288.
 */
const rewardScale = 1.3;

/**
 * Each "var" has to match a field that the view declares, and the events under "on" need their
 * handlers there, such as onLstPacksRender() and onLstPacksSelect().
 */
export default {
  ServerOpenGiftView: view({ ...pages.doubleSize, ...fill }, [
    column({}, [
      list({
        var: 'lstPacks',
        cell: {
          ...pack,
          parts: [
            picture('common/img_xuanzhong.png', { var: 'imgSelected', ...pack }),
            image({ var: 'imgPack', centerX: 0, centerY: 0, width: 112, height: 112 }),
          ],
        },
        on: ['render', 'select'],
        selectEnable: true,
        centerX: 0,
        top: 8,
        width: 5 * pack.width + 4 * 12,
        height: pack.height,
        repeatY: 1,
        spaceX: 12,
      }),
      label({
        var: 'lblTime',
        ...texts.value,
        ...centered,
        visible: false,
        centerX: 0,
        top: 152,
        width: 400,
        height: 32,
      }),
      image({ var: 'imgBanner', x: 24, top: 192, width: 672, height: 200 }),
      picture('common/img_neikuang.png', { x: 24, top: 408, width: 672, height: 320 }),
      box({ x: 24, top: 424, width: 672, height: 288, mouseThrough: true }, [
        list({
          var: 'lstReward',
          cell: 'ItemIconView',
          centerY: 0,
          scaleX: rewardScale,
          scaleY: rewardScale,
          width: 512,
          height: 208,
          repeatX: 2,
          spaceX: 8,
          spaceY: 8,
        }),
      ]),
      label({
        var: 'lblDiscount',
        ...texts.heading,
        ...centered,
        color: colors.brightGold,
        centerX: 0,
        top: 744,
        width: 320,
        height: 40,
      }),
      label({ ...texts.small, text: '原价', valign: 'middle', x: 176, top: 792, height: 40 }),
      embed('ListPrice', { var: 'viewListPrice', x: 232, top: 796, mouseEnabled: false }),
      label({ ...texts.small, text: '现价', valign: 'middle', x: 384, top: 792, height: 40 }),
      image({ var: 'imgCost', x: 440, top: 792, width: 40, height: 40 }),
      label({ var: 'lblCost', ...texts.heading, valign: 'middle', x: 488, top: 792, width: 160, height: 40 }),
      secondaryButton({ var: 'btnPreview', label: '预览', visible: false, x: 48, top: 856, width: 160 }),
      primaryButton({ var: 'btnBuy', label: '购买', centerX: 0, top: 856 }),
    ]),
  ]),
};
