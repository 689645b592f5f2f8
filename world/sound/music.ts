import { sampleRate } from './wav';

const beats = 64;
/** Five tones of the scale, in half tones above the key. */
const scale = [0, 2, 4, 7, 9];

/** A plucked melody that belongs to the name and ends where it begins, so that it can loop. */
export function playMusic(name: string): Float32Array {
  const random = randomFrom(name);
  const beatSeconds = 0.36 + random() * 0.16;
  const key = 146.8 * 2 ** (Math.floor(random() * 5) / 12);
  const samples = new Float32Array(Math.floor(beats * beatSeconds * sampleRate));
  let step = 5;
  for (let beat = 0; beat < beats; beat++) {
    const start = Math.floor(beat * beatSeconds * sampleRate);
    if (beat % 8 === 0) pluck(samples, start, key / 2, 0.28);
    if (beat % 8 === 4) pluck(samples, start, (key / 2) * 1.5, 0.2);
    if (random() < 0.35) continue;
    step = Math.min(12, Math.max(2, step + Math.floor(random() * 5) - 2));
    const halfTones = 12 * Math.floor(step / scale.length) + scale[step % scale.length]!;
    pluck(samples, start, key * 2 ** (halfTones / 12), 0.3);
  }
  return samples;
}

/** A string: a burst of noise that runs round a delay line and dulls. What rings past the end starts the loop. */
function pluck(samples: Float32Array, start: number, frequency: number, loudness: number): void {
  const line = Float32Array.from({ length: Math.round(sampleRate / frequency) }, () => Math.random() * 2 - 1);
  const ringing = Math.floor(2.5 * sampleRate);
  for (let i = 0; i < ringing; i++) {
    const at = i % line.length;
    const value = line[at]!;
    line[at] = 0.498 * (value + line[(at + 1) % line.length]!);
    const place = (start + i) % samples.length;
    samples[place] = samples[place]! + value * loudness;
  }
}

function randomFrom(name: string): () => number {
  let state = [...name].reduce((hash, letter) => Math.imul(hash, 31) + letter.charCodeAt(0), 7);
  return () => {
    state = (Math.imul(state ^ (state >>> 15), 2_246_822_519) + 3_266_489_917) >>> 0;
    return state / 2 ** 32;
  };
}
