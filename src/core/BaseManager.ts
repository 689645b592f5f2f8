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

/** A feature manager whose server data is loaded once its module is open, by one request for all callers. */
export abstract class BaseManager {
  /** Set by the table of managers: class names do not survive the build. */
  static $name = 'BaseManager';

  /** The deferred loader starts managers with a high number first. */
  priority = 5;
  dateRefreshType: DateRefreshType = DateRefreshType.NONE;
  reconnectReset = false;

  private loaded = false;
  private pending: Promise<void> | null = null;

  /** Key of the module that opens the feature. */
  abstract getOpenId(): number;
  abstract reqData(): Promise<unknown>;

  /** True for a feature whose time is over. */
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
    if (this.reconnectReset) eventBus.on(GameEvent.NET_RECONNECTED, this, this.onNetReconnected);
    if (this.isOpen) this.onModuleopened();
    else if (!this.isTimeLimit()) eventBus.on(GameEvent.MODULE_OPEN, this, this.onModuleOpen);
  }

  prepareData(useCache = true): Promise<void> {
    if (!this.isOpen) {
      const { $name } = this.constructor as typeof BaseManager;
      return Promise.reject(`Request data before the module[${$name}] is not opened!`);
    }
    if (this.loaded && useCache) return Promise.resolve();
    return this.pending ?? this.getData();
  }

  getData(): Promise<void> {
    const load: Promise<void> = this.reqData().then(
      () => {
        this.loaded = true;
        if (this.pending === load) this.pending = null;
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
    this.loaded = false;
    return this.prepareData();
  }

  onModuleopened(): void {
    this.addRefreshTime();
    this.prepareData().catch(ignore);
  }

  onModuleOpen(moduleId: number): void {
    if (Number(moduleId) !== Number(this.getOpenId())) return;
    eventBus.off(GameEvent.MODULE_OPEN, this, this.onModuleOpen);
    this.onModuleopened();
  }

  onNetReconnected(): void {
    if (this.isOpen) this.reloadData().catch(ignore);
  }

  addRefreshTime(): void {
    const event = refreshEvents[this.dateRefreshType];
    if (event) eventBus.on(event, this, this.onDailyClock);
  }

  private onDailyClock(): void {
    this.reloadData().catch(ignore);
  }
}

/** Nobody waits for these loads, and the request has already shown the server's message. */
function ignore(): void {}
