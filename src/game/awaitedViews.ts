declare global {
  /**
   * Dialogs to come, so that features can ask each other for them already. Nobody needs to touch the list when
   * he builds one; the file goes when all are there.
   */
  interface AwaitedViews {
    CityWarEntranceDlg: unknown;
    CityWarFightBattleDlg: unknown;
    CopyTravelDlg: unknown;
    CorvaskHurtGainDlg: unknown;
    CorvaskResultNoticeDlg: unknown;
    CorvaskRewardsDlg: unknown;
    CorvaskStartDlg: unknown;
    EscortDlg: unknown;
    EscortFightDlg: unknown;
    GuildAbsorbNoticeView: unknown;
    TemperingDlg: unknown;
    TortoiseDlg: unknown;
    TortoiseRaceDlg: unknown;
    TortoiseRaceResultDlg: unknown;
  }
}

export {};
