/**
 * How far a shake has moved the map, as a share of its amplitude along its direction. The progress counts steps: each
 * round goes once against the direction and once with it, weaker than the one before; one more step leads home.
 */
export function quakeShare(progress: number, rounds: number): number {
  const step = Math.floor(progress);
  const from = turningPoint(step, rounds);
  return from + (turningPoint(step + 1, rounds) - from) * (progress - step);
}

export function quakeSteps(rounds: number): number {
  return 2 * rounds + 1;
}

function turningPoint(step: number, rounds: number): number {
  if (step <= 0 || step > 2 * rounds) return 0;
  const round = Math.ceil(step / 2);
  const strength = (rounds - round + 1) / rounds;
  return step % 2 ? -strength : strength;
}
