// Types, lint, then all tests; arguments go to the test runner (a path or a name picks tests).
import { spawnSync } from 'node:child_process';
import { buildClientIfChanged } from './build';
import { ensureChromium } from './chromium';

process.env.CHROMIUM = ensureChromium();
const filters = process.argv.slice(2);
const run = (tool: string, ...args: string[]): void => {
  const done = spawnSync(`node_modules/.bin/${tool}`, args, { stdio: 'inherit' });
  if (done.status !== 0) process.exit(done.status ?? 1);
};

if (filters.length === 0) {
  run('tsc');
  run('biome', 'check');
}
await buildClientIfChanged();
run('vitest', 'run', ...filters);
