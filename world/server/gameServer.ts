/*
 * Accepts WebSocket upgrades on an HTTP server handed to it and turns each into a Session. A named
 * request enters through answer, where control may interfere first, and carryOut then looks for a
 * login handler before a player handler, in two maps merged at construction. Apart from requests,
 * a timer calls update, which compares the clock's day marks with those it saw last, runs the
 * features' hooks and then updates the occupied scenes. live drives that same update by hand while
 * moving the clock, and close must be called to stop the timer.
 */
import type { IncomingMessage, Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { pb } from '#pb';
import { Accounts } from './accounts';
import { Clock } from './clock';
import { Control } from './control';
import type { Feature } from './feature';
import { features, loginFeatures } from './features';
import type { Handlers, LoginHandlers } from './handlers';
import { Refusal } from './handlers';
import type { Player } from './player';
import type { Scene } from './scene/Scene';
import { whereaboutsOf } from './scene/whereabouts';
import { Session } from './session';

const tickMs = 200;

interface ServerOptions {
  /** Honours requests that grant goods or set properties. */
  debug: boolean;
}

/** Login server and game servers on one socket address; all state lives in memory. */
export class GameServer {
  readonly clock = new Clock();
  readonly control = new Control(this);
  readonly accounts = new Accounts(this);
  readonly players = new Map<number, Player>();
  /** Features reach each other's hooks through here. */
  readonly features: readonly Feature[] = features;
  /** Places that players share, by server and scene. */
  readonly scenes = new Map<string, Scene>();
  /**
   * Keyed first by the factory function itself, then by server id.
   */
  private readonly shared = new Map<unknown, Map<number, unknown>>();
  private readonly sessions = new Set<Session>();
  /**
   * The socket server opens no port of its own, because listenOn passes it the upgrades. Messages
   * above 1,048,576 bytes make ws end the connection.
   */
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: 1 << 20 });
  private readonly loginHandlers = mergeHandlers<LoginHandlers>(loginFeatures);
  private readonly playerHandlers = mergeHandlers<Handlers>(features.flatMap(({ answers }) => answers ?? []));
  /**
   * Both marks start at the clock's present values, so the first update after a start doesn't
   * count as a new day. They read the clock while fields are being initialised, so it has to stay
   * declared above them.
   */
  private today = this.clock.dayStartSeconds;
  private morning = this.clock.fiveOClockSeconds;
  private readonly ticker = setInterval(() => this.update(), tickMs);

  constructor(readonly options: ServerOptions) {
    this.sockets.on('connection', (socket: WebSocket, request: IncomingMessage) => {
      const session = new Session(this, socket, request.headers.host ?? 'localhost');
      this.sessions.add(session);
      socket.on('close', () => this.sessions.delete(session));
    });
  }

  /** What one feature keeps for all players of one server, or for everybody; made at the first call. */
  part<State>(create: (clock: Clock) => State, serverId = 0): State {
    // The identity of the factory finds the state, so callers have to pass the same function
    // object each time; an arrow written inline at the call would get fresh state at every call.
    const states = this.shared.get(create) ?? new Map<number, unknown>();
    this.shared.set(create, states);
    if (!states.has(serverId)) states.set(serverId, create(this.clock));
    return states.get(serverId) as State;
  }

  listenOn(http: Server): void {
    http.on('upgrade', (request, socket, head) => {
      const path = request.url?.split('?')[0];
      // Counts any upgrade that arrives while offline, whatever its path.
      if (this.control.offline) this.control.refusedConnections++;
      // A request without an origin, as programs other than browsers send it, passes. The pattern
      // is anchored at both ends, so a host that merely begins with localhost is turned away.
      if (path !== '/ws' || this.control.offline || isForeign(request.headers.origin)) socket.destroy();
      else
        this.sockets.handleUpgrade(request, socket, head, (ws) =>
          this.sockets.emit('connection', ws, request),
        );
    });
  }

  closeSessions(): void {
    for (const session of this.sessions) session.close();
  }

  silenceSessions(): void {
    for (const session of this.sessions) session.isSilent = true;
  }

  sendBytes(bytes: Uint8Array): void {
    for (const socket of this.sockets.clients) socket.send(bytes);
  }

  live(ms: number): void {
    // Time passes in steps of a tick, so 500 ms become 200, 200 and 100, each with its own update.
    // One long jump would let several midnights pass as a single new day.
    for (let left = ms; left > 0; left -= tickMs) {
      this.clock.setTime(this.clock.nowMs + Math.min(left, tickMs));
      this.update();
    }
  }

  monsterKilled(killer: Player, monsterId: number, sceneId: number): void {
    for (const feature of features) feature.killed?.(killer, monsterId, sceneId);
  }

  close(): void {
    clearInterval(this.ticker);
    for (const client of this.sockets.clients) client.terminate();
    this.sockets.close();
  }

  private update(): void {
    const { dayStartSeconds: today, fiveOClockSeconds: morning } = this.clock;
    const isNewDay = today !== this.today;
    const isNewMorning = morning !== this.morning;
    // Stored before the hooks run, so an update that follows a hook which threw doesn't see the
    // same change again.
    Object.assign(this, { today, morning });
    if (isNewDay || isNewMorning)
      for (const player of this.players.values())
        for (const feature of features) {
          if (isNewDay) feature.newDay?.(player);
          if (isNewMorning) feature.fiveOClock?.(player);
        }
    for (const feature of features) feature.update?.(this);
    // Only places with somebody in them live on.
    const scenes = new Set([...this.players.values()].map((player) => player.part(whereaboutsOf).scene));
    // The set makes a scene shared by several players update once per tick, and a player without a
    // scene adds nothing to do.
    for (const scene of scenes) scene?.update();
  }

  /** The answer to a request, or nothing for reports and for requests that are to get none. */
  async answer(name: string, request: pb.Message, session: Session): Promise<pb.Message | null> {
    const { control } = this;
    // The session is checked after the wait, since it may have closed meanwhile; then no handler
    // runs.
    if (!(await control.disturb(name, () => session.close())) || !session.isOpen) return null;
    const answer = await this.carryOut(name, request, session);
    control.answered(name, () => session.close());
    return answer;
  }

  private async carryOut(name: string, request: pb.Message, session: Session): Promise<pb.Message | null> {
    const loginHandler = this.loginHandlers.get(name);
    if (loginHandler) return (await loginHandler(request, session)) ?? emptyAnswer(name);
    // Login handlers have had their turn by now, so they alone work without a player.
    if (!session.player) throw new Refusal(-1, '请先登录');
    const answer = await this.playerHandlers.get(name)?.(request, session.player);
    return answer ?? emptyAnswer(name);
  }
}

/** A page of another site, in the same browser, may open sockets to this machine too. */
const isForeign = (origin: string | undefined): boolean =>
  origin !== undefined && !/^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin);

type AnyHandler<Caller> = (
  request: pb.Message,
  caller: Caller,
) => Promise<pb.Message | undefined> | pb.Message;
/**
 * Reads the type of a handler's second argument off its group, so the merged map keeps it.
 */
type CallerOf<Group> = Group extends Handlers<infer Caller> ? Caller : never;

function mergeHandlers<Group extends object>(
  groups: readonly Group[],
): Map<string, AnyHandler<CallerOf<Group>>> {
  const merged = new Map<string, AnyHandler<CallerOf<Group>>>();
  for (const group of groups) {
    for (const [name, handler] of Object.entries(group)) {
      // The maps are built in field initialisers, so a duplicate name stops the server from being
      // constructed.
      if (merged.has(name)) throw new Error(`${name} has two handlers`);
      merged.set(name, handler as AnyHandler<CallerOf<Group>>);
    }
  }
  return merged;
}

/** The acknowledgement of the request's name, else the message with the next id. Reports get none. */
function emptyAnswer(request: string): pb.Message | null {
  if (!request.endsWith('Req')) return null;
  const named = request.replace(/Req$/, 'Ack');
  // GodBeastReq is answered by GodBeastAck if that name exists. A request unknown to nameMap gives
  // NaN as the next id, finds no name and ends in the ErrorAck.
  const answer = pb.nameMap[named] ? named : pb.idMap[pb.nameMap[request]! + 1];
  return answer?.endsWith('Ack') ? pb.decode(answer, new Uint8Array())! : new pb.ErrorAck({ code: 1 });
}
