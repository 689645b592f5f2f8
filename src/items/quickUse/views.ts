/*
 * Lists the view class by name and merges its type into the global `ViewClasses`.
 */
import { QuickFuncView } from './QuickFuncView';

export const views = { QuickFuncView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
