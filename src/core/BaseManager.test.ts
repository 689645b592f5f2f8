/*
 * Checks when a BaseManager asks for its data, by counting calls of a mocked reqData while events
 * go over the shared eventBus. Each test gets a fresh manager and a closed module, then opens it
 * by setting a variable that the installed mOpen reads. Counts are totals since the manager was
 * made, so each expectation includes the loads of the steps before it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { pass } from '../base/testing';
import { eventBus, GameEvent } from '../shell/eventBus';
import { BaseManager, DateRefreshType } from './BaseManager';
import { installManagers } from './testing';

const moduleId = 7;

/**
 * A small manager for module 7 that refreshes at five and reloads after a level-up. reqData is an
 * instance field, so each manager starts with its own counter at 0.
 */
class FeatureManager extends BaseManager {
  static override $name = 'FeatureManager';
  override dateRefreshType = DateRefreshType.FIVE;
  override reloadsAfter = [GameEvent.USER_LEVEL_UP];
  over = false;
  reqData = vi.fn(() => Promise.resolve());

  getOpenId(): number {
    return moduleId;
  }

  override isTimeLimit(): boolean {
    return this.over;
  }
}

describe('BaseManager', () => {
  let open: boolean;
  let manager: FeatureManager;

  beforeEach(() => {
    open = false;
    // The closure reads the variable at each call, so a test can open the module after the manager
    // exists.
    installManagers({ mOpen: { checkModuleOpenByID: () => open } });
    manager = new FeatureManager();
  });

  // Without this, managers of earlier tests would stay subscribed and react to later events.
  afterEach(() => eventBus.offAll());

  it('loads when its module opens, and from then on at its daily clock', async () => {
    manager.init();
    // Neither the daily event nor the opening of module 8 may load anything while module 7 is
    // closed.
    eventBus.event(GameEvent.FIVE_TIME_REFRESH);
    eventBus.event(GameEvent.MODULE_OPEN, moduleId + 1);
    expect(manager.reqData).not.toHaveBeenCalled();

    open = true;
    eventBus.event(GameEvent.MODULE_OPEN, moduleId);
    // Joins the load that MODULE_OPEN has begun instead of sending a second one.
    await manager.prepareData();
    expect(manager.isGetData).toBe(true);
    eventBus.event(GameEvent.FIVE_TIME_REFRESH);
    eventBus.event(GameEvent.MODULE_OPEN, moduleId);
    // One load at the opening and one at five; the repeated MODULE_OPEN adds none.
    expect(manager.reqData).toHaveBeenCalledTimes(2);
    await pass();
  });

  it('loads again after a lost connection, whose answers will not come', async () => {
    open = true;
    // The first request never settles, like one whose answer was lost. If the reconnect did not
    // drop it, the next prepareData would wait forever.
    manager.reqData.mockReturnValueOnce(new Promise(() => {}));
    manager.init();
    eventBus.event(GameEvent.NET_RECONNECTED);
    await manager.prepareData();
    eventBus.event(GameEvent.NET_RECONNECTED);
    await manager.prepareData();
    // One load from init and one from each reconnect; both prepareData calls join the load under
    // way.
    expect(manager.reqData).toHaveBeenCalledTimes(3);
    await pass();
  });

  it('loads again after what may change its data, and for who looks at data that change unheard', async () => {
    open = true;
    manager.init();
    await manager.prepareData();
    eventBus.event(GameEvent.USER_LEVEL_UP);
    await manager.prepareData();
    await manager.prepareData();
    // The level-up costs one more load, and the second prepareData after it is served from what is
    // there.
    expect(manager.reqData).toHaveBeenCalledTimes(2);
    // A manager that doesn't hear of changes can't rely on what it holds, so prepareData asks
    // again.
    manager.hearsOfChanges = false;
    await manager.prepareData();
    expect(manager.reqData).toHaveBeenCalledTimes(3);
    await pass();
  });

  it('catches up on a day that turned while nothing came through', async () => {
    open = true;
    // With this off, a reconnect alone is no reason to reload, so what follows shows the effect of
    // the missed day.
    manager.reconnectReset = false;
    manager.init();
    await manager.prepareData();
    // Queued after the first load has finished, so it is the request at five that fails.
    manager.reqData.mockRejectedValueOnce('timeout');
    eventBus.event(GameEvent.FIVE_TIME_REFRESH);
    await pass();
    eventBus.event(GameEvent.NET_RECONNECTED);
    await pass();
    eventBus.event(GameEvent.NET_RECONNECTED);
    await pass();
    // The first load, the failed one at five, and its repetition at the first reconnect. The
    // second reconnect finds the day caught up and adds none.
    expect(manager.reqData).toHaveBeenCalledTimes(3);
  });

  it('shares one request among all callers, and asks again after a failure', async () => {
    open = true;
    manager.reqData.mockRejectedValueOnce('timeout');
    // Both calls start before the request settles, so they share its single rejection.
    const both = await Promise.allSettled([manager.prepareData(), manager.prepareData()]);
    expect(both.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
    expect(manager.reqData).toHaveBeenCalledTimes(1);
    await manager.prepareData();
    await manager.prepareData();
    // The failure is not kept: the next call asks again, and the one after it uses the result.
    expect(manager.reqData).toHaveBeenCalledTimes(2);
  });

  it('hears of the new day from the first load on, also before it is started with all others', async () => {
    open = true;
    await manager.prepareData();
    eventBus.event(GameEvent.FIVE_TIME_REFRESH);
    await pass();
    manager.init();
    await pass();
    // The load by prepareData and the one at five, heard without init. The later init must not
    // load again.
    expect(manager.reqData).toHaveBeenCalledTimes(2);
  });

  it('loads nothing while its time is over, and again from the midnight with which it begins anew', async () => {
    open = true;
    manager.over = true;
    manager.init();
    eventBus.event(GameEvent.MODULE_OPEN, moduleId);
    expect(manager.reqData).not.toHaveBeenCalled();
    // The rejection is a plain string with the manager's $name in it, not an Error.
    await expect(manager.prepareData()).rejects.toBe(
      'Request data before the module[FeatureManager] is not opened!',
    );
    manager.over = false;
    eventBus.event(GameEvent.ZERO_TIME_REFRESH);
    // Midnight starts the load although this manager's daily clock is five. The count is read
    // without waiting, so the request must go out during the event itself.
    expect(manager.reqData).toHaveBeenCalledTimes(1);
  });
});
