/*
 * Keeps the packs and which of them are bought, handles purchases and lets the partner speak in
 * battle of what is left. buildTabs turns the table into tabs and their packs; the server's answer
 * then fills bought, which the dialog, the cells and the hints read through giftHasBuy or
 * isAllBuyOver. getGiftList needs buildTabs to have run and gives an empty list before that. The
 * two hint triggers keep separate counts, gaps and rates, but a hint from one resets the rate of
 * the other.
 */
import { Data, gameConf, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { showInTurn } from '../../events/firstDays/showInTurn';
import { netService } from '../../net/netService';
import type { PartnerView } from '../../scene/actor/PartnerView';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_MINUTE } from '../../shell/time/units';

const isTab = 1;
const BASE_RATE = 0.005;
const attackHints = 2;
const hurtHints = 3;

/** Packs for the partner, who speaks of them in the first days. */
export class PartnerGiftManager extends BaseManager {
  isDataLoaded = false;
  aryTabData: Data.PartnerGift[] = [];
  private packsByTab = new Map<number, Data.PartnerGift[]>();
  private bought = new Set<number>();

  // How likely the partner speaks after an attack of his, and after a blow at the player. Until the client closes.
  private partnerRate = BASE_RATE;
  private attackPopCount = 0;
  private attackLastTime = 0;
  private readonly attackGap = 20 * MS_PER_MINUTE;
  private roleHurtRate = BASE_RATE;
  private hurtPopCount = 0;
  private hurtLastTime = 0;
  private readonly hurtGap = 30 * MS_PER_MINUTE;

  getOpenId(): number {
    return openTypeKey.partnerGift;
  }

  override onModuleOpen(moduleId: number): void {
    super.onModuleOpen(moduleId);
    if (moduleId === this.getOpenId()) showInTurn('PartnerGiftDlg', 'showMain');
  }

  // ---------------------------------------------------------------- the server

  async reqData(): Promise<void> {
    this.buildTabs();
    const { ids } = await netService.sendAndWait(new pb.PartnerGiftLoadReq());
    // The whole set is replaced, so the server's list also overrules ids that were added locally.
    this.bought = new Set(ids);
    this.isDataLoaded = true;
    eventBus.event(GameEvent.PARTNER_GIFT_DATA_LOAD);
  }

  async reqBuyGift(id: number): Promise<boolean> {
    const take = () => this.bought.add(id);
    // take has to mark the pack before checkAllBought looks, or the last purchase would leave the
    // home button standing.
    const answer = await claim(new pb.BuyPartnerGiftReq({ id }), { show: 'dialog', take });
    if (answer) this.checkAllBought();
    return answer !== null;
  }

  /** Packs may share a price row: the server knows which one it was. */
  async rechargeBuySucc(_rechargeId: number): Promise<void> {
    // A failed load is swallowed, so the two steps below run in any case, then with the old set.
    await this.getData().catch(() => {}); // the next load tells
    this.checkAllBought();
    eventBus.event(GameEvent.PARTNER_GIFT_DATA_UPDATE);
  }

  private checkAllBought(): void {
    if (this.isAllBuyOver()) eventBus.event(GameEvent.PARTNER_GIFT_HOME_BTN_REMOVE);
  }

  // ---------------------------------------------------------------- packs

  getTabData(): readonly Data.PartnerGift[] {
    this.buildTabs();
    return this.aryTabData;
  }

  getGiftList(tabId: number): readonly Data.PartnerGift[] {
    return this.packsByTab.get(tabId) ?? [];
  }

  giftHasBuy(id: number): boolean {
    return this.bought.has(id);
  }

  /**
   * Also true without tabs, as every holds for an empty list.
   */
  isAllBuyOver(): boolean {
    return this.aryTabData.every((tab) => !this.isLeftIn(tab));
  }

  /** Position of some tab that still has something to offer, -1 without one. */
  getRandomIndex(): number {
    const left = this.aryTabData.filter((tab) => this.isLeftIn(tab));
    // Drawn from the tabs left but given as a position among all: with only the second of two tabs
    // left the result is 1.
    return left.length ? this.aryTabData.indexOf(left[Math.floor(Math.random() * left.length)]!) : -1;
  }

  private isLeftIn({ id }: Data.PartnerGift): boolean {
    return this.getGiftList(id).some((pack) => !this.giftHasBuy(pack.id));
  }

  private buildTabs(): void {
    // An empty table leaves the list empty, so the next call tries again.
    if (this.aryTabData.length) return;
    const rows = rowsOf(Data.PartnerGifts, Data.getPartnerGift);
    this.aryTabData = rows.filter(({ type }) => type === isTab);
    this.packsByTab = new Map(
      this.aryTabData.map(({ id }) => [
        id,
        rows.filter(({ type, father }) => type !== isTab && father === id),
      ]),
    );
  }

  // ---------------------------------------------------------------- hints in battle

  /** Asked at each hit: what costs least is looked at first. */
  triggerPartnerSendAttack(): void {
    if (this.attackPopCount >= attackHints || !this.canHint()) return;
    const now = serverTime();
    // With attackLastTime at 0 the first hint has no gap to wait for.
    if (Math.random() < this.partnerRate && now - this.attackLastTime > this.attackGap) {
      this.attackLastTime = now;
      this.attackPopCount++;
      showBubble();
      this.roleHurtRate = BASE_RATE;
    }
    // Grows whether he spoke or not: the first attack is tried at 0.005, the twentieth at 0.1
    // unless a blow's hint has reset the rate meanwhile.
    this.partnerRate += BASE_RATE;
  }

  triggerRoleHurted(): void {
    if (this.hurtPopCount >= hurtHints || !this.canHint()) return;
    const now = serverTime();
    if (Math.random() >= this.roleHurtRate || now - this.hurtLastTime <= this.hurtGap) return;
    this.hurtLastTime = now;
    this.hurtPopCount++;
    showBubble();
    this.partnerRate = BASE_RATE;
  }

  /**
   * Day 7 still passes with a limit of 7, day 8 does not. The walk through the packs comes last,
   * as it is the longest test.
   */
  private canHint(): boolean {
    return (
      gameGlobal.manager.player.me.kaifuDay <= Number(gameConf.partnerGiftTalk) &&
      this.isOpen &&
      this.isDataLoaded &&
      ownPartner() !== undefined &&
      !this.isAllBuyOver()
    );
  }
}

const ownPartner = () => gameGlobal.curBattle?.actorTeam.mainActor?.partnerActor ?? undefined;

const showBubble = (): void =>
  (ownPartner()?.actorView as PartnerView | null | undefined)?.addPartnerGiftPop();
