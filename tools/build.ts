import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { InlineConfig, Plugin } from 'vite';
import { bundle } from './bundler';
import { bundledWith } from './importedBy';
import { listFolder } from './listFolder';
import { readIfThere } from './readIfThere';

/** The client's scripts in the order in which they run. The last one comes when the login stands. */
const scripts = {
  loader: 'loader.js',
  engine: 'libs/engine.min.js',
  app: 'app.js',
  loginsupport: 'libs/loginsupport.min.js',
  gamesupport: 'libs/gamesupport.min.js',
  bundle: 'bin/bundle.min.js',
  game: 'bin/game.min.js',
} as const;

/**
 * Modules that an earlier script has already put on the page: later scripts take them from these globals
 * instead of carrying a second copy.
 */
const shared: Record<string, { global: string; owner: keyof typeof scripts }> = {
  '#engine': { global: 'engine', owner: 'engine' },
  '#pb': { global: 'window', owner: 'app' },
  '#app': { global: 'window', owner: 'app' },
  '#data': { global: 'window', owner: 'gamesupport' },
  '#gridPathFinder': { global: 'window', owner: 'gamesupport' },
};

const scriptsFolder = 'build/client';

async function buildClient(): Promise<void> {
  const names = Object.keys(scripts) as (keyof typeof scripts)[];
  const plugins: Partial<Record<keyof typeof scripts, Plugin>> = {
    bundle: lendSources(),
    game: borrowSources(),
  };
  await Promise.all(
    names.map((script) =>
      bundle({
        ...scriptConfig({
          entry: `src/scripts/${script}.ts`,
          name: script === 'engine' ? 'engine' : `${script}Script`,
          file: scripts[script],
          external: Object.keys(shared).filter((id) => shared[id]!.owner !== script),
        }),
        plugins: [plugins[script]],
      }),
    ),
  );
}

/** What login and game have in common exists once: the game's script takes it from the login's. */
const lender = 'src/scripts/bundle.ts';
const lentName = (source: string): string => relative('src', source).replace(/\W/g, '_');

function lendSources(): Plugin {
  const exports = [...bundledWith(lender)]
    .filter((source) => source !== resolve(lender))
    .map((source) => {
      const path = relative(dirname(lender), source).replaceAll('\\', '/');
      return `export * as ${lentName(source)} from '${path}';`;
    });
  return {
    name: 'lend-sources',
    transform: (code, id) =>
      resolve(id) === resolve(lender) ? { code: [code, ...exports].join('\n'), map: null } : null,
  };
}

function borrowSources(): Plugin {
  const sources = bundledWith(lender);
  return {
    name: 'borrow-sources',
    enforce: 'pre',
    resolveId(id, importer) {
      const path = resolve(dirname(importer ?? ''), id);
      const source = [`${path}.ts`, join(path, 'index.ts')].find((each) => sources.has(each));
      return source ? { id: `${lentPrefix}${lentName(source)}`, external: true } : null;
    },
  };
}
const lentPrefix = 'lent:';

/** A script for pages of tools and tests: it shares the client's scripts, which the page has to load before. */
export async function buildPageScript(entry: string, name: string): Promise<string> {
  const file = `tools/${name}.js`;
  await bundle(scriptConfig({ entry, name, file, external: Object.keys(shared) }));
  return join(scriptsFolder, file);
}

interface Script {
  entry: string;
  /** Global that takes what the entry exports. */
  name: string;
  file: string;
  external: string[];
}

function scriptConfig({ entry, name, file, external }: Script): InlineConfig {
  return {
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    build: {
      outDir: scriptsFolder,
      emptyOutDir: false,
      sourcemap: true,
      target: 'es2022',
      minify: 'oxc',
      reportCompressedSize: false,
      lib: { entry, formats: ['iife'], name, fileName: () => file },
      rolldownOptions: {
        external,
        output: { globals: (id) => shared[id]?.global ?? id.replace(lentPrefix, 'bundleScript.') },
      },
    },
  };
}

/** Builds only when a source has changed since the last build, so that a second start is quick. */
export async function buildClientIfChanged(): Promise<void> {
  const stamp = join(scriptsFolder, '.sources');
  const current = hashSources(['src', 'proto', 'package-lock.json', 'tools/build.ts']);
  if (readIfThere(stamp) === current) return;
  console.log('Building…');
  await buildClient();
  mkdirSync(scriptsFolder, { recursive: true });
  writeFileSync(stamp, current);
}

/** What lies beside the sources. */
const unbuilt = /\.(test\.ts|md)$/;

function hashSources(paths: string[]): string {
  const hash = createHash('sha256');
  const visit = (path: string): void => {
    const entries = listFolder(path);
    if (entries) for (const entry of entries) visit(join(path, entry));
    else if (!unbuilt.test(path)) hash.update(path).update(readFileSync(path));
  };
  for (const path of paths) visit(path);
  return hash.digest('hex');
}

/** Size of all scripts together as a browser downloads them. */
export function scriptsGzipKb(): number {
  const bytes = Object.values(scripts).map(
    (file) => gzipSync(readFileSync(join(scriptsFolder, file))).length,
  );
  return bytes.reduce((sum, size) => sum + size, 0) / 1024;
}
