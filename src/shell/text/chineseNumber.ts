const digits = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'];
const places = ['', '十', '百', '千'];
/** Numbers are read in groups of four digits. */
const groupNames = ['', '万', '亿', '万亿', '亿亿'];

/** Writes a whole number in Chinese numerals: "第十二天". A one in the tens place is always plain "十". */
export function toChineseNumber(value: number): string {
  if (value === 0) return digits[0]!;
  let text = '';
  let below = 0;
  let rest = value;
  for (let index = 0; rest > 0; index++) {
    const group = rest % 10_000;
    if (below > 0 && below < 1000) text = digits[0] + text;
    if (group) text = writeGroup(group) + groupNames[index] + text;
    below = group;
    rest = Math.floor(rest / 10_000);
  }
  return text;
}

function writeGroup(group: number): string {
  let text = '';
  let afterZero = true;
  for (let place = 0, rest = group; rest > 0; place++, rest = Math.floor(rest / 10)) {
    const digit = rest % 10;
    if (digit) text = (digit === 1 && place === 1 ? '' : digits[digit]) + places[place]! + text;
    else if (!afterZero) text = digits[0] + text;
    afterZero = digit === 0;
  }
  return text;
}
