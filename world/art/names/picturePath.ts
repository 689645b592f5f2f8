import type { Drawing } from '../paint/index';

/** The parts of a path such as "common/btn_anniu3$down.png". */
export interface PicturePath {
  path: string;
  /** "common.d/title" */
  folder: string;
  /** "btn_anniu3" */
  name: string;
  /** Twin that shows a state: "down", "select", "lock", or "bar" for the filling of a bar. */
  state?: string;
}

export function parsePath(path: string): PicturePath {
  const slash = path.lastIndexOf('/');
  const file = path.slice(slash + 1).replace(/\.\w+$/, '');
  const [name = '', state] = file.split('$');
  return { path, folder: path.slice(0, Math.max(0, slash)), name: name.replace(/\.[de]$/, ''), state };
}

/** Names a picture's drawing, or leaves it to the next rule. */
export type PictureRule = (path: PicturePath) => Drawing | undefined;
