/*
 * Shows a small text readout over the page and rewrites it twice a second. Once shown, a wrapped
 * draw call and a per-frame callback add up counts, and the refresh turns them into averages and
 * starts them again from zero.
 */
import type { DisplayNode } from '../display/DisplayNode';
import { graphicsMemory } from '../resources/graphicsMemory';
import { timers } from '../time/timers';

const refreshMs = 500;

/** Frames a second, drawing calls, nodes and graphics memory, over the page's top left corner. */
export class StatisticsPanel {
  private readonly element = document.createElement('pre');
  private drawCalls = 0;
  private frames = 0;
  private elapsedMs = 0;

  constructor(
    private readonly stage: DisplayNode,
    private readonly gl: WebGLRenderingContext,
    private readonly holder: HTMLElement,
  ) {}

  show(): void {
    this.element.style.cssText =
      'position:absolute;left:0;top:0;margin:0;padding:4px;font:12px monospace;color:#fff;background:#0009;pointer-events:none';
    this.holder.append(this.element);
    this.countDrawCalls();
    timers.frameLoop(1, this, this.countFrame);
    timers.loop(refreshMs, this, this.refresh);
  }

  private countDrawCalls(): void {
    const { gl } = this;
    // Bound before it is replaced: the wrapper has to reach the real method, and with the context
    // as its `this`.
    const drawElements = gl.drawElements.bind(gl);
    gl.drawElements = (mode, count, type, offset) => {
      this.drawCalls++;
      drawElements(mode, count, type, offset);
    };
  }

  private countFrame(): void {
    this.frames++;
    this.elapsedMs += timers.deltaMs;
  }

  private refresh(): void {
    // At least 1, so that the division for the draws has no zero below it. With 30 frames, 500 ms
    // and 600 calls the panel says 60 fps and 20 draws.
    const frames = Math.max(1, this.frames);
    this.element.textContent = [
      `fps   ${Math.round((frames * 1000) / this.elapsedMs)}`,
      `draws ${Math.round(this.drawCalls / frames)}`,
      `nodes ${countNodes(this.stage)}`,
      `gpu   ${(graphicsMemory.measure() / 2 ** 20).toFixed(1)} MB`,
    ].join('\n');
    this.frames = 0;
    this.elapsedMs = 0;
    this.drawCalls = 0;
  }
}

function countNodes(node: DisplayNode): number {
  let count = 1;
  for (const child of node.children) count += countNodes(child);
  return count;
}
