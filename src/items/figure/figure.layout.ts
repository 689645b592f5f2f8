/*
 * Places the parts of the avatar widget. Figure and shadow share one point, at half the width and
 * y 288; name and guild stand below it, while title, rank and score lie over the upper part.
 */
import { ani, box, embed, image, label, view } from '../../base/layout';
import { centered, colors, texts } from '../../base/theme';

const width = 240;

/**
 * The `var` names are the fields that the class declares, so both have to change together.
 */
export default {
  WgtAvatarView: view({ width, height: 360 }, [
    image({
      var: 'imgShadow',
      skin: 'guild/img_rolejdbg.d.png',
      x: width / 2,
      y: 288,
      anchorX: 0.5,
      anchorY: 0.5,
      width: 120,
      height: 48,
    }),
    embed('AvatarView', { var: 'boxAvatar', x: width / 2, y: 288 }),
    ani({ var: 'aniTitle', centerX: 0, y: 0, visible: false }),
    box({ var: 'rankInfo', centerX: 0, y: 56, width: 48, height: 48, visible: false }, [
      image({ var: 'rankText', width: 48, height: 48 }),
    ]),
    label({ var: 'lblName', ...texts.text, ...centered, overflow: 'shrink', y: 304, width, height: 28 }),
    label({
      var: 'lblGuildName',
      ...texts.small,
      ...centered,
      overflow: 'shrink',
      y: 332,
      width,
      height: 26,
    }),
    box({ centerX: 0, y: 4, width, height: 48 }, [
      image({ var: 'imgFightScore', width, height: 48, visible: false }),
      label({
        var: 'lblFightScore',
        ...centered,
        color: colors.gold,
        width,
        height: 48,
      }),
    ]),
  ]),
};
