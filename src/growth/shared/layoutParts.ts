import { box, image, label, type Part, type Parts, type Props } from '../../base/layout';
import { centered, fill, texts } from '../../base/theme';

/** From what is to what will be, which stands to its right. */
export const arrowRight = (size: number, props: Props): Part =>
  image({
    skin: 'wgt/img_jiantoushang.png',
    rotation: 90,
    anchorX: 0.5,
    anchorY: 0.5,
    width: size,
    height: size,
    ...props,
  });

/** Over all else in a dialog that a tap anywhere closes; `props` are those of the hint. */
export const tapToClose = (props: Props): Parts => [
  label({ var: 'lblHint', ...texts.small, ...centered, text: '点击任意处关闭', height: 32, ...props }),
  box({ var: 'boxTap', ...fill, on: 'click' }),
];
