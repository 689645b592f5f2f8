import { BossHouseDesDlg } from './BossHouseDesDlg';
import { KillTaskCellView } from './KillTaskCellView';
import { MapDlg } from './MapDlg';
import { BossHouseView, WildBossMapView, WorldMapView } from './mapViews';
import { WildBoosDesDlg } from './WildBoosDesDlg';
import { WorldDesDlg } from './WorldDesDlg';

export const views = {
  BossHouseDesDlg,
  BossHouseView,
  KillTaskCellView,
  MapDlg,
  WildBoosDesDlg,
  WildBossMapView,
  WorldDesDlg,
  WorldMapView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
