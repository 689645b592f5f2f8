import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

export const fundBadge = 160;

/** Funds are bought once and pay out step by step. */
export class FundManager extends BaseManager {
  /** Claimed rows by kind of fund; a fund is bought when it stands here. */
  private funds: Map<number, number[]> | null = null;
  /** Kinds of funds that are shown as news until their page is opened. */
  private readonly news = new Map<number, boolean>();

  constructor() {
    super();
    eventBus.on(GameEvent.USER_LEVEL_UP, this, this.updateBadge);
    eventBus.on(GameEvent.COMBAT_CHANGED, this, this.updateBadge);
  }

  getOpenId(): number {
    return openTypeKey.jijin;
  }

  async reqData(): Promise<void> {
    const isFirstLogin = gameGlobal.manager.player.me.todayLoginCnt <= 1;
    for (const { type } of this.rows) if (!this.news.has(type)) this.news.set(type, isFirstLogin);
    const { fundInfo } = await netService.sendAndWait(new pb.LoadFundReq());
    this.setFunds(fundInfo);
    eventBus.event(GameEvent.FUND_LOADED);
  }

  onFundInfoNtf({ fundInfo }: pb.FundInfoNtf): void {
    this.setFunds(fundInfo);
    eventBus.event(GameEvent.FUND_NTF);
  }

  /** The answer, or null when nothing has changed. */
  async reqFundAwards(type: number, fundId: number): Promise<pb.GetFundAwardsAck | null> {
    const answer = await claim(new pb.GetFundAwardsReq({ fundId }), { show: 'dialog' });
    if (!answer) return null;
    const claimed = this.funds?.get(type);
    if (claimed && !claimed.includes(fundId)) claimed.push(fundId);
    eventBus.event(GameEvent.FUND_CHANGE, type);
    this.updateBadge();
    if (this.checkFundFinish()) eventBus.event(GameEvent.FUND_LOADED); // the way here may close
    return answer;
  }

  getIsRecharge(type: number): boolean {
    return this.funds?.has(type) ?? false;
  }

  getHaveFundDataByType(type: number): readonly number[] {
    return this.funds?.get(type) ?? [];
  }

  getRows(type: number): Data.Fund[] {
    return this.rows.filter((row) => row.type === type);
  }

  onOpenUI(type: number): void {
    if (!this.news.get(type)) return;
    this.news.set(type, false);
    this.updateBadge();
  }

  // ---------------------------------------------------------------- red points

  checkBadge(type: number): boolean {
    // Nobody can look at a page that is still closed.
    if (!isMet(Data.getFundOpen(type)?.condition)) return false;
    if (!this.getIsRecharge(type))
      return gameGlobal.manager.player.me.todayLoginCnt === 1 && this.news.get(type) === true;
    const claimed = this.getHaveFundDataByType(type);
    return this.getRows(type).some(({ id, condition }) => !claimed.includes(id) && isMet(condition));
  }

  async checkBadgeAll(): Promise<boolean> {
    const last = this.rows.at(-1)?.type ?? 0;
    for (let type = 1; type <= last; type++) if (this.checkBadge(type)) return true;
    return false;
  }

  /** Nothing is left to buy or to claim; also before anything is known. */
  checkFundFinish(): boolean {
    return !this.funds || this.rows.every(({ id, type }) => this.funds!.get(type)?.includes(id));
  }

  private get rows(): Data.Fund[] {
    return Array.from({ length: Data.maxFunds }, (_, index) => Data.getFund(index + 1)).filter(
      (row) => !!row,
    );
  }

  private setFunds(fundInfo: ReadonlyMap<number, pb.IdList>): void {
    this.funds = new Map([...fundInfo].map(([type, { IdList }]) => [type, IdList]));
    this.updateBadge();
  }

  private updateBadge(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, [fundBadge]);
  }
}

function isMet(condition: Data.Condition | undefined): boolean {
  return !condition || gameGlobal.manager.condition.checkIsEnough([condition]);
}
