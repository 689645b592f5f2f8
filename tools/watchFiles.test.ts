/*
 * Changes files in a real temporary folder and waits after each step until watchFiles has told of
 * it. One set gathers what is heard and is emptied once the awaited name is in it.
 */
import { appendFileSync, mkdirSync, mkdtempSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { expect, it } from 'vitest';
import { watchFiles } from './watchFiles';

it('hears each change of a file, however it is saved, also in folders that have come or come back', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'watched-'));
  const inFolder = (name: string): string => join(folder, name);
  mkdirSync(inFolder('old'));
  writeFileSync(inFolder('old/a.ts'), '1');
  const heard = new Set<string>();
  const stop = watchFiles(folder, (file) => heard.add(relative(folder, file)));
  const expectToHear = async (file: string): Promise<void> => {
    await expect.poll(() => heard.has(join(file))).toBe(true);
    heard.clear();
  };
  // The draft lies in the watched folder too and may be heard, so expectToHear asks for one name
  // and not for an exact list.
  const replace = (file: string): void => {
    writeFileSync(inFolder('draft'), '2');
    renameSync(inFolder('draft'), inFolder(file));
  };
  expect([...heard]).toEqual([]);
  // The second replacement shows that the watch has outlived the first; the last save writes into
  // the file in place.
  for (const save of [replace, replace, (file: string) => appendFileSync(inFolder(file), '3')]) {
    save('old/a.ts');
    await expectToHear('old/a.ts');
  }
  // The second round makes the same paths again after their removal.
  for (let times = 0; times < 2; times++) {
    mkdirSync(inFolder('new/deep'), { recursive: true });
    writeFileSync(inFolder('new/deep/b.ts'), '1');
    await expectToHear('new/deep/b.ts');
    replace('new/deep/b.ts');
    await expectToHear('new/deep/b.ts');
    rmSync(inFolder('new'), { recursive: true });
  }
  stop();
  rmSync(folder, { recursive: true });
});
