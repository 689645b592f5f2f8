/** How much of an actor is drawn. */
export const ActorShow = { WHOLE: 0, TITLE_ONLY: 1, NOTHING: 2 } as const;
