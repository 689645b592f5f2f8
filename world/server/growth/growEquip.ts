import { pb } from '#pb';
import { growingId, growingParts, growsUpTo } from '../../tables/content/equipment';
import { heroChange, mainRole } from '../core/hero';
import type { Feature } from '../feature';
import { growsAt, growsWithOwner, rollProps, scoreOf } from '../items/pieceValues';
import { whereaboutsOf } from '../scene/whereabouts';

/** Equipment that follows the level of its owner, worn or not. */
export const growEquip: Feature = {
  answers: {
    EquipGrowUpMaxLevelReq: () =>
      new pb.EquipGrowUpMaxLevelAck({
        maxLevels: new Map(growingParts.map((part) => [growingId(part), growsUpTo(part)])),
      }),
  },

  levelUp(player) {
    const equips = [...player.pieces.equips.values()].filter(growsWithOwner);
    if (equips.length === 0) return;
    for (const piece of equips) {
      if (piece.growUpLvl && piece.growUpLvl <= player.level) Object.assign(piece, rollProps(piece, player));
      piece.growUpLvl = growsAt(piece, player.level);
      piece.grade = scoreOf(piece, player.level);
    }
    if (equips.some(({ owner }) => owner === mainRole)) player.part(whereaboutsOf).scene?.refresh(player);
    // The client reckons with its own level, which comes with the goods that have raised it.
    setImmediate(() => player.push(new pb.EquipGrowUpNtf({ hero: heroChange(player).heroes[0], equips })));
  },
};
