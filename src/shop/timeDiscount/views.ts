/*
 * Gathers both discount classes by name and types them globally.
 */
import { TimeDiscountCellView } from './TimeDiscountCellView';
import { TimeDiscountView } from './TimeDiscountView';

export const views = { TimeDiscountCellView, TimeDiscountView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
