/*
 * Describes, as plain data, the stone's dialog, the cell of its item list and the circle of reward
 * icons. The dialog embeds the other two by their keys in this same object, and the cell is also
 * named by the list. The var names are what a view class uses to reach a part, so renaming one
 * here means renaming it there.
 */
import { ani, box, button, dialog, embed, image, label, list, view } from '../../base/layout';
import { centered, column, fill, fullPanel, iconButton, picture, texts } from '../../base/theme';

const ring = 374;
/**
 * Icon centres lie 252 from the middle at 304, which leaves 52 between a centre and the nearest
 * edge of the box.
 */
const rewards = { size: 608, radius: 252 };
const icon = 96;
/**
 * The list is three cells wide, 3 * 104 = 312, and its x of 204 centres it in the 720 wide box:
 * (720 - 312) / 2 = 204.
 */
const cell = 104;
/**
 * Has to equal the slot count in AncientRewardView, which looks up reward0 to reward7 by name.
 */
const slots = 8;
/**
 * The first is the skin that btnSubmitTen starts with; the second is placed nowhere in this
 * layout, so only this list names it.
 */
const manyButtons = ['ancientTactics/btn_zhurushici.png', 'ancientTactics/btn_zhurubaici.png'];

export default {
  // The words on its button tell how many a tap pours: neither picture may come late.
  AncientEnergyDlg: dialog({ resources: manyButtons }, [
    fullPanel({ titleSkin: 'common.d/title/img_shanggujiezhen.png', help: true }),
    column({}, [
      box({ centerX: 0, centerY: -200, width: rewards.size, height: rewards.size, mouseThrough: true }, [
        ani({
          skin: 'ani.d/jingjie/jindu.json',
          centerX: 0,
          centerY: 0,
          width: ring,
          height: ring,
          alpha: 0.25,
          gray: true,
        }),
        ani({
          var: 'aniProgress',
          skin: 'ani.d/jingjie/jindu.json',
          centerX: 0,
          centerY: 0,
          width: ring,
          height: ring,
        }),
        image({ skin: 'ancientTactics/img_shanggushi.png', centerX: 0, centerY: -16 }),
        label({
          var: 'clipLvl',
          ...texts.title,
          ...centered,
          centerX: 0,
          centerY: 104,
          width: 120,
          height: 48,
        }),
        embed('AncientRewardView', { var: 'viewReward' }),
      ]),
      box({ x: 0, width: 720, bottom: 328, height: 216, mouseThrough: true }, [
        label({
          var: 'lblHint',
          ...texts.small,
          ...centered,
          text: '将搜集到的宝物注入上古之石，必有回报',
          width: 720,
          height: 208,
        }),
        list({
          var: 'lstCommit',
          cell: 'AncientCommitItemCellView',
          on: 'cellClick',
          repeatX: 3,
          vScrollBarSkin: '',
          visible: false,
          x: 204,
          width: 3 * cell,
          height: 2 * cell,
        }),
      ]),
      box({ centerX: 0, bottom: 216, width: icon, height: icon, mouseThrough: true }, [
        picture('common/img_frame.png', { x: 4, y: 4 }),
        iconButton('common/btn_jia.png', { var: 'btnCross', guide: 340001, centerX: 0, centerY: 0 }),
        embed('AncientCommitItemCellView', { var: 'viewSelect', on: ['click'], centerX: 0, centerY: 0 }),
      ]),
      button({
        var: 'btnSubmitOne',
        skin: 'ancientTactics/btn_zhuruyici.png',
        guide: 340004,
        centerX: -119,
        bottom: 128,
        width: 184,
        height: 72,
        on: 'click',
      }),
      button({
        var: 'btnSubmitTen',
        skin: 'ancientTactics/btn_zhurushici.png',
        guide: 340005,
        centerX: 119,
        bottom: 128,
        width: 184,
        height: 72,
        on: 'click',
      }),
    ]),
  ]),

  AncientCommitItemCellView: view({ width: cell, height: cell }, [
    embed('ItemIcon', { var: 'viewIcon', centerX: 0, centerY: 0, scaleX: 0.9, scaleY: 0.9 }),
    picture('common/img_xuanzhong.png', { var: 'imgSelected', ...fill, visible: false }),
  ]),

  AncientRewardView: view(
    { width: rewards.size, height: rewards.size, mouseThrough: true } as object,
    Array.from({ length: slots }, (_, slot) => {
      // A quarter turn is taken off so that slot 0 sits at the top; y grows downwards, so the
      // slots follow clockwise. Slot 2 has angle 0 and lands at x = 304 + 252 = 556, y = 304.
      const angle = (slot / slots) * 2 * Math.PI - Math.PI / 2;
      // The anchor in the middle makes x and y the icon's centre, and lets the view flip scaleX
      // without the icon moving sideways. The scale of 0.8 is the one the view returns to after a
      // turn.
      return embed('BaseIcon', {
        var: `reward${slot}`,
        anchorX: 0.5,
        anchorY: 0.5,
        scaleX: 0.8,
        scaleY: 0.8,
        visible: false,
        x: Math.round(rewards.size / 2 + rewards.radius * Math.cos(angle)),
        y: Math.round(rewards.size / 2 + rewards.radius * Math.sin(angle)),
      });
    }),
  ),
};
