/*
 * Gathers the view classes of the worn equipment and adds them to the global ViewClasses type.
 */
import { EquipWearView } from './EquipWearView';
import { EquipYupeiIcon } from './EquipYupeiIcon';
import { MainRoleEquipListView } from './MainRoleEquipListView';

export const views = { EquipWearView, EquipYupeiIcon, MainRoleEquipListView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
