import { Box } from '#engine';
import { BaseDialog } from '../base/BaseDialog';
import { LayerId } from '../base/UILayer';
import { SceneMap } from '../scene/map/SceneMap';
import { gameGlobal } from '../shell/gameGlobal';

/** The battle under all other screens, and the one scene map in which it takes place. */
export class FightView extends BaseDialog {
  readonly _mapScene: SceneMap;
  private readonly sceneContainer: Box;

  constructor() {
    super();
    this.autoHideBackground = false;
    this.soundOpenOn = false;
    this.mouseThrough = true;
    gameGlobal.fightViewShared = this;
    this.sceneContainer = new Box();
    this._mapScene = this.sceneContainer.addChild(new SceneMap());
    BaseDialog.manager.getLayer(LayerId.scene).addChildAt(this.sceneContainer, 0);
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    super.visible = value;
    if (this._mapScene) this._mapScene.visible = value;
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.sceneContainer.destroy();
    if (gameGlobal.fightViewShared === this) gameGlobal.fightViewShared = null;
    super.destroy(destroyChildren);
  }
}
