import { SceneType } from '../../../src/battle/codes';
import { ReviveType } from '../../../src/hud/revive/ReviveType';
import { mapPlan, spawnPoint } from '../../maps/plan';
import { needs } from '../conditions';
import { byId, type Row, type Tables } from '../rows';
import { equipmentId } from './equipment';
import { leader } from './monsters';
import {
  cityMap,
  cityScene,
  levelOf,
  mapOf,
  markerAt,
  monsterOf,
  opensAt,
  type Region,
  regions,
  sceneOf,
  zones,
} from './regions';
import { music } from './sounds';

const monsterRefreshes: Record<number, Row<'monsterRefreshes'>> = {};

/** Six packs of each common kind and two leaders. Lords wait in lairs: roles that fight by themselves go for bosses first. */
function addSpawns(region: Region): void {
  const packs = [6, 6, 6, 2];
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
        refreshCd: [10, 10, 10, 60][i]!,
      };
    }
  });
}

for (const region of regions) addSpawns(region);

/** The function of the home screen that leads to the city. */
const returnHome = 6;

/** Open places: the city and the hunting grounds. Copies stand in `modes/copies.ts`. */
const scenes: Record<number, Row<'scenes'>> = {
  [cityScene]: {
    idx: cityScene,
    mapId: cityMap,
    mapName: '栖霞城',
    type: SceneType.MAIN_CITY,
    isfight: 0,
    bgm: music.city,
    reviveType: [ReviveType.CITY],
    offFunctions: [returnHome],
    petEnter: 1,
    partnerIsRevive: 1,
  },
};
for (const region of regions) {
  const idx = sceneOf(region);
  scenes[idx] = {
    idx,
    mapId: mapOf(region),
    mapName: region.name,
    type: SceneType.FIELD,
    isfight: 1,
    bgm: music.region(region.id),
    reviveType: [ReviveType.CITY, ReviveType.IDLE],
    petEnter: 1,
    partnerIsRevive: 1,
  };
}

/** The guide derives the numbers of its targets from them; those between belong to other screens. */
const areaIds = [1001, 1002, 1003, 1006, 1007, 1008, 1009, 1010, 2001, 2002] as const;

/** What lies ahead is seen, and tells when it opens. */
const grayWhileLocked = 1;

export const worldTables: Tables = {
  monsterRefreshes,
  scenes,
  // Around each entry players are safe from each other, and everywhere in the first field, where newcomers hunt.
  objectBuildings: byId(
    regions.map((region): Row<'objectBuildings'> => {
      const { x, y } = spawnPoint(mapOf(region), 'entry');
      const { columns, rows } = mapPlan(mapOf(region))!;
      const isFirst = region.id === 1;
      const safe = isFirst ? [columns / 2, rows / 2, columns / 2, rows / 2] : [x, y, 4, 3];
      const display = isFirst ? '' : 'rim';
      return { idx: 100 + region.id, sceneId: sceneOf(region), type: 103, zones: [safe], display };
    }),
  ),
  transfer: byId(
    regions.map((region): Row<'transfer'> => {
      const { x, y } = spawnPoint(mapOf(region), 'entry');
      return { id: region.id, targetSceneId: sceneOf(region), posX: x, posY: y, radius: 1 };
    }),
  ),
  worldMap: byId([
    ...zones.map(
      (name, i): Row<'worldMap'> => ({
        id: i + 1,
        name,
        type: 0,
        order: zones.length - i,
        condition: needs('level', opensAt(regions.find(({ zone }) => zone === name)!)),
        mapAddress: `zone_${i + 1}.png`,
        state: grayWhileLocked,
      }),
    ),
    ...regions.map(
      (region, i): Row<'worldMap'> => ({
        id: areaIds[i]!,
        name: region.name,
        transferId: region.id,
        type: 1,
        condition: needs('level', opensAt(region)),
        fatherMap: zones.indexOf(region.zone) + 1,
        state: grayWhileLocked,
        mapAddress: `area_${region.id}.png`,
        pos: markerAt(region),
        dec: region.description,
        bossMonId: [monsterOf(region, leader)],
        awardView: [1, 2, 3, 4].map((part) => equipmentId(part, region.id, 4)),
        recommendLv: levelOf(region),
      }),
    ),
  ]),
};
