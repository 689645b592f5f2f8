// Builds what has changed, starts the world and prints its address. `--watch` rebuilds scripts on every change.
import { startWorld } from '../world/main';
import { buildClient } from './build';
import { prepareClient } from './prepare';

if (process.argv.includes('--watch')) await buildClient({ watch: true });
await prepareClient();
const { PORT } = process.env;
const world = PORT ? await open(Number(PORT)) : await open(8080).catch(() => open(0));
console.log(`Play at ${world.url}`);

function open(port: number): ReturnType<typeof startWorld> {
  return startWorld({ port, debug: true });
}
