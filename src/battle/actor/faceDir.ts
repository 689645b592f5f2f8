/** Least |dx| / |dy| of a diagonal, and of a horizontal direction: cells are half as wide again as high. */
const FaceDirThresholds = { diagonal: 0.535, horizontal: 1.868 } as const;

/** Direction of a way in map pixels, 0 to 7 clockwise from up. */
export function faceDir(dx: number, dy: number): number {
  const ratio = Math.abs(dx) / Math.abs(dy);
  const turn = ratio > FaceDirThresholds.horizontal ? 2 : ratio > FaceDirThresholds.diagonal ? 1 : 0;
  const fromUp = dy > 0 ? 4 - turn : turn;
  return dx >= 0 ? fromUp : (8 - fromUp) % 8;
}
