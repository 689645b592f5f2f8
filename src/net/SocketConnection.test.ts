/*
 * Drives a SocketConnection through a fake WebSocket and hand-stepped frames instead of a server
 * and a clock. Each test starts with a new, open connection whose transaction ids count from 1, so
 * answers can be framed by hand with 1 or 2. Messages go in through the fake socket and come out
 * as settled promises, calls of the shared handler mocks or reported errors. Deadlines and queued
 * calls move on when a test steps a frame, so the order of steps and awaits matters.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { device, setErrorReporter, stepFrame } from '#engine';
import { pb } from '#pb';
import { FakeSocket, frame, joinFrames, slices } from './FakeSocket';
import { ConnectionEvent, SocketConnection } from './SocketConnection';

const errors = vi.fn();
const spawnedErrors = vi.fn();
const handlers = {
  onTaskInfoNtf: vi.fn(),
  onPingAck: vi.fn(),
  onKickUserNtf: vi.fn(),
  onUnknownPacket: vi.fn(),
};
let connection: SocketConnection;
let socket: FakeSocket;

function open(): void {
  connection.connect('ws://game/ws');
  socket = FakeSocket.last;
  socket.open();
}

beforeEach(() => {
  // The stub must stand before open(): the connection looks WebSocket up when it connects and
  // again on a send.
  vi.stubGlobal('WebSocket', FakeSocket);
  setErrorReporter(errors);
  vi.clearAllMocks();
  connection = new SocketConnection({ errorSpawnImpl: spawnedErrors });
  connection.setHandler(handlers, true);
  open();
  return () => {
    vi.unstubAllGlobals();
    setErrorReporter(console.error);
  };
});

/** The same slice without a body. */
const emptySlice = (slice: Uint8Array): Uint8Array => Uint8Array.of(...slice.subarray(0, 6), 0, 8);
const ping = () => connection.sendAndWait(new pb.PingReq(), pb.PingAck);
const task = (taskId: number) => new pb.TaskInfoNtf({ taskId });

describe('sending', () => {
  // The counter outlives the socket, so the second frame carries 2: id 1435 as the bytes 5 and
  // 155, then four bytes of transaction id and two of length.
  it('numbers frames across connections and leaves their length 0', () => {
    expect(connection.send(new pb.StepReq({ step: 3 }))).toBe(1);
    open();
    connection.send(new pb.PingReq());
    expect(FakeSocket.last.sent).toEqual([Uint8Array.of(1435 >> 8, 1435 & 255, 0, 0, 0, 2, 0, 0)]);
  });

  it('refuses what has no message id and writes nothing', async () => {
    expect(() => connection.send(new pb.Int32Map())).toThrow('Int32Map');
    expect(() => connection.send({})).toThrow();
    expect(socket.sent).toEqual([]);
  });

  // Without an open connection send answers 0 before it touches the counter, so the first frame
  // after opening still gets 1.
  it('fails at once without an open connection, whose counter rests', async () => {
    connection.connect('ws://game/ws');
    await expect(ping()).rejects.toEqual({ code: -1, message: '连接已断开' });
    FakeSocket.last.open();
    expect(connection.send(new pb.PingReq())).toBe(1);
  });
});

describe('a socket message', () => {
  // Tasks 1 and 2 wait because their name contains Ntf. MyBidNft doesn't contain it, so it goes
  // out at once and, having no handler of its own, to onUnknownPacket.
  it('answers requests at once and holds notifications until the game is ready', async () => {
    const [first, second] = [ping(), ping()];
    socket.receive(
      frame(new pb.PingAck({ ts: 10 }), 1),
      frame(task(1)),
      frame(new pb.MyBidNft()),
      frame(new pb.PingAck({ ts: 20 }), 2),
      frame(task(2)),
      frame(new pb.KickUserNtf()), // nobody may go on with a session that is over
    );
    expect(handlers.onKickUserNtf).toHaveBeenCalledOnce();
    expect([(await first).ts, (await second).ts]).toEqual([10, 20]);
    expect(handlers.onUnknownPacket).toHaveBeenCalledOnce();
    expect(handlers.onTaskInfoNtf).not.toHaveBeenCalled();

    connection.ntfPrepared();
    socket.receive(frame(task(3)));
    // A second call finds nothing held back, so no task is delivered twice.
    connection.ntfPrepared();
    expect(handlers.onTaskInfoNtf.mock.calls.map(([message]) => message.taskId)).toEqual([1, 2, 3]);
  });

  // An id without a name is skipped in silence, while a body that can't be decoded is caught for
  // that frame alone and reported. In the second row the length 9 leaves one body byte, 8, which
  // is a field tag with no value behind it.
  it.each([
    { harm: 'an unknown id', bytes: Uint8Array.of(0x1b, 0x58, 0, 0, 0, 0, 0, 9, 1), reports: 0 },
    { harm: 'a damaged body', bytes: Uint8Array.of(1435 >> 8, 156, 0, 0, 0, 0, 0, 9, 8), reports: 1 },
  ])('loses nothing else to $harm', async ({ bytes, reports }) => {
    const [first, second] = [ping(), ping()];
    socket.receive(frame(new pb.PingAck(), 1), bytes, frame(new pb.PingAck(), 2));
    await Promise.all([first, second]);
    expect(errors).toHaveBeenCalledTimes(reports);
  });

  it('loses nothing else to a handler that throws, held back or not', () => {
    handlers.onTaskInfoNtf.mockImplementationOnce(() => {
      throw new Error('broken');
    });
    socket.receive(frame(task(1)), frame(task(2)));
    connection.ntfPrepared();
    handlers.onTaskInfoNtf.mockImplementationOnce(() => {
      throw new Error('broken');
    });
    socket.receive(frame(task(3)), frame(task(4)));
    expect(handlers.onTaskInfoNtf).toHaveBeenCalledTimes(4);
    expect(errors).toHaveBeenCalledTimes(2);
  });

  // Frames are read one by one, so the first is delivered before the bad length throws. The three
  // rows claim a byte more than is left, have 3 bytes where a header needs 8, and give a length of
  // 7, less than the header itself. The next socket message is read afresh.
  it.each([
    { harm: 'is cut short', bytes: frame(new pb.PingAck({ ts: 5 }), 2).slice(0, -1) },
    { harm: 'ends in its header', bytes: Uint8Array.of(0, 8, 0) },
    { harm: 'has an impossible length', bytes: Uint8Array.of(0, 8, 0, 0, 0, 2, 0, 7) },
  ])('keeps what stands before a frame that $harm', async ({ bytes }) => {
    const answer = ping();
    socket.receive(frame(new pb.PingAck({ ts: 7 }), 1), bytes);
    expect((await answer).ts).toBe(7);
    expect(errors).toHaveBeenCalledOnce();
    socket.receive(frame(new pb.PingAck()));
    expect(handlers.onPingAck).toHaveBeenCalledOnce();
  });
});

describe('an answer in slices', () => {
  const answer = new pb.GetGameDbAck({ data: ['[1,"一"]', '[2,"二"]'] });

  // The slices are joined as bytes before anything is decoded, so a cut inside a character of
  // several bytes does no harm.
  it('is joined under its own transaction id', async () => {
    const rows = connection.sendAndWait(new pb.GetGameDbReq());
    socket.receive(joinFrames(slices(answer, 1, 6)));
    expect((await rows).data).toEqual(answer.data);
  });

  it('that is cut short costs nothing else', async () => {
    const request = ping();
    const [slice] = slices(answer, 1, 100);
    // The joined slices hold 0 bytes, less than a header. That is reported and not thrown, since a
    // throw would end the reading and lose the PingAck behind it.
    socket.receive(emptySlice(slice!), frame(new pb.PingAck({ ts: 7 }), 1));
    expect((await request).ts).toBe(7);
    expect(errors).toHaveBeenCalledOnce();
  });

  // Slices left over would be joined in front of the new ones and spoil the answer.
  it.each(['close', 'replace'])('forgets slices of a connection that it had to %s', async (end) => {
    socket.receive(...slices(answer, 1, 6).slice(0, 2));
    if (end === 'close') socket.serverClose();
    open();
    const rows = connection.sendAndWait(new pb.GetGameDbReq());
    socket.receive(...slices(answer, 1, 6));
    expect((await rows).data).toEqual(answer.data);
  });
});

describe('errors of the server', () => {
  it('reject their request and are each told one frame later', async () => {
    const request = ping();
    socket.receive(
      frame(new pb.ErrorAck({ code: 3, message: '不足' }), 1),
      frame(new pb.ErrorAck({ code: -4, message: '重登' })),
    );
    await expect(request).rejects.toEqual({ code: 3, message: '不足', handled: false });
    expect(spawnedErrors).not.toHaveBeenCalled();
    stepFrame(16);
    expect(spawnedErrors.mock.calls).toEqual([
      [3, '不足'],
      [-4, '重登'],
    ]);
  });
});

describe('time', () => {
  it('ends a request; its late answer comes like a push', async () => {
    const outcome = ping().catch((reason) => reason);
    const patient = connection.sendAndWait(new pb.PingReq(), pb.PingAck, { timeout: 12_000 });
    // The deadline of 10,000 ms falls in the short second frame, at 10,010. A single frame of that
    // length would count as a sleep and earn the request another 1,000 ms.
    stepFrame(9_990);
    stepFrame(20);
    expect(await outcome).toBe('PingReq,timeout');
    socket.receive(frame(new pb.PingAck(), 1), frame(new pb.PingAck({ ts: 2 }), 2));
    expect(handlers.onPingAck).toHaveBeenCalledOnce();
    expect((await patient).ts).toBe(2);
  });
});

describe('a line on which nothing comes', () => {
  const closed = vi.fn();
  beforeEach(() => {
    connection.on(ConnectionEvent.CLOSE, closed, closed);
  });
  const timeOut = async (): Promise<void> => {
    const request = ping();
    stepFrame(9_990);
    stepFrame(20);
    await request.catch(() => {});
  };

  // The count of silent timeouts goes to 1, back to 0 with the notification, which counts though
  // it is held back, then to 1 and to 2, where the line is given up.
  it('is given up when two requests in a row find no answer', async () => {
    await timeOut();
    socket.receive(frame(task(1))); // late, but alive
    await timeOut();
    expect(connection.isConnected).toBe(true);
    await timeOut();
    expect([connection.isConnected, closed.mock.calls.length, socket.readyState]).toEqual([
      false,
      1,
      FakeSocket.CLOSED,
    ]);
  });

  // The long frame gives each request 1,000 ms more, but only once, so the frame of 1,001 ms ends
  // the other two. Since a message was read meanwhile, their timeouts don't count as silence.
  it('is not taken for dead after a sleep: what has come meanwhile is read, and all else ends at once', async () => {
    const requests = [ping(), ping(), ping()];
    stepFrame(600_000);
    socket.receive(frame(new pb.PingAck({ ts: 1 }), 1));
    stepFrame(1001);
    const outcomes = await Promise.allSettled(requests);
    expect(outcomes.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'rejected']);
    expect(connection.isConnected).toBe(true);
  });

  it('is given up when the server never opens it', () => {
    connection.connect('ws://game/ws');
    stepFrame(10_001);
    expect(closed).toHaveBeenCalledOnce();
    stepFrame(10_001);
    expect(closed).toHaveBeenCalledOnce();
  });

  it('is left at once, though its close never comes', () => {
    socket.close = () => {};
    connection.disconnect(true);
    stepFrame(16);
    expect(closed).toHaveBeenCalledOnce();
  });
});

it('closes a socket that another one replaces', () => {
  const first = socket;
  open();
  expect(first.readyState).toBe(FakeSocket.CLOSED);
  expect(connection.isConnected).toBe(true);
});

describe('in the native app', () => {
  const closed = vi.fn();
  beforeEach(() => {
    Object.assign(device, { onNative: true });
    connection.on(ConnectionEvent.CLOSE, closed, closed);
    return () => Object.assign(device, { onNative: false });
  });

  // The rows hold functions because the table is built before a test has a socket. After a close
  // by the client, the late close of the server finds the socket's handlers already removed.
  it.each([
    { end: 'the server', close: () => socket.serverClose(), later: () => {} },
    { end: 'the client', close: () => connection.disconnect(false), later: () => socket.serverClose() },
  ])('tells of a close by $end once, with the next frame', ({ close, later }) => {
    close();
    expect(closed).not.toHaveBeenCalled();
    stepFrame(16);
    later();
    stepFrame(16);
    expect(closed).toHaveBeenCalledOnce();
  });

  // disconnect has queued the end of the old connection. connect must take it off the queue, or
  // the next frame would close the new socket.
  it('never takes the close of an old socket for that of the new one', () => {
    connection.disconnect(false);
    open();
    stepFrame(16);
    expect(closed).not.toHaveBeenCalled();
    expect(connection.isConnected).toBe(true);
  });
});
