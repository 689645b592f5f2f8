import { pb } from '#pb';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';

interface Mail {
  id: number;
  title: string;
  text: string;
  goods: readonly Stack[];
  createdAt: number;
  isRead: boolean;
  redeemedAt: number;
}

const lifeSeconds = 30 * 86_400;
const state = { unread: 0, read: 1 } as const;

const mailboxOf = () => ({ lastId: 0, mails: [] as Mail[] });

/** The newest first; what has expired is gone. */
function mailsOf(player: Player): Mail[] {
  const mailbox = player.part(mailboxOf);
  mailbox.mails = mailbox.mails.filter(({ createdAt }) => player.clock.nowSeconds < createdAt + lifeSeconds);
  return mailbox.mails;
}

const waits = ({ goods, redeemedAt }: Mail): boolean => goods.length > 0 && redeemedAt === 0;

const toMessage = ({ id, title, text, goods, createdAt, isRead, redeemedAt }: Mail) =>
  new pb.MailNtf({
    id,
    status: isRead ? state.read : state.unread,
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
  const mails = mailsOf(player);
  const id = ++player.part(mailboxOf).lastId;
  const mail = { id, title, text, goods, createdAt: player.clock.nowSeconds, isRead: false, redeemedAt: 0 };
  mails.unshift(mail);
  player.push(toMessage(mail));
}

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
      if (!found || !waits(found)) throw new Refusal(1, '附件已领取');
      return new pb.MailRedeemAck({ goodsChanges: redeem(player, [found]) });
    },

    MailRedeemAllReq(_, player) {
      const waiting = mailsOf(player).filter(waits);
      if (waiting.length === 0) return new pb.MailRedeemAllAck();
      const goodsChanges = redeem(player, waiting);
      return new pb.MailRedeemAllAck({ goodsChanges, ids: waiting.map(({ id }) => id) });
    },

    MailDeleteReq({ id }, player) {
      remove(player, (it) => it.id === id);
      return new pb.MailDeleteAck();
    },

    /** Goods that wait are not thrown away with the rest. */
    MailDeleteAllReq(_, player) {
      remove(player, (it) => it.isRead && !waits(it));
      return new pb.MailDeleteAllAck();
    },
  },
};
