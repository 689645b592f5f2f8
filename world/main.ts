import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { LivePages } from './http/LivePages';
import { serveSite } from './http/site';
import type { Control } from './server/control';
import { GameServer } from './server/gameServer';
import { findBrokenReferences } from './tables/build';

export interface WorldOptions {
  /** 0 takes any free port. */
  port?: number;
  quiet?: boolean;
  /** Honours the client's debug requests, such as "add goods". Only for the developer's own machine. */
  debug?: boolean;
  /** Pages reload when the world starts anew, and on `reloadPages`. */
  reloads?: boolean;
}

export interface World {
  url: string;
  port: number;
  control: Control;
  reloadPages(): void;
  close(): Promise<void>;
}

/** Host page, scripts, resources, login and game server on one port of this machine. */
export async function startWorld({
  port = 0,
  quiet = false,
  debug = false,
  reloads = false,
}: WorldOptions = {}): Promise<World> {
  if (!quiet) for (const broken of findBrokenReferences()) console.warn(`Tables: ${broken}`);
  const game = new GameServer({ debug });
  const livePages = reloads ? new LivePages() : null;
  const http = createServer((request, response) => {
    serveSite(request, response, game, livePages).catch((error) => {
      if (!quiet) console.error(`${request.url} failed`, error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    });
  });
  game.listenOn(http);
  await new Promise<void>((resolve, reject) => {
    http.once('error', reject);
    http.listen(port, '127.0.0.1', resolve);
  });
  const { port: actual } = http.address() as AddressInfo;
  return {
    url: `http://localhost:${actual}/`,
    port: actual,
    control: game.control,
    reloadPages: () => livePages?.reload(),
    close: () =>
      new Promise((resolve) => {
        game.close();
        http.close(() => resolve());
        http.closeAllConnections();
      }),
  };
}
