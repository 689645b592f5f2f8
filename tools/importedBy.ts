import { existsSync, readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';

const aliases = (JSON.parse(readFileSync('package.json', 'utf8')) as { imports: Record<string, string> })
  .imports;
/** Types are gone when the file runs. */
const importPattern = /^(?:import|export) (?!type )[^;]*?from '([.#][^']+)'/gm;

/** The sources that these load, directly or by way of others, and themselves; absolute paths. */
export function importedBy(...entries: string[]): ReadonlySet<string> {
  const found = new Set<string>();
  for (const entry of entries) collect(resolve(entry), found, aliases);
  return found;
}

/** Those of them that become part of the entry's own script: what has an alias comes with another. */
export function bundledWith(entry: string): ReadonlySet<string> {
  const found = new Set<string>();
  collect(resolve(entry), found, {});
  return found;
}

function collect(file: string, found: Set<string>, names: Record<string, string>): void {
  if (found.has(file)) return;
  found.add(file);
  for (const [, name] of readFileSync(file, 'utf8').matchAll(importPattern)) {
    const path = names[name!] ?? join(dirname(file), name!);
    const source = [path, `${path}.ts`, join(path, 'index.ts')].find(
      (each) => /\.ts$/.test(each) && existsSync(each),
    );
    if (source) collect(resolve(source), found, names);
  }
}
