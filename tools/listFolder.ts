import { readdirSync } from 'node:fs';

/** Nothing for what is no folder. */
export function listFolder(path: string): string[] | undefined {
  try {
    return readdirSync(path).sort();
  } catch {
    return undefined;
  }
}
