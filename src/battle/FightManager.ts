import { Data, gameConf } from '#data';
import { type Point, timers } from '#engine';
import { pb } from '#pb';
import { ReceiveRewardsDlg } from '../base/results/ReceiveRewardsDlg';
import { isClaiming } from '../core/claim';
import { PreferenceKey } from '../core/system/Preferences';
import type { PetPickupFlyImage } from '../hud/drops/PetPickupFlyImage';
import type { ScatteringDropItem } from '../hud/drops/ScatteringDropItem';
import { netService } from '../net/netService';
import { SceneMap } from '../scene/map/SceneMap';
import { BattleEvent, battleEvents } from '../shell/battleEvents';
import { eventBus, GameEvent } from '../shell/eventBus';
import { findView } from '../shell/findView';
import { gameGlobal } from '../shell/gameGlobal';
import { queueMessage } from '../shell/messages';
import { ui } from '../shell/ui';
import { FightType } from './codes';
import type { AttackCmd } from './commands/AttackCmd';
import type { JumpCmd } from './commands/JumpCmd';
import type { MoveOrStopCmd } from './commands/MoveOrStopCmd';
import { BattleEntries } from './manager/BattleEntries';
import type { BattleScene } from './scene/BattleScene';
import { npcLink } from './scene/BattleScene';
import type { MonsterRefreshPoints } from './scene/findEnemy';

const WATCHER = 4;
const NEARBY = 13;
const readyFailedMs = 2000;
const huntPlayersMs = 200;

/** The battle's door to the server and to the rest of the client, and what outlives a single battle. */
export class FightManager extends BattleEntries {
  // Set by pushes.
  corvaskGuildId = 0;
  corvaskChairmanId = 0;
  corvaskTotalDragonCoin = 0;
  multiStartData: pb.MultiplayerCopyStartTimeNtf | null = null;
  meMultiStartData: pb.MultiplayerCopyStartTimeNtf | null = null;
  /** Server time in ms. */
  meMultiStartEndTime = 0;
  meMultiCopyDayTimes = 0;

  private readonly refreshPoints = new Map<number, Promise<MonsterRefreshPoints>>();
  private readonly knownRefreshPoints = new Map<number, MonsterRefreshPoints>();
  /** The main role's decisions rest while an NPC talks. */
  private isAiStopped = false;
  /** Something that the player has tapped may have happened or not. */
  private hasLostAnswer = false;

  constructor() {
    super();
    eventBus.on(GameEvent.USER_LEVEL_UP, this, () => this.curBattle?.showRoleLevelUp());
    eventBus.on(GameEvent.MEDAL_WEARED, this, this.onMedalChanged);
    eventBus.on(GameEvent.MEDAL_UPGRADED, this, this.onMedalChanged);
    eventBus.on(GameEvent.NET_DISCONNECTED, this, this.onNetDisconnected);
    eventBus.on(GameEvent.NET_RECONNECTED, this, this.onNetReconnected);
    eventBus.on(GameEvent.NET_RESTARTGAME, this, this.onNetRestartGame);
    eventBus.on(GameEvent.CHAT_MESSAGE_CHANGED, this, this.onChatMessage);
    eventBus.on(GameEvent.SYSTEM_SET_CHANGE, this, this.onSettingChanged);
    eventBus.on(GameEvent.SWITCH_DLG_OPEN_END, this, this.onCurtainOpened);
    battleEvents.on(BattleEvent.MAIN_ROLE_ADD, this, this.keepTalking);
    eventBus.once(GameEvent.ENTER_GAME, this, () =>
      eventBus.on(GameEvent.ON_SKILL_CHANGED, this, this.onSkillChanged),
    );
  }

  init(): void {}

  private get mainRole() {
    return this.curBattle?.actorTeam.mainActor ?? null;
  }

  // ---------------------------------------------------------------- reports

  reqSceneMoveRpt({ targetId, x, y, dir, moveAction }: MoveOrStopCmd): void {
    const place = { x: Math.floor(x), y: Math.floor(y) };
    netService.send(new pb.SceneMoveRpt({ ...place, dir, objId: targetId, moveAction }));
  }

  reqAttackRpt({ targetId, skillId, dir, linkNum, damageList }: AttackCmd): void {
    const objIds = [...damageList];
    netService.send(new pb.AttackRpt({ attackerId: targetId, skillId, dir, linkNum, objIds }));
  }

  reqSceneJumpRpt({ targetId, x, y }: JumpCmd): void {
    netService.send(new pb.SceneJumpRpt({ x: Math.floor(x), y: Math.floor(y), objId: targetId }));
  }

  reqCopyStartAI(): void {
    netService.send(new pb.CopyStartAIRpt());
  }

  // ---------------------------------------------------------------- requests

  /** The answer counts only while the battle that asked for it runs; without one the player goes back to the field. */
  reqCopyReady(
    sceneId: number,
    callback: (answer: pb.CopyReadyAck) => void,
    isWatching = false,
    line = 0,
    transferId = 0,
    id = 0,
  ): void {
    const battle = this.curBattle;
    const objType = isWatching ? WATCHER : 0;
    const request = new pb.CopyReadyReq({ sceneId, line, transferId, id, objType });
    netService.sendAndWait(request).then(
      (answer) => {
        gameGlobal.manager.player.me.updateData(answer.goods);
        if (battle?.isRunning) callback(answer);
      },
      (error) => timers.once(readyFailedMs, this, this.onReadyFailed, [battle, error]),
    );
  }

  private onReadyFailed(battle: BattleScene | null, error: unknown): void {
    if (!battle?.isRunning) return;
    // An open place that refuses the player is the last one that he has tried to enter.
    this.returnToMainScene();
    const { message } = (error ?? {}) as { message?: string };
    queueMessage(message || '进入场景失败，正在返回');
  }

  async reqSceneJoinFight(
    reviveType: number,
    x = 0,
    y = 0,
    dir = 0,
    heroIdx = 0,
  ): Promise<pb.SceneJoinFightAck> {
    const request = new pb.SceneJoinFightReq({ reviveType, x, y, dir, heroIdx });
    const answer = await netService.sendAndWait(request);
    gameGlobal.manager.player.me.updateData(answer.goodsChanges);
    return answer;
  }

  reqSceneJoinFightRpt(
    x: number,
    y: number,
    dir: number,
    heroIdx: number,
    callback?: (answer: pb.SceneJoinFightAck) => void,
  ): void {
    const request = new pb.SceneJoinFightReq({ x, y, dir, heroIdx });
    const onAnswer = (answer: pb.SceneJoinFightAck): void => {
      callback?.(answer);
      gameGlobal.manager.player.me.updateData(answer.goodsChanges);
    };
    netService.sendAndWait(request).then(onAnswer, () => {});
  }

  /** Calls others for help in a copy for several players. False: nobody has heard it, and the player knows why. */
  sendMassMemberReq(): Promise<boolean> {
    return netService.sendAndWait(new pb.MassMemberReq()).then(
      () => true,
      () => false,
    );
  }

  // ---------------------------------------------------------------- where monsters appear

  getMonsterRefreshAsync(sceneId: number): Promise<MonsterRefreshPoints> {
    let points = this.refreshPoints.get(sceneId);
    if (!points) {
      points = this.loadRefreshPoints(sceneId);
      this.refreshPoints.set(sceneId, points);
      points.catch(() => this.refreshPoints.delete(sceneId)); // asked again next time
    }
    return points;
  }

  getMonsterRefreshSync(sceneId: number): MonsterRefreshPoints | undefined {
    return this.knownRefreshPoints.get(sceneId);
  }

  private async loadRefreshPoints(sceneId: number): Promise<MonsterRefreshPoints> {
    const { manager } = gameGlobal;
    const rows = await manager.reqAsyncData('monsterRefreshes', [sceneId], 'monsterRefreshes');
    const points = new Map<number, Point[]>();
    for (const text of rows) {
      const { monsterId, positionX: x, positionY: y } = new Data.MonsterRefresh(text);
      const cells = points.get(monsterId);
      if (cells) cells.push({ x, y });
      else points.set(monsterId, [{ x, y }]);
    }
    this.knownRefreshPoints.set(sceneId, points);
    return points;
  }

  // ---------------------------------------------------------------- the player's control

  startUseControl(dir: number): void {
    this.curBattle?.startUseControl(dir);
  }
  changeDirByControl(dir: number): void {
    this.curBattle?.changeDirByControl(dir);
  }
  stopUseControl(): void {
    if (!this.curBattle) return;
    eventBus.event(GameEvent.END_MOVE_ROCKER);
    this.curBattle.stopUseControl();
  }

  onMoveToAttackMonster(monsterId: number): void {
    const role = this.mainRole;
    if (!role) return;
    gameGlobal.manager.pref.autoFight = true;
    role.killMonsterId = monsterId;
    role.startAi();
  }

  /** Begins the search anew, and goes for a robot where there is one. */
  onMoveToAtttackPlayer(): void {
    const role = this.mainRole;
    if (!role || role.died) return;
    role.stopAi();
    timers.once(huntPlayersMs, this, this.huntPlayers);
  }

  private huntPlayers(): void {
    const role = this.mainRole;
    if (!role || role.died) return;
    role.startAi();
    for (const enemy of this.curBattle!.actorTeam.enemyTeam.values()) {
      if (!enemy.isRobot || enemy.died) continue;
      role.forceLockedObjId = enemy.id;
      return;
    }
  }

  onShowBossBattle(_monsterId: number): void {}

  stopMainRoleAI(): void {
    if (this.isAiStopped || !this.curBattle) return;
    this.mainRole?.stopAi();
    this.isAiStopped = true;
  }
  /** Who talked while the connection came back still does, though his figure is a new one. */
  private keepTalking(): void {
    if (!this.isAiStopped) return;
    const talk = findView('NpcChatDlg');
    this.isAiStopped = Boolean(talk && ui.isDialogOpen(talk));
    if (this.isAiStopped) this.mainRole?.stopAi();
  }
  checkAndRecoverMainRoleAI(): void {
    if (!this.isAiStopped || !this.curBattle) return;
    this.isAiStopped = false;
    this.mainRole?.startAi();
  }

  /** Walks to the NPC, into its scene first if need be, and follows the link there. */
  moveToNpc(npcId: number, transferId = 0, link: readonly unknown[] = npcLink(npcId)): void {
    const sceneId = Data.getNPC(npcId)?.sceneId;
    if (!sceneId) return;
    if (sceneId === this.scenceId && this.curBattle) {
      this.curBattle.moveToNpc(npcId, link);
      return;
    }
    const walk = onceThere((battle) => battle.moveToNpc(npcId, link));
    this.enterWildCrowdsBattle(sceneId, true, transferId, walk);
  }

  /** Travels there for that monster, whatever else the main task has to hunt in the place. */
  moveToHunt(sceneId: number, monsterId: number): void {
    const hunt = onceThere(() => this.onMoveToAttackMonster(monsterId));
    this.tryEnterWildCrowdsBattle(sceneId, true, 0, hunt);
  }

  // ---------------------------------------------------------------- what changes the main role

  onEquipChange(): void {
    const { curBattle } = this;
    if (!curBattle) return;
    const { major } = gameGlobal.manager.player.me;
    curBattle.changeEquip(1, major.bodyId ?? 0);
    curBattle.changeEquip(3, major.weaponId ?? 0);
    curBattle.changeEquip(5, major.shadowId ?? 0);
    curBattle.changeEquip(2, major.wingId ?? 0);
    curBattle.changeEquip(6, major.horseId ?? 0);
    curBattle.changeEquip(9, major.flyWheelId ?? 0);
  }

  onMainRoleAddSkill(skillId: number, level = 1): void {
    const skill = gameGlobal.manager.player.me.major.addSkill(skillId, level);
    if (skill) this.mainRole?.addSkills([skill]);
  }
  onMainRoleRemoveSkill(skillId: number): void {
    // The pool takes the record from whoever still holds it.
    this.mainRole?.removeSkill(skillId);
    gameGlobal.manager.player.me.major.deleteSkill(skillId);
  }

  private onSkillChanged(changes: pb.SkillItem | readonly pb.SkillItem[]): void {
    const learnt = gameGlobal.manager.player.me.major.updateOwnSkill(changes);
    if (learnt.length) this.mainRole?.addSkills(learnt);
  }

  private onMedalChanged(): void {
    const { medalId, medalLvl } = gameGlobal.manager.player.me.major;
    if (this.mainRole) this.curBattle?.changeTitle(medalId, medalLvl);
  }

  /** The full name of a skill, where it has a picture of it. */
  showSkillFullName(skillId: number): Promise<unknown> {
    const type = findView('SkillShowFullNameDlg');
    const container = gameGlobal.fightViewShared;
    if (!type || !container || !Data.getSkill(skillId)?.uiEffect) return Promise.resolve();
    return ui.show(type, { params: [skillId], container, popupBgAlpha: 0.6, popupNoMask: true });
  }

  // ---------------------------------------------------------------- where drops fly

  itemFlyToPet(view: ScatteringDropItem): void {
    const pet = this.mainRole?.collectPet;
    const image = findView<typeof PetPickupFlyImage>('PetPickupFlyImage');
    if (!pet || !image) {
      view.remove();
      return;
    }
    const { icon } = view;
    image.create(view).fly(pet, view.x + icon.x + icon.width / 2, view.y + icon.y + icon.height / 2);
  }

  itemFlyToBag(view: ScatteringDropItem): void {
    const { skin, x, y, width, height, scaleX, scaleY } = view.icon;
    const center = view.localToGlobal({ x: x + (width * scaleX) / 2, y: y + (height * scaleY) / 2 });
    eventBus.event(GameEvent.IMAGE_FLYTO_BAG, [skin, width * scaleX, height * scaleY, center.x, center.y]);
    view.remove();
  }

  itemFlyToRole(
    image: { skin: string; removeSelf(): void },
    width: number,
    height: number,
    x: number,
    y: number,
  ): void {
    eventBus.event(GameEvent.IMAGE_FLYTO_ROLE, [image.skin, width, height, x, y]);
    image.removeSelf();
  }

  setCorvaskGainDragonCoin(added: number, todayTotal: number): void {
    this.corvaskTotalDragonCoin = todayTotal;
    battleEvents.event(BattleEvent.CORVASK_FIGHT_GAIN_DRAGON_COIN, [added, todayTotal]);
  }

  // ---------------------------------------------------------------- guides

  private onCurtainOpened(): void {
    if (this.curBattle?.fightType !== FightType.PERSONAL_BOSS) return;
    const { id: taskId } = gameGlobal.manager.task.mainlineTask;
    eventBus.event(GameEvent.GUIDE_FIGHT, [gameConf.PersonalBoss, taskId]);
  }

  // ---------------------------------------------------------------- the connection

  /** The battle stands still until the next connection brings a new one. The reconnection takes the mark away. */
  private onNetDisconnected(): void {
    this.hasLostAnswer ||= isClaiming();
    const battle = this.curBattle;
    if (battle) {
      battle.isNetDis = true;
      battle.pause();
    }
    this.abandonSwitch();
    timers.clear(this, this.onReadyFailed);
    ui.showLoading('reconnect');
  }

  private onNetReconnected(lastSceneCopy: pb.LastSceneCopy | undefined): void {
    this.abandonSwitch();
    const sceneId = this.curBattle?.sceneId;
    const prey = this.mainRole?.killMonsterId;
    this.startBattle(lastSceneCopy);
    // By itself the new role would only hunt for the main task.
    const huntOn = (): void => {
      if (prey && this.scenceId === sceneId) this.onMoveToAttackMonster(prey);
    };
    battleEvents.once(BattleEvent.MAIN_ROLE_ADD, this, huntOn);
    // Who looks at a screen while he stands in the open world goes on with it. Where he has tapped for something that
    // may be his by now, he looks again; what he opens from here on stays.
    this.isUnasked = sceneId === this.lastSceneId;
    // What he has got may have come before the line was cut; nobody would tell him again.
    if (this.hasLostAnswer) this.clearShowAllLayer(ui.manager.getDialogs(ReceiveRewardsDlg)?.at(-1));
    this.hasLostAnswer = false;
  }

  private onNetRestartGame(): void {
    netService.ws.disconnect(false);
    eventBus.event(GameEvent.START_RECONNECT);
  }

  // ---------------------------------------------------------------- talk and settings

  private onChatMessage(channel: number, message: { sender?: { id: number }; msg?: string }): void {
    if (channel === NEARBY) this.curBattle?.showPlayTalk(message.sender?.id ?? 0, message.msg ?? '');
  }

  private onSettingChanged(key: number): void {
    const map = SceneMap.shared;
    const { system } = gameGlobal.manager;
    if (key === PreferenceKey.IGNORE_SCENE_EFFECT) map?.enableMapEffect(!system.systemIgnoreSceneEffect);
    else if (key === PreferenceKey.IGNORE_MEDAL) map?.enableMedal(!system.systemIgnoreMedal);
    else if (key === PreferenceKey.IGNORE_HP_BAR) map?.enableTitle(!system.systemIgnoreHpBar);
  }
}

/** Acts when the role stands in the battle, if the way has led there. */
const onceThere =
  (act: (battle: BattleScene) => void) =>
  (battle: BattleScene | null): void => {
    if (!battle) return;
    battleEvents.once(BattleEvent.MAIN_ROLE_ADD, battle, () => {
      if (battle.isRunning) act(battle);
    });
  };
