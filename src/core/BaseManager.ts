import { AsyncQueue } from '../shell/AsyncQueue';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';

/** The daily clock on which a manager loads its data again. */
export const DateRefreshType = { NONE: 0, ZERO: 1, FIVE: 2 } as const;
export type DateRefreshType = (typeof DateRefreshType)[keyof typeof DateRefreshType];

const refreshEvents: Record<DateRefreshType, string | null> = {
  [DateRefreshType.NONE]: null,
  [DateRefreshType.ZERO]: GameEvent.ZERO_TIME_REFRESH,
  [DateRefreshType.FIVE]: GameEvent.FIVE_TIME_REFRESH,
};

/** Privileges of members and of cards allow more of many things. */
export const privilegeEvents: readonly string[] = [
  GameEvent.USER_VIP_LEVEL_UP,
  GameEvent.RECHARE_MONTHCARD_NTF,
];

/** New days and new connections concern many managers at once: they load one after another. */
const reloads = new AsyncQueue();

/** A feature manager whose server data is loaded once its module is open, by one request for all callers. */
export abstract class BaseManager {
  /** Set by the table of managers: class names do not survive the build. */
  static $name = 'BaseManager';

  /** The deferred loader starts managers with a high number first. */
  priority = 5;
  dateRefreshType: DateRefreshType = DateRefreshType.NONE;
  /**
   * Load again after a lost connection. An answer may have gone with it, and whatever the server did meanwhile:
   * only data that never change on the server can do without.
   */
  reconnectReset = true;
  /** Load again after these events, too: a new level may open more, a privilege may allow more. */
  reloadsAfter: readonly string[] = [];
  /**
   * False where deeds elsewhere move the data and nobody tells the client: whoever looks at them asks the server each
   * time.
   */
  hearsOfChanges = true;

  private loaded = false;
  /** The server may know better than what is loaded. */
  private outdated = false;
  private pending: Promise<void> | null = null;

  /** Key of the module that opens the feature. */
  abstract getOpenId(): number;
  abstract reqData(): Promise<unknown>;

  /** True for a feature whose time is over, or has not come yet. */
  isTimeLimit(): boolean {
    return false;
  }

  get isOpen(): boolean {
    return !this.isTimeLimit() && gameGlobal.manager.mOpen.checkModuleOpenByID(this.getOpenId());
  }

  get isGetData(): boolean {
    return this.loaded;
  }

  init(): void {
    eventBus.on(GameEvent.NET_RECONNECTED, this, this.onNetReconnected);
    if (this.isOpen) {
      this.onModuleopened();
      return;
    }
    eventBus.on(GameEvent.MODULE_OPEN, this, this.onModuleOpen);
    eventBus.on(GameEvent.ZERO_TIME_REFRESH, this, this.startWhenOpen); // its time may begin with a new day
  }

  prepareData(useCache = this.hearsOfChanges): Promise<void> {
    if (!this.isOpen) {
      const { $name } = this.constructor as typeof BaseManager;
      return Promise.reject(`Request data before the module[${$name}] is not opened!`);
    }
    if (this.loaded && !this.outdated && useCache) return Promise.resolve();
    return this.pending ?? this.getData();
  }

  getData(): Promise<void> {
    // A screen may ask before `init`; the connection may be lost before it, and the day may end, too.
    eventBus.on(GameEvent.NET_RECONNECTED, this, this.onNetReconnected);
    this.addRefreshTime();
    const load: Promise<void> = this.reqData().then(
      () => {
        this.loaded = true;
        if (this.pending !== load) return;
        this.pending = null;
        this.outdated = false;
      },
      (reason: unknown) => {
        if (this.pending === load) this.pending = null; // the next caller asks again
        throw reason;
      },
    );
    this.pending = load;
    return load;
  }

  reloadData(): Promise<void> {
    this.outdated = true;
    return this.prepareData();
  }

  onModuleopened(): void {
    this.addRefreshTime();
    this.prepareData().catch(ignore);
  }

  onModuleOpen(moduleId: number): void {
    if (Number(moduleId) === Number(this.getOpenId())) this.startWhenOpen();
  }

  /** What failed to load before is due in any case. */
  onNetReconnected(): void {
    if (this.reconnectReset || !this.loaded || this.outdated) this.reloadSoon();
  }

  addRefreshTime(): void {
    const daily = refreshEvents[this.dateRefreshType];
    for (const event of [daily, ...this.reloadsAfter]) if (event) eventBus.on(event, this, this.reloadSoon);
  }

  private startWhenOpen(): void {
    if (!this.isOpen) return;
    eventBus.off(GameEvent.MODULE_OPEN, this, this.onModuleOpen);
    eventBus.off(GameEvent.ZERO_TIME_REFRESH, this, this.startWhenOpen);
    this.onModuleopened();
  }

  /** Whoever asks before its turn has come gets the new data as well. */
  private reloadSoon(): void {
    this.outdated = true;
    this.pending = null; // its answer went with the connection, or is that of yesterday
    reloads.addItem(this, async () => {
      if (this.isOpen && this.outdated) await this.prepareData().catch(ignore);
    });
  }
}

/** Nobody waits for these loads, and the request has already shown the server's message. */
function ignore(): void {}
