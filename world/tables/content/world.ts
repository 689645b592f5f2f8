import { spawnPoint } from '../../maps/plan';
import { attackAt, combatOf, defenceAt, healthAt, killExperience, killGold } from '../curves';
import { item } from '../itemIds';
import type { Row, Tables } from '../rows';
import { equipmentId } from './equipment';
import {
  cityMap,
  cityScene,
  levelOf,
  lootOf,
  mapOf,
  monsterOf,
  type Region,
  regions,
  sceneOf,
} from './regions';
import { monsterSkill } from './skills';
import { music } from './sounds';

/** Codes of the client for what a scene is. */
export const sceneType = {
  city: 151,
  tower: 152,
  boss: 153,
  race: 154,
  arena: 163,
  field: 161,
  lair: 162,
  guildWar: 170,
  cityWar: 171,
  party: 172,
  experienceCopy: 174,
  goldCopy: 175,
  resourceCopy: 176,
} as const;
const revive = { automatic: 1, city: 2, paid: 3, birthPoint: 4 } as const;

const ranks = [
  { rank: 1, levels: 0, health: 3, attack: 1, reward: 1, scale: 10_000 },
  { rank: 2, levels: 3, health: 3.4, attack: 1.1, reward: 1.1, scale: 10_000 },
  { rank: 3, levels: 6, health: 3.8, attack: 1.2, reward: 1.2, scale: 10_000 },
  { rank: 4, levels: 8, health: 14, attack: 1.6, reward: 5, scale: 13_000 },
  { rank: 5, levels: 9, health: 90, attack: 2.2, reward: 40, scale: 16_000 },
];
const lord = 5;

const monsters: Record<number, Row<'monsters'>> = {};
const monsterRefreshes: Record<number, Row<'monsterRefreshes'>> = {};
const loots: Record<number, Row<'loots'>> = {};

function addMonster(
  region: Region,
  { rank, levels, health, attack, reward, scale }: (typeof ranks)[number],
): void {
  const idx = monsterOf(region, rank);
  const level = levelOf(region) + levels;
  const isLord = rank === lord;
  const properties = {
    100010: Math.round(attackAt(level) * health),
    100040: Math.round((healthAt(level) / 30) * attack * 0.8),
    100050: Math.round((healthAt(level) / 30) * attack * 1.2),
    100060: Math.round(defenceAt(level) * 0.4),
    100070: Math.round(defenceAt(level) * 0.6),
    100120: rank > 3 ? 700 : 500,
  };
  const strike = rank === 3 ? monsterSkill.shot : monsterSkill.strike;
  monsters[idx] = {
    idx,
    name: region.monsters[rank - 1]!,
    nameColour: isLord ? '#f3a900' : rank === 4 ? '#c40ad9' : '#e9e0e0',
    note: region.description,
    displayID: 3000 + region.id * 10 + rank,
    // Common kinds leave players alone, leaders and lords attack on sight.
    attackType: rank < 3 ? 0 : 1,
    properties,
    skillIds: isLord
      ? [strike, monsterSkill.stomp, monsterSkill.storm]
      : rank === 4
        ? [strike, monsterSkill.stomp]
        : [strike],
    seeDistance: isLord ? 10 : 6,
    dropId: lootOf(region, rank),
    level,
    scale,
    combat: combatOf(properties),
    walkDistance: 4,
    hpBar: isLord ? 10 : rank === 4 ? 3 : 1,
    funnyDialogue: isLord ? [100 + region.id] : [],
    awardItems: [
      [item.experience, Math.round(killExperience(level) * reward)],
      [item.gold, Math.round(killGold(level) * reward)],
    ],
    hitable: rank > 3 ? 1 : 0,
    repelable: rank > 3 ? 1 : 0,
    dieShake: isLord ? 1 : 0,
    deadfly: rank < 4 ? 1 : 0,
    bossIcon: String(3000 + region.id * 10 + rank),
    radius: isLord ? 2 : 1,
    speed: properties[100120],
    showLoot: isLord ? [1, 3, 4, 6].map((part) => equipmentId(part, region.id, 4)) : [],
  };

  const drops: [id: number, low: number, high: number, rate: number][] = [
    [item.smallHealthPotion + Math.floor((region.id - 1) / 2), 1, 2, 1500],
    [item.refineStone, 1, rank, 800 * rank],
    [item.skillPage, 1, 1, 500 * rank],
    ...[1, 2, 3, 4, 5, 6, 7, 8].flatMap((part) => [
      [equipmentId(part, region.id, 1), 1, 1, 300] as [number, number, number, number],
      [equipmentId(part, region.id, Math.min(rank + 1, 4)), 1, 1, isLord ? 2500 : 40 * rank] as [
        number,
        number,
        number,
        number,
      ],
    ]),
  ];
  drops.forEach(([dropIndex, numMin, numMax, rate], i) => {
    const id = lootOf(region, rank) * 100 + i;
    loots[id] = {
      id,
      lootId: lootOf(region, rank),
      lootType: 1,
      dropIndex,
      numMin,
      numMax,
      rate: Math.min(rate, 10_000),
    };
  });
}

/** Six packs of each common kind, two leaders, one lord at the far end. */
function addSpawns(region: Region): void {
  const packs = [6, 6, 6, 2, 1];
  let point = 0;
  packs.forEach((count, i) => {
    const rank = i + 1;
    for (let n = 0; n < count; n++) {
      const { x, y } = spawnPoint(mapOf(region), point++);
      const idx = sceneOf(region) * 100 + point;
      monsterRefreshes[idx] = {
        idx,
        sceneId: sceneOf(region),
        positionX: x,
        positionY: y,
        radius: rank < 4 ? 3 : 0,
        monsterId: monsterOf(region, rank),
        monsterNum: rank < 4 ? 3 : 1,
        refreshCd: [10, 10, 10, 60, 600][i]!,
      };
    }
  });
}

for (const region of regions) {
  for (const rank of ranks) addMonster(region, rank);
  addSpawns(region);
}

const scene = (
  idx: number,
  mapId: number,
  mapName: string,
  type: number,
  more: Row<'scenes'> = {},
): [number, Row<'scenes'>] => [
  idx,
  { idx, mapId, mapName, type, isfight: 1, bgm: music.copy, reviveType: [revive.city], ...more },
];
/** Functions that copies switch off: random jump 2, map 4, return stone 6, goals 9. */
const inCopy = { offFunctions: [2, 4, 6, 9] };

/** Scenes that modes enter; `gameConf` names most of them. */
export const copyScene = {
  ladderTower: 1,
  lostTower: 5,
  arena: 10_101,
  escort: 10_102,
  trigrams: 10_103,
  cityWar: 10_104,
  race: 10_105,
  guildBoss: 10_106,
  guildFight: 10_107,
  guildMerge: 10_108,
  experience: 10_201,
  gold: 10_202,
  resource: 10_203,
  party: 10_204,
  personalBoss: (region: Region): number => 10_300 + region.id,
  multiBoss: (region: Region): number => 10_400 + region.id,
};
const hall = 1201;

const zones = [...new Set(regions.map(({ zone }) => zone))];

export const world: Tables = {
  monsters,
  monsterRefreshes,
  loots,
  scenes: Object.fromEntries([
    scene(cityScene, cityMap, '栖霞城', sceneType.city, {
      isfight: 0,
      bgm: music.city,
      petEnter: 1,
      partnerIsRevive: 1,
    }),
    ...regions.map((region) =>
      scene(sceneOf(region), mapOf(region), region.name, sceneType.field, {
        bgm: music.region(region.id),
        reviveType: [revive.city, revive.paid],
        petEnter: 1,
        partnerIsRevive: 1,
      }),
    ),
    scene(copyScene.ladderTower, hall, '百炼塔', sceneType.tower, inCopy),
    scene(copyScene.lostTower, hall, '迷妄之塔', sceneType.tower, inCopy),
    scene(copyScene.arena, hall, '演武台', sceneType.arena, { ...inCopy, bgm: music.arena }),
    scene(copyScene.escort, mapOf(regions[1]!), '镖路', sceneType.arena, inCopy),
    scene(copyScene.trigrams, hall, '八卦阵', sceneType.boss, inCopy),
    scene(copyScene.cityWar, mapOf(regions[3]!), '攻城略地', sceneType.cityWar, inCopy),
    scene(copyScene.race, mapOf(regions[0]!), '灵龟赛道', sceneType.race, {
      ...inCopy,
      bgm: music.race,
      isfight: 0,
    }),
    scene(copyScene.guildBoss, mapOf(regions[5]!), '行会禁地', sceneType.guildWar, inCopy),
    scene(copyScene.guildFight, mapOf(regions[9]!), '龙城', sceneType.guildWar, inCopy),
    scene(copyScene.guildMerge, mapOf(regions[6]!), '争锋台', sceneType.guildWar, inCopy),
    scene(copyScene.experience, mapOf(regions[0]!), '悟道谷', sceneType.experienceCopy, inCopy),
    scene(copyScene.gold, mapOf(regions[2]!), '聚宝窟', sceneType.goldCopy, inCopy),
    scene(copyScene.resource, mapOf(regions[4]!), '灵材矿洞', sceneType.resourceCopy, inCopy),
    scene(copyScene.party, mapOf(regions[7]!), '多人秘境', sceneType.party, inCopy),
    ...regions.map((region) =>
      scene(
        copyScene.personalBoss(region),
        mapOf(region),
        `${region.monsters[lord - 1]}巢穴`,
        sceneType.boss,
        inCopy,
      ),
    ),
    ...regions.map((region) =>
      scene(copyScene.multiBoss(region), mapOf(region), `${region.name}·禁地`, sceneType.boss, inCopy),
    ),
  ]),
  transfer: Object.fromEntries(
    regions.map((region) => {
      const { x, y } = spawnPoint(mapOf(region), 'entry');
      return [region.id, { id: region.id, targetSceneId: sceneOf(region), posX: x, posY: y, radius: 1 }];
    }),
  ),
  worldMap: Object.fromEntries([
    ...zones.map((name, i): [number, Row<'worldMap'>] => [
      i + 1,
      {
        id: i + 1,
        name,
        type: 0,
        order: zones.length - i,
        condition: [2, i * 20 + 1, {}],
        mapAddress: `zone_${i + 1}.png`,
        state: 1,
      },
    ]),
    ...regions.map((region): [number, Row<'worldMap'>] => [
      100 + region.id,
      {
        id: 100 + region.id,
        name: region.name,
        transferId: region.id,
        type: 1,
        condition: [2, levelOf(region), {}],
        fatherMap: zones.indexOf(region.zone) + 1,
        mapAddress: `area_${region.id}.png`,
        pos: region.id % 2 ? [220, 300] : [480, 620],
        dec: region.description,
        bossMonId: [monsterOf(region, lord)],
        awardView: [1, 2, 3, 4].map((part) => equipmentId(part, region.id, 4)),
        recommendLv: levelOf(region),
      },
    ]),
  ]),
  personalBoss: Object.fromEntries(
    regions.map((region): [number, Row<'personalBoss'>] => [
      region.id,
      {
        id: region.id,
        condition: [[2, Math.max(12, levelOf(region) + 5), {}]],
        monster: monsterOf(region, lord),
        lootShow: [1, 3, 4, 6].map((part) => equipmentId(part, region.id, 5)),
        sceneId: copyScene.personalBoss(region),
        firstdropitem: [[equipmentId(1, region.id, 5), 1]],
      },
    ]),
  ),
  ResourceCopys: {
    1: {
      id: 1,
      copyType: 1,
      lvRank2: 100,
      rewardView: [[item.experience, 10_000]],
      sceneId: copyScene.experience,
    },
    2: { id: 2, copyType: 2, lvRank2: 100, rewardView: [[item.gold, 10_000]], sceneId: copyScene.gold },
    3: {
      id: 3,
      copyType: 3,
      lvRank2: 100,
      rewardView: [[item.refineStone, 20]],
      sceneId: copyScene.resource,
      monsterRefreshIds: [
        sceneOf(regions[4]!) * 100 + 1,
        sceneOf(regions[4]!) * 100 + 2,
        sceneOf(regions[4]!) * 100 + 3,
      ],
    },
  },
};
