/*
 * Turns a skill record into the slot that a keyed collection stores, the record's `skillId`
 * becoming the slot's `id`.
 */
import type { pb } from '#pb';
import type { KeyedRecord } from './KeyedCollection';

/** A skill that the role has learnt. */
export class SkillSlot implements KeyedRecord<pb.SkillItem> {
  static getIndexName(): 'id' {
    return 'id';
  }
  static getDataKey(): 'skillId' {
    return 'skillId';
  }
  static create(raw: pb.SkillItem): SkillSlot {
    const slot = new SkillSlot();
    slot.updateData(raw);
    return slot;
  }

  id = 0;
  level = 0;
  skillIndex = 0;

  updateData({ skillId, lv, skillIndex }: pb.SkillItem): void {
    // Overwrites this same object, so whoever holds the slot sees the new level.
    Object.assign(this, { id: skillId, level: lv, skillIndex });
  }
}
