import { expect, it } from 'vitest';
import { type Lanes, updateLanes } from './lanes';

const onRoad = (places: Record<number, number>) =>
  new Map(Object.entries(places).map(([id, posX]) => [Number(id), { id: Number(id), posX }]));

it('keeps carts in their lanes and gives newcomers the one with the most room', () => {
  let lanes: Lanes | null = null;
  for (const [road, expected] of [
    [{ 1: 100, 2: 900, 3: 500, 4: 1300 }, [[1, 4], [3], [2]]],
    [{ 1: 300, 2: 1100, 3: 700, 4: 1500, 5: 0 }, [[1, 4], [3], [5, 2]]],
    [{ 1: 900, 2: 1700, 5: 600, 6: 0 }, [[1], [6], [5, 2]]],
    // Two at once: the first of them goes where there is most room, the other one not behind it.
    [{ 1: 1500, 2: 2300, 5: 1200, 6: 600, 7: 400, 8: 300 }, [[7, 1], [6], [8, 5, 2]]],
    // Of equal lanes the last.
    [{ 1: 900, 6: 900, 2: 900, 9: 0 }, [[1], [6], [9, 2]]],
  ] as const) {
    lanes = updateLanes(lanes, onRoad(road));
    expect(lanes).toEqual(expected);
  }
});
