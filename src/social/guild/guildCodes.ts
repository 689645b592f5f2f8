export const GuildPosition = { CHAIRMAN: 1, VICE_CHAIRMAN: 2, MEMBER: 7 } as const;

export const DonationType = { COINS: 1, INGOTS: 2 } as const;

/** What `reqGuildEdit` changes. */
export const GuildEditType = { NAME: 1, NOTICE: 2, SETTING: 5 } as const;

export const BuildingType = { HALL: 1, SKILLS: 2, SHOP: 3, TREASURY: 4 } as const;

/** What has happened to a member. */
export const GuildChange = { JOINED: 1, LEFT: 2, POSITION: 3, EXPELLED: 4 } as const;

/** Where the boxes of the treasury come from. */
export const GuildBoxType = { RECHARGE: 1, BOSS: 2 } as const;
