/*
 * Gathers the view classes of the legend equipment under their own names, as values and as types.
 */
import { LegendEquipItemView } from './LegendEquipItemView';
import { LegendEquipPropView } from './LegendEquipPropView';
import { LegendEquipSetView } from './LegendEquipSetView';
import { LegendEquipUpgradeDlg } from './LegendEquipUpgradeDlg';
import { LegendEquipView } from './LegendEquipView';
import { LegendPropDlg } from './LegendPropDlg';

export const views = {
  LegendEquipItemView,
  LegendEquipPropView,
  LegendEquipSetView,
  LegendEquipUpgradeDlg,
  LegendEquipView,
  LegendPropDlg,
};

/**
 * Merges into one global interface with other declarations of the same name, so a class added to
 * `views` is typed without a change here.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
