/*
 * Drives a minimal ForgePage through four held steps whose requests are ended by hand. Smithy
 * supplies the least the page needs, and the request goes through the real claim down to a mocked
 * sendAndWait. The shared levels object serves as the player's hammer and counts the successful
 * steps, so the cases build on each other and their order matters.
 */
import { expect, it, vi } from 'vitest';
import { Data } from '#data';
import { Box, Label } from '#engine';
import { pb } from '#pb';
import { Button } from '../../base/component/Button';
import { pass } from '../../base/testing';
import { View } from '../../base/View';
import { claim } from '../../core/claim';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { installUi } from '../../shell/ui';
import { type Craft, ForgePage, type NextStep } from './ForgePage';

const piece = { pos: 1 };
const levels = { refine: 0 };

class Smithy extends ForgePage<number> {
  protected readonly craft: Craft = {
    startParam: '',
    badge: 15,
    surprise: 2,
    canImprove: async (pos) => pos === 1,
    levelAt: ({ refine }) => refine,
  };
  /**
   * The page's code reads these children by name. The slot list needs only empty methods, while
   * the button is a real one because closeHoldClick is watched on it.
   */
  protected override createChildren(): void {
    super.createChildren();
    const slots = { selectPos: 0, setSelectHandler() {}, setBadges() {}, setSelectPos() {} };
    const parts = { viewEquip: {}, imgTop: {}, lstCost: { cellWidth: 0 }, boxCondition: new Box() };
    const texts = { lblCondition: new Label(), lblLack: new Label(), lblLimit: new Label() };
    Object.assign(this, { viewEquipList: slots, btnFunc: new Button(), ...parts, ...texts });
  }
  protected drawPiece(): void {}
  protected loadRows = async (_pos: number, level: number): Promise<number> => level + 1;
  protected drawRows = (): NextStep => ({ costs: [], roleLevel: 0, limit: '', label: '', repeats: true });
  protected async improve(pos: number): Promise<boolean> {
    const answer = await claim(new pb.EquipRefineReq({ pos }), { repeats: true });
    // Counts only answered requests, so a refusal or a lost connection leaves the level alone.
    if (answer) levels.refine++;
    return answer !== null;
  }
  press(): void {
    void this.onBtnFuncClick();
  }
}

it('A held button pays one step at a time, stops at a refusal or a lost connection, and works again', async () => {
  Data.buildData({}, { asyncDataGetter: async () => [] });
  installUi({ getParentDialog: () => undefined, toast() {}, showLoading: () => () => {} } as never);
  const equips = { getEquiped: (pos: number) => (pos === 1 ? piece : undefined) };
  installManagers({
    player: { me: { level: 1, equips, getHammer: () => levels, updateData() {} } },
    equip: { getEquipByPos: equips.getEquiped },
  });
  // Refers to the latest request only, as each send overwrites it.
  let settle!: { resolve(answer: unknown): void; reject(reason: unknown): void };
  const send = vi
    .spyOn(netService, 'sendAndWait')
    .mockImplementation(() => new Promise((resolve, reject) => (settle = { resolve, reject })) as never);
  // Puts the page's model events on the same bus that the disconnection is sent through.
  View.modelEventsDispatcher = eventBus;
  const page = new Smithy();
  await pass(40);
  page.awaken();
  await pass(40);
  // Spied on after the page has awakened, so that calls during its start are not counted.
  const holdEnds = vi.spyOn(page.btnFunc, 'closeHoldClick');

  // Both numbers are running totals. After the refusal the level is still 1 with one stop; the
  // lost connection adds a second stop, and the last success raises the level to 2 without
  // another.
  const ends: { end(): void; level: number; stops: number }[] = [
    { end: () => settle.resolve(new pb.EquipRefineAck()), level: 1, stops: 0 },
    { end: () => settle.reject({ code: 1 }), level: 1, stops: 1 },
    { end: () => void eventBus.event(GameEvent.NET_DISCONNECTED), level: 1, stops: 2 },
    { end: () => settle.resolve(new pb.EquipRefineAck()), level: 2, stops: 2 },
  ];
  for (const [index, { end, level, stops }] of ends.entries()) {
    // Three presses while a request is open must send just one, hence index + 1 calls so far.
    for (let times = 0; times < 3; times++) page.press();
    await pass(40);
    expect(send).toHaveBeenCalledTimes(index + 1);
    end();
    // Lets the page finish the step and reload, so that the next round finds the button ready.
    await pass(60);
    expect([levels.refine, holdEnds.mock.calls.length]).toEqual([level, stops]);
  }
});
