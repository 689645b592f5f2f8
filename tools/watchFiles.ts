import { type FSWatcher, watch } from 'node:fs';
import { join } from 'node:path';
import { listFolder } from './listFolder';

/**
 * Tells of each file in a folder or below it that changes, until the answer is called. Node's own recursive watch
 * loses sight of files that are replaced, as git and many editors do: here each folder is watched by itself.
 */
export function watchFiles(folder: string, tell: (file: string) => void): () => void {
  const watchers = new Map<string, FSWatcher>();

  const look = (path: string, isNew: boolean): void => {
    watchers.get(path)?.close();
    watchers.delete(path);
    const names = listFolder(path);
    if (!names) {
      if (isNew) tell(path);
      return;
    }
    const watcher = watch(path, (event, name) => {
      const changed = join(path, name!);
      if (event === 'rename' || !watchers.has(changed)) look(changed, true);
    });
    watcher.on('error', () => {}); // the folder has gone
    watchers.set(path, watcher);
    for (const name of names) look(join(path, name), isNew);
  };

  look(folder, false);
  return () => {
    for (const watcher of watchers.values()) watcher.close();
  };
}
