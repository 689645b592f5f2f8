/*
 * Keeps one head bar for each cart actor in a map and moves it along above the cart. A bar enters
 * with addActorHead, which also fills and places it; after that the owner of the layer has to call
 * updateHeadData whenever the cart moves and updateHeadInfo whenever its data changes. Calls for
 * an actor without a bar do nothing.
 */
import { Box } from '#engine';
import type { EscortCarActor } from './EscortCarActor';
import { EscortCarHeadBarView } from './EscortCarHeadBarView';

/** From the cart's origin. */
const offset = { x: -175, y: -174 } as const;

/** What is written above the carts, over all of them. */
export class EscortHeadBarLayer extends Box {
  private readonly bars = new Map<EscortCarActor, EscortCarHeadBarView>();

  constructor() {
    super();
    this.mouseThrough = true;
  }

  addActorHead(actor: EscortCarActor): void {
    // The bar goes into the map first, because both updates below look it up there.
    this.bars.set(actor, this.addChild(new EscortCarHeadBarView()));
    this.updateHeadInfo(actor);
    this.updateHeadData(actor);
  }

  removeActorHead(actor: EscortCarActor): void {
    this.bars.get(actor)?.destroy();
    this.bars.delete(actor);
  }

  removeAllHead(): void {
    for (const actor of [...this.bars.keys()]) this.removeActorHead(actor);
  }

  /** Follows the cart. */
  updateHeadData(actor: EscortCarActor): void {
    const bar = this.bars.get(actor);
    if (!bar) return;
    bar.x = actor.x + offset.x;
    bar.y = actor.y + offset.y;
  }

  /** The cart has changed. */
  updateHeadInfo(actor: EscortCarActor): void {
    const bar = this.bars.get(actor);
    bar?.show(actor.car);
    if (actor.isFinish) bar?.finish();
  }

  showSpeedEffect(actor: EscortCarActor, on: boolean): void {
    this.bars.get(actor)?.showSpeed(on);
  }
}
