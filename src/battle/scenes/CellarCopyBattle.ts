/*
 * Runs one floor of the tower and leads on to the next. Monsters and their health are reported to
 * the panels as they come and change. At the end a loss shows the failure view directly, while a
 * win first waits for a possible offer of help and then shows the reward, whose buttons lead home
 * or upwards.
 */
import { Data, gameConf } from '#data';
import { timers } from '#engine';
import type { pb } from '#pb';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import { FightType } from '../codes';
import { CopyScene, tellMonster, tellMonsterHp } from './CopyScene';
import { homeButton, leaveTo, rewardsOf, showFailure, showRewardThen } from './results';

/** Everybody fights the tower on the map of this scene. */
const mapScene = 1;
const surpriseKind = 1;
const surpriseDelayMs = 500;
/** The player is shown around after this floor. */
const guidedFloor = 4;
const nextFloorSeconds = 5;

/** A floor of the ladder tower. */
export class CellarCopyBattle extends CopyScene {
  override fightType = FightType.CELLAR_COPY;
  protected override readonly tellsDeaths = true;

  static getScenedId(): number {
    return gameConf.battleMap;
  }

  constructor(readonly copyLevel: number) {
    super(CellarCopyBattle.getScenedId(), copyLevel);
  }

  /**
   * The map comes from a fixed scene, while the scene id stays that of the settings; without that
   * scene's data the inherited map is used.
   */
  override get mapId(): number {
    return Data.getScene(mapScene)?.mapId ?? super.mapId;
  }

  override async loadMonstersData(): Promise<void> {
    const floor = await Data.getLadderTowerAsync(this.copyLevel);
    if (floor) await Data.getMonsterAsync(floor.monsterID);
  }

  override updateActorHp(actor: BattleActor): void {
    tellMonsterHp(actor);
  }

  override _addSceneObj(object: pb.SceneObjInfo): void {
    super._addSceneObj(object);
    tellMonster(object);
  }

  openFightResult(message: pb.LadderTowerFightEndNtf | pb.CellarCopyEndNtf): void {
    this.stopAttack();
    // The override in this class does nothing, so the inherited method must be called by name to
    // silence the music.
    super.stopMusic();
    // Only one of the two end messages carries the combat value, hence the test for the key.
    if ('combat' in message) gameGlobal.manager.ladder.monsterCombat = message.combat;
    if (message.result !== 1) {
      showFailure(this, { btns: [homeButton()] });
      return;
    }
    timers.once(surpriseDelayMs, this, this.tryHelp, [message]);
  }

  /** Somebody may offer his help first; without an answer the result shows all the same. */
  private async tryHelp(message: pb.LadderTowerFightEndNtf | pb.CellarCopyEndNtf): Promise<void> {
    const { surpriseGift } = gameGlobal.manager;
    // Promise.resolve accepts a plain value as well as a promise, and a rejection counts as no
    // help.
    const isHelped = await Promise.resolve(
      surpriseGift.tryStartSurpriseAiActivity(surpriseKind, false),
    ).catch(() => false);
    // The player may have left during the wait; a reward shown now would belong to a scene that
    // has ended.
    if (!this.isRunning) return;
    this.showReward(message, isHelped === true);
    if (isHelped === true)
      eventBus.event(GameEvent.AI_ACTIVITY_JOIN, surpriseGift.getActivityIdByExtendType?.(surpriseKind));
  }

  private showReward(message: pb.LadderTowerFightEndNtf | pb.CellarCopyEndNtf, isHelped: boolean): void {
    const { ladder, fight } = gameGlobal.manager;
    // A message without a floor means the one above: copy level 7 gives 8.
    const floor = 'floor' in message ? message.floor : this.copyLevel + 1;
    const isFinished = floor > Data.maxLadderTowers;
    // The countdown is 0 when help was accepted or the guide is due, otherwise 5 seconds.
    const timer = isHelped || floor === guidedFloor ? 0 : nextFloorSeconds;
    // A current floor of 0 falls back to the floor worked out above.
    const climb = (): void => fight.tryEnterCellarCopyBattle(ladder.curFloor || floor, true);
    const btns = isFinished
      ? [homeButton('回城', nextFloorSeconds, '')]
      : [homeButton('回城', 0, ''), { label: '下一层', timer, desc: '秒后进入下一层', click: climb }];
    const desc: string =
      ladder.uprewardFloor === ladder.curFloor ? (ladder.getCurFloorRewardDesc(true) ?? '') : '';
    showRewardThen(this, rewardsOf(message.goodsChanges?.showItems ?? []), () => leaveTo(this), {
      btns,
      closeOnClick: false,
      desc,
    });
  }

  /** The next floor goes on with it. */
  override stopMusic(): void {}
}
