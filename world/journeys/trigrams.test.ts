import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { openPlayground, type Player, type Playground, smallPageSize } from '../../tools/play';
import type { Control } from '../server/control';
import { trigramsOf } from '../server/growth/trigrams';
import type { Player as Role } from '../server/player';
import { trigramId } from '../tables/content/growth/trigrams';

interface PageGame {
  findComponent(path: string): { data: { type?: number; label?: string; index?: number }[] };
  isOpen(viewName: string): boolean;
  gameGlobal: { manager: { diagram: { slots: Record<number, number>; activeSets: { grade: number }[] } } };
}

const page = 'MainRoleTwoDlg.viewStack.selection.instance';
const patience = { timeout: 60_000, interval: 200 };
const inheritTab = 4;

let playground: Playground;
let player: Player;
let role: Role;
beforeAll(async () => {
  playground = await openPlayground();
  player = await playground.newPlayer(smallPageSize);
  role = await player.enterGame(playground.world, { preset: 'master' });
  await openTrigrams();
});
afterAll(() => playground?.close());
beforeEach(() => playground.world.control.clear());

async function tapWhere(list: string, field: 'type' | 'label' | 'index', value: unknown): Promise<void> {
  await player.waitFor(`${list}.[0]`);
  const index = await player.page.evaluate(
    ([path, name, wanted]) =>
      (globalThis as unknown as PageGame).findComponent(path).data.findIndex((each) => each[name] === wanted),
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
  player.page.evaluate(() => {
    const { slots, activeSets } = (globalThis as unknown as PageGame).gameGlobal.manager.diagram;
    return { slots, grades: activeSets.map(({ grade }) => grade) };
  });

it.each<{ over: string; disturb(control: Control): void; taken: number; isCut?: boolean }>([
  { over: 'a slow line', disturb: (control) => control.delay('GossipStrengthenReq', 4000), taken: 1 },
  { over: 'a refusal', disturb: (control) => control.refuse('GossipStrengthenReq'), taken: 0 },
  {
    over: 'a connection that takes the answer along',
    disturb: (control) => control.closeAfter('GossipStrengthenReq'),
    taken: 1,
    isCut: true,
  },
])(
  'Trigrams, strengthened by three quick taps over $over, pay each step once',
  async ({ disturb, taken, isCut }) => {
    const before = steps();
    disturb(playground.world.control);
    const { x, y } = await player.waitFor(`${page}.btnFunc`);
    for (let tap = 0; tap < 3; tap++) {
      await player.page.mouse.click(x, y);
      await player.page.waitForTimeout(250);
    }
    await expect.poll(steps, patience).toBe(before + taken);
    await expect.poll(async () => sum((await shown()).slots), patience).toBe(before + taken);
    playground.world.control.clear();
    if (!isCut) return;
    // Who comes back stands at the home screen.
    await player.page.waitForFunction(() => !(globalThis as unknown as PageGame).isOpen('MainRoleTwoDlg'));
    await openTrigrams();
  },
);

it('The last piece of a set is worn from the bag, and the set is activated', async () => {
  for (let tap = 0; tap < 2; tap++) await player.tap(`${page}.viewDiagram4`);
  await player.tap('DiagramTipsDlg.viewTips.btnFunc');
  await tapWhere('DiagramBagDlg.lstPieces', 'index', trigramId(4, 2));
  await player.tap('DiagramTipsDlg.viewTips.btnFunc');
  await player.page.waitForFunction(() => !(globalThis as unknown as PageGame).isOpen('DiagramTipsDlg'));
  await player.tap('DiagramBagDlg.btnClose');
  await player.tap(`${page}.btnFunc`);
  await player.tap('DiagramActivePropDlg.boxTap');
  expect([(await shown()).grades, role.part(trigramsOf).sets]).toEqual([
    [1, 2],
    [1, 2],
  ]);
  expect(player.errors).toEqual([]);
});
