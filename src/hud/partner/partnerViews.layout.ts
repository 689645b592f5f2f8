/*
 * Lays out the level-up banner and the partner's head by fixed positions; a `var` names a node so
 * that the view class can reach it. Later children lie over earlier ones, so their order matters
 * as much as their places.
 */
import { box, image, label, view } from '../../base/layout';
import { centered, colors, picture, texts } from '../../base/theme';
import { ground } from '../ground';

/**
 * Both numbers are 160 wide in a row of 480: the old one takes 0 to 160, the new one 320 to 480,
 * and the arrow stands at 240 between them.
 */
const level = { ...texts.title, ...centered, fontSize: 56, color: colors.brightGold, width: 160, height: 80 };

/**
 * In the head cell, boxHead leaves 9 on each side of 72 (9 + 54 + 9), where the health ring shows.
 */
export default {
  LevelUpEffectView: view({ width: 720, height: 200, mouseEnabled: false }, [
    // Over the hero's head, between the same lines as a new feature.
    box({ var: 'viewLevelUpBg', y: 32, width: 720, height: 136 }, [
      ground(),
      picture('common/img_fengexian.png', { top: -2, width: 720 }),
      picture('common/img_fengexian.png', { bottom: -2, width: 720 }),
    ]),
    box({ var: 'viewLevelUp', x: 360, y: 100 }),
    box({ var: 'boxLevelUp', x: 120, y: 80, width: 480, height: 80 }, [
      label({ ...texts.heading, ...centered, text: '等级提升', y: -40, width: 480, height: 40 }),
      label({ ...level, var: 'fcLastLevel' }),
      picture('common/img_xiala.png', {
        var: 'imgArrow',
        x: 240,
        y: 40,
        width: 48,
        height: 48,
        anchorX: 0.5,
        anchorY: 0.5,
        rotation: 270,
      }),
      label({ ...level, var: 'fcCurLevel', x: 320 }),
    ]),
  ]),

  PartnerHeadCellView: view({ width: 72, height: 74 }, [
    image({ skin: 'home/img_qiu.png', width: 72, height: 72 }),
    image({ var: 'imgHp', skin: 'home/img_xueqiu.png', width: 72, height: 72 }),
    box({ var: 'boxHead', x: 9, y: 9, width: 54, height: 54 }, [
      image({ var: 'imgHead', width: 54, height: 54 }),
    ]),
    box({ var: 'boxMask', width: 72, height: 72 }, [
      image({ skin: 'home/img_qiu.png', width: 72, height: 72, alpha: 0.8 }),
    ]),
    image({ var: 'imgLock', skin: 'home/img_suo.png', x: 18, y: 14, width: 36, height: 36 }),
    label({
      ...texts.outlined,
      ...centered,
      var: 'lblTick',
      width: 72,
      height: 72,
    }),
  ]),
};
