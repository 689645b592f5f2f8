import { type Callback, device, runCallback, timers } from '#engine';
import { type MessageClass, pb } from '#pb';
import { eventBus, GameEvent } from '../shell/eventBus';
import { dotReporter } from '../shell/platform/dotReporter';
import { platformConfig } from '../shell/platform/platformConfig';
import type { RequestOptions } from './PendingRequest';
import {
  ConnectionEvent,
  type ConnectionParam,
  type HandlerTable,
  notConnected,
  SocketConnection,
} from './SocketConnection';

/** How long a lost game connection rests before it is made anew. */
const RECONNECT_DELAY_MS = 2000;
/** Time between the close of one connection and the opening of the next. */
const SWITCH_DELAY_MS = 100;

/**
 * What the servers take from somebody who has not entered the game. They answer everything else with the end of
 * the session, so that a timer or a red point could keep the player out for good.
 */
const entryMessages = ['LoginReq', 'GetServerListReq', 'EnterGameReq', 'PingReq'];

/** The game's road to the server. */
export class NetService {
  /** The connection: for `isConnected` and `disconnect`. */
  ws!: SocketConnection;
  private reconnectHandler: Callback | null = null;
  /** The server has let the player into the game on this connection. */
  private entered = false;

  create(param: ConnectionParam): void {
    this.ws = new SocketConnection(param);
  }

  /** Ends with the first thing that happens to the connection: open, or closed (without a reason). */
  connect(address: string, handler: HandlerTable): Promise<void> {
    const target = this.is_app_cn_t ? address.replace('wss://', 'ws://') : address;
    dotReporter.startSocketConnect(target);
    this.entered = false;
    this.ws.connect(target);
    this.ws.setHandler(handler, false);
    return new Promise((resolve, reject) => {
      this.ws.once(ConnectionEvent.OPEN, this, () => resolve());
      this.ws.once(ConnectionEvent.CLOSE, this, () => reject());
    });
  }

  /** One build of the native app talks to servers that know no encrypted sockets. */
  get is_app_cn_t(): boolean {
    return device.onNative && platformConfig.lang === 'cn_t';
  }

  /** For reports; one that finds no open connection is lost. */
  send(message: pb.Message): void {
    if (this.mayPass(message)) this.ws.send(message);
  }

  /**
   * Rejects with a `RequestError`, or with a text when no answer came in time. Nobody needs to listen to the
   * rejection.
   */
  sendAndWait<Answer>(
    request: pb.Request<Answer>,
    answerClass?: MessageClass<Answer>,
    options?: RequestOptions,
  ): Promise<Answer> {
    const answer: Promise<Answer> = this.mayPass(request)
      ? this.ws.sendAndWait(request, answerClass, options)
      : Promise.reject(notConnected);
    const isEntry = request instanceof pb.EnterGameReq;
    answer.then(
      () => {
        if (isEntry) this.entered = true;
      },
      () => {},
    );
    return answer;
  }

  /** Installs the table of notification handlers for good. */
  setHandler(table: HandlerTable): void {
    this.ws.setHandler(table, true);
  }

  ntfPrepared(): void {
    this.ws.ntfPrepared();
  }

  /** Connects to a game server and keeps watch: its loss is told on the event bus and mended later. */
  startConnect(address: string, handler: HandlerTable, reconnectHandler: Callback, onOpen: () => void): void {
    this.connect(address, handler).then(onOpen, () => {});
    // One watch is enough when an attempt replaces one that never opened.
    this.reconnectHandler = reconnectHandler;
    this.ws.off(ConnectionEvent.CLOSE, this, this.onGameConnectionLost);
    this.ws.once(ConnectionEvent.CLOSE, this, this.onGameConnectionLost);
  }

  /** Never rejects: the loss of the new connection is told as told under `startConnect`. */
  disconnectAndConnect(address: string, handler: HandlerTable, reconnectHandler: Callback): Promise<void> {
    return new Promise((resolve) => {
      const start = (): void => this.startConnect(address, handler, reconnectHandler, resolve);
      if (!this.ws.isConnected) {
        start();
        return;
      }
      this.ws.offAll();
      this.ws.once(ConnectionEvent.CLOSE, this, () => timers.once(SWITCH_DELAY_MS, this, start));
      this.ws.disconnect(false);
    });
  }

  private mayPass(message: pb.Message): boolean {
    return this.entered || entryMessages.includes(pb.nameOf(message) ?? '');
  }

  private onGameConnectionLost(): void {
    eventBus.event(GameEvent.NET_DISCONNECTED);
    if (!this.ws.autoReconnect) return;
    // That of the lost connection: by then another one may be up, which nobody has to mend.
    const handler = this.reconnectHandler;
    // The host's timer: the frame loop may be at rest.
    setTimeout(() => runCallback(handler), RECONNECT_DELAY_MS);
  }
}

export const netService = new NetService();
