declare global {
  /**
   * Dialogs to come, so that features can ask each other for them already. Nobody needs to touch the list when
   * he builds one; the file goes when all are there.
   */
  interface AwaitedViews {
    CityWarAwardShowDlg: unknown;
    CityWarBattleFieldDlg: unknown;
    CityWarCityInfoDlg: unknown;
    CityWarDetailMapDlg: unknown;
    CityWarEnemyInfoDlg: unknown;
    CityWarEntranceDlg: unknown;
    CityWarFightBattleDlg: unknown;
    CityWarMyCityInfoDlg: unknown;
    CityWarRankDlg: unknown;
    CopyTravelDlg: unknown;
    CopyTravelIntoFightComfirmDlg: unknown;
    CopyTravelRewardsDlg: unknown;
    CopyTravelVictoryResultDlg: unknown;
    CorvaskDonateDlg: unknown;
    CorvaskHurtGainDlg: unknown;
    CorvaskResultNoticeDlg: unknown;
    CorvaskRewardsDlg: unknown;
    CorvaskStartDlg: unknown;
    EscortDlg: unknown;
    EscortFightDlg: unknown;
    GuildAbsorbNoticeView: unknown;
    TemperingDlg: unknown;
    TortoiseDlg: unknown;
    TortoiseRaceBetDlg: unknown;
    TortoiseRaceCanyujiangDlg: unknown;
    TortoiseRaceDlg: unknown;
    TortoiseRaceResultDlg: unknown;
    TortoiseTransmitTipDlg: unknown;
  }
}

export {};
