// Builds what has changed, starts the world and prints its address. `--watch` keeps both up to date.
import { startWorld } from '../world/main';
import { prepareClient } from './prepare';
import { startAndWatch } from './watch';

/** A role that a player has made. When the world has to start anew, it is there again, as far as it had come. */
export interface PlayedRole {
  openId: string;
  serverId: number;
  level: number;
  nickName: string;
  sex: number;
}

if (process.argv.includes('--watch')) await startAndWatch();

await prepareClient();
const { PORT, ROLES } = process.env;
const isWatched = process.send !== undefined;
const world = PORT ? await open(Number(PORT)) : await open(8080).catch(() => open(0));
for (const { openId, serverId, level, ...looks } of JSON.parse(ROLES || '[]') as PlayedRole[]) {
  Object.assign(world.control.createRole(openId, { serverId, level }), looks);
}
console.log(`Play at ${world.url}`);

function open(port: number): ReturnType<typeof startWorld> {
  return startWorld({ port, debug: true, reloads: isWatched });
}

process.on('disconnect', () => process.exit());
process.on('message', (order) => {
  if (order === 'reload') world.reloadPages();
  if (order !== 'stop') return;
  const roles = world.control.roles.map(
    ({ openId, serverId, level, nickName, sex }): PlayedRole => ({ openId, serverId, level, nickName, sex }),
  );
  process.send!({ port: String(world.port), roles }, () => process.exit());
});
