// Entry of every npm command: brings the machine to where the TypeScript tools can run, then runs one.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const installed = 'node_modules/.package-lock.json';
if (!hasAllPackages()) {
  console.log('Installing packages…');
  // Somebody may be using those that are there already: only a first installation starts from nothing.
  const how = existsSync(installed) ? ['install', '--no-save'] : ['ci'];
  const quietly = ['--no-audit', '--no-fund', '--loglevel=error'];
  const npm = process.platform === 'win32' ? 'npm.cmd' : 'npm';
  const done = spawnSync(npm, [...how, ...quietly], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (done.status !== 0) process.exit(done.status ?? 1);
}

const [command, ...args] = process.argv.slice(2);
const run = spawnSync(process.execPath, ['--import', 'tsx', `tools/${command}.ts`, ...args], {
  stdio: 'inherit',
});
process.exit(run.status ?? 1);

/** Whether what npm has installed is what the lock file names. Optional packages are for other systems. */
function hasAllPackages() {
  if (!existsSync(installed)) return false;
  const present = readPackages(installed);
  return Object.entries(readPackages('package-lock.json')).every(([path, { version, optional }]) => {
    const found = present[path];
    return path === '' || (found ? found.version === version : optional);
  });
}

function readPackages(file) {
  return JSON.parse(readFileSync(file, 'utf8')).packages;
}
