/*
 * Follows one part of a figure with a frame loop that runs from create() until del(). While the
 * part's holder is on display, step() drops a ghost at the part's position every 50 ms or so and
 * redraws the older ones, fainter each time. The ghosts lie in the map's ghost container and not
 * in the figure, so they stay where they were dropped. del() only takes them off the map and keeps
 * them for the next create(); destroy() ends them for good.
 */
import { FrameSprite, now, timers } from '#engine';
import { SceneMap } from '../map/SceneMap';
import type { ActorPartClip } from './ActorPartClip';

export const AfterImageSettings = { startAlpha: 0.8, addTimeInterval: 50, alphaOutUseTime: 300 };

class Ghost extends FrameSprite {
  bornAt = 0;
}

/** Leaves fading pictures of a part behind a moving figure. They show its present pose where it was before. */
export class AfterImageTrail {
  private readonly ghosts: Ghost[] = [];
  private active = false;
  /** 0 while the figure is off the map. */
  private nextAddTime = 0;

  constructor(private readonly part: ActorPartClip) {}

  create(): void {
    if (this.active) return;
    this.active = true;
    this.nextAddTime = 0;
    timers.frameLoop(1, this, this.step);
  }

  del(): void {
    if (!this.active) return;
    this.active = false;
    timers.clear(this, this.step);
    this.hideGhosts();
  }

  destroy(): void {
    this.del();
    for (const ghost of this.ghosts) ghost.destroy();
    this.ghosts.length = 0;
  }

  private step(): void {
    const time = now();
    if (!this.part.holder.parent) {
      this.nextAddTime = 0;
      this.hideGhosts();
      return;
    }
    // The first frame on the map only sets the time, so the first ghost comes at least 50 ms later
    // and not on the spot where the figure appears.
    if (this.nextAddTime && time >= this.nextAddTime) this.addGhost(time);
    if (!this.nextAddTime || time >= this.nextAddTime) {
      this.nextAddTime = time + AfterImageSettings.addTimeInterval;
    }
    for (const ghost of this.ghosts) if (ghost.parent) this.drawGhost(ghost, time);
  }

  private addGhost(time: number): void {
    const { part } = this;
    const { holder } = part;
    // Ghosts that have faded out have no parent and are used again, so the list grows only to the
    // number seen at once.
    let ghost = this.ghosts.find(({ parent, destroyed }) => !parent && !destroyed);
    if (!ghost) this.ghosts.push((ghost = new Ghost()));
    ghost.bornAt = time;
    ghost.x = holder.x + part.x;
    ghost.y = holder.y + part.y;
    SceneMap.shared?.actorGhostContext.addChild(ghost);
  }

  private drawGhost(ghost: Ghost, time: number): void {
    const { part } = this;
    const { holder } = part;
    const share = (time - ghost.bornAt) / AfterImageSettings.alphaOutUseTime;
    if (share >= 1) {
      ghost.removeSelf();
      return;
    }
    // Fades evenly: after 150 of 300 ms the share is 0.5 and alpha is 0.8 * 0.5 = 0.4.
    ghost.alpha = AfterImageSettings.startAlpha * (1 - share);
    ghost.rotation = holder.rotation;
    ghost.scaleX = holder.scaleX * part.scaleX;
    ghost.scaleY = holder.scaleY * part.scaleY;
    ghost.show(part.picture);
  }

  private hideGhosts(): void {
    for (const ghost of this.ghosts) if (ghost.parent) ghost.removeSelf();
  }
}
