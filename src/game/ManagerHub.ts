import { timers } from '#engine';
import { pb } from '#pb';
import { BaseManager } from '../core/BaseManager';
import { netService } from '../net/netService';
import { type Managers, managers } from './managers';

/** Between two starts of the deferred loader: entering the game must not send fifty requests at once. */
const lazyIntervalMs = 100;
/** Activities and the pay check may be late; the game starts without them. */
const optionalWaitMs = 3000;

class Hub {
  private readonly lazyLoads: (() => unknown)[] = [];

  /** Creates every manager. The tables are not loaded yet, so constructors read none. */
  init(): void {
    for (const [property, { name, type }] of Object.entries(managers)) {
      if (type.prototype instanceof BaseManager) Object.assign(type, { $name: name });
      Object.assign(this.all, { [property]: new type() });
    }
  }

  onDataLoad(): void {
    const { player, chat, fight } = this.all;
    player.init();
    chat.init();
    fight.init();
  }

  /** What the first screen needs; rejects when the level rows or the preferences do not come. */
  async waitGameData(): Promise<void> {
    const { player, system, aiActivity, recharge } = this.all;
    const optional = Promise.allSettled([
      attempt(() => aiActivity.reqActivityLoad(true)),
      attempt(() => recharge.checkPay(0)),
    ]);
    await Promise.all([
      player.reqTableByLevelUp(),
      system.reqPreferenceLoad(),
      Promise.race([optional, delay(optionalWaitMs)]),
    ]);
  }

  lazyReqData(): void {
    const { activity, mail, tortoiseRace } = this.all;
    const features = Object.values(this.all).filter((manager) => manager instanceof BaseManager);
    features.sort((one, other) => one.priority - other.priority);
    this.lazyLoads.push(
      () => activity.init(),
      ...features.map((manager) => () => manager.init()),
      () => mail.reqMailLoad(),
      () => tortoiseRace.reqGetDailyRaceEnd(),
    );
    timers.loop(lazyIntervalMs, this, this.onFrameLoop);
  }

  /** Starts the last entry of the list. */
  onFrameLoop(): void {
    const load = this.lazyLoads.pop();
    if (!this.lazyLoads.length) timers.clear(this, this.onFrameLoop);
    if (load) attempt(load).catch(() => {}); // the request has already told the player
  }

  /** Raw rows (JSON texts) that the configuration tables do not hold themselves. */
  async reqAsyncData(tabName: string, ids: unknown = [], reqName?: string): Promise<string[]> {
    const request = new pb.GetGameDbReq({ tabName, ids: [ids || []].flat() as number[], reqName });
    const answer = await netService.sendAndWait(request);
    return answer.data;
  }

  private get all(): Managers {
    return this as unknown as Managers;
  }
}

/** Holds the managers of every feature under short names. */
export type ManagerHub = Hub & Managers;
export const ManagerHub = Hub as new () => ManagerHub;

async function attempt(load: () => unknown): Promise<unknown> {
  return load();
}

function delay(milliseconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, milliseconds));
}
