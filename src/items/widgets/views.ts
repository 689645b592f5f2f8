/*
 * Gathers the widget classes under their own names and merges those names into the global
 * ViewClasses type; PropLines goes into a separate map and stays out of that type.
 */
import { CommonCombatView } from './CommonCombatView';
import { CommonEffectView } from './CommonEffectView';
import { PropCellView } from './PropCellView';
import { PropLines } from './PropLines';
import { RewardAniCellView } from './RewardAniCellView';
import { SetCountView } from './SetCountView';
import { SumCombatPopUpDlg } from './SumCombatPopUpDlg';

export const views = {
  CommonCombatView,
  CommonEffectView,
  PropCellView,
  RewardAniCellView,
  SetCountView,
  SumCombatPopUpDlg,
};
export const components = { PropLines };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
