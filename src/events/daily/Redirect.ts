/** What the button of a task does; its row says where. */
export const Redirect = { NPC: 1, LINK: 2, MESSAGE: 3 } as const;
