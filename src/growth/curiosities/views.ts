/*
 * Gathers the view classes of the curiosities under the names by which layouts embed them.
 */
import { CuriositiesCellView } from './CuriositiesCellView';
import { CuriositiesLvlUpDlg } from './CuriositiesLvlUpDlg';
import { CuriositiesPropsView } from './CuriositiesPropsView';
import { CuriositiesStageDlg } from './CuriositiesStageDlg';
import { CuriositiesView } from './CuriositiesView';
import { CuriosityShowView } from './CuriosityShowView';

export const views = {
  CuriositiesCellView,
  CuriositiesLvlUpDlg,
  CuriositiesPropsView,
  CuriositiesStageDlg,
  CuriositiesView,
  CuriosityShowView,
};

declare global {
  // Declarations of this global interface merge, so a class left out of `views` adds no type here.
  interface ViewClasses extends Readonly<typeof views> {}
}
