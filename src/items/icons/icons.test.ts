import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { SkinPath } from '../../base/SkinPath';
import { pass } from '../../base/testing';
import { View } from '../../base/View';
import { BagItem } from '../../core/player/collections/BagItem';
import { EquipItem } from '../../core/player/collections/EquipItem';
import { GemItem } from '../../core/player/collections/GemItem';
import { installManagers } from '../../core/testing';
import { ItemIcon } from './ItemIcon';
import layouts from './icons.layout';
import { chooseTips, type IconData } from './itemTips';

/**
 * A row is a bare array, so the place of each value counts: the colour is sixth, the type seventh
 * and the bag tag eighth.
 */
const row = (idx: number, name: string, type: number, bagTag: number, color = 1) =>
  [idx, name, '', '', 1, color, type, bagTag, 1] as unknown[];
/**
 * Item 900 and 901 are left out on purpose of the last test, which needs ids without a row.
 */
const items = {
  1: row(1, '长风剑', 1, 1),
  2: row(2, '还丹', 4, 2, 2),
  3: row(3, '九转金丹丸', 3, 2, 5),
  11: row(11, '晶石', 11, 0),
  121: row(121, '子鼠', 121, 9),
  122: row(122, '传世剑', 122, 10),
  221: row(221, '红包', 221, 2),
};

beforeAll(() => {
  registerLoginComponents();
  registerViewClass(ItemIcon, 'ItemIcon');
  View.setSkinMap(layouts);
});
beforeEach(() => {
  // The paths aren't looked at here, so an empty one will do for each.
  for (const path of ['getItemSkin', 'getItemColorSkin', 'getItemEffectSkin'] as const)
    vi.spyOn(SkinPath, path).mockReturnValue('');
  Data.buildData({ items }, { asyncDataGetter: async () => [] });
  installManagers({ growEquip: { maxLvlDict: {} } });
});

/**
 * Gives a function, not a piece: the table of cases is built before `beforeEach` has filled
 * `Data`, so the items may only be made inside the test.
 */
const worn = (owner: number) => () => EquipItem.create(new pb.Equip({ id: 7, index: 1, owner }));
it.each<{ what: string; data: () => IconData | null; tips: unknown[] }>([
  { what: 'a worn piece is only looked at', data: worn(1), tips: ['EquipCompareTipsDlg', { mode: 3 }] },
  { what: 'a piece of the bag can be worn', data: worn(0), tips: ['EquipCompareTipsDlg', { mode: 1 }] },
  { what: 'equipment as such', data: () => Data.getItem(1), tips: ['EquipCompareTipsDlg', { mode: 4 }] },
  {
    what: 'a gem',
    data: () => GemItem.create(new pb.Gem({ id: 9, itemIdx: 11 })),
    tips: ['EquipGemTipsDlg', 1],
  },
  { what: 'a gem as such', data: () => Data.getItem(11), tips: ['EquipGemTipsDlg', 0] },
  { what: 'a rune', data: () => Data.getItem(121), tips: ['ZodiacsEquipTipsDlg'] },
  {
    what: 'a rune that is proposed',
    data: () => BagItem.create({ index: 121, count: 1 }),
    tips: ['ZodiacsEquipTipsDlg', { idx: 121 }],
  },
  {
    what: 'an inherited piece as such',
    data: () => Data.getItem(122),
    tips: ['InheritTipsDlg', [{ index: 122 }], true],
  },
  {
    what: 'a red packet of the bag',
    data: () => BagItem.create({ index: 221, count: 1 }),
    tips: ['RedPacketDlg'],
  },
  { what: 'a red packet as such', data: () => Data.getItem(221), tips: ['ItemTipsDlg', { showCount: true }] },
  { what: 'other goods', data: () => Data.getItem(2), tips: ['ItemTipsDlg', { showCount: true }] },
])('$what opens its tips', ({ data, tips }) => {
  // Only as many arguments are compared as the case names, and of an object only the fields it
  // names. `['EquipGemTipsDlg', 1]` thus says nothing of what follows the 1.
  expect(chooseTips(data()!, true).slice(0, tips.length)).toMatchObject(tips);
});

it('shortens long names and tells how many there are, but never "1"', async () => {
  const icon = new ItemIcon();
  const shown = async (id: number, count: number) => {
    Object.assign(icon, { data: Data.getItem(id), count });
    await pass();
    return [icon.lblNickName.text, icon.lblCount.text];
  };
  // The name has five characters and is cut after four; 123456 is 12.3456万 and is rounded to two
  // decimals.
  expect(await shown(3, 123_456)).toEqual(['九转金丹...', '12.35万']);
  // A number of 1 isn't written, and this item is no equipment whose level could stand there
  // instead.
  expect(await shown(2, 1)).toEqual(['还丹', '']);
});

it('fetches the row of an unknown item, unless it shows another by then', async () => {
  const answers: (() => void)[] = [];
  // Keeps the `resolve` of each request, so that the test decides which answer comes first.
  const reqItemGiftData = () => new Promise<void>((resolve) => answers.push(resolve));
  installManagers({ bag: { reqItemGiftData } });
  const icon = new ItemIcon();
  icon.showItem(900);
  icon.showItem(901);
  // The rows arrive only after both calls, so each `showItem` finds nothing and has to ask.
  Object.assign(Data.items, { 900: row(900, '旧', 3, 2), 901: row(901, '新', 3, 2) });
  // The answer for 901 comes first and is shown, which sets `awaitedId` back to 0. The late one
  // for 900 then finds 0 instead of its own id and changes nothing.
  answers[1]!();
  await pass();
  answers[0]!();
  await pass();
  expect(icon.itemId).toBe(901);
});
