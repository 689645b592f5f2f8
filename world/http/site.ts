/*
 * Answers the HTTP requests of the world. `serveSite` first handles the special addresses, then
 * turns the path into a plain file name and lets `find` choose between the host page, generated
 * data, pictures and sounds, and files on disk. Whatever comes back is a `Reply` or null; null
 * becomes a 404, and a reply is tagged, compared with what the browser has, compressed if it is
 * text, and sent.
 */
import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, OutgoingHttpHeaders, ServerResponse } from 'node:http';
import { extname, resolve, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { serveDeveloper } from '../dev/developerPage';
import type { Control } from '../server/control';
import type { GameServer } from '../server/gameServer';
import { platformPaid } from '../server/shop/purchases';
import { tablesJson } from '../tables/build';
import { topLevel } from '../tables/lookup';
import { assetFor, plainPicture, plainPictures } from './assets';
import { Compressor, encodingFor } from './Compressor';
import { hostPage, platformConfigFor } from './hostPage';
import { type LivePages, reloadScript } from './LivePages';

const root = fileURLToPath(new URL('../../', import.meta.url));

/**
 * The whole body is held in memory, since it is hashed and perhaps compressed before the headers
 * go out.
 */
export interface Reply {
  body: string | Uint8Array;
  type: string;
}

const contentTypes: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.woff2': 'font/woff2',
};

/** Pictures, sounds and fonts are packed already. */
const isText = /^text\/|json|octet-stream/;
const compressor = new Compressor();

/** Logs the page in as a role of that level, which is the same one until the world ends. */
function playAs(control: Control, level: number): string {
  const account = `level${Math.floor(level)}`;
  control.createRole(account, { level });
  return `<script>localStorage.setItem(':oid', '${account}');</script>`;
}

/** Answers everything that is not the socket. A path that nothing knows gets a true 404. */
export async function serveSite(
  request: IncomingMessage,
  response: ServerResponse,
  game: GameServer,
  livePages: LivePages | null,
): Promise<void> {
  // The base merely completes a bare path for the parser; its host is not used.
  const url = new URL(request.url ?? '/', 'http://localhost');
  if (livePages && url.pathname === '/changes') return livePages.add(response);
  if (url.pathname === '/dev') return serveDeveloper(request, response, game);
  if (url.pathname === '/paid' && request.method === 'POST') {
    // The order stands in the address, so the body is not needed, but it must be drained for the
    // connection to be used again.
    request.resume();
    response.writeHead(platformPaid(game, url.searchParams.get('order') ?? '') ? 200 : 404).end();
    return;
  }
  // The `dot` setting of the host page points here. Whatever is sent is dropped.
  if (url.pathname === '/dot') {
    request.resume();
    response.writeHead(200, { 'Access-Control-Allow-Origin': '*' }).end();
    return;
  }
  // Stands after the special addresses because `/paid` needs POST and the others see to their
  // methods themselves.
  if (request.method !== 'GET' && request.method !== 'HEAD') {
    response.writeHead(405).end();
    return;
  }
  const path = cleanPath(url.pathname);
  const reply = path === null ? null : await find(path, request, url);
  // The host page is the one reply that gets additions. They must come before the hash below, or
  // the tag would not change with them.
  if (reply && path === '') {
    if (livePages) reply.body += reloadScript;
    // A missing `level` gives 0 and a word gives NaN; both fail the range, so no role is made.
    const level = Number(url.searchParams.get('level'));
    if (level >= 1 && level <= topLevel) reply.body += playAs(game.control, level);
  }
  if (!reply) {
    response.writeHead(404, { 'Content-Type': 'text/plain' }).end('Not found');
    return;
  }
  const etag = `"${createHash('sha1').update(reply.body).digest('base64url')}"`;
  // With `no-cache` a browser may keep the file but has to ask each time; the tag then spares it
  // the body.
  const headers: OutgoingHttpHeaders = {
    'Content-Type': reply.type,
    ETag: etag,
    'Cache-Control': 'no-cache',
    Vary: 'Accept-Encoding',
  };
  if (request.headers['if-none-match'] === etag) {
    response.writeHead(304, headers).end();
    return;
  }
  let { body } = reply;
  const encoding = isText.test(reply.type) ? encodingFor(request.headers['accept-encoding']) : null;
  if (encoding) {
    body = await compressor.compress(url.pathname, etag, body, encoding);
    headers['Content-Encoding'] = encoding;
  }
  response.writeHead(200, headers).end(request.method === 'HEAD' ? undefined : body);
}

/**
 * The path as files are named: one slash between folders ("bin//bundle.min.js"), no version mark before the
 * extension ("login_views_v3.json"). Null for what no browser sends and for `/missing/`, which tests use.
 */
function cleanPath(pathname: string): string | null {
  let path: string;
  try {
    // Decoded before the checks, so that "..%2f" is seen as two dots and a slash. A malformed
    // escape such as "%zz" throws and ends as a 404.
    path = decodeURIComponent(pathname);
  } catch {
    return null;
  }
  if (path.includes('\0') || path.includes('\\') || path.includes('/missing/')) return null;
  const parts = path.split('/').filter(Boolean);
  if (parts.includes('..')) return null;
  // `/res//login_views_v3.json` comes out as `res/login_views.json`. A name like
  // `manifest_v1.6.01.008.json` keeps its mark, because more than one extension follows it, and
  // `find` matches it by its beginning.
  return parts.join('/').replace(/_v\d+(\.\w+)$/, '$1');
}

async function find(path: string, request: IncomingMessage, url: URL): Promise<Reply | null> {
  if (path === '') {
    const host = request.headers.host ?? 'localhost';
    return { body: hostPage(platformConfigFor(host, url.searchParams)), type: contentTypes['.html']! };
  }
  if (path.startsWith('fonts/')) return file('build', path);
  if (path === 'libs/tarvo/tarvo-sdk-quickandroid.js') {
    // Development (`env` 0) has no publisher: an empty script will do.
    return (await file('world/sdk', 'tarvo-sdk-quickandroid.js')) ?? { body: '', type: contentTypes['.js']! };
  }
  // Every file is in its first version, which the client then asks for: "data_v1.json".
  if (/^res\/(login_part|manifest)_/.test(path)) return { body: '{}', type: contentTypes['.json']! };
  if (path === 'res/data.json') return { body: await tablesJson(), type: contentTypes['.json']! };
  // Must come before the asset folder: `res/assets/shareUrl.jpg` is one of these, and `assetFor`
  // would answer it as WebP.
  if (plainPictures.includes(path)) return plainPicture(path);
  if (path.startsWith('res/assets/')) return assetFor(path.slice('res/assets/'.length));
  // A built file wins over one with the same path under `world`.
  if (path.startsWith('res/')) return (await file('build', path)) ?? file('world', path);
  return file('build/client', path);
}

async function file(folder: string, path: string): Promise<Reply | null> {
  const base = resolve(root, folder);
  const full = resolve(base, path);
  // The separator keeps out a neighbour whose name merely begins alike, such as `build2` beside
  // `build`.
  if (!full.startsWith(base + sep)) return null;
  const type = contentTypes[extname(full)] ?? 'application/octet-stream';
  try {
    return { body: await readFile(full), type };
  } catch {
    // A folder or an unreadable file ends here like an absent one, which lets `find` try its next
    // place.
    return null;
  }
}
