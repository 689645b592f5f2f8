import { sampleRate } from './flac';
import { randomFrom } from './randomFrom';

const beats = 64;
const phraseBeats = 8;
/** The phrases of a song: the first comes back, so that one can hum it. */
const form = [0, 1, 0, 2, 0, 1, 3, 0];
/** Five tones of the scale, in half tones above the key. */
const scale = [0, 2, 4, 7, 9];
/** Music of contests: quicker, and with a drum. */
const contests = ['trial', 'arena', 'race'];
const loudness = 0.13;

/** A melody for zither and flute that belongs to the name and ends where it begins, so that it can loop. */
export function playMusic(name: string): Float32Array {
  const random = randomFrom(name);
  const isContest = contests.includes(name);
  const beatSeconds = (isContest ? 0.3 : 0.4) + random() * 0.12;
  const key = 146.8 * 2 ** (Math.floor(random() * 5) / 12);
  const samples = new Float32Array(Math.floor(beats * beatSeconds * sampleRate));
  const phrases = Array.from({ length: 4 }, () => composePhrase(random));
  const pitch = (step: number): number =>
    key * 2 ** ((12 * Math.floor(step / scale.length) + scale[step % scale.length]!) / 12);

  for (let beat = 0; beat < beats; beat++) {
    const start = Math.floor(beat * beatSeconds * sampleRate);
    const inPhrase = beat % phraseBeats;
    const phrase = phrases[form[Math.floor(beat / phraseBeats)]!]!;
    if (inPhrase === 0) pluck(random, samples, start, key / 2, 0.34);
    if (inPhrase === 4) pluck(random, samples, start, (key / 2) * 1.5, 0.26);
    if (isContest) drum(samples, start, inPhrase % 4 === 0 ? 0.5 : inPhrase % 2 ? 0.12 : 0.26);
    const step = phrase[inPhrase]!;
    if (step === null) continue;
    pluck(random, samples, start, pitch(step), 0.3);
    // Now and then a quick grace note runs ahead of the next beat.
    if (inPhrase % 4 === 3)
      pluck(random, samples, start + Math.floor(beatSeconds * sampleRate * 0.5), pitch(step + 1), 0.16);
    if (inPhrase === 4) blow(random, samples, start, pitch(step + 5), beatSeconds * 3.6, 0.09);
  }
  return level(echo(samples, beatSeconds));
}

/** Steps of the scale, null is a rest; it ends on a tone that rests. */
function composePhrase(random: () => number): (number | null)[] {
  let step = 5;
  const phrase = Array.from({ length: phraseBeats }, (_, beat) => {
    if (beat % 4 !== 0 && random() < 0.3) return null;
    step = Math.min(11, Math.max(3, step + Math.floor(random() * 5) - 2));
    return step;
  });
  phrase[phraseBeats - 2] = random() < 0.5 ? 5 : 8;
  phrase[phraseBeats - 1] = null;
  return phrase;
}

/** A string: a burst of noise that runs round a delay line and dulls. What rings past the end starts the loop. */
function pluck(
  random: () => number,
  samples: Float32Array,
  start: number,
  frequency: number,
  volume: number,
): void {
  const line = Float32Array.from({ length: Math.round(sampleRate / frequency) }, () => random() * 2 - 1);
  const ringing = Math.floor(2.5 * sampleRate);
  for (let i = 0; i < ringing; i++) {
    const at = i % line.length;
    const value = line[at]!;
    line[at] = 0.498 * (value + line[(at + 1) % line.length]!);
    add(samples, start + i, value * volume);
  }
}

/** A flute: a tone that swells, trembles and carries some breath. */
function blow(
  random: () => number,
  samples: Float32Array,
  start: number,
  frequency: number,
  seconds: number,
  volume: number,
): void {
  const length = Math.floor(seconds * sampleRate);
  let phase = 0;
  for (let i = 0; i < length; i++) {
    const share = i / length;
    const tremble = 1 + Math.sin((i / sampleRate) * 33) * 0.006 * share;
    phase += (2 * Math.PI * frequency * tremble) / sampleRate;
    const swell = Math.min(1, share * 6) * Math.min(1, (1 - share) * 3);
    const tone = Math.sin(phase) + 0.25 * Math.sin(2 * phase) + 0.06 * (random() * 2 - 1);
    add(samples, start + i, tone * swell * volume);
  }
}

function drum(samples: Float32Array, start: number, volume: number): void {
  const length = Math.floor(0.35 * sampleRate);
  let phase = 0;
  for (let i = 0; i < length; i++) {
    const share = i / length;
    phase += (2 * Math.PI * (58 + 70 * (1 - share) ** 6)) / sampleRate;
    add(samples, start + i, Math.sin(phase) * (1 - share) ** 3 * volume);
  }
}

/** The hall answers a little later. */
function echo(samples: Float32Array, beatSeconds: number): Float32Array {
  const delay = Math.floor(beatSeconds * 0.75 * sampleRate);
  return samples.map((value, i) => value + 0.28 * samples[(i - delay + samples.length) % samples.length]!);
}

/** Brings every piece to the same loudness and keeps its peaks. */
function level(samples: Float32Array): Float32Array {
  const mean = Math.sqrt(samples.reduce((sum, value) => sum + value * value, 0) / samples.length);
  return samples.map((value) => Math.tanh((value * loudness) / mean));
}

function add(samples: Float32Array, at: number, value: number): void {
  const place = at % samples.length;
  samples[place] = samples[place]! + value;
}
