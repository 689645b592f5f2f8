/*
 * Lists both slot views by class name, for code and types alike.
 */
import { EquipItemView } from './EquipItemView';
import { EquipTopList } from './EquipTopList';

export const views = { EquipItemView, EquipTopList };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
