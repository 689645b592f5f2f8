/*
 * Checks which uncaught errors raise an alert and how many are sent on. The counters and the set
 * of sent messages belong to the module and are not reset, so the second test counts on from the
 * three reports of the first.
 */
import { expect, it, vi } from 'vitest';
import { LoadError } from '#engine';
import { dotReporter } from '../shell/platform/dotReporter';
import { errorAlertFun } from './errorAlert';

it('never takes a weak network for a crash', () => {
  const alert = vi.spyOn(window, 'alert').mockReturnValue();
  const dot = vi.spyOn(dotReporter, 'clientError').mockReturnValue();
  const failures = [new LoadError('map.json', null), 'GetGameDbReq,timeout', { code: 3, message: '' }];
  for (const failure of failures) errorAlertFun('Uncaught', '', 1, 1, failure as Error);
  expect([alert.mock.calls.length, dot.mock.calls.length]).toEqual([0, 3]);
  vi.restoreAllMocks();
});

it('stops the player at most five times and does not flood the server', () => {
  const alert = vi.spyOn(window, 'alert').mockReturnValue();
  const dot = vi.spyOn(dotReporter, 'clientError').mockReturnValue();
  errorAlertFun('Script error.');
  for (let call = 0; call < 5; call++) errorAlertFun('broken', '', 1, 1, new Error('broken'));
  // The call without an error object uses up one of the five alerts without showing it, so the
  // five that follow show four.
  expect([alert.mock.calls.length, dot.mock.calls.length]).toEqual([4, 6]); // the first had no error object

  for (let frame = 0; frame < 1000; frame++) errorAlertFun('in every frame', '', 1, 1, new Error('again'));
  errorAlertFun('new', '', 1, 1, new Error('new'));
  expect(alert).toHaveBeenCalledTimes(4);
  expect(dot.mock.calls.length).toBeLessThan(60);
  // Nine reports came before the loop, so 41 of its thousand are sent until fifty is reached; a
  // new text still passes after that.
  expect(dot.mock.lastCall?.[0]).toBe('new');
  const sent = dot.mock.calls.length;
  for (let frame = 0; frame < 1000; frame++)
    errorAlertFun('no file', '', 1, 1, new LoadError('map.json', null));
  expect(dot.mock.calls.length).toBe(sent + 1);
  vi.restoreAllMocks();
});
