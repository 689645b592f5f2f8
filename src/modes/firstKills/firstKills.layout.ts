/*
 * Describes the views of the first kills as data: the page with its list and the note below it,
 * the row of that list, and two cells for tabs and places. The var names tie the parts to the
 * fields that the view classes declare, so both have to change together.
 */
import { embed, image, label, view } from '../../base/layout';
import { centered, fill, framedList, pages, picture, smallButton, texts } from '../../base/theme';
import { bossItem } from '../boss/soloBossLayout';

/**
 * In a row the name reaches from 128 to 472, which leaves 184 of the 656 points for the button or
 * the claimed mark.
 */
const row = { width: 656, height: 104 };

export default {
  WildBossFirstKillView: view({ ...pages.singleSize, ...fill }, [
    framedList({
      var: 'lstBoss',
      cell: 'WildBossFirstKillCellView',
      empty: '暂无首杀目标',
      left: 24,
      right: 24,
      top: 0,
      bottom: 64,
    }),
    label({
      ...texts.small,
      ...centered,
      text: '(每周一零点刷新目标BOSS和奖励)',
      left: 0,
      right: 0,
      bottom: 16,
      height: 32,
    }),
  ]),

  WildBossFirstKillCellView: view(row, [
    picture('common/img_neikuang.png', { ...fill }),
    picture('common/img_frame.png', { var: 'imgRewardBg', x: 8, y: 4, width: 96, height: 96 }),
    embed('NewItemIcon', { var: 'firstKillRewardView', x: 21, y: 17, scaleX: 0.73, scaleY: 0.73 }),
    label({
      ...texts.heading,
      var: 'lblName',
      valign: 'middle',
      overflow: 'shrink',
      x: 128,
      width: 344,
      height: 104,
    }),
    smallButton({ var: 'btnFunction', label: '立即前往', right: 16, centerY: 0 }),
    image({
      var: 'imgClaimed',
      skin: 'wildboss/img_shoushuafuhao.png',
      right: 48,
      centerY: 0,
      visible: false,
    }),
  ]),

  WildBossTabCellView: bossItem,

  WildBossSceneCellView: view({ width: 224, height: 72 }, [
    picture('common/img_neikuang.png', { ...fill }),
    label({ ...texts.text, ...centered, ...fill, var: 'lblName', overflow: 'shrink' }),
  ]),
};
