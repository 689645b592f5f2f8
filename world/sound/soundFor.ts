/*
 * Turns the path of a sound into FLAC bytes, computed instead of read from disk. The file name
 * chooses a recipe and also seeds the chance, so the same name gives the same sound each time;
 * paths in the music folder get a whole melody instead. Each result is kept, so the work is done
 * once for each name.
 */
import { sampleRate, writeFlac } from './flac';
import { playMusic } from './music';
import { randomFrom } from './randomFrom';

/** A short sound: a tone that glides, noise, or both, fading out. */
interface Recipe {
  seconds: number;
  /**
   * Frequencies in hertz at the start and the end, with an even glide between them.
   */
  from: number;
  to: number;
  /** 0 is a pure tone, 1 is noise. */
  noise?: number;
}

const recipes: Record<string, Recipe> = {
  ui_button: { seconds: 0.08, from: 900, to: 600 },
  ui_open: { seconds: 0.22, from: 320, to: 640, noise: 0.2 },
  ui_close: { seconds: 0.2, from: 560, to: 280, noise: 0.2 },
  ui_reward: { seconds: 0.7, from: 660, to: 1320 },
  ui_drink: { seconds: 0.35, from: 240, to: 420, noise: 0.3 },
  arrive: { seconds: 0.8, from: 180, to: 720, noise: 0.3 },
  die_man: { seconds: 0.8, from: 180, to: 70, noise: 0.3 },
  die_woman: { seconds: 0.8, from: 320, to: 140, noise: 0.3 },
  hurt_man: { seconds: 0.18, from: 190, to: 120, noise: 0.4 },
  hurt_woman: { seconds: 0.18, from: 340, to: 240, noise: 0.4 },
  walk: { seconds: 0.1, from: 90, to: 60, noise: 0.8 },
  run: { seconds: 0.08, from: 110, to: 70, noise: 0.8 },
  pickup: { seconds: 0.25, from: 880, to: 1180 },
  wear: { seconds: 0.4, from: 500, to: 260, noise: 0.6 },
  level_up: { seconds: 1.2, from: 440, to: 1760 },
  hit_light: { seconds: 0.12, from: 200, to: 90, noise: 0.7 },
  hit_heavy: { seconds: 0.25, from: 140, to: 50, noise: 0.7 },
  sword_1: { seconds: 0.2, from: 1500, to: 500, noise: 0.9 },
  sword_2: { seconds: 0.2, from: 1200, to: 700, noise: 0.9 },
  sword_3: { seconds: 0.26, from: 1700, to: 400, noise: 0.9 },
  fire: { seconds: 0.7, from: 300, to: 90, noise: 0.9 },
  wind: { seconds: 0.6, from: 400, to: 900, noise: 0.95 },
  thunder: { seconds: 1.1, from: 90, to: 40, noise: 0.85 },
  shield: { seconds: 0.8, from: 300, to: 600, noise: 0.1 },
  swords: { seconds: 1, from: 1800, to: 600, noise: 0.8 },
};
const other: Recipe = { seconds: 0.3, from: 500, to: 400, noise: 0.2 };

/**
 * Kept by bare name without the folder, so a piece of music and an effect must not share one.
 * Callers get the kept array itself and must not change it.
 */
const sounds = new Map<string, Uint8Array>();

/** The sound at a path such as "music.d/ui/ui_open.mp3", as FLAC bytes. */
export function soundFor(path: string): Uint8Array {
  // "music.d/ui/ui_open.mp3" becomes "ui_open"; a path without a slash is taken whole.
  const name = path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
  const known = sounds.get(name);
  if (known) return known;
  const isMusic = path.startsWith('music.d/bgm/');
  const sound = writeFlac(isMusic ? playMusic(name) : playEffect(recipes[name] ?? other, randomFrom(name)));
  sounds.set(name, sound);
  return sound;
}

function playEffect({ seconds, from, to, noise = 0 }: Recipe, random: () => number): Float32Array {
  const samples = new Float32Array(Math.floor(seconds * sampleRate));
  let phase = 0;
  let rush = 0;
  for (let i = 0; i < samples.length; i++) {
    const progress = i / samples.length;
    const frequency = from + (to - from) * progress;
    // The phase is added up step by step because the frequency changes: multiplying the current
    // frequency by the time gone by would make the glide run too far.
    phase += (2 * Math.PI * frequency) / sampleRate;
    // Noise through a low-pass that follows the tone, so that it glides too.
    rush += (random() * 2 - 1 - rush) * Math.min(1, (frequency * 6) / sampleRate);
    const tone = Math.sin(phase) + 0.3 * Math.sin(2 * phase);
    const value = (1 - noise) * tone * 0.5 + noise * rush * 2;
    // `tanh` and 0.8 keep the value within -0.8 to 0.8. The fade leaves a quarter at half time,
    // and the first 60 samples, just under 3 ms, rise from zero so that the start doesn't click.
    samples[i] = Math.tanh(value) * 0.8 * (1 - progress) ** 2 * Math.min(1, i / 60);
  }
  return samples;
}
