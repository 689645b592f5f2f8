/*
 * Plays one tower floor from the countdown to the way out. startAi fixes a deadline in server
 * time, and a timer reports the seconds left until they run out or the result comes. A won floor
 * normally raises a flag, on which executeAI walks the main actor to the portal and enters the
 * next floor behind a faded screen. A lost fight, the top floor and the step past the last one
 * leave by other ways.
 */
import { Data, gameConf } from '#data';
import { timers } from '#engine';
import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import type { BattleActor } from '../actor/BattleActor';
import { PathMode } from '../actor/WalkingActor';
import { EffectZoneBuilding } from '../building/EffectZoneBuilding';
import type { SceneBuilding } from '../building/SceneBuilding';
import { ActorType, FightType } from '../codes';
import { SkillEffectPreloader } from '../skill/SkillEffectPreloader';
import { CopyScene, tellBoss } from './CopyScene';
import { homeButton, leaveTo, showFailure } from './results';
import { fadeSceneIn, fadeSceneOut } from './sceneFade';

/** Behind this floor the way leads out of the tower. */
const lastStep = 6;

/** A floor of the lost tower: fought against a clock, and left through a portal to the next. */
export class LostTowerBattle extends CopyScene {
  override fightType = FightType.LOST_TOWER;
  /** Server time in ms at which the fight has lasted long enough. */
  private _time = 0;
  private _moveToTransfer = false;

  constructor(
    readonly _floorId: number,
    sceneId: number,
  ) {
    super(sceneId, _floorId);
  }

  override async loadMonstersData(): Promise<void> {
    const floor = await Data.getLostTowerAsync(this._floorId);
    if (!floor) return;
    const monsters = await Data.getMonsterAsync(floor.monsters);
    SkillEffectPreloader.createPreloadInOrder(monsters.flatMap((row) => row?.skillIds ?? []));
  }

  // ---------------------------------------------------------------- the clock

  override startAi(): void {
    super.startAi();
    this._time = serverTime() + gameConf.fightSeconds * MS_PER_SECOND;
    timers.loop(MS_PER_SECOND, this, this._updateTime);
  }

  private _updateTime(): void {
    // Counted anew from the deadline, so late ticks do not add up. Rounding ends the clock up to
    // half a second early: 1600 ms left shows 2, 400 ms shows 0 and stops it.
    const seconds = Math.round((this._time - serverTime()) / MS_PER_SECOND);
    battleEvents.event(BattleEvent.UPDATE_WAR_TIME, seconds);
    if (seconds > 0) return;
    this.stopUpdateTime();
    battleEvents.event(BattleEvent.UPDATE_FIGHT_WARNING_LOCK, true);
  }

  private stopUpdateTime(): void {
    timers.clear(this, this._updateTime);
  }

  // ---------------------------------------------------------------- actors and things

  override onAddActor(actor: BattleActor): void {
    super.onAddActor(actor);
    tellBoss(actor);
  }
  override kill(attacker: BattleActor | null, target: BattleActor): void {
    super.kill(attacker, target);
    if (target.actorType === ActorType.BOSS) battleEvents.event(BattleEvent.BOSS_DEAD, target.id);
  }
  /** The way up opens with the victory. */
  override onAddBuild(building: SceneBuilding): void {
    if (building instanceof EffectZoneBuilding) building.visible = false;
  }

  // ---------------------------------------------------------------- result

  openFightResult({ result }: pb.LostTowerFightEndNtf): void {
    // Stopped first, so that no later tick can raise the warning lock again after it is lowered
    // here.
    this.stopUpdateTime();
    battleEvents.event(BattleEvent.UPDATE_FIGHT_WARNING_LOCK, false);
    if (result !== 1) {
      showFailure(this, { btns: [homeButton()] });
      return;
    }
    const { lostTower } = gameGlobal.manager;
    // Asked before addFloor, so the answer is about the floor just won; nextFloor is read
    // afterwards.
    const isTop = lostTower.isMaxFloor();
    lostTower.addFloor();
    if (isTop) {
      queueMessage('恭喜通关,敬请期待');
      leaveTo(this);
      return;
    }
    if (this.nextFloor === lastStep) fadeSceneOut(() => this.returnToField());
    else this._moveToTransfer = true;
  }

  private get nextFloor(): number {
    // A curFloor of 0 falls back on the floor after this one: from floor 3 that is 4.
    return gameGlobal.manager.lostTower.curFloor || this._floorId + 1;
  }

  private returnToField(): void {
    if (!this.isRunning) return;
    fadeSceneIn();
    gameGlobal.manager.fight.returnToMainScene();
  }

  // ---------------------------------------------------------------- to the next floor

  override executeAI(): void {
    this.checkMoveTransfer();
    super.executeAI();
  }

  private checkMoveTransfer(): void {
    const { mainActor } = this.actorTeam;
    if (!this._moveToTransfer || !mainActor || mainActor.isMoving || mainActor.isAttacking) return;
    // Whoever has steered him elsewhere meanwhile lets him set out again.
    if (mainActor.isForcedMovement) return;
    const portal = this.buildings.find((building) => building instanceof EffectZoneBuilding);
    // Stands for no portal; getZonePos overwrites it, and the test of x against 0 below tells the
    // two apart.
    const place = { x: -1, y: -1 };
    if (portal) {
      portal.visible = true;
      portal.getZonePos(place);
    }
    const isThere = mainActor.x === place.x && mainActor.y === place.y;
    // Without a portal, already on the spot, or when the walk is refused, the next floor is
    // entered at once. The flag stays raised while he walks, so a walk broken off is started again
    // on a later tick.
    const walks =
      place.x >= 0 &&
      !isThere &&
      mainActor.tweenMoveTo(place.x, place.y, () => this.doNextBattle(), PathMode.EXACT);
    if (!walks) this.doNextBattle();
  }

  private doNextBattle(): void {
    // Lowered before the fade, otherwise executeAI could call this again while the screen darkens.
    this._moveToTransfer = false;
    fadeSceneOut(() => {
      if (!this.isRunning) return;
      gameGlobal.manager.fight.tryEnterLostTowerBattle(this.nextFloor, true, (battle) => {
        // Without a new battle the screen must be lit again here and the player taken back to the
        // main scene.
        if (battle) return;
        fadeSceneIn();
        gameGlobal.manager.fight.returnToMainScene();
      });
    });
  }

  override clear(): void {
    super.clear();
    // Also covers a floor that is left before any result came.
    this.stopUpdateTime();
  }
}
