import { EquipPropsView } from './EquipPropsView';

export const views = { EquipPropsView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
