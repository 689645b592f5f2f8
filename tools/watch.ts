import { type ChildProcess, fork, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { resolve } from 'node:path';
import { importedBy } from './importedBy';
import type { PlayedRole } from './start';
import { watchFiles } from './watchFiles';

const folders = ['src', 'proto', 'world'];
const sources = /(?<!\.test)\.(ts|js|proto)$/;
/** Made from `proto`, whose change has been seen already. */
const generated = /^src[\\/]net[\\/]generated\b/;
/** Editors write several files at once. */
const pauseMs = 200;
/** The server, and the threads that draw. */
const worldEntries = ['world/main.ts', 'world/art/worker.ts'];
const tsx = ['--import', 'tsx'];

/** What a world has to know of the one before it. */
interface Heritage {
  port?: string;
  roles?: readonly PlayedRole[];
}

/**
 * Builds again at every change and reloads the page. The world runs on with its players, unless it has changed itself:
 * then it starts anew, and who was playing is there again, at his level.
 */
export async function startAndWatch(): Promise<void> {
  const changed = new Set<string>();
  for (const folder of folders) {
    watchFiles(folder, (file) => {
      if (sources.test(file) && !generated.test(file)) changed.add(file);
    });
  }
  let heritage: Heritage = { port: process.env.PORT };
  let world = startWorld(heritage);
  /** What the running server has loaded itself. Everything else is only built for the page. */
  let loaded = importedBy(...worldEntries);
  for (;;) {
    await new Promise((resolve) => setTimeout(resolve, pauseMs));
    if (changed.size === 0) continue;
    const files = [...changed];
    changed.clear();
    console.log(`Changed: ${files.join(', ')}`);
    const hasNewMessages = files.some((file) => file.startsWith('proto'));
    if (hasNewMessages && !run('tools/generate.ts')) continue; // it has said what is wrong
    if (world.exitCode !== null || hasNewMessages || files.some((file) => loaded.has(resolve(file)))) {
      heritage = { ...heritage, ...(await stop(world)) };
      world = startWorld(heritage);
      loaded = importedBy(...worldEntries);
    } else if (run('tools/refresh.ts')) world.send('reload');
  }
}

const run = (script: string): boolean =>
  spawnSync(process.execPath, [...tsx, script], { stdio: 'inherit' }).status === 0;

const startWorld = ({ port = '', roles = [] }: Heritage): ChildProcess =>
  fork('tools/start.ts', {
    execArgv: tsx,
    env: { ...process.env, PORT: port, ROLES: JSON.stringify(roles) },
  });

/** One that broke down leaves nothing new. */
async function stop(world: ChildProcess): Promise<Heritage> {
  if (world.exitCode !== null) return {};
  const told = once(world, 'message');
  const gone = once(world, 'exit').then((): [object] => [{}]);
  world.send('stop');
  const [state] = await Promise.race([told, gone]);
  await gone;
  return state;
}
