import { box, dialog } from '../../base/layout';
import { content, fullPanel } from '../../base/theme';

export default {
  ItemGalleryDlg: dialog({}, [
    fullPanel({ title: '物品部件' }),
    box({ var: 'boxIcons', x: content.x, y: content.top, width: content.width, height: 264 }),
  ]),
};
