/*
 * Collects both view classes under their class names and adds their types to `ViewClasses`.
 */
import { ServerOpenFashionView } from './ServerOpenFashionView';
import { ServerOpenGiftDlg } from './ServerOpenGiftDlg';

export const views = { ServerOpenFashionView, ServerOpenGiftDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
