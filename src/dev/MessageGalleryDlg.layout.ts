/*
 * Lays out a titled panel and one framed list whose cells have no parts of their own, since the
 * dialog's render handler puts a label into them.
 */
import { dialog } from '../base/layout';
import { column, content, framedList, fullPanel } from '../base/theme';

export default {
  MessageGalleryDlg: dialog({}, [
    fullPanel({ title: '提示一览' }),
    column({}, [
      framedList({
        var: 'lstSamples',
        ...content,
        cell: { width: 656, height: 72, parts: [] },
        on: ['render', 'cellClick'],
      }),
    ]),
  ]),
};
