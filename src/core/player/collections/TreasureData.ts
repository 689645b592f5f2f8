import type { pb } from '#pb';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import type { KeyedRecord } from './KeyedCollection';

/** Red points of the treasures of type 1 to 4. */
const badges: Record<number, number> = { 1: 21, 2: 22, 3: 23, 4: 24 };

/** One of the role's treasures. */
export class TreasureData implements KeyedRecord<pb.Treasure> {
  static getIndexName(): 'type' {
    return 'type';
  }
  static getDataKey(): 'type' {
    return 'type';
  }
  static create(raw: pb.Treasure): TreasureData {
    const treasure = new TreasureData();
    treasure.updateData(raw);
    return treasure;
  }

  type = 0;
  level = 0;
  combat = 0;
  wakenLv = 0;

  /** The row of its present level. */
  get id(): number {
    return this.type * 100_000 + this.level;
  }

  updateData({ type, level, combat, wakenLv }: pb.Treasure): void {
    Object.assign(this, { type, level, combat, wakenLv });
    const badge = badges[type];
    if (badge) eventBus.event(GameEvent.BADGE_UPDATE, badge);
  }
}
