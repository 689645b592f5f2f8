/*
 * Draws one curiosity in a list from its table row and from what the manager knows about the
 * player. Nothing is kept between updates, so a refresh of the list is enough to show a new state.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { gameGlobal } from '../../shell/gameGlobal';

export class CuriositiesCellView extends CellView {
  declare imgBg: ImageView;
  declare imgIcon: ImageView;
  declare imgLock: ImageView;
  declare lblName: Label;
  declare lblWear: Label;

  override updateData(row: Data.ArtifactCuriosities): void {
    const { curiosities } = gameGlobal.manager;
    const isActive = curiosities.isActive(row.curiositiesId);
    const isSelected = this.isChosen;
    this.imgBg.skin = `curiosities/img_xiaodiban${isSelected ? 2 : ''}.png`;
    this.imgIcon.skin = `curiosities.d/${row.smallIconID}.png`;
    // One condition drives both, so a curiosity that is not active is grey and locked at once.
    this.imgIcon.gray = this.imgLock.visible = !isActive;
    this.lblName.text = row.name;
    this.lblWear.visible = curiosities.isWear(row.curiositiesId);
    this.badge = curiosities.checkRow(row);
  }
}
