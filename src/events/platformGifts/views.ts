/*
 * Gathers the view classes of the platform gifts under their own names and merges them into the
 * global ViewClasses type, so both stay in step.
 */
import { MicroAppGiftDlg } from './MicroAppGiftDlg';
import { PlatformGiftDlg } from './PlatformGiftDlg';
import { WxDesktopDlg } from './WxDesktopDlg';
import { WxInviteCellView, WxInviteView } from './WxInviteView';
import { WxShareDlg } from './WxShareDlg';
import { WxShareView } from './WxShareView';

export const views = {
  MicroAppGiftDlg,
  PlatformGiftDlg,
  WxDesktopDlg,
  WxInviteCellView,
  WxInviteView,
  WxShareDlg,
  WxShareView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
