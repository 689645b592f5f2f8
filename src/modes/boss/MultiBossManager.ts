import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { MS_PER_SECOND, SECONDS_PER_MINUTE } from '../../shell/time/units';
import { MultiBossKind } from './bossCodes';

export const deadBoss = 2;

const badges = [73];
/** Its clock and ours may differ. */
const revivalMarginMs = 2000;

/** The bosses that many fight together, as far as they concern the player. */
export class MultiBossManager extends BaseManager {
  override dateRefreshType = DateRefreshType.FIVE;
  override reloadsAfter = [GameEvent.USER_LEVEL_UP];

  private details: Map<number, pb.MultiplayerBossInfo> | null = null;
  /** Of the next chance that comes back; 0 for none. */
  private recoveryKey = 0;
  /** Of the next boss that comes back to life; 0 for none. */
  private revivalKey = 0;

  getOpenId = (): number => openTypeKey.multiplayerBoss;

  async reqData(): Promise<void> {
    const { bossInfo } = await netService.sendAndWait(new pb.LoadMultiplayerBossReq());
    this.details ??= new Map();
    for (const info of bossInfo) this.details.set(info.configBossId, info);
    this.awaitRecovery();
    this.awaitRevival();
    this.tell(bossInfo.map(({ configBossId }) => configBossId));
  }

  getDetail(bossId: number): pb.MultiplayerBossInfo | undefined {
    return this.details?.get(bossId);
  }

  /** Whether the player may still fight the boss of a scene. */
  isHaveLeftCount(sceneId: number): boolean {
    const row = bossRows().find(({ sceneid }) => sceneid === sceneId);
    const detail = row && this.getDetail(row.id);
    if (!detail?.status) return false;
    return row!.type === MultiBossKind.free || detail.lessTimes > 0;
  }

  /** What comes before the first load is part of it. */
  onDataChanged(info: pb.MultiplayerBossInfo): void {
    if (!this.details) return;
    const { configBossId } = info;
    this.details.set(configBossId, info);
    if (Data.getMultiPlayerBoss(configBossId)?.type === MultiBossKind.counted) this.awaitRecovery();
    this.awaitRevival();
    this.tell([configBossId]);
  }

  /** The first chance to come back is waited for; those whose time has passed are there at once. */
  private awaitRecovery(): void {
    const { instance } = TimeEventScheduler;
    instance.removeTimeByKey(this.recoveryKey);
    this.recoveryKey = 0;
    const next = bossRows()
      .filter(({ type }) => type === MultiBossKind.counted)
      .flatMap((row) => {
        const detail = this.getDetail(row.id);
        return detail && detail.countRecover > 0 && detail.lessTimes < row.battleNumMax
          ? [{ row, detail }]
          : [];
      })
      .sort((one, other) => one.detail.countRecover - other.detail.countRecover)[0];
    if (!next) return;
    const { row, detail } = next;
    const key = instance.addTimeEvent(detail.countRecover * MS_PER_SECOND, this, this.recover, row, detail);
    // With a time that has passed the next one has been chosen already.
    if (key) this.recoveryKey = key;
  }

  private recover(
    { id, battleNumMax, fightRecoverTime }: Data.MultiPlayerBoss,
    detail: pb.MultiplayerBossInfo,
  ): void {
    detail.lessTimes++;
    const isFull = detail.lessTimes >= battleNumMax;
    detail.countRecover = isFull ? 0 : detail.countRecover + fightRecoverTime * SECONDS_PER_MINUTE;
    this.awaitRecovery();
    this.tell([id]);
  }

  /** The server tells when a boss has fallen, not when it is back. */
  private awaitRevival(): void {
    const { instance } = TimeEventScheduler;
    instance.removeTimeByKey(this.revivalKey);
    const times = [...(this.details?.values() ?? [])]
      .filter(({ bossStatus }) => bossStatus === deadBoss)
      .map(({ coolTime }) => coolTime * MS_PER_SECOND + revivalMarginMs)
      .filter((time) => time > serverTime());
    const reload = (): void => void this.reloadData().catch(() => {});
    this.revivalKey = times.length ? instance.addTimeEvent(Math.min(...times), this, reload) : 0;
  }

  private tell(bossIds: readonly number[]): void {
    for (const id of bossIds) eventBus.event(GameEvent.UPDATE_MULTIBOSS, id);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }
}

/** All of them, by their ids. */
export const bossRows = (): Data.MultiPlayerBoss[] => rowsOf(Data.MultiPlayerBosses, Data.getMultiPlayerBoss);
