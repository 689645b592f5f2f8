/*
 * Gathers the icon classes in one object and adds their names to the global ViewClasses.
 */
import { BaseIcon } from './BaseIcon';
import { ItemIcon } from './ItemIcon';
import { ItemIconView } from './ItemIconView';
import { NewItemIcon } from './NewItemIcon';

export const views = { BaseIcon, ItemIcon, ItemIconView, NewItemIcon };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
