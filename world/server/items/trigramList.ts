import { pb } from '#pb';
import type { Feature } from '../feature';

/** Trigrams are told apart from the login record. */
export const trigramList: Feature = {
  entered(player) {
    const { gossips } = player.pieces;
    if (gossips.size) player.push(new pb.GossipNtf({ gossips: [...gossips.values()] }));
  },
};
