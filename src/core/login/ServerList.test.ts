/*
 * Checks the server list against a faked login answer and a stopped clock. Before each test a
 * fresh list is filled with 65 servers, of which only numbers 65 and 3 are known at first, both
 * with a role of the account. The tests then load pages through a replaced network call, repeat
 * the login answer, and ask for the age and the address of servers. Clock and spies are put back
 * after each test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setClock } from '#engine';
import { pb } from '#pb';
import { netService } from '../../net/netService';
import { platformConfig } from '../../shell/platform/platformConfig';
import { pageTitles } from './SelectServersDlg';
import { ServerList } from './ServerList';

const hour = 3600;
/**
 * Cut down to a whole hour, here 1,699,999,200, so that ages given in whole hours lose nothing
 * when the list rounds to the hour.
 */
const today = 1_700_000_000 - (1_700_000_000 % hour);

function createServer(index: number, more: object = {}) {
  return { serverId: index, index, flag: 1, name: `s${index}`, area: '', addr: 'localhost:1', ...more };
}

describe('ServerList', () => {
  let servers: ServerList;

  beforeEach(() => {
    setClock(() => today * 1000);
    servers = new ServerList();
    // Server 65 comes in as the latest one and then only gains nickname and level; server 3 is
    // unknown until then, so its entry is built from the role's own record.
    servers.initServerData(
      new pb.LoginAck({
        serverCount: 65,
        wssaddr: 'realm.example',
        latestServer: createServer(65),
        userServers: [
          { serverIndex: 65, nickName: '云舒', lvl: 30 },
          { serverIndex: 3, serverName: '老服', nickName: '阿澈', lvl: 7 },
        ],
      }),
    );
  });

  afterEach(() => {
    setClock(null);
    vi.restoreAllMocks();
  });

  it('asks for each page once, and again after a failure', async () => {
    // The rejection holds for one call. A page is marked as loaded only after its answer, so page
    // 2 can be asked for again below.
    const send = vi.spyOn(netService, 'sendAndWait').mockRejectedValueOnce('GetServerListReq,timeout');
    await expect(servers.getserverList(2)).rejects.toBeDefined();

    send.mockImplementation(async (request) => {
      const { startIndex, count } = request as pb.GetServerListReq;
      const last = Math.min(startIndex + count, 65);
      const list = Array.from({ length: last - startIndex }, (_, i) => createServer(startIndex + i + 1));
      return new pb.GetServerListAck({ servers: list }) as never;
    });
    const pages = [];
    for (const page of [0, 1, 2, 2]) pages.push(await servers.getserverList(page));
    expect(pages.map((page) => page.length)).toEqual([30, 30, 5, 5]);
    // One failed call and three pages; the second look at page 2 sends nothing.
    expect(send).toHaveBeenCalledTimes(4);
    // The answer also brings a plain server 65, but known entries are not replaced, so nickname
    // and level survive.
    expect(pages[2]!.at(-1)).toMatchObject({ index: 65, nickName: '云舒', lvl: 30 });
    expect(servers.userServers.map(({ name }) => name)).toEqual(['s65', '老服']);
  });

  it('learns from a later login that the chosen server is closed', () => {
    const closed = createServer(65, { isClose: 1, info: '维护到八点' });
    servers.refreshSelected(new pb.LoginAck({ latestServer: closed }));
    // The nickname stays because the entry built from the latest server has no such key to
    // overwrite it.
    expect(servers.selectedServer).toMatchObject({ isClose: true, info: '维护到八点', nickName: '云舒' });
  });

  // 95 hours make 3 whole days, which is not more than 3; 96 hours make 4.
  it.each([
    { age: '3 days 23 hours', seconds: 95 * hour, past: false },
    { age: '4 days', seconds: 96 * hour, past: true },
  ])('has its opening days behind it after $age: $past', ({ seconds, past }) => {
    expect(servers.isCurServerNew(today - seconds)).toBe(past);
  });

  // In the last case the text is split at the colon: the host is escaped, so it cannot add a
  // parameter, and of "1&x=2" only the digits 12 remain.
  it.each([
    { login: 'ws://login.example/ws', addr: '10.0.0.5:7001', game: 'ws://10.0.0.5:7001/ws' },
    {
      login: 'wss://login.example/ws',
      addr: '10.0.0.5:7001',
      game: 'wss://realm.example/ws?host=10.0.0.5&port=7001',
    },
    {
      login: 'wss://login.example/ws',
      addr: 'a&host=evil:1&x=2',
      game: 'wss://realm.example/ws?host=a%26host%3Devil&port=12',
    },
  ])('reaches $addr from $login by $game', ({ login, addr, game }) => {
    const before = platformConfig.addr;
    platformConfig.addr = login;
    expect(servers.gameServerAddr({ addr })).toBe(game);
    platformConfig.addr = before;
  });
});

it('names the pages of the server list by their full range', () => {
  expect(pageTitles(65, 30)).toEqual(['1-30服', '31-60服', '61-90服']);
  expect(pageTitles(1, 1)).toEqual(['1服']);
  expect(pageTitles(0, 0)).toEqual([]);
});
