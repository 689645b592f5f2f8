/*
 * Lights the nodes of one line in order, each for its own price, and adds up their properties for
 * the hero's power. The id of the last lit node is the whole state, so the ids have to run from 1
 * without gaps.
 */
import { pb } from '#pb';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { sum } from '../core/hero';
import type { Feature } from '../feature';
import { climb } from '../ladder';

/** The node that was lit last; they follow each other by id. */
const bloodlineOf = () => ({ node: 0 });

export const bloodline: Feature = {
  answers: {
    BloodLineageReq: (_, player) => new pb.BloodLineageAck({ nodeId: player.part(bloodlineOf).node }),

    BloodLineageActiveReq(_, player) {
      const { level: nodeId, goods } = climb(player, player.part(bloodlineOf), 'node', (id) => {
        const next = findRow('BloodLineageNodes', id);
        return next && { costs: next.activeCost! };
      });
      return new pb.BloodLineageActiveAck({ nodeId, goodsChanges: goods });
    },
  },

  power(player) {
    // Node 3 stands for ids 1, 2 and 3, and node 0 gives an empty list and so no properties.
    const lit = Array.from({ length: player.part(bloodlineOf).node }, (_, index) => index + 1);
    const gains = lit.map((id) => findRow('BloodLineageNodes', id)!.property!);
    return { [moduleId.bloodLineage]: Object.fromEntries(sum(gains)) };
  },
  master: (player) => Object.assign(player.part(bloodlineOf), { node: 21 }),
};
