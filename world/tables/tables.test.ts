/*
 * Checks the built tables as a whole, across the borders of single tables. The first group looks
 * at the file's form and at references between rows, and the next test at positions on the maps.
 * The goods are sorted once into what is given and what is taken, and both tests there read these
 * two sets. The promises pair what a screen shows with what its source really pays, and one shared
 * check compares them. Most tests collect offenders and expect an empty list, so a failure names
 * the culprits.
 */
import { describe, expect, it } from 'vitest';
import { TaskType } from '../../src/core/task/TaskType';
import { ItemType } from '../../src/shell/constants/itemKinds';
import { propDefs } from '../../src/shell/constants/propDefs';
import { propId } from '../../src/shell/constants/propId';
import { isWalkable, mapPlan } from '../maps/plan';
import { stacksIn } from '../server/stacks';
import { buildTables, findBrokenReferences, idsOf, rowsOf } from './build';
import { passCostumes } from './content/growth/fashions';
import { gameConf } from './content/settings/gameConf';
import { firstRecharges } from './content/shop/prices';
import { mainTasks } from './content/tasks';
import { item } from './itemIds';
import { schemaOf, type TableKey, tableKeys } from './rows';

describe('the configuration file', () => {
  // Built once while the tests are being collected; the tests of this group that need the file
  // share it.
  const file = buildTables();

  it('has every table, with rows as the texts of arrays, and the tables that the server serves empty', () => {
    expect(tableKeys.filter((key) => typeof file[key] !== 'object')).toEqual([]);
    expect(tableKeys.length).toBeGreaterThanOrEqual(408); // none that the client reads is lost
    expect(file.monsters).toEqual({});
    // A row is stored as JSON text and has to be parsed before its columns can be compared.
    const row = JSON.parse((file.items as Record<number, string>)[16]!);
    expect(row.slice(0, 2)).toEqual([16, '金币']);
  });

  it('points to rows that exist', () => {
    expect(findBrokenReferences()).toEqual([]);
  });

  it('sends the main line only to monsters that live where it says', () => {
    // Scene and monster are joined into one text because a Set compares arrays by identity, not by
    // content.
    const homes = new Set(
      [...rowsOf('monsterRefreshes').values()].map((row) => `${row.sceneId} ${row.monsterId}`),
    );
    const hunts = mainTasks.filter(({ type }) => type === TaskType.MONSTER);
    expect(hunts.filter(({ target: [scene, , monster] }) => !homes.has(`${scene} ${monster}`))).toEqual([]);
  });

  it('names the table, row and column of what points nowhere', () => {
    // Mixes good and bad references: 16 and 2 exist in their tables, while 987 and 9999 do not.
    const gift = {
      lootId: [1],
      basicAwards: [
        [16, 1],
        [987, 1],
      ],
      useConditions: [
        [2, 5, {}],
        [9999, 1, {}],
      ],
    };
    // Replaces the gifts alone, so that the other tables resolve as usual and add no messages of
    // their own.
    const tableOf = (key: TableKey) => (key === 'gifts' ? new Map([[7, gift]]) : rowsOf(key));
    // The comparison is strict about order, and the messages do not follow the order of fields in
    // the gift above.
    expect(findBrokenReferences(tableOf)).toEqual([
      'gifts 7 lootId: 1 is missing in loots',
      'gifts 7 useConditions: 9999 is missing in conditionDescs',
      'gifts 7 basicAwards: 987 is missing in items',
    ]);
  });

  it('gives only properties that have a name and a row: no screen shows others', () => {
    // Properties come as lists of pairs or as records. [[3, 50]] and { 3: 50 } both yield the id
    // 3, and an empty column yields none.
    const idsIn = (value: unknown): unknown[] =>
      Array.isArray(value) ? value.filter(Array.isArray).map(([id]) => id) : Object.keys(Object(value));
    const given = tableKeys.flatMap((key) =>
      [...rowsOf(key).values()].flatMap((row) =>
        Object.entries(row)
          .filter(([column]) => /propert/i.test(column))
          .flatMap(([column, value]) => idsIn(value).map((id) => `${key} ${column} ${id}`)),
      ),
    );
    // A row lists a property among the attributes of the role, where the partner's energy has no place.
    const isKnown = (id: number): boolean =>
      id in propDefs && (id === propId.energy || rowsOf('property').has(id));
    // The id is the third word of a place such as "rings property 5", so table and column names
    // must hold no spaces.
    const unknown = [...new Set(given)].filter((place) => !isKnown(Number(place.split(' ')[2])));
    expect(unknown).toEqual([]);
  });

  it('counts rows where the client needs a bound', () => {
    expect(file.maxVips).toBe(idsOf('vips').length);
  });
});

it('puts NPCs, monsters and arrivals where one can walk', () => {
  // All three kinds are brought to the same order of scene, x and y, which the check below
  // unpacks.
  const places = [
    ...[...rowsOf('npcs').values()].map((row) => [row.sceneId, row.positionX, row.positionY]),
    ...[...rowsOf('monsterRefreshes').values()].map((row) => [row.sceneId, row.positionX, row.positionY]),
    ...[...rowsOf('transfer').values()].map((row) => [row.targetSceneId, row.posX, row.posY]),
  ] as [number, number, number][];
  const blocked = places.filter(([scene, x, y]) => {
    // A scene whose map has no plan counts as blocked, so it cannot slip through.
    const plan = mapPlan(rowsOf('scenes').get(scene)!.mapId as number);
    return !plan || !isWalkable(plan, x, y);
  });
  expect(blocked).toEqual([]);
});

/**
 * The shapes in which tables name items: plain ids, ids as text, or stacks that begin with the id.
 */
type Ids = Iterable<number | string | readonly number[]>;
/**
 * Reduces them all to numbers: [[16, 5], [20, 1]] becomes 16 and 20, and '16' becomes 16. A
 * missing column counts as empty.
 */
const ids = (values: Ids = []): number[] =>
  [...values].map((value) => Number(typeof value === 'object' ? value[0] : value));
const all = <Key extends TableKey>(key: Key) => [...rowsOf(key).values()];
/** What lies in boxes counts, too. */
const withContents = (values: Ids): Set<number> => {
  // Boxes are opened one level deep, and the box itself stays in the set. A box within a box is
  // not opened.
  const given = ids(values);
  return new Set([...given, ...given.flatMap((id) => ids(rowsOf('gifts').get(id)?.basicAwards))]);
};
const nameOf = (id: number): string => rowsOf('items').get(id)?.name ?? String(id);

describe('goods', () => {
  /** Columns that take items; all others with items give them. */
  const price =
    /cost|consume|pay$|activation|(stage|star)Res$|(needI|generalI|levelUpI|heroUpI|strengthenI|mergeI|talkI)tem|skillLvNeed|^(ringLevels|ringStages|skillLvs|treasure|treasureWakens|GossipStrengthens|ArtifactExpressions) item$/i;
  // Previews and shows merely display items, so counting them as sources would hide an item that
  // nothing gives.
  const views = /^(CuriositiesShows|RewardPreviews|DailyTaskActivitys) /;
  // Filled while the tests are being collected, before either test below runs. An item may land in
  // both sets.
  const [given, taken] = [new Set<number>(), new Set<number>()];
  for (const key of tableKeys) {
    for (const [column, { wrap, isList }] of Object.entries(schemaOf(key).columns)) {
      const name = `${key} ${column}`;
      // Item columns are recognised by the name of the class that wraps their values, so renaming
      // such a class would silently drop its columns from the count.
      if (!/^(Item|ProbItem|ItemInfo)$/.test(wrap?.name ?? '') || views.test(name)) continue;
      for (const row of all(key) as Record<string, never>[]) {
        const value = row[column] as number[][] | number[] | undefined;
        // Makes a single stack look like a list of one: [16, 5] becomes [[16, 5]]. A missing value
        // becomes one empty stack, whose undefined id is skipped below.
        const stacks =
          isList && Array.isArray(value?.[0]) ? (value as number[][]) : [(value ?? []) as number[]];
        for (const [id] of stacks) if (id) (price.test(name) ? taken : given).add(id);
      }
    }
  }

  it('can all be got', () => {
    // Adds ways to get an item that the columns do not show: rewards of the main line with the
    // contents of their boxes, and what code hands out.
    const elsewhere = new Set([
      ...given,
      ...withContents(mainTasks.flatMap(({ rewards }) => rewards)),
      item.exchangePoint, // for what is paid in the first days
    ]);
    // Chests of the guild's treasury are opened where they stand.
    const chests = new Set([
      ...ids(all('GuildGameBoxs').map(({ icon }) => icon!)),
      ...ids(all('GuildDailyBoxes').map(({ icon }) => icon!)),
    ]);
    // An item passes if it names a source of its own, is given somewhere or is such a chest.
    const missing = all('items').filter(
      ({ idx, getSource }) => !getSource?.length && !elsewhere.has(idx!) && !chests.has(idx!),
    );
    expect(missing.map(({ name }) => name)).toEqual([]);
  });

  it('are all good for something', () => {
    // Columns that consume items but hold bare ids or conditions, so the sorting by wrapper and
    // name above does not see them as prices.
    const eaten = [
      ...all('stores').map(({ costitem }) => costitem!),
      ...all('ancientStoneItem').map(({ itemId }) => itemId!),
      ...all('SnowLotusItems').map(({ itemId }) => itemId!),
      ...all('hierarchy').flatMap(({ condition }) => ids(condition as unknown as Ids)),
    ];
    // Prices and powers that no table names.
    const used = [
      ...[item.balance, item.exchangePoint, item.travelToken, item.washStone, item.infusionStone],
      ...[item.bagExpansion, item.summonToken, item.jumpStone, item.returnStone, item.cloneScroll],
    ];
    const useful = new Set([...taken, ...eaten, ...used]);
    // Only items that are given somewhere are judged. Being usable, sellable or a gem is purpose
    // enough; anything else has to be taken by some price.
    const useless = all('items').filter(
      ({ idx, type, useType, sellGet }) =>
        given.has(idx!) && !useful.has(idx!) && !useType && !sellGet && type !== ItemType.gem,
    );
    expect(useless.map(({ name }) => name)).toEqual([]);
  });
});

describe('what screens promise', () => {
  // Drop lists by lootId, each with the items it can yield. A monster refers to one of them
  // through its dropId.
  const lists = new Map<number, Set<number>>();
  for (const { lootId, dropIndex } of all('loots'))
    lists.set(Number(lootId), (lists.get(Number(lootId)) ?? new Set()).add(Number(dropIndex)));
  // A dropId without a list carries nothing, whereas an unknown monster throws and stops the
  // collection.
  const carriedBy = (monster: unknown): number[] => [
    ...(lists.get(Number(rowsOf('monsters').get(Number(monster))!.dropId)) ?? []),
  ];
  // Joins the loot of every monster placed in the scene. Repeats do no harm, since the check below
  // puts them into a Set.
  const foundIn = (scene: unknown): number[] =>
    all('monsterRefreshes').flatMap(({ sceneId, monsterId }) =>
      sceneId === scene ? carriedBy(monsterId) : [],
    );
  const prizesOf = (preview: unknown): number[] =>
    all('RewardPreviews').flatMap(({ previewType, rewards }) =>
      previewType === preview ? ids(rewards) : [],
    );
  // Screens show a title, but what is handed over are the items that raise it, so titles are
  // translated before comparing.
  const certificates = (titles: Ids): number[] =>
    ids(titles).flatMap((title) => ids(rowsOf('medals').get(title)!.levelUpItems));
  // A costume is paid in parts, and every one of them has to be among the rewards.
  const wholeCostume = (fashion: unknown): Ids => rowsOf('fashions').get(Number(fashion))!.partIcon!;
  // The setting holds the costume first and the title second, separated by a semicolon.
  const [shownCostume, shownTitle] = gameConf.firstRechargeGift.split(';');

  const certain = 1; // in previews of chances

  // What is shown must be contained in what is given; the reverse is not asked, so a source may
  // pay more than its screen tells. A missing preview promises nothing and passes.
  type Promise = readonly [shown: Ids | undefined, given: Ids];
  // Each entry becomes one test, with its key as the title. Rewards of the races are found by a
  // composed id: race 3 and the first place, index 0, give 100 * 3 + 0 + 1 = 301.
  const promises: Record<string, Promise[]> = {
    'the lords on their screens': [...all('personalBoss'), ...all('guildPersonalBoss')].map((row) => [
      row.lootShow,
      carriedBy(row.monster),
    ]),
    'the monsters under their bars': all('monsters').map(({ idx, showLoot }) => [showLoot, carriedBy(idx)]),
    'the areas of the map': all('worldMap').map(({ awardView, bossMonId = [] }) => [
      awardView,
      bossMonId.flatMap(carriedBy),
    ]),
    'the house of bosses': all('BossHourses').map(({ rewardShow, sceneId }) => [
      rewardShow,
      foundIn(sceneId),
    ]),
    'the lairs': all('wildBossMysteryBosss').map(({ id, collectZodiacId }) => [collectZodiacId, foundIn(id)]),
    'the treasure maps': all('treasureBossMaps').map(({ showRewards, sceneId }) => [
      showRewards,
      foundIn(sceneId),
    ]),
    'the collector of souls': all('DemonAtlases').map(({ itemId, mapDrop }) => [[itemId!], foundIn(mapDrop)]),
    'the summons': all('CuriositiesShows').map(({ bigGift, orderGift = [], rewardShow }) => [
      [bigGift!, ...orderGift],
      prizesOf(rewardShow),
    ]),
    'what is certain': all('RewardPreviews')
      .filter(({ rewardsType }) => rewardsType === certain)
      .map(({ previewType, rewards }) => {
        // A preview belongs either to a shop box with a fixed reward or to a summons. The box goes
        // first; without one, the big gift of the last summons that uses this preview counts. If
        // neither exists, nothing matches and the shown rewards are reported.
        const box = all('infrequentShops').find((row) => row.rewardPreViewType === previewType);
        const greatest = all('CuriositiesShows')
          .filter(({ rewardShow }) => rewardShow === previewType)
          .at(-1);
        return [rewards, box?.changelessReward ?? [greatest?.bigGift ?? []]];
      }),
    'the rolled shop': [
      [stacksIn(gameConf.mysteryShopAutoRefreshShow), all('MysteryShops').map(({ reward }) => reward!)],
    ],
    'the first recharge': firstRecharges.map(({ id }) => [
      [...wholeCostume(shownCostume), ...certificates([shownTitle!])],
      withContents(rowsOf('rechargeCz').get(id)!.giftAwards!),
    ]),
    'the free costumes': all('FreeFashions').map(({ fashionId, rewards }) => [
      wholeCostume(fashionId),
      rewards!,
    ]),
    'the battle pass': all('ActivityPlusRewards').map(({ id, reward, resources }) => [
      [...wholeCostume(passCostumes[id! - 1]!.costumeId), ...certificates([resources!])],
      withContents([
        ...reward!,
        ...all('ActivityTokens').flatMap(({ round, rewardMax }) => (round === id ? rewardMax! : [])),
      ]),
    ]),
    'the races of the first days': all('SevenBattleCfgs').flatMap(({ id, battleReward = [] }) =>
      battleReward.map(
        (title, place): Promise => [
          certificates([title]),
          rowsOf('SevenBattleRewardCfgs').get(100 * id! + place + 1)!.rewards!,
        ],
      ),
    ),
  };
  it.each(Object.entries(promises))('%s', (_, cases) => {
    // Compares within each case, so an item paid by one boss cannot excuse its absence from
    // another.
    const broken = cases.flatMap(([shown, given]) => {
      const paid = new Set(ids(given));
      return ids(shown).filter((id) => !paid.has(id));
    });
    expect(broken.map(nameOf)).toEqual([]);
  });

  it('tells chances that add up', () => {
    // Sums the chances by preview, as the rows of one preview may be spread over the table.
    const totals = new Map<number, number>();
    for (const { previewType, probability } of all('RewardPreviews'))
      totals.set(previewType!, (totals.get(previewType!) ?? 0) + probability!);
    // Chances are in ten-thousandths: 7000 and 3000 add up to a full 10000. One deviating preview
    // adds a second total to the set and fails the comparison, and so does a table without
    // previews.
    expect([...new Set(totals.values())]).toEqual([10_000]);
  });
});

it('hides each thing that the ancient stone takes in somewhere', () => {
  // Any drop list will do here; whether a monster carries that list is not asked.
  const found = new Set(all('loots').map(({ dropIndex }) => dropIndex));
  const wanted = all('ancientStoneItem').map(({ itemId }) => itemId);
  expect(wanted.filter((id) => !found.has(id))).toEqual([]);
});
