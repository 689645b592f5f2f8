import { NoticeView } from '../../base/alerts/NoticeView';
import { gameGlobal } from '../../shell/gameGlobal';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';

const walkToNpc = 9999;
const towerKeeper = 800_034;

/** Says that the store of the ladder tower is full. There is one at a time. */
export class LadderReviveView extends NoticeView {
  protected override onCreate(): void {
    this.chkPop.visible = false;
  }

  override show(): void {
    if (this.parent) return;
    const notice = { title: '百炼塔', text: '可领取', face: 'ladder/img_yidadui.d.png' };
    super.show(notice, ui.manager.getLayer(LayerId.main));
  }

  protected act(): void {
    gameGlobal.manager.link.doLinkTo([walkToNpc, towerKeeper]);
  }
}
