/*
 * Gathers the views of this folder under their class names and adds those names to the global
 * ViewClasses type.
 */
import { ZodiacComposeDlg } from './ZodiacComposeDlg';
import { ZodiacItmeView } from './ZodiacItmeView';
import { ZodiacSuitDataView } from './ZodiacSuitDataView';
import { ZodiacsEquipsDlg } from './ZodiacsEquipsDlg';
import { ZodiacsEquipTipsDlg } from './ZodiacsEquipTipsDlg';
import { ZodiacsSwitchDlg } from './ZodiacsSwitchDlg';

export const views = {
  ZodiacComposeDlg,
  ZodiacItmeView,
  ZodiacSuitDataView,
  ZodiacsEquipTipsDlg,
  ZodiacsEquipsDlg,
  ZodiacsSwitchDlg,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
