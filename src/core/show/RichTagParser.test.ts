/*
 * Feeds notices to the parser and checks either the text that a browser would show or the raw
 * HTML. The small tables built first decide which ids are known: item 5 and position 1 exist, item
 * 6 does not. Text typed by players is covered as well, since a tag must not bring in foreign
 * pictures or styles.
 */
import { beforeAll, expect, it } from 'vitest';
import { Data } from '#data';
import { richTagParser } from './RichTagParser';

beforeAll(() => {
  Data.buildData(
    {
      items: { 5: [5, '灵果', '', '', 1, 2] },
      kingdomPowers: { 1: [1, '国主'] },
      gameConf: { Pkvalue: '0,0,0' },
    },
    { asyncDataGetter: async () => [] },
  );
});

const shown = (text: string): string | null =>
  new DOMParser().parseFromString(richTagParser.parser(text), 'text/html').body.textContent;

// Spaces in a tag's name are dropped, so `@ item |6@` still counts as an item. `constructor` is
// there because a plain lookup would find it on the prototype of the handlers' object.
it.each([
  { text: 'a < b & c', shows: 'a < b & c' },
  { text: '1 &lt; 2 &amp; 3', shows: '1 < 2 & 3' },
  { text: "<span style='color:#fff'>已是标签</span>", shows: '已是标签' },
  { text: '得到@item|5@与@ item |6@！', shows: '得到【灵果】与无此道具6！' },
  { text: '@kingdom|4@@kingdom|1,#ff0000@', shows: '无此国家4魏' },
  { text: '@unknown|1@ me@home.net', shows: '@unknown|1@ me@home.net' },
  { text: '@constructor|1@', shows: '@constructor|1@' },
])('$text shows as $shows', ({ text, shows }) => {
  expect(shown(text)).toBe(shows);
});

// The pictures fail for a colon, a leading slash and leading dots; the first colour fails for its
// semicolon. The name of the position must still appear.
it.each([
  '@kdpos|1,red;font-size:200px,https://elsewhere.example/a.png,30,30@',
  '@kdpos|1,#fff,//elsewhere.example/a.png,30,30@',
  '@kdpos|1,#fff,../../a.png,30,30@',
])('players can show no pictures and styles of their own by %s', (text) => {
  const html = richTagParser.parser(text);
  expect(html).not.toMatch(/img|font-size/);
  expect(html).toContain('国主');
});

it('keeps a link inside its attribute', () => {
  // The parser splits the values at commas and joins the target again, hence `78,1`. The quote
  // after it has to become an entity, or it would end `href` and start a second `style`.
  expect(richTagParser.parser("@href|看,78,1' style='color:red@")).toContain(
    "href='78,1&apos; style=&apos;color:red'",
  );
});
