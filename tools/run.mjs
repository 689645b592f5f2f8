// Entry of every npm command: brings the machine to where the TypeScript tools can run, then runs one.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const marker = 'node_modules/.installed-lock';
const lock = readFileSync('package-lock.json', 'utf8');
if (!existsSync(marker) || readFileSync(marker, 'utf8') !== lock) {
  console.log('Installing packages…');
  const npm = process.platform === 'win32' ? 'npm.cmd' : 'npm';
  const done = spawnSync(npm, ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { stdio: 'inherit' });
  if (done.status !== 0) process.exit(done.status ?? 1);
  writeFileSync(marker, lock);
}

const [command, ...args] = process.argv.slice(2);
const run = spawnSync(process.execPath, ['--import', 'tsx', `tools/${command}.ts`, ...args], {
  stdio: 'inherit',
});
process.exit(run.status ?? 1);
