/*
 * Describes the welfare dialogs and their cells as data: which parts they have, where these stand
 * and which list events they want. The var names are the fields that the view classes declare, and
 * a list's events pair with handlers named after both, as lstDay with cellClick does with
 * onLstDayCellClick. A name changed here must change in the class, too.
 */
import { ani, dialog, embed, image, label, view } from '../../base/layout';
import {
  centered,
  column,
  fill,
  framedList,
  fullPanel,
  iconRow,
  outlined,
  picture,
  popPanel,
  progress,
  smallButton,
  texts,
} from '../../base/theme';

/**
 * Cell and banner picture share this size, so the picture fills its cell.
 */
const rowWidth = 656;
const bannerHeight = 195;
/**
 * Lists in these dialogs start at y 104 and are 1000 - 144 = 856 high, which leaves 40 below them.
 */
const pop = { width: 688, height: 1000 } as const;
/**
 * Five cells with gaps of 8 take 5 * 112 + 4 * 8 = 592 of the 624 that the list is wide.
 */
const day = { width: 112, height: 152 } as const;
/**
 * 688 - 64 = 624 wide; its list adds 16 and so takes 640.
 */
const online = { width: pop.width - 64, height: 144 } as const;
const iconScale = 0.75;

/**
 * Parts with visible false stay hidden until code shows them; aniCurrent also waits for updateData
 * to play it.
 */
export default {
  WelfareDlg: dialog({}, [
    fullPanel({ title: '福利' }),
    column({}, [
      framedList({
        var: 'lstWelfare',
        cell: {
          width: rowWidth,
          height: bannerHeight,
          parts: [image({ var: 'imgBanner', width: rowWidth, height: bannerHeight })],
        },
        on: ['render', 'cellClick'],
        empty: '暂无福利',
        left: 24,
        right: 24,
        top: 112,
        bottom: 136,
      }),
    ]),
  ]),

  SignInDlg: dialog({ ...pop }, [
    popPanel({ width: pop.width, title: '每日签到' }),
    framedList({
      var: 'lstDay',
      cell: 'SignInCellView',
      on: 'cellClick',
      repeatX: 5,
      spaceX: 8,
      x: 32,
      y: 104,
      width: pop.width - 64,
      height: pop.height - 144,
    }),
  ]),

  SignInCellView: view({ ...day }, [
    image({ var: 'imgFrame', ...day }),
    embed('ItemIconView', { var: 'viewItem', centerX: 0, y: 12 }),
    ani({
      var: 'aniCurrent',
      skin: 'ani.d/signln/signln.json',
      autoPlay: false,
      visible: false,
      mouseEnabled: false,
      ...day,
    }),
    picture('common/img_heidi.png', { var: 'imgMask', alpha: 0.6, visible: false, ...day }),
    image({
      var: 'imgSigned',
      skin: 'common/img_yilingqu.png',
      x: 10,
      y: 38,
      width: 92,
      height: 36,
      visible: false,
    }),
    label({ var: 'lblDay', ...texts.small, ...centered, ...outlined, y: 112, width: day.width, height: 32 }),
  ]),

  OnlineRewardDlg: dialog({ ...pop }, [
    popPanel({ width: pop.width, title: '在线奖励' }),
    framedList({
      var: 'lstReward',
      cell: 'OnlineRewardCellView',
      on: 'cellChildClick',
      empty: '今日暂无奖励',
      x: 24,
      y: 104,
      width: online.width + 16,
      height: pop.height - 144,
    }),
  ]),

  OnlineRewardCellView: view({ ...online }, [
    picture('common/img_neikuang.png', fill),
    label({ var: 'lblCondition', ...texts.text, valign: 'middle', x: 16, y: 8, width: 320, height: 40 }),
    iconRow({ x: 12, y: 56, scale: iconScale, width: 424 }),
    label({
      var: 'lblTime',
      ...texts.value,
      ...centered,
      visible: false,
      right: 16,
      y: 40,
      width: 152,
      height: 32,
    }),
    progress({ var: 'barTime', visible: false, right: 16, y: 80, width: 152 }),
    smallButton({ var: 'btnGet', label: '领取', visible: false, right: 16, centerY: 0 }),
    image({ var: 'imgTaken', skin: 'common/img_yilingqu.png', right: 16, centerY: 0, visible: false }),
  ]),
};
