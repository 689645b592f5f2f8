/*
 * Gathers the treasure classes by name, as records at run time and as types in the global
 * `ViewClasses`.
 */
import { SelectItemCellView } from './SelectItemCellView';
import { ShieldPropCellView } from './ShieldPropCellView';
import { ShieldView } from './ShieldView';
import { SnowLotusView } from './SnowLotusView';
import { TreasureFigure } from './TreasureFigure';
import { TreasureOpenItemDlg } from './TreasureOpenItemDlg';
import { TreasureProp } from './TreasureProp';
import { TreasureSucDlg } from './TreasureSucDlg';
import { TreasureWakenDlg } from './TreasureWakenDlg';

/**
 * The layouts embed the figure by this name.
 */
export const components = { TreasureFigure };
/**
 * `TreasureProp` is the one name here without an entry in the treasure layout.
 */
export const views = {
  SelectItemCellView,
  ShieldPropCellView,
  ShieldView,
  SnowLotusView,
  TreasureOpenItemDlg,
  TreasureProp,
  TreasureSucDlg,
  TreasureWakenDlg,
};

declare global {
  // Follows `views`, so a class added there is known here too.
  interface ViewClasses extends Readonly<typeof views> {}
}
