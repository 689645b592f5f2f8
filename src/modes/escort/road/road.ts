import { EscortMapMetrics } from '../../../shell/constants/escortMap';

/** Measures of the road as one sees it, in its own points. */
export const view = { width: 578, height: 697 } as const;
export const { mapWidth, mapHeight, escortWidth } = EscortMapMetrics;

const firstLaneY = 240;
const laneHeight = 118;
/** Free at both ends of each lane. */
const margins = [110, 90, 80, 70, 60, 50];

export const farthestLeft = view.width - mapWidth;

export const laneAt = (lane: number): { y: number; margin: number; endX: number } => {
  const margin = margins[lane] ?? 0;
  return { y: firstLaneY + lane * laneHeight, margin, endX: mapWidth - escortWidth / 2 - margin };
};

/** Where the road lies when one looks at something that stands there; its ends don't come into the window. */
export function mapXFor(targetX: number | undefined): number {
  if (targetX === undefined || targetX < escortWidth + 10) return 0;
  if (targetX > mapWidth - escortWidth / 2 - laneHeight) return farthestLeft;
  return view.width / 2 - targetX;
}

export const withinRoad = (mapX: number): number => Math.max(farthestLeft, Math.min(0, mapX));
