/*
 * Shows the awards handed to its constructor in a centred list and asks the server for nothing;
 * without awards the list is empty.
 */
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { showInMiddle } from '../../shell/listLayout';
import type { KeyValue } from '../../shell/records';

/** What everybody gets who comes to a race. */
export class TortoiseRaceCanyujiangDlg extends BaseDialog {
  declare lstItem: List;

  constructor(private readonly awards: readonly KeyValue[] = []) {
    super();
  }

  protected override onCreate(): void {
    showInMiddle(this.lstItem, this.awards);
  }
}
