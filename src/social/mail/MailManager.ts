/*
 * Holds the player's mails and carries out reading, redeeming and deleting. Mails arrive singly as
 * notices or all at once by a load, and the item rows they need are learned before anyone hears of
 * them. Redeeming and deleting change the list only after the server has agreed, whereas reading
 * is marked at once. Views learn of changes through `MAIL_ADD` and `MAIL_CHANGED` and then read
 * `mailarr` again.
 */
import { Data } from '#data';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { ItemType } from '../../shell/constants/itemKinds';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, queueMessage } from '../../shell/messages';
import { platformConfig } from '../../shell/platform/platformConfig';
import { serverSeconds } from '../../shell/time/serverTime';
import { MailStatus } from './MailStatus';

/**
 * Mail type that `filterVipServiceMail` takes out.
 */
const customerService = 298;
/** What takes goods out of the mail waits for each other. */
const kind = 'mail';

/**
 * A mail without items never waits, even though its `redeemedAt` may be 0.
 */
export const waitsForRedeeming = ({ items, redeemedAt }: pb.MailNtf): boolean =>
  items.length > 0 && redeemedAt === 0;
const isUnread = ({ status }: pb.MailNtf): boolean => status === MailStatus.unread;

/** What the server has written to the player, the newest first. */
export class MailManager {
  /**
   * Adding and removing put a new array here, while reading and redeeming alter the mails in
   * place; a view has to refresh on the events in both cases.
   */
  mailarr: pb.MailNtf[] = [];
  /** Something has come since the home screen asked last. */
  isShow = false;
  /**
   * Set once redeeming all has brought something, and cleared by the next mail that arrives.
   */
  isReceive = false;

  constructor() {
    // Mails may have come during the outage, and answers may have gone with it.
    eventBus.on(GameEvent.NET_RECONNECTED, this, () => this.reqMailLoad().catch(() => {}));
  }

  updateMailNtf(mail: pb.MailNtf): void {
    this.isReceive = false;
    this.isShow = true;
    // Comes before the event, because listeners may draw the items right away.
    this.learnRows(mail);
    // A mail sent again replaces its former self and moves to the front: 2 arriving at [3, 2, 1]
    // gives [2, 3, 1].
    this.mailarr = [mail, ...this.mailarr.filter(({ id }) => id !== mail.id)];
    eventBus.event(GameEvent.MAIL_ADD);
  }

  async reqMailLoad(): Promise<void> {
    const { mails } = await netService.sendAndWait(new pb.MailLoadReq());
    for (const mail of mails) this.learnRows(mail);
    const ids = new Set<number>();
    // `add` returns the set, which is truthy, so the first mail of each id stays: ids 5, 4, 5
    // become 5, 4.
    this.mailarr = mails.filter(({ id }) => !ids.has(id) && ids.add(id));
    eventBus.event(GameEvent.MAIL_CHANGED);
  }

  /** The server may have items that came after this client. */
  private learnRows({ items }: pb.MailNtf): void {
    gameGlobal.manager.bag.setItemTableByItemChange(items);
  }

  reqMailReadRpt(id: number): void {
    netService.send(new pb.MailReadRpt({ id }));
  }

  /**
   * Does not wait for an answer. `redeemedAt` stays untouched, so goods can still be taken from a
   * mail that has been read.
   */
  mailRead(id: number): void {
    this.reqMailReadRpt(id);
    const mail = this.find(id);
    if (mail) mail.status = MailStatus.read;
    eventBus.event(GameEvent.MAIL_CHANGED);
  }

  async reqMailRedeem(id: number): Promise<void> {
    // With a full bag nothing is sent.
    if (gameGlobal.manager.bag.isFull(true)) return;
    // Looks the mail up by id when it runs, since a load may have replaced the array and its mails
    // in the meantime.
    const take = (): void => {
      const mail = this.find(id);
      if (mail) mail.redeemedAt = serverSeconds();
    };
    if (await claim(new pb.MailRedeemReq({ id }), { kind, take, show: 'dialog' }))
      eventBus.event(GameEvent.MAIL_CHANGED);
    else await this.reqMailLoad().catch(() => {}); // it may have expired while the list was open
  }

  async reqMailRedeemAll(): Promise<void> {
    if (gameGlobal.manager.bag.isFull(true)) return;
    const answer = await claim(new pb.MailRedeemAllReq(), { kind, show: 'dialog' });
    if (!answer) return;
    // Judged by the goods, not by the ids, which are looked at separately below.
    if (!answer.goodsChanges) queueMessage('无可领取邮件');
    if (answer.ids.length === 0) {
      // The server redeemed nothing although a mail here still seems to wait, so this list is out
      // of date.
      if (this.checkIsHasGoods()) await this.reqMailLoad().catch(() => {}); // they have expired meanwhile
      return;
    }
    this.isReceive = true;
    for (const mail of this.mailarr) {
      // Only what the answer names is marked; other mails keep waiting.
      if (answer.ids.includes(mail.id))
        Object.assign(mail, { redeemedAt: serverSeconds(), status: MailStatus.redeemed });
    }
    eventBus.event(GameEvent.MAIL_CHANGED);
  }

  /** False when it is still there. */
  async reqMailDelete(id: number): Promise<boolean> {
    // Without an answer the mail stays in the list, and the caller learns so from false.
    if (!(await claim(new pb.MailDeleteReq({ id }), { kind }))) return false;
    this.mailarr = this.mailarr.filter((mail) => mail.id !== id);
    eventBus.event(GameEvent.MAIL_CHANGED);
    return true;
  }

  async reqMailDeleteAll(): Promise<void> {
    // The request names no mails, so the filter below works out what has gone.
    if (!(await claim(new pb.MailDeleteAllReq(), { kind }))) return;
    const before = this.mailarr.length;
    // Keeps mails with goods not yet taken and mails without items not yet read. A read mail whose
    // goods still wait therefore stays, and an unread one that has been redeemed goes.
    this.mailarr = this.mailarr.filter((mail) =>
      mail.items.length ? waitsForRedeeming(mail) : isUnread(mail),
    );
    const hasDeleted = this.mailarr.length < before;
    const [text, style] = hasDeleted ? ['删除成功', MsgStyle.tips] : ['无可删除邮件', MsgStyle.errorTips];
    queueMessage(text, null, style);
    eventBus.event(GameEvent.MAIL_CHANGED);
  }

  /**
   * Asking has an effect: it clears `isShow`, whatever the answer is.
   */
  isMailShow(): boolean {
    this.isShow = false;
    return this.mailarr.some((mail) => isUnread(mail) || waitsForRedeeming(mail));
  }
  checkMailRedBadge(): boolean {
    return this.mailarr.some(({ redeemedAt }) => redeemedAt === 0);
  }

  /**
   * Works on the list as it stands and announces nothing.
   */
  filterVipServiceMail(): void {
    if (platformConfig.banVipMail) this.mailarr = this.mailarr.filter(({ type }) => type !== customerService);
  }

  checkIsHasGoods(): boolean {
    return this.mailarr.some(waitsForRedeeming);
  }
  /**
   * An empty list counts as true; unread mails that have items do not count.
   */
  checkNotRead(): boolean {
    return this.mailarr.length === 0 || this.mailarr.some((mail) => isUnread(mail) && !mail.items.length);
  }
  setMailStatus(): void {
    for (const mail of this.mailarr) if (isUnread(mail)) mail.status = MailStatus.read;
    eventBus.event(GameEvent.MAIL_CHANGED);
  }

  /**
   * An unknown mail, or an item without a row in the table, gives false instead of failing.
   */
  checkIsEquip(id: number): boolean {
    return (
      this.find(id)?.items.some(({ index }) => Data.getItem(index)?.type === ItemType.equipment) ?? false
    );
  }
  checkIsEquips(): boolean {
    return this.mailarr.some(({ id }) => this.checkIsEquip(id));
  }

  find(id: number): pb.MailNtf | undefined {
    return this.mailarr.find((mail) => mail.id === id);
  }
}
