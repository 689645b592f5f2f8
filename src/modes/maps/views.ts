/*
 * Gathers the view classes of the maps in one table, keyed by class name, and merges its type into
 * the global ViewClasses interface, through which the type checker knows them by name.
 */
import { BossHouseDesDlg } from './BossHouseDesDlg';
import { KillTaskCellView } from './KillTaskCellView';
import { MapDlg } from './MapDlg';
import { BossHouseView, WildBossMapView, WorldMapView } from './mapViews';
import { SmallMapDlg } from './SmallMapDlg';
import { BossSmallMapIconView, MonsterStateCellView, NpcSmallMapIconView } from './smallMapIcons';
import { WildBoosDesDlg } from './WildBoosDesDlg';
import { WorldDesDlg } from './WorldDesDlg';

export const views = {
  BossHouseDesDlg,
  BossHouseView,
  BossSmallMapIconView,
  KillTaskCellView,
  MapDlg,
  MonsterStateCellView,
  NpcSmallMapIconView,
  SmallMapDlg,
  WildBoosDesDlg,
  WildBossMapView,
  WorldDesDlg,
  WorldMapView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
