import { callLater, now, reportError, timers } from '#engine';
import { ClipPlayer } from '../base/animation/ClipPlayer';
import { BattleClock } from '../scene/BattleClock';
import { gameGlobal } from '../shell/gameGlobal';

export interface TickerItem {
  update(): void;
}

/** What the ticker asks of the current battle. */
interface BattleFrame {
  executeAI(): void;
  executeCmds(): void;
}

/**
 * Drives the battle at most 30 times a second: first every item, then the decisions of the actors, then the queued
 * commands. The phases run one after another in the queue of deferred calls, and an error in one stops no other.
 */
export class BattleTicker {
  /** Removed ones leave a hole while the items are updated. */
  private readonly items: (TickerItem | null)[] = [];
  private started = false;
  /** 0 between two frames. */
  private phase = 0;

  start(): void {
    if (this.started) return;
    this.started = true;
    this.phase = 0;
    timers.loop(1000 / ClipPlayer.SCENE_FRAME, this, this.tick);
  }

  addItem(item: TickerItem): void {
    if (!this.items.includes(item)) this.items.push(item);
  }

  removeItem(item: TickerItem): void {
    const index = this.items.lastIndexOf(item);
    if (index < 0) return;
    if (this.phase === 1) this.items[index] = null;
    else this.items.splice(index, 1);
  }

  /**
   * A frame under way still runs its remaining phases. The actors have left by themselves; what screens show of a
   * battle stays, and goes on with the next one.
   */
  clear(): void {
    this.started = false;
    timers.clear(this, this.tick);
  }

  private tick(): void {
    if (this.phase === 0) this.updateItems();
  }

  private updateItems(): void {
    this.phase = 1;
    BattleClock.actorNum = 0;
    const { items } = this;
    for (let index = 0; index < items.length; index++) {
      try {
        items[index]?.update();
      } catch (error) {
        reportError(error);
      }
    }
    this.phase = 2;
    this.closeHoles();
    callLater(this, this.decide);
  }

  private decide(): void {
    BattleClock.tickTime = now();
    callLater(this, this.execute);
    this.battle?.executeAI();
  }

  private execute(): void {
    this.phase = 0;
    this.battle?.executeCmds();
  }

  private get battle(): BattleFrame | null {
    return gameGlobal.curBattle;
  }

  private closeHoles(): void {
    const { items } = this;
    for (let hole = items.indexOf(null); hole >= 0; hole = items.indexOf(null, hole)) items.splice(hole, 1);
  }
}

export const battleTicker = new BattleTicker();
