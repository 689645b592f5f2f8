/*
 * Finds a browser executable for the tests and, where the machine has none, tries to install one.
 * The search goes through the `CHROMIUM` variable, the folders of `PATH`, two macOS places and at
 * last Playwright's own download path. Installing ends with the same search, so that success is
 * judged by what is on the disk and not by exit codes. If nothing turns up even then, the process
 * ends with code 1.
 */
import { type SpawnSyncOptions, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome'];
const macPaths = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

function findChromium(): string | undefined {
  // Returned as it stands, without a look at the disk; an empty value counts as unset.
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  // Names go before folders: `chromium` in the last folder of `PATH` beats `google-chrome` in the
  // first.
  const inPath = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...inPath, ...macPaths, chromium.executablePath()].find(existsSync);
}

/** Path of a Chromium to test with, which is installed if there is none. */
export function ensureChromium(): string {
  const found = findChromium() ?? installChromium();
  if (found) return found;
  console.error(
    'Tests need Chromium or Chrome: install one ("apt-get install chromium"), or set CHROMIUM to its path.',
  );
  process.exit(1);
}

/** Debian's, with all that it needs, where that is possible without asking; else one in the home folder. */
function installChromium(): string | undefined {
  console.log('Installing Chromium…');
  const quietly: SpawnSyncOptions = { stdio: ['ignore', 'ignore', 'inherit'] };
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    spawnSync('apt-get', ['update', '-qq'], quietly);
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], {
      ...quietly,
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  }
  const installer = ['node_modules/playwright-core/cli.js', 'install', '--no-shell', 'chromium'];
  // Also reached when apt-get ran but left no browser behind.
  if (!findChromium()) spawnSync(process.execPath, installer, quietly);
  return findChromium();
}
