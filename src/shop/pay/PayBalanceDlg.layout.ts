/*
 * Places the dialog that asks how to pay: two choices, a frame that marks the chosen one, and the
 * buttons below. The dialog class moves imgSelect between the choices, so it has their width and
 * height and lets taps through.
 */
import { type ButtonProps, button, dialog, label, type Part } from '../../base/layout';
import {
  centered,
  colors,
  fontSizes,
  goldButton,
  picture,
  popPanel,
  secondaryButton,
  texts,
} from '../../base/theme';

const width = 640;
/**
 * Leaves the same margin on both sides: 56 + 528 + 56 = 640.
 */
const choiceWidth = 528;

/**
 * The props come last, so a caller can override any default.
 */
const choice = (props: ButtonProps): Part =>
  button({
    skin: 'common/img_neikuang.png',
    sizeGrid: '24,24,24,24',
    width: choiceWidth,
    height: 96,
    x: 56,
    labelSize: fontSizes.heading,
    labelColors: colors.text,
    on: 'click',
    ...props,
  });

export default {
  PayBalanceDlg: dialog({ width, height: 576 }, [
    popPanel({ width, title: '支付方式' }),
    label({ var: 'lblPrice', ...texts.heading, ...centered, x: 40, y: 112, width: 560, height: 40 }),
    choice({ var: 'btnBalance', label: '钱包余额', y: 168 }),
    choice({ var: 'btnPlatform', label: '平台支付', y: 280 }),
    picture('common/img_xuanzhong.png', {
      var: 'imgSelect',
      x: 56,
      y: 168,
      width: choiceWidth,
      height: 96,
      mouseEnabled: false,
    }),
    label({ var: 'lblBalance', ...texts.value, ...centered, x: 40, y: 392, width: 560, height: 32 }),
    secondaryButton({ var: 'btnCancel', label: '取消', x: 72, y: 456 }),
    goldButton({ var: 'btnConfirm', label: '确认支付', x: 344, y: 456 }),
  ]),
};
