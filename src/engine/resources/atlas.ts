import type { Texture } from './Texture';

interface Region {
  x: number;
  y: number;
  w: number;
  h: number;
  /** Page; the first when absent. */
  index?: number;
}
interface ClipFrame {
  res?: string;
  x?: number;
  y?: number;
  /** Times the frame is shown. */
  duration?: number;
}

/** A sheet of pictures (`frames`) or of clips (`mc`, `res`); only the content tells which. */
export interface AtlasFile {
  frames?: Record<string, Region>;
  mc?: Record<string, { frames: ClipFrame[] }>;
  res?: Record<string, Region>;
  /** Page files beside this one; otherwise the one picture of the same name. */
  files?: string[];
}

export interface AtlasFrames {
  /** In playing order; null is an empty frame. */
  list: (Texture | null)[];
  /** By the names under which pictures find them. */
  named: Map<string, Texture>;
}

export function isAtlasFile(file: unknown): file is AtlasFile {
  const { frames, mc } = (file ?? {}) as AtlasFile;
  return [frames, mc].some((part) => typeof part === 'object' && part !== null);
}

export function pagePaths(path: string, { files }: AtlasFile): string[] {
  if (!files?.length) return [`${withoutExtension(path)}.png`];
  const folder = path.slice(0, path.lastIndexOf('/') + 1);
  return files.map((file) => folder + file);
}

/** "sheets/common.st" holds the pictures "common/….png". */
export function sheetName(path: string): string {
  return withoutExtension(path.slice(path.lastIndexOf('/') + 1));
}

export function cutAtlas(path: string, file: AtlasFile, pages: readonly Texture[]): AtlasFrames {
  return file.mc ? cutClip(path, file, pages) : cutSheet(path, file, pages);
}

function cutSheet(path: string, { frames = {} }: AtlasFile, pages: readonly Texture[]): AtlasFrames {
  const named = new Map<string, Texture>();
  for (const [name, region] of Object.entries(frames)) {
    const key = `${sheetName(path)}/${name}.png`;
    named.set(key, cutRegion(pages, region, key));
  }
  return { list: [...named.values()], named };
}

/** Only the first clip plays. Frames are numbered over all entries, a long frame has several. */
function cutClip(path: string, { mc = {}, res = {} }: AtlasFile, pages: readonly Texture[]): AtlasFrames {
  const list: (Texture | null)[] = [];
  const named = new Map<string, Texture>();
  const regions = new Map(Object.entries(res));
  for (const { res: name, x = 0, y = 0, duration = 1 } of Object.values(mc)[0]?.frames ?? []) {
    const region = name === undefined ? undefined : regions.get(name);
    for (let repeat = 0; repeat < duration; repeat++) {
      const key = `${path}#${name}$$${list.length}`;
      const texture = region ? cutRegion(pages, region, key, x, y) : null;
      if (texture) named.set(key, texture);
      list.push(texture);
    }
  }
  return { list, named };
}

function cutRegion(
  pages: readonly Texture[],
  { x, y, w, h, index = 0 }: Region,
  url: string,
  offsetX = 0,
  offsetY = 0,
): Texture {
  const page = pages[index];
  if (!page) throw new Error(`${url} lies on page ${index} of ${pages.length}`);
  return page.cut(x, y, w, h, url, offsetX, offsetY);
}

function withoutExtension(path: string): string {
  const dot = path.lastIndexOf('.');
  return dot > path.lastIndexOf('/') ? path.slice(0, dot) : path;
}
