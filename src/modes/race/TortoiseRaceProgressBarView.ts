/*
 * Maps positions in the battle onto a small picture of the track and moves one marker for each
 * racer and one for the player. The add-over and countdown events place the racers at once, while
 * progress and jump events let them glide. The player is polled by a timer instead. Each path ends
 * in `move`, which does the scaling.
 */
import { type ImageBase, Tween } from '#engine';
import type { pb } from '#pb';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { raceBattle } from './raceBattle';
import type { Point } from './TortoiseRaceManager';

/**
 * Both the period of the poll and the default glide, so the player's marker arrives about when the
 * next position is read.
 */
const moveMs = 200;
const degreesPerDir = 45;

/** The whole track, with the racers and the player on it. */
export class TortoiseRaceProgressBarView extends View {
  override _modelEvents = [
    GameEvent.TORTOISE_MONSTER_ADD_OVER,
    GameEvent.TORTOISE_COUNTDOWN_UPDATE,
    GameEvent.TORTOISE_PROGRESSBAR_UPDATE,
    GameEvent.ACTOR_JUMP,
  ];
  declare imgMap: ImageBase;
  declare imgMyPos: ImageBase;
  declare imgNum1: ImageBase;
  declare imgNum2: ImageBase;
  declare imgNum3: ImageBase;
  declare imgNum4: ImageBase;

  protected override onCreate(): void {
    this.onTortoiseMonsterAddOver();
    // Nobody tells the player's own steps.
    this.timerLoop(moveMs, this.followPlayer);
  }

  /** Where everybody stands before anybody moves. */
  onTortoiseMonsterAddOver(): void {
    const battle = raceBattle();
    if (!battle) return;
    this.imgMap.skin = `fight.d/minimap/${battle.sceneCfg?.mapId}.jpg`;
    for (const id of gameGlobal.manager.tortoiseRace.tortoiseObjIds) {
      // A racer without a view yet stands at its entry position; with neither, its marker stays as
      // it was.
      const view = battle.getBattleActorById(id)?.actorView;
      const place = view ?? battle.getMonsterEnterPos().get(id);
      if (place) this.move(this.markerOf(id), place, 0);
    }
    this.followPlayer();
  }
  /** It comes with the ids of the racers. */
  onTortoiseCountDownUpdate(): void {
    this.onTortoiseMonsterAddOver();
  }

  onTortoiseProgressBarUpdate(places: ReadonlyMap<number, Point>): void {
    for (const [id, place] of places) this.move(this.markerOf(id), place);
  }

  onActorJump({ objId, x, y }: pb.SceneJumpNtf): void {
    this.move(this.markerOf(objId), { x, y });
  }

  private followPlayer(): void {
    const player = raceBattle()?.actorTeam.mainActor;
    const place = player?.actorView ?? raceBattle()?.getMyEnterPos();
    if (!place) return;
    this.imgMyPos.rotation = degreesPerDir * (player?.dir ?? 0);
    this.move(this.imgMyPos, place);
  }

  /** The racers of the cards have the same numbers. */
  private markerOf(objId: number): ImageBase | undefined {
    // The order of the ids picks the marker. An unknown id gives -1, hence `undefined`, which
    // `move` ignores.
    const index = gameGlobal.manager.tortoiseRace.tortoiseObjIds.indexOf(objId);
    return [this.imgNum1, this.imgNum2, this.imgNum3, this.imgNum4][index];
  }

  private move(marker: ImageBase | undefined, { x, y }: Point, durationMs = moveMs): void {
    const { mapWidth = 0, mapHeight = 0 } = raceBattle() ?? {};
    // Without a battle the sizes are 0, and dividing by them would spoil the position.
    if (!marker || !mapWidth || !mapHeight) return;
    marker.visible = true;
    // On a map 5040 wide and a view 252 wide, x 1260 becomes 63.
    const place = { x: (x / mapWidth) * this.width, y: (y / mapHeight) * this.height };
    if (marker.x === place.x && marker.y === place.y) return;
    // A glide still running would pull the marker away from its new place.
    Tween.clearAll(marker);
    if (durationMs) Tween.to(marker, place, durationMs);
    else Object.assign(marker, place);
  }
}
