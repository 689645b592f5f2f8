export const laneCount = 3;

interface Cart {
  id: number;
  posX: number;
}
type Carts = ReadonlyMap<number, Cart>;
/** The ids of their carts, the rearmost first. */
export type Lanes = number[][];

/** A cart stays in its lane as long as it is on the road, however often the road is loaded. */
export function updateLanes(lanes: Lanes | null, carts: Carts): Lanes {
  const ids = inOrder([...carts.keys()], carts);
  if (!lanes)
    return Array.from({ length: laneCount }, (_, lane) => ids.filter((_id, i) => i % laneCount === lane));
  const updated = lanes.map((lane) => inOrder(lane, carts));
  // Those in front come first, so that whoever follows finds the most room behind them.
  for (const id of ids.reverse()) {
    if (updated.some((lane) => lane.includes(id))) continue;
    const lane = laneForNewcomer(updated, carts);
    updated[lane] = inOrder([...updated[lane]!, id], carts);
  }
  return updated;
}

/** The first empty one, or that whose rearmost cart is furthest along; of equal ones the last. */
function laneForNewcomer(lanes: Lanes, carts: Carts): number {
  const empty = lanes.findIndex((lane) => lane.length === 0);
  if (empty >= 0) return empty;
  const room = lanes.map(([rearmost]) => carts.get(rearmost!)!.posX);
  return room.lastIndexOf(Math.max(...room));
}

const inOrder = (ids: readonly number[], carts: Carts): number[] =>
  ids.filter((id) => carts.has(id)).sort((one, other) => carts.get(one)!.posX - carts.get(other)!.posX);
