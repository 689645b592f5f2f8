/*
 * Keeps a mailbox for each player and answers requests to read, redeem and delete what is in it.
 * Other code puts mail in through sendMail, which stores it and pushes it to the client. Access
 * goes through mailsOf, which first clears out what has expired, so no timer is needed. Goods stay
 * in the mail until they are redeemed, and redeemedAt keeps them from being given twice.
 */
import { pb } from '#pb';
import { MailStatus } from '../../../src/social/mail/MailStatus';
import { item } from '../../tables/itemIds';
import { daySeconds } from '../clock';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';

interface Mail {
  id: number;
  title: string;
  text: string;
  /**
   * Empty for a plain letter, which then has nothing to redeem.
   */
  goods: readonly Stack[];
  createdAt: number;
  isRead: boolean;
  /**
   * Stays 0 until the goods have been taken.
   */
  redeemedAt: number;
}

const lifeSeconds = 30 * daySeconds;
/**
 * The last id is kept apart from the mails, so that deleting one never frees its number for
 * another.
 */
const mailboxOf = () => ({ lastId: 0, mails: [] as Mail[] });

/** The newest first; what has expired is gone. */
export function mailsOf(player: Player): Mail[] {
  const mailbox = player.part(mailboxOf);
  // A mail exactly 30 days old is already gone.
  mailbox.mails = mailbox.mails.filter(({ createdAt }) => player.clock.nowSeconds < createdAt + lifeSeconds);
  return mailbox.mails;
}

const waits = ({ goods, redeemedAt }: Mail): boolean => goods.length > 0 && redeemedAt === 0;

const toMessage = ({ id, title, text, goods, createdAt, isRead, redeemedAt }: Mail) =>
  new pb.MailNtf({
    id,
    status: isRead ? MailStatus.read : MailStatus.unread,
    sender: '系统',
    title,
    Content: text,
    items: goods.map(([index, count]) => ({ index, count })),
    createdAt,
    expireAt: createdAt + lifeSeconds,
    redeemedAt,
  });

/** Reaches the player now or when he comes back. */
export function sendMail(player: Player, title: string, text: string, goods: readonly Stack[] = []): void {
  // This is the mailbox's own array and not a copy, so the unshift below is what stores the mail,
  // at the front as the newest.
  const mails = mailsOf(player);
  const id = ++player.part(mailboxOf).lastId;
  const mail = { id, title, text, goods, createdAt: player.clock.nowSeconds, isRead: false, redeemedAt: 0 };
  mails.unshift(mail);
  player.push(toMessage(mail));
}

/** What an event still owes the player when it ends. */
export function sendForgotten(player: Player, event: string, goods: readonly Stack[]): void {
  if (goods.length > 0) sendMail(player, event, '活动已结束，未领取的奖励现为您补发。', goods);
}

/**
 * Callers must pass only mails whose goods still wait, as nothing is checked here. The goods are
 * given before the mails are marked, and redeeming counts as reading.
 */
function redeem(player: Player, mails: readonly Mail[]): pb.Goods {
  const goods = player.give(...mails.flatMap((mail) => mail.goods));
  for (const mail of mails) Object.assign(mail, { isRead: true, redeemedAt: player.clock.nowSeconds });
  return goods;
}

function remove(player: Player, isDone: (mail: Mail) => boolean): void {
  player.part(mailboxOf).mails = mailsOf(player).filter((mail) => !isDone(mail));
}

export const mail: Feature = {
  answers: {
    MailLoadReq: (_, player) => new pb.MailLoadAck({ mails: mailsOf(player).map(toMessage) }),

    MailReadRpt({ id }, player) {
      const found = mailsOf(player).find((it) => it.id === id);
      if (found) found.isRead = true;
    },

    MailRedeemReq({ id }, player) {
      const found = mailsOf(player).find((it) => it.id === id);
      if (!found) throw new Refusal(1, '邮件已过期');
      // A letter without goods is refused in the same way as one already redeemed.
      if (!waits(found)) throw new Refusal(1, '附件已领取');
      return new pb.MailRedeemAck({ goodsChanges: redeem(player, [found]) });
    },

    MailRedeemAllReq(_, player) {
      const waiting = mailsOf(player).filter(waits);
      // Nothing to collect is answered with an empty message, not with a refusal.
      if (waiting.length === 0) return new pb.MailRedeemAllAck();
      const goodsChanges = redeem(player, waiting);
      return new pb.MailRedeemAllAck({ goodsChanges, ids: waiting.map(({ id }) => id) });
    },

    MailDeleteReq({ id }, player) {
      // Unlike deleting all, this removes the chosen mail even if it is unread or still holds
      // goods.
      remove(player, (it) => it.id === id);
      return new pb.MailDeleteAck();
    },

    /** Goods that wait are not thrown away with the rest. */
    MailDeleteAllReq(_, player) {
      remove(player, (it) => it.isRead && !waits(it));
      return new pb.MailDeleteAllAck();
    },
  },

  /** One of each kind: with goods, read and empty, about to run out. */
  master(player) {
    sendMail(player, '维护补偿', '各位侠士，因临时维护，特奉上薄礼一份，祝您游历愉快！', [
      [item.gold, 100_000],
      [item.smallHealthPotion, 20],
      [item.refineStone, 10],
    ]);
    sendMail(player, '云岚洲来信', '一别经年，甚是想念。若得空闲，不妨回栖霞城一叙。');
    sendMail(player, '竞技排名奖励', '您昨日的排名奖励已送达，请及时领取。', [[item.boundIngot, 50]]);
    // The newest come first, so these are the ranking reward and the letter sent before it.
    const [newest, letter] = mailsOf(player);
    // Moves the creation back to 30 days less 36,000 seconds ago, which leaves ten hours until it
    // expires.
    newest!.createdAt -= lifeSeconds - 36_000;
    letter!.isRead = true;
  },
};
