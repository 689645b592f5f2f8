import { NodeEvent, stage, Timeline, Tween, type UIComponent } from '#engine';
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
  /** Of the newest line, above the lower edge of the stage. */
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

/** Lines that are shown at the same time, the newest at the bottom. */
export class TipStack {
  private readonly lines: TipLine[] = [];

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
    this.stack(motion);
    this.play(line, motion);
  }

  private stack({ x, bottom, step }: TipMotion): void {
    let y = stage.height - bottom;
    for (const line of this.lines.toReversed()) {
      line.x = x();
      line.y = y;
      y -= step;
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
      timeline.offAll();
      ObjectPool.put(timeline);
    });
    timeline.play();
  }
}

function homeContainer(): UIComponent | undefined {
  return gameGlobal.homeInstance?.pickUpContainer;
}
