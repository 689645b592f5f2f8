import { Data, gameConf } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { RichList } from '../../base/component/richList/RichList';
import type { PropLines } from '../../items/widgets/PropLines';

export interface PropertyAmount {
  /** Id of the property. */
  name: number;
  value: number;
}
/** A number of stars and what it gives; without properties it is the reach within which the pet gathers. */
export interface StarBonus {
  id: number;
  star: number;
  properties: Readonly<Record<number, number>>;
}

/** What all pets give, and what their stars together do. */
export class PetPropertiesDlg extends BaseDialog {
  declare viewProps: PropLines;
  declare lblNone: Label;
  declare lstBonuses: RichList;

  private bonuses: StarBonus[] = [];

  constructor(private readonly properties: readonly PropertyAmount[] = []) {
    super();
    this.addPreLoad(this.loadBonuses());
  }

  protected override onCreate(): void {
    this.viewProps.show(Object.fromEntries(this.properties.map(({ name, value }) => [name, value])));
    this.lblNone.visible = this.properties.length === 0;
    this.lstBonuses.data = this.bonuses;
  }

  private async loadBonuses(): Promise<void> {
    const ids = Array.from({ length: Data.maxPetTotalStars }, (_, index) => index + 1);
    const rows = await Data.getPetTotalStarAsync(ids);
    const [firstReach = '0'] = (gameConf.petPickRange ?? '').split(',');
    const reach: StarBonus = { id: 0, star: Number(firstReach), properties: {} };
    this.bonuses = [reach, ...rows.filter((row) => row !== null)].sort(
      (one, other) => one.star - other.star || one.id - other.id,
    );
  }
}
