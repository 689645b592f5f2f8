import { type ImageBase, NodeEvent, Timeline } from '#engine';
import type { BattleActor } from '../../battle/actor/BattleActor';

const skin = 'fight/img_siwangjingbao.d.png';
const blinkMs = 500;
/** Share of the health from which the player is in danger. */
const lowHealth = 0.2;

/** The edges of the screen glow red while the player's role is close to death, or as long as a fight wants it. */
export class DeathWarning {
  private isOn = false;
  private isLocked = false;
  private readonly blinking: Timeline;

  constructor(private readonly image: ImageBase) {
    this.blinking = new Timeline().to(image, { alpha: 0 }, blinkMs).to(image, { alpha: 1 }, blinkMs);
    this.blinking.on(NodeEvent.COMPLETE, this, () => this.blinking.play());
    image.visible = false;
  }

  follow({ hp, maxHp }: BattleActor): void {
    if (this.isLocked || maxHp <= 0) return;
    if (hp / maxHp <= lowHealth) this.start();
    else this.stop();
  }

  lock(isLocked: boolean): void {
    if (this.isLocked === isLocked) return;
    this.isLocked = isLocked;
    if (isLocked) this.start();
    else this.stop();
  }

  start(): void {
    if (this.isOn) return;
    this.isOn = true;
    this.image.skin = skin;
    this.image.alpha = 1;
    this.image.visible = true;
    this.blinking.play();
  }

  private stop(): void {
    if (!this.isOn) return;
    this.isOn = false;
    this.blinking.stop();
    this.image.visible = false;
    this.image.skin = '';
  }

  /** Whatever a fight wanted ends with it. */
  end(): void {
    this.isLocked = false;
    this.stop();
  }
}
