/*
 * Lays out ReincarnationView: combat power and the details button on top, the framed list of
 * stages below. The var names match the view's fields, and cell names the class of a list entry.
 */
import { embed, view } from '../../base/layout';
import { fill, framedList, pages, smallButton } from '../../base/theme';

export default {
  ReincarnationView: view({ ...pages.singleSize, ...fill }, [
    embed('CommonCombatView', { var: 'viewCombat', centerX: 0, top: 8 }),
    smallButton({ var: 'btnDetails', label: '总属性', right: 24, top: 8 }),
    framedList({
      var: 'lstStages',
      cell: 'ReincarnationCellView',
      on: 'cellChildClick',
      x: 24,
      width: 672,
      top: 96,
      bottom: 8,
    }),
  ]),
};
