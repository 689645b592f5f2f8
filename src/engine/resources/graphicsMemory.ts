import { timers } from '../time/timers';

const checkIntervalMs = 1000;

/** Pictures on the graphics card; the stage fills in what only its renderer knows. */
export const graphicsMemory = {
  /** Bytes in use. */
  measure: (): number => 0,
  /** Frees what has not been drawn lately; it comes back when it is drawn again. */
  releaseUnused: (): void => {},

  /** Calls `exceeded` whenever the pictures have grown and take more than the limit. */
  watch(limitBytes: number, exceeded: () => void): void {
    let before = 0;
    timers.loop(checkIntervalMs, graphicsMemory, () => {
      const bytes = graphicsMemory.measure();
      const grown = bytes > before;
      before = bytes;
      if (grown && bytes > limitBytes) exceeded();
    });
  },
};
