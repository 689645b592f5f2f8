/*
 * Describes the views of the battle display as plain data: sizes, skins and places, with no
 * behaviour. The keys of the exported object are names of classes in `views.ts`, and a part's
 * `var` is the name under which the class reaches it, so neither can be renamed here alone.
 * Rectangles and part groups that occur more than once are built by the constants and helpers at
 * the top. Props are spread first and overridden after, so the order inside an object literal
 * matters.
 */
import {
  ani,
  box,
  dialog,
  embed,
  hbox,
  html,
  image,
  label,
  list,
  type Parts,
  type Props,
  view,
} from '../../base/layout';
import { centered, colors, fill, outlined, picture, texts } from '../../base/theme';
import { ground } from '../ground';
import { duellist, duelSide } from './duellist';

/**
 * One rectangle for the whole health bar: its ground, three stacked images and the number all take
 * it, so they can't drift apart. It ends at 84 + 328 = 412, the width of the view. The number
 * narrows it to 320, which puts the end of its right-aligned text at 404, 8 pixels inside the bar.
 */
const bar = { x: 84, y: 30, width: 328, height: 20 };
const lootCount = 6;
const lootScale = 0.36;

/**
 * A frame with the icon inset by 4 pixels on each side. For size 48 at (2, 12) the icon is 40 wide
 * and lies at (6, 16); without a place both start from 0. The icon is always called `imgIcon`, so
 * one view or list cell can hold only one portrait.
 */
const portrait = (size: number, place: Props = {}): Parts => [
  picture('common/img_frame.png', { width: size, height: size, ...place }),
  image({
    var: 'imgIcon',
    x: (place.x ?? 0) + 4,
    y: (place.y ?? 0) + 4,
    width: size - 8,
    height: size - 8,
  }),
];

/**
 * Shared by the two duel views, so that both keep the height of the fighters' sides and take no
 * mouse input. The sign between the fighters is centred on this width: 256 + 40 / 2 = 276, half of
 * 552.
 */
const duel = { width: 552, height: duelSide.height, mouseEnabled: false };

/**
 * One fighter of a kill message: the frame is centred in the box, (144 - 96) / 2 = 24, with the
 * icon 4 pixels inside it. The box is built twice in one view, so only the box has a `var`; its
 * parts carry a `name` and are found within their box. `more` comes last and therefore lies over
 * the portrait.
 */
const killer = (name: string, x: number, more: Parts = []): Parts => [
  box({ var: name, x, width: 144, height: 168 }, [
    picture('common/img_frame.png', { x: 24, width: 96, height: 96 }),
    image({ name: 'imgIcon', x: 28, y: 4, width: 88, height: 88 }),
    label({
      ...texts.text,
      ...centered,
      ...outlined,
      name: 'lblName',
      overflow: 'shrink',
      y: 104,
      width: 144,
      height: 32,
    }),
    more,
  ]),
];
/**
 * The space between the two fighters, centred in the view: (560 - 240) / 2 = 160. `img_count` and
 * `imgKill` split it without a gap, 96 pixels from 160 and 144 from 256, ending at 400 like the
 * undivided images.
 */
const streak = { x: 160, y: 24, width: 240, height: 80 };

/**
 * Both skill images take the same square, the second at 0.4 alpha over the first. The star list is
 * 168 wide, room for six cells of 28. `SkillReleaseTipsView` embeds this cell twice by its class
 * name, at the left and right edge, which leaves 720 - 2 * 280 = 160 pixels free between them.
 */
const skillCell = view({ width: 280, height: 96 }, [
  image({ var: 'imgSkillBg', width: 280, height: 96 }),
  image({ var: 'imgSkill', x: 8, y: 8, width: 80, height: 80 }),
  image({ var: 'imgSkill1', x: 8, y: 8, width: 80, height: 80, alpha: 0.4 }),
  label({ ...texts.text, ...outlined, var: 'lblLv', x: 104, y: 16, height: 32 }),
  list({
    var: 'lstStar',
    x: 104,
    y: 56,
    width: 168,
    height: 28,
    cell: { width: 28, height: 28, parts: [image({ skin: 'wgt/img_star.png', width: 28, height: 28 })] },
  }),
]);

/**
 * Parts are listed from back to front, so moving one changes what covers it. Lists show whole rows
 * only while their heights agree: the near targets fit three cells of 72 into 216. Views with an
 * empty part list get just their size from here.
 */
export default {
  FightTargetView: view({ width: 412, height: 88, mouseThrough: true }, [
    picture('common/img_frame.png', { width: 76, height: 76 }),
    image({ var: 'imgTarget', x: 4, y: 4, width: 68, height: 68 }),
    label({
      ...texts.small,
      ...outlined,
      var: 'lblTargetName',
      color: colors.brightGold,
      valign: 'middle',
      x: 84,
      y: 0,
      height: 28,
    }),
    html({ var: 'lblOwnerName', y: 0, height: 28 }),
    ground(bar),
    image({ var: 'imgUnder', ...bar }),
    image({ var: 'imgMiddle', ...bar }),
    image({ var: 'imgTop', ...bar }),
    label({
      ...texts.small,
      ...outlined,
      var: 'lblHpNum',
      fontSize: 18,
      color: colors.text,
      align: 'right',
      valign: 'middle',
      ...bar,
      width: 320,
    }),
    box(
      { var: 'boxDropList', x: 84, y: 52, mouseThrough: true },
      Array.from({ length: lootCount }, (_, index) =>
        embed('ItemIcon', { x: index * 40, scaleX: lootScale, scaleY: lootScale, showCount: false }),
      ),
    ),
  ]),

  PvpHpView: view(duel, [
    duellist('boxMyself', null, false),
    duellist('boxEnemy', null, true),
    label({ ...texts.title, ...centered, var: 'imgVs', text: '对', x: 256, width: 40, height: 84 }),
  ]),
  GuildHpView: view(duel, [
    duellist('boxMyself', 'labGuildName', false),
    duellist('boxEnemy', 'labGuildName', true),
  ]),

  FightNearTargetView: view({ width: 200, height: 216, mouseThrough: true }, [
    box({ var: 'boxTarget', x: 34, width: 164, height: 216, mouseThrough: true }, [
      ground({ width: 124, height: 216 }),
      list({
        var: 'lstFightTarget',
        on: ['render', 'cellClick'],
        vScrollBarSkin: '',
        width: 124,
        height: 216,
        cell: {
          width: 124,
          height: 72,
          parts: [
            portrait(48, { x: 2, y: 12 }),
            label({
              ...texts.small,
              var: 'lblName',
              fontSize: 18,
              color: colors.text,
              overflow: 'shrink',
              x: 52,
              y: 12,
              width: 70,
              height: 24,
            }),
            label({ ...texts.small, var: 'lblLabel', fontSize: 18, x: 52, y: 38, width: 70, height: 24 }),
          ],
        },
      }),
      // It hangs at the left edge, so its pictures are turned round: they point to where a tap slides the list.
      image({
        var: 'imgTargetArrow',
        skin: 'fight/btn_you.png',
        on: 'click',
        scaleX: -1,
        x: 164,
        y: 72,
        width: 40,
        height: 72,
      }),
    ]),
  ]),

  WatchPlayerDetailView: view({ width: 288, height: 80 }, [
    ground(),
    portrait(72, { x: 4, y: 4 }),
    label({
      ...texts.text,
      ...outlined,
      var: 'lblNickName',
      valign: 'middle',
      overflow: 'shrink',
      x: 88,
      y: 8,
      width: 192,
      height: 32,
    }),
    label({ ...texts.small, text: '点击查看', valign: 'middle', x: 88, y: 44, width: 192, height: 28 }),
  ]),

  ContinuousKillEffectView: view({ width: 560, height: 168 }, [
    // Names of the fighters below would shine through anything lighter.
    picture('common/img_tanchuang.png', { x: -24, y: -16, width: 608, height: 168 }),
    killer('viewMy', 0),
    killer('viewEnemy', 416, [
      ani({ var: 'aniHongxian', x: 24, width: 96, height: 96, skin: 'ani.d/hongxian.json', visible: false }),
    ]),
    image({ var: 'imgKill0', ...streak }),
    image({ var: 'img_count', ...streak, width: 96 }),
    image({ var: 'imgKill', ...streak, x: 256, width: 144 }),
    hbox({ var: 'boxLiansha', centerX: 0, y: 24, height: 80, space: 4, filterVisible: true }, [
      label({ ...texts.title, var: 'fcLiansha', fontSize: 44, valign: 'middle', height: 80 }),
      image({ var: 'imgSuffix', width: 112, height: 80 }),
    ]),
    picture('common/img_biaoti.png', { var: 'imgFirst', visible: false }),
    ani({ var: 'aniJisha', ...streak, skin: 'ani.d/jisha.json', visible: false }),
  ]),

  SkillSynopsisView: view({ width: 424, height: 58, mouseEnabled: false }, [
    hbox({ var: 'boxSkill', centerX: 0, height: 58, filterVisible: true }, []),
  ]),
  SkillShowFullNameDlg: dialog({ width: 400, height: 160 }, [ani({ var: 'aniBg', ...fill })]),
  SkillReleaseTipCellView: skillCell,
  SkillReleaseTipsView: view({ width: 720, height: 96, mouseEnabled: false }, [
    embed('SkillReleaseTipCellView', { var: 'viewMySkill', left: 0 }),
    embed('SkillReleaseTipCellView', { var: 'viewEnemySkill', right: 0 }),
  ]),

  FightBuffView: view({ width: 360, height: 48 }, []),
  GuildFightTargetCellView: view({ width: 160, height: 72 }, []),
  KillInfoShowView: view({ width: 360, height: 48 }, []),
  PreciousBossTombstoneView: view({ width: 148, height: 148 }, [
    image({ skin: 'fight.d/battle/hp_mubei.png', width: 148, height: 148 }),
  ]),
};
