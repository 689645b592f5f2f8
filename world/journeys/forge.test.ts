/*
 * Works the forge through the screen and checks that stones, steps and power agree on page and
 * server. The first table holds the refining button down under various disturbances: the stones
 * gone must equal the cost of the steps gained, and the button must work afterwards. The second
 * makes one improvement per row and compares a state before and after it. keepStones sets the
 * stock, stonesPaid works out costs from the tables, and the helpers whose names begin with shown
 * read the page.
 */
import { expect, it } from 'vitest';
import { pb } from '#pb';
import { propId } from '../../src/shell/constants/propId';
import type { Control } from '../server/control';
import { heroChange } from '../server/core/hero';
import { refinesOf, starsOf } from '../server/items/positions';
import { item } from '../tables/itemIds';
import { findRow } from '../tables/lookup';
import { control, player, preparePlayer, role } from './journey';

const page = 'EquipDlg.viewStack.selection.instance';
const mainTabs = 'EquipDlg.tbrMain.lstTab';
const forgeTabs = 'EquipDlg.tbrSub.lstTab';
const sword = 1;

preparePlayer({
  preset: 'master',
  equip: () => control.setChance(() => 0),
  goOn: () => player.tap('HomeDlg.btnJingLian'),
});

const refines = (): number[] => Object.values(role.part(refinesOf));
const sum = (numbers: readonly number[]): number => numbers.reduce((total, number) => total + number, 0);

/** Stones that all positions have cost up to where they are. */
const stonesPaid = (): number =>
  sum(
    Object.entries(role.part(refinesOf)).flatMap(([pos, top]) =>
      Array.from({ length: top }, (_, index) => {
        // Rows are keyed by position and step: step 3 of position 2 is 20,003. The index starts at
        // 0 and steps at 1, so a position at 3 sums up steps 1 to 3.
        const { needItems } = findRow('equipRefines', 10_000 * Number(pos) + index + 1)!;
        return (needItems as [id: number, count: number][]).find(([id]) => id === item.refineStone)![1];
      }),
    ),
  );

/** Leaves the player so many stones. */
function keepStones(count: number): void {
  // With 300 stones and 40 wanted the change is -260, so 260 are taken; otherwise the difference
  // is given. Either way the result is pushed, so that the page learns of the new stock.
  const change = count - role.owned(item.refineStone);
  const stones = [item.refineStone, Math.abs(change)] as const;
  role.push(new pb.BagForceNtf({ goods: change < 0 ? role.take(stones) : role.give(stones) }));
}

async function hold(path: string, ms: number): Promise<void> {
  const { x, y } = await player.waitFor(path);
  await player.page.mouse.move(x, y);
  await player.page.mouse.down();
  await player.page.waitForTimeout(ms);
  await player.page.mouse.up();
}

const shownRefines = () =>
  player.inGame(({ gameGlobal }) => {
    const { me } = gameGlobal.manager.player;
    // Positions in rising order, as Object.values lists number keys, so the result can be compared
    // with refines as it is.
    return [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((pos) => me.getHammer(1, pos)!.refine);
  });
const shownPower = () => player.inGame(({ gameGlobal }) => gameGlobal.manager.player.me.major.combat);
const power = (): number => Number(heroChange(role).heroes[0]!.props.get(propId.power));

it.each<{ over: string; disturb(control: Control): void; mostSteps: number; isCut?: boolean }>([
  { over: 'nothing in its way', disturb: () => {}, mostSteps: 20 },
  { over: 'a refusal', disturb: (control) => control.refuse('EquipRefineReq'), mostSteps: 0 },
  { over: 'the last stones', disturb: () => keepStones(40), mostSteps: 3 },
  {
    over: 'a connection that takes the answer along',
    disturb: (control) => control.closeAfter('EquipRefineReq'),
    mostSteps: 1,
    isCut: true,
  },
])(
  'The refining button, held over $over, pays each step once and goes on working',
  async ({ disturb, mostSteps, isCut }) => {
    keepStones(5000);
    disturb(control);
    // Measured after disturb, which may itself take stones away; counted earlier, those would look
    // like a price paid.
    const [stones, paid, steps] = [role.owned(item.refineStone), stonesPaid(), sum(refines())];
    await hold(`${page}.btnFunc`, 2500);
    // After a refusal no step is allowed, and waiting for one would fail the test.
    if (mostSteps > 0) await expect.poll(() => sum(refines())).toBeGreaterThan(steps);
    await expect.poll(shownRefines).toEqual(refines());
    expect(stones - role.owned(item.refineStone)).toBe(stonesPaid() - paid);
    expect(sum(refines()) - steps).toBeLessThanOrEqual(mostSteps);

    control.clear();
    if (isCut) {
      // Who comes back stands at the home screen.
      await player.waitUntilClosed('EquipDlg');
      await player.tap('HomeDlg.btnJingLian');
    }
    keepStones(5000);
    const before = sum(refines());
    await expect
      .poll(async () => {
        // Each round of the poll taps again, so a tap that comes too early costs nothing but time.
        await player.tap(`${page}.btnFunc`);
        return sum(refines());
      })
      .toBeGreaterThan(before);
    await expect.poll(shownRefines).toEqual(refines());
  },
);

const wornSword = () =>
  [...role.pieces.equips.values()].find(({ owner, pos }) => owner === 1 && pos === sword)!;
/**
 * The position sits above the lower 16 bits and the slot within them: position 1 and slot 4 give
 * 65,536 + 4 = 65,540.
 */
const gemIn = (slot: number) =>
  [...role.pieces.gems.values()].find(({ pos }) => pos === (sword << 16) + slot)?.itemIdx;

it.each<{ what: string; taps: string[]; state(): unknown }>([
  {
    what: 'a star',
    taps: [`${forgeTabs}.[1]`, `${page}.btnFunc`],
    state: () => sum(Object.values(role.part(starsOf))),
  },
  {
    what: 'washed properties',
    taps: [`${forgeTabs}.[2]`, `${page}.btnWash`, `${page}.btnConfirm2`],
    // A copy, since properties changed in place would otherwise equal their former selves.
    state: () => [...wornSword().props],
  },
  {
    what: 'a gem in a free slot',
    taps: [
      `${mainTabs}.[1]`,
      `${page}.lstGems.[3]`,
      'SwitchGemDlg.lstItem.[0]',
      'EquipGemTipsDlg.viewTips.btnFunc',
    ],
    // Slots count from 1 and the list from 0, so the tap on [3] fills slot 4.
    state: () => gemIn(4),
  },
  {
    what: 'a better gem in place of another',
    taps: [
      `${mainTabs}.[1]`,
      `${page}.lstGems.[0].btnSwitch`,
      'SwitchGemDlg.lstItem.[1]',
      'EquipGemTipsDlg.viewTips.btnFunc',
    ],
    state: () => gemIn(1),
  },
  { what: 'a higher slot', taps: [`${mainTabs}.[1]`, `${page}.btnLevelUp`], state: power },
  { what: 'a property that wakes up', taps: [`${mainTabs}.[2]`, '点击激活'], state: power },
  { what: 'its infusion', taps: [`${page}.btnFunc`], state: power },
])('A tap brings $what, and the power follows', async ({ taps, state }) => {
  const before = state();
  // A place with a dot is a path to a node; one without, like the label that wakes a property, is
  // looked up as text.
  for (const place of taps) await (place.includes('.') ? player.tap(place) : player.tapText(place));
  await expect.poll(state).not.toEqual(before);
  await expect.poll(shownPower).toBe(power());
  expect(player.errors).toEqual([]);
});
