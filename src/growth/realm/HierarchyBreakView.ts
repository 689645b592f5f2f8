import { gameGlobal } from '../../shell/gameGlobal';
import { HierarchyBaguaView } from './HierarchyBaguaView';
import type { RealmPlace } from './place';

/** The ninth step, which leads to the next level or layer. */
export class HierarchyBreakView extends HierarchyBaguaView {
  dataChanged({ curLayer, curLv }: Pick<RealmPlace, 'curLayer' | 'curLv'>): void {
    const isLast = curLv === gameGlobal.manager.hierarchy.getMaxLevelByLayer(curLayer);
    this.imgState.skin = isLast ? 'state/img_tupo.png' : 'state/img_tupo02.png';
  }
}
