/*
 * Gathers the role view classes in one record and merges them into the global ViewClasses
 * interface.
 */
import { AttributeGroupCellView } from './AttributeGroupCellView';
import { MainRoleTwoDlg } from './MainRoleTwoDlg';
import { PropsDlg } from './PropsDlg';
import { RoleAttributeView } from './RoleAttributeView';

export const views = { AttributeGroupCellView, MainRoleTwoDlg, PropsDlg, RoleAttributeView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
