import { FunctionAlertView } from '../base/alerts/FunctionAlertView';
import { AwardItem } from '../base/itemCells/AwardItem';
import { PrizeItemCellView } from '../base/itemCells/PrizeItemCellView';
import { MsgBox } from '../base/MsgBox';
import { GuideView, PathFindView, UserInfoPropsCellView } from '../base/plainViews';
import { CommonFightFailDlg } from '../base/results/CommonFightFailDlg';
import { ReceiveRewardsDlg } from '../base/results/ReceiveRewardsDlg';
import { CommonDoubleTabDlg } from '../base/tabs/CommonDoubleTabDlg';
import { CommonBigTabbarDlg, CommonTabbarDlg } from '../base/tabs/CommonTabbarDlg';
import { TabItemCellView } from '../base/tabs/TabItemCellView';
import { TabListView } from '../base/tabs/TabListView';
import { CommonTitleView } from '../base/titles/CommonTitleView';
import { NameTitle } from '../base/titles/NameTitle';
import { ConditionProcessView } from '../core/condition/ConditionProcessView';
import { GuideDlg } from '../core/guide/GuideDlg';
import { GuideSpecialDlg } from '../core/guide/GuideSpecialDlg';
import { GuideTipView } from '../core/guide/GuideTipView';
import { PlotBelleGoDlg } from '../core/guide/PlotBelleGoDlg';
import { ModuleOpenDlg } from '../core/moduleOpen/ModuleOpenDlg';
import { CommonRewardDlg } from '../core/show/CommonRewardDlg';
import { FightView } from '../hud/battle/FightView';
import { SwitchDlg } from '../hud/curtain/SwitchDlg';
import { SwitchEsayDlg } from '../hud/curtain/SwitchEsayDlg';
import { PetPickupFlyImage } from '../hud/drops/PetPickupFlyImage';
import { ScatteringDropItem } from '../hud/drops/ScatteringDropItem';
import { SpecialEffectDlg } from '../hud/flight/SpecialEffectDlg';
import { HomeDlg } from '../hud/HomeDlg';
import { EffectButton } from '../hud/menu/EffectButton';
import { TimeLabelBaseBtnView } from '../hud/menu/TimeLabelBaseBtnView';
import { LevelUpEffectView } from '../hud/partner/LevelUpEffectView';
import { PartnerHeadCellView } from '../hud/partner/PartnerHeadCellView';
import { RebirthDlg } from '../hud/revive/RebirthDlg';
import { HomeHuntView } from '../hud/task/HomeHuntView';
import { TaskNewView } from '../hud/task/TaskNewView';
import { BaseIcon } from '../items/icons/BaseIcon';
import { ItemIcon } from '../items/icons/ItemIcon';
import { ItemIconView } from '../items/icons/ItemIconView';
import { NewItemIcon } from '../items/icons/NewItemIcon';
import { RewardAniCellView } from '../items/widgets/RewardAniCellView';
import { ActorSkillView } from '../scene/actor/ActorSkillView';
import { AvatarView } from '../scene/actor/AvatarView';
import { PartnerGiftPopView } from '../scene/actor/PartnerGiftPopView';

/** Every view of the game by the name under which layouts and other features ask for it. */
export const gameViews = {
  AwardItem,
  BaseIcon,
  CommonBigTabbarDlg,
  CommonDoubleTabDlg,
  CommonFightFailDlg,
  CommonRewardDlg,
  CommonTabbarDlg,
  CommonTitleView,
  ConditionProcessView,
  FightView,
  FunctionAlertView,
  GuideDlg,
  GuideSpecialDlg,
  GuideTipView,
  GuideView,
  HomeDlg,
  HomeHuntView,
  ItemIcon,
  ItemIconView,
  LevelUpEffectView,
  ModuleOpenDlg,
  MsgBox,
  NameTitle,
  NewItemIcon,
  PartnerGiftPopView,
  PartnerHeadCellView,
  PathFindView,
  PlotBelleGoDlg,
  PrizeItemCellView,
  RebirthDlg,
  ReceiveRewardsDlg,
  RewardAniCellView,
  ScatteringDropItem,
  SwitchDlg,
  SwitchEsayDlg,
  TabItemCellView,
  TabListView,
  TaskNewView,
  TimeLabelBaseBtnView,
  UserInfoPropsCellView,
};

/** Components without a layout of their own that layouts name as `runtime`. */
export const gameComponents = {
  ActorSkillView,
  AvatarView,
  EffectButton,
  PetPickupFlyImage,
  SpecialEffectDlg,
};
