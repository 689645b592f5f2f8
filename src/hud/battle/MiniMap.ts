/*
 * Draws the player's surroundings in a small window: the map picture slides beneath it, and the
 * dots are children of that picture, so they move along with it. show must come first for each
 * battle, since it clears the old dots and decides whether actors are drawn at all; without that,
 * addActor does nothing and moveActor finds no dot. The main role's dot also steers the window,
 * the position text and the area label, through follow.
 */
import type { Box, ImageBase, Label, Point } from '#engine';
import { Tween } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { BattleActor } from '../../battle/actor/BattleActor';
import { ActorType, SceneFunction } from '../../battle/codes';
import type { BattleScene } from '../../battle/scene/BattleScene';
import { CELL_HEIGHT, CELL_WIDTH } from '../../scene/map/cells';
import { SceneMap } from '../../scene/map/SceneMap';
import { config } from '../../shell/config';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ObjectPool } from '../../shell/ObjectPool';
import { MiniMapDot } from './MiniMapDot';

export interface MiniMapParts {
  imgMapBg: ImageBase;
  boxMap: Box;
  imgMap: ImageBase;
  imgMapBottom: ImageBase;
  aniGuaji: AniView;
  /** Name of the place; without a map it moves up into the corner. */
  lblName: Label;
  lblPos: Label;
  lblArea: Label;
}

const worldMap = 'fight/img_wprldmap.d.png';
const areas = {
  safe: { text: '安全区域', color: '#30ff00' },
  danger: { text: '危险区域', color: '#ff3c16' },
} as const;

/** The surroundings of the player's role, with a dot for every actor. Scenes may show the world map instead, or nothing. */
export class MiniMap {
  /** Map pixels for each of its own. */
  private readonly scale = config.miniMapSize || 16;
  /**
   * Dots by actor id. They come from the ObjectPool and go back to it in removeActor.
   */
  private readonly dots = new Map<number, MiniMapDot>();
  private readonly idleSkin: string;
  private readonly nameY: number;
  /**
   * Id under which the main role was last added; only its dot moves the window.
   */
  private mainId = 0;
  private showsActors = false;
  private showsWorld = false;
  private wasSafe: boolean | null = null;

  constructor(private readonly parts: MiniMapParts) {
    const { boxMap, aniGuaji, lblName } = parts;
    const { width, height } = boxMap;
    // Makes the box a window of its own size, within which the larger picture is shifted.
    boxMap.scrollRect = { x: 0, y: 0, width, height };
    this.idleSkin = aniGuaji.skin;
    this.nameY = lblName.y;
  }

  get isWorldMap(): boolean {
    return this.showsWorld;
  }

  /** A new battle has begun, on another map. */
  show(battle: BattleScene): void {
    const { imgMapBg, boxMap, imgMap, imgMapBottom, lblName, lblPos, lblArea, aniGuaji } = this.parts;
    for (const id of [...this.dots.keys()]) this.removeActor(id);
    lblPos.text = lblArea.text = '';
    // The label was just emptied, so the next position must write it again even if the new map
    // begins in the same kind of area as the old one ended.
    this.wasSafe = null;
    const isShown = battle.isFuncOpen(SceneFunction.MINI_MAP);
    for (const part of [imgMapBg, boxMap, imgMapBottom, lblPos, lblArea]) part.visible = isShown;
    lblName.text = battle.sceneCfg?.mapName ?? '';
    lblName.y = isShown ? this.nameY : 0;
    this.showsWorld = !battle.isFuncOpen(SceneFunction.LOCAL_MAP);
    this.showsActors = isShown && !this.showsWorld;
    aniGuaji.skin = this.showsWorld ? this.idleSkin : '';
    if (this.showsWorld) {
      // Has to follow the loop above, which may just have made this part visible.
      imgMapBottom.visible = false;
      Object.assign(imgMap, { skin: worldMap, x: 0, y: 0, width: boxMap.width, height: boxMap.height });
      aniGuaji.play();
    } else {
      aniGuaji.stop();
    }
    // The world picture and a hidden map carry no dots, so neither needs the size of the real map.
    if (!this.showsActors) return;
    const { mapWidth = 0, mapHeight = 0 } = SceneMap.shared ?? {};
    // At a scale of 16, a map 3200 pixels wide gives a picture 200 wide. Without a shared map the
    // size is 0.
    imgMap.size(Math.floor(mapWidth / this.scale), Math.floor(mapHeight / this.scale));
    imgMap.skin = `fight.d/minimap/${battle.sceneCfg?.mapId}.jpg`;
  }

  addActor(actor: BattleActor): void {
    if (!this.showsActors) return;
    const isMain = actor.actorType === ActorType.MAIN_ROLE;
    if (isMain) {
      // It may have come back to life under a new id.
      if (this.mainId !== actor.id) this.removeActor(this.mainId);
      this.mainId = actor.id;
    }
    let dot = this.dots.get(actor.id);
    if (!dot) {
      dot = this.parts.imgMap.addChild(ObjectPool.get(MiniMapDot));
      this.dots.set(actor.id, dot);
    }
    // An actor may be added again while its dot still glides. The old tween would go on pulling
    // the dot away from the place set below.
    dot.tween?.stop();
    dot.tween = null;
    dot.showActorType(actor.actorType);
    Object.assign(dot, this.pointOf(actor.x, actor.y));
    if (isMain) this.follow(dot, actor.x, actor.y);
  }

  moveActor(actor: BattleActor, x: number, y: number, durationMs: number): void {
    const dot = this.dots.get(actor.id);
    if (!dot) return;
    // Ends the former step first, so that two tweens never pull at one dot.
    dot.tween?.finish();
    dot.tween = Tween.to<MiniMapDot>(dot, this.pointOf(x, y), durationMs, {
      complete: () => {
        dot.tween = null;
        // The window follows when the step is over, not during it: the dot glides, then the map
        // shifts. The id is compared at that moment, as the main role may have changed meanwhile.
        if (actor.id === this.mainId) this.follow(dot, x, y);
      },
    });
  }

  removeActor(id: number): void {
    const dot = this.dots.get(id);
    if (!dot) return;
    this.dots.delete(id);
    ObjectPool.put(dot);
  }

  /** Middle of a cell. */
  pointOf(cellX: number, cellY: number): Point {
    return {
      x: (cellX * CELL_WIDTH + CELL_WIDTH / 2) / this.scale,
      y: (cellY * CELL_HEIGHT + CELL_HEIGHT / 2) / this.scale,
    };
  }

  private follow(dot: MiniMapDot, cellX: number, cellY: number): void {
    const { imgMap, boxMap, lblPos } = this.parts;
    // Needs the dot at its new place and the picture at its final size, as both go into the shift.
    imgMap.x = shiftFor(dot.x, boxMap.width, imgMap.width);
    imgMap.y = shiftFor(dot.y, boxMap.height, imgMap.height);
    lblPos.text = `${cellX},${cellY}`;
    this.showArea(cellX, cellY);
    eventBus.event(GameEvent.SELF_PLY_POS_CHANGE, [cellX, cellY, 0]);
  }

  private showArea(cellX: number, cellY: number): void {
    const battle = gameGlobal.curBattle;
    const isSafe = battle?.isSafeArea(cellX, cellY) ?? null;
    // Null means there is no battle or no answer for this cell, and the label stays as it is. An
    // unchanged answer needs no new text either.
    if (isSafe === null || isSafe === this.wasSafe) return;
    this.wasSafe = isSafe;
    Object.assign(this.parts.lblArea, isSafe ? areas.safe : areas.danger);
  }
}

/** Keeps a point in the middle of the window, as far as the map's edges allow. */
function shiftFor(point: number, windowSize: number, mapSize: number): number {
  // For a window of 100 and a map of 300: a point at 120 shifts the map by -70 and so lands at 50,
  // the middle. A point at 20 gives 0, and one at 290 gives -200 instead of -240, so no gap opens
  // past either edge.
  return Math.max(Math.min(windowSize / 2 - point, 0), windowSize - mapSize);
}
