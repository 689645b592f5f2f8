import { experienceOf, killExperience, killsIn, levelExperience } from '../curves';

/** Part of the experience that tasks pay; fights bring the rest. Newcomers are paid best. */
const payAt = (level: number): number => Math.max(1 / 3, 0.8 - level / 70);
/** A talk is not worth more, however long the level takes. */
const errandMinutes = 10;
/** Longer hunts are cut in pieces, so that nobody waits for news. */
const huntMinutes = 30;
const fewestKills = 3;

export interface Hunt {
  kills: number;
  /** Paid for them. */
  experience: number;
}

/** Keeps the main line in step with the levels: what each of its tasks asks for and pays. */
export class Pace {
  /** The last level for which the tasks so far have to do. */
  level = 1;
  /** What is missing for it. */
  private owed = 0;

  /** From the next task on, the line leads to the end of that level. */
  lead(level: number): void {
    for (let next = this.level; next < level; next++) this.owed += levelExperience(next + 1);
    this.level = Math.max(this.level, level);
  }

  /** The pay of a talk, or of a single fight. */
  errand(): number {
    const experience = experienceOf(this.level, errandMinutes, payAt(this.level) / 2);
    this.owed -= experience;
    return experience;
  }

  /** All that it takes to the end of the level, in that many pieces or more. */
  hunts(fewest = 1): Hunt[] {
    const pay = payAt(this.level);
    const each = killExperience(this.level);
    const kills = Math.max(fewestKills, (this.owed * (1 - pay)) / each);
    const pieces = Math.max(fewest, Math.ceil(kills / killsIn(huntMinutes)));
    const piece = {
      kills: Math.ceil(kills / pieces),
      experience: Math.round((kills * each * pay) / (1 - pay) / pieces),
    };
    this.owed = 0;
    return Array.from({ length: pieces }, () => piece);
  }
}
