import { Data, gameConf, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { ServerOpenGiftTab } from '../../shell/constants/dialogTabs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { openInTurn } from '../firstDays/showInTurn';

const badges = [53, 54, 55];
const openingGiftsLink = 125;

/** Clothes that a player gets for free in a server's first days, once he meets their conditions. */
export class ServerOpenFashionManager extends BaseManager {
  override dateRefreshType = DateRefreshType.ZERO;
  /** Those that have been claimed. */
  ids: number[] = [];
  can_ids: number[] = [];
  /** Which of them could be claimed when somebody last looked. */
  private claimable = '';

  getOpenId = (): number => openTypeKey.freeFashion;

  reqData(): Promise<void> {
    return this.reqFashionLoad();
  }

  async reqFashionLoad(): Promise<void> {
    const request = new pb.FreeFashionLoadReq();
    const { ids, can_ids } = await netService.sendAndWait(request);
    this.ids = ids;
    this.can_ids = can_ids;
    eventBus.off(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
    eventBus.on(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  async reqGetReward(id: number): Promise<void> {
    await claim(new pb.FreeFashionGetReq({ id }), {
      show: 'dialog',
      badges,
      take: () => this.ids.push(id),
    });
  }

  override onModuleOpen(moduleId: number): void {
    super.onModuleOpen(moduleId);
    const isOwn = Number(moduleId) === this.getOpenId();
    if (!isOwn || !this.isOpen || !gameGlobal.manager.recharge.payEnabled) return;
    openInTurn(() => gameGlobal.manager.link.doLinkTo([openingGiftsLink, ServerOpenGiftTab.FASHION]));
  }

  // ---------------------------------------------------------------- questions

  checkIsGet(id: number): boolean {
    return this.ids.includes(id);
  }

  /** For each condition in turn whether it is met. */
  getConditionResult(id: number): boolean[] {
    const { condition } = gameGlobal.manager;
    return (Data.getFreeFashion(id)?.conditions ?? []).map((one) => condition.checkIsEnough([one]));
  }

  checkBadge(id: number): boolean {
    return !this.checkIsGet(id) && this.getConditionResult(id).every(Boolean);
  }

  override isTimeLimit(): boolean {
    const [first = 0, last = 0] = String(gameConf.freeFashion).split(',').map(Number);
    const { kaifuDay } = gameGlobal.manager.player.me;
    return this.isDone || kaifuDay < first || kaifuDay > last;
  }
  private get isDone(): boolean {
    return rowsOf(Data.FreeFashions, Data.getFreeFashion).every(({ id }) => this.checkIsGet(id));
  }

  /** Changes of one moment are told together, under the ids of the first: what counts is what has become of them. */
  private onConditionChanged(): void {
    if (this.isTimeLimit()) eventBus.off(GameEvent.CONDITION_CHANGED, this, this.onConditionChanged);
    const claimable = rowsOf(Data.FreeFashions, Data.getFreeFashion)
      .filter(({ id }) => this.checkBadge(id))
      .map(({ id }) => id)
      .join();
    if (claimable === this.claimable) return;
    this.claimable = claimable;
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }
}
