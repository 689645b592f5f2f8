import { pb } from '#pb';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Feature } from '../feature';
import type { Player } from '../player';

interface Progress {
  rank: number;
  star: number;
  active: boolean;
}
const progressOf = (): Progress => ({ rank: 1, star: 0, active: false });

export type PartnerRecord = ReturnType<typeof partnerOf>;

/** The player's general as the client knows him. */
export function partnerOf(player: Player) {
  const { rank, star, active } = player.part(progressOf);
  const row = findRow('partners', rank)!;
  const properties = row.properties as Record<number, number>;
  const ownSkill = (row.skills as Record<number, number>)[1]!;
  return {
    rank,
    star,
    isActivate: active,
    combat: combatOf(properties),
    props: properties,
    skillLvl: { [Math.floor(ownSkill / 1000)]: ownSkill % 1000 } as Record<number, number>,
  };
}

export const partner: Feature = {
  answers: {
    /** Looks at the partner, or calls him for the first time. */
    PartnerLoadReq({ activate }, player) {
      if (activate && player.level >= partnerLevel()) player.part(progressOf).active = true;
      return new pb.PartnerLoadAck({ partner: partnerOf(player) });
    },
  },

  master: (player) => Object.assign(player.part(progressOf), { rank: 5, star: 3, active: true }),

  login: (player) => ({ partner: partnerOf(player) }),
};

const partnerLevel = (): number => findRow('moduleOpens', moduleId.petEnter)!.condition![0]![1];
