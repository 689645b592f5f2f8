import { beforeEach } from 'vitest';

/** A test that passes at its second try tells why it needed one: that is a fault like any other. */
beforeEach(({ task }) => {
  const { retryCount, errors = [] } = task.result ?? {};
  if (retryCount) console.warn('Tried again after', ...errors.map(({ stack, message }) => stack ?? message));
});
