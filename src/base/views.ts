/*
 * Gathers the view classes in one object under their own names and derives the global type
 * `ViewClasses` from it, so that a class added here is known to the type checker as well.
 */
import { FunctionAlertView } from './alerts/FunctionAlertView';
import { AwardItem } from './itemCells/AwardItem';
import { PrizeItemCellView } from './itemCells/PrizeItemCellView';
import { MsgBox } from './MsgBox';
import { GuideView, PathFindView, UserInfoPropsCellView } from './plainViews';
import { CommonFightFailDlg } from './results/CommonFightFailDlg';
import { ReceiveRewardsDlg } from './results/ReceiveRewardsDlg';
import { CommonDoubleTabDlg } from './tabs/CommonDoubleTabDlg';
import { CommonBigTabbarDlg, CommonTabbarDlg } from './tabs/CommonTabbarDlg';
import { TabItemCellView } from './tabs/TabItemCellView';
import { TabListView } from './tabs/TabListView';
import { CommonTitleView } from './titles/CommonTitleView';
import { NameTitle } from './titles/NameTitle';

export const views = {
  AwardItem,
  CommonBigTabbarDlg,
  CommonDoubleTabDlg,
  CommonFightFailDlg,
  CommonTabbarDlg,
  CommonTitleView,
  FunctionAlertView,
  GuideView,
  MsgBox,
  NameTitle,
  PathFindView,
  PrizeItemCellView,
  ReceiveRewardsDlg,
  TabItemCellView,
  TabListView,
  UserInfoPropsCellView,
};

/**
 * Merges with other declarations of this interface. The imports make the file a module, without
 * which `declare global` is not allowed.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
