/*
 * Describes the boss pages, their cells and the last-blow dialog as plain data, built with helpers
 * that take properties and children. The `var` names are the link to the code: PersonalBossView
 * declares boxRecover, lblRecover, btnSweep and others under the same names, so both sides must
 * change together. Parts that depend on the player's state start with `visible: false` and wait
 * for code to show them. The constants hold sizes that several entries share or that have to add
 * up.
 */
import { box, dialog, embed, hbox, image, label, list, view } from '../../base/layout';
import {
  centered,
  colors,
  fill,
  iconButton,
  pages,
  picture,
  popPanel,
  primaryButton,
  secondaryButton,
  texts,
} from '../../base/theme';
import { bossItem, soloBossPage } from './soloBossLayout';

/**
 * The list of cards leaves 16 on either side, which in a width of 720 gives 688. Inside, the
 * rewards end at 196 + 96 = 292, 12 above the lower edge, and the button ends at 520 + 152 = 672,
 * 16 from the right.
 */
const card = { width: 688, height: 304 };
/**
 * Sets the height of the reward rows and of the boxes around them, and through `rewards` their
 * width. The head in the last-blow dialog has its own 96 and doesn't follow.
 */
const icon = 96;
/**
 * The panel and the reward box take this width too. The name is placed by hand: 60 + 480 + 60
 * makes 600, so another width needs new numbers there.
 */
const lastBlow = { width: 600, height: 560 };
/**
 * Five icons and the four gaps between them: 480 + 32 = 512. This is meant to be spread first, so
 * that later properties win: the card narrows the row to 480, which shows four icons whole and 64
 * of the fifth.
 */
const rewards = { width: 5 * icon + 4 * 8, height: icon, spaceX: 8, hScrollBarSkin: '' };
/**
 * For labels side by side in a row 32 high, so that small and large type share one middle. `as
 * const` keeps 'middle' a literal type when it is spread.
 */
const line = { height: 32, valign: 'middle' } as const;

/**
 * The keys are also names for use elsewhere: the list in MultiBossView names its cell
 * 'MultiBossCellView'. In the personal page boxRecover and lblFirstKillTips share y 724, so code
 * must show at most one of them. In the guild page imgCount is centred by its numbers, 174 + 372 +
 * 174 = 720, and the row of text on it has 8 above and below.
 */
export default {
  BossItem: bossItem,

  PersonalBossView: soloBossPage([
    hbox({ var: 'boxRecover', centerX: 0, y: 724, height: 32, visible: false }, [
      label({ ...texts.small, ...line, text: '下次恢复：' }),
      label({ ...texts.small, ...line, var: 'lblRecover', color: colors.jade, width: 72 }),
    ]),
    label({
      ...texts.small,
      ...centered,
      var: 'lblFirstKillTips',
      text: '首次挑战不消耗次数',
      color: colors.jade,
      y: 724,
      width: 720,
      height: 32,
      visible: false,
    }),
    secondaryButton({
      var: 'btnSweep',
      label: '扫荡',
      x: 40,
      y: 772,
      width: 168,
      height: 72,
      visible: false,
    }),
    label({
      ...texts.small,
      ...centered,
      var: 'lblSweep',
      x: 40,
      y: 848,
      width: 168,
      height: 28,
      visible: false,
    }),
    label({ ...texts.small, ...centered, text: '每日5:00重置挑战次数', y: 856, width: 720, height: 32 }),
    iconButton('common/btn_bangzhu.png', { var: 'btnHelp', x: 24, y: 424 }),
    label({ ...texts.small, ...centered, text: '玩法说明', x: 0, y: 500, width: 120, height: 28 }),
  ]),

  MultiBossView: view({ ...pages.singleSize, ...fill }, [
    list({
      var: 'lstBoss',
      cell: 'MultiBossCellView',
      empty: '暂无可挑战的首领',
      vScrollBarSkin: '',
      spaceY: 8,
      left: 16,
      right: 16,
      top: 8,
      bottom: 8,
    }),
  ]),

  MultiBossCellView: view(card, [
    image({ var: 'imgBg', ...fill }),
    picture('common/img_heidi.png', { left: 0, right: 0, bottom: 0, height: 120, alpha: 0.7 }),
    label({ ...texts.title, var: 'lblName', x: 24, y: 16, width: 400, height: 48, overflow: 'shrink' }),
    box({ var: 'boxCount', right: 12, y: 18, width: 176, height: 44 }, [
      picture('common/img_heidi.png', fill),
      hbox({ centerX: 0, y: 6, height: 32 }, [
        label({ ...texts.outlined, ...line, text: '剩余次数：' }),
        label({ ...texts.outlined, ...line, var: 'lblCount' }),
      ]),
    ]),
    label({ ...texts.outlined, var: 'lblTip', align: 'right', right: 24, y: 64, width: 280, height: 32 }),
    hbox({ x: 24, y: 136, height: 32, filterVisible: true }, [
      label({ ...texts.outlined, ...line, var: 'lblInfo' }),
      label({ ...texts.outlined, ...line, var: 'lblInfo2', color: colors.brightGold }),
    ]),
    list({ var: 'lstRewards', cell: 'ItemIconView', ...rewards, x: 16, y: 196, width: 480 }),
    primaryButton({ var: 'btnChallenge', label: '挑战', x: 520, y: 204, width: 152 }),
  ]),

  GuildBigBossView: view({ ...pages.singleSize, ...fill }, [
    picture('common/img_neikuang.png', { left: 24, right: 24, top: 8, bottom: 480 }),
    embed('WgtAvatarView', {
      var: 'viewAvatar',
      centerX: 0,
      centerY: -240,
      figureScale: 2.2,
      mouseEnabled: false,
    }),
    label({ ...texts.title, ...centered, var: 'lblName', top: 24, left: 32, right: 32, height: 48 }),
    box({ left: 0, right: 0, bottom: 0, height: 616, mouseThrough: true }, [
      label({ ...texts.heading, ...centered, var: 'lblReviveTitle', y: 8, width: 720, height: 36 }),
      label({ ...texts.title, ...centered, var: 'lblRevive', y: 48, width: 720, height: 48, visible: false }),
      label({ ...texts.small, ...centered, text: '挑战奖励', y: 152, width: 720, height: 32 }),
      box({ y: 192, width: 720, height: icon, mouseThrough: true }, [
        list({ var: 'lstAward', cell: 'ItemIconView', ...rewards }),
      ]),
      label({ ...texts.small, ...line, var: 'lblRecover', color: colors.jade, x: 64, y: 344, width: 224 }),
      picture('common/img_heidi.png', {
        var: 'imgCount',
        x: 174,
        y: 336,
        width: 372,
        height: 48,
        alpha: 0.5,
      }),
      hbox({ var: 'boxCount', x: 185, y: 344, height: 32 }, [
        label({ ...texts.text, ...line, text: '剩余次数:' }),
        label({ ...texts.value, ...line, var: 'lblCount' }),
      ]),
      iconButton('common/btn_jia.png', { var: 'btnAdd', x: 466, y: 324 }),
      primaryButton({ var: 'btnEnter', label: '进入战斗', centerX: 0, y: 448 }),
    ]),
  ]),

  LastDamageResultDlg: dialog(lastBlow, [
    popPanel({ width: lastBlow.width, title: '最后一击', close: false }),
    picture('common/img_frame.png', { centerX: 0, y: 120, width: 112, height: 112 }),
    image({ var: 'imgHead', centerX: 0, y: 128, width: 96, height: 96 }),
    label({
      ...texts.heading,
      ...centered,
      var: 'lblName',
      overflow: 'shrink',
      x: 60,
      y: 240,
      width: 480,
      height: 40,
    }),
    box({ y: 304, width: lastBlow.width, height: icon }, [
      list({ var: 'lstReward', cell: 'NewItemIcon', on: 'render', ...rewards }),
    ]),
    primaryButton({ var: 'btnGet', label: '确定', centerX: 0, y: 440 }),
  ]),

  CollectItemCellView: view({ width: 112, height: 128 }, [
    embed('BaseIcon', { var: 'viewIcon', centerX: 0 }),
    image({
      var: 'imgCollected',
      skin: 'common/img_yishouji.png',
      centerX: 0,
      y: 66,
      width: 80,
      height: 30,
      visible: false,
      mouseEnabled: false,
    }),
    label({ ...texts.small, ...centered, var: 'lblName', overflow: 'shrink', y: 96, width: 112, height: 32 }),
  ]),
};
