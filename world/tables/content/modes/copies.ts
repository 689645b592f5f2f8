import { SceneType } from '../../../../src/battle/codes';
import { ReviveType } from '../../../../src/hud/revive/ReviveType';
import { isWalkable, mapPlan, type Point, spawnPoint } from '../../../maps/plan';
import type { Row, Tables } from '../../rows';
import { carts, lord, racers, special } from '../monsters';
import { mapOf, monsterOf, type Region, regions } from '../regions';
import { music } from '../sounds';

/** Places that modes enter, and who waits there. `gameConf` names most of them. */
export const copyScene = {
  ladderTower: 1,
  growingRoad: 4,
  lostTower: 5,
  arena: 10_101,
  trigrams: 10_103,
  /** Plunder and siege of a city. */
  cityRaid: 10_104,
  citySiege: 10_105,
  race: 10_106,
  guildBoss: 10_107,
  guildFight: 10_108,
  guildMerge: 10_109,
  /** By kind of ticket. */
  party: (kind: number): number => 10_109 + kind,
  escort: (cart: number): number => 10_120 + cart,
  personalBoss: (region: Region): number => 10_300 + region.id,
  multiBoss: (region: Region): number => 10_400 + region.id,
  guildTrial: (region: Region): number => 10_500 + region.id,
  lair: (region: Region): number => 10_600 + region.id,
  treasure: (region: Region): number => 10_700 + region.id,
  bossHouse: (region: Region): number => 10_800 + region.id,
  /** By kind (1 experience, 2 gold, 3 materials) and ten levels of the player. */
  resource: (kind: number, band: number): number => 11_000 + 100 * kind + band,
} as const;

const hall = 1201;
/** Places on the lanes, counted from the entry at the bottom. */
const near = 6;
const far = 11;
/** Functions that copies switch off: random jump, tasks, map, coming back here, goals. The stone is the way out of many. */
const offFunctions = [2, 3, 4, 7, 9];

type Spawn = [monsterId: number, place: number | Point, count?: number, respawnSeconds?: number];
const never = 1_000_000;

const scenes: Record<number, Row<'scenes'>> = {};
const monsterRefreshes: Record<number, Row<'monsterRefreshes'>> = {};

function copy(
  idx: number,
  mapId: number,
  mapName: string,
  type: number,
  spawns: readonly Spawn[] = [],
  more: Row<'scenes'> = {},
): void {
  scenes[idx] = {
    idx,
    mapId,
    mapName,
    type,
    isfight: 1,
    bgm: music.copy,
    // Most copies end with their player.
    reviveType: [],
    offFunctions,
    ...more,
  };
  spawns.forEach(([monsterId, place, monsterNum = 1, refreshCd = never], i) => {
    const { x, y } = typeof place === 'number' ? spawnPoint(mapId, place) : place;
    const id = idx * 100 + i + 1;
    monsterRefreshes[id] = {
      idx: id,
      sceneId: idx,
      positionX: x,
      positionY: y,
      radius: monsterNum > 1 ? 3 : 0,
      monsterId,
      monsterNum,
      refreshCd,
    };
  });
}

const inPlace = { reviveType: [ReviveType.CITY, ReviveType.IDLE] };
/** Nobody leaves the fights of many by falling. */
const atEntry = { reviveType: [ReviveType.AUTO_ORIGIN, ReviveType.IDLE] };

copy(copyScene.ladderTower, hall, '百炼塔', SceneType.LOST_TOWER);
copy(copyScene.lostTower, hall, '迷惘之塔', SceneType.LOST_TOWER);
copy(copyScene.growingRoad, hall, '问心台', SceneType.BOSS);
copy(copyScene.arena, hall, '演武台', SceneType.ARENA, [], { bgm: music.arena });
copy(copyScene.trigrams, hall, '八卦阵', SceneType.BOSS);
copy(
  copyScene.cityRaid,
  mapOf(regions[3]!),
  '城外粮道',
  SceneType.CITY_WAR,
  [[special.cityGuard, near, 4]],
  inPlace,
);
copy(copyScene.citySiege, mapOf(regions[3]!), '攻城略地', SceneType.CITY_WAR, [], inPlace);
copy(
  copyScene.guildBoss,
  mapOf(regions[5]!),
  '行会禁地',
  SceneType.GUILD_BEAST,
  [[special.guildBeast, far]],
  atEntry,
);
copy(copyScene.guildFight, mapOf(regions[9]!), 'Corvask', SceneType.GUILD_FIGHT, [], atEntry);
copy(copyScene.guildMerge, mapOf(regions[6]!), '争锋台', SceneType.GUILD_ABSORB, [], atEntry);
/** What lies behind the tickets: the common, then the rarer ones. */
export const parties = [
  { place: '多人秘境', region: regions[4]! },
  { place: '千年古墓', region: regions[6]! },
  { place: '云上天宫', region: regions[8]! },
] as const;
parties.forEach(({ place, region }, i) => {
  copy(
    copyScene.party(i + 1),
    mapOf(region),
    place,
    SceneType.MULTI_COPY,
    [
      [monsterOf(region, 1), near, 4],
      [monsterOf(region, 2), near + 1, 4],
      [monsterOf(region, 4), far],
    ],
    atEntry,
  );
});

/** The race winds up three lanes, from a start line to the goal at the end of the last one. */
export const track = {
  /** Racers run along it, side by side. */
  course: [
    { x: 4, y: 57 },
    { x: 41, y: 57 },
    { x: 41, y: 49 },
    { x: 9, y: 49 },
    { x: 9, y: 41 },
    { x: 38, y: 41 },
  ],
  /** Columns of the first lane. */
  startLine: 6,
  boxes: [
    { x: 18, y: 57 },
    { x: 32, y: 57 },
    { x: 32, y: 49 },
    { x: 18, y: 49 },
    { x: 22, y: 41 },
  ],
} as const;
const raceMap = mapOf(regions[0]!);
const [post] = track.course;
copy(
  copyScene.race,
  raceMap,
  '渡江赛道',
  SceneType.RACE,
  racers.map((_, i): Spawn => [special.racer + i, { x: post.x, y: post.y + Math.min(i, 2) - 1 }]),
  { bgm: music.race, isfight: 0 },
);

carts.forEach((_, i) => {
  copy(copyScene.escort(i + 1), mapOf(regions[1]!), '镖路', SceneType.BOSS, [[special.cart + i, far]]);
});
for (const region of regions) {
  const master = region.monsters[lord - 1]!;
  const map = mapOf(region);
  copy(copyScene.personalBoss(region), map, `${master}巢穴`, SceneType.BOSS, [
    [monsterOf(region, lord), far],
  ]);
  copy(copyScene.guildTrial(region), map, `试炼·${master}`, SceneType.BOSS, [[monsterOf(region, lord), far]]);
  copy(
    copyScene.multiBoss(region),
    map,
    `${region.name}·禁地`,
    SceneType.GUILD_BEAST,
    [[monsterOf(region, lord), far]],
    atEntry,
  );
  for (const [scene, name] of [
    [copyScene.lair(region), '秘境'],
    [copyScene.bossHouse(region), '首领之家'],
  ] as const) {
    copy(
      scene,
      map,
      `${region.name}·${name}`,
      SceneType.BOSS_FIELD,
      [
        [monsterOf(region, lord), far, 1, 300],
        [monsterOf(region, 4), far + 3, 1, 120],
        [monsterOf(region, 4), far + 6, 1, 120],
        [monsterOf(region, 3), near, 4, 20],
      ],
      { ...inPlace, offFunctions: [] },
    );
  }
  copy(
    copyScene.treasure(region),
    map,
    `${region.name}·宝藏`,
    SceneType.GUARDED_FIELD,
    [
      [special.treasureKeeper + region.id - 1, far, 1, 300],
      [monsterOf(region, 3), near, 5, 15],
      [monsterOf(region, 3), near + 2, 5, 15],
    ],
    { ...inPlace, offFunctions: [] },
  );

  const band = region.id;
  const crowd = (rank: number, place: number): Spawn => [monsterOf(region, rank), place, 8, 3];
  copy(copyScene.resource(1, band), map, '悟道谷', SceneType.EXP_COPY, [
    crowd(1, near),
    crowd(2, near + 1),
    crowd(1, near - 1),
  ]);
  copy(copyScene.resource(2, band), map, '聚宝窟', SceneType.GOLD_COPY, [
    [special.goldToad + band - 1, near],
  ]);
  // Wave after wave, each farther on.
  copy(copyScene.resource(3, band), map, '灵材矿洞', SceneType.RESOURCE_COPY, [
    [monsterOf(region, 1), near, 5],
    [monsterOf(region, 2), far, 5],
    [special.mineLord + region.id - 1, far + 5],
  ]);
}

/** Wave points of a material copy, in order. */
export const wavesOf = (band: number): number[] =>
  [1, 2, 3].map((wave) => copyScene.resource(3, band) * 100 + wave);

const portal = spawnPoint(hall, far);
if (track.course.some(({ x, y }) => !isWalkable(mapPlan(raceMap)!, x, y)))
  throw new Error('The race leaves its map');

export const copyTables: Tables = {
  scenes,
  monsterRefreshes,
  // The way up from each floor of the lost tower.
  objectBuildings: {
    1: {
      idx: 1,
      sceneId: copyScene.lostTower,
      type: 104,
      zones: [[portal.x, portal.y, 1, 1]],
      display: 'portal',
    },
  },
};
