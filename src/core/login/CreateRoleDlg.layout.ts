/*
 * Describes the screen for creating a role as data: background, title and age mark, the avatar
 * above, and a panel at the bottom for sex, head, name and start. The dialog class reaches the
 * parts by their `var` names, so a renamed part also needs its declared field and its click
 * handler renamed.
 */
import { box, button, dialog, image, input, label, part } from '../../base/layout';
import {
  centered,
  colors,
  fontSizes,
  goldButton,
  iconButton,
  picture,
  secondaryButton,
  texts,
} from '../../base/theme';

/**
 * The background, the panel and the skin of the sex buttons. The paths are repeated where they are
 * used, so a changed image has to be changed in both places.
 */
const resources = ['login/img_juese.jpg', 'common/img_tanchuang.png', 'wgt/btn_yeqian.png'];

/**
 * Shared so that both buttons stay alike. At x 80 and 336 they end at 304 and 560, which leaves 32
 * between them and 80 on either side of the 640 wide panel.
 */
const sexButton = {
  skin: 'wgt/btn_yeqian.png',
  sizeGrid: '0,32,0,32',
  width: 224,
  height: 72,
  labelSize: fontSizes.heading,
  labelColors: `${colors.dim},${colors.text},${colors.brightGold},${colors.dim}`,
  on: 'click',
} as const;

/**
 * Positions inside the panel count from its top left corner. The sex icons are siblings of their
 * buttons, not children, and must be moved along with them; likewise the head lies 8 inside its
 * frame. The avatar has to rest at centerX 0, because the dialog slides it back to there.
 */
export default {
  CreateRoleDlg: dialog({ resources }, [
    image({
      skin: 'login/img_juese.jpg',
      width: 1056,
      height: 1760,
      centerX: 0,
      centerY: 0,
      mouseEnabled: true,
    }),
    picture('common/img_biaoti.png', { centerX: 0, top: 24 }),
    label({ ...texts.title, ...centered, text: '创建角色', width: 432, height: 76, centerX: 0, top: 24 }),
    image({
      var: 'imgAge',
      skin: 'login/img_shiling.png',
      width: 88,
      height: 112,
      left: 24,
      top: 24,
      on: 'click',
    }),
    // Stands on the ground of the picture, which is centred.
    part('SpineView', { var: 'spAvatar', width: 560, height: 680, centerX: 0, centerY: -200 }),

    box({ width: 640, height: 464, centerX: 0, bottom: 32 }, [
      picture('common/img_tanchuang.png', { width: 640, height: 464, mouseEnabled: true }),

      button({ ...sexButton, var: 'btnMale', label: '少侠', x: 80, y: 32 }),
      button({ ...sexButton, var: 'btnFemale', label: '女侠', x: 336, y: 32 }),
      image({ var: 'imgMale', skin: 'login/img_nan.png', x: 100, y: 56, width: 32, height: 32 }),
      image({ var: 'imgFemale', skin: 'login/img_nv.png', x: 356, y: 56, width: 32, height: 32 }),

      picture('common/img_frame.png', { x: 40, y: 136, width: 112, height: 112 }),
      image({ var: 'imgHead', x: 48, y: 144, width: 96, height: 96 }),
      secondaryButton({
        var: 'btnChangeHead',
        label: '换头像',
        labelSize: fontSizes.small,
        x: 32,
        y: 256,
        width: 128,
        height: 72,
      }),

      picture('common/img_shuru.png', { x: 176, y: 152, width: 336, height: 80 }),
      input({
        ...texts.text,
        var: 'txtInputName',
        prompt: '请输入名字',
        promptColor: colors.dim,
        maxChars: 12,
        align: 'center',
        valign: 'middle',
        x: 192,
        y: 152,
        width: 304,
        height: 80,
      }),
      iconButton('common/btn_shaizi.png', { var: 'btnDice', x: 528, y: 156 }),
      label({ ...texts.small, ...centered, text: '二到五个字', x: 176, y: 240, width: 336, height: 32 }),

      box({ var: 'boxTimer', x: 176, y: 272, width: 336, height: 32 }, [
        label({ ...texts.small, ...centered, var: 'lblTimer', width: 336, height: 32 }),
      ]),
      goldButton({
        var: 'btnCreate',
        label: '开始游戏',
        labelSize: fontSizes.title,
        x: 192,
        y: 288,
        width: 304,
        height: 88,
      }),
      button({
        var: 'btnAgreement',
        label: '《用户协议》',
        labelSize: fontSizes.small,
        labelColors: `${colors.gold},${colors.gold},${colors.brightGold},${colors.dim}`,
        x: 232,
        y: 384,
        width: 176,
        height: 72,
        on: 'click',
      }),
    ]),
  ]),
};
