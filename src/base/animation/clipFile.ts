import { type DisplayNode, loader } from '#engine';

interface ClipFile {
  mc?: Record<string, { frameRate?: number; scale?: number | string }>;
  res?: Record<string, { w: number; h: number }>;
}

/** What the loaded file of a clip tells besides its frames; only its first animation counts. */
export function readClipFile(path: string) {
  const { mc = {}, res = {} } = loader.get<ClipFile>(path) ?? {};
  const { frameRate, scale } = Object.values(mc)[0] ?? {};
  return { frameRate, scale: Number(scale ?? 1) || 1, frameSizes: Object.values(res) };
}

/** A mirrored clip stays mirrored. */
export function scaleClip(clip: DisplayNode, scale: number): void {
  clip.scaleX = clip.scaleX < 0 ? -scale : scale;
  clip.scaleY = clip.scaleY < 0 ? -scale : scale;
}
