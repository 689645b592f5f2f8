/*
 * Shows a monster that keeps one direction and one motion, with a ring on the ground and a shield
 * that follows its buffs. The first setPos lays the ring into the map; flushBuffIcons swaps shield
 * and burst whenever isUnHurtable changes. The clips are created on first need and live until
 * clear.
 */
import { gameConf } from '#data';
import { ClipPlayer } from '../../../base/animation/ClipPlayer';
import { mapEffectClipPath } from '../../../scene/map/mapEffects';
import { SceneLayer } from '../../../scene/types';
import { towardsViewer } from '../../../shell/directionIndex8';
import { MonsterActor } from './MonsterActor';

/** Width of the ring at its own size, in the unit of the setting. */
const ringSize = 200;
const ringOffset = 20;
const shieldPlace = { x: 30, y: -100 };

/** Stands in a ring, at times behind a shield that nothing hurts and that bursts in the end. */
export class ProtectRingMonsterActor extends MonsterActor {
  private ring: ClipPlayer | null = null;
  private shieldClip: ClipPlayer | null = null;
  private burstClip: ClipPlayer | null = null;
  private isProtected = false;

  override get dir(): number {
    return towardsViewer;
  }
  /**
   * Whatever is asked for, the fixed direction is passed on, so writes from the inherited code
   * cannot turn it; motion works the same way.
   */
  override set dir(_dir: number) {
    super.dir = towardsViewer;
  }
  override get motion(): number {
    return 0;
  }
  override set motion(_motion: number) {
    super.motion = 0;
  }

  override setPos(x: number, y: number, isPixel?: boolean): void {
    super.setPos(x, y, isPixel);
    // The ring is placed once and does not follow later changes of position.
    if (this.ring || !this.actorView) return;
    const ring = new ClipPlayer();
    ring.x = this.actorView.x + ringOffset;
    ring.y = this.actorView.y + ringOffset;
    // Loading sets the scale of the file.
    ring.on(ClipPlayer.LOADED, this, () => {
      // A range of 300 over a ringSize of 200 gives a scale of 1.5.
      ring.scaleX = ring.scaleY = gameConf.InvincibleRange / ringSize;
    });
    ring.clipSource = mapEffectClipPath('guangquan/guangquan');
    ring.play();
    this.battle?.map?.getLayer(SceneLayer.ITEMS)?.addChild(ring);
    this.ring = ring;
  }

  override flushBuffIcons(): void {
    const { isUnHurtable } = this.buffs;
    // Buffs may be flushed often; without this check each flush would start the clips again from
    // frame 0.
    if (isUnHurtable === this.isProtected || !this.actorView) return;
    this.isProtected = isUnHurtable;
    this.shieldClip ??= this.addClip('fight.d/buff/protect_normal');
    this.burstClip ??= this.addClip('fight.d/buff/protect_hurt', 1);
    play(this.shieldClip, isUnHurtable);
    play(this.burstClip, !isUnHurtable);
  }

  private addClip(source: string, loopCount = 0): ClipPlayer {
    const clip = new ClipPlayer();
    clip.x = shieldPlace.x;
    clip.y = shieldPlace.y;
    clip.loopCount = loopCount;
    clip.clipSource = source;
    clip.on(ClipPlayer.COMPLETE, this, () => {
      // The burst plays once and then hides itself, while the shield, with a loopCount of 0, stays
      // until it is switched off.
      if (loopCount) play(clip, false);
    });
    this.actorView?.addBuffEffect(clip);
    return clip;
  }

  protected override onDying(): void {
    this.isStiff = true;
    this.actorView?.pause();
    this.removeDead();
  }

  override clear(): void {
    super.clear();
    // The ring hangs in a layer of the map and not in the view of the actor, so it has to be
    // destroyed here.
    for (const clip of [this.ring, this.shieldClip, this.burstClip]) clip?.destroy();
    this.ring = this.shieldClip = this.burstClip = null;
  }
}

function play(clip: ClipPlayer, on: boolean): void {
  clip.visible = on;
  if (on) {
    clip.gotoFrame(0);
    clip.play();
  } else {
    clip.stop();
  }
}
