/*
 * Gathers the view classes of the race in one object, and adds the same names to the global
 * `ViewClasses` type, so that a class and its type are registered together.
 */
import { TortoiseBetCellView } from './TortoiseBetCellView';
import { TortoiseDlg } from './TortoiseDlg';
import { TortoiseRaceBetDlg } from './TortoiseRaceBetDlg';
import { TortoiseRaceBetListCellView } from './TortoiseRaceBetListCellView';
import { TortoiseRaceCanyujiangDlg } from './TortoiseRaceCanyujiangDlg';
import { TortoiseRaceDlg } from './TortoiseRaceDlg';
import { TortoiseRaceProgressBarView } from './TortoiseRaceProgressBarView';
import { TortoiseRaceResultDlg } from './TortoiseRaceResultDlg';
import { TortoiseRaceReviveView } from './TortoiseRaceReviveView';
import { TortoiseTransmitTipDlg } from './TortoiseTransmitTipDlg';

/**
 * The shorthand makes each class name its key, so renaming a class renames its entry too.
 */
export const views = {
  TortoiseBetCellView,
  TortoiseDlg,
  TortoiseRaceBetDlg,
  TortoiseRaceBetListCellView,
  TortoiseRaceCanyujiangDlg,
  TortoiseRaceDlg,
  TortoiseRaceProgressBarView,
  TortoiseRaceResultDlg,
  TortoiseRaceReviveView,
  TortoiseTransmitTipDlg,
};

declare global {
  // Derived from `views`, so a class added above is known to the type without a second list. The
  // members are the classes themselves, not their instances.
  interface ViewClasses extends Readonly<typeof views> {}
}
