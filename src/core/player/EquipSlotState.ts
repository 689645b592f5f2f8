import { Data } from '#data';
import type { pb } from '#pb';

const slots = [1, 2, 3, 4] as const;

/** How far one equipment position has been improved, whatever is worn there. */
export class EquipSlotState {
  strengthLevel = 0;
  refine = 0;
  star = 0;
  starBreak = 0;
  gem1: Data.Gem | undefined;
  gem2: Data.Gem | undefined;
  gem3: Data.Gem | undefined;
  gem4: Data.Gem | undefined;
  /** Gem ids by slot as last sent; missing until the server has told of the position. */
  gemInfo: Record<number, number> | undefined;

  constructor(readonly pos: number) {}

  /** Only the strengthening can fall back to 0, and slots that are not named keep their gems. */
  updateData({ strength, refine, star, starBreak, gem }: pb.Hammer): void {
    this.strengthLevel = strength;
    this.refine = refine || this.refine;
    this.star = star || this.star;
    this.starBreak = starBreak || this.starBreak;
    this.gemInfo = {};
    for (const [slot, gemId] of gem) {
      this.gemInfo[slot] = gemId;
      const known = slots.find((each) => each === slot);
      if (known) this[`gem${known}`] = Data.getGem(gemId) ?? undefined;
    }
  }

  getAllGems(): (Data.Gem | undefined)[] {
    return slots.map((slot) => this[`gem${slot}`]);
  }

  getAllGemLevel(): number {
    return this.getAllGems().reduce((sum, gem) => sum + (gem?.gemLvl ?? 0), 0);
  }

  /** What the first free slot holds: nothing, or a gem of level 0. Null when all are taken. */
  getGemIsEmpty(): Data.Gem | undefined | null {
    const slot = this.getGemEmptyId();
    return slot < 0 ? null : this.getAllGems()[slot - 1];
  }

  /** Number of the first free slot, or -1. */
  getGemEmptyId(): number {
    return slots.find((slot) => !this[`gem${slot}`]?.gemLvl) ?? -1;
  }
}
