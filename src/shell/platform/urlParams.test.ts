/*
 * Checks how a page's query becomes parameters and which of those may change the settings. Most
 * cases hand `UrlParams` a query as text and pass it on with settings of their own, so the page
 * address stays as it is. The mini-game case does change the address and the shared
 * `platformConfig`, and puts both back.
 */
import { expect, it } from 'vitest';
import { config } from '#app';
import { type PlatformConfig, platformConfig } from './platformConfig';
import { applyUrlOverrides, tablesAddress } from './urlOverrides';
import { pageQuery, UrlParams } from './urlParams';

it('reads the page address as it is written', () => {
  // `a%3A1` stays encoded, the empty piece of `&&` is skipped, and `x=1=2` splits into three parts
  // and is dropped. The second `ckm` replaces the first one's value but keeps its place in the
  // map.
  const { params } = new UrlParams('?addr=a%3A1&ckm=0&bare&&x=1=2&ckm=1');
  expect([...params]).toEqual([
    ['addr', 'a%3A1'],
    ['ckm', '1'],
    ['bare', '1'],
  ]);
});

it('means nothing in a mini-game, whose host writes the address', () => {
  const query = location.search;
  history.replaceState(null, '', '?ckm=1');
  const own = pageQuery();
  platformConfig.xm = true;
  expect([own, pageQuery()]).toEqual(['?ckm=1', '']);
  platformConfig.xm = undefined;
  // An empty address would resolve to the current one, `?ckm=1` included, so the path has to stand
  // in for an empty query.
  history.replaceState(null, '', query || location.pathname);
});

it.each([
  { query: '?ckm=0', checked: false },
  { query: '?ckm=1', checked: true },
  { query: '', checked: undefined },
])('"$query" says whether closed modules stay closed', ({ query, checked }) => {
  // Without `ckm` the setting isn't touched, so a value left by the case before would show
  // through.
  config.checkModuleOpen = undefined;
  applyUrlOverrides(new UrlParams(query), {});
  expect(config.checkModuleOpen).toBe(checked);
});

const live: PlatformConfig = { env: 1, addr: 'wss://login.game.com/ws', allowedHosts: ['test.game.com'] };

// What stands before an `@` is a user name, so the disguised address leads to `evil.com`. Allowed
// hosts take over `wss` from `live.addr` and keep their port.
it.each([
  { rule: 'any in development', settings: { env: 0 }, addr: 'elsewhere:9', login: 'ws://elsewhere:9/ws' },
  { rule: 'not a foreign one', settings: live, addr: 'evil.com', login: live.addr },
  { rule: 'not one in disguise', settings: live, addr: 'login.game.com@evil.com', login: live.addr },
  { rule: 'not a part of a name', settings: live, addr: 'login.game.com.evil.com', login: live.addr },
  { rule: 'one that is allowed', settings: live, addr: 'test.game.com:8', login: 'wss://test.game.com:8/ws' },
  { rule: 'the page’s own', settings: live, addr: location.host, login: `wss://${location.host}/ws` },
])('a link may name a login server: $rule', ({ settings, addr, login }) => {
  // The override writes into the settings it is given; the copy keeps `live` intact for the later
  // cases.
  const own = { ...settings };
  applyUrlOverrides(new UrlParams(`?addr=${addr}`), own);
  expect(own.addr).toBe(login);
});

// `//evil.com` names a host, whereas `~//evil.com` is merely a path on the page's own.
it.each([
  ['https://evil.com/data.json', 'res/data.json'],
  ['//evil.com/data.json', 'res/data.json'],
  ['javascript:alert(1)', 'res/data.json'],
  ['http%3A%2F%2Fevil.com%2Fdata.json', 'res/data.json'],
  ['~//evil.com/data.json', `${location.origin}/~//evil.com/data.json`],
  ['/other/data.json', `${location.origin}/other/data.json`],
  ['https%3A%2F%2Flogin.game.com%2Fdata.json', 'https://login.game.com/data.json'],
  ['https://login.game.com/data.json', 'https://login.game.com/data.json'],
])('a link to the tables at %s leads to %s', (dataurl, address) => {
  expect(tablesAddress('res/data.json', new UrlParams(`?dataurl=${dataurl}`), live)).toBe(address);
});
