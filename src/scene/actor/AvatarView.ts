/*
 * Plays a figure of body, weapon, wings and shield outside the map. show() sets the ids and the
 * motion, and each update() then applies the changes and moves every loaded part on by its own
 * pedometer. The body leads: its loading makes the view tell its size, and its wrap-around raises
 * COMPLETE.
 */
import { NodeEvent } from '#engine';
import { towardsViewer } from '../../shell/directionIndex8';
import type { ActorPartClip } from './ActorPartClip';
import { ActorPartType } from './ActorPartType';
import { ActorType } from './ActorType';
import { MotionIds } from './motions';
import { AvatarPartOrder } from './partOrders';
import { SelfMovingView } from './SelfMovingView';

const { BODY, WEAPON, WINGS, SHIELD } = ActorPartType;

/** A figure in a screen, each part at the pace of its own clip. Raises "loaded" with its size. */
export class AvatarView extends SelfMovingView {
  constructor() {
    super(ActorType.ROLE, BODY, WEAPON, WINGS, SHIELD);
    super.dir = towardsViewer;
    this.bodyPart!.on(NodeEvent.LOADED, this, this.tellSize);
  }

  /**
   * Needed beside the setter: a class that overrides only one half of an accessor loses the other,
   * and reading dir would give undefined.
   */
  override get dir(): number {
    return super.dir;
  }
  override set dir(dir: number) {
    super.dir = dir;
    this.motion = MotionIds.show;
  }

  /** Changes only what differs; motion 9 is the one for screens. */
  show(body: number, weapon = 0, wings = 0, shield = 0, _job = 1, _showType = 0, motion = 0): void {
    this.bodyId = body;
    this.weaponId = weapon;
    this.wingId = wings;
    this.shieldId = shield;
    this.motion = motion;
    this.sortParts(AvatarPartOrder);
    this.play();
  }

  override update(): void {
    this.applyChanges();
    // Parts without frames are left out, since a remainder by 0 would turn accumulateFrame into
    // NaN for good.
    if (this.partLayer.visible) for (const part of this.parts) if (part?.totalFrames) this.step(part);
  }

  private step(part: ActorPartClip): void {
    if (this.isPlaying) part.accumulateFrame += part.pedometer;
    if (part.accumulateFrame >= part.totalFrames) {
      // Keeps the fraction, so the pace stays even: 10.5 of 10 frames goes on at 0.5 and shows
      // frame 0.
      part.accumulateFrame %= part.totalFrames;
      if (part.type === BODY) this.event(NodeEvent.COMPLETE);
    }
    part.gotoFrame(Math.floor(part.accumulateFrame));
  }

  private tellSize(): void {
    const { width, height, scaleX, scaleY } = this.bodyPart!;
    this.updateHeadPos();
    this.event(NodeEvent.LOADED, [width * scaleX, height * scaleY]);
  }
}
