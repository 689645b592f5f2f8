import { type Point, runtimeClasses } from '#engine';
import { randomInt } from '../../shell/randomInt';
import type { Actor } from '../types';
import { besideActor, cellsAround, draw } from './thrownGoods';

const poolLifeMs = 60_000;
const dropCells = cellsAround(4);
const amount = { least: 3, most: 9 };

export interface ResourceSprite {
  recover(): void;
}
interface ResourceSpriteClass {
  createItem(itemId: number, x: number, y: number, from: Point): ResourceSprite;
  delayDisposePool(ms: number): void;
}

const spriteClass = () => runtimeClasses.get('ResourceDropSprite') as ResourceSpriteClass | undefined;

/** A handful of an item bursts out of an actor. */
export function throwSprites(itemId: number, actor: Actor): ResourceSprite[] {
  const from = actor.actorView?.getBodyCenter();
  const Sprite = spriteClass();
  if (!from || !Sprite) return [];
  return draw(dropCells, randomInt(amount.least, amount.most)).map((cell) => {
    const { x, y } = besideActor(actor, cell);
    return Sprite.createItem(itemId, x, y, from);
  });
}

export function recoverSprites(sprites: readonly ResourceSprite[]): void {
  for (const sprite of sprites) sprite.recover();
  spriteClass()?.delayDisposePool(poolLifeMs);
}
