// Builds what has changed, starts the world and prints its address. `--watch` keeps both up to date.
import { startWorld } from '../world/main';
import { prepareClient } from './prepare';
import { startAndWatch } from './watch';

/** A role that somebody plays. When the world has to start anew, he is there again, as a grown one. */
export interface PlayedRole {
  openId: string;
  serverId: number;
  nickName: string;
  sex: number;
}

if (process.argv.includes('--watch')) await startAndWatch();

await prepareClient();
const { PORT, ROLES } = process.env;
const isWatched = process.send !== undefined;
const world = PORT ? await open(Number(PORT)) : await open(8080).catch(() => open(0));
for (const { openId, serverId, ...role } of JSON.parse(ROLES || '[]') as PlayedRole[]) {
  Object.assign(world.control.createRole(openId, { serverId, preset: 'master' }), role);
}
console.log(`Play at ${world.url}`);

function open(port: number): ReturnType<typeof startWorld> {
  return startWorld({ port, debug: true, reloads: isWatched });
}

process.on('disconnect', () => process.exit());
process.on('message', (order) => {
  if (order === 'reload') world.reloadPages();
  if (order !== 'stop') return;
  const roles = world.control.online.map(
    ({ openId, serverId, nickName, sex }): PlayedRole => ({ openId, serverId, nickName, sex }),
  );
  process.send!({ port: String(world.port), roles }, () => process.exit());
});
