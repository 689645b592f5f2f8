/*
 * Checks which state pictures buttons and check boxes request when their normal picture was loaded
 * alone. The setup answers paths with one generated picture, or with a 404 for lock pictures, and
 * records them in asked, which both tests share.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { type ButtonBase, loader, NodeEvent, setErrorReporter } from '#engine';
import { runFrames, settle } from '../testing';
import { Button } from './Button';
import { CheckBox } from './CheckBox';

const asked: string[] = [];

beforeAll(async () => {
  setErrorReporter(() => {});
  const canvas = new OffscreenCanvas(20, 20);
  canvas.getContext('2d');
  const picture = URL.createObjectURL(await canvas.convertToBlob());
  loader.formatUrl = (path) => {
    asked.push(path);
    return path.includes('$lock') ? 'nowhere' : picture;
  };
  const { fetch } = window;
  vi.spyOn(window, 'fetch').mockImplementation((address, options) =>
    address === 'nowhere' ? Promise.resolve(new Response(null, { status: 404 })) : fetch(address, options),
  );
  return () => {
    loader.formatUrl = (path) => path;
  };
});

async function shown({ bitmap }: ButtonBase): Promise<string | undefined> {
  if (!bitmap.source) await new Promise((resolve) => bitmap.once(NodeEvent.LOADED, null, resolve));
  // A state picture is requested after the normal one, so these rounds let it load or fail before
  // the url is read.
  for (let step = 0; step < 20; step++) {
    runFrames(1);
    await settle();
  }
  return bitmap.source?.url;
}

it('a box whose picture came alone fetches its tick too', async () => {
  const box = new CheckBox('alone/box.png');
  expect(await shown(box)).toBe('alone/box.png');
  box.selected = true;
  await vi.waitFor(() => {
    runFrames(1);
    expect(box.bitmap.source?.url).toBe('alone/box$select.png');
  });
});

it('a button asks only for the looks it needs, and once for those that do not exist', async () => {
  // The second locked button must rely on the remembered failure; otherwise the lock path would
  // appear twice in asked.
  for (const isLock of [false, true, true]) {
    expect(await shown(Object.assign(new Button('alone/button.png'), { isLock }))).toBe('alone/button.png');
  }
  expect(asked.filter((path) => path.includes('button'))).toEqual([
    'alone/button.png',
    'alone/button$lock.png',
  ]);
});
