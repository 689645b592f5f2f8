import { NodeEvent, type Rectangle, stage, Timeline, Tween, type UIComponent } from '#engine';
import { type Guest, GuestRank, type Wish } from '../../base/ScreenRoom';
import { gameGlobal } from '../../shell/gameGlobal';
import { ObjectPool } from '../../shell/ObjectPool';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';

/** A line whose inner container rises and fades. */
export type TipLine = UIComponent & { readonly container: UIComponent };

export interface TipPlace {
  /** Number of the layer; the main one by default. */
  layer?: number;
  /** Takes the line in place of the layer; the home screen's by default. */
  container?: UIComponent;
}

/** How lines of one kind come, rise and go; lengths in points, times in milliseconds. */
export interface TipMotion {
  x(): number;
  /** Room of the widest line, from its left edge. */
  left(): number;
  width: number;
  /** Of the newest line before it rises, above the lower edge of the stage. */
  bottom: number;
  /** From a line to the next older one, which lies above it. */
  step: number;
  alpha: number;
  appearMs: number;
  rise: number;
  riseMs: number;
  holdMs: number;
}

const fadeMs = 800;
/** Below the player's figures. */
const highest = 160;

/** Lines that are shown at the same time, the newest at the bottom. */
export class TipStack implements Guest {
  readonly rank = GuestRank.lines;
  readonly patienceMs = 0;
  private readonly lines: TipLine[] = [];
  private motion: TipMotion | null = null;
  private place: Rectangle | null = null;
  /** So many lines have room until all have gone: those that are left keep their places. */
  private most = 0;

  show(
    line: TipLine,
    { layer = LayerId.main, container = homeContainer() }: TipPlace,
    motion: TipMotion,
  ): void {
    line.visible = true;
    line.alpha = motion.alpha;
    ui.manager.show(line, layer, { container });
    if (!line.parent) return; // its container has gone
    this.lines.push(line);
    this.motion = motion;
    this.most = Math.max(this.most, this.lines.length);
    ui.room.invite(this);
    this.stack();
    this.play(line, motion);
  }

  /** Where the lines are read: they have risen by then. */
  wish(): Wish | null {
    const { motion, lines, most } = this;
    const newest = lines.at(-1);
    if (!motion || !newest) return null;
    const { width, step, bottom, rise } = motion;
    const x = motion.left();
    const height = newest.height + (most - 1) * step;
    const y = stage.height - bottom - rise - (most - 1) * step;
    // Lower down are the task and the buttons. Nobody needs the figures while a pop-up lies over all.
    const top = ui.room.hasPopup ? 0 : highest;
    const within = { x, y: top, width, height: Math.max(height, y + height - top) };
    return { place: { x, y, width, height }, within };
  }

  settle(place: Rectangle | null): void {
    this.place = place;
    this.stack();
  }

  private stack(): void {
    const { motion, lines, place } = this;
    const newest = lines.at(-1);
    if (!place || !motion || !newest) return;
    let y = place.y + place.height - newest.height + motion.rise;
    for (const line of lines.toReversed()) {
      Object.assign(line, line.parent?.globalToLocal({ x: motion.x(), y }));
      y -= motion.step;
    }
  }

  private play(line: TipLine, { appearMs, rise, riseMs, holdMs }: TipMotion): void {
    const { container } = line;
    container.alpha = 1;
    container.y = 0;
    Tween.to(line, { alpha: 1 }, appearMs);
    const timeline = ObjectPool.get(Timeline);
    timeline.to(container, { y: -rise }, riseMs).to(container, { alpha: 0 }, fadeMs, undefined, holdMs);
    timeline.once(NodeEvent.COMPLETE, this, () => ui.manager.close(line));
    // Lines also go with the screen on which they lie.
    line.once(NodeEvent.REMOVED, this, () => {
      this.lines.splice(this.lines.indexOf(line), 1);
      if (this.lines.length === 0) this.leave();
      timeline.offAll();
      ObjectPool.put(timeline);
    });
    timeline.play();
  }

  private leave(): void {
    this.most = 0;
    this.place = null;
    ui.room.leave(this);
  }
}

function homeContainer(): UIComponent | undefined {
  return gameGlobal.homeInstance?.pickUpContainer;
}
