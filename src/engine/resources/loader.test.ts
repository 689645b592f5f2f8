/*
 * Drives the real loader, Wish and ImageBase against files held as blobs instead of a server. A
 * test registers content under a path with `put`; the replaced `loader.formatUrl` turns that path
 * into its blob address and notes it in `fetched`, so `fetched` tells which paths were asked for
 * and in what order. `fetched` is emptied before each test, but `files` is not, so content put by
 * one test remains for those after it. Network and decoding run in real time and are awaited or
 * polled, while the pauses between tries pass only through `stepFrame`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { stepFrame } from '../time/frameLoop';
import { ImageBase } from '../widgets/ImageBase';
import { LaterPriority, loader } from './Loader';
import { Texture } from './Texture';
import { Wish } from './Wish';

const files = new Map<string, string>();
const fetched: string[] = [];
/**
 * Taken before a spy stands in its place: `breakServer` hands calls back to this one, and reading
 * `window.fetch` at that moment would give the mock itself.
 */
const { fetch } = window;

/** While it lasts, the server answers with this status, or not at all. */
function breakServer(status = 0): () => void {
  // Status 0 is falsy and gives the rejection of a lost connection. Another status gives an answer
  // without a body, which `download` then judges: 404 is a missing file, 503 a failure worth
  // another attempt.
  const broken = vi
    .spyOn(window, 'fetch')
    .mockImplementation(() =>
      status
        ? Promise.resolve(new Response(null, { status }))
        : Promise.reject(new TypeError('Failed to fetch')),
    );
  // The spy stays in place and merely passes calls on to the real `fetch`.
  return () => broken.mockImplementation(fetch);
}

beforeEach(async () => {
  fetched.length = 0;
  loader.formatUrl = (path) => {
    fetched.push(path);
    // An unknown path gets an address that no blob has, so `fetch` rejects. To `download` that is
    // a broken connection, not a `MissingFile`; a test that needs the latter uses
    // `breakServer(404)`.
    return files.get(path) ?? 'blob:missing';
  };
});

function put(path: string, content: BlobPart): void {
  files.set(path, URL.createObjectURL(new Blob([content])));
  // Without this, a result kept from an earlier load of the path could be given instead of the new
  // content.
  loader.clear(path);
}

async function putPicture(path: string, width: number, height: number): Promise<void> {
  const canvas = new OffscreenCanvas(width, height);
  canvas.getContext('2d')!.fillRect(0, 0, width, height);
  put(path, await canvas.convertToBlob());
}

const failure = { message: 'load error' };

describe('a load', () => {
  it('rejects a missing or broken file, and can be tried again', async () => {
    put('broken.json', '{');
    put('broken.png', 'no picture');
    // Three different ways to fail: no file to fetch, text that does not parse, bytes that do not
    // decode. All must end in the same kind of error, carrying the path that was asked for.
    for (const path of ['missing.json', 'broken.json', 'broken.png']) {
      await expect(loader.loadP(path)).rejects.toMatchObject({ ...failure, url: path });
    }
    put('broken.json', '{"now":"whole"}');
    await expect(loader.loadP('broken.json')).resolves.toEqual({ now: 'whole' });
  });

  it('gives a list what came, and fails when nothing did', async () => {
    put('a.json', '1');
    await expect(loader.loadP(['a.json', 'missing.json'])).resolves.toEqual([1, null]);
    await expect(loader.loadP(['missing.json', 'gone.json'])).rejects.toMatchObject(failure);
  });

  it('fetches once for two callers, and goes on for the one who stays', async () => {
    put('shared.json', '"shared"');
    const leaves = loader.loadP('shared.json');
    const stays = loader.request('shared.json').result;
    // Takes back the `loadP` caller only; the ticket from `request` keeps its own claim on the
    // shared transfer.
    loader.cancel('shared.json');
    await expect(leaves).rejects.toMatchObject(failure);
    await expect(stays).resolves.toBe('shared');
    expect(fetched).toEqual(['shared.json']);
    expect(loader.get('shared.json')).toBe('shared');
  });

  it('begins again when the connection breaks in the middle of a file', async () => {
    let pulls = 0;
    const broken = new ReadableStream({
      pull(controller) {
        // The first pull delivers 10 bytes, the second breaks the stream, so the failure strikes
        // in `readBody`, after the answer itself was a success.
        if (pulls++) controller.error(new Error('Connection lost'));
        else controller.enqueue(new Uint8Array(10));
      },
    });
    // Only the first call gets the broken stream. The second attempt reaches the real `fetch`
    // through the spy, which makes the 2 calls counted below.
    const fetch = vi.spyOn(window, 'fetch').mockResolvedValueOnce(new Response(broken));
    put('long.json', '"whole"');
    await expect(loader.loadP('long.json')).resolves.toBe('whole');
    expect(fetch).toHaveBeenCalledTimes(2);
    fetch.mockRestore();
  });

  it('given up by everybody keeps nothing, and the next caller starts anew', async () => {
    put('given-up.json', '1');
    const first = loader.loadP('given-up.json');
    loader.cancel('given-up.json');
    await expect(first).rejects.toMatchObject(failure);
    expect(loader.get('given-up.json')).toBeUndefined();
    await expect(loader.loadP('given-up.json')).resolves.toBe(1);
  });
});

it('Music waits for all that is on its way, whoever fetches it', async () => {
  put('game.json', '{}');
  put('song.json', '{}');
  let arrive = (): void => {};
  // Music is held until `arrive` is called. The song is asked for first, yet the game file passes
  // it.
  loader.letPass(new Promise<void>((resolve) => (arrive = resolve)));
  const music = loader.loadP('song.json', { priority: LaterPriority.MUSIC });
  await loader.loadP('game.json', { priority: LaterPriority.PRELOAD });
  expect(fetched).toEqual(['game.json']);
  arrive();
  await music;
  expect(fetched).toEqual(['game.json', 'song.json']);
});

describe('a sheet', () => {
  it('brings the pictures of its name, also to those who asked before it came', async () => {
    await putPicture('sheets/wares.png', 64, 32);
    put('sheets/wares.st', JSON.stringify({ frames: { sword: { x: 32, y: 0, w: 30, h: 20 } } }));
    const shares: number[] = [];
    const sheet = loader.loadP('sheets/wares.st', { progress: (share) => shares.push(share) });
    // Asked for while the sheet is still on its way. `cutSheet` names the region "wares/sword.png"
    // from the sheet's file name and the frame's key, and `fetched` shows that no separate file of
    // that name was requested.
    const image = new ImageBase('wares/sword.png');
    await sheet;
    await expect.poll(() => image.source).toBe(loader.get('wares/sword.png'));
    expect([image.width, image.height]).toEqual([30, 20]);
    expect(shares[0]).toBeCloseTo(0.9);
    expect(fetched).toEqual(['sheets/wares.st', 'sheets/wares.png']);
    loader.clear('sheets/wares.st');
    expect(loader.get('wares/sword.png')).toBeUndefined();
  });

  it('that was to come later comes at once for who needs one of its pictures', async () => {
    await putPicture('sheets/teas.png', 8, 8);
    put('sheets/teas.st', JSON.stringify({ frames: { cup: { x: 0, y: 0, w: 8, h: 8 } } }));
    put('first.json', '1');
    const first = loader.loadP('first.json');
    void loader.loadP('sheets/teas.st', { priority: LaterPriority.PRELOAD });
    // No file was put under this path, so the cup can only come out of the sheet.
    const cup = loader.loadP('teas/cup.png');
    await first;
    expect(await cup).toBe(loader.get('teas/cup.png'));
  });

  it('of clips repeats long frames, keeps empty ones and plays its first clip only', async () => {
    await putPicture('ani/a.png', 10, 10);
    await putPicture('ani/b.png', 20, 20);
    const clips = {
      files: ['a.png', 'b.png'],
      res: { one: { x: 0, y: 0, w: 5, h: 5 }, two: { x: 1, y: 1, w: 6, h: 7, index: 1 } },
      mc: {
        walk: { frames: [{ res: 'two', x: -3, y: -4, duration: 3 }, {}, { res: 'one' }] },
        run: { frames: [{ res: 'one' }] },
      },
    };
    put('ani/hero.json', JSON.stringify(clips));
    // Only who plays it knows that it is more than data.
    void loader.loadP('ani/hero.json');
    await loader.loadP('ani/hero.json', { type: 'mc' });
    const frames = loader.frames('ani/hero.json');
    // Numbers run over all entries: "two" with duration 3 takes 0 to 2, the empty entry takes 3 as
    // null, "one" takes 4.
    expect(frames.map((frame) => frame?.url ?? null)).toEqual([
      'ani/hero.json#two$$0',
      'ani/hero.json#two$$1',
      'ani/hero.json#two$$2',
      null,
      'ani/hero.json#one$$4',
    ]);
    expect(frames[2]).toMatchObject({ width: 6, height: 7, offsetX: -3, offsetY: -4 });
  });

  it('without one of its pages has failed', async () => {
    await putPicture('ani/first.png', 10, 10);
    // Unlike a list of paths, which gives null for what did not come, a sheet with one lost page
    // fails as a whole.
    put('ani/torn.json', JSON.stringify({ files: ['first.png', 'lost.png'], mc: {}, res: {} }));
    await expect(loader.loadP('ani/torn.json', { type: 'mc' })).rejects.toMatchObject(failure);
  });
});

describe('what is still wanted', () => {
  it('is asked for again until it comes; what stood there before goes when it would say something untrue', async () => {
    await putPicture('old.png', 40, 10);
    await putPicture('new.png', 10, 40);
    await loader.loadP('old.png');
    const image = new ImageBase('old.png');
    const errors: string[] = [];
    image.on('error', errors, (path: string) => errors.push(path));
    const repair = breakServer();
    image.skin = 'new.png';
    await expect.poll(() => errors).toEqual(['new.png']);
    expect(image.height).toBe(10);
    stepFrame(300);
    expect(image.source).toBeNull();
    repair();
    // 300 and 700 make 1000, the first pause of a `Wish`. The repair has to come before this step,
    // or the next try would fail as well.
    stepFrame(700);
    await expect.poll(() => image.height).toBe(40);
  });

  it('is not asked for again when it does not exist, nor when nobody wants it any more', async () => {
    const outcomes: boolean[] = [];
    for (const status of [404, 503]) {
      const repair = breakServer(status);
      const wish = new Wish(
        () => loader.loadP(`gone${status}.json`),
        () => {},
        (isMissing) => outcomes.push(isMissing),
      );
      await expect.poll(() => outcomes.length).toBe(fetched.length);
      // Only the 503 leaves a timer for another try, which `end` clears. The 404 wish must be over
      // by itself.
      if (status === 503) wish.end();
      repair();
    }
    // Longer than the longest pause of 30 seconds, so a timer left behind would run and add to
    // `fetched`.
    stepFrame(60_000);
    expect([outcomes, fetched]).toEqual([
      [true, false],
      ['gone404.json', 'gone503.json'],
    ]);
  });

  it('brings its sheet along, which may be the only place where it lies', async () => {
    await putPicture('sheets/tools.png', 64, 32);
    put('sheets/tools.st', JSON.stringify({ frames: { axe: { x: 0, y: 0, w: 30, h: 20 } } }));
    const repair = breakServer();
    const sheet = loader.loadP('sheets/tools.st');
    const image = new ImageBase('tools/axe.png');
    await expect(sheet).rejects.toMatchObject(failure);
    repair();
    stepFrame(1000);
    await expect.poll(() => image.width).toBe(30);
    expect(fetched).not.toContain('tools/axe.png');
  });
});

describe('a picture', () => {
  it('shows the last skin it was given, and tells of one that is missing', async () => {
    await putPicture('wide.png', 40, 10);
    await putPicture('tall.png', 10, 40);
    const image = new ImageBase('wide.png');
    image.skin = 'tall.png';
    await expect.poll(() => image.height).toBe(40);
    const missing = new Promise((resolve) => image.on('error', null, resolve));
    image.skin = 'missing.png';
    expect(await missing).toBe('missing.png');
    // Already loaded, so the texture must be there at once, without waiting.
    image.skin = 'tall.png';
    expect(image.source).toBeInstanceOf(Texture);
  });
});
