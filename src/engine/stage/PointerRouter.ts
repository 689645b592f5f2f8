import type { DisplayNode } from '../display/DisplayNode';
import { NodeEvent } from '../display/NodeEvent';
import { now } from '../time/clock';
import { PointerInput } from './PointerInput';
import { UnseenChanges } from './UnseenChanges';

interface Pointer {
  id: number;
  x: number;
  y: number;
  /** Nodes under the pointer, deepest first. */
  over: DisplayNode[];
  /** Nodes that took the press. */
  pressed: DisplayNode[] | null;
  /** Who drags with it: until the release, only the root hears of the pointer. */
  grabber: unknown;
  pressedAt: number;
  /** It pressed something that the player can't have seen yet. */
  isUnmeant: boolean;
}

/** Turns the positions of fingers and mouse into events of the nodes below them. */
export class PointerRouter {
  readonly unseen: UnseenChanges;
  /** While the click of a tap is told that came where the last one had: when the finger came down. */
  secondTapAt: number | null = null;
  private readonly pointers = new Map<number, Pointer>();

  constructor(private readonly root: DisplayNode) {
    this.unseen = new UnseenChanges(root);
  }

  /**
   * Turns a press into a drag: the nodes below let go and nobody is clicked.
   * Answers false when somebody else drags with this pointer.
   */
  grab(id: number, grabber: unknown): boolean {
    const pointer = this.pointers.get(id);
    if (!pointer?.pressed || (pointer.grabber && pointer.grabber !== grabber)) return false;
    pointer.grabber = grabber;
    pointer.pressed = [];
    this.enter(pointer, [this.root]);
    return true;
  }

  isPressed(id: number): boolean {
    return !!this.pointers.get(id)?.pressed;
  }

  down(id: number, x: number, y: number, pressedAt = now()): void {
    const pointer = this.moveTo(id, x, y);
    const target = pointer.over[0]!;
    pointer.pressed = pointer.over;
    pointer.pressedAt = pressedAt;
    pointer.isUnmeant = this.unseen.isUnseen(x, y, target, pressedAt);
    if (!pointer.isUnmeant) this.unseen.watch(x, y, target);
    this.dispatch(NodeEvent.DOWN, pointer.over, pointer);
  }

  move(id: number, x: number, y: number): void {
    const pointer = this.moveTo(id, x, y);
    this.dispatch(NodeEvent.MOVE, pointer.over, pointer);
  }

  /** A finger that is lifted is over nothing, a mouse stays where it is. */
  up(id: number, x: number, y: number, leaves: boolean): void {
    const pointer = this.moveTo(id, x, y);
    const { pressed, over } = pointer;
    if (pressed?.length) pointer.isUnmeant ||= this.unseen.hasChanged(pressed[0]!, pointer.pressedAt);
    pointer.pressed = null;
    pointer.grabber = null;
    this.dispatch(NodeEvent.UP, over, pointer);
    const clicked = pressed?.findIndex((node) => node.displayed && over.includes(node)) ?? -1;
    if (pressed && clicked >= 0 && !pointer.isUnmeant) {
      this.secondTapAt = this.unseen.isSecondPress ? pointer.pressedAt : null;
      this.dispatch(NodeEvent.CLICK, pressed.slice(clicked), pointer);
      this.secondTapAt = null;
    }
    if (leaves) this.leave(id);
  }

  /** The system took the pointer away: whoever holds something lets go, nobody is clicked. */
  cancel(id: number): void {
    const pointer = this.pointers.get(id);
    if (!pointer) return;
    const wasPressed = pointer.pressed;
    this.leave(id);
    if (wasPressed) this.dispatch(NodeEvent.UP, [this.root], pointer);
  }

  cancelAll(): void {
    for (const id of [...this.pointers.keys()]) this.cancel(id);
  }

  leave(id: number): void {
    const pointer = this.pointers.get(id);
    if (!pointer) return;
    this.pointers.delete(id);
    pointer.pressed = null;
    this.enter(pointer, []);
  }

  rightClick(id: number, x: number, y: number): void {
    const pointer = this.moveTo(id, x, y);
    this.dispatch(NodeEvent.RIGHT_CLICK, pointer.over, pointer);
  }

  wheel(id: number, x: number, y: number, wheelY: number): void {
    const pointer = this.moveTo(id, x, y);
    this.dispatch(NodeEvent.WHEEL, pointer.over, pointer, wheelY);
  }

  private moveTo(id: number, x: number, y: number): Pointer {
    let pointer = this.pointers.get(id);
    if (!pointer)
      this.pointers.set(
        id,
        (pointer = { id, x, y, over: [], pressed: null, grabber: null, pressedAt: 0, isUnmeant: false }),
      );
    pointer.x = x;
    pointer.y = y;
    const target = (!pointer.grabber && this.root.findPointerTarget(x, y)) || this.root;
    this.enter(pointer, pathToRoot(target));
    return pointer;
  }

  /** "out" and "over" go to each node that the pointer left or entered, and do not bubble. */
  private enter(pointer: Pointer, path: DisplayNode[]): void {
    const before = pointer.over;
    pointer.over = path;
    for (const node of before) if (!path.includes(node)) this.tell(node, NodeEvent.OUT, pointer);
    for (const node of path) if (!before.includes(node)) this.tell(node, NodeEvent.OVER, pointer);
  }

  private tell(node: DisplayNode, type: string, { x, y, id }: Pointer): void {
    if (!node.destroyed) node.event(type, new PointerInput(type, node, x, y, id));
  }

  private dispatch(type: string, path: readonly DisplayNode[], pointer: Pointer, wheelY = 0): void {
    const input = new PointerInput(type, path[0]!, pointer.x, pointer.y, pointer.id, wheelY);
    input.isUnmeant = pointer.isUnmeant;
    for (const node of path) {
      if (node.destroyed) continue;
      input.currentTarget = node;
      // Drags and holds end with the finger, whoever stopped the event below.
      if (input.stopped) {
        if (node === this.root) node.runHooks(type, input);
        continue;
      }
      node.event(type, input);
    }
  }
}

function pathToRoot(node: DisplayNode): DisplayNode[] {
  const path: DisplayNode[] = [];
  for (let each: DisplayNode | null = node; each; each = each.parent) path.push(each);
  return path;
}
