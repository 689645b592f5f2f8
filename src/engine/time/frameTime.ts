/** The loop's own time: it stands still between frames, and tests move it with `stepFrame`. */
export const frameTime = { deltaMs: 0, elapsedMs: 0, frame: 0 };

export function advanceFrame(deltaMs: number): void {
  frameTime.deltaMs = deltaMs;
  frameTime.elapsedMs += deltaMs;
  frameTime.frame++;
}
