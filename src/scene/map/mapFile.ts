/** "map.json" of a map's folder. What is absent or 0 takes its default. */
export interface MapFile {
  width?: number;
  height?: number;
  tileWidth?: number;
  tileHeight?: number;
  cellWidth?: number;
  cellHeight?: number;
  /** By cell key; absent cells are blocked. */
  roadFlags?: Record<string, number>;
  areas?: MapFileArea[];
  skyEffects?: number[];
  mapItems?: MapItem[];
}

interface MapFileArea extends CellRectangle {
  areaId: number;
  /** A number, or a text that begins with one and "@@". */
  flag: string | number;
  /** The area to which a leap area leads. */
  refId?: number;
}

/** In cells; the right and lower edges belong to it. */
interface CellRectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface MapArea extends CellRectangle {
  areaId: number;
  flag: { type: number; leapTarget?: MapArea };
}

/** A decoration. Positions are map pixels. */
export interface MapItem {
  /** "image" for a picture, all else are frame clips. */
  sourceType: string;
  source: string;
  x: number;
  y: number;
  scaleX?: number;
  scaleY?: number;
  rotation?: number;
  alpha?: number;
  blendMode?: string;
  pivotX?: number;
  pivotY?: number;
  tweens?: (MapItemTween | null)[];
}

export interface MapItemTween {
  props?: Record<string, unknown>;
  duration: number;
  delay?: number;
  time?: number;
}

/** Ambient effects that a map names. */
export const SkyEffect = { LIGHTNING: 1, CLOUDS: 2, BLINKING: 3, TRAIL: 4 } as const;

/** Of road flags. */
export const walkable = 1;
export const masked = 2;

const lastLeapType = 1;

/** The file itself stays as it is: the loader keeps it for the next visit. */
export function readAreas(areas: readonly MapFileArea[] = []): MapArea[] {
  const read = areas.map(
    ({ areaId, x, y, width, height, flag }): MapArea => ({
      areaId,
      x,
      y,
      width,
      height,
      flag: { type: Number.parseInt(String(flag), 10) },
    }),
  );
  areas.forEach(({ areaId, refId }, index) => {
    const { flag } = read[index]!;
    if (flag.type < 0 || flag.type > lastLeapType || refId === areaId) return;
    flag.leapTarget = read.find((area) => area.areaId === refId);
  });
  return read;
}

/** Row by row. Flags are also kept for one column and one row past the last, which callers may ask for. */
export function readRoadFlags(
  flags: Readonly<Record<string, number>>,
  columns: number,
  rows: number,
): Uint8Array {
  const grid = new Uint8Array((columns + 1) * (rows + 1));
  for (const key of Object.keys(flags)) {
    const x = Math.floor(Number(key) / 1000);
    const y = Number(key) % 1000;
    const flag = flags[key]!;
    if (x >= 0 && x <= columns && y <= rows && flag > 0) grid[y * (columns + 1) + x] = flag;
  }
  return grid;
}
