import { findRow } from '../../tables/lookup';
import { wornCuriosities } from '../growth/curiosities';
import { fashionSkill } from '../growth/fashion';
import { weaponSuit } from '../items/heirlooms';
import type { Player } from '../player';

/** A skill that strikes by itself with some of his blows. */
interface Passive {
  skillId: number;
  level: number;
  /** Parts of 10,000. */
  rate: number;
}

const usualRate = 1000;

/** What his heirlooms, curiosities and clothes lend him. */
export function passivesOf(player: Player): Passive[] {
  const lent = wornCuriosities(player).map((id) => findRow('ArtifactCuriositiess', id)!.psvId);
  const passives = [...lent, fashionSkill(player)].flatMap((skillId): Passive[] =>
    skillId ? [{ skillId, level: 1, rate: usualRate }] : [],
  );
  const suit = findRow('passiveTriggers', weaponSuit(player)?.psvId ?? 0);
  if (suit) {
    const skillLevel = suit.psvSkillLvlId!;
    passives.push({
      skillId: Math.floor(skillLevel / 1000),
      level: skillLevel % 1000,
      rate: Number(suit.prob),
    });
  }
  return passives;
}
