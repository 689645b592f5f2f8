/*
 * Carries out docs/feature.md as a reader would: code blocks become files in a temporary copy of
 * the project, table rows become entries in its lists, and formatter, generator, compiler and one
 * test must then succeed. Each command yields its complaint as text, so an empty string means
 * success.
 */
import { spawnSync } from 'node:child_process';
import {
  appendFileSync,
  cpSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { beforeEach, expect, it } from 'vitest';

const guide = readFileSync('docs/feature.md', 'utf8');
const settings = ['.gitignore', 'package.json', 'tsconfig.json', 'biome.json', 'vitest.config.ts'];
const copied = ['src', 'proto', 'world', 'tools', ...settings];

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'feature-'));
  for (const name of copied) cpSync(name, join(folder, name), { recursive: true });
  // Linked, not copied; a junction needs an absolute target, hence the working directory.
  symlinkSync(join(process.cwd(), 'node_modules'), join(folder, 'node_modules'), 'junction');
  // Vitest calls the returned function after the test. It removes the link, not the packages
  // behind it.
  return () => rmSync(folder, { recursive: true });
});

/** What it complains about. */
const run = (...words: string[]): string => {
  // On Windows npx is a script that only a shell can start.
  const { status, stdout, stderr, error } = spawnSync('npx', words, {
    cwd: folder,
    encoding: 'utf8',
    shell: process.platform === 'win32',
  });
  return status === 0 ? '' : `${words[0]} fails: ${error ?? stdout + stderr}`;
};

/** Imports go to the top of a list's file, entries to the beginning of the list. */
function addToList(file: string, lines: readonly string[]): void {
  const path = join(folder, file);
  const [imports, entries] = [true, false].map((isImport) =>
    lines.filter((line) => line.startsWith('import') === isImport).join('\n'),
  );
  // Only the first list that opens is filled. A function as replacement keeps a $ in the entries
  // literal.
  const text = readFileSync(path, 'utf8').replace(
    /^export const .*[[{]$/m,
    (start) => `${start}\n${entries}`,
  );
  writeFileSync(path, `${imports}\n${text}`);
}

it('builds a feature that compiles, is formatted and passes its test', () => {
  const files = [...guide.matchAll(/^```\w+\n\/\/ ([^\s,]+)[^\n]*\n(.*?)^```/gms)];
  for (const [, file, code] of files) {
    mkdirSync(dirname(join(folder, file!)), { recursive: true });
    // Appending lets several blocks build up one file, or extend a copied one.
    appendFileSync(join(folder, file!), code!);
  }
  const newFiles = files.map(([, file]) => file!).filter((file) => file.endsWith('.ts'));
  expect(newFiles).toHaveLength(9);
  expect(run('biome', 'check', ...newFiles)).toBe('');
  // A cell `a`<br>`b` gives the lines a and b, as slice takes off the backticks.
  for (const [, file, lines] of guide.matchAll(/^\| `(\S+)` \| (.*) \|$/gm))
    addToList(
      file!,
      lines!.split('<br>').map((line) => line.slice(1, -1)),
    );
  expect(run('tsx', 'tools/generate.ts')).toBe('');
  expect(run('tsc', '--incremental', 'false')).toBe('');
  expect(run('vitest', 'run', '--project', 'node', 'world/server/shop/tea.test.ts')).toBe('');
});
