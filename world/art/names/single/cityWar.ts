/*
 * Lists the pictures of the city war by path, built from the shared parts, with the banner and
 * bubble painters named directly.
 */
import { moonlitNight } from '../scenes';
import { family, flag, icon, type Named, rank, seal } from './parts';

/**
 * In the result seals the size comes after the spread, so that 72 by 72 replaces the seal's own.
 */
export const cityWar: Named = {
  'citywar.d/img_banner.png': {
    painter: 'banner',
    width: 544,
    height: 248,
    options: { text: '', symbol: 'castle', material: 'gold', scene: moonlitNight },
  },
  'citywar/btn_mubiaobaoxiang.png': icon('locked-chest', 'gold', 104, { glow: '#ffb040' }),
  'citywar/img_hanghui.png': icon('knight-banner', 'cinnabar', 36),
  'citywar/img_qipao.png': { painter: 'bubble', width: 88, height: 88 },
  ...family('citywar/img_paimingd1 citywar/img_paimingd2 citywar/img_paimingd3', [1, 2, 3], (place) =>
    rank(place, 72),
  ),
  'citywar/img_result_win.png': { ...seal('胜', '#2a7a4a'), width: 72, height: 72 },
  'citywar/img_result_defend.png': { ...seal('败', '#a8321e'), width: 72, height: 72 },
  'citywar/img_tuijian.png': flag('推荐', '#2a7a4a', [120, 48]),
};
