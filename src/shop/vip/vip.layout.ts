/*
 * Describes the parts and places of the member dialog and of the daily gift's reward dialog.
 * Shared looks come from the theme helpers, and the numbers here set positions and sizes. A part
 * with a `var` can be reached under that name, so renaming one here means renaming it in the code
 * that uses it. Some parts share one place and start hidden, such as the mark for a taken gift
 * over the button that claims it; the code must switch between them.
 */
import { box, button, dialog, html, image, label, list, panel } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fullPanel,
  goldButton,
  iconButton,
  picture,
  popPanel,
  primaryButton,
  progress,
  texts,
} from '../../base/theme';

/**
 * Shared by the reward dialog and its panel, so that both keep one width. The parts inside have
 * numbers of their own that fit 640, such as 32 + 576 + 32 for the frame and 40 + 560 + 40 for the
 * label, and must be changed along with it.
 */
const popWidth = 640;

/**
 * In VipDlg the top strip is centred on 168: the frame is 112 + 112 / 2, the progress box 120 + 96
 * / 2, and the hidden lblTop 144 + 48 / 2, which covers the same 296 of width as the box. The
 * frame of the privilege text and its panel are pinned at both top and bottom, so they take up the
 * height that a taller screen adds, while the gift area keeps its distance from the bottom.
 */
export default {
  VipDlg: dialog({}, [
    fullPanel({ title: '会员' }),
    column({}, [
      picture('common/img_neikuang.png', { left: 24, right: 24, top: 112, height: 112 }),
      image({ var: 'imgCurrent', x: 40, top: 142, width: 96, height: 52 }),
      box({ var: 'boxProgress', x: 144, top: 120, width: 296, height: 96 }, [
        progress({ var: 'barExp', y: 16, width: 296 }),
        label({
          var: 'lblExp',
          ...texts.small,
          ...centered,
          y: 12,
          width: 296,
          height: 32,
          color: colors.text,
        }),
        label({ var: 'lblMissing', ...texts.small, ...centered, y: 52, width: 296, height: 32 }),
      ]),
      image({ var: 'imgNext', x: 448, top: 142, width: 96, height: 52 }),
      goldButton({ var: 'btnRecharge', label: '充值', right: 32, top: 130, width: 136, height: 76 }),

      image({ var: 'imgAd', left: 24, right: 24, top: 240, height: 168 }),
      image({ var: 'imgIcon', x: 48, top: 260, width: 128, height: 128 }),
      label({ var: 'lblTitle', ...texts.title, ...centered, left: 184, right: 184, top: 300, height: 48 }),
      box({ var: 'boxDaily', right: 40, top: 264, width: 120, height: 120, on: 'click' }, [
        button({ var: 'btnDaily', skin: 'vip/btn_libao.png', width: 96, height: 96, x: 12 }),
        label({ ...texts.outlined, ...centered, text: '每日礼包', y: 92, width: 120, height: 28 }),
      ]),
      iconButton('common/btn_zuo.png', { var: 'btnLeft', x: 24, top: 584 }),
      iconButton('common/btn_you.png', { var: 'btnRight', right: 24, top: 584 }),

      picture('common/img_liebiaokuang.png', { left: 104, right: 104, top: 424, bottom: 448 }),
      panel({ var: 'panText', left: 128, right: 112, top: 440, bottom: 464, vScrollBarSkin: '' }, [
        html({
          var: 'divText',
          textStyle: { fontSize: 22, color: '#ffffff', leading: 8, valign: 'middle' },
          width: 472,
        }),
      ]),

      image({ var: 'imgGift', left: 24, right: 24, bottom: 136, height: 296 }),
      label({ var: 'lblGift', ...texts.heading, ...centered, left: 40, right: 40, bottom: 376, height: 40 }),
      list({
        var: 'lstGift',
        cell: 'ItemIconView',
        centerX: 0,
        bottom: 264,
        width: 400,
        height: 96,
        repeatY: 1,
        spaceX: 8,
      }),
      label({
        var: 'lblTop',
        ...texts.value,
        ...centered,
        x: 144,
        top: 144,
        width: 296,
        height: 48,
        visible: false,
      }),
      primaryButton({ var: 'btnGet', label: '领取', centerX: 0, bottom: 160 }),
      image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', centerX: 0, bottom: 168, visible: false }),
    ]),
  ]),

  GiftRewardDlg: dialog({ width: popWidth, height: 480 }, [
    popPanel({ width: popWidth, titleSkin: 'common.d/title/img_meirilibao.png' }),
    label({
      var: 'lblDesc',
      ...texts.heading,
      ...centered,
      x: 40,
      y: 112,
      width: 560,
      height: 40,
      overflow: 'shrink',
    }),
    picture('common/img_neikuang.png', { x: 32, y: 168, width: 576, height: 168 }),
    list({
      var: 'lstReward',
      cell: 'NamedRewardView',
      centerX: 0,
      y: 184,
      width: 560,
      height: 136,
      repeatY: 1,
      spaceX: 16,
      hScrollBarSkin: ' ',
    }),
    primaryButton({ var: 'btnGet', label: '领取', centerX: 0, y: 360 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', centerX: 0, y: 368, visible: false }),
  ]),
};
