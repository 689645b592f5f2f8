/**
 * Gives the guild's four tabs fixed numbers, counting from 1.
 */
export const GuildTab = { INFO: 1, MENBERLIST: 2, FUNCTION: 3, TRAILBOSS: 4 } as const;
