/*
 * Gathers the settings classes under the names that the layouts use, and adds them to the global
 * ViewClasses.
 */
import { CdkeyDlg } from './CdkeyDlg';
import { ChangePlayerInfoDlg } from './ChangePlayerInfoDlg';
import { SettingRoleFigureDlg, SettingRoleFigureIcon } from './figures';
import { SettingDlg } from './SettingDlg';
import { SettingView } from './SettingView';
import { SettingVipDlg } from './SettingVipDlg';
import { VolumeSlider } from './VolumeSlider';

export const views = {
  CdkeyDlg,
  ChangePlayerInfoDlg,
  SettingDlg,
  SettingRoleFigureDlg,
  SettingRoleFigureIcon,
  SettingView,
  SettingVipDlg,
  VolumeSlider,
};

/**
 * Takes its members from the object above, so a class added there is typed here too.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
