import { callLater, clearCallLater, device, EventDispatcher, Handler, reportError, timers } from '#engine';
import { type MessageClass, pb } from '#pb';
import { dotReporter } from '../shell/platform/dotReporter';
import { isTimeout, PendingRequest, type RequestOptions } from './PendingRequest';

/** Functions by "on" and the name of a message; `onUnknownPacket` takes what has none. */
export type HandlerTable = Readonly<Record<string, MessageHandler | undefined>>;
// biome-ignore lint/suspicious/noExplicitAny: each handler names the message that its key promises
export type MessageHandler = (message: any, transactionId: number) => void;

export interface ConnectionParam {
  /** Called one frame after every error that the server sends. */
  errorSpawnImpl?: (code: number, message: string) => void;
  [key: string]: unknown;
}

/** What a request is rejected with when the server refuses it or the connection is not open (code -1). */
export interface RequestError {
  code: number;
  message: string;
  handled?: boolean;
}

/** The code of a refused request; nothing for any other reason. */
export const refusalCode = (reason: unknown): number | undefined =>
  (reason as Partial<RequestError> | null | undefined)?.code;

export const notConnected: RequestError = { code: -1, message: '连接已断开' };

export const ConnectionEvent = { OPEN: 'open', CLOSE: 'close', ERROR: 'error' } as const;

interface Frame {
  id: number;
  transactionId: number;
  body: Uint8Array;
}

/** Message id, transaction id and length of the whole frame: big-endian, 2 + 4 + 2 bytes. */
const HEADER_SIZE = 8;
/** On a slice of a large answer this transaction id marks the last one. */
const LAST_SLICE = 1;

/** Browsers wait for minutes until a server that says nothing counts as unreachable. */
const OPEN_TIMEOUT_MS = 10_000;
/** A phone that changes networks leaves sockets behind that nobody closes. One late answer proves nothing yet. */
const SILENT_TIMEOUTS = 2;

/** The one connection to the server: frames, transaction ids, and whom a message belongs to. */
export class SocketConnection extends EventDispatcher {
  readonly param: ConnectionParam;
  private socket: WebSocket | null = null;
  private address = '';
  private connected = false;
  private reconnects = true;
  private transactionCounter = 0;
  private readonly pendingRequests = new Map<number, PendingRequest>();
  /** Notifications wait here until the game can take them; none after that. */
  private deferredFrames: Frame[] | null = [];
  private slices: Uint8Array[] = [];
  private messageHandler: HandlerTable | null = null;
  private handlerLocked = false;
  private receivedMessages = 0;
  /** Requests in a row that nothing at all has answered. */
  private silentTimeouts = 0;
  private lastSilentFrame = 0;

  constructor(param?: ConnectionParam) {
    super();
    this.param = { ...param };
  }

  get isConnected(): boolean {
    return this.connected;
  }

  /** A request has no answer yet. */
  get isWaiting(): boolean {
    return this.pendingRequests.size > 0;
  }

  /** Whether a lost game connection is to be made anew. */
  get autoReconnect(): boolean {
    return this.reconnects;
  }

  connect(address: string): void {
    this.reconnects = true;
    this.connected = false;
    this.slices = [];
    this.abandonSocket();
    this.address = address;
    this.silentTimeouts = 0;
    timers.once(OPEN_TIMEOUT_MS, this, this._handleClose);
    try {
      this.socket = this.openSocket(address);
    } catch (error) {
      // An address that the browser refuses is one more server that can't be reached.
      reportError(error);
      callLater(this, this._handleClose);
    }
  }

  /** Answers true when there was nothing to close. */
  disconnect(autoReconnect: boolean): boolean {
    this.reconnects = autoReconnect;
    if (!this.connected) return true;
    this.connected = false;
    // A dead line and the native runtime tell of the close much later, if at all.
    callLater(this, this._handleClose);
    this.socket!.close();
    return false;
  }

  /** Answers the transaction id, or 0 when the connection isn't open. */
  send(message: pb.Message): number {
    if (!this.connected || this.socket!.readyState >= WebSocket.CLOSING) return 0;
    const name = pb.nameOf(message);
    const id = name && pb.nameMap[name];
    if (!id) throw new Error(`${name ?? 'A plain object'} has no message id`);
    const body = pb.encode(message);
    const frame = new Uint8Array(HEADER_SIZE + body.length);
    frame.set(body, HEADER_SIZE);
    const header = new DataView(frame.buffer);
    header.setUint16(0, id);
    // 0 means "not sent", so the counter skips it when it has gone round.
    this.transactionCounter = (this.transactionCounter + 1) >>> 0 || 1;
    header.setUint32(2, this.transactionCounter);
    // The length stays 0: a client frame always fills its socket message.
    this.socket!.send(frame);
    return this.transactionCounter;
  }

  /** The answer is found by its transaction id; its class only tells the type. */
  sendAndWait<Answer>(
    request: pb.Request<Answer>,
    _answerClass?: MessageClass<Answer>,
    options?: RequestOptions,
  ): Promise<Answer> {
    return new Promise((resolve, reject) => {
      const transactionId = this.send(request);
      if (transactionId === 0) {
        reject(notConnected);
        return;
      }
      const pending = PendingRequest.create();
      pending.name = pb.nameOf(request)!;
      const onClear = Handler.create(this, this.clearPendingReq, [transactionId]);
      const heardBefore = this.receivedMessages;
      const onFailed = (reason: unknown): void => {
        reject(reason);
        if (isTimeout(reason) && heardBefore === this.receivedMessages) this.onSilence();
      };
      pending.open(resolve as (answer: pb.Message) => void, onFailed, onClear, options);
      this.pendingRequests.set(transactionId, pending);
    });
  }

  /** A locked handler stays in force for good. */
  setHandler(handler: HandlerTable, lock: boolean): void {
    if (this.handlerLocked) return;
    this.messageHandler = handler;
    this.handlerLocked = lock;
  }

  /** Hands over the notifications held back so far; from now on they are delivered as they come. */
  ntfPrepared(): void {
    const frames = this.deferredFrames ?? [];
    this.deferredFrames = null;
    for (const frame of frames) this.deliver(frame);
  }

  onOpen(event: Event): void {
    this.connected = true;
    timers.clear(this, this._handleClose);
    this.socket!.binaryType = 'arraybuffer';
    dotReporter.socketConnectSucess(this.address);
    this.event(ConnectionEvent.OPEN, event);
  }

  onMessage(event: MessageEvent<ArrayBuffer | null>): void {
    this.receivedMessages++;
    this.silentTimeouts = 0;
    if (!event.data) {
      dotReporter.websocketDataNull(event);
      return;
    }
    try {
      for (const frame of readFrames(event.data)) this.receive(frame);
    } catch (error) {
      reportError(error);
    }
  }

  appendComposeData(transactionId: number, bytes: Uint8Array): void {
    this.slices.push(bytes);
    if (transactionId === LAST_SLICE) this.touchComposeData();
  }

  /** The joined slices are one frame; its length field can't hold the true length and says nothing. */
  touchComposeData(): void {
    const bytes = joinBytes(this.slices);
    this.slices = [];
    if (bytes.length < HEADER_SIZE) {
      reportError(new RangeError('A sliced answer is cut short'));
      return;
    }
    const header = new DataView(bytes.buffer);
    this.deliver({
      id: header.getUint16(0),
      transactionId: header.getUint32(2),
      body: bytes.subarray(HEADER_SIZE),
    });
  }

  handlerMessage(transactionId: number, name: string, message: pb.Message): void {
    const pending = this.pendingRequests.get(transactionId);
    if (message instanceof pb.ErrorAck) {
      this.onErrorAck(message);
      pending?.reject({
        code: message.code,
        message: message.message,
        handled: false,
      } satisfies RequestError);
    } else if (pending) {
      pending.resolve(message);
    } else {
      const table = this.messageHandler;
      const handler = table?.[`on${name}`] ?? table?.onUnknownPacket;
      handler?.call(table, message, transactionId);
    }
    pending?.clear();
  }

  /** A closure for each error: the queue would merge calls of one method. */
  onErrorAck({ code, message }: pb.ErrorAck): void {
    callLater(this, () => this.param.errorSpawnImpl?.(code, message));
  }

  onClose(): void {
    if (device.onNative) callLater(this, this._handleClose);
    else this._handleClose();
  }

  _handleClose(): void {
    this.abandonSocket();
    this.connected = false;
    this.slices = [];
    this.event(ConnectionEvent.CLOSE);
  }

  onError(): void {
    this.connected = false;
    this.event(ConnectionEvent.ERROR);
  }

  clearPendingReq(transactionId: number): void {
    this.pendingRequests.delete(transactionId);
  }

  private onSilence(): void {
    // After a sleep all that waited ends in one frame, and the answers may be about to be read.
    if (this.lastSilentFrame === timers.frame) return;
    this.lastSilentFrame = timers.frame;
    if (++this.silentTimeouts >= SILENT_TIMEOUTS) this._handleClose();
  }

  /** Nobody may go on with a session that the server has ended. */
  private receive(frame: Frame): void {
    const name = pb.idMap[frame.id];
    if (name === undefined) return;
    if (this.deferredFrames && name.includes('Ntf') && name !== 'KickUserNtf')
      this.deferredFrames.push(frame);
    else if (name === 'ComposeDataAck') this.appendComposeData(frame.transactionId, frame.body);
    else this.deliver(frame);
  }

  /** A damaged message or a failing handler costs that message only. */
  private deliver({ id, transactionId, body }: Frame): void {
    const name = pb.idMap[id];
    try {
      const message = name === undefined ? undefined : pb.decode(name, body);
      if (message) this.handlerMessage(transactionId, name!, message);
    } catch (error) {
      reportError(new Error(`Message ${name} failed`, { cause: error }));
    }
  }

  private openSocket(address: string): WebSocket {
    const socket = new WebSocket(address);
    socket.onopen = (event) => this.onOpen(event);
    socket.onclose = () => this.onClose();
    socket.onerror = () => this.onError();
    socket.onmessage = (event) => this.onMessage(event);
    return socket;
  }

  /** Left to itself, a socket that is still connecting would become a second session that nobody reads. */
  private abandonSocket(): void {
    // The end of the old socket would end the new connection.
    clearCallLater(this, this._handleClose);
    timers.clear(this, this._handleClose);
    const socket = this.socket;
    if (!socket) return;
    this.socket = null;
    socket.onopen = socket.onclose = socket.onerror = socket.onmessage = null;
    socket.close();
  }
}

/** The frames of one socket message. Throws where a length is impossible: what follows can't be read. */
function* readFrames(data: ArrayBuffer): Generator<Frame> {
  const view = new DataView(data);
  let offset = 0;
  while (offset < data.byteLength) {
    const rest = data.byteLength - offset;
    const length = rest < HEADER_SIZE ? 0 : view.getUint16(offset + 6);
    if (length < HEADER_SIZE || length > rest) {
      throw new RangeError(`Frame of ${length} bytes where ${rest} are left`);
    }
    yield {
      id: view.getUint16(offset),
      transactionId: view.getUint32(offset + 2),
      body: new Uint8Array(data, offset + HEADER_SIZE, length - HEADER_SIZE),
    };
    offset += length;
  }
}

function joinBytes(parts: Uint8Array[]): Uint8Array<ArrayBuffer> {
  const joined = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    joined.set(part, offset);
    offset += part.length;
  }
  return joined;
}
