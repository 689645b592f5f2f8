/*
 * Lets a test play the server without a network: it opens the connection, looks at what the client
 * has `sent`, delivers frames and closes. The client creates the socket itself, so the test gets
 * hold of it through `FakeSocket.last`. `frame` and `slices` build what `receive` delivers, both
 * with the header of eight bytes that `frameBytes` writes.
 */
import { pb } from '#pb';

/** Stands in for the browser's WebSocket in tests: the test is the server. */
export class FakeSocket {
  static readonly CONNECTING = 0;
  static readonly OPEN = 1;
  static readonly CLOSING = 2;
  static readonly CLOSED = 3;
  static last: FakeSocket;

  readyState = FakeSocket.CONNECTING;
  binaryType = 'blob';
  readonly sent: Uint8Array[] = [];
  onopen: ((event: object) => void) | null = null;
  onclose: (() => void) | null = null;
  onerror: (() => void) | null = null;
  onmessage: ((event: { data: ArrayBuffer }) => void) | null = null;

  constructor(readonly url: string) {
    new URL(url); // throws like the browser's
    FakeSocket.last = this;
  }

  send(bytes: Uint8Array): void {
    this.sent.push(bytes);
  }

  close(): void {
    // Reports the close at once, without passing through `CLOSING`.
    this.serverClose();
  }

  open(): void {
    this.readyState = FakeSocket.OPEN;
    this.onopen?.({});
  }

  serverClose(): void {
    this.readyState = FakeSocket.CLOSED;
    this.onclose?.();
  }

  receive(...frames: Uint8Array[]): void {
    // All frames arrive in a single message, so the client has to part them by their lengths.
    this.onmessage?.({ data: joinFrames(frames).buffer });
  }
}

/** A frame as the server writes it. */
export function frame(message: pb.Message, transactionId = 0): Uint8Array {
  const body = pb.encode(message);
  return frameBytes(pb.nameMap[pb.nameOf(message)!]!, transactionId, body);
}

/** The same as slices of `size` bytes, which the server uses for answers beyond 64 KB. */
export function slices(message: pb.Message, transactionId: number, size: number): Uint8Array[] {
  const whole = frame(message, transactionId);
  const parts: Uint8Array[] = [];
  for (let offset = 0; offset < whole.length; offset += size) {
    // For 25 bytes and a `size` of 10 the offsets are 0, 10 and 20, and only 20 + 10 reaches the
    // end. That slice carries 1 and the others 0; the transaction id itself is in the header
    // inside the first slice.
    const isLast = offset + size >= whole.length;
    parts.push(frameBytes(pb.nameMap.ComposeDataAck!, isLast ? 1 : 0, whole.slice(offset, offset + size)));
  }
  return parts;
}

export function joinFrames(frames: Uint8Array[]): Uint8Array<ArrayBuffer> {
  // The copy has a buffer of its own with exactly these bytes, which is what `receive` passes on.
  return Uint8Array.from(frames.flatMap((bytes) => [...bytes]));
}

function frameBytes(id: number, transactionId: number, body: Uint8Array): Uint8Array {
  const bytes = new Uint8Array(8 + body.length);
  const header = new DataView(bytes.buffer);
  header.setUint16(0, id);
  header.setUint32(2, transactionId);
  // The length includes the header and has only 16 bits, so a body can have 65527 bytes at most.
  header.setUint16(6, bytes.length);
  bytes.set(body, 8);
  return bytes;
}
