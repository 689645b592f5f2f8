/*
 * Keeps the scene map on screen and turns taps on it into walking orders for the main role. The
 * map hangs in the scene layer, not in the dialog, so visibility and destruction are passed on to
 * it by hand. A press stores its stage position, and the click that follows is measured against
 * it.
 */
import { Box, NodeEvent, type PointerInput } from '#engine';
import { BaseDialog } from '../base/BaseDialog';
import { CELL_HEIGHT, CELL_WIDTH } from '../scene/map/cells';
import { SceneMap } from '../scene/map/SceneMap';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { LayerId } from '../shell/UILayer';

/** Points that a finger may slip before its tap becomes something else. */
const slip = 7;

/** The battle under all other screens, and the one scene map in which it takes place. */
export class FightView extends BaseDialog {
  readonly _mapScene: SceneMap;
  private readonly sceneContainer: Box;
  private readonly press = { x: 0, y: 0 };

  constructor() {
    super();
    this.autoHideBackground = false;
    this.soundOpenOn = false;
    this.mouseThrough = true;
    gameGlobal.fightViewShared = this;
    this.sceneContainer = new Box();
    this._mapScene = this.sceneContainer.addChild(new SceneMap());
    // Index 0 puts the map beneath whatever else the scene layer holds.
    BaseDialog.manager.getLayer(LayerId.scene).addChildAt(this.sceneContainer, 0);
    this._mapScene.on(NodeEvent.DOWN, this, this.onMapPress);
    this._mapScene.on(NodeEvent.CLICK, this, this.onMapTap);
  }

  protected override onCreate(): void {
    super.onCreate();
    eventBus.event(GameEvent.FIGHT_INITED);
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    super.visible = value;
    // Before the constructor has assigned the map, a change reaches only the dialog.
    if (this._mapScene) this._mapScene.visible = value;
  }

  private onMapPress({ stageX, stageY }: PointerInput): void {
    this.press.x = stageX;
    this.press.y = stageY;
  }

  /** Figures come first; on free ground the main role walks there. */
  private onMapTap(event: PointerInput): void {
    const { stageX, stageY } = event;
    const map = this._mapScene;
    // Straight-line distance: a slip of 5 by 5 is about 7.07 and no longer a tap.
    const isSlip = Math.hypot(stageX - this.press.x, stageY - this.press.y) > slip;
    // The map is asked last, so a slipped or blocked tap never reaches a figure.
    if (isSlip || map.isMove || !map.isClick || map.onMapClick(event)) return;
    const { x, y } = map.globalToLocal({ x: stageX, y: stageY });
    const role = gameGlobal.manager.fight.curBattle?.actorTeam.mainActor;
    role?.moveToMapFlag(Math.floor(x / CELL_WIDTH), Math.floor(y / CELL_HEIGHT));
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.sceneContainer.destroy();
    // A newer view that has registered itself meanwhile stays registered.
    if (gameGlobal.fightViewShared === this) gameGlobal.fightViewShared = null;
    super.destroy(destroyChildren);
  }
}
