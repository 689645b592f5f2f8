import { gameConf, openTypeKey } from '#data';
import { openScreen } from '../../core/link/openScreen';
import { isUnbuilt } from '../../core/unbuiltManager';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { parseRaceTimes, type RaceState, raceStateAt } from './raceSchedule';
import { TimeLabelBaseBtnView } from './TimeLabelBaseBtnView';

const colors = { ahead: '#00ff18', running: '#ffb900' } as const;

/** What the server tells of the day's races. */
interface RaceInfo {
  enable: boolean;
  racing: boolean;
  end: boolean;
}

/** Leads to the races, and counts down to the next bets and starts. */
export class TortoiseRaceBtnView extends TimeLabelBaseBtnView {
  private times: number[] = [];

  constructor() {
    super();
    this._modelEvents = [
      GameEvent.TORTOISE_BTN_COUNTDOWN_UPDATE,
      GameEvent.TORTOISE_BTN_STATE_UPDATE,
      GameEvent.ZERO_TIME_REFRESH,
    ];
    this.visible = false;
  }

  protected override onCreate(): void {
    this.btnFunc.skin = 'home/btn_nimajingsai.png';
    const { tortoiseRace } = gameGlobal.manager;
    if (isUnbuilt(tortoiseRace)) return;
    this.times = parseRaceTimes(tortoiseRace.getRaceRunTimes());
    tortoiseRace.changeModelDay = Number(gameConf.tortoiseModelChangeDay);
    this.update();
  }

  protected onBtnFuncClick(): void {
    void openScreen('TortoiseDlg');
  }

  private get state(): RaceState {
    const now = serverTime();
    const openSeconds = Number(gameConf.tortoiseBetBeginTime);
    return raceStateAt(now, TimeUtil.getDayStartTime(now), this.times, openSeconds);
  }

  private update(): void {
    const { tortoiseRace, mOpen } = gameGlobal.manager;
    TimeEventScheduler.instance.removeTimeByTarget(this);
    if (isUnbuilt(tortoiseRace)) return;
    const { kind, until } = this.state;
    const raceInfo: Partial<RaceInfo> = tortoiseRace.raceInfo ?? {};
    const isShown =
      kind !== 'over' &&
      raceInfo.enable !== false &&
      !raceInfo.end &&
      tortoiseRace.checkTortoiseRaceBtnIsShow() &&
      mOpen.checkModuleOpenByID(openTypeKey.tortoiseRace);
    this.showInMenu(isShown);
    if (kind === 'over') return;
    this.btnFunc.badge = kind === 'betting';
    this.lblTime.color = kind === 'running' ? colors.running : colors.ahead;
    if (kind === 'running') {
      this.clearTimeTick();
      this.lblTime.text = '进行中';
    } else {
      this.createtTimeTicker(until);
    }
    TimeEventScheduler.instance.addTimeEvent(until, this, this.onStateChange);
    const reminder = tortoiseRace.getTimeBeforeRace();
    if (reminder > serverTime()) tortoiseRace.checkPopAlarm(reminder);
  }

  /** The bets open, or a race starts or ends, whether the player sees the button or not. */
  private onStateChange(): void {
    const { tortoiseRace } = gameGlobal.manager;
    const { kind, until } = this.state;
    if (kind === 'running') {
      tortoiseRace.checkEndAlarm(until);
      if (tortoiseRace.raceInfo) tortoiseRace.raceInfo.racing = true;
    }
    if (kind === 'running' || kind === 'betting') {
      tortoiseRace.resetShowReviveViewValue();
      tortoiseRace.popupReviveView();
    }
    this.update();
  }

  onTortoiseBtnStateUpdate(): void {
    this.update();
  }
  onTortoiseBtnCountDownUpdate(): void {
    this.update();
  }
  onZeroTimeRefresh(): void {
    if (isUnbuilt(gameGlobal.manager.tortoiseRace)) return;
    gameGlobal.manager.tortoiseRace.zeroTimeRefresh();
    this.update();
  }

  override destroy(destroyChildren = true): void {
    TimeEventScheduler.instance.removeTimeByTarget(this);
    super.destroy(destroyChildren);
  }
}
