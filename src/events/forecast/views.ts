/*
 * Gathers two view classes and adds their types to the global `ViewClasses`.
 */
import { FunctionNoticeCellView, FunctionNoticeDlg } from './FunctionNoticeDlg';

export const views = { FunctionNoticeCellView, FunctionNoticeDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
