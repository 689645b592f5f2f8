import { Data, gameConf, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { ActivityKind } from '../../core/activity/ActivityKind';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { ItemType } from '../../shell/constants/itemKinds';
import { getDropRewards, type Reward } from '../../shell/dropRewards';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

export const summonBadges = [44, 50] as const;

const luckyValuePerDraw = 10;
const mostLogs = 100;

/** Summons of curiosities: the luck that gathers, what can be drawn, what others drew, and packs of draw items. */
export class ArtifactSummonManager extends BaseManager {
  /** The packs can be bought anew at five. */
  override dateRefreshType = DateRefreshType.FIVE;

  curLuckyValue = 0;
  /** Whose prizes are praised; 0 before the first load. */
  curiositiesType = 0;
  /** Everything that can be drawn, each item once. */
  listItems: pb.Item[] = [];
  rewardLogs: pb.ArtifactSummonLog[] = [];
  artifactResult: pb.ArtifactSummonAck | null = null;

  private cacheResultList: Reward[] | null = null;
  private helps: Map<number, pb.ItemInfo> | null = null;
  private packs: Data.ArtifactHelp[] | null = null;

  getOpenId = (): number => openTypeKey.shenbingbaoku;

  override init(): void {
    super.init();
    eventBus.on(GameEvent.AI_ACTIVITY_LOADED, this, this.updateBadges);
    eventBus.on(GameEvent.ACTIVITY_CONDITION_CHANGED, this, this.updateBadges);
  }

  /** What has been bought is asked when somebody looks at the packs. */
  async reqData(): Promise<void> {
    this.helps = null;
    this.updateBadges();
    eventBus.event(GameEvent.ARTIFACT_HELP_BUY_SUCC);
  }

  /** The answer to a purchase may have gone with the connection. */
  override onNetReconnected(): void {
    this.helps = null;
    super.onNetReconnected();
  }

  updateBadges(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, summonBadges);
  }

  // ---------------------------------------------------------------- summons

  getTotalLucky(): number {
    return luckyValuePerDraw * Number(gameConf.curiositiesGetMaxNoneNum);
  }

  async reqSummonList(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.ArtifactSummonLoadReq());
    this.curLuckyValue = answer.luckyValue;
    this.curiositiesType = answer.curiositiesType;
    this.rewardLogs = answer.logs.slice(-mostLogs);
    const ids = answer.Items.map(({ index }) => index);
    this.listItems = answer.Items.filter(({ index }, position) => ids.indexOf(index) === position);
  }

  /** Null when nothing has been drawn. */
  reqArtifact(times: number): Promise<pb.ArtifactSummonAck | null> {
    this.cacheResultList = null;
    return claim(new pb.ArtifactSummonReq({ times }), {
      take: (answer) => {
        this.artifactResult = answer;
        this.curLuckyValue = answer.luckyValue;
        this.cacheResultList = getDropRewards(answer.goodsChanges).filter(
          ({ idx }) => Data.getItem(idx)?.type === ItemType.curiosity,
        );
      },
    });
  }

  /** The curiosities of the last summon; null while one is under way. */
  getResultItemList(): readonly Reward[] | null {
    return this.cacheResultList;
  }

  onArtifactLogNtf(logs: readonly pb.ArtifactSummonLog[]): void {
    this.rewardLogs = [...this.rewardLogs, ...logs].slice(-mostLogs);
    eventBus.event(GameEvent.ARTIFACT_SUMMON_LOG_UPDATE);
  }

  // ---------------------------------------------------------------- packs of draw items

  async reqHelpLoad(): Promise<void> {
    if (!this.helps) await this.loadHelps();
  }

  /** A pack has been paid with money. */
  async buyHelpSucc(): Promise<void> {
    this.helps = null;
    await this.loadHelps().catch(() => {}); // who looks at the packs next asks again
    eventBus.event(GameEvent.ARTIFACT_HELP_BUY_SUCC);
  }

  async reqHelpBuy(id: number): Promise<boolean> {
    const answer = await claim(new pb.ArtifactHelpBuyReq({ id }), {
      show: 'dialog',
      take: () => {
        const num = (this.getHelpInfo(id)?.num ?? 0) + 1;
        this.helps?.set(id, new pb.ItemInfo({ id, num, itemGiftConf: '' }));
      },
    });
    return answer !== null;
  }

  getHelpInfo(id: number): pb.ItemInfo | undefined {
    return this.helps?.get(id);
  }

  getHelpsList(): readonly Data.ArtifactHelp[] {
    this.packs ??= rowsOf(Data.ArtifactHelps, Data.getArtifactHelp);
    return this.packs;
  }

  private async loadHelps(): Promise<void> {
    const { infos } = await netService.sendAndWait(new pb.ArtifactHelpLoadReq());
    this.helps = new Map(infos.map((info) => [info.id, info]));
  }

  // ---------------------------------------------------------------- score

  checkArtifactScoreActive(): boolean {
    const activity = gameGlobal.manager.aiActivity.getActivityByType(ActivityKind.SUMMON_SCORE);
    const seconds = serverTime() / MS_PER_SECOND;
    return activity !== undefined && activity.startTime <= seconds && seconds < activity.endTime;
  }
}
