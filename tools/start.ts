// Builds what has changed, starts the world and prints its address. `--watch` starts anew after every change.
import { spawnSync } from 'node:child_process';
import { startWorld } from '../world/main';
import { prepareClient } from './prepare';

if (process.argv.includes('--watch')) {
  const watch = ['watch', '--clear-screen=false', '--include=src/**/*', 'tools/start.ts'];
  spawnSync(process.execPath, ['node_modules/tsx/dist/cli.mjs', ...watch], { stdio: 'inherit' });
  process.exit();
}

await prepareClient();
const { PORT } = process.env;
const world = PORT ? await open(Number(PORT)) : await open(8080).catch(() => open(0));
console.log(`Play at ${world.url}`);

function open(port: number): ReturnType<typeof startWorld> {
  return startWorld({ port, debug: true });
}
