import { BattleClock } from '../../scene/BattleClock';
import { gameGlobal } from '../../shell/gameGlobal';
import type { DropCell } from '../drop/pickOrder';

const leaveOutMs = 5000;

/** The drop that an actor goes for. A cell that cannot be reached is left out for a while. */
export class PickTarget {
  /** Object id of the drop. */
  itemId: number | undefined;
  private pos = -1;
  private leftOutPos = -1;
  private leftOutUntil = 0;

  /** Drops to take next, the best cell first. */
  get next(): DropCell | null {
    const isLeftOut = BattleClock.tickTime < this.leftOutUntil;
    const group: DropCell | undefined = gameGlobal.manager.drop.getFirstPick(
      isLeftOut ? this.leftOutPos : -1,
    );
    return group && !(isLeftOut && group.pos === this.leftOutPos) ? group : null;
  }

  take({ pos, objs }: DropCell): { x: number; y: number } {
    this.itemId = objs[0]?.id;
    this.pos = pos;
    return { x: pos >> 16, y: pos & 0xffff };
  }

  /** Somebody else may have taken it. */
  get isThere(): boolean {
    return this.itemId !== undefined && !!gameGlobal.manager.drop.getDropItemByID(this.itemId);
  }

  forget(): void {
    this.itemId = undefined;
  }

  /** It was not reached. */
  giveUp(): void {
    this.itemId = undefined;
    this.leftOutPos = this.pos;
    this.leftOutUntil = BattleClock.tickTime + leaveOutMs;
  }
}
