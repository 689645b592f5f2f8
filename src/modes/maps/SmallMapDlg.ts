/*
 * Shows the current scene as a small picture with marks for the player, bosses, NPCs and the path,
 * and turns a tap on it into a walk. The marks are children of the picture and are placed by its
 * size, so loading comes first, then fitting, then marking. From then on events move the marks.
 * The map size of the shared scene links both directions: cells to picture points for marks, and
 * picture points to cells for taps.
 */
import { Data } from '#data';
import { type Label, NodeEvent, type Panel, type Point, type PointerInput, type UIComponent } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { jumpAnywhere, returnToCity } from '../../battle/travelStones';
import { CELL_HEIGHT, CELL_WIDTH, cellAt } from '../../scene/map/cells';
import { SceneMap } from '../../scene/map/SceneMap';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { MapDlg } from './MapDlg';
import { BossSmallMapIconView, NpcSmallMapIconView } from './smallMapIcons';

const frame = { width: 552, height: 348 } as const;
/**
 * Pivots are the points within a mark's image that come to lie on the middle of the cell.
 */
const rolePivot = { x: 9, y: 22 } as const;
const dotPivot = { x: 10, y: 10 } as const;
const above = 1;

/** The whole scene in one picture: who is there, where the player goes, and a tap to go elsewhere. */
export class SmallMapDlg extends BaseDialog {
  override _modelEvents = [
    { dispatcher: battleEvents, events: [BattleEvent.BOSS_INFO_LIST_UPDATE] },
    { dispatcher: eventBus, events: [GameEvent.SELF_FIND_MAP_PATH, GameEvent.SELF_PLY_POS_CHANGE] },
  ];
  declare panelMiniMap: Panel;
  declare lstState: List;
  declare lblMapName: Label;

  private readonly picture = new ImageView();
  private readonly role = markImage('smallMap/img_renwudian.png');
  /**
   * Bosses and dots are kept by index and used again; a shorter list only takes the surplus off
   * the picture.
   */
  private readonly bosses: BossSmallMapIconView[] = [];
  private readonly dots: ImageView[] = [];

  protected override onCreate(): void {
    this.panelMiniMap.addChild(this.picture);
    this.picture.mouseEnabled = true;
    this.picture.on(NodeEvent.CLICK, this, this.onPictureTap);
    // Keeps the player over marks that are added later.
    this.role.zOrder = above;
    this.lblMapName.text = gameGlobal.curBattle?.sceneCfg?.mapName ?? '';
    this.showBosses();
    const mapId = SceneMap.shared?.mapId;
    // Listens before the skin is set, so that the end of loading cannot be missed.
    this.picture.once(NodeEvent.LOADED, this, this.onPictureLoaded);
    this.picture.skin = mapId ? `fight.d/minimap/${mapId}.jpg` : '';
  }

  private onPictureLoaded(): void {
    const ratio = this.picture.width / this.picture.height;
    // Fits the picture into the frame without distortion. A square one has ratio 1 against the
    // frame's 1.59, so it becomes 348 by 348 at x 102; one of 1104 by 348 becomes 552 by 174 at y
    // 87.
    const isTall = frame.width / frame.height > ratio;
    const width = isTall ? ratio * frame.height : frame.width;
    const height = isTall ? frame.height : frame.width / ratio;
    const [x, y] = [Math.floor((frame.width - width) / 2), Math.floor((frame.height - height) / 2)];
    Object.assign(this.picture, { width, height, x, y });
    // Has to follow the new size, from which the marks get their positions.
    this.onBossInfoListUpdate();
    for (const id of gameGlobal.curBattle?.sceneCfg?.npcs ?? []) this.addNpc(id);
    const actor = gameGlobal.curBattle?.actorTeam.mainActor;
    if (actor) this.onSelfPlyPosChange(actor.x, actor.y);
  }

  // ---------------------------------------------------------------- marks

  /** Puts a mark on the middle of a cell. */
  private place(mark: UIComponent, cellX: number, cellY: number, pivot = { x: 0, y: 0 }): void {
    const { mapWidth = 0, mapHeight = 0 } = SceneMap.shared ?? {};
    // Without a map size there is nothing to scale by, and the division would give no usable
    // position.
    if (!mapWidth || !mapHeight) return;
    // The half leads to the middle of the cell. With cells 50 wide, a map of 5000 and a picture of
    // 500, cell 9 lands at 9.5 * 50 * 500 / 5000 = 47.5, less the pivot.
    mark.x = ((cellX + 0.5) * CELL_WIDTH * this.picture.width) / mapWidth - pivot.x;
    mark.y = ((cellY + 0.5) * CELL_HEIGHT * this.picture.height) / mapHeight - pivot.y;
    this.picture.addChild(mark);
  }

  onBossInfoListUpdate(): void {
    this.showBosses();
    // Filtering before counting keeps the indexes without gaps and guarantees the monster row used
    // below. The list beside the map still shows the unfiltered records.
    const records = this.records.filter(({ monsterId }) => Data.getMonster(monsterId));
    for (const [index, record] of records.entries()) {
      const mark = (this.bosses[index] ??= new BossSmallMapIconView());
      mark.showBoss(Data.getMonster(record.monsterId)!, record.recoverAt);
      this.place(mark, record.x, record.y);
    }
    // Marks beyond the current number leave the picture but stay in the array for a longer list.
    for (const mark of this.bosses.slice(records.length)) mark.removeSelf();
  }
  private showBosses(): void {
    this.lstState.data = [...this.records];
  }
  private get records(): readonly pb.FSBossInfo[] {
    return gameGlobal.curBattle?.actorTeam.bossInfoList ?? [];
  }

  private addNpc(id: number): void {
    const npc = Data.getNPC(id);
    if (!npc) return;
    const mark = new NpcSmallMapIconView();
    mark.showNpc(npc);
    this.place(mark, npc.positionX, npc.positionY);
  }

  /**
   * Takes cells, not pixels, from the event as well as from the first call after loading.
   */
  onSelfPlyPosChange(cellX: number, cellY: number): void {
    this.place(this.role, cellX, cellY, rolePivot);
  }

  /** Every second step of the way has a dot. */
  onSelfFindMapPath(path: readonly Point[] = []): void {
    // A path of five points keeps those at 0, 2 and 4, so three dots; an empty path removes them
    // all.
    const steps = path.filter((_, index) => index % 2 === 0);
    for (const [index, { x, y }] of steps.entries()) {
      const dot = (this.dots[index] ??= markImage('smallMap/img_diandi.png'));
      this.place(dot, x, y, dotPivot);
    }
    for (const dot of this.dots.slice(steps.length)) dot.removeSelf();
  }

  // ---------------------------------------------------------------- going elsewhere

  private onPictureTap({ stageX, stageY }: PointerInput): void {
    const { picture } = this;
    const { mapWidth = 0, mapHeight = 0 } = SceneMap.shared ?? {};
    const at = picture.globalToLocal({ x: stageX, y: stageY });
    // Reverses the scaling of the marks: a tap at 250 on a picture 500 wide means 2500 on a map of
    // 5000.
    const cell = cellAt((at.x * mapWidth) / picture.width, (at.y * mapHeight) / picture.height);
    const { pathFind } = gameGlobal.manager;
    const actor = gameGlobal.curBattle?.actorTeam.mainActor;
    // Path finding starts only if the actor accepts the move; without an actor the tap does
    // nothing.
    if (actor?.tweenMoveTo(cell.x, cell.y)) pathFind.start();
  }

  protected onBtnRandomClick(): void {
    jumpAnywhere();
  }
  protected onBtnMainCityClick(): void {
    void returnToCity();
  }
  protected onBtnWorldMapClick(): void {
    // The forced entry lets the player leave from here for places otherwise reached through the
    // city.
    ui.showMain(MapDlg, { params: [{ force: true }] });
  }

  override destroy(destroyChildren?: boolean): void {
    // Marks that were taken off the picture are no longer its children and would not be destroyed
    // along with it.
    for (const mark of [this.role, ...this.bosses, ...this.dots]) mark.destroy();
    super.destroy(destroyChildren);
  }
}

/**
 * Marks ignore the pointer, so a tap on one still reaches the picture.
 */
function markImage(skin: string): ImageView {
  return Object.assign(new ImageView(), { skin, mouseEnabled: false });
}
