/*
 * Shows a notice whose text depends on whether the race is near, and leads to the race dialog when
 * the player acts on it. The manager holds the flag that allows it, so the choice outlives this
 * view.
 */
import { gameConf } from '#data';
import { NoticeView } from '../../base/alerts/NoticeView';
import { WildCrowdsBattle } from '../../battle/scenes/WildCrowdsBattle';
import { openScreen } from '../../core/link/openScreen';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MS_PER_SECOND } from '../../shell/time/units';

/** Says in the open field that the next race takes bets. */
export class TortoiseRaceReviveView extends NoticeView {
  override _modelEvents = [GameEvent.TORTOISE_REVIVE_VIEW_UPDATE];

  protected override onCreate(): void {
    const { tortoiseRace } = gameGlobal.manager;
    // Leaves before `show`, so outside this kind of battle nothing is filled in and no countdown
    // starts.
    if (!tortoiseRace.canShowReviveView || !(gameGlobal.curBattle instanceof WildCrowdsBattle)) {
      this.close();
      return;
    }
    this.show({
      title: '神兽寻宝',
      text: tortoiseRace.checkTimeBeforeRace() ? '比赛即将开始' : '可投资',
      face: `tortoiseRace.d/${tortoiseRace.fileName}/headIco_1.png`,
    });
    this.actAfter(Number(gameConf.bossWindowTime) * MS_PER_SECOND, '(S秒后自动关闭)', () => {});
  }

  onTortoiseReviveViewUpdate(): void {
    this.lblName.text = '比赛即将开始';
  }

  protected override onChkPopChange(): void {
    // Inverted: a ticked box clears the flag, and the next `onCreate` then closes at once.
    gameGlobal.manager.tortoiseRace.canShowReviveView = !this.chkPop.selected;
  }

  protected act(): void {
    void openScreen('TortoiseDlg', 'showPop');
  }
}
