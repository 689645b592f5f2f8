/*
 * Runs real boards in a real `UIFacade`, with a fight manager and a connection made of plain
 * objects. Each case opens a board through `openBoard`, ends it in some way and counts the calls
 * of `exitCurrentBattle`, which stand for the way back into the world. The fakes are shared by the
 * cases, so they are set anew before each one.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { stage } from '#engine';
import { dialog } from '../../base/layout';
import { registerViewClass } from '../../base/registerViewClass';
import { pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { netService } from '../../net/netService';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi, ui } from '../../shell/ui';
import { BoardDlg, openBoard } from './BoardDlg';

/**
 * Two classes, as `openBoard` remembers a loading board by its class and would give one promise
 * for both.
 */
class SeaDlg extends BoardDlg {}
class LandDlg extends BoardDlg {}

const fight = {
  curBattle: {} as object | null,
  isBattleSwitching: false,
  // Clears the battle at the call itself, before the promise is awaited, so a board that has
  // opened leaves `curBattle` null.
  exitBattle: () => Promise.resolve(void (fight.curBattle = null)),
  exitCurrentBattle: vi.fn(),
};
const connection = { isConnected: true };

beforeAll(async () => {
  await stage.init({ designWidth: 720, designHeight: 1280 });
  Object.assign(netService, { ws: connection });
  installUi(new UIFacade());
  const full = dialog({}, []);
  View.setSkinMap({ SeaDlg: full, LandDlg: full });
  registerViewClass(SeaDlg, 'SeaDlg');
  registerViewClass(LandDlg, 'LandDlg');
  ui.init({ loadingImpl: View });
});
beforeEach(() => {
  Object.assign(gameGlobal, { manager: { fight } });
  Object.assign(fight, { curBattle: {}, isBattleSwitching: false });
  // The calls are counted from zero in each case; those of an earlier one would spoil `returns`.
  fight.exitCurrentBattle.mockReset();
  connection.isConnected = true;
});

async function open(type: typeof BoardDlg): Promise<BoardDlg> {
  const opening = openBoard(type, []);
  await pass(100);
  return opening;
}

describe('a board', () => {
  it('opens once for two taps, in place of the battle', async () => {
    // Both calls come before the first has loaded, so the second finds the promise in `coming`.
    expect(openBoard(SeaDlg, [])).toBe(openBoard(SeaDlg, []));
    await pass(100);
    expect([ui.manager.getDialogs(SeaDlg)?.length, fight.curBattle]).toEqual([1, null]);
    ui.getTopDialog()!.close();
    await pass();
  });

  it.each([
    { way: 'leads into the world when it closes', returns: 1, end: (board: BoardDlg) => board.close() },
    {
      way: 'gives way to a battle that begins',
      returns: 0,
      end: () => {
        // The battle stands before its event is sent, so the delayed check after closing finds it
        // and stays out of the way.
        fight.curBattle = {};
        battleEvents.event(BattleEvent.BATTLE_BEGIN);
      },
    },
    {
      way: 'leaves the way to a fight that was chosen on it',
      returns: 0,
      end: (board: BoardDlg) => {
        board.close();
        // Set after the closing on purpose: `returnToWorld` runs through `callLater` and still
        // sees the flag.
        fight.isBattleSwitching = true;
      },
    },
    {
      way: 'closes with a lost connection, which leads back by itself',
      returns: 0,
      end: () => {
        connection.isConnected = false;
        eventBus.event(GameEvent.NET_DISCONNECTED);
      },
    },
  ])('$way', async ({ end, returns }) => {
    const board = await open(SeaDlg);
    end(board);
    await pass();
    expect([board.destroyed, fight.exitCurrentBattle.mock.calls.length]).toEqual([true, returns]);
  });

  // The new board makes itself the standing one before it closes the old, whose `destroy` then
  // schedules no return. Closing the last one does.
  it('takes the place of another one, and the way back stays', async () => {
    const sea = await open(SeaDlg);
    const land = await open(LandDlg);
    expect([sea.destroyed, fight.exitCurrentBattle.mock.calls.length]).toEqual([true, 0]);
    land.close();
    await pass();
    expect(fight.exitCurrentBattle).toHaveBeenCalledOnce();
  });
});
