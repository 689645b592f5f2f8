/*
 * Tests the connection service against a fake socket: login, the gate before the game is entered,
 * the switch between servers and the mending of lost connections. The tests play the server
 * through `FakeSocket.last`, the newest socket, and act as the client through `net`, which is
 * rebuilt for each test. Two clocks are moved by hand: `stepFrame` drives the engine's frame
 * timers, `vi.advanceTimersByTime` the host's `setTimeout`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { device, setErrorReporter, stepFrame } from '#engine';
import { pb } from '#pb';
import { eventBus, GameEvent } from '../shell/eventBus';
import { platformConfig } from '../shell/platform/platformConfig';
import { FakeSocket, frame } from './FakeSocket';
import { NetService } from './netService';

const reconnect = vi.fn();
const disconnected = vi.fn();
let net: NetService;

const enterGame = () => net.disconnectAndConnect('ws://game/ws', {}, reconnect);

// Vitest runs the returned function after each test. The mocks live as long as the module, so
// their counts must be cleared here.
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  setErrorReporter((error) => {
    throw error;
  });
  vi.clearAllMocks();
  eventBus.on(GameEvent.NET_DISCONNECTED, disconnected, disconnected);
  net = new NetService();
  net.create({});
  return () => {
    eventBus.off(GameEvent.NET_DISCONNECTED, disconnected, disconnected);
    vi.useRealTimers();
    vi.unstubAllGlobals();
    setErrorReporter(console.error);
  };
});

describe('a connection to the login server', () => {
  it('ends its promise once, and its loss raises nothing', async () => {
    const connected = net.connect('ws://login/ws', {});
    FakeSocket.last.open();
    await expect(connected).resolves.toBeUndefined();
    FakeSocket.last.serverClose();
    // This is well past the 2000 ms after which a lost game connection would be mended.
    vi.advanceTimersByTime(5000);
    expect([disconnected, reconnect].map((mock) => mock.mock.calls.length)).toEqual([0, 0]);
  });

  it.each([
    { address: 'ws://login/ws', fail: () => FakeSocket.last.serverClose() },
    { address: 'login', fail: () => stepFrame(16) },
  ])('rejects without a reason when $address cannot be reached', async ({ address, fail }) => {
    // Failing to connect is expected here, so the throwing reporter from `beforeEach` is replaced.
    setErrorReporter(() => {});
    const connected = net.connect(address, {});
    fail();
    await expect(connected).rejects.toBeUndefined();
  });
});

it.each([
  { onNative: true, lang: 'cn_t', scheme: 'ws:' },
  { onNative: true, lang: 'cn', scheme: 'wss:' },
  { onNative: false, lang: 'cn_t', scheme: 'wss:' },
])('leaves out encryption only for the build whose servers know none: $lang, native $onNative', (build) => {
  // Kept to be put back at the end, because later tests share the same configuration object.
  const { lang } = platformConfig;
  Object.assign(device, { onNative: build.onNative });
  platformConfig.lang = build.lang;
  net.connect('wss://login/ws', {});
  expect(new URL(FakeSocket.last.url).protocol).toBe(build.scheme);
  Object.assign(device, { onNative: false });
  platformConfig.lang = lang;
});

it('lets only the entry through until the player is in the game', async () => {
  const connected = enterGame();
  FakeSocket.last.open();
  await connected;
  const { sent } = FakeSocket.last;
  // Neither message passes before the entry: the request rejects with code -1, while the report is
  // dropped silently. That is why `sent` holds a single item after the entry request.
  const refused = net.sendAndWait(new pb.PreferenceSetReq());
  net.send(new pb.StepReq());
  await expect(refused).rejects.toMatchObject({ code: -1 });
  const entry = net.sendAndWait(new pb.EnterGameReq());
  expect(sent).toHaveLength(1);
  FakeSocket.last.receive(frame(new pb.EnterGameAck(), 1));
  // `sendAndWait` attached its own `then` earlier, so `entered` is already true when this line
  // continues.
  await entry;
  void net.sendAndWait(new pb.PreferenceSetReq());
  net.send(new pb.StepReq());
  expect(sent).toHaveLength(3);
});

describe('the switch to a game server', () => {
  it('waits 100 ms after the old connection has closed and tells nobody of its end', async () => {
    net.connect('ws://login/ws', {});
    FakeSocket.last.open();
    const connected = enterGame();
    // 90 and then 110 ms lie on either side of the 100 ms delay: the old address must still be the
    // latest at first, and the new one afterwards.
    stepFrame(90);
    expect(FakeSocket.last.url).toBe('ws://login/ws');
    stepFrame(20);
    expect(FakeSocket.last.url).toBe('ws://game/ws');
    FakeSocket.last.open();
    await connected;
    expect(disconnected).not.toHaveBeenCalled();

    // Now a watched game connection is replaced. Its watch has to be removed before the close, or
    // the switch would count as a loss.
    const another = enterGame();
    stepFrame(110);
    FakeSocket.last.open();
    await another;
    expect(disconnected).not.toHaveBeenCalled();
  });
});

describe('the loss of a game connection', () => {
  it.each([
    { cause: 'of itself', end: () => FakeSocket.last.serverClose(), reconnects: 1 },
    { cause: 'by the client', end: () => net.ws.disconnect(false), reconnects: 0 },
  ])('$cause is told, and mended $reconnects times', async ({ end, reconnects }) => {
    const connected = enterGame();
    FakeSocket.last.open();
    await connected;
    end();
    expect(disconnected).toHaveBeenCalledOnce();
    // One millisecond short of the delay nothing may have happened; the next one completes the
    // 2000.
    vi.advanceTimersByTime(1999);
    expect(reconnect).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1);
    expect(reconnect).toHaveBeenCalledTimes(reconnects);
  });

  it('is mended once, also when an attempt replaced one that never opened', () => {
    // The first attempt never opened, so the second starts at once without a close in between. It
    // must replace the first one's watch, or the single close would be told twice.
    enterGame();
    enterGame();
    FakeSocket.last.serverClose();
    vi.advanceTimersByTime(5000);
    expect([disconnected, reconnect].map((mock) => mock.mock.calls.length)).toEqual([1, 1]);
  });
});
