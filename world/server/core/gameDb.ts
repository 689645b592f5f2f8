import { pb } from '#pb';
import { idsOf, rowText } from '../../tables/build';
import { isTable, type TableKey } from '../../tables/rows';
import type { Feature } from '../feature';

/** Tables of which the client asks for whole groups: the column that holds the group's id. */
const groupColumns: Partial<Record<TableKey, number>> = {
  monsterRefreshes: 1,
  growingRoads: 1,
  loots: 1,
  goals: 1,
  goalRankAwards: 1,
  goalDailyAwards: 1,
};
const mostIds = 5000;

export const gameDb: Feature = {
  answers: {
    /** By id: one text per id, empty where there is no row. With a request name: all rows of the groups. */
    GetGameDbReq({ tabName, ids, reqName }) {
      const wanted = ids.slice(0, mostIds);
      if (!isTable(tabName)) return new pb.GetGameDbAck({ data: reqName ? [] : wanted.map(() => '') });
      const groupColumn = groupColumns[tabName];
      if (!reqName || groupColumn === undefined) {
        return new pb.GetGameDbAck({ data: wanted.map((id) => rowText(tabName, id)) });
      }
      const rows = idsOf(tabName).map((id) => rowText(tabName, id));
      const groups = new Set(wanted);
      return new pb.GetGameDbAck({ data: rows.filter((row) => groups.has(JSON.parse(row)[groupColumn])) });
    },
  },
};
