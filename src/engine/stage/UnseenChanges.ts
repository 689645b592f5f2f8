import type { DisplayNode } from '../display/DisplayNode';
import { now } from '../time/clock';
import { timers } from '../time/timers';

/** A finger on its way does not turn back any more. */
const reachMs = 400;
/** How far apart the taps of an impatient finger land. */
const fingerWidth = 48;
/** Whoever taps again after that has looked. */
const watchMs = 3000;

interface Spot {
  x: number;
  y: number;
  pressedAt: number;
  /** What took the press, and what would take one now. */
  pressed: DisplayNode | null;
  present: DisplayNode | null;
  changedAt: number;
}

/**
 * A tap means what the player saw when his finger set off. So nothing is clicked that has just come, moved or got
 * another meaning: whoever shows such a thing notes it here. What stands where the last tap went is watched, for that
 * is where the next one goes.
 */
export class UnseenChanges {
  private readonly changedAt = new WeakMap<DisplayNode, number>();
  private spot: Spot | null = null;

  constructor(private readonly root: DisplayNode) {}

  /** It is new for all that lies in it, too. */
  note(node: DisplayNode): void {
    this.changedAt.set(node, now());
  }

  /** A press that the player has meant: the next one may follow fast. */
  watch(x: number, y: number, pressed: DisplayNode): void {
    this.spot = { x, y, pressedAt: now(), pressed, present: pressed, changedAt: 0 };
    timers.frameLoop(1, this, this.look);
  }

  /** Whether the player can't have seen yet what he reaches there. */
  isUnseen(x: number, y: number, target: DisplayNode): boolean {
    for (let node: DisplayNode | null = target; node; node = node.parent)
      if (isRecent(this.changedAt.get(node))) return true;
    this.look();
    const { spot } = this;
    if (!spot || target === spot.pressed) return false;
    return isRecent(spot.changedAt) && Math.hypot(x - spot.x, y - spot.y) < fingerWidth;
  }

  private look(): void {
    const { spot } = this;
    if (!spot || now() - spot.pressedAt > watchMs) {
      this.spot = null;
      timers.clear(this, this.look);
      return;
    }
    const present = this.root.findPointerTarget(spot.x, spot.y);
    if (present === spot.present) return;
    spot.present = present;
    spot.changedAt = present === spot.pressed ? 0 : now(); // under the finger a button shrinks for a moment
  }
}

/** The device's clock may have been set back meanwhile. */
function isRecent(time = 0): boolean {
  const elapsedMs = now() - time;
  return elapsedMs >= 0 && elapsedMs < reachMs;
}
