/*
 * Collects the pet views under their class names and adds them to the global ViewClasses type.
 */
import { PetCellView } from './PetCellView';
import { PetPropertiesDlg } from './PetPropertiesDlg';
import { PetTotalStarCellView } from './PetTotalStarCellView';
import { PetView } from './PetView';

export const views = { PetCellView, PetPropertiesDlg, PetTotalStarCellView, PetView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
