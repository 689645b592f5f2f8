import { describe, expect, it } from 'vitest';
import { isWalkable, mapPlan } from '../maps/plan';
import { buildTables, findBrokenReferences, idsOf, rowsOf } from './build';
import { itemType } from './content/goods';
import { source } from './content/sources';
import { mainTasks, taskType } from './content/tasks';
import { type TableKey, tableKeys } from './rows';

describe('the configuration file', () => {
  const file = buildTables();

  it('has every table, with rows as the texts of arrays, and the tables that the server serves empty', () => {
    expect(tableKeys.filter((key) => typeof file[key] !== 'object')).toEqual([]);
    expect(tableKeys.length).toBeGreaterThanOrEqual(408); // none that the client reads is lost
    expect(file.monsters).toEqual({});
    const row = JSON.parse((file.items as Record<number, string>)[16]!);
    expect(row.slice(0, 2)).toEqual([16, '金币']);
  });

  it('points to rows that exist', () => {
    expect(findBrokenReferences()).toEqual([]);
  });

  it('sends the main line only to monsters that live where it says', () => {
    const homes = new Set(
      [...rowsOf('monsterRefreshes').values()].map((row) => `${row.sceneId} ${row.monsterId}`),
    );
    const hunts = mainTasks.filter(({ type }) => type === taskType.kill);
    expect(hunts.filter(({ target: [scene, , monster] }) => !homes.has(`${scene} ${monster}`))).toEqual([]);
  });

  it('names the table, row and column of what points nowhere', () => {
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
    const tableOf = (key: TableKey) => (key === 'gifts' ? new Map([[7, gift]]) : rowsOf(key));
    expect(findBrokenReferences(tableOf)).toEqual([
      'gifts 7 lootId: 1 is missing in loots',
      'gifts 7 useConditions: 9999 is missing in conditionDescs',
      'gifts 7 basicAwards: 987 is missing in items',
    ]);
  });

  it('counts rows where the client needs a bound', () => {
    expect(file.maxVips).toBe(idsOf('vips').length);
  });
});

it('puts NPCs, monsters and arrivals where one can walk', () => {
  const places = [
    ...[...rowsOf('npcs').values()].map((row) => [row.sceneId, row.positionX, row.positionY]),
    ...[...rowsOf('monsterRefreshes').values()].map((row) => [row.sceneId, row.positionX, row.positionY]),
    ...[...rowsOf('transfer').values()].map((row) => [row.targetSceneId, row.posX, row.posY]),
  ] as [number, number, number][];
  const blocked = places.filter(([scene, x, y]) => {
    const plan = mapPlan(rowsOf('scenes').get(scene)!.mapId as number);
    return !plan || !isWalkable(plan, x, y);
  });
  expect(blocked).toEqual([]);
});

it('gives every material that is said to come from the wild or from its lords to some monster there', () => {
  const carried = new Set([...rowsOf('loots').values()].map(({ dropIndex }) => dropIndex));
  const promised = [...rowsOf('items').values()].filter(
    ({ type, useType, getSource = [] }) =>
      type === itemType.good &&
      !useType &&
      [source.wild, source.boss].some((it) => (getSource as number[]).includes(it)),
  );
  expect(promised.filter(({ idx }) => !carried.has(idx)).map(({ name }) => name)).toEqual([]);
});

it('hides each thing that the ancient stone takes in somewhere', () => {
  const found = new Set([...rowsOf('loots').values()].map(({ dropIndex }) => dropIndex));
  const wanted = [...rowsOf('ancientStoneItem').values()].map(({ itemId }) => itemId);
  expect(wanted.filter((id) => !found.has(id))).toEqual([]);
});

it('lets lords drop what their screens show', () => {
  const drops = new Set(
    [...rowsOf('loots').values()].map(({ lootId, dropIndex }) => `${lootId}: ${dropIndex}`),
  );
  const missing = [...rowsOf('personalBoss').values()].flatMap(({ monster, lootShow }) => {
    const { dropId } = rowsOf('monsters').get(monster!)!;
    return (lootShow as number[]).filter((id) => !drops.has(`${dropId}: ${id}`));
  });
  expect(missing).toEqual([]);
});
