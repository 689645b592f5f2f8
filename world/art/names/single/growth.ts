/*
 * Builds the drawings for the screens where a role and its companions grow stronger: trigrams,
 * orbs, progress bars, partner frames, grade labels and equipment places. Lists of materials,
 * labels and colours are turned into runs of entries by numbered and family, then merged with
 * single entries into one table by path. Some labels are not written here but read from the
 * client's own constants, zodiacNames and qualityColors, so pictures and client share the same
 * words.
 */
import { qualityColors } from '../../../../src/shell/constants/colors';
import { zodiacNames } from '../../../../src/shell/constants/names';
import { lettering } from '../captions';
import { iconOf } from '../emblems';
import { thingOf } from '../things';
import { chosen, family, icon, inset, type Named, numbered, pill, range } from './parts';

/** What raises a role. */

const trigrams = [0b111, 0b011, 0b101, 0b001, 0b110, 0b010, 0b100, 0b000];

/**
 * Names of things, by equipment position: position n reads index n - 1, so 4 gives '坠' and 10
 * gives '时装'. Each name must be one that thingOf knows. For an unknown one the spread of undefined
 * adds nothing, and iconOf would get a material but no symbol.
 */
const equipmentParts = ['剑', '盔', '战衣', '坠', '护腕', '指环', '腰带', '战靴', '神兵', '时装'];

/**
 * Trigram n takes three bits from trigrams[n - 1]: 1 is 0b111, 8 is 0b000. Partner labels come in
 * pairs of a grade and its +1, so Math.floor(i / 2) gives both one colour: '传说' and '传说+1' at 4
 * and 5 share '#c8861a', and '神话' at 8 stands alone with the fifth. Frames are rich from i = 4,
 * topaz and ruby. In the equipment icons, material and accent follow the spread so that ink
 * replaces the thing's own look and its accent is dropped.
 */
export const growth: Named = {
  ...numbered('state/img_bagua0#', range(1, 8), (n) => ({
    painter: 'trigram',
    width: 40,
    height: 40,
    options: { lines: trigrams[n - 1]! },
  })),
  'state/img_tupo.png': { painter: 'orb', width: 72, height: 72, options: { material: 'topaz' } },
  'state/img_tupo02.png': { painter: 'orb', width: 72, height: 72, options: { material: 'jade' } },
  'state/img_jingdutiao.png': { painter: 'track', width: 96, height: 12 },
  'state/img_jingdutiao02.png': { painter: 'filling', width: 96, height: 12, options: { tone: 'gold' } },
  'state/img_hua01.png': lettering('此境已圆满', 320, 64),
  'state/img_huashu02.png': lettering('已臻化境', 320, 64),

  ...family(
    'god/img_qinglongdian god/img_bauhudian god/img_chuquedian god/img_xuanwudian',
    ['jade', 'pearl', 'cinnabar', 'sapphire'] as const,
    (material) => ({ painter: 'orb', width: 48, height: 48, options: { material } }),
  ),
  'god/img_huidian.png': { painter: 'orb', width: 48, height: 48, options: { material: 'iron', lit: false } },

  'ring/img_gongji.png': icon('crossed-swords', 'gold', 48),
  'ring/img_fangyu.png': icon('shield', 'gold', 48),
  'ring/img_shengming.png': icon('heart-plus', 'gold', 48),

  'treasure/img_xing.png': icon('round-star', 'topaz', 32),

  'ancientTactics/img_shanggushi.png': iconOf(thingOf('上古石')!, 200),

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

  ...numbered('animal/img_animal#', range(1, 12), (n) => pill(zodiacNames[n]!, '#5a3a1c', [32, 32])),
  ...numbered('animal/img_grade#.d', range(2, 8), (n) => pill(qualityColors[n]!.cnName, '#5a3a1c', [64, 30])),

  ...numbered('equip/img_equip_pos_#.d', range(1, 10), (n) => ({
    ...iconOf({ ...thingOf(equipmentParts[n - 1] ?? '剑')!, material: 'ink', accent: undefined }, 72),
  })),

  'curiosities/btn_anniu2.png': { painter: 'button', width: 160, height: 72, options: { tone: 'lacquer' } },
  'curiosities/btn_anniu2$select.png': {
    painter: 'button',
    width: 160,
    height: 72,
    options: { tone: 'jade' },
  },
  'curiosities/img_xiaodiban.png': inset(160, 168),
  'curiosities/img_xiaodiban2.png': chosen(160, 168),

  'artifact/img_tubiakl1.png': { painter: 'slot', width: 88, height: 88 },

  'suit/img_shuodiban.png': { painter: 'slot', width: 88, height: 88 },
};
