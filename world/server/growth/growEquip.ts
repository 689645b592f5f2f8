import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { findRow, topLevel } from '../../tables/lookup';
import type { Feature } from '../feature';

const growingPieces = (): number[] =>
  idsOf('equipments').filter((id) => findRow('equipments', id)!.specialType);

export const growEquip: Feature = {
  answers: {
    EquipGrowUpMaxLevelReq: () =>
      new pb.EquipGrowUpMaxLevelAck({ maxLevels: new Map(growingPieces().map((id) => [id, topLevel])) }),
  },
};
