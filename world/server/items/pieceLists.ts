import { pb } from '#pb';
import type { Feature } from '../feature';

/** Runes, heirlooms and trigrams are told apart from the login record. */
export const pieceLists: Feature = {
  entered(player) {
    const { zodiacs, inheritEquips, gossips } = player.pieces;
    if (zodiacs.size) player.push(new pb.ZodiacRuneNtf({ zodiacs: [...zodiacs.values()] }));
    if (inheritEquips.size) player.push(new pb.InheritBagNtf({ inheritEquips: [...inheritEquips.values()] }));
    if (gossips.size) player.push(new pb.GossipNtf({ gossips: [...gossips.values()] }));
  },
};
