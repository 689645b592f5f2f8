/*
 * Runs the gold copy, where a single monster serves as the tree. Each gain told by the server
 * throws sprites from it and keeps them together with their value until they are due; then
 * executeAI sends both to the counter. Blows on the tree are scored separately from the gold.
 */
import type { pb } from '#pb';
import type { ResourceDropSprite } from '../../hud/drops/ResourceDropSprite';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType } from '../codes';
import { recoverSprites, throwSprites } from './flyingSprites';
import { ResCopyBattle } from './ResCopyBattle';
import { ThrownGoods } from './thrownGoods';

const GOLD = 16;
const lieMs = 1000;

interface ThrownGold {
  sprites: ResourceDropSprite[];
  value: number;
}

/** Every blow shakes gold out of the tree. */
export class GoldCopyBattle extends ResCopyBattle {
  attackNum = 0;
  goldGetNum = 0;
  isBuyBuff = false;
  /**
   * Remembered when it joins the scene, as both the throwing and the scoring need it; a later
   * monster or boss replaces it.
   */
  private _tree: BattleActor | null = null;
  private readonly _drops = new ThrownGoods<ThrownGold>(lieMs);

  override initData(copyInfo: pb.SceneCopyInfo | undefined): void {
    const begun = copyInfo?.goldCopy;
    super.initData(copyInfo);
    if (!begun) return;
    this._remaintime = begun.leftTimes;
    this.attackNum = begun.attackNum;
    this.goldGetNum = begun.goldNum;
    this.isBuyBuff = begun.isBuyBuff;
  }

  override onAddActor(actor: BattleActor): void {
    super.onAddActor(actor);
    if (actor.actorType === ActorType.MONSTER || actor.actorType === ActorType.BOSS) this._tree = actor;
  }

  onDrop(goods: pb.Goods | undefined): void {
    // Gold that is told before the tree has come is not thrown, since there is no place to throw
    // it from.
    for (const { index, count } of goods?.changes ?? [])
      if (index === GOLD && count > 0 && this._tree)
        this._drops.add({ sprites: throwSprites(GOLD, this._tree), value: Number(count) });
  }

  override executeAI(): void {
    super.executeAI();
    for (const { sprites, value } of this._drops.takeDue())
      battleEvents.event(BattleEvent.FLYITEM_TO_COUNTER, [sprites, value]);
  }

  /** The result counts the same blows. */
  override hurtDataNtf(...hurt: Parameters<ResCopyBattle['hurtDataNtf']>): void {
    super.hurtDataNtf(...hurt);
    // The second argument is the target's id, so blows on other actors add no score.
    if (hurt[1] === this._tree?.id) battleEvents.event(BattleEvent.FIGHT_ADD_SCORE, 1);
  }

  override clear(): void {
    super.clear();
    this._tree = null;
    // Only the sprites go back; the values of gold that was still lying are dropped with the
    // entries.
    recoverSprites(this._drops.takeAll().flatMap(({ sprites }) => sprites));
  }

  showResult({ attackNum, goldNum }: pb.GoldCopyFightEndNtf): void {
    this.showCounts(attackNum, goldNum);
  }
}
