import { type DisplayNode, NodeEvent, type Point, type PointerInput, stage } from '#engine';
import type { MapBoard } from './MapBoard';

/** In design points; a shorter way is a tap on what lies there. */
const tapSlop = 10;

/**
 * Moves the board with a finger on its surface, whatever the scale of the two: the spot that was taken stays under
 * the finger, except at the map's edge.
 */
export class MapDrag {
  private pointerId: number | null = null;
  private pressed: Point = { x: 0, y: 0 };
  /** The spot of the map; null until the press has become a drag. */
  private grip: Point | null = null;
  private enabled = true;

  constructor(
    private readonly board: MapBoard,
    surface: DisplayNode,
  ) {
    surface.on(NodeEvent.DOWN, this, this.onPress);
  }

  /** Off while something else moves the board. */
  set isEnabled(on: boolean) {
    this.enabled = on;
    if (!on) this.end();
  }

  end(): void {
    this.pointerId = this.grip = null;
    stage.off(NodeEvent.MOVE, this, this.onMove).off(NodeEvent.UP, this, this.onRelease);
  }

  private onPress({ pointerId, stageX: x, stageY: y }: PointerInput): void {
    if (!this.enabled || this.pointerId !== null) return;
    this.pointerId = pointerId;
    this.pressed = { x, y };
    stage.on(NodeEvent.MOVE, this, this.onMove).on(NodeEvent.UP, this, this.onRelease);
  }

  private onMove({ pointerId, stageX: x, stageY: y }: PointerInput): void {
    if (pointerId !== this.pointerId) return;
    const { board, pressed } = this;
    if (board.destroyed) {
      this.end();
      return;
    }
    if (!this.grip) {
      if (Math.hypot(x - pressed.x, y - pressed.y) <= tapSlop) return;
      if (!stage.grabPointer(pointerId, this)) {
        this.end();
        return;
      }
      this.grip = board.globalToLocal({ x, y });
    }
    const { grip } = this;
    const spot = board.globalToLocal({ x, y });
    board.centerTo(board.centerX + grip.x - spot.x, board.centerY + grip.y - spot.y);
    // At an edge the finger goes on alone, and the way back begins at once. Less is rounding.
    const reached = board.globalToLocal({ x, y });
    if (Math.abs(reached.x - grip.x) > 1) grip.x = reached.x;
    if (Math.abs(reached.y - grip.y) > 1) grip.y = reached.y;
  }

  private onRelease({ pointerId }: PointerInput): void {
    if (pointerId === this.pointerId) this.end();
  }
}
