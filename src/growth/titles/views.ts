/*
 * Gathers the title views under their class names and adds their types to the global ViewClasses.
 */
import { TitleCulivateCellView, TitleCultivateView } from './TitleCultivateView';
import { TitleDlg } from './TitleDlg';
import { TitleListCellView } from './TitleListCellView';
import { TitleListView } from './TitleListView';
import { TitleLvUpDlg } from './TitleLvUpDlg';
import { TitlePropsView } from './TitlePropsView';
import { TitleTipsDlg } from './TitleTipsDlg';

export const views = {
  TitleCulivateCellView,
  TitleCultivateView,
  TitleDlg,
  TitleListCellView,
  TitleListView,
  TitleLvUpDlg,
  TitlePropsView,
  TitleTipsDlg,
};

/**
 * Merges with other declarations of this interface; it follows views, so a new entry there needs
 * no change here.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
