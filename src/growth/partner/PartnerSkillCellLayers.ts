/*
 * Creates four layers on an OptimalLayers base, in the order of the fields.
 */
import { OptimalLayers } from '../../base/component/OptimalLayers';

export class PartnerSkillCellLayers extends OptimalLayers {
  readonly imgSkill = this.createLayer();
  readonly label = this.createLayer();
  readonly imgTop2 = this.createLayer();
  readonly label2 = this.createLayer();
}
