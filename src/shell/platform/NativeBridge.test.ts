/*
 * Checks the bridge against a fake shell: each case sets the `device` flags, and `calls` records
 * the class name, method and arguments that would reach the phone. The flags are shared with other
 * code, so they are put back after each case.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { device, stage } from '#engine';
import { NativeBridge } from './NativeBridge';
import { platformConfig } from './platformConfig';

/**
 * Read while the module loads, before any case overwrites the flags.
 */
const browser = { onNative: false, onAndroid: device.onAndroid, onIOS: device.onIOS };
let calls: unknown[][] = [];

beforeEach(() => {
  calls = [];
  Object.assign(platformConfig, { androidBridgeClass: 'game.shell.Bridge', iosBridgeClass: 'Bridge' });
  Object.assign(globalThis, {
    PlatformClass: {
      createClass: (name: string) => ({ call: (...args: unknown[]) => void calls.push([name, ...args]) }),
    },
  });
});
afterEach(() => {
  Object.assign(device, browser);
});

describe('NativeBridge', () => {
  it.each([
    { system: 'Android', onAndroid: true, called: [['game.shell.Bridge', 'joinNationalRoom', 'r', false]] },
    { system: 'iOS', onAndroid: false, called: [['Bridge', 'joinNationalRoom:isAnchor:', 'r', false]] },
  ])('calls the shell by the names of $system', ({ onAndroid, called }) => {
    Object.assign(device, { onNative: true, onAndroid, onIOS: !onAndroid });
    NativeBridge.joinNationalRoom('r');
    // Leaves no trace in `calls`, because `openUrl` passes on only http and https addresses.
    NativeBridge.openUrl('javascript:alert(1)');
    expect(calls).toEqual(called);
  });

  it('plays each voice message once at a time', async () => {
    await expect(NativeBridge.playVoice('a')).rejects.toBeUndefined(); // there is no shell
    Object.assign(device, { onNative: true, onAndroid: true });
    const first = NativeBridge.playVoice('a');
    await expect(NativeBridge.playVoice('a')).rejects.toBeUndefined();
    // Resolves the first request without an answer and frees the id; without this the second
    // `playVoice('a')` would be rejected like the one before.
    NativeBridge.stopPlay();
    await first;
    const second = NativeBridge.playVoice('a');
    // Plays the shell's part: the answer given here is what the waiting promise resolves to.
    NativeBridge.voiceAnswered('play', 'a', 'done');
    await expect(second).resolves.toBe('done');
  });
});

it('goes on when a video cannot be played', async () => {
  await stage.init({ designWidth: 720, designHeight: 1280 });
  const player = NativeBridge.video;
  await player.playP('missing.mp4');
  expect(document.querySelector('video')).toBeNull();
});
