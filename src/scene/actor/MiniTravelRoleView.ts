import type { DisplayNode, Point } from '#engine';
import { towardsViewer } from '../../shell/directionIndex8';
import { ActorHeadBar } from './ActorHeadBar';
import { ActorPartType } from './ActorPartType';
import { SelfMovingView } from './SelfMovingView';

const { BODY, WEAPON, BLADE, WINGS, HORSE, BUFF } = ActorPartType;
/** Points from the feet to the upper edge of the name. */
const nameHeight = 176;

/** Shows only the name, in the container of its figure. */
export class MiniHeadBar extends ActorHeadBar {
  override addSelf(container?: DisplayNode): void {
    this.lblName.removeSelf();
    container?.addChild(this.lblName);
  }

  override setName(text: string): void {
    this.lblName.text = text;
    this.lblName.pivotX = this.lblName.width / 2;
  }

  override updatePos(x: number, y: number): void {
    super.updatePos(x, y);
    this.lblName.x = x;
    this.lblName.y = y - nameHeight;
  }
}

/** A small figure on the board of the copy travel. */
export class MiniTravelRoleView extends SelfMovingView {
  constructor(type = 0) {
    super(type, BODY, WEAPON, BLADE, WINGS, HORSE, BUFF);
    this.dir = towardsViewer;
  }

  /** The name lies in the container. */
  override addHeadBar(container?: DisplayNode): void {
    super.addHeadBar(container);
    this.setHpVisible(false);
  }

  getPosPoint(): Point {
    return { x: this.x, y: this.y };
  }

  protected override createHeadBar(): ActorHeadBar {
    return new MiniHeadBar(this.type);
  }
}
