import { callLater, type ListBase, NodeEvent, timers, type UIComponent } from '#engine';
import type { pb } from '#pb';
import { netService } from '../net/netService';
import { eventBus, GameEvent } from '../shell/eventBus';

export interface Page {
  data: unknown[];
}
type PageRequest = pb.Request<Page> & { startCount?: number[] };

/** Nobody can scroll an empty list to ask again. */
const retryMs = 5000;

/** Fills a list from the server, page by page, as the player scrolls to its end. */
export class PagedListLoader {
  private _target: ListBase | null = null;
  private _count = 0;
  /** Rows loaded so far. */
  private _start = 0;
  private _proto: (new () => PageRequest) | null = null;
  private _caller: unknown = null;
  private _reqFunc: ((request: never) => void) | null = null;
  private _ackFunc: ((answer: never) => void) | null = null;
  private _pending = false;
  /** The server has no more rows. */
  private _end = false;
  /** Rises whenever the list starts anew: answers to older requests no longer belong to it. */
  private generation = 0;

  /**
   * `reqFunc` fills in what a request needs beside the page, `ackFunc` hears of each answer. Nothing is
   * loaded before `dataReset`.
   */
  bindTarget<Request extends PageRequest, Answer extends Page>(
    list: ListBase,
    count: number,
    requestClass: new () => Request,
    caller: unknown,
    reqFunc?: (request: Request) => void,
    ackFunc?: (answer: Answer) => void,
  ): void {
    this.dispose();
    this._target = list;
    this._count = count;
    this._proto = requestClass;
    this._caller = caller;
    this._reqFunc = reqFunc ?? null;
    this._ackFunc = ackFunc ?? null;
    list.scrollBar?.on(NodeEvent.CHANGE, this, this.onScroll);
    list.once(NodeEvent.UNDISPLAY, this, this.dispose);
    eventBus.on(GameEvent.NET_RECONNECTED, this, this.dataReset);
  }

  dataReset(): void {
    if (!this._target) return;
    this.restart();
    this._target.array = [];
    // Only an answer can say that there is nothing.
    const { emptyView } = this._target as { emptyView?: UIComponent | null };
    if (emptyView) emptyView.visible = false;
    void this.loadPage();
  }

  dispose(): void {
    eventBus.off(GameEvent.NET_RECONNECTED, this, this.dataReset);
    this._target?.scrollBar?.off(NodeEvent.CHANGE, this, this.onScroll);
    this._target?.off(NodeEvent.UNDISPLAY, this, this.dispose);
    this.restart();
    this._target = null;
    this._caller = null;
    this._reqFunc = null;
    this._ackFunc = null;
  }

  private restart(): void {
    timers.clear(this, this.loadPage);
    this.generation++;
    this._start = 0;
    this._pending = false;
    this._end = false;
  }

  private onScroll(): void {
    const bar = this._target?.scrollBar;
    if (bar && !this._end && !this._pending && bar.value >= bar.max) void this.loadPage();
  }

  private async loadPage(): Promise<void> {
    const { generation } = this;
    const request = new this._proto!();
    this._reqFunc?.call(this._caller, request as never);
    request.startCount = [this._start, this._count];
    this._pending = true;
    const answer = await netService.sendAndWait(request).catch(() => null);
    if (generation !== this.generation) return;
    this._pending = false;
    if (answer) this.addPage(answer);
    else if (this._start === 0) timers.once(retryMs, this, this.loadPage);
  }

  private addPage(answer: Page): void {
    const rows = answer.data;
    this._end = rows.length < this._count;
    const list = this._target!;
    if (!rows.length) {
      if (this._start === 0) list.array = [];
      return;
    }
    this._start += rows.length;
    list.array = this.append(list.array, rows);
    this._ackFunc?.call(this._caller, answer as never);
    callLater(this, this.fillWindow); // the list has its new range by then
  }

  protected append(shown: readonly unknown[], rows: readonly unknown[]): unknown[] {
    return [...shown, ...rows];
  }

  /** Nobody can scroll to the end of rows that do not even fill the list. */
  private fillWindow(): void {
    if (this._target?.scrollBar?.max === 0) this.onScroll();
  }
}
