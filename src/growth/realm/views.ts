/*
 * Gathers the view classes of this folder in one object, keyed by class name, and folds the type
 * of that object into the global ViewClasses interface. A class added to the object is thereby
 * part of the interface too, with no second list to keep in step.
 */
import { HierarchyBaguaView } from './HierarchyBaguaView';
import { HierarchyBaseAttrCellView } from './HierarchyBaseAttrCellView';
import { HierarchyBottomView } from './HierarchyBottomView';
import { HierarchyBreakView } from './HierarchyBreakView';
import { HierarchyDlg } from './HierarchyDlg';
import { HierarchyLayerupSuccessDlg } from './HierarchyLayerupSuccessDlg';
import { HierarchyLvlUpView } from './HierarchyLvlUpView';
import { HierarchyAttCell, HierarchyLvupCellView } from './HierarchyLvupCellView';
import { HierarchyLvupSuccessDlg } from './HierarchyLvupSuccessDlg';
import { HierarchyMiddleStateView } from './HierarchyMiddleStateView';
import { HierarchyView } from './HierarchyView';

export const views = {
  HierarchyAttCell,
  HierarchyBaguaView,
  HierarchyBaseAttrCellView,
  HierarchyBottomView,
  HierarchyBreakView,
  HierarchyDlg,
  HierarchyLayerupSuccessDlg,
  HierarchyLvlUpView,
  HierarchyLvupCellView,
  HierarchyLvupSuccessDlg,
  HierarchyMiddleStateView,
  HierarchyView,
};

declare global {
  // The merge concerns types alone and adds nothing at run time.
  interface ViewClasses extends Readonly<typeof views> {}
}
