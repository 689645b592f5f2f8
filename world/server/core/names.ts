/*
 * Joins a family name and a given name, either computed from a number or picked through the clock.
 */
import type { Clock } from '../clock';

const families = [
  '沈',
  '陆',
  '叶',
  '顾',
  '苏',
  '谢',
  '萧',
  '洛',
  '慕容',
  '司空',
  '上官',
  '独孤',
  '楚',
  '温',
  '云',
  '白',
];
const givenNames = {
  male: ['惊鸿', '长风', '无咎', '行舟', '清川', '破军', '怀瑾', '临渊', '归晚', '承影', '远山', '听雨'],
  female: ['晚晴', '青鸾', '疏影', '采薇', '凝霜', '若水', '知夏', '流萤', '含烟', '问雪', '月白', '灵犀'],
};

/** Always the same for the same number. */
export const fixedName = (number: number, sex: number): string => {
  const given = sex === 0 ? givenNames.male : givenNames.female;
  // Number 5 with sex 0 takes family 5 and given name 35 % 12 = 11, which makes 谢听雨. Names repeat
  // after 48 numbers.
  return families[number % families.length]! + given[(7 * number) % given.length]!;
};

/** Two to four characters; `sex` 0 is male. */
export function randomName(clock: Clock, sex: number): string {
  return clock.pick(families) + clock.pick(sex === 0 ? givenNames.male : givenNames.female);
}
