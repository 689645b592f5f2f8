/**
 * Writes sounds as FLAC, which every browser plays: a loop has no gap, as there is no padding. Each block is told as a
 * prediction from the samples before and what it missed, in Rice codes.
 */

export const sampleRate = 22_050;
const rateCode = 6;
/** Of the 16 bits of a sample the last ones are left out: under music nobody hears them, and they pack badly. */
const bits = 16;
const silentBits = 5;
const blockSize = 4096;
const predictors = 8;
const precision = 12;
/** Two to this number. */
const blockParts = 4;

/** One channel; samples reach from -1 to 1. */
export function writeFlac(samples: Float32Array): Uint8Array {
  const top = 2 ** (bits - 1 - silentBits) - 1;
  const steps = Int32Array.from(samples, (sample) => Math.round(Math.max(-1, Math.min(1, sample)) * top));
  const file = new BitWriter();
  for (const letter of 'fLaC') file.write(letter.charCodeAt(0), 8);
  file.write(0x80, 8); // the one and last description
  file.write(34, 24);
  for (const size of [blockSize, blockSize]) file.write(size, 16);
  for (const unknown of [0, 0]) file.write(unknown, 24);
  file.write(sampleRate, 20);
  file.write(0, 3);
  file.write(bits - 1, 5);
  file.write(0, 4);
  file.write(samples.length, 32);
  for (let part = 0; part < 4; part++) file.write(0, 32); // no checksum of the whole
  for (let first = 0, number = 0; first < steps.length; first += blockSize, number++)
    writeBlock(file, steps.subarray(first, first + blockSize), number);
  return file.bytes;
}

function writeBlock(file: BitWriter, steps: Int32Array, number: number): void {
  const start = file.length;
  file.write(0xfff8, 16);
  file.write(7, 4); // the size follows
  file.write(rateCode, 4);
  file.write(0b0000_100_0, 8); // one channel of 16 bits
  writeNumber(file, number);
  file.write(steps.length - 1, 16);
  file.write(checksum(file.bytes.subarray(start), 8, 0x07), 8);

  const order = steps.length > predictors ? predictors : 0;
  const { weights, shift } = order ? predict(steps, order) : { weights: [], shift: 0 };
  file.write(0, 1);
  file.write(order ? 0b100000 | (order - 1) : 0b001000, 6);
  file.write(1, 1);
  file.write(1, silentBits); // silent bits, one fewer in zeros before a one
  for (const step of steps.subarray(0, order)) file.write(step, bits - silentBits);
  if (order) {
    file.write(precision - 1, 4);
    file.write(shift, 5);
    for (const weight of weights) file.write(weight, precision);
  }
  writeMisses(file, steps, weights, shift);
  file.align();
  file.write(checksum(file.bytes.subarray(start), 16, 0x8005), 16);
}

/** How much of each of the samples before, the latest first, goes into the next one; in parts of 2 to the `shift`. */
function predict(steps: Int32Array, order: number): { weights: number[]; shift: number } {
  const middle = (steps.length - 1) / 2;
  const window = Float64Array.from(steps, (step, i) => step * (1 - ((i - middle) / (middle + 1)) ** 2));
  const likeness = Array.from({ length: order + 1 }, (_, lag) => {
    let sum = 0;
    for (let i = lag; i < window.length; i++) sum += window[i]! * window[i - lag]!;
    return sum;
  });
  let weights: number[] = [];
  let missed = likeness[0]! * (1 + 1e-9) + 1e-9;
  for (let known = 0; known < order; known++) {
    const rest = weights.reduce(
      (sum, weight, i) => sum - weight * likeness[known - i]!,
      likeness[known + 1]!,
    );
    const next = rest / missed;
    weights = [...weights.map((weight, i) => weight - next * weights[known - 1 - i]!), next];
    missed *= 1 - next * next;
  }
  const largest = Math.max(...weights.map(Math.abs), 1e-9);
  const shift = Math.max(0, Math.min(15, precision - 2 - Math.floor(Math.log2(largest))));
  const most = 2 ** (precision - 1) - 1;
  return {
    weights: weights.map((weight) => Math.max(-most, Math.min(most, Math.round(weight * 2 ** shift)))),
    shift,
  };
}

function writeMisses(file: BitWriter, steps: Int32Array, weights: readonly number[], shift: number): void {
  const misses: number[] = [];
  for (let i = weights.length; i < steps.length; i++) {
    let sum = 0;
    for (let back = 0; back < weights.length; back++) sum += weights[back]! * steps[i - 1 - back]!;
    const miss = steps[i]! - Math.floor(sum / 2 ** shift);
    misses.push(miss < 0 ? -2 * miss - 1 : 2 * miss);
  }
  // The numbers of a part have the same count of low bits. A short last block is one part.
  const parts = steps.length === blockSize ? blockParts : 0;
  file.write(0, 2);
  file.write(parts, 4);
  const size = steps.length >> parts;
  for (let part = 0; part < 1 << parts; part++)
    writePart(
      file,
      misses.slice(Math.max(0, part * size - weights.length), (part + 1) * size - weights.length),
    );
}

function writePart(file: BitWriter, misses: readonly number[]): void {
  const sizeWith = (low: number): number =>
    misses.reduce((sum, miss) => sum + (miss >> low), misses.length * low);
  let low = 0;
  while (low < 14 && sizeWith(low + 1) < sizeWith(low)) low++;
  file.write(low, 4);
  for (const miss of misses) {
    file.skip(miss >> low);
    file.write((1 << low) | (miss & ((1 << low) - 1)), low + 1);
  }
}

/** As characters are written in UTF-8. */
function writeNumber(file: BitWriter, number: number): void {
  for (const byte of new TextEncoder().encode(String.fromCodePoint(number))) file.write(byte, 8);
}

function checksum(bytes: Uint8Array, width: 8 | 16, polynomial: number): number {
  const top = 1 << (width - 1);
  let rest = 0;
  for (const byte of bytes) {
    rest ^= byte << (width - 8);
    for (let bit = 0; bit < 8; bit++) rest = rest & top ? (rest << 1) ^ polynomial : rest << 1;
  }
  return rest & (2 ** width - 1);
}

class BitWriter {
  private room = new Uint8Array(1 << 16);
  private bitCount = 0;

  /** Whole bytes. */
  get length(): number {
    return this.bitCount >> 3;
  }
  get bytes(): Uint8Array {
    return this.room.subarray(0, this.length);
  }

  /** The last bits of a number, the highest first. */
  write(value: number, count: number): void {
    const at = this.bitCount;
    this.skip(count);
    for (let left = count; left > 0; ) {
      const bit = at + count - left;
      const taken = Math.min(left, 8 - (bit & 7));
      left -= taken;
      this.room[bit >> 3]! |= ((value >>> left) & ((1 << taken) - 1)) << (8 - (bit & 7) - taken);
    }
  }

  /** Zeros. */
  skip(count: number): void {
    this.bitCount += count;
    if (this.length < this.room.length) return;
    const larger = new Uint8Array(this.length * 2);
    larger.set(this.room);
    this.room = larger;
  }

  align(): void {
    this.skip(-this.bitCount & 7);
  }
}
