/*
 * Draws one pet of a list with its stars, its marks and its red point. All that the record and the
 * tables tell is set at once; the red point follows later, as the price of the next star may have
 * to come from the server.
 */
import { Data } from '#data';
import { type Label, reportError, type UIComponent } from '#engine';
import type { pb } from '#pb';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { LatestOnly } from '../../base/LatestOnly';
import { gameGlobal } from '../../shell/gameGlobal';

export class PetCellView extends CellView {
  declare boxPet: UIComponent;
  declare imgPet: ImageView;
  declare lblName: Label;
  declare lblStar: Label;
  declare lblEquipped: Label;
  declare imgSelect: ImageView;

  private readonly latest = new LatestOnly(this);

  override updateData(pet: pb.Pet): void {
    const { id, star } = pet;
    const row = Data.getPet(id);
    this.lblName.text = row?.name ?? '';
    this.imgPet.skin = row ? `pet.d/${row.displayId}.png` : '';
    this.lblStar.text = star ? `${star}星` : '未激活';
    this.boxPet.gray = star === 0;
    // Without a pet beside the role equipedPetId is 0; a pet still at star 0 never bears the mark.
    this.lblEquipped.visible = star > 0 && id === gameGlobal.manager.pet.equipedPetId;
    this.imgSelect.visible = this.isChosen;
    this.showBadge(pet).catch(reportError);
  }

  private async showBadge({ id, star }: pb.Pet): Promise<void> {
    const canGrow = await this.latest.of(gameGlobal.manager.pet.checkPetCanUpgrade(id, star));
    // False must still clear the red point of the pet drawn before, while undefined stands for no
    // answer to use and leaves it alone.
    if (canGrow !== undefined) this.badge = canGrow;
  }
}
