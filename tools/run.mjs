// Entry of every npm command: brings the machine to where the TypeScript tools can run, then runs one.
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';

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

if (hasNewMessages() && runTool('generate') !== 0) process.exit(1);

const [command, ...args] = process.argv.slice(2);
process.exit(runTool(command, ...args));

function runTool(name, ...args) {
  const tool = [process.execPath, ['--import', 'tsx', `tools/${name}.ts`, ...args]];
  return spawnSync(...tool, { stdio: 'inherit' }).status ?? 1;
}

/** Git doesn't keep the classes of the messages: they are made when the schema is younger. */
function hasNewMessages() {
  const made = 'src/net/generated/index.ts';
  const schema = ['proto', ...readdirSync('proto').map((file) => `proto/${file}`), 'tools/messageModules.ts'];
  const changedAt = (path) => statSync(path).mtimeMs;
  return !existsSync(made) || schema.some((path) => changedAt(path) > changedAt(made));
}

/** Whether what npm has installed is what the lock file names. Optional packages are for other systems. */
function hasAllPackages() {
  if (!existsSync(installed)) return false;
  const present = readPackages(installed);
  return Object.entries(readPackages('package-lock.json')).every(([path, { version, optional }]) => {
    const found = present[path];
    return path === '' || (found ? found.version === version && existsSync(path) : optional);
  });
}

function readPackages(file) {
  return JSON.parse(readFileSync(file, 'utf8')).packages;
}
