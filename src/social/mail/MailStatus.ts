/**
 * Values of a mail's `status`; whether its goods are taken is told by `redeemedAt`.
 */
export const MailStatus = { unread: 0, read: 1, redeemed: 2 } as const;
