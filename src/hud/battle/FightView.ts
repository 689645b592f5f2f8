/*
 * Joins the battle's events to the parts that show them: stick, mini map, auto-fight switch,
 * warning, banners and target panels. The map lives in the scene layer, outside this dialog, so
 * visibility and destruction are passed on to it by hand. onCreate builds the parts that need the
 * laid-out controls, and onBattleBegin does nothing before that. From then on onBattleBegin sets
 * each part up for the new battle and uncovers the map, while onBattleEnd stops them and covers it
 * again.
 */
import { Box, type ImageBase, type Label, NodeEvent, type PointerInput, Tween } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { BattleActor } from '../../battle/actor/BattleActor';
import type { RoleActor } from '../../battle/actor/role/RoleActor';
import { ActorType, SceneType } from '../../battle/codes';
import type { BattleScene } from '../../battle/scene/BattleScene';
import { openScreen } from '../../core/link/openScreen';
import type { RoleData } from '../../core/player/RoleData';
import { prepareActorFilters } from '../../scene/actor/actorFilters';
import type { PartnerView } from '../../scene/actor/PartnerView';
import { CELL_HEIGHT, CELL_WIDTH } from '../../scene/map/cells';
import { SceneMap } from '../../scene/map/SceneMap';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';
import { AutoFightSwitch } from './AutoFightSwitch';
import { DeathWarning } from './DeathWarning';
import { FightNearTargetView } from './FightNearTargetView';
import type { FightTargetView } from './FightTargetView';
import { canSteerIn, fightRuleOf, fightsByItselfIn } from './fightRules';
import { Joystick } from './Joystick';
import { KillBanners } from './KillBanners';
import { MiniMap } from './MiniMap';
import type { PvpHpView } from './PvpHpView';
import { SceneCost } from './SceneCost';
import { WatchPlayerDetailView } from './WatchPlayerDetailView';

/** Where players meet who fight each other. */
const scenesOfRivals: readonly number[] = [164, 165, SceneType.GUARDED_FIELD];
const nearTargetsY = 673;
/**
 * The lower place is the one the layout gives; showFight picks anew for every battle.
 */
const targetTop = { belowFigures: 152, alone: 8 } as const;
const arrivalMs = 300;

/**
 * With no battle the type is taken as 0.
 */
const isAmongRivals = (battle: BattleScene | null): boolean =>
  scenesOfRivals.includes(battle?.sceneCfg?.type ?? 0);

/** The battle under all other screens: its map, and what the player needs to fight on it. */
export class FightView extends BaseDialog {
  declare boxContorl: Box;
  declare imgControlOuter: ImageBase;
  declare imgControlInside: ImageBase;
  declare imgControlArrow: ImageBase;
  declare aniAuto: AniView;
  declare btnHand: Button;
  declare aniFlag: AniView;
  declare btnExist: Button;
  /** Holds the panel of the fight. */
  declare boxFightControl: Box;
  declare imgMapBg: ImageBase;
  declare boxMap: Box;
  declare imgMap: ImageBase;
  declare imgMapBottom: ImageBase;
  declare aniGuaji: AniView;
  declare lblName: Label;
  declare lblPos: Label;
  declare lblArea: Label;
  declare imgWarning: ImageBase;
  /** Between two battles there is nothing to see. */
  declare boxTravel: Box;
  /** Fights say here whom the player faces. */
  declare viewTarget: FightTargetView;
  /** In its place while the player fights another one. */
  declare viewDuel: PvpHpView;

  readonly _mapScene: SceneMap;
  private readonly sceneContainer: Box;
  private readonly sceneCost = new SceneCost();
  /**
   * The parts that need controls are null until onCreate, hence the optional calls in the handlers
   * below.
   */
  private joystick: Joystick | null = null;
  private miniMap: MiniMap | null = null;
  private autoFight: AutoFightSwitch | null = null;
  private warning: DeathWarning | null = null;
  private readonly killBanners = new KillBanners();
  /**
   * This one and the strip below are made at first use and then kept for later battles.
   */
  private nearTargets: FightNearTargetView | null = null;
  private watchStrip: WatchPlayerDetailView | null = null;

  constructor() {
    super();
    this.autoHideBackground = false;
    this.soundOpenOn = false;
    this.isShowLoading = false;
    this.mouseThrough = true;
    this._modelEvents = [
      {
        dispatcher: battleEvents,
        events: [
          BattleEvent.BATTLE_BEGIN,
          BattleEvent.BATTLE_END,
          BattleEvent.CHANGE_TARGET,
          BattleEvent.UPDATE_MAIN_ACTOR_HP,
          BattleEvent.UPDATE_FIGHT_WARNING_LOCK,
          BattleEvent.GUILD_FIGHT_KILL_INFO,
          BattleEvent.FIGHT_KILL_SHOW_COMPLETE,
          BattleEvent.UPDATA_PLAYER_HEADINFO,
        ],
      },
      {
        dispatcher: eventBus,
        events: [
          GameEvent.CHANGE_AUTO_FIGHT,
          GameEvent.UPDATE_PATHFIND,
          GameEvent.PARTNER_GIFT_POP_AUTO_CLOSE,
        ],
      },
    ];
    gameGlobal.fightViewShared = this;
    this.sceneContainer = new Box();
    this._mapScene = this.sceneContainer.addChild(new SceneMap());
    // At index 0 the map lies beneath whatever else the scene layer holds.
    BaseDialog.manager.getLayer(LayerId.scene).addChildAt(this.sceneContainer, 0);
  }

  protected override onCreate(): void {
    super.onCreate();
    // The controls the thumb needs keep their place, and the flag is the one to move aside.
    for (const part of [this.boxContorl, this.btnHand]) ui.room.reserve(part);
    ui.room.giveWay(this.aniFlag);
    this.joystick = new Joystick(this, gameGlobal.manager.fight);
    this.miniMap = new MiniMap(this);
    this.autoFight = new AutoFightSwitch(this);
    this.warning = new DeathWarning(this.imgWarning);
    this._mapScene.on(NodeEvent.DOWN, this, this.onMapPress);
    this._mapScene.on(NodeEvent.CLICK, this, this.onMapTap);
    prepareActorFilters();
    // Comes last, so that a listener which starts a battle at once finds the parts built.
    eventBus.event(GameEvent.FIGHT_INITED);
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    super.visible = value;
    // The setter may run before the constructor has made the map, so its absence is allowed for.
    if (this._mapScene) this._mapScene.visible = value;
  }

  // ---------------------------------------------------------------- fingers on the map

  private onMapPress(event: PointerInput): void {
    // The stick takes hold here but stays hidden until the finger has moved far enough, so a plain
    // tap never shows it.
    if (!this._mapScene.isMove) this.joystick?.startAt(event);
  }

  /** Figures come first; on free ground the main role walks there. */
  private onMapTap(event: PointerInput): void {
    const map = this._mapScene;
    // Lifting a finger that has steered can also arrive as a click; without this check the role
    // would walk to where the drag ended.
    if (this.joystick?.hasSteered(event.pointerId) || map.isMove || !map.isClick) return;
    // Before onMapClick, because the figure hit there may bring up its own strip, which a later
    // clearing would remove.
    this.updatePlayerHeadInfo(null); // comes anew for the next player
    if (map.onMapClick(event)) return;
    const { x, y } = map.globalToLocal({ x: event.stageX, y: event.stageY });
    const role = gameGlobal.curBattle?.actorTeam.mainActor;
    // Rounded down to whole cells: a point 2.7 cell widths from the left edge lies in column 2.
    role?.moveToMapFlag(Math.floor(x / CELL_WIDTH), Math.floor(y / CELL_HEIGHT));
  }

  // ---------------------------------------------------------------- battles come and go

  onBattleBegin(battle: BattleScene): void {
    const { joystick, miniMap, autoFight } = this;
    if (!joystick || !miniMap || !autoFight) return;
    // Set before showFight, so that a panel opened there can switch it off and name the target
    // itself. The other way round, this line would overrule the panel.
    this.viewTarget.autoTarget = true;
    this.watchStrip?.clear();
    // Each battle starts from its own rule, whatever the player chose in the last one.
    gameGlobal.manager.pref.autoFight = fightsByItselfIn(battle);
    this.sceneCost.start(battle);
    // Enabling the stick does not let go of a finger, only disabling does. A finger held over from
    // the last battle is therefore released here in both cases.
    joystick.stop();
    joystick.enabled = canSteerIn(battle);
    this.showFight(battle);
    this.showNearTargets(isAmongRivals(battle));
    miniMap.show(battle);
    this.arrive();
    autoFight.flagVisible = battle.sceneCfg?.type === SceneType.FIELD;
  }

  private showFight(battle: BattleScene): void {
    // What a rule leaves out counts as no exit, no loading screen and the lower place for the
    // target. The exit button and the quick button of the home screen are never on together.
    const { panel, params, hasExit = false, hasBossOnTop, showLoad = false } = fightRuleOf(battle);
    this.viewTarget.top = hasBossOnTop ? targetTop.alone : targetTop.belowFigures;
    this.btnExist.visible = hasExit;
    gameGlobal.homeInstance?.enableQuickButton(!hasExit);
    const dialog = panel && findView(panel);
    // A fight without a panel, or with one that is not found, keeps the settings above and opens
    // nothing.
    if (!dialog) return;
    const container = this.boxFightControl;
    void ui.show(dialog, { container, showLoad, params: params?.(battle as never) });
  }

  /** The new place comes out of the dark. */
  private arrive(): void {
    const { boxTravel } = this;
    // Hidden as well once it is fully clear, not merely left at alpha 0.
    const complete = (): void => {
      boxTravel.visible = false;
    };
    Tween.to(boxTravel, { alpha: 0 }, arrivalMs, { replace: true, complete });
  }

  private depart(): void {
    // A battle can end within the 300 ms of the fade. Were it left running, it would go on
    // clearing the cover that the next two lines put up, and then hide it.
    Tween.clearAll(this.boxTravel);
    this.boxTravel.alpha = 1;
    this.boxTravel.visible = true;
  }

  /**
   * The stick stops first, so that the steered role is told to halt. The near targets are taken
   * off the screen but kept.
   */
  onBattleEnd(): void {
    this.joystick?.stop();
    this.warning?.end();
    this.sceneCost.stop();
    this.viewTarget.clear();
    this.viewDuel.visible = false;
    this.showNearTargets(false);
    this.depart();
    if (this.autoFight) this.autoFight.flagVisible = false;
  }

  async onBtnExistClick(): Promise<void> {
    const battle = gameGlobal.curBattle;
    // The battle may ask the player first, so the answer is awaited. Without a battle there is no
    // answer and nothing is left.
    if (await battle?.checkComfirm()) gameGlobal.manager.fight.exitCurrentBattle();
  }

  // ---------------------------------------------------------------- who decides

  onChangeAutoFight(): void {
    this.autoFight?.update();
  }
  onUpdatePathFind(isWalking: boolean): void {
    this.autoFight?.showPathFinding(isWalking);
  }
  onAniAutoClick(): void {
    // The switch has to know whether steering by hand is possible here; before the stick exists
    // the answer is no.
    this.autoFight?.takeOver(this.joystick?.enabled === true);
  }
  onBtnHandClick(): void {
    // Changes the preference alone. The switch is redrawn in onChangeAutoFight.
    gameGlobal.manager.pref.autoFight = true;
  }

  // ---------------------------------------------------------------- the mini map

  onAddActor(actor: BattleActor): void {
    this.miniMap?.addActor(actor);
  }
  onActorMove(actor: BattleActor, x: number, y: number, durationMs: number): void {
    this.miniMap?.moveActor(actor, x, y, durationMs);
  }
  onRemoveActor(id: number): void {
    this.miniMap?.removeActor(id);
  }
  onMainActorJump(actor: BattleActor): void {
    // Unlike a move, a jump has no duration to pass on, so the actor is entered again at its new
    // place.
    this.miniMap?.addActor(actor);
  }

  onImgMapBgClick(): void {
    const battle = gameGlobal.curBattle;
    // The world map leads to the large map dialog, even without a battle. A local map opens the
    // small one, except in the peaceful field.
    if (this.miniMap?.isWorldMap) void openScreen('MapDlg');
    else if (battle && battle.sceneCfg?.type !== SceneType.PEACEFUL_FIELD) void openScreen('SmallMapDlg');
  }

  // ---------------------------------------------------------------- other players

  onChangeTarget(): void {
    // viewTarget listens to the same event, and showDuel depends on whether it is visible. Waiting
    // lets it decide first, whichever handler runs earlier.
    this.callLater(this.showDuel);
  }
  private showDuel(): void {
    const battle = gameGlobal.curBattle;
    const target = battle?.actorTeam.mainActor?.lockedTarget;
    const isRival = target?.actorType === ActorType.ROLE && !target.isStatue;
    // Both panels use the same place, so the duel yields. In a scene of type 164 a rival role
    // brings it up, but once that role is stiff and viewTarget shows it, the duel stays hidden.
    this.viewDuel.visible = isRival && !this.viewTarget.visible && isAmongRivals(battle);
  }

  private showNearTargets(isShown: boolean): void {
    if (!isShown) {
      // Removed, not destroyed: off the display its polling stops, and the next scene of rivals
      // adds the same view again.
      this.nearTargets?.removeSelf();
      return;
    }
    // Reserved once, when it is made, not each time it is shown.
    if (!this.nearTargets) ui.room.reserve((this.nearTargets = new FightNearTargetView()));
    this.nearTargets.y = nearTargetsY;
    this.addChild(this.nearTargets);
  }

  updatePlayerHeadInfo(role: RoleActor | null | undefined): void {
    const user = (role?.actorProp as RoleData | null | undefined)?.owner;
    // No role, or one whose data has no owner, takes the strip away. onMapTap relies on this when
    // it passes null.
    if (!role || !user) {
      this.watchStrip?.clear();
      return;
    }
    this.watchStrip ??= new WatchPlayerDetailView();
    this.addChild(this.watchStrip).setData(user.serverId, role.userId, role.icon, role.userName);
  }

  onGuildFightkillInfo(): void {
    this.killBanners.showNext();
  }
  onFightKillShowComplete(): void {
    this.killBanners.onShown();
  }

  // ---------------------------------------------------------------- danger

  onUpdateMainActorHp(role: BattleActor): void {
    this.warning?.follow(role);
  }
  onUpdateFightWarningLock(isLocked: boolean): void {
    this.warning?.lock(isLocked);
  }

  /** The world loses its colours with the player's life. */
  deadEffect(isDead: boolean): void {
    // Goes both ways, so a revival brings the colours back. The warning is only started here;
    // onBattleEnd and destroy end it.
    this._mapScene.setGray(isDead);
    if (isDead) this.warning?.start();
  }

  onPartnerGiftPopAutoClose(): void {
    const partner = gameGlobal.curBattle?.actorTeam.mainActor?.partnerActor?.actorView;
    (partner as PartnerView | null | undefined)?.removePartnerGiftPop();
  }

  /**
   * The stick goes first, since stopping it still moves its controls, which super.destroy may take
   * away. The near targets and the strip may be off the display, and the map hangs in another
   * layer, so each is destroyed by name. A second call returns at once.
   */
  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.joystick?.destroy();
    this.killBanners.destroy();
    this.nearTargets?.destroy();
    this.watchStrip?.destroy();
    this.warning?.end();
    this.sceneCost.stop();
    this.sceneContainer.destroy();
    // A newer view may have put itself here already; its entry must stay.
    if (gameGlobal.fightViewShared === this) gameGlobal.fightViewShared = null;
    super.destroy(destroyChildren);
  }
}
