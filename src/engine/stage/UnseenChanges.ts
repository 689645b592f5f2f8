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
  /** The last press came where the one before it had. */
  isSecondPress = false;
  private readonly changedAt = new WeakMap<DisplayNode, number>();
  /** Changed, and not drawn yet. */
  private undrawn: DisplayNode[] = [];
  private spot: Spot | null = null;

  constructor(private readonly root: DisplayNode) {}

  /** It is new for all that lies in it, too. */
  note(node: DisplayNode): void {
    this.changedAt.set(node, Number.POSITIVE_INFINITY);
    if (this.undrawn.push(node) === 1) timers.frameOnce(1, this, this.onDrawn);
  }

  /** On a slow device the player sees a change long after it has been made. */
  private onDrawn(): void {
    for (const node of this.undrawn) this.changedAt.set(node, now());
    this.undrawn = [];
  }

  /** A press that the player has meant: the next one may follow fast. */
  watch(x: number, y: number, pressed: DisplayNode): void {
    this.isSecondPress = this.isNearLast(x, y);
    this.spot = { x, y, pressedAt: now(), pressed, present: pressed, changedAt: 0 };
    timers.frameLoop(1, this, this.look);
  }

  /** Whether the player can't have seen yet what he reaches there. */
  isUnseen(x: number, y: number, target: DisplayNode, pressedAt = now()): boolean {
    if (this.hasChanged(target, pressedAt - reachMs + 1)) return true;
    this.look();
    const { spot } = this;
    if (!spot || target === spot.pressed) return false;
    return isSince(pressedAt - reachMs + 1, spot.changedAt) && this.isNearLast(x, y);
  }

  private isNearLast(x: number, y: number): boolean {
    const { spot } = this;
    return spot !== null && Math.hypot(x - spot.x, y - spot.y) < fingerWidth;
  }

  /** Since then it has been noted, or what it lies in. */
  hasChanged(target: DisplayNode, sinceMs: number): boolean {
    for (let node: DisplayNode | null = target; node; node = node.parent)
      if (isSince(sinceMs, this.changedAt.get(node))) return true;
    return false;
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

/** What lies in the future was noted before the device's clock was set back; it has been seen long since. */
function isSince(sinceMs: number, changedAt = 0): boolean {
  return changedAt >= sinceMs && (changedAt <= now() || changedAt === Number.POSITIVE_INFINITY);
}
