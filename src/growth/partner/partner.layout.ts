/*
 * Describes the partner's views, cells and dialogs as data: the default export maps each name to a
 * tree of parts made by the helpers of `layout` and `theme`. A `var` gives a part the name under
 * which its class declares it, and `on` names events that end in handlers such as
 * `onLstSkillsRender`. Sizes and part builders used in several places come first, so that cells
 * and their containers work from the same numbers.
 */
import {
  ani,
  box,
  button,
  dialog,
  embed,
  html,
  image,
  label,
  list,
  type Part,
  type Props,
  view,
} from '../../base/layout';
import {
  centered,
  colors,
  fill,
  framedList,
  pages,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  section,
  smallButton,
  texts,
} from '../../base/theme';
import { arrowRight, tapToClose } from '../shared/layoutParts';

/** Of a skill in the strip; five are in sight. */
const skill = { width: 96, height: 144, pitch: 104 } as const;
/**
 * Exactly five cells wide: five pitches of 104 less the gap after the last cell give 5 × 104 − 8 =
 * 512. The same gap of 8 is the `spaceX` of the list. `PartnerSkllListView` has the five again as
 * `shownCells`, so both must change together. `PartnerDetailsView` lays a second box of this size
 * over the strip, which keeps `aniUnlock` in the same coordinates as the cells.
 */
const strip = { width: 5 * skill.pitch - 8, height: skill.height } as const;
/**
 * The indices 0 to 9. `starRow` makes one star from each, so this length sets the number of stars
 * in a row.
 */
const stars = Array.from({ length: 10 }, (_, index) => index);
/**
 * Shared by the two property cells. In `PartnerDetailsView` three of them with gaps of 40 take 3 ×
 * 184 + 2 × 40 = 632 of the list's 640; in `PartnerAdditionDlg` two with a gap of 32 take 400 of
 * 448. A cell more than 2 wider would no longer fit three across.
 */
const property = { width: 184, height: 32 } as const;
/**
 * Size of a `PartnerSkillLvCellView`. Its texts end at x 440, since 344 + 96 and 24 + 416 both
 * come to that, and the remaining 216 belong to the two buttons. The buff text ends at y 172, 12
 * above the lower edge.
 */
const row = { width: 656, height: 184 } as const;
/**
 * The height is just a start: `PartnerSkillTipDlg` adds to it in `onCreate`, and the background is
 * set to fill the dialog. Both texts begin at y 84 here, and the second is moved below the first
 * once there is a buff. They end at x 144 + 376 = 520, which leaves the same margin of 40 as on
 * the left.
 */
const tip = { width: 560, height: 200 } as const;
/**
 * Size of `PartnerSkillLvUpDlg`. The box of the next level ends at y 152 + 232 = 384, and the
 * costs run from 400 to 528, leaving 112 for the buttons. The costs are 592 wide with 32 on either
 * side.
 */
const levelUp = { width: 656, height: 640 } as const;
/**
 * Size of `PartnerSkillUpgradeDlg`. The icons are centred 112 to either side of the middle, at x
 * 168 and 392, with 136 free between them for the arrow. The class repeats this 112 and the 126 of
 * the buttons as constants when it moves parts back from the middle, so a change here is needed
 * there too.
 */
const upgrade = { width: 560, height: 664 } as const;
/**
 * Size of `PartnerSkillChangeDlg`. The two texts span x 48 to 312 and 344 to 608, and the list of
 * books spans 48 to 608, so all keep a margin of 48. The list ends at y 800, which leaves 120 for
 * the button.
 */
const change = { width: 656, height: 920 } as const;
/**
 * Size of a `PartnerSkillItem`. Four across with gaps of 16 take 4 × 120 + 3 × 16 = 528 of the 560
 * that the list has.
 */
const book = { width: 120, height: 152 } as const;

/**
 * Used for the skill text and the buff text of the tip alike. Font size and leading affect the
 * `contentHeight` from which the tip works out its own height.
 */
const tipStyle = { fontSize: 20, color: '#bda57b', leading: 6 } as const;
/**
 * For texts that stand side by side to be compared: present and next level, or present and new
 * skill.
 */
const skillStyle = { fontSize: 20, color: '#ffffff', leading: 8 } as const;

/**
 * With `autoPlay` off an animation waits until code starts it, as `PartnerSkillUpgradeDlg` does
 * through `playOnce`. With the mouse off it doesn't catch clicks meant for the buttons it may
 * cover.
 */
const clip = { autoPlay: false, mouseEnabled: false } as const;

/**
 * The stars stand 43 apart, so the last one ends at 43 × 9 + 2 + 38 = 427, within the width of
 * 430. `PartnerDetailsView` puts a grey, half transparent row under a coloured one, `boxStars`;
 * both need the same geometry to coincide. That is why `props` is spread first: a caller can add a
 * `var`, but position and size given here win.
 */
const starRow = (gray: boolean, props: Props = {}): Part =>
  box(
    { ...props, x: 61, width: 430, height: 40 },
    stars.map((index) =>
      image({
        skin: 'wgt/img_star.png',
        gray,
        alpha: gray ? 0.5 : 1,
        x: 43 * index + 2,
        width: 38,
        height: 38,
      }),
    ),
  );

/**
 * Name on the left, value on the right, each with half the width: 92 of 184. Both cells that use
 * it therefore have `lblProp` and `lblValue`, the fields `SnowLotusProp` declares. A value too
 * long for its half shrinks and doesn't run into the name.
 */
const propertyCell = (width: number): Part[] => [
  label({ var: 'lblProp', ...texts.small, valign: 'middle', width: width / 2, height: property.height }),
  label({
    var: 'lblValue',
    ...texts.value,
    align: 'right',
    valign: 'middle',
    overflow: 'shrink',
    right: 0,
    width: width / 2,
    height: property.height,
  }),
];

/** A skill with the frame of its grade; `suffix` tells several in one view apart. */
const framedSkill = (suffix = ''): Part[] => [
  picture('common/img_frame.png'),
  image({ var: `img${suffix}`, x: 4, y: 4, width: 80, height: 80 }),
  image({ var: `img${suffix}Border`, width: 88, height: 88 }),
];

/** Layout of a `PartnerSkillStepDlg`: what the next step costs, with a button for one and one for all. */
const skillStep = (button: string, name: string, costs: { x: number; y: number; width: number }): Part[] => [
  embed('CostRow', { var: 'viewCosts', ...costs, height: 128 }),
  secondaryButton({ var: 'btnOneKey', label: `一键${name}`, centerX: -126, bottom: 24 }),
  primaryButton({ var: button, label: name, centerX: 126, bottom: 24 }),
  label({
    var: 'lblTop',
    ...texts.title,
    ...centered,
    text: '已满级',
    ...costs,
    height: 128,
    visible: false,
  }),
];

/**
 * The keys are also the names that `embed` and `cell` refer to: `PartnerSkillCellView` serves the
 * strip and two dialogs. `framedSkill('Now')` yields `imgNow` and `imgNowBorder`, so its suffix
 * has to agree with the fields of the class. `skillStep` supplies `viewCosts`, `btnOneKey` and
 * `lblTop`, which `PartnerSkillStepDlg` declares; `lblTop` lies exactly where the costs are,
 * because at the top it takes their place.
 */
export default {
  PartnerDetailsView: view({ ...pages.singleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    smallButton({ var: 'btnRole', label: '总属性', right: 24, top: 8 }),
    label({ var: 'lblName', ...texts.title, ...centered, centerX: 0, top: 96, width: 480, height: 48 }),
    box({ x: 24, top: 96, width: 112, height: 56 }, [
      picture('common/img_neikuang.png', { ...fill }),
      label({ var: 'lblRank', ...texts.heading, ...centered, ...fill }),
      ani({ var: 'aniRank', skin: 'ani.d/home/tongyong.json', ...clip, centerX: 0, centerY: 0 }),
    ]),
    ani({ var: 'aniBurst', skin: 'ani.d/forge/qiangxing.json', ...clip, centerX: 0, top: 160 }),
    embed('WgtAvatarView', { var: 'viewAvatar', x: 240, top: 168, figureScale: 2, mouseEnabled: false }),
    embed('PreviewArrows', { var: 'viewArrows', on: 'change', x: 24, top: 304 }),
    box({ centerX: 0, top: 520, width: 552, height: 40, mouseEnabled: false }, [
      starRow(true),
      starRow(false, { var: 'boxStars' }),
      ani({
        var: 'aniStar',
        skin: 'ani.d/forge/jinglian.json',
        ...clip,
        width: 43,
        height: 40,
      }),
    ]),
    box({ x: 24, top: 568, width: 672, height: 88 }, [
      picture('common/img_neikuang.png', { ...fill }),
      list({
        var: 'lstProps',
        cell: 'PartnerPropCellView',
        on: 'render',
        repeatX: 3,
        spaceX: 40,
        x: 16,
        y: 12,
        width: 640,
        height: 64,
      }),
    ]),
    embed('PartnerSkllListView', { var: 'viewSkills', centerX: 0, top: 672 }),
    box({ centerX: 0, top: 672, ...strip, mouseEnabled: false }, [
      ani({ var: 'aniUnlock', skin: 'ani.d/forge/baoshi.json', ...clip, width: 204, height: 88 }),
    ]),
    embed('GrowPanel', { var: 'viewGrow', x: 24, bottom: 8 }),
    ani({ var: 'aniGrown', ...clip, centerX: 0, top: 320 }),
    ani({ var: 'aniAdvanced', skin: 'ani.d/ring/shengjie.json', ...clip, centerX: 0, top: 240 }),
  ]),

  PartnerSkllListView: view(strip, [
    list({
      var: 'lstSkills',
      cell: 'PartnerSkillCellView',
      on: 'render',
      repeatY: 1,
      spaceX: skill.pitch - skill.width,
      hScrollBarSkin: '',
      ...strip,
    }),
  ]),

  PartnerSkillCellView: view({ width: skill.width, height: skill.height }, [
    image({ var: 'imgBase', skin: 'common/img_frame.png', x: 4, y: 0, width: 88, height: 88 }),
    image({ var: 'imgIcon', x: 8, y: 4, width: 80, height: 80 }),
    image({ var: 'imgBorder', x: 4, width: 88, height: 88 }),
    picture('common/img_suo.png', { var: 'imgLock', x: 28, y: 24 }),
    label({
      var: 'lblName',
      ...texts.small,
      ...centered,
      overflow: 'shrink',
      y: 92,
      width: skill.width,
      height: 24,
    }),
    label({
      var: 'lblLevel',
      ...texts.small,
      ...centered,
      overflow: 'shrink',
      y: 116,
      width: skill.width,
      height: 24,
    }),
    button({ var: 'btnOpen', width: skill.width, height: skill.height, on: 'click' }),
  ]),

  PartnerPropCellView: view(property, propertyCell(property.width)),
  SnowLotusProp: view(property, propertyCell(property.width)),

  PartnerSkillTipDlg: dialog(tip, [
    picture('common/img_tanchuang.png', { ...fill, mouseEnabled: true }),
    box({ x: 40, y: 40, width: 88, height: 88 }, [
      picture('common/img_frame.png', { var: 'imgBase' }),
      image({ var: 'imgIcon', x: 4, y: 4, width: 80, height: 80 }),
      image({ var: 'imgBorder', width: 88, height: 88 }),
    ]),
    label({ var: 'lblName', ...texts.heading, overflow: 'ellipsis', x: 144, y: 40, width: 224 }),
    label({ var: 'lblLevel', ...texts.small, align: 'right', right: 40, y: 44, width: 160 }),
    html({ var: 'htmlText', textStyle: tipStyle, x: 144, y: 84, width: 376 }),
    html({ var: 'htmlBuff', textStyle: tipStyle, x: 144, y: 84, width: 376 }),
  ]),

  PartnerAdditionDlg: dialog({ width: 560, height: 520 }, [
    popPanel({ width: 560, title: '升星加成' }),
    list({
      var: 'lstProps',
      cell: 'PartnerPropCellView',
      on: 'render',
      repeatX: 2,
      spaceX: 32,
      spaceY: 8,
      vScrollBarSkin: '',
      x: 56,
      y: 112,
      width: 448,
      height: 368,
    }),
  ]),

  PartnerAdvancedSucDlg: dialog({ width: 720, height: 880 }, [
    ani({ var: 'aniTitle', skin: 'ani.d/common_effect.json', ...clip, centerX: 0, y: 0 }),
    image({ var: 'imgTitle', centerX: 0, y: 24 }),
    box({ var: 'boxFigure', y: 128, width: 720, height: 440, visible: false, mouseEnabled: false }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.6 }),
      embed('WgtAvatarView', { var: 'viewAvatar', x: 240, y: 48, figureScale: 2 }),
      label({ var: 'lblName', ...texts.heading, align: 'center', leading: 4, x: 560, y: 40, width: 48 }),
    ]),
    box({ var: 'boxSkill', y: 584, width: 720, height: 176, visible: false, mouseEnabled: false }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.6 }),
      embed('PartnerSkillCellView', { var: 'viewOld', centerX: -112, y: 24 }),
      arrowRight(48, { var: 'imgArrow', x: 360, y: 72 }),
      embed('PartnerSkillCellView', { var: 'viewNew', centerX: 112, y: 24 }),
      label({
        var: 'lblUnlock',
        ...texts.value,
        ...centered,
        text: '解锁',
        centerX: 0,
        y: 136,
        width: 96,
        height: 32,
        visible: false,
      }),
      ani({ var: 'aniChange', skin: 'ani.d/forge/jinglian.json', ...clip, centerX: -112, centerY: 0 }),
      ani({ var: 'aniChanged', skin: 'ani.d/forge/qiangxing.json', ...clip, centerX: 112, centerY: 0 }),
    ]),
    tapToClose({ bottom: 40, width: 720, visible: false }),
  ]),

  PartnerSkillView: view({ ...pages.singleSize, ...fill }, [
    framedList({
      var: 'lstSkills',
      cell: 'PartnerSkillLvCellView',
      on: 'render',
      left: 24,
      right: 24,
      top: 8,
      bottom: 16,
    }),
  ]),

  PartnerSkillLvCellView: view(row, [
    picture('common/img_neikuang.png', { ...fill }),
    box({ x: 24, y: 16, width: 88, height: 88 }, framedSkill('Icon')),
    label({ var: 'lblName', ...texts.heading, overflow: 'shrink', x: 128, y: 16, width: 208 }),
    label({ var: 'lblLevel', ...texts.value, align: 'right', x: 344, y: 18, width: 96 }),
    label({ var: 'lblProps', ...texts.small, leading: 4, x: 128, y: 56 }),
    label({ var: 'lblValues', ...texts.small, color: colors.jade, leading: 4, x: 256, y: 56 }),
    label({
      var: 'lblBuff',
      fontSize: 22,
      leading: 2,
      color: '#fbff8b',
      valign: 'bottom',
      wordWrap: true,
      overflow: 'shrink',
      x: 24,
      y: 112,
      width: 416,
      height: 60,
    }),
    smallButton({ var: 'btnLvUp', label: '升级', right: 16, y: 16 }),
    smallButton({ var: 'btnUpgrade', label: '进阶', right: 16, y: 96 }),
    box({ var: 'boxLock', x: 24, y: 16, width: 88, height: 88, mouseEnabled: false, visible: false }, [
      picture('common/img_heidi.png', { ...fill, alpha: 0.7 }),
      picture('common/img_suo.png', { centerX: 0, centerY: 0 }),
      label({
        var: 'lblLock',
        ...texts.outlined,
        valign: 'middle',
        color: colors.cinnabar,
        y: 88,
        width: 136,
        height: 24,
      }),
    ]),
  ]),

  PartnerSkillLvUpDlg: dialog(levelUp, [
    popPanel({ width: levelUp.width, title: '技能升级' }),
    box({ x: 40, y: 112, width: 88, height: 88 }, [
      picture('common/img_frame.png'),
      image({ var: 'imgIcon', x: 4, y: 4, width: 80, height: 80 }),
    ]),
    label({ var: 'lblName', ...texts.heading, overflow: 'ellipsis', x: 144, y: 112, width: 320 }),
    label({ var: 'lblLevel', ...texts.value, x: 144, y: 156 }),
    html({ var: 'htmlNow', textStyle: skillStyle, x: 40, y: 216, width: 272 }),
    box({ var: 'boxNext', x: 328, y: 152, width: 288, height: 232 }, [
      picture('common/img_neikuang.png', { ...fill }),
      label({ var: 'lblNextLevel', ...texts.value, x: 16, y: 12 }),
      html({ var: 'htmlNext', textStyle: skillStyle, x: 16, y: 64, width: 256 }),
    ]),
    skillStep('btnLvUp', '升级', { x: 32, y: 400, width: 592 }),
  ]),

  PartnerSkillUpgradeDlg: dialog(upgrade, [
    popPanel({ width: upgrade.width, title: '技能进阶' }),
    box({ var: 'boxNow', centerX: -112, y: 128, width: 88, height: 88 }, framedSkill('Now')),
    arrowRight(48, { var: 'imgArrow', x: upgrade.width / 2, y: 172 }),
    box({ var: 'boxNext', centerX: 112, y: 128, width: 88, height: 88 }, framedSkill('Next')),
    section('进阶效果', { x: 80, y: 240, width: 400 }),
    image({ var: 'imgProp', x: 88, y: 296, width: 64, height: 64 }),
    label({
      var: 'lblValue',
      ...texts.value,
      ...centered,
      overflow: 'shrink',
      x: 160,
      y: 296,
      width: 320,
      height: 64,
    }),
    skillStep('btnUpgrade', '进阶', { x: 40, y: 384, width: 480 }),
    ani({ var: 'aniLead', skin: 'ani.d/forge/baoshi.json', ...clip, centerX: 0, y: 64 }),
    ani({ var: 'aniSuccess', skin: 'ani.d/jingjie/jinjie.json', ...clip, centerX: 0, y: 64 }),
  ]),

  PartnerSkillChangeDlg: dialog(change, [
    popPanel({ width: change.width, title: '更换技能' }),
    embed('PartnerSkillCellView', { var: 'viewNow', x: 136, y: 112 }),
    arrowRight(48, { x: change.width / 2, y: 156 }),
    embed('PartnerSkillCellView', { var: 'viewNext', x: 424, y: 112 }),
    html({ var: 'htmlNow', textStyle: skillStyle, x: 48, y: 272, width: 264 }),
    html({ var: 'htmlNext', textStyle: skillStyle, x: 344, y: 272, width: 264 }),
    framedList({
      var: 'lstBooks',
      cell: 'PartnerSkillItem',
      selectEnable: true,
      on: ['render', 'select'],
      empty: '所有技能均已习得',
      repeatX: 4,
      spaceX: 16,
      x: 48,
      y: 424,
      width: 560,
      height: 376,
    }),
    primaryButton({ var: 'btnChange', label: '更换', centerX: 0, bottom: 24 }),
  ]),

  PartnerSkillItem: view(book, [
    embed('BaseIcon', { var: 'viewIcon', x: 16, y: 8 }),
    label({ var: 'lblCount', ...texts.outlined, align: 'right', x: 16, y: 68, width: 82 }),
    label({
      var: 'lblName',
      ...texts.small,
      ...centered,
      overflow: 'shrink',
      y: 104,
      width: book.width,
      height: 40,
    }),
    image({ var: 'imgGou', skin: 'common/chk_gou$select.png', right: 0, y: 0, visible: false }),
  ]),
};
