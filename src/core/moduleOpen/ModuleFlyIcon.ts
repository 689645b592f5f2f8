import type { Data } from '#data';
import { Box, Ease, stage, Tween } from '#engine';
import { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { gameGlobal } from '../../shell/gameGlobal';

const flightMs = 500;

/** The picture of a new feature on its way to the feature's button. */
export class ModuleFlyIcon extends ImageView {
  /** `x` and `y` are the middle of the picture on the stage. */
  create(x: number, y: number, width: number, height: number): void {
    this.anchorX = this.anchorY = 0.5;
    this.size(width, height);
    this.x = x;
    this.y = y;
    stage.addChild(this);
  }

  /** Ends with the flight, and takes the picture away. */
  async doFlyAnimation(row: Data.ModuleOpen | null): Promise<void> {
    const blocker = new Box();
    blocker.left = blocker.right = blocker.top = blocker.bottom = 0;
    blocker.mouseEnabled = true;
    stage.addChild(blocker);
    if (row) await this.fly(row);
    blocker.destroy();
    this.destroy();
  }

  private async fly({ icon, targetIcon, isScale }: Data.ModuleOpen): Promise<void> {
    const target = gameGlobal.manager.mOpen.getComponent(targetIcon);
    if (!target) return;
    this.skin = SkinPath.getModuleOpenIconSkin(icon);
    const { x, y } = target.localToGlobal({ x: target.width / 2, y: target.height / 2 });
    const scaleX = isScale === 1 ? target.width / this.width : 0;
    const scaleY = isScale === 1 ? target.height / this.height : 0;
    await new Promise<void>((complete) => {
      Tween.to(this as ModuleFlyIcon, { x, y, scaleX, scaleY }, flightMs, { ease: Ease.cubicOut, complete });
    });
  }
}
