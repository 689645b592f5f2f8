import { pb } from '#pb';
import type { GameServer } from './gameServer';
import { Refusal } from './handlers';
import type { Player } from './player';
import { createRole, type RoleOptions } from './presets';

type Disturbance =
  | { kind: 'refuse'; code: number; message: string }
  | { kind: 'hold' }
  | { kind: 'drop' }
  | { kind: 'close' }
  | { kind: 'closeAfter' };

/** For tests and developers: makes the server misbehave and moves its time and chance. */
export class Control {
  /** Longest frame in bytes; longer answers go in slices. A low limit exercises the joining. */
  frameLimit = 65_535;
  /** While true, no socket gets a connection. */
  offline = false;
  /** Connections refused since the server went offline. */
  refusedConnections = 0;
  private readonly disturbances = new Map<string, Disturbance>();
  private readonly held: (() => void)[] = [];

  constructor(private readonly server: GameServer) {}

  /** Answers every request of that name with an error, until `clear`. */
  refuse(request: string, code = 1, message = ''): void {
    this.disturbances.set(request, { kind: 'refuse', code, message });
  }

  /** Carries no request of that name out until `clear`: time for taps that come too early. */
  hold(request: string): void {
    this.disturbances.set(request, { kind: 'hold' });
  }

  /** Never answers. */
  drop(request: string): void {
    this.disturbances.set(request, { kind: 'drop' });
  }

  /** Closes the socket in place of an answer. */
  closeOn(request: string): void {
    this.disturbances.set(request, { kind: 'close' });
  }

  /** Carries the request out, and loses its answer with the connection. */
  closeAfter(request: string): void {
    this.disturbances.set(request, { kind: 'closeAfter' });
  }

  clear(): void {
    this.disturbances.clear();
    this.frameLimit = 65_535;
    this.offline = false;
    for (const release of this.held.splice(0)) release();
  }

  /** Closes every socket, as a lost connection does. */
  closeAll(): void {
    this.server.closeSessions();
  }

  /** Nothing passes the open connections any more, and nobody closes them; new ones work. */
  goSilent(): void {
    this.server.silenceSessions();
  }

  /** What remains of a server that was started anew: no account, no role, no connection. */
  restart(): void {
    this.server.accounts.clear();
    this.closeAll();
  }

  /** Loses every connection and takes no new ones until `clear`. */
  goOffline(): void {
    this.offline = true;
    this.refusedConnections = 0;
    this.closeAll();
  }

  /** Puts bytes on every connection as they are, however damaged. */
  sendBytes(bytes: Uint8Array): void {
    this.server.sendBytes(bytes);
  }

  /** Epoch milliseconds; the clock runs on from there. */
  setTime(epochMs: number): void {
    this.server.clock.setTime(epochMs);
  }

  /** The world lives through that much time at once. */
  live(ms: number): void {
    this.server.live(ms);
  }

  /** Every draw of the server takes its number (0 up to 1) from here; null gives real chance back. */
  setChance(source: (() => number) | null): void {
    this.server.clock.setChance(source);
  }

  /** All that have a name by now. */
  get roles(): Player[] {
    return [...this.server.players.values()].filter(({ nickName }) => nickName);
  }

  /** The roles that are played right now. */
  get online(): Player[] {
    return [...this.server.players.values()].filter((player) => player.session);
  }

  /** A role that is there before its player comes; he logs in as that account. */
  createRole(openId: string, options?: RoleOptions): Player {
    return createRole(this.server, openId, options);
  }

  /** Pushes a message to every connected player; answers how many that were. */
  push(name: string, fields: object = {}): number {
    const messageClass = (pb as unknown as Record<string, new (init: object) => pb.Message>)[name];
    if (pb.nameMap[name] === undefined || !messageClass) throw new Error(`There is no message ${name}`);
    const message = new messageClass(fields);
    const { online } = this;
    for (const player of online) player.push(message);
    return online.length;
  }

  /** Runs when a request has been carried out, before its answer goes. */
  answered(request: string, close: () => void): void {
    if (this.disturbances.get(request)?.kind === 'closeAfter') close();
  }

  /** Runs before a request is answered; false keeps the answer back for good. */
  async disturb(request: string, close: () => void): Promise<boolean> {
    const disturbance = this.disturbances.get(request);
    if (!disturbance || disturbance.kind === 'closeAfter') return true;
    if (disturbance.kind === 'refuse') throw new Refusal(disturbance.code, disturbance.message);
    if (disturbance.kind === 'close') close();
    if (disturbance.kind !== 'hold') return false;
    await new Promise<void>((resolve) => this.held.push(resolve));
    return true;
  }
}
