/*
 * Arranges the login screen as a full background with pieces pinned to the edges or the centre
 * line, so they hold their place on other screen shapes. Two embedded views, the start controls
 * and the loading bar, share the same bottom edge of 208; LoginDlg.ts shows one and hides the
 * other.
 */
import { button, dialog, embed, image, label } from '../../base/layout';
import { centered, colors, fontSizes, picture } from '../../base/theme';

/**
 * Shared by btnNotice and btnClear, which also have the same corner position. They don't collide
 * because LoginDlg.onCreate keeps btnNotice hidden.
 */
const cornerButton = { skin: 'common/btn_xiao.png', width: 136, height: 72, sizeGrid: '0,40,0,40' } as const;

/** The page's own cover lies over the screen until these are there. */
const resources = [
  'login',
  'login/img_beijing.jpg',
  'common/btn_anniu2.png',
  'common/img_shuru.png',
  'common/img_heidi.png',
];

/**
 * Measured from the bottom, the dark strip reaches up to 120 (136 high, 16 of it off screen). The
 * version (8 to 32) and the tips (40 to 104) fit inside it, and the agreement button starts above
 * it at 128.
 */
export default {
  LoginDlg: dialog({ resources }, [
    // Larger than the design, so that tall and wide screens are covered too.
    image({
      var: 'imgBackground',
      skin: 'login/img_beijing.jpg',
      width: 1056,
      height: 1760,
      centerX: 0,
      centerY: 0,
    }),
    image({ skin: 'login/img_logo.png', width: 560, height: 280, centerX: 0, top: 152 }),
    image({
      var: 'imgAge',
      skin: 'login/img_shiling.png',
      width: 88,
      height: 112,
      left: 24,
      top: 24,
      on: 'click',
    }),
    button({ ...cornerButton, var: 'btnNotice', label: '公告', right: 16, top: 24, visible: false }),
    button({ ...cornerButton, var: 'btnClear', label: '清理', right: 16, top: 24, on: 'click' }),
    embed('LoginStartGame', { var: 'startGameContext', width: 720, height: 320, centerX: 0, bottom: 208 }),
    embed('LoginPreloadGame', {
      var: 'preloadGameContext',
      width: 720,
      height: 144,
      centerX: 0,
      bottom: 208,
    }),
    button({
      var: 'btnAgreement',
      label: '《用户协议》',
      labelSize: fontSizes.small,
      labelColors: `${colors.brightGold},${colors.brightGold},${colors.gold},${colors.dim}`,
      labelStroke: 4,
      labelStrokeColor: colors.outline,
      width: 176,
      height: 72,
      centerX: 0,
      bottom: 128,
      on: 'click',
    }),
    // Its rounded corners stay outside the screen.
    picture('common/img_heidi.png', { left: -16, right: -16, bottom: -16, height: 136, alpha: 0.7 }),
    image({ var: 'imgTips', skin: 'login/img_zhonggao.png', width: 640, height: 64, centerX: 0, bottom: 40 }),
    label({
      ...centered,
      var: 'version',
      fontSize: 18,
      color: colors.dim,
      width: 320,
      height: 24,
      centerX: 0,
      bottom: 8,
    }),
  ]),
};
