/** Frames of a motion and how many of them show in a second. The client's model table has the same numbers. */
export const motionFrames = {
  stand: [6, 6],
  walk: [8, 11],
  run: [8, 14],
  attack: [8, 11],
  skill: [8, 13],
  onhit: [3, 10],
  dead: [6, 10],
  jump: [6, 12],
  show: [8, 8],
} as const satisfies Record<string, readonly [frames: number, framesPerSecond: number]>;

export type Motion = keyof typeof motionFrames;

/** These end where they are, all others where they began. */
const once: readonly Motion[] = ['onhit', 'dead', 'jump'];

/** Which motion a name means; further strikes ("battack", "attack_1") look like the first. */
export function motionOf(name: string): Motion {
  if (name in motionFrames) return name as Motion;
  if (name.includes('attack')) return 'attack';
  return name === 'magic' ? 'skill' : 'stand';
}

/** Rises and falls once between two shares of the motion. */
export function bump(phase: number, from: number, to: number): number {
  const share = (phase - from) / (to - from);
  return share <= 0 || share >= 1 ? 0 : Math.sin(share * Math.PI) ** 1.4;
}

export function phases(motion: Motion): number[] {
  const [frames] = motionFrames[motion];
  const last = once.includes(motion) ? frames - 1 : frames;
  return Array.from({ length: frames }, (_, frame) => frame / last);
}
