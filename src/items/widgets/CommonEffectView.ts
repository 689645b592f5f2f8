/*
 * Plays banners one at a time in a single view. Adding one queues it and starts the player if it
 * is idle; playNext places a banner, waits for its picture and animation, hides it and goes on to
 * the next. The field playing is both the busy mark and the token of a run: after each wait a run
 * continues only if its own banner is still there, so stopEffect ends it by clearing the field.
 */
import { NodeEvent, Tween, timers } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import { eventBus, GameEvent } from '../../shell/eventBus';

export interface EffectBanner {
  /** An animation of its own with `animateType` 1, else a picture with words over the usual one. */
  str: string;
  animateType?: number;
  scale?: number;
  align?: number;
  /** Distance from the edge that `align` names, or from the middle. */
  centerY?: number;
}

const ownAnimation = 1;
const usualAnimation = 'ani.d/common_effect.json';
const align = { top: 0, bottom: 2 } as const;
const growMs = 200;
const fadeMs = 600;

/** Shows banners ("成功") one after the other. */
export class CommonEffectView extends View {
  declare viewEffect: AniView;
  declare imgEffect: ImageView;

  private queue: EffectBanner[] = [];
  private playing: EffectBanner | null = null;

  addEffect(banner: EffectBanner): void {
    this.queue.push(banner);
    if (!this.playing) void this.playNext();
  }

  stopEffect(): void {
    this.queue = [];
    this.playing = null;
    this.hide();
  }

  private async playNext(): Promise<void> {
    const banner = this.queue.shift();
    // An empty queue leaves null here, which lets the next addEffect start the player again.
    this.playing = banner ?? null;
    if (!banner || this.destroyed) return;
    this.place(banner);
    const hasWords = banner.animateType !== ownAnimation;
    if (hasWords) await loadPicture(this.imgEffect, banner.str);
    if (this.playing !== banner || this.destroyed) return;
    await Promise.all([
      playOnce(this.viewEffect, hasWords ? usualAnimation : banner.str),
      hasWords && this.showWords(),
    ]);
    if (this.playing !== banner || this.destroyed) return;
    // Hiding comes before the next banner starts, or it would hide that one. The event comes last,
    // so a banner added by a listener queues behind the one already playing.
    this.hide();
    void this.playNext();
    eventBus.event(GameEvent.COMMON_EFFECT_STOP);
  }

  private place({ scale = 1, align: edge, centerY = 0 }: EffectBanner): void {
    // The view is used again for each banner, so the edges of the one before are cleared first; a
    // leftover top would compete with a new bottom.
    Object.assign(this, { scaleX: scale, scaleY: scale, centerX: 0, top: null, bottom: null, centerY: null });
    if (edge === align.top) this.top = centerY;
    else if (edge === align.bottom) this.bottom = centerY;
    else this.centerY = centerY;
  }

  /**
   * Grows until 200 ms, stands until 400 ms and fades until 1000 ms, when the promise resolves.
   * The fade does not ask to replace, as the growing tween has to go on beside it.
   */
  private showWords(): Promise<void> {
    const { imgEffect } = this;
    Object.assign(imgEffect, { visible: true, alpha: 1, scaleX: 0.2, scaleY: 0.2 });
    Tween.to<ImageView>(imgEffect, { scaleX: 1, scaleY: 1 }, growMs, { replace: true });
    Tween.to<ImageView>(imgEffect, { alpha: 0 }, fadeMs, { delayMs: growMs * 2 });
    return new Promise((resolve) => timers.once(growMs * 2 + fadeMs, {}, resolve));
  }

  private hide(): void {
    this.viewEffect.stop();
    this.viewEffect.visible = this.imgEffect.visible = false;
  }
}

/** Before it is there, its time does not begin to run. */
function loadPicture(image: ImageView, skin: string): Promise<void> {
  image.skin = '';
  image.skin = skin;
  // A picture that is already there needs no waiting. Otherwise an error ends the wait as well, so
  // a missing picture cannot hold up the queue.
  if (image.source) return Promise.resolve();
  return new Promise((resolve) => {
    for (const end of [NodeEvent.LOADED, NodeEvent.ERROR]) image.once(end, null, () => resolve());
  });
}
