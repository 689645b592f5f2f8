import { Data, gameConf, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType, privilegeEvents } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { CurrencyId, checkCostWithSubstitute } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { playerConfirms } from '../../shell/messages';
import { colorSpan } from '../../shell/text/html';
import { parseItemCount } from '../../shell/text/parseLists';
import { ui } from '../../shell/ui';
import { openBoard } from '../board/BoardDlg';
import { CopyTravelDlg } from './CopyTravelDlg';
import { CopyTravelRewardsDlg } from './CopyTravelRewardsDlg';
import { sightIds, TRAVEL_ID } from './sights';
import { extraReward, TravelSightLog } from './TravelSightLog';

export const TravelRewardType = { sight: 0, extra: 1 } as const;

/** What the run has brought of one item. */
export interface TravelRewardTotal {
  id: number;
  count: number;
  type: number;
}

/** The sight that the die leads to, awards, the face of the die, and what has been gained. */
export type RollResult = [
  sight: number,
  awards: pb.TrigramsSightAward[],
  steps: number,
  goods: pb.Goods | undefined,
];

const badges = [57, 58];
const mostLogs = 100;
/** Requests that change the run exclude each other. */
const kind = 'travel';

/** The player's run over the board of travels. The server rolls, rewards and decides; this is what it said last. */
export class CopyTravelManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  override reloadsAfter = privilegeEvents;

  /** A leg of a walk lasts 3600 / speed milliseconds for each pixel. */
  roleSpeed = 600;
  /** Travel id to sight. */
  readonly currentSightMap = new Map<number, number>();
  /** Newest first. */
  logs: TravelSightLog[] = [];
  collectAllReward: TravelRewardTotal[] = [];
  extraReward: TravelRewardTotal[] = [];
  /** An enemy is beaten: the summary is due if he was the last one. */
  showAllRewardPanel = false;
  /** The player has just chosen the travels; told to the server once. */
  isClickEnter = false;
  /** An enemy has stopped the walk, which goes on by itself. */
  isAutoDice = false;
  dataLoadCopy: pb.LoadTrigramsCopyAck | null = null;
  freshCount = 0;

  private range: [lowest: number, highest: number] | null = null;

  getOpenId = (): number => openTypeKey.experience;
  reqData = (): Promise<void> => this.reqTravelLoad(TRAVEL_ID);

  openCopyTravelPanel(): Promise<CopyTravelDlg> {
    return openBoard(CopyTravelDlg, [TRAVEL_ID]);
  }

  // ---------------------------------------------------------------- the board

  getCurrentSight(travelId: number): number {
    return this.currentSightMap.get(travelId) || this.getMinSight(travelId)!;
  }
  getMinSight(travelId: number): number | undefined {
    return this.getMinMaxSight(travelId)[0];
  }
  getMaxSight(travelId: number): number | undefined {
    return this.getMinMaxSight(travelId)[1];
  }
  getMinMaxSight(travelId: number): [lowest?: number, highest?: number] {
    if (travelId !== TRAVEL_ID) return [];
    if (!this.range) {
      const ids = sightIds();
      this.range = [ids[0]!, ids.at(-1)!];
    }
    return this.range;
  }
  getMaxSightId(): number {
    return this.getMaxSight(TRAVEL_ID)!;
  }

  /** Refreshes that the day still allows. */
  get remainCount(): number {
    return gameConf.maxFreshCount - (this.dataLoadCopy?.useFreshCount ?? 0);
  }
  haveRemainCount(): boolean {
    return this.dataLoadCopy !== null && this.remainCount > 0;
  }

  // ---------------------------------------------------------------- requests

  async reqTravelLoad(travelId: number): Promise<void> {
    const request = new pb.LoadTrigramsCopyReq({ isEnter: this.isClickEnter });
    this.isClickEnter = false;
    const answer = await netService.sendAndWait(request);
    this.dataLoadCopy = answer;
    this.isAutoDice = answer.targetSights > answer.currentSights;
    this.currentSightMap.set(travelId, answer.currentSights);
    this.logs = [];
    this.collectAllReward = [];
    this.extraReward = [];
    this.appendTravelLog(answer.logs, false, true);
    this.freshCount = answer.freshCount;
    eventBus.event(GameEvent.COPY_TRAVEL_LOAD_ACK);
    this.checkShowAllRewardPanel(answer.currentSights);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  /** Null when nothing was rolled. */
  async reqTravelGo(travelId: number): Promise<RollResult | null> {
    const answer = await claim(new pb.TrigramsGoReq(), { kind, repeats: true });
    if (!answer) return null;
    const { currentSights, steps, awards, logs, goodsChanges } = answer;
    this.addLogs(logs);
    this.currentSightMap.set(travelId, currentSights);
    return [currentSights, awards ? [awards] : [], steps, goodsChanges];
  }

  /** The caller loads the board again. */
  reqRefresh(): Promise<pb.TrigramsCopyFreshAck | null> {
    return claim(new pb.TrigramsCopyFreshReq(), { kind });
  }

  /** Pays the present enemy off. */
  async reqPassFight(): Promise<pb.TrigramsFightSkipAck | null> {
    const answer = await claim(new pb.TrigramsFightSkipReq(), { kind });
    if (!answer) return null;
    const { currentSights, targetSights, status, logs, goodsChanges } = answer;
    this.isAutoDice = targetSights > currentSights;
    const enemy = this.dataLoadCopy?.userStatus.get(currentSights);
    if (enemy) enemy.status = status;
    this.addLogs(logs);
    if (status) {
      this.showAllRewardPanel = true;
      void this.showSkipRewards(currentSights, goodsChanges);
    }
    return answer;
  }

  /** One after the other: first what this enemy had, then what the run has brought. */
  private async showSkipRewards(sight: number, goods: pb.Goods | undefined): Promise<void> {
    const { show } = gameGlobal.manager;
    const dialog = await show.popReceiveRewardsDlg(goods, { clickClose: true }).catch(() => null);
    await dialog?.wait();
    this.checkShowAllRewardPanel(sight);
    eventBus.event(GameEvent.COPY_TRAVEL_CLOSE_FIGHT_CONFIRM);
  }

  reqIntoFight(enemy: pb.TrigramsEnemyInfo): void {
    gameGlobal.manager.fight.tryEnterTrigramsBattle({ ...enemy, combat: Number(enemy.combat) });
  }

  // ---------------------------------------------------------------- what happened on the way

  appendTravelLog(
    records: readonly pb.TrigramsSightLog[] | null | undefined,
    raisesEvent = true,
    atEnd = false,
  ): void {
    if (!records) return;
    for (const record of records) {
      if (!record) continue;
      const log = new TravelSightLog(record);
      if (atEnd) this.logs.push(log);
      else this.logs.unshift(log);
      const isExtra = log.sightId === extraReward;
      const totals = isExtra ? this.extraReward : this.collectAllReward;
      for (const item of log.reward)
        addUp(totals, item, isExtra ? TravelRewardType.extra : TravelRewardType.sight);
    }
    this.logs.splice(mostLogs);
    if (raisesEvent) eventBus.event(GameEvent.COPY_TRAVEL_LOG_CHANGED);
  }

  /** The last one received happened last. */
  private addLogs(records: readonly pb.TrigramsSightLog[]): void {
    if (!records.length) return;
    this.dataLoadCopy?.logs.unshift(...records.toReversed());
    this.appendTravelLog(records);
  }

  /** On arrival at a sight with a reward. */
  checkAllRewardPanel(sight: number): void {
    if (sight !== this.getMaxSightId()) return;
    this.showAllRewardPanel = false;
    this.showSummary();
  }

  /** After a fight. */
  checkShowAllRewardPanel(sight: number): void {
    if (!this.showAllRewardPanel) return;
    this.showAllRewardPanel = false;
    if (sight === this.getMaxSightId()) this.showSummary();
  }

  private showSummary(): void {
    ui.popup(CopyTravelRewardsDlg, {
      params: [this.collectAllReward, this.extraReward],
    });
  }

  // ---------------------------------------------------------------- further refreshes

  /** Asks the player, and buys later. */
  onBuyCountHandler(): boolean {
    void this.buyTravelCount();
    return true;
  }

  async buyTravelCount(): Promise<void> {
    const { idx, count } = parseItemCount(gameConf.trigramsPurchase);
    const cost = colorSpan(`${count}${Data.getItem(idx)?.name ?? ''}`, '#16df53');
    if (!(await playerConfirms(`尊敬的会员，是否花费${cost}购买1次刷新？`))) return;
    if (!checkCostWithSubstitute(CurrencyId.INGOT, CurrencyId.INGOT, count)) return;
    const take = ({ buyCount }: pb.TrigramsBuyCountAck): void => {
      const { dataLoadCopy } = this;
      if (!dataLoadCopy) return;
      dataLoadCopy.buyCount = buyCount;
      this.freshCount = ++dataLoadCopy.freshCount;
    };
    const answer = await claim(new pb.TrigramsBuyCountReq(), { kind, take });
    if (!answer) return;
    eventBus.event(GameEvent.COPY_TRAVEL_COUNT_CHANGE);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }
}

function addUp(totals: TravelRewardTotal[], { index: id, count }: pb.Item, type: number): void {
  const known = totals.find((total) => total.id === id);
  if (known) known.count += Number(count);
  else totals.push({ id, count: Number(count), type });
}
