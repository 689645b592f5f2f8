/** All rows of a table: `rowsOf(Data.GossipSets, Data.getGossipSet)`. */
export const rowsOf = <Row>(table: object, get: (id: number) => Row | null): Row[] =>
  Object.keys(table).flatMap((id) => get(Number(id)) ?? []);
