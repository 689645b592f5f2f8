/*
 * Puts script lists on the global object, where the loader reads its manifest at each call, and
 * checks that foreign addresses are refused.
 */
import { afterEach, expect, it } from 'vitest';
import { GameModuleLoader } from './GameModuleLoader';

const page = globalThis as { manifest?: object; order?: string[] };
/**
 * A data: address has an opaque origin, so it matches no permitted host; had it run, its name
 * would stand in the order.
 */
const script = (name: string) => `data:text/javascript,order.push("${name}")`;

afterEach(() => {
  delete page.manifest;
});

it('has nothing to load without a list on the page', () => GameModuleLoader.loadModule('game'));

it.each([
  { kind: 'script', manifest: { game: script('foreign') } },
  {
    kind: 'module',
    manifest: { game: ['//foreign.example/game.js'], systemjs: ['//foreign.example/game.js'] },
  },
])('runs no $kind of a foreign host', async ({ manifest }) => {
  page.order = [];
  page.manifest = manifest;
  await expect(GameModuleLoader.loadModule('game')).rejects.toThrow('do not run here');
  expect(page.order).toEqual([]);
});
