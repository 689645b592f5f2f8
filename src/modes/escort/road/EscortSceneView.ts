/*
 * Puts an actor on the road for each cart in the lanes, lets it glide to the end of its lane in
 * the time it has left, and moves the road below a fixed window. refreshView builds everything
 * and, after a short wait, pans to the target cart and then follows it; renewView adjusts the
 * actors and leaves the view alone. The actors map, keyed by the owner's id, decides between
 * adding, renewing and removing. A press ends the following and gives the road to the finger until
 * it is lifted.
 */
import { Box, NodeEvent, type PointerInput, stage, Tween } from '#engine';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { MS_PER_SECOND } from '../../../shell/time/units';
import type { EscortCarInfo } from '../EscortCarInfo';
import type { Lanes } from '../lanes';
import { EscortCarActor } from './EscortCarActor';
import { EscortMapView } from './EscortMapView';
import { laneAt, mapXFor, view, withinRoad } from './road';

const centreAfterMs = 200;
const centringMs = 1000;
const followMs = { usual: 100, afterSpeedUp: 33 } as const;
/** A cart that is farther behind than this hurries. */
const lag = 20;
/**
 * The finger may stray this far from where it came down before the scene takes the pointer for
 * itself.
 */
const tapWay = 10;

/** A window on the road: it follows one cart until the player drags the road himself. */
export class EscortSceneView extends Box {
  readonly mapView = new EscortMapView();

  /** By the owners. */
  private readonly actors = new Map<number, EscortCarActor>();
  /**
   * Here x is the finger's last place, for the next step, and startX the first one, for telling a
   * drag from a tap. Null while nobody drags.
   */
  private drag: { pointerId: number; x: number; startX: number } | null = null;

  constructor() {
    super();
    Object.assign(this, { width: view.width, height: view.height });
    this.scrollRect = { x: 0, y: 0, ...view };
    this.addChild(this.mapView);
    this.mapView.on(NodeEvent.DOWN, this, this.onPress);
  }

  // ---------------------------------------------------------------- carts

  refreshView(lanes: Lanes): void {
    this.clearAll();
    lanes.forEach((ids, lane) => {
      for (const id of ids) this.refreshActorObj(id, lane);
    });
    // Tweens move the carts without telling the heads, so the bars are placed again each frame.
    this.frameLoop(1, this.placeHeads);
    this.timerOnce(centreAfterMs, this.setPosition);
  }

  /** Takes over what has changed meanwhile; the player goes on looking where he looks. */
  renewView(lanes: Lanes): void {
    const { escortsMap } = gameGlobal.manager.escort;
    // First the carts that the manager no longer knows go; the lanes then add new ones and renew
    // the rest.
    for (const id of [...this.actors.keys()]) if (!escortsMap.has(id)) this.removeActorObj(id);
    lanes.forEach((ids, lane) => {
      for (const id of ids) this.refreshActorObj(id, lane);
    });
  }

  get isEmpty(): boolean {
    return this.actors.size === 0;
  }

  clearAll(): void {
    // Timers and tweens stop before the actors go, so that none of them runs on for a destroyed
    // cart. refreshView starts here too and sets its own timers afterwards.
    this.stopFollowing();
    this.clearTimer(this.setPosition);
    this.clearTimer(this.placeHeads);
    Tween.clearAll(this.mapView);
    this.mapView.moveTo(0);
    this.mapView.heads.removeAllHead();
    for (const actor of this.actors.values()) actor.destroy();
    this.actors.clear();
  }

  removeActorObj(userId: number): void {
    const actor = this.actors.get(userId);
    if (!actor) return;
    // The bar is found by its actor, so it goes while the actor is still there.
    this.mapView.heads.removeActorHead(actor);
    this.actors.delete(userId);
    actor.destroy();
  }

  escortSpeedUpdate(userId: number): void {
    const actor = this.actors.get(userId);
    if (!actor) return;
    // The new remaining time gives the cart a new tween. The road then follows in steps of 33 ms
    // instead of 100, since a faster cart would make the longer steps visible.
    this.refreshActorObj(userId, actor.line);
    this.keepOn(followMs.afterSpeedUp);
  }

  private refreshActorObj(userId: number, lane: number): void {
    // Without data the cart goes; without an actor it gets one. A cart that has arrived is left as
    // it is, so that it isn't driven and finished a second time.
    const car = gameGlobal.manager.escort.escortsMap.get(userId);
    const known = this.actors.get(userId);
    if (!car) this.removeActorObj(userId);
    else if (!known) this.addActor(car, lane);
    else if (!known.isFinish) this.renewActor(known, car);
  }

  private addActor(car: EscortCarInfo, lane: number): void {
    const { heads, cars } = this.mapView;
    const { y, margin } = laneAt(lane);
    const actor = cars.addChild(new EscortCarActor(car, lane));
    // It starts where its journey stands by now, not at the beginning of the lane.
    Object.assign(actor, { x: car.getPosX(margin, margin), y });
    this.actors.set(car.id, actor);
    heads.addActorHead(actor);
    heads.showSpeedEffect(actor, false);
    this.drive(actor);
  }

  /** Whoever has fallen behind, or is in more of a hurry now, catches up on his way. */
  private renewActor(actor: EscortCarActor, car: EscortCarInfo): void {
    const { heads } = this.mapView;
    const { margin } = laneAt(actor.line);
    actor.car = car;
    heads.updateHeadInfo(actor);
    this.drive(actor);
    // Compares where the cart should be with where it is: 530 against 500 is 30 behind, more than
    // 20, so the effect shows. This comes after drive, which puts a cart without time left at the
    // end at once.
    heads.showSpeedEffect(actor, car.getPosX(margin, margin) - actor.x > lag);
  }

  /** To the end of the road, in the time that the cart has left. */
  private drive(actor: EscortCarActor): void {
    const { endX } = laneAt(actor.line);
    const { remainCarTime } = actor.car;
    // The old tween must go first, or it would pull the cart away from the end again.
    if (remainCarTime <= 0) {
      Tween.clearAll(actor);
      actor.x = endX;
      return;
    }
    const complete = (): void => this.onArrival(actor);
    // The new tween starts from the cart's present place, which is how it catches up: 600 points
    // in 10 seconds make 60 a second on average, and the same way in 5 seconds makes 120.
    Tween.to(actor, { x: endX }, remainCarTime * MS_PER_SECOND, { replace: true, complete });
  }

  private onArrival(actor: EscortCarActor): void {
    actor.isFinish = true;
    this.mapView.heads.updateHeadInfo(actor);
    // The own one waits there to be unloaded.
    const { id } = actor.car;
    // Other carts leave the road by this event; EscortRobView answers it with removeActorObj.
    if (id !== gameGlobal.manager.player.me.userId) eventBus.event(GameEvent.ESCORT_REMOVE_CAR, id);
  }

  private placeHeads(): void {
    for (const actor of this.actors.values()) this.mapView.heads.updateHeadData(actor);
  }

  // ---------------------------------------------------------------- what one looks at

  private get target(): EscortCarActor | undefined {
    const { escort, player } = gameGlobal.manager;
    // The player's own cart comes first, then the one that the manager names. With neither on the
    // road there is no target, and the road rests at its beginning.
    return this.actors.get(player.me.userId) ?? this.actors.get(escort.getLeftCarId() ?? 0);
  }

  private setPosition(): void {
    const { mapView } = this;
    this.drag = null;
    mapView.moveTo(0);
    // The goal is reckoned once, at the start; what the cart travels during this second is made up
    // when the following begins.
    Tween.to(mapView, { x: mapXFor(this.target?.x) }, centringMs, {
      replace: true,
      // The tween sets x without moveTo, so the effect has to be held in place here.
      update: () => mapView.holdEffect(),
      complete: () => this.keepOn(followMs.usual),
    });
  }

  private keepOn(intervalMs: number): void {
    this.timerLoop(intervalMs, this.binTarget);
  }
  private stopFollowing(): void {
    this.clearTimer(this.binTarget);
  }

  private binTarget(): void {
    const { target } = this;
    if (target) this.mapView.moveTo(mapXFor(target.x));
    else this.stopFollowing();
  }

  // ---------------------------------------------------------------- the finger

  private onPress({ pointerId, stageX, stageY }: PointerInput): void {
    // A second finger is ignored while the first one drags.
    if (this.drag) return;
    this.stopFollowing();
    Tween.clearAll(this.mapView);
    // Measured in the window and not in the road, because the road moves along with the finger.
    const { x } = this.globalToLocal({ x: stageX, y: stageY });
    this.drag = { pointerId, x, startX: x };
    stage.on(NodeEvent.MOVE, this, this.onMove);
    stage.on(NodeEvent.UP, this, this.onRelease);
  }

  private onMove({ pointerId, stageX, stageY }: PointerInput): void {
    const { drag, mapView } = this;
    if (drag?.pointerId !== pointerId) return;
    const { x } = this.globalToLocal({ x: stageX, y: stageY });
    // With the road at -100, a finger that goes from 300 to 280 brings it to -120, as long as that
    // lies within the ends.
    mapView.moveTo(withinRoad(mapView.x + x - drag.x));
    drag.x = x;
    // Whoever drags the road by a button doesn't mean the button.
    if (Math.abs(x - drag.startX) > tapWay) stage.grabPointer(pointerId, this);
  }

  private onRelease({ pointerId }: PointerInput): void {
    if (this.drag?.pointerId === pointerId) this.letGo();
  }

  private letGo(): void {
    this.drag = null;
    // Takes off both stage listeners of the drag at once.
    stage.offOwner(this);
  }

  override destroy(destroyChildren = true): void {
    // EscortRobView destroys the scene itself before its own children, so a second call may come.
    if (this.destroyed) return;
    this.clearAll();
    this.letGo();
    super.destroy(destroyChildren);
  }
}
