import { dialog } from '../base/layout';
import { content, framedList, fullPanel } from '../base/theme';

export default {
  MessageGalleryDlg: dialog({}, [
    fullPanel({ title: '提示一览' }),
    framedList({
      var: 'lstSamples',
      x: content.x,
      y: content.top,
      width: content.width,
      height: content.height,
      cell: { width: 656, height: 72, parts: [] },
      on: ['render', 'cellClick'],
    }),
  ]),
};
