import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { findRow, topLevel } from '../../tables/lookup';
import { heroChange, mainRole } from '../core/hero';
import type { Feature } from '../feature';
import { equipRow, growsAt, rollProps, scoreOf } from '../items/pieceValues';
import { whereaboutsOf } from '../scene/whereabouts';

const growingPieces = (): number[] =>
  idsOf('equipments').filter((id) => findRow('equipments', id)!.specialType);

/** Equipment that follows the level of its owner, worn or not. */
export const growEquip: Feature = {
  answers: {
    EquipGrowUpMaxLevelReq: () =>
      new pb.EquipGrowUpMaxLevelAck({ maxLevels: new Map(growingPieces().map((id) => [id, topLevel])) }),
  },

  levelUp(player) {
    const equips = [...player.pieces.equips.values()].filter((piece) => equipRow(piece).specialType);
    if (equips.length === 0) return;
    for (const piece of equips) {
      if (piece.growUpLvl && piece.growUpLvl <= player.level) Object.assign(piece, rollProps(piece, player));
      piece.growUpLvl = growsAt(player.level);
      piece.grade = scoreOf(piece, player.level);
    }
    if (equips.some(({ owner }) => owner === mainRole)) player.part(whereaboutsOf).scene?.refresh(player);
    // The client reckons with its own level, which comes with the goods that have raised it.
    setImmediate(() => player.push(new pb.EquipGrowUpNtf({ hero: heroChange(player).heroes[0], equips })));
  },
};
