import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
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
}

export interface World {
  url: string;
  port: number;
  control: Control;
  close(): Promise<void>;
}

/** Host page, scripts, resources, login and game server on one port of this machine. */
export async function startWorld({
  port = 0,
  quiet = false,
  debug = false,
}: WorldOptions = {}): Promise<World> {
  if (!quiet) for (const broken of findBrokenReferences()) console.warn(`Tables: ${broken}`);
  const game = new GameServer({ debug });
  const http = createServer((request, response) => {
    serveSite(request, response, game).catch((error) => {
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
    close: () =>
      new Promise((resolve) => {
        game.close();
        http.close(() => resolve());
        http.closeAllConnections();
      }),
  };
}
