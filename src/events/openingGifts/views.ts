/*
 * Collects this folder's views and adds them to the global type ViewClasses.
 */
import { ServerOpenGiftView } from './ServerOpenGiftView';

export const views = { ServerOpenGiftView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
