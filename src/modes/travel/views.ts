/*
 * Gathers the view classes of the travel mode in one object, under the names that the layouts use
 * for them. The global declaration adds the same names to the `ViewClasses` type, so a view added
 * to the object is known there without further work.
 */
import { CopyTravelBoxView } from './CopyTravelBoxView';
import { CopyTravelDlg } from './CopyTravelDlg';
import { CopyTravelIntoFightComfirmDlg } from './CopyTravelIntoFightComfirmDlg';
import { CopyTravelRewardCellView, CopyTravelRewardsDlg } from './CopyTravelRewardsDlg';
import { CopyTravelVictoryResultDlg } from './CopyTravelVictoryResultDlg';
import {
  CopyTravelNoticeCellView,
  CopyTravelNoticeOtherCellView,
  CopyTravelNoticeOtherView,
  CopyTravelNoticeView,
} from './logViews';

export const views = {
  CopyTravelBoxView,
  CopyTravelDlg,
  CopyTravelIntoFightComfirmDlg,
  CopyTravelNoticeCellView,
  CopyTravelNoticeOtherCellView,
  CopyTravelNoticeOtherView,
  CopyTravelNoticeView,
  CopyTravelRewardCellView,
  CopyTravelRewardsDlg,
  CopyTravelVictoryResultDlg,
};

/**
 * Interfaces of the same name merge, so other folders can add their views to `ViewClasses` in the
 * same way.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
