/** Views that are built from the layout of another. */
export const sharedLayouts: Record<string, readonly string[]> = {
  TimeLabelBaseBtnView: ['TortoiseRaceBtnView', 'CorvaskBtnView'],
  CopyTravelFightDlg: ['CityWarFightBattleDlg'],
  FunctionAlertView: [
    'CityWarHelpNoticeView',
    'GuildAbsorbNoticeView',
    'TortoiseRaceReviveView',
    'EsortAlertView',
    'LadderReviveView',
  ],
  StoreShoppingDlg: ['OpenTreasureBuyDlg'],
  WorldMapView: ['WildBossMapView', 'BossHouseView'],
  DemonMaterialItem: ['DemonMergeItem'],
  GiftDlg: ['CumulativeRechargeDlg'],
  ArtifactSummonDlg: ['DayRechargeDlg', 'MoonlightBoxDlg'],
  ServerOpenTabDlg: ['ServerOpenGiftDlg', 'InfrequentShopDlg', 'SpecialRingGiftDlg'],
  HelpDlg: ['HelpTextDlg'],
  CommonDoubleTabDlg: [
    'MainRoleTwoDlg',
    'TemperingDlg',
    'EquipDlg',
    'SettingDlg',
    'LadderDlg',
    'DemonLockDlg',
    'HierarchyDlg',
    'MailDlg',
    'InheritFunctionDlg',
    'MilitaryRankDlg',
    'FundDlg',
  ],
  CommonBigTabbarDlg: [
    'PersonalBossDlg',
    'ArenaDlg',
    'EscortDlg',
    'GuildDlg',
    'PartnerDetailsDlg',
    'RankDlg',
    'DailyTaskDlg',
    'RingDlg',
    'AchieveDlg',
  ],
  CommonTabbarDlg: ['TitleDlg', 'ReincarnationDlg'],
};

/** Bitmap fonts, loaded when a text first asks for them; a font bears the name of its file. */
export const bitmapFonts: Record<string, readonly string[]> = {
  bitmapfont: [
    'goumaiziti',
    'img_zhanlizengjia',
    'img_zhanliziti',
    'jinbishuzi',
    'jingyanshuzi',
    'ladder',
    'zhanlishuzi',
    'zhekouziti',
  ],
  tips: ['block', 'crit', 'critPartner', 'cut', 'img_add_d', 'normal_partner', 'red', 'yellow'],
};

/** Sheets that every screen uses; they stay loaded. */
export const residentSheets = ['bitmapfont', 'tips', 'fight', 'border', 'common', 'wgt'] as const;
