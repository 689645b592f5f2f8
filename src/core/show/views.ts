/*
 * Exports the reward dialog by name and adds it to the global `ViewClasses` type.
 */
import { CommonRewardDlg } from './CommonRewardDlg';

export const views = { CommonRewardDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
