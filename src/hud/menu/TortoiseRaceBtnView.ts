/*
 * Shows the state of the races on a menu button. Creation and the three event handlers all end in
 * `update`, which works out visibility, red point, colour and text afresh from the managers, so it
 * can be called at any moment after the view is built.
 */
import { openTypeKey } from '#data';
import { openScreen } from '../../core/link/openScreen';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { TimeLabelBaseBtnView } from './TimeLabelBaseBtnView';

const colors = { ahead: '#00ff18', running: '#ffb900' } as const;

/** Leads to the races, and counts down to the next bets and starts. */
export class TortoiseRaceBtnView extends TimeLabelBaseBtnView {
  constructor() {
    super();
    this._modelEvents = [
      GameEvent.TORTOISE_BTN_COUNTDOWN_UPDATE,
      GameEvent.TORTOISE_BTN_STATE_UPDATE,
      GameEvent.ZERO_TIME_REFRESH,
    ];
    // Stays hidden until `update` has looked at the state for the first time.
    this.visible = false;
  }

  protected override onCreate(): void {
    this.btnFunc.skin = 'home/btn_nimajingsai.png';
    this.update();
  }

  protected override onBtnFuncClick(): void {
    void openScreen('TortoiseDlg');
  }

  private update(): void {
    const { tortoiseRace, mOpen } = gameGlobal.manager;
    const { raceInfo, times } = tortoiseRace;
    const { stage, until, next } = times;
    const isShown =
      stage !== 'over' &&
      raceInfo.enable &&
      !raceInfo.end &&
      tortoiseRace.checkTortoiseRaceBtnIsShow() &&
      mOpen.checkModuleOpenByID(openTypeKey.tortoiseRace);
    this.showInMenu(isShown);
    const isRunning = stage === 'running';
    this.badge = stage === 'betting' || stage === 'closed';
    this.lblTime.color = isRunning ? colors.running : colors.ahead;
    // These two stages show a fixed word. Of the others, `waiting` counts down to `until`, while
    // `betting` and `closed` count down to `next`.
    if (isRunning || stage === 'over') {
      // The countdown belongs to the same label, so it is stopped before the word is written.
      this.clearTimeTick();
      // The bets on the next race may begin while one still runs.
      this.lblTime.text = tortoiseRace.checkIsBeginBetTime() ? '准备中' : '进行中';
    } else this.createtTimeTicker(stage === 'waiting' ? until : next);
  }

  onTortoiseBtnStateUpdate(): void {
    this.update();
  }
  onTortoiseBtnCountDownUpdate(): void {
    this.update();
  }
  onZeroTimeRefresh(): void {
    this.update();
  }
}
