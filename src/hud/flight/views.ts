import { SpecialEffectDlg } from './SpecialEffectDlg';

/** Without a layout of their own. */
export const components = { SpecialEffectDlg };
