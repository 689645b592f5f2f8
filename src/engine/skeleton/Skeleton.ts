import { DisplayNode } from '../display/DisplayNode';
import { NodeEvent } from '../display/NodeEvent';
import type { Texture } from '../resources/Texture';
import { timers } from '../time/timers';
import type { Pose } from './Poser';
import type { SkeletonTemplate } from './SkeletonTemplate';
import { SlotDrawing } from './SlotDrawing';

/**
 * A figure made of bones. Raises "label" with each moment that its animation marks, "complete" at the end of each
 * round and "stopped" when it has ended. Its hooks hear "end" when it was destroyed.
 */
export class Skeleton extends DisplayNode {
  playbackRate = 1;

  private readonly slots: SlotDrawing[];
  private livePose: Pose | null = null;
  private order: readonly number[] | null = null;
  private shown: Pose | null = null;
  private skin = 0;

  private animation = 0;
  private playing = false;
  private loops = false;
  private timeMs = 0;
  private startMs = 0;
  private endMs = 0;
  /** The next of the animation's moments. */
  private moment = 0;

  /** Made by `build` of its template. */
  constructor(
    readonly template: SkeletonTemplate,
    live: boolean,
  ) {
    super();
    template.referenceCount++;
    this.slots = template.file.slots.map(() => new SlotDrawing(template));
    for (const { mesh } of this.slots) this.addDrawing(mesh);
    if (live) this.livePose = template.poser.createPose();
    this.draw();
  }

  get url(): string {
    return this.template.url;
  }
  /** Number of animations. */
  get animNum(): number {
    return this.template.file.animations.length;
  }
  /** Frames a second. */
  get frameRate(): number {
    return this.template.frameRate;
  }
  /** Frames of the current animation. */
  get total(): number {
    return Math.floor((this.durationMs / 1000) * this.frameRate);
  }
  get isPlaying(): boolean {
    return this.playing;
  }

  /**
   * Animations go by name or number. Without `force` one that plays already goes on. `startMs` and `endMs` play
   * a part; an end of 0 is that of the animation.
   */
  play(animation: string | number = 0, loop = true, force = true, startMs = 0, endMs = 0): void {
    const { animations } = this.template.file;
    const index =
      typeof animation === 'number' ? animation : animations.findIndex(({ name }) => name === animation);
    if (!animations[index] || (!force && this.playing && index === this.animation)) return;
    this.animation = index;
    this.loops = loop;
    this.startMs = this.timeMs = startMs;
    this.endMs = endMs > 0 ? Math.min(endMs, this.durationMs) : this.durationMs;
    this.playing = true;
    this.findMoment();
    this.frameLoop(1, this.advance);
    this.draw();
  }

  /** Keeps the pose. */
  stop(): void {
    if (!this.playing) return;
    this.playing = false;
    this.clearTimer(this.advance);
    this.event(NodeEvent.STOPPED);
  }

  /** Draws another picture in a slot; null brings its own one back. */
  setSlotSkin(slotName: string, texture: Texture | null): void {
    const index = this.template.file.slots.findIndex(({ name }) => name === slotName);
    this.slots[index]?.replace(texture);
    this.redraw();
  }

  showSkinByName(name: string): void {
    this.showSkinByIndex(this.template.file.skins.findIndex((skin) => skin.name === name));
  }

  showSkinByIndex(index: number): void {
    if (!this.template.file.skins[index]) return;
    this.skin = index;
    this.redraw();
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    this.template.referenceCount--;
    for (const slot of this.slots) slot.destroy();
    this.runHooks(NodeEvent.END);
  }

  private get durationMs(): number {
    return this.template.file.animations[this.animation]?.durationMs ?? 0;
  }

  private advance(): void {
    this.timeMs += timers.deltaMs * this.playbackRate;
    this.tellMoments();
    const over = this.timeMs >= this.endMs;
    if (over && this.loops) this.startRound();
    this.draw();
    if (!over) return;
    this.event(NodeEvent.COMPLETE);
    // A listener may have started something else.
    if (!this.loops && this.timeMs >= this.endMs) this.stop();
  }

  private startRound(): void {
    const length = this.endMs - this.startMs;
    this.timeMs = length > 0 ? this.startMs + ((this.timeMs - this.startMs) % length) : this.startMs;
    this.findMoment();
    this.tellMoments();
  }

  private findMoment(): void {
    this.moment = 0;
    while (this.momentTime < this.startMs) this.moment++;
  }

  /** Listeners may start something else meanwhile. */
  private tellMoments(): void {
    while (this.momentTime <= Math.min(this.timeMs, this.endMs)) {
      this.event(NodeEvent.LABEL, this.template.file.animations[this.animation]!.moments![this.moment++]);
    }
  }

  /** When the next moment comes. */
  private get momentTime(): number {
    return (
      this.template.file.animations[this.animation]?.moments?.[this.moment]?.time ?? Number.POSITIVE_INFINITY
    );
  }

  private redraw(): void {
    this.shown = null;
    this.draw();
  }

  private draw(): void {
    if (this.destroyed) return;
    const pose = this.currentPose();
    if (pose === this.shown && pose !== this.livePose) return;
    this.shown = pose;
    for (let slot = 0; slot < this.slots.length; slot++) this.slots[slot]!.show(pose.slots[slot]!);
    if (pose.order !== this.order) this.reorder(pose.order);
  }

  private currentPose(): Pose {
    const { template, animation, skin } = this;
    if (this.livePose) {
      template.poser.setPose(
        this.livePose,
        template.file.animations[animation],
        Math.min(this.timeMs, this.endMs),
        skin,
      );
      return this.livePose;
    }
    const frame = Math.floor((this.timeMs * this.frameRate) / 1000 + 0.001);
    // The end of a part belongs to the next one.
    const last = Math.max(0, Math.ceil((this.endMs * this.frameRate) / 1000 - 0.001) - 1);
    return template.frame(skin, animation, Math.min(frame, last));
  }

  private reorder(order: readonly number[] | null): void {
    this.order = order;
    this.slots.forEach((_, place) => {
      this.view.setChildIndex(this.slots[order?.[place] ?? place]!.mesh, place);
    });
  }
}
