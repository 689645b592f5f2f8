/*
 * Draws one fashion in a list: icon, worn mark, selection, and for the role's fashions a shine and
 * a badge. All but the badge is set at once; the badge follows when the costs are known.
 */
import type { Data } from '#data';
import { reportError, type UIComponent } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { LatestOnly } from '../../base/LatestOnly';
import { gameGlobal } from '../../shell/gameGlobal';
import { FashionType } from './FashionType';

export class FashionCellView extends CellView {
  declare imgIcon: ImageView;
  declare imgOn: UIComponent;
  declare imgSelect: ImageView;
  declare aniShine: AniView;

  private readonly latest = new LatestOnly(this);

  override updateData(row: Data.Fashion): void {
    const { fashion } = gameGlobal.manager;
    const isRole = row.type === FashionType.ROLE;
    this.imgIcon.skin = `fashionName.d/icon/${row.icon}.png`;
    this.imgOn.visible = fashion.getDetail(row.type).wearId === row.id;
    this.imgSelect.visible = this.isChosen;
    // The level is above 0 only when no part is missing, so a fashion won in part does not shine.
    const shines = isRole && fashion.getFashionLevel(row.id) > 0;
    this.aniShine.visible = shines;
    if (shines) this.aniShine.play();
    // Not awaited, as `updateData` is synchronous; a failure is therefore caught here.
    if (isRole) this.showBadge(row).catch(reportError);
  }

  private async showBadge(row: Data.Fashion): Promise<void> {
    const canGrow = await this.latest.of(gameGlobal.manager.fashion.checkCanStrengthByIds([row], row.type));
    // One row was asked for, so the answer sits at index 0.
    if (canGrow) this.badge = canGrow[0]!;
  }
}
