/*
 * Runs the experience copy and joins two streams that arrive apart: sprites thrown when a monster
 * dies, and amounts told by the server. Both wait in their own queue, and executeAI pairs them by
 * order once the sprites are due. Clearing the scene empties both.
 */
import type { pb } from '#pb';
import type { ResourceDropSprite } from '../../hud/drops/ResourceDropSprite';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { CurrencyId } from '../../shell/costs';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType } from '../codes';
import { recoverSprites, throwSprites } from './flyingSprites';
import { ResCopyBattle } from './ResCopyBattle';
import { ThrownGoods } from './thrownGoods';

const lieMs = 1000;

/** Every fallen monster is worth experience. */
export class ExpCopyBattle extends ResCopyBattle {
  killMonster = 0;
  expGetNum = 0;
  isFreeBuyBuff = false;
  isBuyBuff = false;
  private readonly _drops = new ThrownGoods<ResourceDropSprite[]>(lieMs);
  /** Told by the server, and not shown yet. */
  private readonly _expList: number[] = [];

  override initData(copyInfo: pb.SceneCopyInfo | undefined): void {
    const begun = copyInfo?.expCopy;
    super.initData(copyInfo);
    // Without this part of the copy info the counters keep their initial values.
    if (!begun) return;
    this._remaintime = begun.leftTimes;
    this.killMonster = begun.killMonsterNum;
    this.expGetNum = begun.expNum;
    this.isFreeBuyBuff = begun.isFreeBuyBuff;
    this.isBuyBuff = begun.isBuyBuff;
  }

  override kill(attacker: BattleActor | null, target: BattleActor): void {
    super.kill(attacker, target);
    if (target.actorType !== ActorType.MONSTER && target.actorType !== ActorType.BOSS) return;
    this._drops.add(throwSprites(CurrencyId.EXP, target));
    battleEvents.event(BattleEvent.FIGHT_ADD_SCORE, 1);
  }

  onDrop(goods: pb.Goods | undefined): void {
    // Other goods and losses are passed over, because each number queued here is later matched
    // with one kill's sprites.
    for (const { index, count } of goods?.changes ?? [])
      if (index === CurrencyId.EXP && count > 0) this._expList.push(Number(count));
  }

  override executeAI(): void {
    super.executeAI();
    // With 50 and 70 queued, the first due sprites carry 50 and the next 70; sprites without a
    // waiting amount carry 0.
    for (const sprites of this._drops.takeDue())
      battleEvents.event(BattleEvent.FLYITEM_TO_COUNTER, [sprites, this._expList.shift() ?? 0]);
  }

  override clear(): void {
    super.clear();
    // Sprites still lying there are handed back, since executeAI will not send them to the counter
    // any more.
    recoverSprites(this._drops.takeAll().flat());
    this._expList.length = 0;
  }

  showResult({ killMonsterNum, expNum }: pb.ExpCopyFightEndNtf): void {
    this.showCounts(killMonsterNum, expNum);
  }
}
