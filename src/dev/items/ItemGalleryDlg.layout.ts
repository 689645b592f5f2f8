/*
 * Provides just the titled panel and an empty box for the class to fill.
 */
import { box, dialog } from '../../base/layout';
import { column, content, fullPanel } from '../../base/theme';

export default {
  ItemGalleryDlg: dialog({}, [
    fullPanel({ title: '物品部件' }),
    column({}, [box({ var: 'boxParts', ...content })]),
  ]),
};
