import { byId, type Row, type Tables } from '../rows';

/** How `formatPropValue` writes an amount: plain, parts of 10,000 as a percentage, or a multiple. */
const kind = { percent: 1, plain: 2, multiple: 3 };
/** Panels of the attribute view. */
const basic = 1;
const special = 2;

const property = (
  idx: number,
  type: number,
  displayType: number,
  group: number,
  order: number,
): Row<'property'> => ({
  idx,
  type,
  displayType,
  group,
  order,
});

const basicIds = [100010, 100020, 100040, 100050, 100060, 100070, 100080, 100090, 100100, 100110, 100120];
const plainSpecialIds = [
  100130, 100140, 100150, 100160, 100170, 100430, 100440, 100470, 100480, 100490, 100510,
];
const percentIds = [
  100180, 100190, 100200, 100210, 100220, 100230, 100240, 100250, 100260, 100270, 100280, 100290, 100300,
  100310, 100320, 100330, 100340, 100350, 100360, 100370, 100380, 100390, 100400, 100410, 100420, 100450,
  100460, 100500, 100520, 100530,
];

const rows = [
  ...basicIds.map((id, i) => property(id, kind.plain, basic, 1, i)),
  ...plainSpecialIds.map((id, i) => property(id, kind.plain, special, 1, i)),
  ...percentIds.map((id, i) => property(id, kind.percent, special, 2, i)),
];

export const propertyTables: Tables = { property: byId(rows) };
