import { qualityColors } from '../../../../src/shell/constants/colors';
import { zodiacNames } from '../../../../src/shell/constants/names';
import { iconOf } from '../tables';
import { thingOf } from '../things';
import { family, icon, type Named, numbered, pill } from './parts';

const trigrams = [0b111, 0b011, 0b101, 0b001, 0b110, 0b010, 0b100, 0b000];
const equipmentParts = ['剑', '盔', '战衣', '坠', '护腕', '指环', '腰带', '战靴', '神兵', '时装'];

export const growth: Named = {
  ...numbered(
    1,
    8,
    (n) => `state/img_bagua0${n}`,
    (n) => ({ painter: 'trigram', width: 40, height: 40, options: { lines: trigrams[n - 1]! } }),
  ),
  'state/img_tupo.png': { painter: 'orb', width: 72, height: 72, options: { material: 'topaz' } },
  'state/img_tupo02.png': { painter: 'orb', width: 72, height: 72, options: { material: 'jade' } },
  'state/img_jingdutiao.png': { painter: 'track', width: 96, height: 12 },
  'state/img_jingdutiao02.png': { painter: 'filling', width: 96, height: 12, options: { tone: 'gold' } },
  ...family(
    'god/img_qinglongdian god/img_bauhudian god/img_chuquedian god/img_xuanwudian',
    ['jade', 'pearl', 'cinnabar', 'sapphire'] as const,
    (material) => ({ painter: 'orb', width: 48, height: 48, options: { material } }),
  ),
  'ring/img_gongji.png': icon('crossed-swords', 'gold', 48),
  'ring/img_fangyu.png': icon('shield', 'gold', 48),
  'ring/img_shengming.png': icon('heart-plus', 'gold', 48),
  'treasure/img_xing.png': icon('round-star', 'topaz', 32),
  'ancientTactics/img_shanggushi.png': iconOf(thingOf('上古石')!, 200),
  'god/img_huidian.png': { painter: 'orb', width: 48, height: 48, options: { material: 'iron', lit: false } },
  ...family(
    'partner/img_chujikuang partner/img_zhongjikkuang partner/img_gaojikuang partner/img_chujikuang4 partner/img_chujikuang5 partner/img_chujikuang6',
    ['silver', 'emerald', 'sapphire', 'amethyst', 'topaz', 'ruby'] as const,
    (material, i) => ({ painter: 'qualityFrame', width: 88, height: 88, options: { material, rich: i > 3 } }),
  ),
  ...family(
    'partnerDetails/img_xiyou partnerDetails/img_xiyoujiayi partnerDetails/img_shishi partnerDetails/img_shishijiayi partnerDetails/img_chuanshuo partnerDetails/img_chuanshuojiayi partnerDetails/img_taigu partnerDetails/img_taigujiayi partnerDetails/img_shenhua',
    ['稀有', '稀有+1', '史诗', '史诗+1', '传说', '传说+1', '太古', '太古+1', '神话'],
    (text, i) =>
      pill(text, ['#1f66b8', '#8a3ac0', '#c8861a', '#b84a1a', '#b8281e'][Math.floor(i / 2)]!, [84, 34]),
  ),
  ...numbered(
    1,
    12,
    (n) => `animal/img_animal${n}`,
    (n) => pill(zodiacNames[n]!, '#5a3a1c', [32, 32]),
  ),
  ...numbered(
    2,
    7,
    (n) => `animal/img_grade${n}.d`,
    (n) => pill(qualityColors[n]!.cnName, '#5a3a1c', [64, 30]),
  ),
  ...numbered(
    1,
    10,
    (n) => `equip/img_equip_pos_${n}.d`,
    (n) => ({
      ...iconOf({ ...thingOf(equipmentParts[n - 1] ?? '剑')!, material: 'ink', accent: undefined }, 72),
    }),
  ),
};
