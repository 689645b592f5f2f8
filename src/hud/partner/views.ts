/*
 * Collects the partner views and adds their classes to the global ViewClasses.
 */
import { LevelUpEffectView } from './LevelUpEffectView';
import { PartnerHeadCellView } from './PartnerHeadCellView';

export const views = { LevelUpEffectView, PartnerHeadCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
