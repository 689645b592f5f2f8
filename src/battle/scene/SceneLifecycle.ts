import { Data, openTypeKey } from '#data';
import { EventDispatcher, loader, now, timers } from '#engine';
import type { pb } from '#pb';
import { AtlasGraphicsPool } from '../../base/animation/AtlasGraphicsPool';
import { resourceGc } from '../../base/animation/ResourceGc';
import { SkeletonPool } from '../../base/animation/SkeletonPool';
import { openScreen } from '../../core/link/openScreen';
import type { RebirthDlg } from '../../hud/revive/RebirthDlg';
import { ActorResourceCache } from '../../scene/actor/ActorResourceCache';
import { BattleClock } from '../../scene/BattleClock';
import { SceneMap } from '../../scene/map/SceneMap';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import { battleTicker, type TickerItem } from '../BattleTicker';
import { ActorType, TeamMask } from '../codes';
import { ActorTeam } from '../team/ActorTeam';
import type { BattleScene } from './BattleScene';
import { playSceneMusic, stopSceneMusic } from './sceneMusic';

/** Life of a battle: it is prepared, becomes the current one, starts, and stops for good. */
export abstract class SceneLifecycle extends EventDispatcher {
  static readonly BEGIN = 'begin';
  static readonly END = 'end';

  /** One of `FightType`. */
  fightType = 0;
  sceneId = 0;
  readonly actorTeam: ActorTeam;
  /** This client reports what its own actors do. */
  isSend = false;
  /** The connection is lost: nothing is reported. */
  isNetDis = false;
  isShowOtherPlayerSkillEffect = true;
  /** Music in place of the scene's own. */
  playSound = 0;
  /** So many roles may come that they then wear a common look. */
  sameModel = false;
  /** The actor that the player controls. */
  fightActor: BattleActor | null = null;
  /** Set on the way into the scene and sent with the ready request. */
  transferId = 0;
  paramId = 0;

  /** The result is known and leads out: nobody begins again, and the dead have no choice. */
  protected isOver = false;
  private revival: Promise<RebirthDlg | undefined> | undefined;
  /** On the button with which the player rises where he fell, in place of the usual text. */
  protected readonly reviveLabel: string | undefined;
  protected _paused = true;
  protected _isStartAi = false;
  private _stopped = false;
  private hasAutoPotion = false;

  constructor() {
    super();
    this.actorTeam = new ActorTeam(this.self);
    BattleClock.isSortActorScene = false;
  }

  get sceneCfg(): Data.Scene | null {
    return Data.getScene(this.sceneId);
  }
  get mapId(): number {
    return this.sceneCfg?.mapId ?? 0;
  }
  get map(): SceneMap | null {
    return SceneMap.shared;
  }
  get stopped(): boolean {
    return this._stopped;
  }
  /** Answers, dialogs and timers of a battle may only go on while it runs: by then the player may be elsewhere. */
  get isRunning(): boolean {
    return Object.is(gameGlobal.curBattle, this) && !this._stopped;
  }
  get isStartAi(): boolean {
    return this._isStartAi;
  }
  /** The module of automatic potions is open. */
  get zidongheyao(): boolean {
    return this.hasAutoPotion;
  }
  get isShowFlyWheel(): boolean {
    return true;
  }
  /** Nothing from elsewhere is announced here. */
  get hidesNotices(): boolean {
    return false;
  }

  // ---------------------------------------------------------------- preparation

  async prepareData(): Promise<void> {
    const tellReady = (): void => {
      battleEvents.event(BattleEvent.MINI_MAP_COMPLETED);
    };
    await Promise.all([this.loadMonstersData(), this.loadMap(tellReady)]);
  }

  loadMonstersData(): Promise<unknown> {
    return Promise.resolve();
  }

  loadMap(onOverview?: () => void): Promise<unknown> {
    return this.map?.loadP(this.mapId, 0, null, onOverview) ?? Promise.resolve();
  }

  initData(_copyInfo: pb.SceneCopyInfo | undefined): void {}

  // ---------------------------------------------------------------- start

  start(): void {
    this._stopped = false;
    if (!Object.is(gameGlobal.curBattle, this)) return;
    this.listenToGame();
    battleTicker.start();
    SkeletonPool.start();
    BattleClock.tickTime = now();
    this.init();
    this.event(SceneLifecycle.BEGIN);
  }

  init(): void {
    this.onReady();
  }

  onReady(callback?: () => void): void {
    if (this._stopped) return;
    this.playCopyBgMusic();
    battleEvents.event(BattleEvent.BATTLE_READY, this);
    this._paused = false;
    callback?.();
  }

  startAi(): void {
    battleEvents.event(BattleEvent.BATTLE_STARTAI, this);
  }

  addMainRoleOver(): void {
    battleEvents.event(BattleEvent.MAIN_ROLE_ADD);
  }

  // ---------------------------------------------------------------- rest and end

  /** The actors stand still, or freeze in their motion. */
  pause(freezeActors = false): void {
    this._paused = true;
    this.actorTeam.enumActors(TeamMask.ALL, (actor) => actor.pause(freezeActors));
  }

  resume(): void {
    this._paused = false;
    this.actorTeam.enumActors(TeamMask.ALL, (actor) => actor.resume());
  }

  /** The fight is over; its scene stays until the result has been seen. */
  stopAttack(): void {
    this.isOver = true;
    this.isSend = false;
    this.stopActors();
    void this.revival?.then(
      (dialog) => dialog?.dismiss(),
      () => {},
    );
    battleEvents.event(BattleEvent.BATTLE_STOP);
  }

  protected stopActors(): void {
    this.actorTeam.enumAllActors((actor) => {
      if (!actor.died && actor.actorView?.displayed) actor.stopAi();
    });
  }

  stop(): void {
    if (this._stopped) return;
    this.stopMusic();
    this.clear();
    BattleClock.forceSingle = false;
    this.event(SceneLifecycle.END);
  }

  /** Leaves nothing of the battle on the map, in the ticker or on a timer. */
  clear(): void {
    this.actorTeam.clear();
    this.map?.clear();
    this._stopped = true;
    this._paused = true;
    battleTicker.clear();
    this.fightActor = null;
    timers.clearAll(this);
    ActorResourceCache.clearAllResources();
    this.map?.setGray(false);
    this.map?.offOwner(this);
    eventBus.offOwner(this);
    resourceGc.resetLevel();
    AtlasGraphicsPool.destroyUnusedResources();
    loader.releaseUnused();
  }

  addItem(item: TickerItem): void {
    battleTicker.addItem(item);
  }
  removeItem(item: TickerItem): void {
    battleTicker.removeItem(item);
  }

  // ---------------------------------------------------------------- deaths

  kill(attacker: BattleActor | null, target: BattleActor): void {
    if (target.actorType === ActorType.MAIN_ROLE) this.onMainPlayerDead(target);
    if (attacker?.actorType === ActorType.MAIN_ROLE && attacker.lockedTarget === target) {
      // The hunt itself goes on until its task is done.
      attacker.resetAttackTarget(attacker.killMonsterId);
    }
  }

  onMainPlayerDead(_actor: BattleActor): void {
    if (this.isOver || !this.sceneCfg?.reviveType?.length) return;
    gameGlobal.manager.fight.clearShowAllLayer();
    this.revival = openScreen('RebirthDlg', 'popup', {
      closeOnClick: false,
      popupNoMask: false,
      params: [this.sceneId, this.reviveLabel],
    }) as Promise<RebirthDlg | undefined>;
  }

  updateActorHp(actor: BattleActor): void {
    if (actor.actorType === ActorType.BOSS) battleEvents.event(BattleEvent.UPDATE_ACTOR_HP, actor);
  }

  // ---------------------------------------------------------------- what kinds of scenes decide

  /** Ids of the items that the player has picked up. */
  onMainPickItem(_itemIds: readonly number[]): void {}

  /** The target bar tells the health of this one, too. */
  canShowTargetHp(_actor: BattleActor): boolean {
    return false;
  }
  canRandomWalk(): boolean {
    return false;
  }
  /** The name by which the scene shows an actor. */
  processingName(name: string, _actorOrLevel?: BattleActor | number): string {
    return name;
  }
  /** Whether the player may leave. */
  checkComfirm(): Promise<boolean> {
    return Promise.resolve(true);
  }
  /** One of `SceneFunction`. */
  isFuncOpen(func: number): boolean {
    return !this.sceneCfg?.hasOffFunction(func);
  }

  /** The server ends the fight. */
  onNotifyLeaveFightNtf(): void {
    gameGlobal.manager.fight.exitCurrentBattle();
  }

  reqUseDividedSkill(): void {
    gameGlobal.manager.skill.reqUseDividedSkill();
  }

  // ---------------------------------------------------------------- music

  playCopyBgMusic(): void {
    this.playSound ||= this.sceneCfg?.bgm ?? 0;
    playSceneMusic(this.playSound);
  }

  stopMusic(): void {
    if (this.sceneCfg) stopSceneMusic();
  }

  // ---------------------------------------------------------------- listeners

  protected listenToGame(): void {
    if (this.map) this.map.isClick = true;
    this.map?.on(SceneMap.SCENE_RESIZE, this, this.onResize);
    this.onModuleOpen(openTypeKey.zidongheyao);
    if (!this.hasAutoPotion) eventBus.on(GameEvent.MODULE_OPEN, this, this.onModuleOpen);
  }

  private onModuleOpen(moduleId: number | undefined): void {
    if (moduleId !== openTypeKey.zidongheyao) return;
    this.hasAutoPotion = !!moduleId && gameGlobal.manager.mOpen.checkModuleOpenByID(moduleId);
    if (this.hasAutoPotion) eventBus.off(GameEvent.MODULE_OPEN, this, this.onModuleOpen);
  }

  private onResize(): void {
    const view = this.actorTeam.mainActor?.actorView;
    if (view) this.map?.centerTo(view.x, view.y);
  }

  /** The rest of the scene comes with the classes below. */
  protected get self(): BattleScene {
    return this as unknown as BattleScene;
  }
}
