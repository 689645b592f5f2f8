// Types, lint, then all tests; arguments go to the test runner (a path or a name picks tests).
import { spawnSync } from 'node:child_process';
import { ensureChromium } from './chromium';
import { prepareClient } from './prepare';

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
await prepareClient();
run('vitest', 'run', ...filters);
