/*
 * Runs soundManager in a real browser on a tone built in memory, with stage events playing the
 * part of a player who leaves and comes back. Both tests share the one soundManager, and their
 * callbacks push into a list, so order and repeated calls show alike.
 */
import { type Howl, Howler } from 'howler';
import { beforeAll, expect, it } from 'vitest';
import { userEvent } from 'vitest/browser';
import { stage } from '../stage/Stage';
import { loader } from './Loader';
import { soundManager } from './soundManager';

const sound = URL.createObjectURL(new Blob([beep(50)]));

beforeAll(async () => {
  // Nothing stands behind the other URL, so every path but beep.mp3 fails to load.
  loader.formatUrl = (path) => (path === 'beep.mp3' ? sound : 'blob:missing');
  await stage.init({ designWidth: 720, designHeight: 1280 });
  // Browsers let a page make noise only after a press.
  await userEvent.click(stage.canvas);
});

it('tells when a sound is over or did not come, but not when it was stopped', async () => {
  const ended: string[] = [];
  const play = (path: string, loops = 1) =>
    soundManager.playSound(path, { loops, complete: () => ended.push(path) });
  play('missing.mp3');
  const stopped = play('beep.mp3', 0);
  // Stopped before its file can come; a completion would show as one more beep.mp3 in the list.
  stopped?.stop();
  play('beep.mp3', 2);
  await expect.poll(() => ended).toEqual(['missing.mp3', 'beep.mp3']);
});

it('ends what plays when the page loses its focus, and starts nothing until the player is back', async () => {
  const ended: string[] = [];
  soundManager.playMusic('beep.mp3', { complete: () => ended.push('music') });
  await expect.poll(isAnythingHeard).toBe(true);
  stage.event('blur');
  // Nothing is awaited in between: the blur has to end the music before `event` returns.
  expect([ended, isAnythingHeard()]).toEqual([['music'], false]);
  expect(soundManager.playSound('beep.mp3')).toBeNull();
  stage.event('down');
  expect(soundManager.playSound('beep.mp3')).not.toBeNull();
  expect(ended).toEqual(['music']);
});

function isAnythingHeard(): boolean {
  return (Howler as unknown as { _howls: Howl[] })._howls.some((howl) => howl.playing());
}

/** A short tone as a WAV file: 8 bits, one channel. */
function beep(lengthMs: number): ArrayBuffer {
  const rate = 8000;
  const samples = (rate * lengthMs) / 1000;
  const file = new DataView(new ArrayBuffer(44 + samples));
  const text = (at: number, letters: string): void => {
    for (const [index, letter] of [...letters].entries()) file.setUint8(at + index, letter.charCodeAt(0));
  };
  text(0, 'RIFF');
  // Counts what follows these first 8 bytes: 436 for 50 ms, which make 400 samples.
  file.setUint32(4, 36 + samples, true);
  text(8, 'WAVEfmt ');
  file.setUint32(16, 16, true);
  file.setUint16(20, 1, true);
  file.setUint16(22, 1, true);
  file.setUint32(24, rate, true);
  file.setUint32(28, rate, true);
  file.setUint16(32, 1, true);
  file.setUint16(34, 8, true);
  text(36, 'data');
  file.setUint32(40, samples, true);
  // Samples of 8 bits are unsigned with silence at 128; the wave stays between 28 and 228.
  for (let index = 0; index < samples; index++) file.setUint8(44 + index, 128 + 100 * Math.sin(index / 3));
  return file.buffer as ArrayBuffer;
}
