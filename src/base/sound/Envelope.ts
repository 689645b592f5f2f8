/** How a sound steps back for others and returns. */
export interface Envelope {
  /** Seconds. */
  attackTime: number;
  /** What is left of the volume. */
  ratio: number;
  /** Seconds. */
  releaseTime: number;
}

export const DEFAULT_SUPPRESS_ENVELOPE: Envelope = { attackTime: 2, ratio: 0.2, releaseTime: 2 };
