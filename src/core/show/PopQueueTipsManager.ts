import { reportError } from '#engine';
import { gameGlobal } from '../../shell/gameGlobal';

/** A pop-up that waits for its turn. */
export interface PopQueueItem<Target = unknown> {
  /** High numbers come first. */
  order: number;
  /** Settles when the player has done with it. */
  open(target: Target): unknown;
  target?: Target;
  /** Takes it away, to be shown again later. Without it, it stays until the player closes it. */
  close?(): unknown;
}

/** Holds the others back until the queue is let go, and is the next one then. */
const urgentOrder = 999;

/** Pop-ups that nobody has asked for appear one after another. */
export class PopQueueTipsManager {
  private readonly items: PopQueueItem[] = [];
  private targetItem: PopQueueItem | null = null;
  private runs = true;

  /** True lets the queue run and false holds it, in spite of the name. */
  get pause(): boolean {
    return this.runs;
  }
  set pause(runs: boolean) {
    this.runs = runs;
    this.tryDoExecute();
  }

  async addItem<Target>(item: PopQueueItem<Target>): Promise<void> {
    this.items.push(item as PopQueueItem);
    if (item.order === urgentOrder) await this.stopItem();
    this.tryDoExecute();
  }

  /** Holds the queue; what can be taken away waits for its turn again. */
  async stopItem(): Promise<void> {
    this.runs = false;
    const item = this.targetItem;
    if (!item?.close) return;
    this.targetItem = null;
    try {
      await item.close();
      this.items.push(item);
    } catch (error) {
      reportError(error);
    }
    this.tryDoExecute();
  }

  tryDoExecute(): void {
    if (!this.runs || this.targetItem || !this.items.length) return;
    this.items.sort((one, other) => other.order - one.order);
    const item = this.items.shift()!;
    this.targetItem = item;
    this.run(item);
  }

  /** One that fails makes room for the next. */
  private async run(item: PopQueueItem): Promise<void> {
    try {
      const { speech } = gameGlobal.manager.guide;
      if (speech) await speech; // a screen would cover whoever speaks
      if (this.targetItem !== item) return;
      await item.open(item.target);
    } catch (error) {
      if (error instanceof Error) reportError(error); // a refused request has told the player
    }
    if (this.targetItem !== item) return; // taken away meanwhile
    this.targetItem = null;
    this.tryDoExecute();
  }
}
