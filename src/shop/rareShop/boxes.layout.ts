/*
 * Lays out three parts of the shop as plain data: a preview of what a box can hold, the cell for
 * one reward in it, and a purchase question with two buttons. Each key of the exported object
 * names the view that its tree belongs to, and the var names mark the parts that code can address.
 * Positions are fixed pixels, so the sizes below depend on each other.
 */
import { box, dialog, embed, html, image, label, panel, view } from '../../base/layout';
import { centered, goldButton, picture, popPanel, secondaryButton, texts } from '../../base/theme';

/**
 * Leaves a margin of 32 on both sides of boxArea: 32 + 576 + 32 = 640.
 */
const width = 640;
/**
 * Shared by the divider and the preview cells. Placed at x 8, it sits centred in the 576 of
 * boxContent.
 */
const cellWidth = 560;
/**
 * Icons stand 112 apart, at 0, 112, 224 and 336.
 */
const slots = [0, 1, 2, 3];

export default {
  InfrequentShopBoxDlg: dialog({ width, height: 880 }, [
    popPanel({ width, title: '奖励预览' }),
    box({ var: 'boxArea', x: 32, y: 96, width: 576, height: 752 }, [
      panel({ var: 'boxContent', width: 576, height: 752, vScrollBarSkin: '' }, [
        image({
          var: 'imgTitle1',
          skin: 'infrequentShop/img_bidetxt.png',
          x: 168,
          y: 8,
          width: 240,
          height: 40,
        }),
        box({ var: 'boxReward', y: 56, height: 104 }, [
          slots.map((slot) => embed('NewItemIcon', { x: slot * 112, y: 0 })),
        ]),
        picture('common/img_fengexian.png', { var: 'imgBar', x: 8, y: 168, width: cellWidth }),
        image({
          var: 'imgTitle2',
          skin: 'infrequentShop/img_gailvtxt.png',
          x: 168,
          y: 180,
          width: 240,
          height: 40,
        }),
      ]),
    ]),
  ]),

  RewardPreviewCellView: view({ width: cellWidth, height: 120 }, [
    picture('common/img_neikuang.png', { var: 'imgBg', width: cellWidth, height: 120 }),
    image({ var: 'imgIcon', x: 24, y: 16, width: 72, height: 56 }),
    label({ var: 'lblNum', ...texts.small, ...centered, x: 8, y: 80, width: 104, height: 28 }),
  ]),

  InfrequentShopBuyDlg: dialog({ width: 560, height: 520 }, [
    popPanel({ width: 560, title: '购买提示' }),
    image({ var: 'imgBox', x: 200, y: 104, width: 160, height: 160 }),
    box({ var: 'boxContent', x: 55, y: 280, width: 450, height: 96 }, [
      html({ var: 'divMsg', textStyle: { fontSize: 22, color: '#f8f7b8', leading: 9 }, width: 450 }),
      label({ var: 'showMsg', ...texts.text, width: 450, height: 96, wordWrap: true, valign: 'middle' }),
    ]),
    box({ var: 'boxBtns', x: 0, y: 400, width: 560, height: 88 }, [
      secondaryButton({ var: 'btnFirst', label: '购买', x: 48, labelSize: 22 }),
      goldButton({ var: 'btnSecond', label: '合购', x: 288, labelSize: 22 }),
    ]),
  ]),
};
