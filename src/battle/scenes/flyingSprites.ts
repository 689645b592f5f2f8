/*
 * Throws a random number of drop sprites from an actor's body centre to cells around him, and
 * later gives them back for reuse.
 */
import type { ResourceDropSprite } from '../../hud/drops/ResourceDropSprite';
import { findView } from '../../shell/findView';
import { randomInt } from '../../shell/randomInt';
import type { BattleActor } from '../actor/BattleActor';
import { besideActor, cellsAround, draw } from './thrownGoods';

const poolLifeMs = 60_000;
const dropCells = cellsAround(4);
const amount = { least: 3, most: 9 };

const spriteClass = () => findView<typeof ResourceDropSprite>('ResourceDropSprite');

/** A handful of an item bursts out of an actor. */
export function throwSprites(itemId: number, actor: BattleActor): ResourceDropSprite[] {
  // An actor without a view, or a sprite class that is not found, gives an empty list.
  const from = actor.actorView?.getBodyCenter();
  const Sprite = spriteClass();
  if (!from || !Sprite) return [];
  return draw(dropCells, randomInt(amount.least, amount.most)).map((cell) => {
    const { x, y } = besideActor(actor, cell);
    return Sprite.createItem(itemId, x, y, from);
  });
}

export function recoverSprites(sprites: readonly ResourceDropSprite[]): void {
  for (const sprite of sprites) sprite.recover();
  // The pool is disposed of with a delay, so that a throw soon afterwards can reuse the sprites.
  spriteClass()?.delayDisposePool(poolLifeMs);
}
