/*
 * Lists what a city yields regularly, as handed in by the caller, and leaves out items the tables
 * don't know.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import { BaseDialog } from '../../../base/BaseDialog';
import type { List } from '../../../base/component/List';
import { showYield } from './showYield';

const listWidth = 528;

/** What a city has brought by the hour. */
export class CityWarAwardShowDlg extends BaseDialog {
  declare lstReward: List;

  constructor(private readonly regularYield: readonly pb.Item[]) {
    super();
  }

  protected override onCreate(): void {
    // An index without a table row is dropped here, so showYield gets only items that have one.
    const known = this.regularYield.filter(({ index }) => Data.getItem(index));
    showYield(this.lstReward, known, listWidth);
  }
}
