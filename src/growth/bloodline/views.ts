/*
 * Registers the view and derives the global class typing from the same object.
 */
import { BloodLineView } from './BloodLineView';

export const views = { BloodLineView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
