/*
 * Gathers the view classes of the guild war in one record, each under its own class name.
 */
import { CorvaskBroadcastView } from './CorvaskBroadcastView';
import { CorvaskDonateDlg } from './CorvaskDonateDlg';
import { CorvaskHurtGainDlg, CorvaskRankCellView } from './CorvaskHurtGainDlg';
import { CorvaskResultNoticeDlg } from './CorvaskResultNoticeDlg';
import { CorvaskRewardIconCellView, CorvaskRewardsDlg } from './CorvaskRewardsDlg';
import { CorvaskStartDlg } from './CorvaskStartDlg';
import { GuildAbsorbNoticeView } from './GuildAbsorbNoticeView';

export const views = {
  CorvaskBroadcastView,
  CorvaskDonateDlg,
  CorvaskHurtGainDlg,
  CorvaskRankCellView,
  CorvaskResultNoticeDlg,
  CorvaskRewardIconCellView,
  CorvaskRewardsDlg,
  CorvaskStartDlg,
  GuildAbsorbNoticeView,
};

/**
 * Merges the record into the global ViewClasses interface, so a class added above is known there
 * by its name without a second entry.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
