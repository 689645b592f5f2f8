import { describe, expect, it } from 'vitest';
import { isWalkable, mapPlan } from '../maps/plan';
import { buildTables, findBrokenReferences, idsOf, rowsOf } from './build';
import { tableKeys } from './rows';

describe('the configuration file', () => {
  const file = buildTables();

  it('has every table, with rows as the texts of arrays, and the tables that the server serves empty', () => {
    expect(tableKeys.filter((key) => typeof file[key] !== 'object')).toEqual([]);
    expect(tableKeys).toHaveLength(408);
    expect(file.monsters).toEqual({});
    const row = JSON.parse((file.items as Record<number, string>)[16]!);
    expect(row.slice(0, 2)).toEqual([16, '金币']);
  });

  it('names rows that point nowhere', () => {
    expect(findBrokenReferences()).toEqual([]);
  });

  it('counts rows where the client needs a bound', () => {
    expect(file.maxVips).toBe(idsOf('vips').length);
  });

  it('asks only for conditions that exist', () => {
    const known = new Set(idsOf('conditionDescs'));
    const asked = [...rowsOf('moduleOpens').values()].flatMap((row) => row.condition as [number][]);
    expect(asked.filter(([id]) => !known.has(id))).toEqual([]);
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
