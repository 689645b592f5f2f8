/*
 * Presents the opening story and starts its guide on creation. The enter handler clears the
 * player's `first` flag and closes the dialog before it sends DO_TASK, so listeners to that event
 * find both already done.
 */
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { GuideTriggerId } from './guideTargets';

/** The opening story, which sends a new player to his first task. */
export class PlotBelleGoDlg extends BaseDialog {
  declare aniBtn: AniView;

  protected override onCreate(): void {
    super.onCreate();
    gameGlobal.manager.guide.showTriggerGuide(GuideTriggerId.huangying);
    this.aniBtn.visible = true;
    this.aniBtn.play();
  }

  protected onBtnEnterClick(): void {
    gameGlobal.manager.player.first = false;
    this.close();
    eventBus.event(GameEvent.DO_TASK, false);
  }
}
