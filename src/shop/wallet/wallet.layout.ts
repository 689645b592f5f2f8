/*
 * Lays out the wallet dialog and the red packet dialog. The names under `var` are the fields that
 * WalletDlg and RedPacketDlg declare, and parts that take a click lead to handlers named after
 * them, such as onBtnOpenClick for btnOpen. The packet's own parts sit in one box that is shown as
 * a whole, while the one-time animations lie beside it.
 */
import { ani, box, button, dialog, image, label } from '../../base/layout';
import { centered, colors, goldButton, picture, popPanel, secondaryButton, texts } from '../../base/theme';

const width = 640;
/**
 * Spread into the dialog, the box and the picture so that they cover each other exactly. The
 * labels take their width from it, and lblClose hangs 24 below its lower edge, at 664.
 */
const packet = { width: 480, height: 640 };

/** Of the coin that opens the packet, from the middle. */
const coinY = 56;

/**
 * An animation that waits, hidden, until the code plays it. It ignores the mouse so that it does
 * not take taps meant for the packet or the button.
 */
const clip = (name: string, skin: string, centerY: number) =>
  ani({ var: name, skin, autoPlay: false, visible: false, mouseEnabled: false, centerX: 0, centerY });

/**
 * The three clips stand outside boxPacket because that box stays hidden until aniShow has
 * finished; inside it the entry animation could not be seen. Light, button, opening clip and coins
 * share coinY, so they stay on one centre, 320 + 56 = 376 from the packet's top.
 */
export default {
  WalletDlg: dialog({ width, height: 560 }, [
    popPanel({ width, title: '现金钱包', help: true }),
    picture('common/img_neikuang.png', { x: 40, y: 112, width: 560, height: 296 }),
    image({ skin: 'home/btn_xianjinqianbao.png', x: 72, y: 144, width: 88, height: 88 }),
    label({ ...texts.text, text: '钱包余额', x: 184, y: 144, width: 200, height: 32 }),
    label({ var: 'lblBalance', ...texts.title, x: 184, y: 184, width: 384, height: 48, overflow: 'shrink' }),
    picture('common/img_fengexian.png', { x: 72, y: 256, width: 496 }),
    label({
      var: 'lblLimit',
      ...texts.text,
      valign: 'middle',
      x: 72,
      y: 288,
      width: 280,
      height: 40,
      overflow: 'shrink',
    }),
    secondaryButton({ var: 'btnLimit', label: '提升额度', x: 368, y: 272 }),
    label({ var: 'lblCost', ...texts.value, valign: 'middle', x: 72, y: 352, width: 496, height: 40 }),
    goldButton({ var: 'btnFree', label: '今日白嫖', centerX: 0, y: 440 }),
  ]),

  RedPacketDlg: dialog(packet, [
    box({ var: 'boxPacket', ...packet, visible: false, mouseThrough: true }, [
      image({
        var: 'imgPacket',
        skin: 'wallet/img_hongbao.d.png',
        ...packet,
        on: 'click',
        mouseEnabled: true,
      }),
      label({
        var: 'lblAmount',
        ...texts.title,
        ...centered,
        fontSize: 56,
        y: 156,
        width: packet.width,
        height: 72,
      }),
      image({
        var: 'imgCash',
        skin: 'common.d/title/img_xianjinhongbaoi.png',
        centerX: 0,
        y: 96,
        width: 240,
        height: 64,
      }),
      ani({
        var: 'aniLight',
        skin: 'ani.d/wallet/guang.json',
        mouseEnabled: false,
        centerX: 0,
        centerY: coinY,
      }),
      button({
        var: 'btnOpen',
        skin: 'wallet/btn_kai.png',
        width: 128,
        height: 128,
        centerX: 0,
        centerY: coinY,
        on: 'click',
      }),
      label({ ...texts.small, ...centered, text: '钱包余额', y: 528, width: packet.width, height: 32 }),
      label({
        var: 'lblBalance',
        ...texts.text,
        ...centered,
        color: colors.brightGold,
        y: 560,
        width: packet.width,
        height: 36,
      }),
      label({
        var: 'lblClose',
        ...texts.small,
        ...centered,
        text: '点击空白处关闭',
        y: packet.height + 24,
        width: packet.width,
        height: 32,
      }),
    ]),
    clip('aniShow', 'ani.d/wallet/hongbao.json', 0),
    clip('aniOpen', 'ani.d/wallet/kaihongbao.json', coinY),
    clip('aniCoins', 'ani.d/wallet/jinbi.json', coinY),
  ]),
};
