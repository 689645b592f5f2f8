/*
 * Lays the frames of a clip out on one picture and describes where each frame went. A path is
 * offered to the clip sources in turn; clipPage keeps the resulting description, clipFile turns it
 * into frame data, and paintClip paints the picture itself. Description and picture agree because
 * both run the same packing over the same frames.
 */
import { type Context, scoped } from '../../paint/basics/surface';
import { paintPortraitPart } from '../portrait/paintPart';
import type { Bounds, Clip } from './Clip';
import { effectClip } from './effectClips';
import { figureClip } from './figureClips';
import { riderClip } from './riderClip';
import { wheelClip } from './wheelClip';

interface Place extends Bounds {
  left: number;
  top: number;
}
interface Page {
  width: number;
  height: number;
  places: Place[];
}

export interface ClipPage {
  width: number;
  height: number;
  framesPerSecond: number;
  frames: readonly Place[];
}

const widest = 1024;
const gap = 2;
/**
 * Null is stored too, so a path without a clip is looked up only once; undefined means not asked
 * yet.
 */
const pages = new Map<string, ClipPage | null>();

/** The clip at a path without extension, such as "fight.d/npc/4001/3_stand"; null when no figure or effect is there. */
export function clipPage(path: string): ClipPage | null {
  let page = pages.get(path);
  if (page === undefined) pages.set(path, (page = describe(path)));
  return page;
}

interface ClipOptions {
  path: string;
  /** Of a large figure, which is cut into parts. */
  part?: string;
}

export function paintClip(
  context: Context,
  _width: number,
  _height: number,
  { path, part }: ClipOptions,
): void {
  if (part !== undefined) {
    paintPortraitPart(context, path, part);
    return;
  }
  // Needs a path for which clipPage gives a page; with null this would throw.
  const clip = clipAt(path)!;
  pack(clip.frames).places.forEach(({ left, top, x, y, width, height }, frame) => {
    scoped(context, () => {
      context.beginPath();
      context.rect(left, top, width, height);
      context.clip();
      // Moves the frame's corner to its place: x of -72 and left of 146 shift by 218, and -72 +
      // 218 = 146. The clip region keeps paint out of neighbouring frames.
      context.translate(left - x, top - y);
      clip.paint(context, frame);
    });
  });
}

const clipAt = (path: string): Clip | null =>
  figureClip(path) ?? wheelClip(path) ?? riderClip(path) ?? effectClip(path);

function describe(path: string): ClipPage | null {
  const clip = clipAt(path);
  if (!clip) return null;
  const { width, height, places } = pack(clip.frames);
  return { width, height, framesPerSecond: clip.framesPerSecond, frames: places };
}

/** The frame data that the client loads. */
export function clipFile({ framesPerSecond, frames }: ClipPage): object {
  return {
    mc: {
      clip: {
        frameRate: framesPerSecond,
        frames: frames.map(({ x, y }, index) => ({ res: String(index), x, y, duration: 1 })),
      },
    },
    res: Object.fromEntries(
      frames.map(({ left, top, width, height }, index) => [index, { x: left, y: top, w: width, h: height }]),
    ),
  };
}

/**
 * Fills rows from left to right. Ten frames 144 wide and high take 146 each, so seven fit in a row
 * and the eighth would end at 1166, beyond 1024. The page becomes 1022 wide and 290 high.
 */
function pack(frames: readonly Bounds[]): Page {
  const places: Place[] = [];
  let [left, top, shelf, width] = [0, 0, 0, 0];
  for (const frame of frames) {
    if (left + frame.width > widest) [left, top, shelf] = [0, top + shelf + gap, 0];
    places.push({ ...frame, left, top });
    left += frame.width + gap;
    width = Math.max(width, left);
    shelf = Math.max(shelf, frame.height);
  }
  return { width, height: top + shelf, places };
}
