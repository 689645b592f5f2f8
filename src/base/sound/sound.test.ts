/*
 * Checks SoundPlayer together with the real SoundShield and MusicPlayer, replacing only the
 * engine's playSound, the clock and the tables. Each started sound leaves a fake channel in a
 * shared list, and the tests read path, volume and state from it. Time moves only through runFor,
 * so a test decides how far a fade has come. Each test gets a new player and shield, while the
 * tables and the spy are set up once.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import {
  NodeEvent,
  runCallback,
  type SoundChannel,
  type SoundOptions,
  setClock,
  soundManager,
  stage,
} from '#engine';
import { installManagers } from '../../core/testing';
import { pass } from '../testing';
import { MusicPlayer } from './MusicPlayer';
import { SoundPlayer } from './SoundPlayer';
import { SoundShield } from './SoundShield';

/** Channels as the engine gives them, without any noise. */
interface FakeChannel {
  path: string;
  volume: number;
  stopped: boolean;
  /** The file is over. */
  finish(): void;
}
const channels: FakeChannel[] = [];
/**
 * Paths of what has been neither stopped nor finished, in order of starting.
 */
const heard = (): string[] => channels.filter(({ stopped }) => !stopped).map(({ path }) => path);

/**
 * Tests change this object after it has been installed, and the player sees the new value at its
 * next read.
 */
const settings = { systemSoundValue: 0.8, systemMusicValue: 0.5 };
let nowMs = Date.UTC(2030, 0, 1);

beforeAll(() => {
  // A row is an array in column order. The 50 is the volume, so each file plays at half before the
  // setting is applied.
  const sound = (id: number, type: number, name: string, loop = 0): unknown[] => [
    id,
    type,
    50,
    name,
    loop,
    0,
  ];
  Data.buildData(
    {
      sounds: {
        1: sound(1, 51, 'sword'),
        2: sound(2, 54, 'hit'),
        3: sound(3, 20, 'open'),
        4: sound(4, 40, 'story'),
        5: sound(5, 60, 'event'),
        8: sound(8, 30, 'city', 1),
        9: sound(9, 30, 'field', 1),
      },
      soundTypes: {
        20: [20, 4, 20, 'ui/'],
        30: [30, 1, 1, 'bgm/'],
        40: [40, 2, 1, 'stories/'],
        50: [50, 8, 9, 'battle/'],
        51: [51, 5, 3, 'attack/'],
        54: [54, 9, 8, 'hit/'],
        60: [60, 2, 9, 'event/'],
      },
      soundCommons: { 1: [1, 'click', [3]] },
      soundSuppresses: { 1: [1, 40, 0, [6], 1, 0.2, 1] },
      soundCommonKey: { ui_button: 1 },
    },
    { asyncDataGetter: () => Promise.reject(new Error('none')) },
  );
  vi.spyOn(soundManager, 'playSound').mockImplementation(
    (path, { volume = 1, complete }: SoundOptions = {}) => {
      const channel: FakeChannel & { stop(): void } = {
        path,
        volume,
        stopped: false,
        // Does not run `complete`, unlike finish: after a stop it is up to the playback itself to
        // settle its promise.
        stop: () => {
          channel.stopped = true;
        },
        finish: () => {
          channel.stopped = true;
          runCallback(complete);
        },
      };
      channels.push(channel);
      return channel as unknown as SoundChannel;
    },
  );
  setClock(() => nowMs);
  // Vitest runs the returned function as clean-up.
  return () => setClock(null);
});

let player: SoundPlayer;
let shield: SoundShield;
beforeEach(() => {
  settings.systemSoundValue = 0.8;
  installManagers({ system: settings, chat: { voiceType: 1 } });
  player = new SoundPlayer();
  shield = new SoundShield();
  // Has to precede the tests' sounds, since without it no limit or fade rule applies, and the
  // stage events go unheard.
  player.init(shield.checkTypeMaxSound, shield.getLowPrioritySoundId, shield.getSuppressData);
  return () => {
    player.clearSoundData();
    // Without this the old player would still answer BLUR and FOCUS in later tests.
    stage.offOwner(player);
    channels.length = 0;
  };
});

async function runFor(ms: number): Promise<void> {
  // Goes in steps of 100 ms so that fades pass through values in between. Odd times are rounded
  // up: 250 makes three steps.
  for (let step = 0; step < ms; step += 100) {
    nowMs += 100;
    await pass(80);
  }
}

describe('sounds', () => {
  it('play at the volume of their row and of the settings, until they are over', async () => {
    const end = player.playSound(1);
    // 50 of 100 times the setting of 0.8.
    expect(channels[0]).toMatchObject({ path: 'attack/sword.mp3', volume: 0.4 });
    channels[0]!.finish();
    expect([await end, player.soundCount]).toEqual([true, 0]);
  });

  it.each([
    {
      rule: 'with the sounds off',
      start: () => {
        settings.systemSoundValue = 0;
        return player.playSound(1);
      },
    },
    { rule: 'without a row', start: () => player.playSound(77) },
    {
      rule: 'at the limit of its kind',
      // Type 51 allows three at once. The array of promises is truthy, so the expression yields
      // the fourth call, the one to be refused.
      start: () => [1, 1, 1].map((id) => player.playSound(id)) && player.playSound(1),
    },
  ])('do not start $rule', async ({ start }) => {
    expect(await start()).toBe(false);
  });

  it('make room for an eleventh: the least important of them goes', () => {
    // Ten sounds, each kind below its own limit. Channel 5 has the largest priority value, 8, and
    // within it type 54 with 9 ranks behind type 51 with 5. So both copies of sound 2 go, and the
    // story makes nine.
    for (const id of [1, 1, 2, 2, 3, 3, 3, 5, 5, 5]) void player.playSound(id);
    expect(player.checkCanPlay()).toBe(false);
    void player.playSound(4);
    expect(heard()).not.toContain('hit/hit.mp3');
    expect([heard().length, player.soundCount]).toEqual([9, 9]);
  });

  it('stop one by one, also when others play the same file', () => {
    const [first] = [player.playDirectSound(5), player.playDirectSound(5)];
    // Removal goes by playback, not by id or path, so the twin is still heard.
    player.delSoundData(player.getSoundDatas(5)[0]!);
    expect(heard()).toEqual(['event/event.mp3']);
    player.stopSound(5);
    expect(heard()).toEqual([]);
    return expect(first).resolves.toBe(true);
  });

  it('fade away when they are stopped slowly, and leave their place at once when they cannot', async () => {
    void player.playSound(5);
    player.stopSound(5, true, { attackTime: 1, ratio: 0.5, releaseTime: 1 });
    await runFor(500);
    // Has left its 0.4, but is heard until the fade is done.
    expect(channels[0]!.volume).toBeLessThan(0.35);
    expect(heard()).toHaveLength(1);
    // Without an envelope there is no time to fade over, so the sound still on its way out ends
    // here.
    player.stopSound(5, true);
    await pass();
    expect([heard(), player.soundCount]).toEqual([[], 0]);
  });

  it('step back for a story and return after it', async () => {
    // Builds the suppress table; before this nothing steps back.
    shield.setDataLoad(true);
    void player.playSound(5);
    void player.playSound(4);
    // Longer than the envelope's second, so the fade has reached its end: 0.4 times the ratio 0.2
    // is 0.08.
    await runFor(1300);
    expect(channels[0]!.volume).toBe(0.08);
    channels[1]!.finish();
    await runFor(1300);
    expect(channels[0]!.volume).toBe(0.4);
  });

  it('click in full while there are sounds at all', () => {
    settings.systemSoundValue = 0.3;
    // An unknown key falls back to ui_button, whose only sound is 3. The setting of 0.3 does not
    // lower it.
    shield.playButtonSound('unheard of');
    expect(channels[0]).toMatchObject({ path: 'ui/open.mp3', volume: 0.5 });
    settings.systemSoundValue = 0;
    shield.playButtonSound();
    // Still the one channel from before: at 0 the second click did not start.
    expect(channels).toHaveLength(1);
  });
});

describe('music', () => {
  it('fades out before the next track, and survives a look at another page', async () => {
    MusicPlayer.init();
    soundManager.musicVolume = 1;
    player.playMusic(8);
    await runFor(600);
    expect(channels[0]).toMatchObject({ path: 'bgm/city.mp3', volume: 0.5 });
    player.playMusic(9);
    await runFor(300);
    // The new track waits: the old one is still fading 300 ms after the request.
    expect(channels[0]!.volume).toBeLessThan(0.35);
    await runFor(900);
    expect([heard(), channels[1]!.volume]).toEqual([['bgm/field.mp3'], 0.5]);

    void player.playSound(1);
    stage.event(NodeEvent.BLUR);
    expect([heard(), player.soundCount]).toEqual([[], 0]);
    // Refused because the player is inactive until focus returns.
    expect(await player.playSound(1)).toBe(false);
    stage.event(NodeEvent.FOCUS);
    await runFor(700);
    // Started once, not faded out and started again.
    expect(channels.filter(({ path }) => path === 'bgm/field.mp3')).toHaveLength(2);
    expect(heard()).toEqual(['bgm/field.mp3']);
  });

  it('that the game has asked for while the player was away plays when he is back', async () => {
    player.playMusic(8);
    await runFor(1200);
    stage.event(NodeEvent.BLUR);
    // Asked for while inactive, this becomes the current track, which onFocus then reads instead
    // of going back to sound 8.
    player.playMusic(9);
    stage.event(NodeEvent.FOCUS);
    await runFor(1200);
    expect(heard()).toEqual(['bgm/field.mp3']);
  });
});
