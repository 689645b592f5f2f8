/*
 * Adds to the shared solo boss page the countdown to the next chance, the hint about the free
 * first fight, and sweeping. The manager owns all counts; this view keeps just whether a countdown
 * runs, and showBoss reads that flag to place its lines. So startRecovery has to run before the
 * boss is drawn, both after a load and when a countdown ends. The object at the end gives the base
 * class live access to the manager.
 */
import { Data, gameConf, openTypeKey } from '#data';
import type { Box, Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { ReceiveRewardsDlg } from '../../base/results/ReceiveRewardsDlg';
import { PersonalBossKind } from '../../battle/scenes/PersonalBossBattle';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { Privilege } from '../../shell/constants/Privilege';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { PersonalBossState } from './bossCodes';
import { SoloBossView } from './SoloBossView';
import type { SoloBosses } from './soloBosses';

/** Of the line with the chances; it makes room for another one below. */
const countTop = { withLine: 687, alone: 706 } as const;

/** The player's own bosses. Chances come back with time, and who has beaten a boss may sweep him. */
export class PersonalBossView extends SoloBossView {
  override _modelEvents = [GameEvent.PERSONAL_BOSS_CHANGED];
  declare boxCount: Box;
  declare boxRecover: Box;
  declare lblRecover: Label;
  declare lblFirstKillTips: Label;
  declare btnSweep: Button;
  declare lblSweep: Label;

  protected override readonly bosses: SoloBosses = personalBosses;
  private isRecovering = false;

  onPersonalBossChanged(): void {
    // Comes first because showBosses leads to showBoss, which reads isRecovering.
    this.startRecovery();
    this.showBosses();
  }

  protected onBtnHelpClick(): void {
    void ui.showHelp(openTypeKey.personalBoss, true);
  }

  // ---------------------------------------------------------------- chances

  private startRecovery(): void {
    const { challengeCount, recoverLimit, recoverTimeStamp } = manager();
    const endsAt = recoverTimeStamp * MS_PER_SECOND;
    // At the limit nothing is waited for, even if an old time is still set. A time that has passed
    // starts no countdown either.
    this.isRecovering = challengeCount < recoverLimit && endsAt > serverTime();
    if (this.isRecovering)
      this.startCountdown(this.lblRecover, endsAt, { format: 'MM:ss', end: this.onRecovered });
    else this.stopCountdown(this.lblRecover);
  }

  private onRecovered(): void {
    // Counts the chance locally and moves the time on, so the next startRecovery sees new values.
    // With a limit of 5 and 3 chances, the count becomes 4 and the clock runs again; at 5 it
    // stops.
    manager().recoverChallengeOnce();
    this.startRecovery();
    this.showBoss();
  }

  // ---------------------------------------------------------------- the chosen boss

  protected override showBoss(): void {
    super.showBoss();
    const status = this.boss?.record.status;
    const isFree = status === PersonalBossState.NEVER_FIGHT;
    this.lblFirstKillTips.visible = isFree;
    // Both lines have the same place in the layout, so the hint wins over the countdown.
    this.boxRecover.visible = this.isRecovering && !isFree;
    this.boxCount.y = isFree || this.isRecovering ? countTop.withLine : countTop.alone;

    const sweeps = sweepsOfDay();
    // With 3 sweeps a day and 1 used, the label reads 2/3. The lower bound keeps it from going
    // negative if more were used than the privilege now grants.
    const left = Math.max(0, sweeps - manager().sweepTimes);
    this.btnSweep.visible = this.lblSweep.visible = sweeps > 0 && status === PersonalBossState.HAS_KILLED;
    this.btnSweep.disabled = left === 0 || manager().challengeCount <= 0;
    this.lblSweep.text = `${left}/${sweeps}`;
  }

  protected onBtnSweepClick(): void {
    void this.reqPersonalBossSweep();
  }

  private async reqPersonalBossSweep(): Promise<void> {
    const { boss } = this;
    // Checked here too, because the button in the rewards dialog also leads here, past the
    // disabled state of btnSweep.
    if (!boss || sweepsOfDay() <= manager().sweepTimes) return;
    void ui.closeDialog(ReceiveRewardsDlg);
    const answer = await manager().reqPersonalBossSweep(boss.row.id);
    if (!answer || this.destroyed) return;
    // The manager's counts have changed by now, so the button and its label are drawn again before
    // the dialog opens.
    this.showBoss();
    const again = { label: '再次扫荡', click: () => void this.reqPersonalBossSweep() };
    void gameGlobal.manager.show.popReceiveRewardsDlg(answer.goodsChanges, {
      btns: [{ label: '确定' }, again],
    });
  }
}

const manager = () => gameGlobal.manager.personalBoss;
const sweepsOfDay = (): number => gameGlobal.manager.vip.getMyPrivilege(Privilege.bossSweeps);

const personalBosses: SoloBosses = {
  kind: PersonalBossKind.personal,
  listGuide: GuideTargetId.PERSONAL_BOSS_LIST_ITEM,
  isFirstFree: true,
  // Getters, so that a reload that replaces the manager's array or counts is seen at the next
  // read.
  get records() {
    return manager().personalBossInfo;
  },
  get chances() {
    return manager().challengeCount;
  },
  get chancesOfDay() {
    // A configured 3 with a privilege of 2 gives 5, and isRaised turns the count to the other
    // colour.
    const more = gameGlobal.manager.vip.getMyPrivilege(Privilege.bossFights);
    return { most: Number(gameConf.personalBossChallengeTimes) + more, isRaised: more > 0 };
  },
  load: () => manager().prepareData(),
  rowOf: (bossId) => Data.getPersonalBoss(bossId),
  takeFirstKill: (bossId) => manager().reqPersonalBossFirstKill(bossId),
};
