// Builds the folder release/, which any web server can serve: npm run release -- --config=platform.json
// The file holds the `platformConfig` of the deployment; docs/publish.md tells what belongs there.
import { readFileSync } from 'node:fs';
import type { PlatformConfig } from '../world/http/hostPage';
import { buildRelease } from './releaseFolder';

const file = process.argv.find((word) => word.startsWith('--config='))?.slice('--config='.length);
const config: PlatformConfig = file
  ? JSON.parse(readFileSync(file, 'utf8'))
  : { env: 0, addr: 'ws://localhost:8080/ws', gameKey: 'veldrun' };
console.log('Drawing every picture takes some minutes the first time…');
let tenths = 0;
await buildRelease({
  folder: 'release',
  config,
  onProgress(done, all) {
    if (done * 10 < (tenths + 1) * all) return;
    tenths = Math.floor((done * 10) / all);
    console.log(`${tenths}0 %`);
  },
});
console.log(`release/ is ready; its login server is ${config.addr}`);
process.exit(0);
