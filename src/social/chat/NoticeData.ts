/*
 * Holds one notice and works out its words and rank when asked. updateParam empties it before
 * filling it, and config then looks up the event row by id and keeps it until the next reset.
 * Values taken from the row fall back to 0 when there is none.
 */
import { Data } from '#data';
import { formatText } from '#engine';
import { gameGlobal } from '../../shell/gameGlobal';
import { FMT_HIGHLIGHT_PREFIX } from '../../shell/messages/commonTexts';

const ownPriority = 9999;

/** What runs over the home screen: a row of the event table with its words. */
export class NoticeData {
  id = 0;
  ts = 0;
  /** What stands out in front, and the rest. */
  args: readonly string[] = [];
  sourceId = 0;
  special = 0;
  sortIndex = 0;
  /** The lord of the castle has entered. */
  isChatelain = false;
  private row: Data.EventItem | null = null;

  updateNtf({ id, ts, args, sourceId }: { id: number; ts: number; args: string[]; sourceId: number }): void {
    this.updateParam(id, ts, args, sourceId);
  }
  updateParam(id: number, ts: number, args: readonly string[], sourceId = 0): void {
    // Drops the row of the previous id; otherwise special would be read from the old event.
    this.reset();
    Object.assign(this, { id, ts, args, sourceId });
    this.special = this.config?.special ?? 0;
  }
  reset(): void {
    this.id = this.ts = 0;
    this.args = [];
    this.row = null;
  }

  get config(): Data.EventItem | null {
    this.row ??= Data.getEventItem(this.id);
    return this.row;
  }
  get text(): string {
    return FMT_HIGHLIGHT_PREFIX;
  }
  get msg(): string {
    return formatText(this.text, this.args);
  }
  get priority(): number {
    // The player's own notices get 9999, so ChatTipsQueue.shift takes them before those with a
    // lower priority.
    const isOwn = this.sourceId === gameGlobal.manager.player.me.userId;
    return isOwn ? ownPriority : (this.config?.priority ?? 0);
  }
  get loopInterval(): number {
    return this.config?.loopInterval ?? 0;
  }
  get mainShow(): number {
    return this.config?.mainShow ?? 0;
  }
  get ifNotice(): number {
    return this.config?.ifNotice ?? 0;
  }
  get isInsert(): number {
    return this.config?.isInsert ?? 0;
  }
}
