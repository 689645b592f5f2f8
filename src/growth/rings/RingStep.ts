/** What a request asks of a ring. */
export const RingStep = { WAKE: 0, LEVEL: 1, STAGE: 2 } as const;
export type RingStep = (typeof RingStep)[keyof typeof RingStep];
