/*
 * Keeps the role's skills by key and announces every update twice: once with the raw records, once
 * as a badge refresh.
 */
import type { pb } from '#pb';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { KeyedCollection } from './KeyedCollection';
import { SkillSlot } from './SkillSlot';

const skillBadge = 19;

export class SkillCollection extends KeyedCollection<SkillSlot, pb.SkillItem> {
  constructor() {
    super(SkillSlot);
  }

  override updateData(raw: pb.SkillItem | readonly pb.SkillItem[], remove = false): void {
    super.updateData(raw, remove);
    // Raised after the base has applied the change, removals included.
    eventBus.event(GameEvent.ON_SKILL_CHANGED, [raw]);
    eventBus.event(GameEvent.BADGE_UPDATE, skillBadge);
  }
}
