/*
 * Lays out the cities of each area on two rings round a capital and gives them a level, a kind and
 * a name by their place. Ids run on through the areas, eighteen to each, so area and place are
 * both worked out from the id. The level of a city matches an id in the earnings table, and score
 * prizes grow with the area's id.
 */
import { CityType } from '../../../../src/modes/cityWar/cityWarCodes';
import { needs } from '../../conditions';
import { item } from '../../itemIds';
import { byId, type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { copyScene } from './copies';

/** Cities that yield for whoever holds them. */
const areas = [{ name: '青岚十八城', map: 501, level: 65 }];
/**
 * Has to equal the number of city names, since the last place is taken as the capital and names
 * are looked up by place.
 */
const citiesOfArea = 18;
/**
 * In order of place: six inner cities, eleven outer ones, then the capital. The others get 城 added
 * to their name; the last already ends in it. A further area would repeat these names.
 */
const cityNames = [
  '望江',
  '落雁',
  '石门',
  '白沙',
  '云麓',
  '锁龙',
  '临渊',
  '飞狐',
  '铁岭',
  '青鸾',
  '鹿鸣',
  '沉星',
  '风陵',
  '古渡',
  '磐石',
  '镜湖',
  '烽台',
  '王城',
];
/** Cities that are held in a guild's name, by their places in an area; the last one is the castle. */
const guildPlaces = [2, 9, 13];
const innerCities = 6;

/** What a city brings in each period, besides its boxes. */
export const cityYield = (level: number): ItemStack[] => [
  [item.gold, 2000 * level],
  [item.dragonCoin, level],
];

const prize = (worth: number): ItemStack[] => [
  [item.dragonCoin, 10 * worth],
  [item.boundIngot, 20 * worth],
];
/**
 * Makes the fields rankReward1 to rankReward10, to be spread into a score row. With a factor of 2
 * the first rank is worth 22, or 220 dragon coins and 440 ingots, and the tenth is worth 4.
 */
const ranks = (factor: number) =>
  Object.fromEntries(Array.from({ length: 10 }, (_, i) => [`rankReward${i + 1}`, prize(factor * (11 - i))]));

export const cityWarTables: Tables = {
  mineRegions: rowsFrom(1, areas.length, (id) => ({
    id,
    name: areas[id - 1]!.name,
    condition: [needs('level', areas[id - 1]!.level)],
    rewardDisplay: prize(10),
    regionType: id,
    centralCity: [],
    map: areas[id - 1]!.map,
  })),
  mineMaps: rowsFrom(1, areas.length * citiesOfArea, (id) => {
    // Counts from 0 within the area: id 18 is place 17, the capital, and id 19 would open a second
    // area at place 0.
    const place = (id - 1) % citiesOfArea;
    const isCapital = place === citiesOfArea - 1;
    // Two rings of cities round the capital.
    const inner = place < innerCities;
    const outerCities = citiesOfArea - innerCities - 1;
    // Spreads each ring evenly over a full turn, six cities on the inner and eleven on the outer.
    // The capital gets an angle too, but its coordinate ignores it.
    const angle = 2 * Math.PI * (inner ? place / innerCities : (place - innerCities) / outerCities);
    // Outer cities are level 1 or 2, inner ones 3 or 4, the capital 5. These are the five ids of
    // mineEarnings, so a new level needs a row there.
    const level = isCapital ? 5 : (inner ? 3 : 1) + (place % 2);
    // Both rings are ellipses, wider than high, about the capital's point: place 0 lies at 2500,
    // 1580 and place 6 at 3150, 1580.
    return {
      id,
      areaId: Math.ceil(id / citiesOfArea),
      mineName: `${cityNames[place]}${isCapital ? '' : '城'}`,
      mineID: level,
      coordinate: isCapital
        ? [1800, 1580]
        : [
            Math.round(1800 + (inner ? 700 : 1350) * Math.cos(angle)),
            Math.round(1580 + (inner ? 560 : 1160) * Math.sin(angle)),
          ],
      type: isCapital ? CityType.castle : guildPlaces.includes(place) ? CityType.guild : CityType.ordinary,
    };
  }),
  mineEarnings: rowsFrom(1, 5, (id) => ({
    id,
    mineLevel: id,
    mineFacade: id,
    perGainTimeBasics: 600,
    earningsSpecial: [
      [item.dragonCoin, 2 * id, 6000],
      [item.starStone, id, 4000],
    ],
    perGainTimeSpecial: 3600,
    perMineOccupyScore: 5 * id,
    mineOccupyScore: 50 * id,
    star: id,
  })),
  mineRandomEvents: byId(
    (
      [
        ['商队过境，献上%s', [[item.gold, 20_000]]],
        ['修缮城墙时掘出%s', [[item.ancientShard, 2]]],
        ['百姓感念庇护，送来%s', [[item.petFood, 5]]],
        ['巡夜兵卒捡到%s', [[item.starStone, 1]]],
      ] as [string, ItemStack[]][]
    ).map(([details, contentEarnings], i) => ({ id: i + 1, details, contentEarnings })),
  ),
  mineRecovers: byId(
    [copyScene.cityRaid, copyScene.citySiege].map(
      (id): Row<'mineRecovers'> => ({
        id,
        recoverTime: 10,
        cdSeconds: 60,
        durationTime: 5,
        waitAfterChange: 3600,
        waitAfterTimeOut: 1800,
      }),
    ),
  ),
  mineScoreAwards: rowsFrom(1, areas.length, (id) => ({
    id,
    targetParam: [100 * id, 500 * id, 1500 * id],
    targetReward1: prize(2 * id),
    targetReward2: prize(5 * id),
    targetReward3: prize(12 * id),
    ...ranks(2 * id),
  })),
};
