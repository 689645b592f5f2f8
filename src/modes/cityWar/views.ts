/*
 * Gathers the city war views that lie outside `dialogs` under their class names and merges them
 * into the global `ViewClasses` type.
 */
import { CityView } from './CityView';
import { CityWarDetailMapDlg } from './CityWarDetailMapDlg';
import { CityWarEntranceDlg } from './CityWarEntranceDlg';
import { CityWarHelpNoticeView } from './CityWarHelpNoticeView';
import { CityWarMainCityView } from './CityWarMainCityView';

export const views = {
  CityView,
  CityWarDetailMapDlg,
  CityWarEntranceDlg,
  CityWarHelpNoticeView,
  CityWarMainCityView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
