/** Channels that the client treats in their own way. */
export const ChatType = {
  ALL: 0,
  COMMON: 1,
  GUILD: 2,
  CROSS: 3,
  SYSTEM: 4,
  TEAM: 12,
  NEARBY: 13,
  TAGGED: 14,
} as const;
