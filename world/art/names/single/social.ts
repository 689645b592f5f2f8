import { jadeMorning } from '../scenes';
import { button, chosen, composed, family, icon, type Named, pageBanner, pill } from './parts';

/** Guilds, letters, ranks and settings. */

export const social: Named = {
  'guild/img_rolejdbg.d.png': { painter: 'groundShadow', width: 160, height: 64 },
  ...family(
    'guild/img_shengmingtisheng guild/img_gongjitisheng guild/img_fangyutisheng guild/img_shengmingzengfu guild/img_gongjizengfu guild/img_fangyuzengfu',
    ['heart-plus', 'crossed-swords', 'shield', 'health-increase', 'sword-array', 'armor-upgrade'],
    (symbol) => icon(symbol, 'gold', 104),
  ),
  ...family(
    'guild/btn_dating.d guild/btn_shangdian.d guild/btn_jineng.d guild/btn_baoku.d',
    ['pagoda', 'shop', 'spell-book', 'open-treasure-chest'],
    (symbol) => icon(symbol, 'gold', 240),
  ),
  'guild/icon_hanghuijuanxian.png': icon('coins-pile', 'gold', 96),
  'guild/img_jinengkuang.png': { painter: 'frame', width: 136, height: 136, options: { tone: 'gold' } },
  'guild/img_jinengkuang$select.png': chosen(136, 136),
  'guild/img_vs.png': icon('sword-clash', 'ruby', 128),

  'setting/img_huakuai.png': icon('yin-yang', 'gold', 48),
  'setting/img_shimingbeijing.d.png': pageBanner('实名有礼', '礼包', jadeMorning),

  'mail/img_xinjian.png': icon('envelope', 'topaz', 72),
  'mail/img_xinjiankaifeng.png': icon('envelope', 'paper', 72),
  'mail/img_fujian.png': icon('locked-chest', 'gold', 56),

  'rank/img_chakan.png': icon('magnifying-glass', 'gold', 56),
  'rank/img_vip.png': pill('VIP', '#b8861e', [32, 20]),
  'rank/img_dengji.png': icon('upgrade', 'jade', 40),
  'rank/img_zhanlli.png': icon('crossed-swords', 'gold', 40),

  ...family(
    'guildList/img_baihu.d guildList/img_tianlong.d guildList/img_xuanwu.d guildList/img_zhuquer.d guildList/img_hanghui.d',
    [
      ['tiger-head', 'silver'],
      ['sea-dragon', 'gold'],
      ['tortoise', 'emerald'],
      ['eagle-emblem', 'ruby'],
      ['vertical-banner', 'bronze'],
    ] as const,
    ([symbol, material]) =>
      composed(656, 136, [
        { x: 0, y: 0, drawing: button('lacquer', 656, 136) },
        { x: 24, y: 20, drawing: icon(symbol, material, 96) },
      ]),
  ),
};
