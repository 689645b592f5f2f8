import { Data, gameConf } from '#data';
import { timers } from '#engine';
import type { pb } from '#pb';
import { confirmed } from '../../base/DialogResult';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { parseKeyValuePairs } from '../../shell/text/parseLists';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { FightType } from '../codes';
import { loadSceneMonsters } from '../loadSceneMonsters';
import { CopyScene } from './CopyScene';
import { leaveTo, openIfBuilt, whenClosed } from './results';

/** `copyType` of a resource copy's row. */
export const CopyType = { EXPERIENCE: 1, GOLD: 2, WAVES: 3 } as const;

const countdown = 6;
const bothButtons = 3;

/** A timed copy in which the player gathers one thing. */
export abstract class ResCopyBattle extends CopyScene {
  override fightType = FightType.RESOURCE_COPY;
  readonly type: number;
  /** Seconds. */
  protected _remaintime = 0;
  /** Seconds until the fight begins. */
  private _timer = 0;
  /** The player comes back to it. */
  private isResumed = false;

  constructor(copyId: number, sceneId: number) {
    super(sceneId, copyId);
    this.type = Data.getResourceCopy(copyId)?.copyType ?? CopyType.EXPERIENCE;
  }

  get remaintime(): number {
    return this._remaintime;
  }

  /** A copy that was begun before goes on where it was. */
  override initData(copyInfo: pb.SceneCopyInfo | undefined): void {
    this.isResumed = copyInfo !== undefined;
    this._remaintime = Number(parseKeyValuePairs(gameConf.CopyDuringTime)[this.type] ?? 0);
  }

  override loadMonstersData(): Promise<unknown> {
    return loadSceneMonsters(this.sceneId);
  }

  /** The fight waits for the player's role, and not for the answer. */
  protected override onCopyReady(): void {}

  override addMainRoleOver(): void {
    this._isAddRole = true;
    // From here on the entry is spent.
    if (!this.isResumed) gameGlobal.manager.rescopy.addUseTimes(this.type);
    if (this.type === CopyType.WAVES) {
      this.startGame();
    } else {
      this._timer = countdown;
      timers.loop(MS_PER_SECOND, this, this._onCounter);
      this._onCounter();
    }
    battleEvents.event(BattleEvent.MAIN_ROLE_ADD);
  }

  private _onCounter(): void {
    battleEvents.event(BattleEvent.UPDATE_FIGHT_TICKER, --this._timer);
    if (this._timer > 0) return;
    timers.clear(this, this._onCounter);
    this.startGame();
    timers.loop(MS_PER_SECOND, this, this._updateTime);
  }

  private _updateTime(): void {
    battleEvents.event(BattleEvent.UPDATE_WAR_TIME, --this._remaintime);
    if (this._remaintime <= 0) timers.clear(this, this._updateTime);
  }

  protected startGame(): void {
    this.startAi();
    this.actorTeam.mainActor?.startAi();
  }

  override async checkComfirm(): Promise<boolean> {
    const question = '退出副本会损失部分奖励<br/>是否确定退出';
    return (await ui.msgBox(question, { buttons: bothButtons, msgAlign: 'center' })).result === confirmed;
  }

  /** The clone would fight while the others still wait. */
  override reqUseDividedSkill(): void {
    if (this._timer <= 0) super.reqUseDividedSkill();
    else queueMessage('战斗尚未开始');
  }

  /** Nobody fights on; the time of the copy has come to its end. */
  protected endCopy(): void {
    for (const tick of [this._onCounter, this._updateTime]) timers.clear(this, tick);
    this.stopAttack();
    this._isStartAi = false;
  }

  /** The result leads out however it closes: another screen may take its place. */
  protected showCounts(...counts: number[]): void {
    this.endCopy();
    const options = { closeOnClick: false, params: [this.type, ...counts] };
    const opening = openIfBuilt('ResCopyFightResultDlg', 'showMain', options);
    void whenClosed(this, opening, () => leaveTo(this));
  }
}
