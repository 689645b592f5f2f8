import type { ActorFigure } from './ActorFigure';
import { ActorPartClip } from './ActorPartClip';
import { ActorPartType } from './ActorPartType';
import { DirResourceFold, isAttack, isMirrored } from './motions';

/** The light that a weapon leaves in the air; once for each strike. */
export class BladePartClip extends ActorPartClip {
  constructor(type: number, holder: ActorFigure) {
    super(type, holder);
    this.loopCount = 1;
    this.blendMode = 'lighter';
    this.alpha = 0.7;
  }

  override buildClipSource(): string | null {
    return isAttack(this.holder.motion) ? super.buildClipSource() : null;
  }
}

export class HorsePartClip extends ActorPartClip {
  override addAfterImage(): void {}
  override removeAfterImage(): void {}
}

/** Looks the same from all sides. */
export class BuffPartClip extends ActorPartClip {
  override buildClipSource(): string | null {
    return this.resId > 0 ? `${this.getResPath()}/0` : null;
  }
}

/** Turns on its own, whatever the figure on it does. */
export class FlyWheelPartClip extends ActorPartClip {
  override setClipSource(source: string): void {
    super.setClipSource(source);
    if (source) this.play();
  }

  override buildClipSource(): string | null {
    const { dir } = this.holder;
    if (this.resId <= 0 || !(dir >= 0)) return null;
    if (this.scaleX < 0 !== isMirrored(dir)) this.scaleX = -this.scaleX;
    return `${this.getResPath()}/${DirResourceFold[dir]}`;
  }
}

type PartClass = new (type: number, holder: ActorFigure) => ActorPartClip;

/** Only the artifact has no clip of its own. */
export const partClasses: Readonly<Record<number, PartClass | undefined>> = {
  [ActorPartType.BODY]: ActorPartClip,
  [ActorPartType.WINGS]: ActorPartClip,
  [ActorPartType.WEAPON]: ActorPartClip,
  [ActorPartType.BLADE]: BladePartClip,
  [ActorPartType.SHADOW]: ActorPartClip,
  [ActorPartType.HORSE]: HorsePartClip,
  [ActorPartType.BUFF]: BuffPartClip,
  [ActorPartType.FLY_WHEEL]: FlyWheelPartClip,
  [ActorPartType.SHIELD]: ActorPartClip,
};
