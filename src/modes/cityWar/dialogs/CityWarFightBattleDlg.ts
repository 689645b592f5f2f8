/*
 * Accompanies a fight for a city: TargetDuel shows both sides, a countdown shows the time left,
 * and buttons call the guild or leave. Battle events drive it after onCreate: a new target or
 * changed health goes to the duel, the start time begins the countdown and the end of the battle
 * stops it. The start time may be known before the dialog opens or only later, so onCreate and the
 * event both lead to onCityWarStartTime.
 */
import { Data, gameConf } from '#data';
import type { Box, Label } from '#engine';
import type { BattleActor } from '../../../battle/actor/BattleActor';
import { ActorType } from '../../../battle/codes';
import { FightViewDlg } from '../../../battle/FightViewDlg';
import { CityWarBattle } from '../../../battle/scenes/CityWarBattle';
import type { RoleData } from '../../../core/player/RoleData';
import { TargetDuel } from '../../../hud/battle/TargetDuel';
import { BattleEvent, battleEvents } from '../../../shell/battleEvents';
import { gameGlobal } from '../../../shell/gameGlobal';
import { formatBigNumber } from '../../../shell/text/numberTexts';
import { MS_PER_MINUTE, MS_PER_SECOND } from '../../../shell/time/units';
import { nowSeconds } from '../cityWarTimes';
import { tell } from './tell';

const region = 1;

/** Over a fight for a city: the player and whom he fights, the time that is left, and the way out. */
export class CityWarFightBattleDlg extends FightViewDlg {
  override _modelEvents = [
    {
      dispatcher: battleEvents,
      events: [
        BattleEvent.BATTLE_STOP,
        BattleEvent.UPDATE_ACTOR_HP,
        BattleEvent.CHANGE_TARGET,
        BattleEvent.CITY_WAR_START_TIME,
      ],
    },
  ];
  declare boxMyself: Box;
  declare boxEnemy: Box;
  declare imgVs: Label;
  declare lblDjs: Label;

  private duel: TargetDuel | null = null;
  /**
   * Set with the first countdown and never cleared, so repeated start events don't begin another.
   */
  private isCounting = false;

  protected override onCreate(): void {
    const { major } = gameGlobal.manager.player.me;
    const own = { fcCombat: formatBigNumber(major.combat) };
    this.duel = new TargetDuel(this, own, ({ actorProp }) => ({
      fcCombat: formatBigNumber((actorProp as RoleData | null)?.combat ?? 0),
    }));
    this.onCityWarStartTime();
  }

  onCityWarStartTime(): void {
    const battle = gameGlobal.curBattle;
    if (this.isCounting || !(battle instanceof CityWarBattle) || !battle.battleStartTime) return;
    this.isCounting = true;
    const minutes = Data.getMineRecover(battle.sceneId)?.durationTime ?? 0;
    // Both parts become milliseconds: a start at second 1000 and a duration of 5 minutes end at
    // 1000000 + 300000 = 1300000. Without a table row the duration is 0.
    const endsAt = battle.battleStartTime.startTime * MS_PER_SECOND + minutes * MS_PER_MINUTE;
    this.startCountdown(this.lblDjs, endsAt, { format: 'MM:ss' });
  }

  onChangeTarget(): void {
    this.duel?.changeTarget();
    // The bar of the guards has the same place.
    const target = gameGlobal.curBattle?.actorTeam.mainActor?.lockedTarget;
    // Without a target the box stays visible, as undefined is not a monster.
    this.boxMyself.visible = target?.actorType !== ActorType.MONSTER;
  }
  onUpdateActorHp(actor: BattleActor): void {
    this.duel?.updateHealth(actor);
  }
  onBattleStop(): void {
    this.stopCountdown(this.lblDjs);
  }

  /** Calls the guild, which hears it only now and then. */
  protected async onBtnMassClick(): Promise<void> {
    const battle = gameGlobal.curBattle;
    const start = battle instanceof CityWarBattle ? battle.battleStartTime : null;
    if (start && nowSeconds() - start.lastMassTime > Number(gameConf.mineMassMemberCD)) {
      const { lastMassTime } = start;
      // Written before the request so that a second click during the wait fails the check above; a
      // refused request puts the old time back.
      start.lastMassTime = Math.floor(nowSeconds());
      if (!(await gameGlobal.manager.fight.sendMassMemberReq())) {
        start.lastMassTime = lastMassTime;
        return;
      }
    }
    // Reached as well when the last call was too recent, so the player reads the same words
    // although no request went out.
    tell('NOMINETOGETHER');
  }

  protected override async onBtnCloseClick(): Promise<void> {
    const { cityWar, fight } = gameGlobal.manager;
    // If showing the map fails, the battle is left directly instead.
    await cityWar.showCitywarMap(true, region).catch(() => fight.exitCurrentBattle());
    if (!this.destroyed) this.close();
  }
}
