// Builds what has changed, starts the world and prints its address. `--watch` rebuilds scripts on every change.
import { startWorld } from '../world/main';
import { buildClient } from './build';
import { prepareClient } from './prepare';

if (process.argv.includes('--watch')) await buildClient({ watch: true });
await prepareClient();
const world = await startWorld({ port: Number(process.env.PORT ?? 8080), debug: true });
console.log(`Play at ${world.url}`);
