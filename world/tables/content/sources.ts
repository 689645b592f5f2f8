/*
 * Works out where each item can be had and writes the answer into the item rows. Every entry of
 * `places` carries a function that collects the ids it gives, mostly from the rows of other
 * tables. `nameSources` runs them all, opens the boxes among the goods and stores up to six place
 * numbers per item. `sourceTables` lists the same places under the same numbers, which come from
 * their order in `places`. The other tables have to be filled before `nameSources` is called, as
 * it reads them and changes their rows in place.
 */
import { StoreType } from '../../../src/shell/constants/offers';
import { item } from '../itemIds';
import { links } from '../links';
import { moduleId } from '../moduleIds';
import type { ItemStack, Row, TableKey, Tables } from '../rows';
import { npc } from './city';
import { chestRewards } from './events/daily';
import { chainMaterial } from './events/opening';
import { blindBox } from './growth/curiosities';
import { wheelPrizes } from './growth/wheel';
import { arenaPrize, minedIn, topBand, travelPrizes } from './modes/contests';
import { floorRewards, ladderFloors, ladderPhases, phaseRewards } from './modes/towers';
import { leader, lord } from './monsters';
import { lootOf, monsterOf, regions } from './regions';
import { firstRechargeGift } from './shop/recharges';

/**
 * Where goods come from. What a place gives is read from the rows that pay it, so that no item names a place that
 * hasn't got it.
 */

type RowsOf = <Key extends TableKey>(key: Key) => ReadonlyMap<number, Row<Key>>;

/** The client's number of the link to an NPC. */
const walkTo = [9999];

/**
 * `gives` is a function so that rows are read when sources are named and not while the module
 * loads. It may return an id more than once. Places without `module` get no `moduleOpenId`.
 */
interface Place {
  name: string;
  linkTo: number[];
  module?: number;
  gives: (rowsOf: RowsOf) => Iterable<number>;
}

/**
 * Keeps the first number of each stack, which must be the item id, and drops the amounts: [[5,
 * 10], [7, 1]] becomes [5, 7].
 */
const idsOf = (stacks: Iterable<readonly number[]>): number[] => [...stacks].map(([id]) => id!);
/** What stands in a column of all rows, or of those that are meant. */
const column =
  <Key extends TableKey>(
    key: Key,
    read: (row: Row<Key>) => readonly (readonly number[])[] | undefined,
  ): Place['gives'] =>
  (rowsOf) =>
    [...rowsOf(key).values()].flatMap((row) => idsOf(read(row) ?? []));

/** What monsters of these ranks carry, everywhere. */
const spoils =
  (ranks: readonly number[]): Place['gives'] =>
  (rowsOf) => {
    // Every region paired with every rank asked for: two ranks in ten regions make twenty kinds.
    const kinds = regions.flatMap((region) => ranks.map((rank) => [region, rank] as const));
    // A set, because the loot rows below are checked against it one by one.
    const lists = new Set(kinds.map(([region, rank]) => lootOf(region, rank)));
    // Monsters give in two ways: by the fixed awards in their own row and by the loot lists of
    // their kind. Each kind needs a monster row with `awardItems`, or this throws. Loot fields are
    // turned into numbers before they are compared or returned, since the set would not find a
    // number written as text.
    return [
      ...kinds.flatMap(([region, rank]) =>
        idsOf(rowsOf('monsters').get(monsterOf(region, rank))!.awardItems!),
      ),
      ...[...rowsOf('loots').values()].flatMap(({ lootId, dropIndex }) =>
        lists.has(Number(lootId)) ? Number(dropIndex) : [],
      ),
    ];
  };
/**
 * `itemId` already holds plain ids here, so `idsOf` is not needed.
 */
const shelves =
  (type: number): Place['gives'] =>
  (rowsOf) =>
    [...rowsOf('stores').values()].flatMap((row) => (row.type === type ? row.itemId! : []));

/** The resource dialog lists them in this order. */
const places = {
  wild: { name: '野外历练', linkTo: links.field, gives: spoils([1, 2, 3, leader]) },
  boss: {
    name: '挑战个人首领',
    linkTo: links.personalBoss,
    module: moduleId.personalBoss,
    gives: spoils([lord]),
  },
  experienceCopy: {
    name: '经验副本',
    linkTo: links.jingyanfuben,
    module: moduleId.jingyanfuben,
    // Named directly and not read from rows, so a change of what this copy pays has to be repeated
    // here.
    gives: () => [item.experience],
  },
  goldCopy: {
    name: '金币副本',
    linkTo: links.jinbifuben,
    module: moduleId.jinbifuben,
    // Also named by hand, as for the experience copy.
    gives: () => [item.gold],
  },
  materialCopy: {
    name: '资源副本',
    linkTo: links.daojufuben,
    module: moduleId.daojufuben,
    // Asks for the top band only; amounts fall away in `idsOf`.
    gives: () => idsOf(minedIn(topBand, 1)),
  },
  tower: {
    name: '百炼塔',
    linkTo: links.bailianta,
    module: moduleId.bailianta,
    // The fragment is added by hand to what the floors and phases pay.
    gives: () => [
      item.soulFragment,
      ...idsOf([...floorRewards(ladderFloors), ...phaseRewards(ladderPhases.length)]),
    ],
  },
  task: {
    name: '每日任务',
    linkTo: links.meirirenwu,
    module: moduleId.meirirenwu,
    // The box rows supply only their ids; what is inside comes from `chestRewards`.
    gives: (rowsOf) => [
      ...column('dailyTasks', ({ reward }) => reward)(rowsOf),
      ...column('dailyTaskBoxes', ({ id }) => chestRewards(id!))(rowsOf),
    ],
  },
  bounty: {
    name: '怪物悬赏',
    linkTo: links.monsterOfferReward,
    module: moduleId.monsterOfferReward,
    gives: column('monsterOfferRewards', ({ reward, otherReward }) => [...reward!, ...otherReward!]),
  },
  smelt: {
    name: '熔炼装备',
    linkTo: links.recycleDes,
    module: moduleId.recycleDes,
    gives: column('equipSmelts', ({ awards }) => awards),
  },
  gems: {
    name: '提炼晶石',
    linkTo: links.gemstone,
    module: moduleId.gemstone,
    gives: column('GemStones', ({ reward }) => reward),
  },
  arena: {
    name: '竞技场',
    linkTo: links.jjc,
    module: moduleId.jjc,
    // The arena pays from two sides: a prize held in code and the items of the reward table.
    gives: (rowsOf) => [...idsOf(arenaPrize), ...column('jjcReward', (row) => row.item)(rowsOf)],
  },
  travel: {
    name: '八卦游历',
    linkTo: links.experience,
    module: moduleId.experience,
    // Taken from the list in code, so no rows are needed.
    gives: () => idsOf(travelPrizes),
  },
  treasureMap: {
    name: '藏宝图',
    linkTo: [...walkTo, npc.treasureSeeker],
    gives: column('treasureBossMaps', ({ showRewards }) => showRewards!.map((id) => [Number(id)])),
  },
  road: {
    name: '成长之路',
    linkTo: links.chengzhangzhilujntb,
    module: moduleId.chengzhangzhilu,
    // Both single steps and whole chapters pay.
    gives: (rowsOf) => [
      ...column('growingRoads', ({ reward }) => reward)(rowsOf),
      ...column('growingRoadChapters', ({ chapterReward }) => chapterReward)(rowsOf),
    ],
  },
  forecast: {
    name: '功能预告',
    linkTo: links.gongnengyugao,
    module: moduleId.gongnengyugao,
    gives: column('OpenModuleCfgs', ({ rewards }) => rewards),
  },
  heirlooms: {
    name: '传世装备',
    linkTo: links.spreadEquip,
    module: moduleId.spreadEquip,
    // The row numbers of this table serve as item ids themselves.
    gives: (rowsOf) => rowsOf('spreadEquips').keys(),
  },
  stone: {
    name: '上古结阵',
    linkTo: links.shanggujiezhen,
    module: moduleId.shanggujiezhen,
    gives: column('ancientStone', ({ showItems }) => showItems!.map((id) => [Number(id)])),
  },
  guild: {
    name: '行会捐献与首领',
    linkTo: links.hanghui,
    module: moduleId.hanghui,
    gives: column('guildBossCfg', ({ showAward }) => showAward),
  },
  guildShop: {
    name: '行会商店',
    linkTo: links.guildBox,
    module: moduleId.hanghui,
    gives: shelves(StoreType.GUILD),
  },
  cities: {
    name: '攻城略地',
    linkTo: links.mineoccupy,
    module: moduleId.mineoccupy,
    gives: column('mineEarnings', ({ earningsSpecial }) => earningsSpecial),
  },
  wheel: {
    name: '神兵宝库',
    linkTo: links.shenbingbaoku,
    module: moduleId.shenbingbaoku,
    // Each prize is the second part of its pair; the first part is skipped.
    gives: () => [item.curiosityScore, ...idsOf(wheelPrizes.map(([, prize]) => prize))],
  },
  summon: {
    name: '奇珍降临',
    linkTo: links.fabaojianglin,
    module: moduleId.fabaojianglin,
    // Previews of other types share the table and add nothing here.
    gives: (rowsOf) => [
      item.summonPoint,
      ...column('RewardPreviews', ({ previewType, rewards }) =>
        previewType === blindBox.summon ? rewards : [],
      )(rowsOf),
    ],
  },
  pointShop: {
    name: '积分商城',
    linkTo: links.jifenshangcheng,
    module: moduleId.jifenshangcheng,
    gives: column('TurnTableExchanges', (row) => row.item),
  },
  shop: {
    name: '商城购买',
    linkTo: links.chongzhi,
    module: moduleId.chongzhi,
    gives: shelves(StoreType.MAIN),
  },
  pass: {
    name: '战令',
    linkTo: links.zhanling,
    module: moduleId.zhanling,
    // Both reward columns of the pass count, whichever of them a player can claim.
    gives: (rowsOf) => [
      ...column('ActivityTokens', ({ reward, rewardMax }) => [...reward!, ...rewardMax!])(rowsOf),
      ...column('ActivityPlusRewards', ({ reward }) => reward)(rowsOf),
    ],
  },
  firstRecharge: {
    name: '首充豪礼',
    linkTo: links.firstRechargeGift,
    module: moduleId.firstRechargeGift,
    // The same constant that the shop module exports, reduced to ids.
    gives: () => idsOf(firstRechargeGift),
  },
  vip: {
    name: '会员礼包',
    linkTo: links.vip,
    module: moduleId.vip,
    gives: column('vips', ({ lvlAwardItem, dailyFreeItem }) => [...lvlAwardItem!, ...dailyFreeItem!]),
  },
  rareShop: {
    name: '珍宝阁',
    linkTo: links.mysteryShop,
    module: moduleId.mysteryShop,
    // `reward` is a single stack in the first table, so it is wrapped in a list, and a list that
    // may be absent in the second.
    gives: (rowsOf) => [
      ...column('MysteryShops', ({ reward }) => [reward!])(rowsOf),
      ...column('infrequentShops', ({ changelessReward, reward = [] }) => [...changelessReward!, ...reward])(
        rowsOf,
      ),
    ],
  },
} as const satisfies Record<string, Place>;

/**
 * Taken from the keys, so a misspelt place fails to compile.
 */
type PlaceName = keyof typeof places;
/**
 * Keeps the order in which `places` is written. Moving or inserting an entry renumbers those after
 * it.
 */
const names = Object.keys(places) as PlaceName[];
/**
 * Counts from 1: `wild` is 1 and `boss` is 2.
 */
export const sourceId = (name: PlaceName): number => names.indexOf(name) + 1;

/** Nobody reads more of them. */
const mostPlaces = 6;

/** Names the sources of everything that can be asked for, by what the places give, also in boxes. */
export function nameSources(rowsOf: RowsOf): void {
  // Stands in the same order as `names`, so that the index leads back to the place number.
  const goods = names.map((name): ReadonlySet<number> => {
    const given = [...places[name].gives(rowsOf)];
    // Opens one level only: a box inside a box is counted as an item, but its contents are not.
    // Goods that are no boxes have no row in `gifts` and add nothing.
    const inBoxes = given.flatMap((id) => idsOf((rowsOf('gifts').get(id)?.basicAwards ?? []) as ItemStack[]));
    return new Set([...given, ...inBoxes]);
  });
  // An item given by the first and third place yields [1, 3]. Where more than six give it, the
  // earliest in `places` win; where none does, the list is empty.
  const sourcesOf = (itemId: number): number[] =>
    goods.flatMap((ids, i) => (ids.has(itemId) ? i + 1 : [])).slice(0, mostPlaces);
  // Replaces whatever `getSource` held before, even with an empty list.
  for (const [id, row] of rowsOf('items')) row.getSource = sourcesOf(id);
  // These rows are no items, so the sources are those of the material that `chainMaterial` names
  // for the row.
  for (const [id, row] of rowsOf('SevenTargets')) row.getSource = sourcesOf(chainMaterial(id));
}

/**
 * Needs no rows of other tables, so it can be built at once.
 */
export const sourceTables: Tables = {
  itemGetPaths: Object.fromEntries(
    names.map((key): [number, Row<'itemGetPaths'>] => {
      // Typed as `Place` because the exact type of `places` has entries without `module`, which
      // could not be read from them.
      const { name, linkTo, module }: Place = places[key];
      const id = sourceId(key);
      return [id, { id, name, linkTo, moduleOpenId: module }];
    }),
  ),
};
