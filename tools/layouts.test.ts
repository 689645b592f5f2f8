/*
 * Checks that layouts end up in the right output file and that faulty ones are refused, both when
 * files are gathered and when a single view is put together. Each test gets a fresh temporary
 * folder, which is removed afterwards.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { box, button, list, view } from '../src/base/layout';
import { buildLayouts, readLayouts } from './layouts';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'layouts-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

it('writes the views of the login and those of the game into a file each', async () => {
  // Only the output goes to the temporary folder; the layouts come from the real sources, so both
  // named views must exist there.
  await buildLayouts(folder);
  const read = (file: string): object => JSON.parse(readFileSync(join(folder, file), 'utf8'));
  const [login, game] = [read('login_views.json'), read('game_views.json')];
  expect([Object.keys(login), Object.keys(game)]).toEqual([
    expect.arrayContaining(['LoginDlg']),
    expect.arrayContaining(['MsgBox']),
  ]);
});

it('refuses a view that is laid out twice', async () => {
  for (const file of ['a', 'b'])
    writeFileSync(join(folder, `${file}.layout.ts`), 'export default { BagDlg: {} };');
  // Files are read in sorted order, so a.layout.ts is always the one named first.
  await expect(readLayouts(folder)).rejects.toThrow('BagDlg is laid out in a.layout.ts and in b.layout.ts');
});

it.each([
  { fault: 'two components of one name', parts: [box({ var: 'a' }), box({}, [box({ var: 'a' })])] },
  { fault: 'an event of a component without a name', parts: [button({ on: 'click' })] },
  {
    fault: 'an event inside a plain cell',
    parts: [list({ cell: { width: 9, height: 9, parts: [button({ var: 'a', on: 'click' })] } })],
  },
])('refuses $fault', ({ parts }) => {
  // The parts are already built when the cases are listed, so the error has to come from putting
  // the view together.
  expect(() => view({}, parts)).toThrow();
});
