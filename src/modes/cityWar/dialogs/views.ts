/*
 * Gathers the view classes of this folder under their own names and adds the same names to the
 * global `ViewClasses` type.
 */
import { CityWarAwardShowDlg } from './CityWarAwardShowDlg';
import { CityWarBattleFieldCellView } from './CityWarBattleFieldCellView';
import { CityWarBattleFieldDlg } from './CityWarBattleFieldDlg';
import { CityWarCityInfoDlg } from './CityWarCityInfoDlg';
import { CityWarEnemyInfoDlg } from './CityWarEnemyInfoDlg';
import { CityWarFightBattleDlg } from './CityWarFightBattleDlg';
import { CityWarMyCityInfoDlg } from './CityWarMyCityInfoDlg';
import { CityWarRankCellView } from './CityWarRankCellView';
import { CityWarRankDlg } from './CityWarRankDlg';
import { CityWarRankTargetCellView } from './CityWarRankTargetCellView';
import { CityWarRankTargetView } from './CityWarRankTargetView';
import { CityWarRankView } from './CityWarRankView';
import { CityWarRewardCellView } from './CityWarRewardCellView';

/**
 * The keys are the class names, and the layouts use the same ones; a renamed class changes its key
 * here.
 */
export const views = {
  CityWarAwardShowDlg,
  CityWarBattleFieldCellView,
  CityWarBattleFieldDlg,
  CityWarCityInfoDlg,
  CityWarEnemyInfoDlg,
  CityWarFightBattleDlg,
  CityWarMyCityInfoDlg,
  CityWarRankCellView,
  CityWarRankDlg,
  CityWarRankTargetCellView,
  CityWarRankTargetView,
  CityWarRankView,
  CityWarRewardCellView,
};

declare global {
  // Merges with the declaration in `cityWar/views.ts`. It follows `views`, so a class added above
  // is typed without a change here.
  interface ViewClasses extends Readonly<typeof views> {}
}
