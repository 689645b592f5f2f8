/*
 * Describes as plain data what the guide's overlay, its tip, the speech and the opening story look
 * like. The keys are the names under which the classes are registered, and each `var` names a
 * field or handler target on the class, so a rename has to be made on both sides.
 */
import { ani, box, embed, image, label, part, view } from '../../base/layout';
import { centered, colors, picture, popPanel, primaryButton, texts } from '../../base/theme';
import { storyGuideTarget } from './guideTargets';

/**
 * The title panel and the name line take their width from here. Other children carry their own
 * numbers that fit 640, such as the parchment with 40 + 560 + 40.
 */
const story = { width: 640, height: 760 };

/** Out of sight until the first layout. */
const offStage = { anchorX: 0.5, anchorY: 0.5, x: -200, y: -200, mouseEnabled: false } as const;

/**
 * Some numbers belong together with code. The speech text starts 32 below the parchment's top, so
 * the padding of 62 in GuideSpecialDlg leaves 30 under it. The tip's arrow at y 84 is its height
 * plus 4, as `pointTo` sets it for a tip above the target. `aniBtn` lies on the same spot as
 * `btnEnter` and has its mouse input off, so that the button gets the taps.
 */
export default {
  GuideDlg: view({}, [
    box({ var: 'boxShade', alpha: 0.4, mouseEnabled: false }),
    ani({ var: 'aniTarget', ...offStage }),
    image({ var: 'imgHand', ...offStage, width: 96, height: 96 }),
    embed('GuideTipView', { var: 'viewTip', visible: false, mouseEnabled: false }),
  ]),

  GuideTipView: view({ width: 336, height: 80 }, [
    picture('common/img_yangpizhi.png', { width: 336, height: 80 }),
    picture('common/img_xiala.png', { var: 'imgArrow', anchorX: 0.5, anchorY: 0.5, x: 168, y: 84 }),
    label({
      ...texts.ink,
      var: 'lblTips',
      valign: 'middle',
      wordWrap: true,
      overflow: 'shrink',
      x: 24,
      y: 8,
      width: 288,
      height: 64,
    }),
  ]),

  GuideSpecialDlg: view({ width: 656, height: 160 }, [
    box({ var: 'box', width: 656, height: 160 }, [
      picture('common/img_yangpizhi.png', { var: 'imgContent', x: 72, width: 584, height: 122 }),
      picture('common/img_frame.png', { y: 8, width: 112, height: 112 }),
      image({ skin: 'role.d/female/0.jpg', x: 8, y: 16, width: 96, height: 96 }),
      part('Label', {
        var: 'lblText',
        runtime: 'TalkLabel',
        ...texts.ink,
        wordWrap: true,
        leading: 6,
        x: 136,
        y: 32,
        width: 488,
      }),
    ]),
  ]),

  PlotBelleGoDlg: view({ ...story }, [
    popPanel({ width: story.width, title: '栖霞城', close: false }),
    picture('common/img_frame.png', { centerX: 0, y: 120, width: 176, height: 176 }),
    image({ skin: 'role.d/female/0.jpg', centerX: 0, y: 128, width: 160, height: 160 }),
    label({ ...texts.heading, ...centered, text: '黄莺', y: 304, width: story.width, height: 40 }),
    picture('common/img_yangpizhi.png', { x: 40, y: 360, width: 560, height: 208 }),
    label({
      ...texts.ink,
      color: colors.ink,
      text: '你醒了？昨夜城外的桃林起了妖雾，是巡夜的人把你背回来的。\n城主说，醒来的人都有一副好身手。他正等着见你，我们走吧。',
      wordWrap: true,
      leading: 10,
      x: 72,
      y: 392,
      width: 496,
      height: 152,
    }),
    primaryButton({
      var: 'btnEnter',
      label: '出发',
      guide: storyGuideTarget,
      centerX: 0,
      y: 616,
      width: 288,
    }),
    ani({
      var: 'aniBtn',
      skin: 'ani.d/home/tongyong.json',
      autoPlay: false,
      visible: false,
      mouseEnabled: false,
      centerX: 0,
      y: 616,
      width: 288,
      height: 80,
    }),
  ]),
};
