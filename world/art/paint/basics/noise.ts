/** Repeatable numbers from 0 to 1. */
export function randomFrom(seed: number): () => number {
  // Zero is replaced by 1 because the shifts below would turn 0 into 0 for ever.
  let state = (seed * 2_654_435_761) >>> 0 || 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    // The operators above leave a signed number; this makes it unsigned, so the quotient stays
    // below 1.
    state >>>= 0;
    return state / 2 ** 32;
  };
}

export type Noise = (x: number, y: number) => number;

const side = 256;

/** Smooth noise from 0 to 1 that repeats after 256 steps (or a smaller power of two). */
export function smoothNoise(seed: number, period = side): Noise {
  const random = randomFrom(seed + 1);
  const values = Float32Array.from({ length: side * side }, () => random());
  // Works as a bit mask, hence the power of two. Negative places wrap too: -1 & 255 is 255.
  const wrap = period - 1;
  return (x, y) => {
    const left = Math.floor(x);
    const top = Math.floor(y);
    const fx = x - left;
    const fy = y - top;
    // Eases the share so that the slope is zero at grid points and no creases show there.
    const sx = fx * fx * (3 - 2 * fx);
    const sy = fy * fy * (3 - 2 * fy);
    const x0 = left & wrap;
    const x1 = (left + 1) & wrap;
    const row0 = (top & wrap) * side;
    const row1 = ((top + 1) & wrap) * side;
    const upper = values[row0 + x0]! + (values[row0 + x1]! - values[row0 + x0]!) * sx;
    const lower = values[row1 + x0]! + (values[row1 + x1]! - values[row1 + x0]!) * sx;
    return upper + (lower - upper) * sy;
  };
}

/** Noise of ever finer grain added up; still from 0 to 1. */
export function layeredNoise(noise: Noise, octaves: number, roughness = 0.5): Noise {
  // The sum of all weights, 1.75 for three octaves at 0.5; dividing by it keeps the result within
  // 0 to 1.
  let total = 0;
  for (let i = 0, weight = 1; i < octaves; i++, weight *= roughness) total += weight;
  return (x, y) => {
    let sum = 0;
    let weight = 1;
    for (let i = 0; i < octaves; i++) {
      sum += noise(x, y) * weight;
      weight *= roughness;
      x = x * 2 + 17;
      y = y * 2 + 31;
    }
    return sum / total;
  };
}

/**
 * Eases from 0 to 1 and stays flat outside the two limits, which must differ. A quarter of the way
 * gives about 0.16.
 */
export const smoothStep = (from: number, to: number, value: number): number => {
  const share = Math.max(0, Math.min(1, (value - from) / (to - from)));
  return share * share * (3 - 2 * share);
};
