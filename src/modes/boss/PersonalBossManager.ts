import { gameConf, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { PersonalBossState } from './bossCodes';

const badges = [72, 70];

/** The bosses that the player fights alone, and his chances, which come back with time. */
export class PersonalBossManager extends BaseManager {
  override dateRefreshType = DateRefreshType.FIVE;
  override reloadsAfter = [GameEvent.USER_LEVEL_UP];
  override hearsOfChanges = false;

  /** -1 as long as nothing is known. */
  challengeCount = -1;
  /** In the order of the ladder. */
  personalBossInfo: pb.PersonalBossInfo[] = [];
  /** Of today. */
  sweepTimes = 0;
  /** When the next chance comes back; server time in seconds. */
  recoverTimeStamp = 0;

  getOpenId = (): number => openTypeKey.personalBoss;
  reqData = (): Promise<void> => this.reqPersonalBoss();

  /** What is known stays until the answer is there: the player may be looking at it. */
  async reqPersonalBoss(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.PersonalBossLoadReq());
    this.challengeCount = Math.max(0, answer.times);
    this.personalBossInfo = answer.infos;
    this.sweepTimes = answer.sweepTimes;
    this.recoverTimeStamp = answer.recoverTimesAt;
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    eventBus.event(GameEvent.PERSONAL_BOSS_CHANGED);
  }

  /** The caller shows what it brings. */
  async reqPersonalBossSweep(bossId: number): Promise<pb.PersonalBossSweepAck | null> {
    const answer = await claim(new pb.PersonalBossSweepReq({ bossId }), {
      take: () => {
        this.challengeCount = Math.max(0, this.challengeCount - 1);
        this.sweepTimes++;
      },
    });
    // Only the server knows when the first chance that is missing comes back.
    if (answer && this.challengeCount === this.recoverLimit - 1) this.reloadData().catch(() => {});
    return answer;
  }

  async reqPersonalBossFirstKill(bossId: number): Promise<boolean> {
    const answer = await claim(new pb.PersonalBossTakeFirstAwardReq({ bossId }), {
      take: () => {
        const record = this.personalBossInfo.find((info) => info.bossId === bossId);
        if (record) record.firstKillAward = false;
      },
      show: 'lines',
      badges,
    });
    return answer !== null;
  }

  checkBadge(): boolean {
    return this.personalBossInfo.some(
      ({ status, firstKillAward }) => status === PersonalBossState.NEVER_FIGHT || firstKillAward,
    );
  }

  get recoverLimit(): number {
    return Number(gameConf.personalBossRecoverTimesLimit);
  }

  /** A chance has come back. At the limit the clock stands still until the next load. */
  recoverChallengeOnce(): void {
    this.challengeCount++;
    if (this.challengeCount < this.recoverLimit)
      this.recoverTimeStamp += Number(gameConf.personalBossRecoverInterval);
  }
}
