/*
 * Lays out the account input and the server selector on the very same spot, with the start button
 * below them. Since the two boxes cover each other (both at 120/48, 480 by 80), LoginStartGame has
 * to hide one whenever it shows the other.
 */
import { box, image, input, label, view } from '../../base/layout';
import { centered, colors, fontSizes, goldButton, picture, texts } from '../../base/theme';

/**
 * The `var` names return as declared fields in LoginStartGame, down to the spelling `inputAccout`,
 * so a rename has to be made in both places.
 */
export default {
  LoginStartGame: view({ width: 720, height: 320 }, [
    box({ var: 'inputAccout', x: 120, y: 48, width: 480, height: 80 }, [
      picture('common/img_shuru.png', { width: 480, height: 80 }),
      label({ ...texts.text, ...centered, text: '账号', color: colors.gold, x: 16, width: 72, height: 80 }),
      input({
        ...texts.text,
        var: 'account',
        prompt: '点击输入账号',
        promptColor: colors.dim,
        maxChars: 32,
        x: 96,
        width: 368,
        height: 80,
        valign: 'middle',
      }),
    ]),
    box({ var: 'selector', x: 120, y: 48, width: 480, height: 80, on: 'click' }, [
      picture('common/img_shuru.png', { width: 480, height: 80 }),
      image({ var: 'openStatusIcon', x: 24, y: 24, width: 32, height: 32 }),
      label({
        ...texts.text,
        var: 'serverName',
        x: 72,
        width: 304,
        height: 80,
        valign: 'middle',
        overflow: 'ellipsis',
      }),
      label({
        ...texts.text,
        ...centered,
        var: 'lblSelect',
        text: '选区',
        color: colors.gold,
        x: 384,
        width: 80,
        height: 80,
      }),
    ]),
    goldButton({
      var: 'btnStart',
      label: '开始游戏',
      labelSize: fontSizes.title,
      x: 200,
      y: 184,
      width: 320,
      height: 96,
    }),
  ]),
};
