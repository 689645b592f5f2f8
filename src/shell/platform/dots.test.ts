/*
 * Checks in which order and how often `DotSender` sends, and which keys, texts and player data
 * `DotReporter` hands on. Nothing reaches a network: the sender gets a function that records each
 * body, and the reporter's two ways out are replaced by silent spies.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { config, quillodot } from '#app';
import { DotSender } from './DotSender';
import { DotReporter } from './dotReporter';
import { platformConfig } from './platformConfig';

beforeEach(() => {
  platformConfig.dot = '/dot';
});
afterEach(() => {
  platformConfig.dot = undefined;
  vi.restoreAllMocks();
});

describe('DotSender', () => {
  it('sends the newest first, tries four times at most and goes on', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const sent: string[] = [];
    const sender = new DotSender(async (_address, body) => {
      const info = new URLSearchParams(body).get('info')!;
      sent.push(info);
      if (info === 'c') throw new Error('offline');
      // The answer 500 is not tried again, as `a` is expected only once; the thrown error of `c`
      // is.
      return info === 'a' ? 500 : 200;
    });
    for (const info of ['a', 'b', 'c', 'd=1&e']) sender.post(1, info, 0);
    // `a` goes out first, then the newest of those waiting, and `c` uses up its four tries before
    // `b` has its turn. `d=1&e` comes back whole only if the body was encoded.
    await expect.poll(() => sent).toEqual(['a', 'd=1&e', 'c', 'c', 'c', 'c', 'b']);
  });
});

describe('DotReporter', () => {
  it('names the run and, once known, the player', () => {
    const post = vi.spyOn(quillodot, 'post').mockImplementation(() => {});
    const send = vi.spyOn(quillodot, 'send').mockImplementation(() => {});
    const reporter = new DotReporter();
    reporter.startSocketConnect('ws://a');
    expect(post).toHaveBeenCalledWith(1001, `${reporter.uuid}_玩家socket开始连接:ws://a`, 0);
    reporter.clientError('broken', 'line 1');
    expect(post).toHaveBeenLastCalledWith(1011, '{"msg":"broken","stack":"line 1"}', 1);

    reporter.time_sdk_login(true); // never started
    reporter.userInfo = { openId: 'anna', nickName: 'Hero', userid: 7, serverId: 1 };
    reporter.progressStep(5);
    expect(send).toHaveBeenCalledExactlyOnceWith(
      'anna',
      'Hero',
      7,
      1,
      platformConfig.env,
      10015,
      `${reporter.uuid}_进度条进度：5`,
      0,
    );
    config.sendDot = false;
    reporter.progressStep(6);
    // Turned on again before the check, so that a failing check does not leave dots off.
    config.sendDot = true;
    expect(send).toHaveBeenCalledOnce();
  });
});
