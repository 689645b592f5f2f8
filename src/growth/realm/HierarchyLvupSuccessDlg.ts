import { gameGlobal } from '../../shell/gameGlobal';
import { SuccessDlg } from '../shared/SuccessDlg';
import { maxSteps } from './ladder';

/** A level of the realm is complete: what its nine steps have added up to. */
export class HierarchyLvupSuccessDlg extends SuccessDlg {
  constructor(layer: number, level: number) {
    const { hierarchy } = gameGlobal.manager;
    const before: Record<number, number> = {};
    const after: Record<number, number> = {};
    for (let position = 1; position <= maxSteps + 1; position++) {
      const { preAttr, curAttr } = hierarchy.getLevelUpAttr(layer, level, position);
      // Several steps may be for the same property.
      before[preAttr.key] ??= preAttr.value;
      after[curAttr.key] = curAttr.value;
    }
    const name = hierarchy.getHierarchyConfigByLayer(layer)?.name ?? '';
    super({
      title: '突破成功',
      picture: `hierarchy.d/img_tupo_${layer}.png`,
      name: `${name}${level}重 → ${name}${level + 1}重`,
      properties: before,
      next: after,
    });
  }
}
