/*
 * Starts one world and asks it over HTTP as a browser would. All tests share that world: a table
 * pairs paths with the status and content type they must get, and two further tests cover the
 * parameters of the host page and the developer address.
 */
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { startWorld, type World } from '../main';

let world: World;
beforeAll(async () => {
  world = await startWorld({ quiet: true });
});
afterAll(() => world.close());

describe('the site', () => {
  it.each([
    { asks: 'the host page', path: '', status: 200, type: 'text/html' },
    {
      asks: 'tables under a versioned name',
      path: 'res/data_v12.json?v=3',
      status: 200,
      type: 'application/json',
    },
    {
      asks: 'a script with the two slashes',
      path: 'libs//tarvo/tarvo-sdk-quickandroid.js',
      status: 200,
      type: 'text/javascript',
    },
    { asks: 'any picture', path: 'res/assets/item.d/no-such-thing.png', status: 200, type: 'image/webp' },
    { asks: 'the picture of a shared link', path: 'share/1.jpg', status: 200, type: 'image/jpeg' },
    { asks: 'a map', path: 'res/assets/fight.d/map/1001/map.json', status: 200, type: 'application/json' },
    { asks: 'a sound', path: 'res/assets/music.d/ui/ui_open.mp3', status: 200, type: 'audio/flac' },
    { asks: 'a missing file', path: 'res/assets/missing/a.png', status: 404, type: 'text/plain' },
    {
      asks: 'the manifest',
      path: 'res/manifest_v1.6.01.008.json',
      status: 200,
      type: 'application/json',
    },
    { asks: 'a file above the folders', path: '..%2f..%2fpackage.json', status: 404, type: 'text/plain' },
  ])('answers $status for $asks', async ({ path, status, type }) => {
    // `world.url` ends in a slash, so the paths begin without one. The slashes in "..%2f" are
    // encoded because `fetch` would otherwise resolve the dots itself, and the server would never
    // see them.
    const reply = await fetch(world.url + path);
    // The charset is cut off: "text/html; charset=utf-8" is compared as "text/html".
    expect([reply.status, reply.headers.get('content-type')?.split(';')[0]]).toEqual([status, type]);
  });

  it('hands address parameters to the client and lets none out of the script', async () => {
    const page = await (await fetch(`${world.url}?env=1&mz=1&lang=</script><b>`)).text();
    expect(page).toContain('"env":1');
    expect(page).toContain('"mz":true');
    expect(page).not.toContain('</script><b>');
  });

  it('takes developer pushes from this machine only, and no forms of foreign pages', async () => {
    const push = (type: string) =>
      fetch(`${world.url}dev`, {
        method: 'POST',
        headers: { 'Content-Type': type },
        body: '{"name":"ErrorMsgNtf"}',
      });
    // A form on a foreign page can send `text/plain` without a preflight, but not
    // `application/json`, so the same body is refused under one type and taken under the other.
    expect((await push('text/plain')).status).toBe(415);
    expect((await push('application/json')).status).toBe(200);
  });
});
