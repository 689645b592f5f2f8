/*
 * Drives the trigrams page by taps and compares the levels and sets the client holds with those in
 * the server's role. The first test disturbs one request on the server through `control` while the
 * button is tapped three times. The second goes on from the open page, so each case must leave
 * that page open and no disturbance set.
 */
import { expect, it } from 'vitest';
import type { Control } from '../server/control';
import { trigramsOf } from '../server/growth/trigrams';
import { trigramId } from '../tables/content/growth/trigrams';
import { control, player, preparePlayer, role } from './journey';

interface Tabs {
  data: { type?: number; label?: string; index?: number }[];
}

const page = 'MainRoleTwoDlg.viewStack.selection.instance';
/**
 * Compared with an entry's `type`; it is not a position in the list.
 */
const inheritTab = 4;

preparePlayer({ preset: 'master', goOn: openTrigrams });

/**
 * Finds the entry by its data inside the game, then taps the item at the same index. The first
 * item must exist before the data is read.
 */
async function tapWhere(list: string, field: 'type' | 'label' | 'index', value: unknown): Promise<void> {
  await player.waitFor(`${list}.[0]`);
  const index = await player.inGame(
    ({ findComponent }, [path, name, wanted]) =>
      findComponent<Tabs>(path)!.data.findIndex((each) => each[name] === wanted),
    [list, field, value] as const,
  );
  await player.tap(`${list}.[${index}]`);
}

async function openTrigrams(): Promise<void> {
  await player.tap('HomeDlg.btnEquip');
  await tapWhere('MainRoleTwoDlg.tbrMain.lstTab', 'type', inheritTab);
  await tapWhere('MainRoleTwoDlg.tbrSub.lstTab', 'label', '八卦');
  await player.waitFor(`${page}.viewDiagram1`);
}

const sum = (levels: Record<number, number>): number =>
  Object.values(levels).reduce((total, level) => total + level, 0);
const steps = (): number => sum(role.part(trigramsOf).levels);
const shown = () =>
  player.inGame(({ gameGlobal }) => {
    const { slots, activeSets } = gameGlobal.manager.diagram;
    return { slots, grades: activeSets.map(({ grade }) => grade) };
  });

it.each<{ over: string; disturb(control: Control): void; taken: number; isHeld?: boolean; isCut?: boolean }>([
  { over: 'a slow line', disturb: (control) => control.hold('GossipStrengthenReq'), taken: 1, isHeld: true },
  { over: 'a refusal', disturb: (control) => control.refuse('GossipStrengthenReq'), taken: 0 },
  {
    over: 'a connection that takes the answer along',
    // The step is carried out before the connection closes, so it counts although its answer is
    // lost.
    disturb: (control) => control.closeAfter('GossipStrengthenReq'),
    taken: 1,
    isCut: true,
  },
])(
  'Trigrams, strengthened by three quick taps over $over, pay each step once',
  async ({ disturb, taken, isHeld, isCut }) => {
    // Counting from here keeps a case free of steps paid earlier: from 10 levels, `taken: 1`
    // expects 11 and a refusal 10.
    const before = steps();
    disturb(control);
    const button = await player.waitFor(`${page}.btnFunc`);
    await player.tapAt(button, 3, 250);
    // A held request is carried out only once `clear` releases it, so the count could not rise
    // before this.
    if (isHeld) control.clear();
    await expect.poll(steps).toBe(before + taken);
    await expect.poll(async () => sum((await shown()).slots)).toBe(before + taken);
    // A refusal or `closeAfter` stays in force until cleared and would hit later strengthening
    // too.
    control.clear();
    if (!isCut) return;
    // Who comes back stands at the home screen.
    await player.waitUntilClosed('MainRoleTwoDlg');
    // The next test taps on this page without opening it.
    await openTrigrams();
  },
);

it('The last piece of a set is worn from the bag, and the set is activated', async () => {
  for (let tap = 0; tap < 2; tap++) await player.tap(`${page}.viewDiagram4`);
  await player.tap('DiagramTipsDlg.viewTips.btnFunc');
  // The piece is found by its id, so its place in the bag doesn't matter.
  await tapWhere('DiagramBagDlg.lstPieces', 'index', trigramId(4, 2));
  await player.tap('DiagramTipsDlg.viewTips.btnFunc');
  await player.waitUntilClosed('DiagramTipsDlg');
  await player.tap('DiagramBagDlg.btnClose');
  await player.tap(`${page}.btnFunc`);
  await player.tap('DiagramActivePropDlg.boxTap');
  // Client first, then server: both must hold the new set.
  expect([(await shown()).grades, role.part(trigramsOf).sets]).toEqual([
    [1, 2],
    [1, 2],
  ]);
  expect(player.errors).toEqual([]);
});
