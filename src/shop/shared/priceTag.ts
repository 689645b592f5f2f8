import { image, label, type Parts } from '../../base/layout';
import { colors, fontSizes } from '../../base/theme';

interface PriceTag {
  x: number;
  y: number;
  /** Of picture and amount together. */
  width: number;
  /** Of the picture. */
  size?: number;
  fontSize?: number;
  /** Names by which the view reaches the picture and the amount. */
  icon?: string;
  amount?: string;
}

const gap = 8;

/** An amount behind the picture of its currency. */
export function priceTag(tag: PriceTag): Parts {
  const { x, y, width, size = 32, fontSize = fontSizes.text } = tag;
  const { icon = 'imgCurMoneyIcon', amount = 'lblCurPrice' } = tag;
  const start = size + gap;
  return [
    image({ var: icon, x, y, width: size, height: size }),
    label({
      var: amount,
      fontSize,
      color: colors.brightGold,
      valign: 'middle',
      x: x + start,
      y,
      width: width - start,
      height: size,
    }),
  ];
}
