/*
 * Gathers the welfare views in one object and derives the global ViewClasses entries from it, so a
 * view is added once.
 */
import { OnlineRewardCellView } from './OnlineRewardCellView';
import { OnlineRewardDlg } from './OnlineRewardDlg';
import { SignInCellView } from './SignInCellView';
import { SignInDlg } from './SignInDlg';
import { WelfareDlg } from './WelfareDlg';

export const views = { OnlineRewardCellView, OnlineRewardDlg, SignInCellView, SignInDlg, WelfareDlg };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
