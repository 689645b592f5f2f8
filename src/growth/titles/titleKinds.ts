/** The title that every role cultivates. */
export const systemTitleId = 4001;
/** Kinds of titles; a number that isn't here is an ordinary one, too. */
export const titleKind = { ordinary: 1, system: 4, rare: 5, hidden: 6 } as const;
/** Under which the power of all titles is counted. */
export const titleModule = 106;
