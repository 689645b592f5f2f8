/*
 * Lays out the dialogs and views of the city war as trees of parts, exported under names such as
 * CityWarEntranceDlg. A part's `var` is the name by which its class reaches it: `lstReward` is the
 * field that CityWarEntranceDlg declares, and the list's `render` event belongs to
 * onLstRewardRender there. Renaming a part therefore means changing the class as well. Measures
 * that have to agree are constants at the top, and groups of shared properties are spread into the
 * parts.
 */
import { ani, box, button, dialog, embed, hbox, image, label, list, vbox, view } from '../../base/layout';
import {
  centered,
  colors,
  column,
  fill,
  iconButton,
  picture,
  popPanel,
  primaryButton,
  progress,
  secondaryButton,
  section,
  texts,
} from '../../base/theme';

/**
 * The blocks inside are placed for this size by hand: 40 + 560 + 40 fills the width of 640.
 * Downwards the frame ends at 108 + 264 = 372, the text runs from 384 to 456, the icons from 520
 * to 616, and the button starts at 640. A change of one height means moving what follows.
 */
const entrance = { width: 640, height: 752 } as const;
/**
 * Side of a reward icon, used for the cells and for the height of their row. Five of them with
 * four gaps of 16 take 5 * 96 + 4 * 16 = 544, which fits the 560 of the list. CityWarEntranceDlg
 * passes the same 96 to fitRepeatListWidth, so both have to change together.
 */
const icon = 96;
/**
 * Height of the bar at the top of the region map. The map container starts at 152 - 16 = 136 and
 * so overlaps the bar by 16 pixels, which leaves no gap between them. The column of waiting times
 * starts 8 pixels below the bar, at 160.
 */
const head = 152;
/**
 * Sets only where the map container ends, 112 - 16 = 96 above the bottom. The picture of the lower
 * bar has no height here, so changing this value doesn't resize the bar.
 */
const foot = 112;

/** A city and what is written around it. On the map all of it is drawn at three quarters. */
const city = { width: 296, height: 344 } as const;
/**
 * Keeps the animations and the button of a city on one common centre, whatever their own sizes
 * are. A part moved away from it would no longer line up with the others.
 */
const middle = { centerX: 0, centerY: 0 } as const;
/**
 * Has to be spread before a part's own properties, because the later key wins in an object
 * literal. That is how lblTime gets a font size of 26 and fcVip one of 24, while lblName keeps the
 * 30.
 */
const cityText = { fontSize: 30, stroke: 4, strokeColor: colors.outline } as const;

/** Time until the player may attack again. */
const rest = (group: string, time: string, caption: string) =>
  box({ var: group, width: 256, height: 40, visible: false }, [
    picture('common/img_heidi.png', { ...fill, alpha: 0.75 }),
    label({ ...texts.small, text: caption, valign: 'middle', x: 16, width: 120, height: 40 }),
    label({
      var: time,
      ...texts.small,
      color: colors.cinnabar,
      valign: 'middle',
      x: 136,
      width: 104,
      height: 40,
    }),
  ]);

/**
 * Parts with `visible: false` stay hidden until code shows them. btnMyCity and btnQuickGarrison
 * share one place, so showing both would lay one over the other. The buttons beside them are
 * spaced by hand: 16 + 184 = 200 leaves 8 pixels before 208, and 208 + 144 = 352 leaves 8 before
 * 360, so a wider button pushes the next ones on. In CityView, boxHold is 62 high for two rows of
 * 31, the name and below it the guild.
 */
export default {
  CityWarEntranceDlg: dialog(entrance, [
    popPanel({ width: entrance.width, title: '攻城略地' }),
    picture('common/img_frame.png', { x: 40, y: 108, width: 560, height: 264 }),
    image({ skin: 'citywar.d/img_banner.png', x: 48, y: 116, width: 544, height: 248 }),
    label({
      ...texts.text,
      ...centered,
      wordWrap: true,
      leading: 8,
      text: '驻守城池，按时收取产出；掠夺攻占他人之城，与行会兄弟并肩守土。',
      x: 40,
      y: 384,
      width: 560,
      height: 72,
    }),
    section('城池产出', { x: 40, y: 464, width: 560 }),
    box({ x: 40, y: 520, width: 560, height: icon }, [
      list({
        var: 'lstReward',
        on: 'render',
        cell: { width: icon, height: icon, parts: [embed('BaseIcon', { name: 'viewIcon' })] },
        repeatX: 5,
        repeatY: 1,
        spaceX: 16,
        width: 560,
        height: icon,
      }),
    ]),
    primaryButton({ var: 'btnEnter', label: '立即进入', centerX: 0, y: 640 }),
  ]),

  CityWarDetailMapDlg: dialog({ resources: ['citywar'] }, [
    picture('common/img_quanping.png', { ...fill, mouseEnabled: true }),
    box({
      var: 'grpDetailMap',
      left: 0,
      right: 0,
      top: head - 16,
      bottom: foot - 16,
      scaleX: 0.5,
      scaleY: 0.5,
      mouseEnabled: true,
    }),
    picture('common/img_tanchuang.png', { left: 0, right: 0, top: 0, height: head, mouseEnabled: true }),
    picture('common/img_dilan.png', { left: 0, right: 0, bottom: 0, mouseEnabled: true }),
    column({}, [
      picture('common/img_frame.png', { x: 24, top: 24, width: 104, height: 104 }),
      image({ var: 'viewUser', x: 30, top: 30, width: 92, height: 92 }),
      label({
        var: 'lblUserName',
        ...texts.heading,
        overflow: 'shrink',
        x: 144,
        top: 24,
        width: 224,
        height: 36,
      }),
      label({ ...texts.small, text: '积分', x: 384, top: 28 }),
      label({ var: 'bmlMyScore', ...texts.value, x: 432, top: 26, width: 120 }),
      progress({ var: 'imgMissionPro', value: 0, x: 144, top: 68, width: 416, height: 28 }),
      label({ var: 'lblProgress', ...texts.outlined, ...centered, x: 144, top: 68, width: 416, height: 28 }),
      label({ var: 'lblEndTime', ...texts.small, x: 144, top: 102, width: 248 }),
      label({ ...texts.small, text: '今日掠夺', x: 400, top: 102 }),
      label({ var: 'lblGrapTimes', ...texts.value, x: 496, top: 100, width: 64 }),
      button({
        var: 'grpBox',
        skin: 'citywar/btn_mubiaobaoxiang.png',
        on: 'click',
        right: 24,
        top: 24,
        width: 104,
        height: 104,
      }),

      vbox({ var: 'boxCD', x: 16, top: head + 8, width: 256, space: 4, filterVisible: true }, [
        box({ var: 'imgCd', width: 256, height: 40, visible: false }, [
          picture('common/img_heidi.png', { ...fill, alpha: 0.75 }),
          label({ ...texts.small, color: colors.gold, text: '休整中', ...centered, ...fill }),
        ]),
        rest('grpGrap', 'lblGrapCd', '掠夺冷却：'),
        rest('grpSiege', 'lblSiegeCd', '攻城冷却：'),
      ]),

      primaryButton({ var: 'btnMyCity', label: '我的城池', x: 16, bottom: 16, width: 184, visible: false }),
      primaryButton({
        var: 'btnQuickGarrison',
        label: '快速驻守',
        x: 16,
        bottom: 16,
        width: 184,
        visible: false,
      }),
      secondaryButton({ var: 'btnRank', label: '排行', x: 208, bottom: 16, width: 144 }),
      secondaryButton({ var: 'btnBattleField', label: '战报', x: 360, bottom: 16, width: 144 }),
      iconButton('common/btn_bangzhu.png', { var: 'btn_help', x: 516, bottom: 20 }),
      iconButton('common/btn_fanhui.png', { var: 'btnBack', right: 12, bottom: 12 }),
    ]),
    box({ var: 'boxEffect', centerX: 0, centerY: 0, width: 0, height: 0 }),
  ]),

  CityView: view(city, [
    ani({ var: 'mcccbj', skin: 'ani.d/citywar_ccbj.json', ...middle, visible: false }),
    button({ var: 'btnCity', on: 'click', ...middle }),
    ani({ var: 'aniEffect', skin: 'ani.d/xnfd.json', ...middle, visible: false }),
    ani({ var: 'mcFire', skin: 'ani.d/citywar_fire_effect.json', centerX: 0, centerY: 0, visible: false }),
    ani({ var: 'aniShield', skin: 'ani.d/mineOccupy_shield.json', ...middle, visible: false }),
    image({ var: 'imgNameBg', on: 'click', centerX: 0, y: 248, width: 208, height: 48 }),
    label({
      var: 'lblCityName',
      ...cityText,
      ...centered,
      color: colors.brightGold,
      overflow: 'shrink',
      centerX: 0,
      y: 248,
      width: 176,
      height: 48,
    }),
    image({ var: 'imgStar', sizeGrid: '0,0,0,0,1', x: 24, y: 88, width: 23, scaleX: 1.3, scaleY: 1.3 }),
    label({
      var: 'lblTime',
      ...cityText,
      ...centered,
      fontSize: 26,
      color: colors.jade,
      y: 300,
      width: city.width,
      height: 36,
      visible: false,
    }),
    box({ var: 'boxHold', y: 18, width: city.width, height: 62, visible: false }, [
      picture('common/img_heidi.png', { var: 'imgBg', alpha: 0.75, width: city.width, height: 62 }),
      hbox({ var: 'boxName', centerX: 0, height: 31, space: 8, filterVisible: true }, [
        box({ var: 'grpVip', width: 72, height: 31 }, [
          label({
            var: 'fcVip',
            ...cityText,
            ...centered,
            fontSize: 24,
            color: colors.gold,
            overflow: 'shrink',
            width: 72,
            height: 31,
          }),
        ]),
        label({ var: 'lblName', ...cityText, valign: 'middle', height: 31 }),
      ]),
      hbox({ var: 'boxGuild', centerX: 0, y: 31, height: 31, space: 4, filterVisible: true }, [
        image({ var: 'imgGuildIcon', skin: 'citywar/img_hanghui.png', width: 31, height: 31 }),
        label({ var: 'lblGuild', ...cityText, valign: 'middle', height: 31 }),
      ]),
    ]),
    box({ var: 'imgTip', x: 200, y: 72, width: 88, height: 88, alpha: 0 }, [
      image({ skin: 'citywar/img_qipao.png', width: 88, height: 88 }),
      image({ var: 'imgIcon', x: 14, y: 8, width: 60, height: 60 }),
    ]),
    image({
      var: 'mcRecommend',
      skin: 'citywar/img_tuijian.png',
      centerX: 0,
      y: 64,
      width: 120,
      height: 48,
      visible: false,
    }),
  ]),

  CityWarMainCityView: view({ width: 720, height: 1280 }, []),
};
