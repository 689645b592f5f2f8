import { emblemOf, groundFor } from '../emblems';
import { family, icon, type Named, numbered, pill, range } from './parts';

/** The home screen. */

export const home: Named = {
  // A book lies on it.
  'home/img_xiandiban.png': {
    painter: 'menuIcon',
    width: 88,
    height: 88,
    options: { symbol: '', material: 'gold', color: groundFor('shadow'), caption: '影分身' },
  },
  'home/img_gongnengkaiqibg.png': emblemOf({ symbol: '', material: 'gold' }, 88),
  // Above and below the stage on tall screens.
  'home/main_taitou_1.d.jpg': { painter: 'bottomBar', width: 720, height: 59, options: { turned: true } },
  'home/img_iphonex_bottom.d.jpg': { painter: 'bottomBar', width: 720, height: 47 },
  'home/img_touxiangkuang.png': {
    painter: 'qualityFrame',
    width: 112,
    height: 112,
    options: { material: 'gold', rich: true, clear: true },
  },
  'home/img_huobi.png': { painter: 'track', width: 144, height: 36 },
  'home/img_suo.png': icon('padlock', 'gold', 48),
  // Health and mana stand in them as high as they are; empty, full, full.
  ...family('home/img_qiu home/img_xueqiu home/img_lanqiu', ['#2b1a16', '#c9281c', '#2458c4'], (color) =>
    emblemOf({ symbol: '', material: 'gold' }, 88, { color }),
  ),
  ...numbered('home/img_vip_#', range(0, 15), (level) => pill(`V${level}`, '#a3620e', [56, 30])),
};
