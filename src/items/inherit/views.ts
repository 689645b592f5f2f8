/*
 * Gathers the view classes of this folder in one object and adds its type to the global
 * `ViewClasses`.
 */
import { InheritActiveView } from './InheritActiveView';
import { InheritDecomposeCellView, InheritDecomposeView } from './InheritDecomposeView';
import { InheritFunctionDlg } from './InheritFunctionDlg';
import { InheritItemView } from './InheritItemView';
import { InheritEquipView, InheritWeaponView } from './InheritSlots';
import { InheritSuitPreViewDlg } from './InheritSuitPreViewDlg';
import { InheritSuitPropDlg } from './InheritSuitPropDlg';
import { InheritTipsDlg } from './InheritTipsDlg';
import { InheritTipsView } from './InheritTipsView';
import { InheritView } from './InheritView';

/**
 * The shorthand makes each import name a key, so renaming an import here renames the key as well.
 */
export const views = {
  InheritActiveView,
  InheritDecomposeCellView,
  InheritDecomposeView,
  InheritEquipView,
  InheritFunctionDlg,
  InheritItemView,
  InheritSuitPreViewDlg,
  InheritSuitPropDlg,
  InheritTipsDlg,
  InheritTipsView,
  InheritView,
  InheritWeaponView,
};

declare global {
  // The body stays empty because the members come from `views`: a class added there is typed here
  // too.
  interface ViewClasses extends Readonly<typeof views> {}
}
