/*
 * Draws the bar of a cart on the road, with one button that serves three purposes: robbing another
 * player's cart, speeding up one's own, or claiming its reward after arrival. `show` stores the
 * cart and has to come before `finish`, which reads the ownership from it. A click tests owner and
 * remaining time again, by the same conditions that chose the picture.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { AniView } from '../../../base/component/AniView';
import type { Button } from '../../../base/component/Button';
import type { ImageView } from '../../../base/component/ImageView';
import { View } from '../../../base/View';
import { gameGlobal } from '../../../shell/gameGlobal';
import type { EscortCarInfo } from '../EscortCarInfo';

const nameColors = { own: '#00FF00', other: '#FFfea5' } as const;
const action = {
  claim: 'escort/btn_lingqu.png',
  speedUp: 'escort/btn_jiasu.png',
  rob: 'escort/btn_jiebiao.png',
} as const;

/** Whose cart it is, and what the player can do about it. */
export class EscortCarHeadBarView extends View {
  declare lblCarName: Label;
  declare lblRemainRobTime: Label;
  declare lblUserName: Label;
  declare spHie: ImageView;
  declare btnFunc: Button;
  declare imgDouble: ImageView;
  declare aniReceive: AniView;
  declare aniFightFlag: AniView;
  declare aniSpeed: AniView;

  /**
   * Null until the first `show`; until then clicks do nothing and `isOwn` is false.
   */
  private car: EscortCarInfo | null = null;

  show(car: EscortCarInfo): void {
    this.car = car;
    const { curEscortId, hierarchyLayer, hierarchyLevel, name, robberNumber, robsLeft } = car;
    this.lblUserName.text = name;
    this.lblUserName.color = this.isOwn ? nameColors.own : nameColors.other;
    // A kind missing from the table falls back on the owner's name.
    this.lblCarName.text = Data.getEscortConf(curEscortId)?.name ?? name;
    this.lblRemainRobTime.text = `可劫镖次数: ${robsLeft}`;
    this.spHie.skin =
      hierarchyLayer > 0
        ? gameGlobal.manager.hierarchy.getActorHeadBarFile(hierarchyLayer, hierarchyLevel)
        : '';
    this.imgDouble.visible = car.isInMultiRewardTime;
    play(this.aniFightFlag, robberNumber > 0);
    // Ends what an earlier cart may have left running; `finish` starts it again for an own cart
    // that has arrived.
    play(this.aniReceive, false);
    if (!this.isOwn) this.offer(action.rob, car.canRob);
    else if (car.remainCarTime > 0) this.offer(action.speedUp);
    else this.finish();
  }

  /** The cart has come to the end of the road. */
  finish(): void {
    this.showSpeed(false);
    if (!this.isOwn) {
      // Another player's cart can no longer be robbed after arrival, so the button keeps its
      // picture but is locked.
      this.btnFunc.disabled = true;
      return;
    }
    this.offer(action.claim);
    play(this.aniReceive, true);
  }

  showSpeed(on: boolean): void {
    play(this.aniSpeed, on);
  }

  protected onBtnFuncClick(): void {
    const { car } = this;
    const { escort, fight } = gameGlobal.manager;
    if (!car) return;
    if (!this.isOwn) fight.tryEnterEscortsBattle(car);
    else if (car.remainCarTime > 0) void escort.fastEacort();
    else void escort.reqReceiveEscortReward();
  }

  /**
   * Sets the lock both ways, so an own cart frees a button that another's cart had disabled.
   */
  private offer(skin: string, isPossible = true): void {
    this.btnFunc.skin = skin;
    this.btnFunc.disabled = !isPossible;
  }

  private get isOwn(): boolean {
    return this.car?.id === gameGlobal.manager.player.me.userId;
  }
}

function play(animation: AniView, on: boolean): void {
  animation.visible = on;
  if (on) animation.play();
  else animation.stop();
}
