import { moonlitNight } from '../scenes';
import { flag, icon, type Named } from './parts';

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
  'citywar/img_tuijian.png': flag('推荐', '#2a7a4a', [120, 48]),
};
