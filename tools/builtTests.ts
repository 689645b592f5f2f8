import { dirname, posix, relative, resolve } from 'node:path';
import type { Connect, Rolldown } from 'vite';
import type { Plugin } from 'vitest/config';
import type { Vitest } from 'vitest/node';
import { bundle } from './bundler.ts';

/** Where pages find the scripts that tests share. */
const sharedFolder = '/@tests/';

/**
 * Builds the client's tests that are about to run. A page then fetches a few scripts instead of some hundred
 * modules, and a new test file costs the same however much code it reaches.
 */
export function builtTests(): Plugin {
  const root = process.cwd();
  let vitest: Vitest;
  let scripts: Promise<Map<string, Rolldown.OutputChunk>> | undefined;

  /** Name of a test's own script; nothing for other modules. */
  const nameOf = (id: string): string | undefined => {
    const path = relative(root, id);
    return /^src\b.*\.test\.ts$/.test(path) ? path.replace(/ts$/, 'js') : undefined;
  };
  const isShared = (id: string): boolean => id.startsWith(sharedFolder);
  const findScript = async (name: string): Promise<Rolldown.OutputChunk | undefined> => {
    scripts ??= buildTests(vitest.state.getPaths().filter(nameOf));
    return (await scripts).get(name);
  };

  return {
    name: 'built-tests',
    enforce: 'pre',
    config: () => ({
      // There is nothing left to discover or to transform ahead.
      optimizeDeps: { noDiscovery: true },
      server: { preTransformRequests: false },
    }),
    configureVitest(context) {
      vitest = context.vitest;
    },
    configureServer(server) {
      server.middlewares.use(keepScripts);
      server.middlewares.use(async (request, response, next) => {
        const url = request.url ?? '';
        const script = isShared(url) && (await findScript(url.slice(sharedFolder.length)));
        // Whoever imports the test runner needs its address filled in, as tests do.
        if (!script || script.imports.includes('vitest')) return next();
        const { moduleGraph } = server.environments.client;
        const module = await moduleGraph.ensureEntryFromUrl(url);
        // Traces of errors are told in lines of the sources.
        module.transformResult = { code: script.code, map: script.map };
        response.setHeader('Content-Type', 'text/javascript').end(script.code);
      });
    },
    resolveId(source, importer = '') {
      if (!source.startsWith('.') || !source.endsWith('.js')) return;
      const from = isShared(importer) ? importer.slice(sharedFolder.length) : nameOf(importer);
      return from && posix.join(sharedFolder, dirname(from), source);
    },
    async load(id) {
      const name = isShared(id) ? id.slice(sharedFolder.length) : nameOf(id);
      const script = name && (await findScript(name));
      return script ? { code: script.code, map: script.map } : undefined;
    },
  };
}

async function buildTests(files: string[]): Promise<Map<string, Rolldown.OutputChunk>> {
  const entry = Object.fromEntries(files.map((file) => [relative('.', file).replace(/\.ts$/, ''), file]));
  const outputs = await bundle({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    build: {
      write: false,
      sourcemap: 'hidden',
      target: 'es2022',
      minify: false,
      lib: { entry, formats: ['es'], fileName: (_format, name) => `${name}.js` },
      rolldownOptions: {
        external: /^vitest\b/,
        output: {
          chunkFileNames: '[name].js',
          sourcemapPathTransform: (source, map) => resolve(dirname(map), source),
          codeSplitting: {
            groups: [
              { name: 'engine', test: /node_modules|src\/engine\/(?!.*\.test)/, priority: 1 },
              { name: 'game', test: /src\/(?!.*(\.test|testing)\.ts)/ },
            ],
          },
        },
      },
    },
  });
  const chunks = outputs.flatMap(({ output }) => output).filter((file) => file.type === 'chunk');
  return new Map(chunks.map((chunk) => [chunk.fileName, chunk]));
}

/** Pages live for one run, in which no script changes: each is fetched once, also the test runner's own. */
const keepScripts: Connect.NextHandleFunction = (_request, response, next) => {
  const writeHead = response.writeHead.bind(response) as (...args: unknown[]) => typeof response;
  response.writeHead = (...args: unknown[]) => {
    if (/javascript|font/.test(String(response.getHeader('Content-Type')))) {
      response.removeHeader('Cache-Control');
      response.appendHeader('Cache-Control', 'max-age=86400, immutable');
    }
    return writeHead(...args);
  };
  next();
};
