/*
 * Shows draw records in a list that a `PagedListLoader` fills with the answers to
 * `ArtifactSummonLogReq`, 20 rows at once. The dialog binds and disposes of the loader, and the
 * cell turns a record into a time and a coloured item name.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { PagedListLoader } from '../../base/PagedListLoader';
import { qualityTextColors } from '../../shell/constants/colors';
import { formatDate } from '../../shell/time/formatDate';
import { MS_PER_SECOND } from '../../shell/time/units';

const rowsAtOnce = 20;

/** What the player himself has drawn. */
export class ArtifactLogDlg extends BaseDialog {
  declare lstLog: List;
  declare imgNone: ImageView;

  private readonly loader = new PagedListLoader();

  protected override onCreate(): void {
    this.loader.bindTarget(this.lstLog, rowsAtOnce, pb.ArtifactSummonLogReq, this, undefined, () => {
      this.imgNone.visible = false;
    });
    // Comes after the binding, as it relies on the list and request given there.
    this.loader.dataReset();
  }

  override destroy(destroyChildren?: boolean): void {
    // The loader goes first, while the list it is bound to still exists.
    this.loader.dispose();
    super.destroy(destroyChildren);
  }
}

export class ArtifactLogCellView extends CellView {
  declare lblTime: Label;
  declare lblItem: Label;

  override updateData({ timeUnix, itemId }: pb.ArtifactSummonRecord): void {
    const item = Data.getItem(itemId);
    // The record counts in seconds, the formatter in milliseconds.
    this.lblTime.text = formatDate(timeUnix * MS_PER_SECOND, 'yyyy-mm-dd  HH:MM');
    this.lblItem.text = item?.name ?? '';
    // An id without an item row gives an empty name in the colour of quality 1.
    this.lblItem.color = qualityTextColors[item?.color ?? 1]!;
  }
}
