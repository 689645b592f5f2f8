/*
 * Places the parts of `ServerOpenFashionView` from banner down to claim button. The `var` names
 * have to match the fields declared in that class.
 */
import { embed, image, label, type Part, view } from '../../base/layout';
import { centered, fill, goldButton, pages, picture, smallButton, texts } from '../../base/theme';

/**
 * One condition's frame; `which` completes names such as `imgCdtA`. Mark and button share the
 * right edge because `showState` shows one of them at most, and both start hidden until the state
 * is known.
 */
const condition = (which: 'A' | 'B', top: number): Part[] => [
  picture('common/img_neikuang.png', { left: 24, right: 24, top, height: 112 }),
  image({ var: `imgCdt${which}`, x: 40, top: top + 16, width: 80, height: 80 }),
  label({
    var: `lblCdt${which}`,
    ...texts.text,
    valign: 'middle',
    overflow: 'shrink',
    x: 136,
    top: top + 16,
    width: 384,
    height: 80,
  }),
  image({ var: `imgOk${which}`, skin: 'common/img_dacheng.png', right: 40, top: top + 36, visible: false }),
  smallButton({ var: `btnGo${which}`, label: '前往', right: 40, top: top + 20, visible: false }),
];

/**
 * The frames are 112 high: A ends at 760, B starts at 768 and ends at 880, just above the button
 * at 892.
 */
export default {
  ServerOpenFashionView: view({ ...pages.doubleSize, ...fill }, [
    image({ var: 'imgBanner', left: 24, right: 24, top: 8, height: 200 }),
    label({ var: 'lblTicker', ...texts.value, ...centered, left: 24, right: 24, top: 216, height: 36 }),
    embed('WgtAvatarView', { var: 'boxAvatar', centerX: 0, top: 248 }),
    image({ var: 'imgFashion', x: 56, top: 304, width: 96, height: 96 }),
    label({ var: 'lblFashionName', ...texts.title, ...centered, left: 24, right: 24, top: 592, height: 48 }),
    condition('A', 648),
    condition('B', 768),
    goldButton({ var: 'btnGet', label: '免费领取', centerX: 0, top: 892 }),
  ]),
};
