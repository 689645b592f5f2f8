import { HierarchyBaguaView } from './HierarchyBaguaView';
import { HierarchyBottomView } from './HierarchyBottomView';
import { HierarchyBreakView } from './HierarchyBreakView';
import { HierarchyDlg } from './HierarchyDlg';
import { HierarchyLayerupSuccessDlg } from './HierarchyLayerupSuccessDlg';
import { HierarchyLvlUpView } from './HierarchyLvlUpView';
import { HierarchyLvupCellView } from './HierarchyLvupCellView';
import { HierarchyLvupSuccessDlg } from './HierarchyLvupSuccessDlg';
import { HierarchyMiddleStateView } from './HierarchyMiddleStateView';
import { HierarchyView } from './HierarchyView';

export const views = {
  HierarchyBaguaView,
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
  interface ViewClasses extends Readonly<typeof views> {}
}
