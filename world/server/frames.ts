/** A frame: message id, transaction id, total length, then the message's bytes. All numbers big-endian. */
const headerLength = 8;
/** The length field has 16 bits. */
const longestFrame = 65_535;
const composedId = 8000;

export interface Frame {
  id: number;
  transaction: number;
  body: Uint8Array;
}

/** Clients write 0 as the length and send one frame a socket message, so the message tells the end. */
export function readFrame(message: Buffer): Frame | null {
  if (message.length < headerLength) return null;
  return {
    id: message.readUInt16BE(0),
    transaction: message.readUInt32BE(2),
    body: message.subarray(headerLength),
  };
}

function writeFrame({ id, transaction, body }: Frame): Buffer {
  const frame = Buffer.alloc(headerLength + body.length);
  frame.writeUInt16BE(id, 0);
  frame.writeUInt32BE(transaction, 2);
  frame.writeUInt16BE(Math.min(frame.length, longestFrame), 6);
  frame.set(body, headerLength);
  return frame;
}

/**
 * The socket messages that carry a frame. One that is too long goes in slices; the last slice bears
 * transaction id 1, the real one stands in the sliced frame's own header.
 */
export function packFrame(frame: Frame, limit = longestFrame): Buffer[] {
  const whole = writeFrame(frame);
  if (whole.length <= limit) return [whole];
  const slices: Buffer[] = [];
  const size = limit - headerLength;
  for (let start = 0; start < whole.length; start += size) {
    const last = start + size >= whole.length;
    const body = whole.subarray(start, start + size);
    slices.push(writeFrame({ id: composedId, transaction: last ? 1 : 0, body }));
  }
  return slices;
}
