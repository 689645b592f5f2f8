import { MonsterActor } from './MonsterActor';

/** Looks like a role, and waits to be attacked. */
export class RoleModelMonsterActor extends MonsterActor {
  override show(): void {
    super.show();
    this.setNameColor('#FF9933');
  }

  protected override onIdle(): void {
    if (!this.isAIMode()) return;
    this.lockedTarget = null;
    this.motion = 0;
  }
}
