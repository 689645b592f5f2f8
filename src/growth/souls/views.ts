/*
 * Gathers the view classes of this folder into one object under their own names and merges its
 * type into the global `ViewClasses` interface, so that looking up a name there gives the type of
 * that very class.
 */
import { DemonCollectCellView } from './DemonCollectCellView';
import { DemonCollectDlg } from './DemonCollectDlg';
import { DemonLockDlg } from './DemonLockDlg';
import { DemonLockItem } from './DemonLockItem';
import { DemonLockView } from './DemonLockView';
import { DemonMaterialItem } from './DemonMaterialItem';
import { DemonMergeItem } from './DemonMergeItem';
import { DemonMergeView } from './DemonMergeView';
import { DemonSellView } from './DemonSellView';
import { DemonSoulView } from './DemonSoulView';

export const views = {
  DemonCollectCellView,
  DemonCollectDlg,
  DemonLockDlg,
  DemonLockItem,
  DemonLockView,
  DemonMaterialItem,
  DemonMergeItem,
  DemonMergeView,
  DemonSellView,
  DemonSoulView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
