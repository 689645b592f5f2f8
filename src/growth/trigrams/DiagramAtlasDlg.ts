/*
 * Fills the atlas list with the manager's sets, calling `getAllSetData` just when `setDatas` is
 * still empty.
 */
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { gameGlobal } from '../../shell/gameGlobal';

/** All sets of trigrams. */
export class DiagramAtlasDlg extends BaseDialog {
  declare lstAtlas: List;

  protected override onCreate(): void {
    const { diagram } = gameGlobal.manager;
    this.lstAtlas.data = diagram.setDatas.length ? diagram.setDatas : diagram.getAllSetData();
  }
}
