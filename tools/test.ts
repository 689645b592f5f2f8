// Types, lint, then all tests; arguments go to the test runner (a path or a name picks tests).
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { ensureChromium } from './chromium';
import { prepareClient } from './prepare';

process.env.CHROMIUM = ensureChromium();
const filters = process.argv.slice(2);
const run = async (tool: string, ...args: string[]): Promise<void> => {
  const [status] = await once(spawn(`node_modules/.bin/${tool}`, args, { stdio: 'inherit' }), 'exit');
  if (status !== 0) process.exit(status ?? 1);
};

const checks = filters.length === 0 ? [run('tsc'), run('biome', 'check')] : [];
await Promise.all([prepareClient(), ...checks]);
await run('vitest', 'run', ...filters);
