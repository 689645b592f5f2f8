/** The title that every role cultivates. */
export const systemTitleId = 4001;
/** Kinds of titles; every other number is an ordinary one. */
export const titleKind = { system: 4, rare: 5, hidden: 6 } as const;
/** Under which the power of all titles is counted. */
export const titleModule = 106;
