import { createHash } from 'node:crypto';
import { mkdir, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { dirname, extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import { bundleVersion } from '../src/base/bundleVersion';
import type { Manifest } from '../src/base/ResManifest';
import { allAssets } from '../world/art/allAssets';
import { assetFor, plainPicture, plainPictures } from '../world/http/assets';
import { hostPage, type PlatformConfig } from '../world/http/hostPage';
import { tablesJson } from '../world/tables/build';
import { readLayouts } from './layouts';
import { prepareClient } from './prepare';

export interface Release {
  folder: string;
  config: PlatformConfig;
  /** Leaves out the pictures and sounds for which it answers false. */
  isWanted?: (path: string) => boolean;
  /** Hears how many pictures and sounds are done. */
  onProgress?: (done: number, all: number) => void;
}

/** What the login shows, for which the small first part of the manifest has to be enough. */
const loginFiles =
  /^(login_views|userAgreement|ageAgreement|(assets\/)?(login|common|role\.d|sheets\/login|common\.d\/[^/]+$|music\.d\/bgm\/login))/;
const texts = ['.js', '.css', '.html', '.json', '.txt', '.st', '.mc', '.fnt', '.sk'];
/** What fits into one gains nothing from being compressed. */
const packetBytes = 1400;
/** Enough that the threads which draw never wait for the next name. */
const together = 64;

/** All that a web server needs to serve the client: files as they are, without a world behind them. */
export async function buildRelease({
  folder,
  config,
  isWanted = () => true,
  onProgress,
}: Release): Promise<void> {
  await prepareClient();
  await rm(folder, { recursive: true, force: true });
  const versions = new Map<string, number>();

  const write = async (path: string, content: string | Uint8Array): Promise<void> => {
    const file = join(folder, path);
    const bytes = Buffer.from(content);
    await mkdir(dirname(file), { recursive: true });
    await writeFile(file, bytes);
    if (!texts.includes(extname(path)) || bytes.length < packetBytes) return;
    // For servers that send ready-made compressed files.
    await writeFile(`${file}.gz`, await promisify(gzip)(bytes));
    await writeFile(`${file}.br`, await promisify(brotliCompress)(bytes));
  };
  /** The version in the name follows from the content: a file that stays the same stays in the players' caches. */
  const writeResource = async (path: string, content: string | Uint8Array): Promise<void> => {
    const version = Number.parseInt(createHash('sha1').update(content).digest('hex').slice(0, 7), 16);
    versions.set(path, version);
    await write(`res/${path.replace(/(?=\.\w+$)/, `_v${version}`)}`, content);
  };

  for (const file of await readdir('build/client', { recursive: true })) {
    if (!file.endsWith('.js') || file.startsWith('tools')) continue;
    const script = await readFile(join('build/client', file), 'utf8');
    await write(file, script.replace(/\n\/\/# sourceMappingURL=.*\s*$/, '\n'));
  }
  // Stands where the publisher's SDK belongs.
  await write('libs/tarvo/tarvo-sdk-quickandroid.js', '');
  for (const font of await readdir('build/fonts'))
    if (font.endsWith('.woff2')) await write(`fonts/${font}`, await readFile(join('build/fonts', font)));
  for (const path of plainPictures) await write(path, (await plainPicture(path)).body);

  const { login, game, developer } = await readLayouts();
  await writeResource('login_views.json', JSON.stringify(login));
  const views = config.env === 0 ? { ...game, ...developer } : game;
  await writeResource('game_views.json', JSON.stringify(views));
  for (const name of ['userAgreement.txt', 'ageAgreement.txt'])
    await writeResource(name, await readFile(join('world/res', name)));
  await writeResource('data.json', await tablesJson());
  const assets = allAssets().filter(isWanted);
  const waiting = assets.entries();
  const drawNext = async (): Promise<void> => {
    for (const [done, path] of waiting) {
      const reply = await assetFor(path);
      if (reply) await writeResource(`assets/${path}`, reply.body);
      onProgress?.(done + 1, assets.length);
    }
  };
  await Promise.all(Array.from({ length: together }, drawNext));

  const paths = [...versions.keys()];
  const loginPart = paths.filter((path) => loginFiles.test(path));
  await write(`res/login_part_${bundleVersion}.json`, JSON.stringify(manifestOf(loginPart, versions)));
  await write(`res/manifest_${bundleVersion}.json`, JSON.stringify(manifestOf(paths, versions)));
  await write(
    'index.html',
    hostPage(config, (path) => versions.get(path) ?? 1),
  );
}

/** Folders lead to records, files to their version; "assets" goes without saying. */
function manifestOf(paths: string[], versions: ReadonlyMap<string, number>): Manifest {
  const manifest: Manifest = {};
  for (const path of paths) {
    const names = path.replace(/^assets\//, '').split('/');
    const file = names.pop()!;
    let folder = manifest;
    for (const name of names) folder = (folder[name] ??= {}) as Manifest;
    folder[file] = versions.get(path)!;
  }
  return manifest;
}
