import { MsgBox } from '../base/MsgBox';
import { ReceiveRewardsDlg } from '../base/results/ReceiveRewardsDlg';
import { CommonDoubleTabDlg } from '../base/tabs/CommonDoubleTabDlg';
import { CommonBigTabbarDlg, CommonTabbarDlg } from '../base/tabs/CommonTabbarDlg';
import { TabItemCellView } from '../base/tabs/TabItemCellView';
import { TabListView } from '../base/tabs/TabListView';
import { FightView } from '../battle/FightView';
import { HomeDlg } from '../hud/HomeDlg';

/** Every view of the game by the name under which layouts and other features ask for it. */
export const gameViews = {
  CommonBigTabbarDlg,
  CommonDoubleTabDlg,
  CommonTabbarDlg,
  FightView,
  HomeDlg,
  MsgBox,
  ReceiveRewardsDlg,
  TabItemCellView,
  TabListView,
};
