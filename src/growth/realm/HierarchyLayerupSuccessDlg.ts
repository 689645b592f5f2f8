/*
 * Fills the shared success dialog with the picture and name of the new layer and the layer bonuses
 * before and after.
 */
import { gameGlobal } from '../../shell/gameGlobal';
import { keyValueListToMap } from '../../shell/records';
import { SuccessDlg } from '../shared/SuccessDlg';

/** The role has come to a new layer of the realm. */
export class HierarchyLayerupSuccessDlg extends SuccessDlg {
  constructor(newLayer: number, previousLayer: number) {
    const { hierarchy } = gameGlobal.manager;
    // Asked for the layer just completed: its preAtt leaves that layer's bonus out, its curAtt
    // includes it.
    const gains = hierarchy.getAdvanceUpAttr(previousLayer);
    const nameOf = (layer: number): string => hierarchy.getHierarchyConfigByLayer(layer)?.name ?? '';
    super({
      title: '破境成功',
      picture: `hierarchy.d/img_tupo_${newLayer}.png`,
      name: `${nameOf(previousLayer)} → ${nameOf(newLayer)}`,
      properties: keyValueListToMap(gains.map(({ preAtt }) => preAtt)),
      next: keyValueListToMap(gains.map(({ curAtt }) => curAtt)),
    });
  }
}
