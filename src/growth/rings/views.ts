/*
 * Gathers the ring view classes in one record and merges their names and types into the global
 * ViewClasses interface.
 */
import { RingActivedEffectDlg } from './RingActivedEffectDlg';
import { RingDlg } from './RingDlg';
import { RingStageInfoCellView } from './RingStageInfoCellView';
import { RingStageUpDlg } from './RingStageUpDlg';
import { RingView } from './RingView';

export const views = { RingActivedEffectDlg, RingDlg, RingStageInfoCellView, RingStageUpDlg, RingView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
