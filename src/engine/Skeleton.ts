import { ImageBase } from './ImageBase';
import { NodeEvent } from './NodeEvent';
import type { Texture } from './Texture';
import { UIComponent } from './UIComponent';

const animationMs = 1000;

/**
 * Figure of a skeleton file, standing still: every animation is one second of the same picture. Raises
 * "complete" at the end of each round and "stopped" when it has ended.
 */
export class Skeleton extends UIComponent {
  playbackRate = 1;
  private loops = false;
  private playing = false;
  private readonly figure = new ImageBase();

  constructor(texture: Texture) {
    super();
    this.figure.left = this.figure.right = this.figure.top = this.figure.bottom = 0;
    this.figure.setTexture(texture);
    this.size(texture.width, texture.height);
    this.addChild(this.figure);
  }

  /** Without `force` the animation that plays goes on. */
  play(_animation: string | number = 0, loop = true, force = true, _start = 0, _end = 0): void {
    if (this.playing && !force) return;
    this.loops = loop;
    this.playing = true;
    this.timerLoop(animationMs / this.playbackRate, this.endRound);
  }

  stop(): void {
    if (!this.playing) return;
    this.playing = false;
    this.clearTimer(this.endRound);
    this.event(NodeEvent.STOPPED);
  }

  private endRound(): void {
    this.event(NodeEvent.COMPLETE);
    if (!this.loops) this.stop();
  }
}
