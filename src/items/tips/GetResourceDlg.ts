/*
 * Shows where something can be got and leads the player to the source clicked. What is asked for
 * is an item id or a list of source ids, as the type says; onCreate turns either into source ids,
 * and load fetches their rows and sizes the list to them.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { SkinPath } from '../../base/SkinPath';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BaseIcon } from '../icons/BaseIcon';
import { fitHeight } from '../props/CommonPropDlg';

/** What the dialog is asked for: an item, or a list of its sources. */
export const GetResourceType = { ITEM: 0, SOURCE: 1 } as const;

/** Without an item the list moves up, and the dialog ends with it. */
const itemsRoom = 112;
const sourcesHeight = 394;

/** Where something can be got, with a way to each place. */
export class GetResourceDlg extends BaseDialog {
  declare viewIcon: BaseIcon;
  declare lblName: Label;
  declare lstSource: List;

  constructor(
    private readonly asked: number | readonly number[] = [],
    private readonly type: number = GetResourceType.ITEM,
  ) {
    super();
  }

  protected override onCreate(): void {
    const item = this.type === GetResourceType.ITEM ? Data.getItem(Number(this.asked)) : null;
    this.viewIcon.data = item;
    this.lblName.text = item?.name ?? '';
    this.viewIcon.visible = this.lblName.visible = item !== null;
    if (!item) {
      const { lstSource } = this;
      // Must come before the list gets its new height, as it uses the old one. A list 300 high
      // changes the dialog by 394 - 300 - 112 = -18.
      this.height += sourcesHeight - lstSource.height - itemsRoom;
      lstSource.y -= itemsRoom;
      lstSource.height = sourcesHeight;
    }
    // An id that finds no item is no array either, so it ends with an empty list.
    void this.load(item?.getSource ?? (Array.isArray(this.asked) ? this.asked : []));
  }

  protected onLstSourceCellChildClick(_event: unknown, index: number): void {
    const { moduleOpenId, linkTo } = this.lstSource.getItem(index) as Data.ItemGetPath;
    const { mOpen, fight, link } = gameGlobal.manager;
    // While the module is closed, neither the layers are cleared nor the link followed.
    if (!mOpen.checkModuleOpenByID(moduleOpenId, true)) return;
    fight.clearShowAllLayer();
    void link.doLinkTo(linkTo);
  }

  private async load(sources: readonly number[]): Promise<void> {
    // Each load catches its own failure, so one bad row is left out instead of rejecting the whole
    // batch. The rest keep the order of the sources.
    const rows = await Promise.all(sources.map((id) => Data.getItemGetPathAsync(id).catch(() => null)));
    if (this.destroyed) return;
    const { lstSource } = this;
    const ways = rows.filter((row) => row !== null);
    // The spacing is counted after the last row too: 4 rows of 90 with a spacing of 10 ask for
    // 400.
    fitHeight(this, lstSource, ways.length * (lstSource.cellHeight + lstSource.spaceY));
    lstSource.data = ways;
  }
}

export class GetResourceCellView extends CellView {
  declare imgIcon: ImageView;
  declare lblName: Label;

  override updateData({ name, moduleOpenId }: Data.ItemGetPath): void {
    const icon = Data.getModuleOpen(moduleOpenId)?.icon;
    this.lblName.text = name;
    // What is open to everybody from the first day lies on the map.
    this.imgIcon.skin = icon ? SkinPath.getModuleOpenIconSkin(icon) : 'moduleopen.d/open/shijieditu.png';
  }
}
