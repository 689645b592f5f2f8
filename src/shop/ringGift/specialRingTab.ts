import type { TabItem } from '../../base/tabs/TabItem';
import { SpecialRingGiftView } from './SpecialRingGiftView';

/** The page stands in two dialogs, each of which opens with a module of its own. */
export const specialRingTab = (openkey: string): TabItem => ({
  type: 3,
  image: 'tabbar.d/btn_tejielibao.png',
  openkey,
  data: [{ type: 1, title: 'common.d/title/img_tejielibao.png', data: SpecialRingGiftView }],
});
