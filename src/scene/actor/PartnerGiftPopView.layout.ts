/*
 * Lays out a 200 by 128 bubble whose text leaves 18 free at either side.
 */
import { html, image, view } from '../../base/layout';

export default {
  PartnerGiftPopView: view({ width: 200, height: 128 }, [
    image({ skin: 'common2/img_bubble.png', sizeGrid: '37,22,73,61,0', width: 200, height: 128 }),
    html({ var: 'divInfo', x: 18, y: 16, width: 164 }),
  ]),
};
