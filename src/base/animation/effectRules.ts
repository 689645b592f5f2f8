import { PathPoints } from './PathPoints';

/** Repeats the frames from `loopStart` up to `disappearStart` for a time. */
export interface FrameRule {
  loopStart: number;
  disappearStart: number;
  loopMs: number;
}

/** One cache for each kind of rule: the first text of a key counts for the whole run. */
class RuleCache<Rule> {
  private readonly rules = new Map<number, (Rule | null)[]>();

  constructor(private readonly parse: (numbers: number[]) => Rule) {}

  get(key: number, index: number, text: string): Rule | null {
    let rules = this.rules.get(key);
    if (!rules) {
      // An empty entry keeps its place: that effect has no rule.
      rules = text.split(';').map((entry) => (entry ? this.parse(entry.split(',').map(Number)) : null));
      this.rules.set(key, rules);
    }
    return rules[index] ?? null;
  }
}

/** Rules of skills: entries separated by ";", one for each effect, values within one by ",". */
export const effectRules = {
  frames: new RuleCache<FrameRule>(([loopStart = 0, disappearStart = 0, loopMs = 0]) => ({
    loopStart,
    disappearStart,
    loopMs,
  })),
  /** Ms of a full turn. */
  rotation: new RuleCache<number>(([turnMs = 0]) => turnMs),
  track: new RuleCache<PathPoints>(([time = 0, ...places]) => {
    const track = new PathPoints();
    track.time = time;
    for (let at = 0; at + 1 < places.length; at += 2) {
      track.points.push({ x: places[at]!, y: places[at + 1]!, rotation: 0 });
    }
    return track;
  }),
  scale: new RuleCache<number>(([scale = 1]) => scale),
};
