import { ObjectPool } from '../../../shell/ObjectPool';

/** A player who has hurt a role, and when his attacks began. Pooled. */
export class DamageAttackerRecord {
  attackId = 0;
  hurtTime = 0;

  static create(attackId: number): DamageAttackerRecord {
    const record = ObjectPool.get(DamageAttackerRecord);
    record.attackId = attackId;
    record.hurtTime = 0;
    return record;
  }

  recover(): void {
    ObjectPool.put(this);
  }
}
