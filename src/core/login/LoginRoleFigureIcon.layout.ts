/*
 * One figure cell: a frame, the picture inset by 8 on each side (116 - 2 * 8 = 100), and last the
 * `light` mark, which LoginRoleFigureIcon switches.
 */
import { image, view } from '../../base/layout';
import { picture } from '../../base/theme';

export default {
  LoginRoleFigureIcon: view({ width: 116, height: 124 }, [
    picture('common/img_frame.png', { width: 116, height: 116 }),
    image({ var: 'icon', x: 8, y: 8, width: 100, height: 100 }),
    picture('common/img_xuanzhong.png', { var: 'light', width: 116, height: 116 }),
  ]),
};
