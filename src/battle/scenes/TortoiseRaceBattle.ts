/*
 * Shows a race that the server runs, with the main actor held still until it begins. Arriving
 * racers are recorded as they enter the scene, and once the main role is there the map size, the
 * start line and the actor's AI are set up. From then on two events keep the scene in step with
 * the manager's race state: one starts or stops the actor, the other lays the boxes and opens the
 * line. The award message opens the result dialog, and closing that dialog leaves the copy.
 */
import type { pb } from '#pb';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { CELL_HEIGHT, CELL_WIDTH } from '../../scene/map/cells';
import { SceneLayer } from '../../scene/types';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { FightType, SceneObjType } from '../codes';
import { loadSceneMonsters } from '../loadSceneMonsters';
import { type AttackActorData, attackActorOf } from './AttackActorData';
import { openIfBuilt, whenClosed } from './results';
import { ServerBattleScene } from './ServerBattleScene';

const boxEffect = 'fight.d/effect/99/0';

/** Racers run along the track while players watch and bet. */
export class TortoiseRaceBattle extends ServerBattleScene {
  override fightType = FightType.TORTOISE_RACE;
  /** Whoever follows one may not get back to his race. */
  override get hidesNotices(): boolean {
    return true;
  }
  /** Pixels; the progress bar scales by them. */
  mapWidth = 0;
  mapHeight = 0;
  /**
   * Keyed by user id, unlike the monsters' entry places below, which are keyed by object id.
   */
  private readonly _selfAttackData = new Map<number, AttackActorData>();
  private _myEnterPos: pb.SceneObjInfo | undefined;
  private readonly _monsterEnterPos = new Map<number, pb.SceneObjInfo>();
  private readonly boxClip: ClipPlayer[] = [];
  /**
   * Set on the first frame that finds the main actor before the race, so that later frames do not
   * stop him again.
   */
  private isWaiting = false;

  private get manager() {
    return gameGlobal.manager.tortoiseRace;
  }
  private get isRacing(): boolean {
    return this.manager.raceInfo?.racing === true;
  }

  override init(): void {
    super.init();
    eventBus.on(GameEvent.TORTOISE_ACTOR_AI_UPDATE, this, this._controlSelfAi);
    eventBus.on(GameEvent.TORTOISE_BTN_STATE_UPDATE, this, this.setBattleMapRoadFlag);
  }
  /**
   * Empty on purpose of the override: the parent's check for function alerts does not run when the
   * copy is ready.
   */
  protected override initSuccess(): void {}

  override loadMonstersData(): Promise<unknown> {
    return loadSceneMonsters(this.sceneId);
  }

  // ---------------------------------------------------------------- who comes

  override _addSceneObj(object: pb.SceneObjInfo): void {
    super._addSceneObj(object);
    const { objId, objType, teamId, user } = object;
    // An object without a team still enters the scene through the parent, but is not recorded as a
    // racer or a monster.
    if (!teamId) return;
    if (objType === SceneObjType.MONSTER) this._monsterEnterPos.set(objId, object);
    // A user who is added twice is announced once, and the place of his first entry is kept.
    if (objType !== SceneObjType.USER || !user || this._selfAttackData.has(user.userId)) return;
    const data = attackActorOf(user);
    this._selfAttackData.set(user.userId, data);
    if (user.userId === gameGlobal.manager.player.me.userId) this._myEnterPos = object;
    battleEvents.event(BattleEvent.CHANGE_ATTACK_ACTOR, data);
  }

  getMonsterEnterPos(): ReadonlyMap<number, pb.SceneObjInfo> {
    return this._monsterEnterPos;
  }
  getMyEnterPos(): pb.SceneObjInfo | undefined {
    return this._myEnterPos;
  }

  // ---------------------------------------------------------------- waiting and racing

  override addMainRoleOver(): void {
    // The parent starts the main actor's AI, so the race state must be applied after it; the other
    // way round he would set off before the start.
    super.addMainRoleOver();
    this.actorTeam.changeActorAiStatus(false);
    // Must come before _controlSelfAi, which turns it on again when the race is already running.
    gameGlobal.manager.pref.autoFight = false;
    // Who comes back to a running race joins in at once.
    this._controlSelfAi(this.isRacing);
    this.mapWidth = this.map?.mapWidth ?? 0;
    this.mapHeight = this.map?.mapHeight ?? 0;
    this.setBattleMapRoadFlag();
    eventBus.event(GameEvent.TORTOISE_MONSTER_ADD_OVER);
  }

  private _controlSelfAi(isRacing: boolean): void {
    const { mainActor } = this.actorTeam;
    if (!mainActor) return;
    if (!isRacing) {
      mainActor.stopAi();
      return;
    }
    // A target locked while he waited must not bind him once the race is on.
    mainActor.lockedTarget = null;
    gameGlobal.manager.pref.autoFight = true;
    mainActor.startAi();
  }

  override executeAI(): void {
    super.executeAI();
    if (this.isWaiting || this.isRacing || !this.actorTeam.mainActor) return;
    // A watcher's scene can start before he has a role, and then addMainRoleOver finds nobody to
    // stop. This catches the main actor who comes later.
    this.isWaiting = true;
    this.actorTeam.mainActor.stopAi();
  }

  /** The start line is a barrier until the race begins; then the boxes lie on the track. */
  private setBattleMapRoadFlag(): void {
    const { isRacing, map } = this;
    // This runs at the start and on each button update, so boxes that already lie there keep it
    // from laying a second set.
    if (isRacing && !this.boxClip.length)
      for (const { x, y } of this.manager.getBoxPostions?.() ?? []) this.placeBox(x, y);
    for (const { x, y } of this.manager.getStarRangeLinePositions?.() ?? [])
      map?.resource.setRoadFlag(x, y, isRacing);
  }

  private placeBox(x: number, y: number): void {
    const clip = new ClipPlayer();
    // Positions come in cells and the clip wants pixels: x of 3 lands at three times CELL_WIDTH.
    clip.x = x * CELL_WIDTH;
    clip.y = y * CELL_HEIGHT;
    clip.clipSource = boxEffect;
    clip.play();
    this.map?.getLayer(SceneLayer.ITEMS)?.addChild(clip);
    this.boxClip.push(clip);
  }

  // ---------------------------------------------------------------- result

  onRaceEnd(message: pb.TortoiseAwardNtf): void {
    const { manager } = this;
    manager.clearBeforeRaceInfo();
    manager.resetSingleRaceBetNum();
    this.actorTeam.changeActorAiStatus(false);
    eventBus.event(GameEvent.TORTOISE_BET_CLOSE);
    eventBus.event(GameEvent.TORTOISE_BTN_COUNTDOWN_UPDATE);
    manager.reqGetDailyRaceEnd();
    const options = { params: [message], closeOnClick: true };
    void whenClosed(this, openIfBuilt('TortoiseRaceResultDlg', 'popup', options), () => {
      manager.reqGetDailyRaceEnd();
      manager.reqSyncRaceTimes();
      gameGlobal.manager.fight.exitCopy();
    });
  }

  override clear(): void {
    this.manager.clearTortoiseDatas();
    // splice empties the list while it hands out the clips, so a second clear does not destroy
    // them again.
    for (const clip of this.boxClip.splice(0)) clip.destroy();
    eventBus.event(GameEvent.TORTOISE_BTN_COUNTDOWN_UPDATE);
    super.clear();
    if (this.map) this.map.isMove = false;
  }
}
