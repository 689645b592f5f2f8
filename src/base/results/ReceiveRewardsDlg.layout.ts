/*
 * Describes the rewards dialog as a tree of parts: panel and title at the back, two reward lists
 * in boxes, a box for buttons, then the texts. Each `var` has the name of the field through which
 * ReceiveRewardsDlg reaches the part. The 108 of `boxOther` is where the class starts its
 * stacking, so moving that box moves all that follows.
 */
import { box, dialog, html, image, label, list, type Part } from '../layout';
import { centered, picture, primaryButton, texts } from '../theme';

const width = 640;

/**
 * Leaves 112 for each of five cells: 592 less four gaps of 8.
 */
const rewardList = (name: string): Part =>
  list({
    var: name,
    cell: 'RewardAniCellView',
    centerX: 0,
    width: 592,
    height: 132,
    repeatX: 5,
    spaceX: 8,
    spaceY: 6,
    vScrollBarSkin: '',
    on: 'render',
  });

/** The class places the boxes one below the other. */
export default {
  ReceiveRewardsDlg: dialog({ width, height: 480 }, [
    picture('common/img_tanchuang.png', { var: 'imgBg', width, height: 400, on: 'click' }),
    picture('common/img_biaoti.png', { centerX: 0, y: 12 }),
    image({
      var: 'imgTitle',
      skin: 'common.d/title/img_huodejiangli.png',
      width: 240,
      height: 64,
      centerX: 0,
      y: 20,
    }),
    box({ var: 'boxOther', y: 108, width, height: 132 }, [
      picture('common/img_neikuang.png', { var: 'imgBgOther', centerX: 0, y: -8, width: 608, height: 158 }),
      rewardList('lstOther'),
    ]),
    box({ var: 'boxNormal', width, height: 132 }, [rewardList('lstItem')]),
    box({ var: 'boxBtns', width, height: 80 }),
    primaryButton({ var: 'btnOk', label: '确定', centerX: 0 }),
    html({ var: 'hlblDesc' }),
    label({ var: 'lblNext', ...texts.small, ...centered, text: '点击继续', centerX: 0 }),
  ]),
};
