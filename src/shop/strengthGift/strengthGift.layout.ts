/*
 * Places the parts of the gift dialog, whose var names match the fields of StrengthGiftDlg.
 */
import { dialog, image, label, list } from '../../base/layout';
import { centered, goldButton, picture, popPanel, texts } from '../../base/theme';

const width = 640;

/**
 * Five icons of 96 with four gaps of 8 take 512 of the 528 in lstReward; StrengthGiftDlg fits the
 * width to the actual rewards.
 */
export default {
  StrengthGiftDlg: dialog({ width, height: 744 }, [
    popPanel({ width, title: '变强礼包' }),
    image({ var: 'imgBg', centerX: 0, y: 112, width: 208, height: 208 }),
    label({ var: 'lblTime', ...texts.value, ...centered, x: 40, y: 336, width: 560, height: 40 }),
    picture('common/img_neikuang.png', { x: 40, y: 384, width: 560, height: 144 }),
    list({
      var: 'lstReward',
      cell: 'ItemIconView',
      x: 56,
      y: 408,
      width: 528,
      height: 96,
      repeatX: 5,
      spaceX: 8,
    }),
    label({ var: 'lblPrice', ...texts.text, ...centered, x: 40, y: 544, width: 560, height: 40 }),
    goldButton({ var: 'btnBuy', label: '购买', centerX: 0, y: 600 }),
  ]),
};
