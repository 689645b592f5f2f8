import { openTypeKey } from '#data';
import type { ShowOptions } from '../../base/ShowOptions';
import { openScreen } from '../../core/link/openScreen';
import { MilitaryRankTab } from '../../shell/constants/dialogTabs';
import { gameGlobal } from '../../shell/gameGlobal';
import type { ViewName } from '../../shell/ViewName';

export interface HomeButton {
  /** Number of its red point. */
  badge?: number;
  /** A hint at the button ends as soon as the player has found one of them, by whatever way. */
  screens?: readonly ViewName[];
  open(): void;
}

const screen = (name: ViewName, badge?: number, options?: ShowOptions): HomeButton => ({
  badge,
  screens: [name],
  open: () => void openScreen(name, 'showMain', options),
});

const dailyTasks = 43;
const offlineRewardPage = 2;

/** Rewards of the time away come first, unless a task waits too. */
function openDailyTasks(): void {
  const { link, offlineReward, dailyTask } = gameGlobal.manager;
  const showsReward = offlineReward.checkBadge() && !dailyTask.checkBadge();
  link.doLinkTo(showsReward ? [dailyTasks, offlineRewardPage] : [dailyTasks]);
}

/** Who has no room left is led on to smelting. */
async function openBag(): Promise<void> {
  const bag = await openScreen('BagDlg').catch(() => undefined); // the player has been told
  const isFull = gameGlobal.homeInstance?.bagIsFull;
  if (bag && isFull) void openScreen('SmeltDlg', 'popup', { popupNoMask: false, closeOnClick: true });
}

function openGuild(): void {
  openScreen(gameGlobal.manager.player.me.guildId ? 'GuildDlg' : 'GuildListDlg');
}

function openVip(): void {
  if (gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.vip, true)) openScreen('VipDlg');
}

const rankPage = { typeIndex: [MilitaryRankTab.MILITARY_DLG, MilitaryRankTab.MILITARY_VIEW] };

/** What the buttons of the home screen do, by their names in its layout. */
export const homeButtons: Readonly<Record<string, HomeButton>> = {
  imgIcon: screen('SettingDlg', 166),
  btnVip: { badge: 114, open: openVip },
  btnAchieve: screen('AchieveDlg', 150),
  btnMilitary: screen('MilitaryRankDlg', 135, { params: [rankPage] }),

  btnEquip: screen('MainRoleTwoDlg', 0),
  btnPartner: screen('PartnerDetailsDlg', 93),
  btnJingLian: screen('EquipDlg', 6),
  btnHierarchy: screen('HierarchyDlg', 66),
  btnBag: { badge: 59, screens: ['BagDlg'], open: openBag },
  btnGuild: { badge: 77, screens: ['GuildDlg', 'GuildListDlg'], open: openGuild },
  btnRing: screen('RingDlg', 121),
  btnDailyTask: { badge: 75, screens: ['DailyTaskDlg'], open: openDailyTasks },
  btnBossList: screen('PersonalBossDlg', 70),
  btnResCopy: screen('ResCopyEnterDlg', 187),
  btnArena: screen('ArenaDlg', 138),
  btnYouli: screen('TemperingDlg', 57),

  btnMonthCard: screen('MonthCardDlg', 105),
  btnFuncPre: screen('FunctionNoticeDlg', 156),
  btnWelfare: screen('WelfareDlg', 91),
  btnLottery: screen('ArtifactSummonDlg', 44),
  btnMultiCopy: screen('MultiCopyDlg', undefined, { closeOnClick: true }),
  btnCitywar: screen('CityWarEntranceDlg'),
  btnRechargeGift: screen('GiftDlg'),
  btnCumlative: screen('CumulativeRechargeDlg'),
  btnStore: screen('StoreDlg'),
  btnInfrequentShop: screen('InfrequentShopDlg', 203),
  btnRank: screen('RankDlg'),
  btnMail: screen('MailDlg'),
  lstChat: screen('ChatDlg'),
  viewHunt: screen('TaskHuntDlg'),
};
