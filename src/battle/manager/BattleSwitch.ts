import { Data, gameConf } from '#data';
import { reportError, timers } from '#engine';
import { pb } from '#pb';
import type { BaseDialog } from '../../base/BaseDialog';
import { UILayerManager } from '../../base/UILayerManager';
import { netService } from '../../net/netService';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';
import { SceneFunction, SceneType } from '../codes';
import { BattleScene } from '../scene/BattleScene';
import { GuildAbsorbBattle } from '../scenes/GuildAbsorbBattle';
import { GuildFightBattle } from '../scenes/GuildFightBattle';
import { MainCityBattle } from '../scenes/MainCityBattle';
import { TortoiseRaceBattle } from '../scenes/TortoiseRaceBattle';
import { WildCrowdsBattle } from '../scenes/WildCrowdsBattle';

/** Gets the battle once it is entered, or null when it was refused or failed. */
export type OnEntered = ((battle: BattleScene | null) => void) | null;

const { PEACEFUL_FIELD, MAIN_CITY, FIELD, BOSS_FIELD, GUARDED_FIELD } = SceneType;
/** Scenes that one may leave for any other, and enter from any other. */
const openSceneTypes: readonly number[] = [
  PEACEFUL_FIELD,
  MAIN_CITY,
  FIELD,
  BOSS_FIELD,
  GUARDED_FIELD,
  SceneType.GUILD_FIGHT,
  171,
];
/** They go on without the player while his connection is lost, and take him back. */
const fightsOfMany: Readonly<Record<number, new (sceneId: number) => BattleScene>> = {
  [SceneType.RACE]: TortoiseRaceBattle,
  [SceneType.GUILD_FIGHT]: GuildFightBattle,
  [SceneType.GUILD_ABSORB]: GuildAbsorbBattle,
};
/** Tells the server that the client comes back to where it was last in the world. */
const returnTransfer = 9998;
const retryMs = 1000;
interface Switch {
  /** Into the open world, from where every fight can be reached. */
  readonly isWayOut: boolean;
}

/** Leads nowhere else when the entry fails, so that it is tried again a little later. */
const tryAgain = (): void => {};

/**
 * Leaves one battle and enters the next. A switch may fail at every step; then the player gets back into the open
 * world, however often that has to be tried. Only a lost connection ends the trying, and the next one starts anew.
 */
export abstract class BattleSwitch {
  /** Some battle has been entered since the start. */
  battleIsGo = false;
  /** Open-field entries need no check. */
  forceEnterScene = false;
  /** The player has not asked for the battle to come: his screens stay open. */
  isUnasked = false;
  readonly exceptscene = openSceneTypes;

  private currentSceneId = 0;
  private previousSceneId = 0;
  private lastOpenSceneId = 0;
  /** A fight was refused: the screen where the player tried stays open on his way back, however often that is tried. */
  private isComingBack = false;
  /** The switch under way. One that has been replaced in the meantime does nothing more. */
  private running: Switch | null = null;
  /** What the player has asked for on his way into the open world. */
  private wish: (() => void) | null = null;

  get curBattle(): BattleScene | null {
    return gameGlobal.curBattle;
  }
  get scenceId(): number {
    return this.currentSceneId;
  }
  get oldSceneId(): number {
    return this.previousSceneId;
  }
  get lastSceneId(): number {
    return this.lastOpenSceneId;
  }
  get isBattleSwitching(): boolean {
    return this.running !== null;
  }

  // ---------------------------------------------------------------- one switch

  /** Refused while another switch runs; a fight waits until the player has arrived in the open world. */
  enterBattle(battle: BattleScene, callback: OnEntered = null, line = 0, id = 0): void {
    if (!this.running) void this.switchTo(battle, callback, line, id);
    else if (isOpenScene(battle)) callback?.(null);
    else if (!this.onceArrived(() => this.enterBattle(battle, callback, line, id))) callback?.(null);
  }

  /**
   * For what leads into a fight: begins it now, or as soon as the player has arrived in the open world. The last wish
   * counts. False on the way into another fight: that was a second tap.
   */
  onceArrived(begin: () => void): boolean {
    if (!this.running) begin();
    else if (this.running.isWayOut) this.wish = begin;
    else return false;
    return true;
  }

  private async switchTo(battle: BattleScene, callback: OnEntered, line: number, id: number): Promise<void> {
    const running = (this.running = { isWayOut: isOpenScene(battle) });
    this.isUnasked = false;
    this.closeRebirth();
    gameGlobal.manager.pathFind.cancel();
    this.previousSceneId = this.currentSceneId;
    let isEntered = false;
    try {
      await this.exitBattle();
      // All that may fail first: the server takes the price, and the clock of a copy may run from its answer on.
      await battle.prepareData();
      const answer = await this.reqCopyPrepare(battle.sceneId, line, id);
      if (this.running !== running) return;
      if (answer.isScuccess) {
        gameGlobal.manager.player.me.updateData(answer.goodsChanges);
        battle.initData(answer.sceneCopyInfo);
        this.doEnterBattle(battle);
        isEntered = true;
      }
    } catch (error) {
      // Refusals of the server have told the player already.
      if (error instanceof Error) reportError(error);
    }
    if (this.running === running) this.running = null;
    else if (!isEntered) return;
    if (!isEntered) {
      this.isComingBack ||= !running.isWayOut;
      this.fallBack(callback);
      return;
    }
    callback?.(battle);
    const { wish } = this;
    this.wish = null;
    wish?.();
  }

  doEnterBattle(battle: BattleScene): void {
    gameGlobal.curBattle = battle;
    this.currentSceneId = battle.sceneId;
    battle.once(BattleScene.BEGIN, this, () => {
      this.running = null;
      battleEvents.event(BattleEvent.BATTLE_BEGIN, battle);
    });
    battle.once(BattleScene.END, this, () => {
      battleEvents.event(BattleEvent.BATTLE_END, battle);
    });
    const keepsScreens = this.isUnasked || (this.isComingBack && isOpenScene(battle));
    this.isComingBack = false;
    // Before the first battle only greetings can be open.
    if (this.battleIsGo && !keepsScreens) this.clearShowAllLayer();
    this.battleIsGo = true;
    battle.start();
  }

  async exitBattle(): Promise<void> {
    const battle = this.curBattle;
    if (!battle) return;
    battle.stop();
    this.previousSceneId = battle.sceneId;
    gameGlobal.curBattle = null;
    const { result, awards } = await netService.sendAndWait(new pb.CopyEndReq());
    if (result === 1) gameGlobal.manager.player.me.updateData(awards);
  }

  /** Gives up a switch whose answers can no longer come. */
  protected abandonSwitch(): void {
    this.running = this.wish = null;
    this.isComingBack = false;
    timers.clear(this, this.retry);
  }

  private reqCopyPrepare(sceneId: number, line: number, id: number): Promise<pb.CopyPrepareAck> {
    return netService.sendAndWait(new pb.CopyPrepareReq({ sceneId, line, id }));
  }

  private closeRebirth(): void {
    const rebirth = findView('RebirthDlg');
    if (rebirth) void ui.closeDialog(rebirth);
  }

  // ---------------------------------------------------------------- when a switch fails

  /** Whoever asked for the battle may lead elsewhere; if he doesn't, the player must not stay nowhere. */
  private fallBack(callback: OnEntered): void {
    if (callback) {
      callback(null);
      if (!this.curBattle && !this.isBattleSwitching) void this.retryLater();
      return;
    }
    this.returnToMainScene();
  }

  /** Into the last main scene, out of whatever the player is in. */
  returnToMainScene(): void {
    this.reqMainScene().then(
      (sceneId) => this.enterWildCrowdsBattle(sceneId, true, returnTransfer, tryAgain),
      () => this.retryLater(),
    );
  }

  /** The server may have refused the current battle: then it runs, but without the player. */
  private async retryLater(): Promise<void> {
    const { curBattle } = this;
    const sceneId = await this.reqMainScene().catch(() => 0);
    if (netService.ws.isConnected) timers.once(retryMs, this, this.retry, [sceneId, curBattle]);
  }

  private retry(sceneId: number, left: BattleScene | null): void {
    const { curBattle } = this;
    if (!curBattle || curBattle.stopped || curBattle === left) this.netErrorTryToEnter(sceneId);
  }

  /** Into an open scene, again and again until the player is somewhere; 0 for the last one. */
  protected netErrorTryToEnter(sceneId: number): void {
    if (this.isBattleSwitching) return;
    timers.clear(this, this.retry);
    this.enterWildCrowdsBattle(sceneId, true, 0, tryAgain);
  }

  private async reqMainScene(): Promise<number> {
    const answer = await netService.sendAndWait(new pb.CopyTransferInfoReq());
    return answer.LastMainSceneId;
  }

  // ---------------------------------------------------------------- the open world

  startBattle(lastSceneCopy?: pb.LastSceneCopy): void {
    const { sceneId = 0, id = 0 } = lastSceneCopy ?? {};
    const type = Data.getScene(sceneId)?.type ?? 0;
    const Fight = fightsOfMany[type];
    if (Fight) {
      this.enterBattle(new Fight(sceneId));
      return;
    }
    if (type < SceneType.EXP_COPY || type > SceneType.RESOURCE_COPY) {
      this.netErrorTryToEnter(sceneId);
      return;
    }
    this.tryEnterResCopyBattle(id, true, (battle) => {
      if (!battle) this.netErrorTryToEnter(gameConf.mainCityId);
    });
  }

  abstract tryEnterResCopyBattle(copyId: number, force?: boolean, callback?: OnEntered): void;

  tryEnterWildCrowdsBattle(
    sceneId: number,
    show = true,
    transferId = 0,
    callback: OnEntered = null,
    paramId = 0,
    force = this.forceEnterScene,
  ): void {
    if (force || this.tryEnterSceneCheck(sceneId))
      this.enterWildCrowdsBattle(sceneId, show, transferId, callback, paramId);
  }

  enterWildCrowdsBattle(
    sceneId = 0,
    _show = true,
    transferId = 0,
    callback: OnEntered = null,
    paramId = 0,
  ): void {
    const target = sceneId || this.lastOpenSceneId || gameConf.mainCityId;
    this.lastOpenSceneId = target;
    const isCity = Data.getScene(target)?.type === SceneType.MAIN_CITY;
    const battle = isCity ? new MainCityBattle(target) : new WildCrowdsBattle(target);
    battle.transferId = transferId;
    battle.paramId = paramId;
    this.enterBattle(battle, callback, 0, paramId);
  }

  /** Out of a copy one first has to go back to the open world. */
  tryEnterSceneCheck(sceneId: number, toast = true): boolean {
    const type = this.curBattle?.sceneCfg?.type;
    if (!this.curBattle || this.exceptscene.includes(type ?? 0)) return true;
    const target = Data.getScene(sceneId);
    if (!target) return false;
    if (this.exceptscene.includes(target.type)) return true;
    if (toast) queueMessage('请先返回主城');
    return false;
  }

  /** Back to the scene before this one, or to the last main scene when that cannot be returned to. */
  exitCurrentBattle(callback: OnEntered = null, sceneId = 0): void {
    const leave = (mainSceneId: number): void => {
      const before = Data.getScene(sceneId || this.previousSceneId);
      const canReturn = before && !before.hasOffFunction(SceneFunction.COME_BACK);
      this.enterWildCrowdsBattle(canReturn ? this.previousSceneId : mainSceneId, true, 0, callback);
    };
    this.reqMainScene().then(leave, () => {
      callback?.(null);
      if (!this.curBattle || this.curBattle.stopped) void this.retryLater();
    });
  }

  exitCopy(): void {
    this.enterWildCrowdsBattle();
  }
  onFightTimeout(): void {
    this.exitCopy();
  }

  /** What lies over the battle and the home screen closes, but for the pop-up that is to stay. */
  clearShowAllLayer(exclude?: BaseDialog): void {
    const { manager } = ui;
    manager.removeAll(manager.getLayer(LayerId.main), { until: UILayerManager.until });
    manager.removeAll(manager.popupLayer, { exclude });
  }
}

const isOpenScene = ({ sceneCfg }: BattleScene): boolean => openSceneTypes.includes(sceneCfg?.type ?? 0);
