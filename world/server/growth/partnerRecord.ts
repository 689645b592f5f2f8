/*
 * Holds the partner's progress and works out what follows from it: his own properties and combat,
 * what he lends his owner, and the record sent to the client. Everything is derived from the
 * ranks, stars, skills, grades and formations on each call, so nothing here needs refreshing after
 * a change. Two sums stand side by side, one for the partner himself and one for his owner, and
 * they read different columns of the same rows.
 */
import { rowsOf } from '../../tables/build';
import { formationEffect } from '../../tables/content/growth/partners';
import { gameConf } from '../../tables/content/settings/gameConf';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { raised, skillGains, sum } from '../core/hero';
import type { Properties } from '../feature';
import type { Player } from '../player';

export const partnerProgress = () => ({
  rank: 1,
  star: 0,
  active: false,
  /** Skill level ids, by slot. */
  skills: {} as Record<number, number>,
  grades: {} as Record<number, number>,
  formations: {} as Record<number, number>,
  /** The formation in use, or 0. */
  formation: 0,
});
export type PartnerProgress = ReturnType<typeof partnerProgress>;

export const starsOfRank = 10;
/** The skill of this book strikes for a fixed damage; the grade of its slot is the chance of that. */
const fixedDamageBook = 4;

/**
 * Rows run on through the ranks: rank 2 with star 3 is row 13. Star 0 has no row of its own, and
 * rank 2 with star 0 would give row 10, the last of rank 1, so callers must leave out star 0.
 */
export const starRow = (rank: number, star: number) =>
  findRow('partnerStars', starsOfRank * (rank - 1) + star);
/**
 * Book 4 at grade 2 is row 4002.
 */
export const gradeRow = (book: number, grade: number) => findRow('partnerSkillAdvances', 1000 * book + grade);
/**
 * Type 1 at level 10 is row 10010.
 */
export const formationRow = (type: number, level: number) =>
  findRow('partnerMatrixLvls', 10_000 * type + level);

/** The player's general as the client knows him. */
export function partnerOf(player: Player) {
  const progress = player.part(partnerProgress);
  const { rank, star, active, skills, grades, formations, formation } = progress;
  const properties = propertiesOf(progress);
  const ownSkill = findRow('partners', rank)!.skills![1]!;
  return {
    rank,
    star,
    isActivate: active,
    combat: combatOf(properties),
    props: properties,
    skillLvl: Object.fromEntries(
      [ownSkill, ...Object.values(skills)].map((id) => [Math.floor(id / 1000), id % 1000]),
    ) as Record<number, number>,
    skillSlot: { ...skills },
    slotLvl: { ...grades },
    matrix: { ...formations, 0: formation },
    matrixCombat: Object.fromEntries(
      Object.entries(formations).map(([type, level]) => [
        type,
        combatOf(formationGains(Number(type), level)),
      ]),
    ) as Record<number, number>,
  };
}

/** What his blows do now and then beyond their skill. */
export function fixedDamage(player: Player): { chance: number; damage: number } {
  const { skills, grades } = player.part(partnerProgress);
  const skill = skills[fixedDamageBook];
  // In this book's rows the second number of the first buff is the chance in ten-thousandths: 500
  // means 0.05. A missing row or buff means no chance.
  const buff = gradeRow(fixedDamageBook, grades[fixedDamageBook] ?? 1)?.buff as number[][] | undefined;
  if (!skill) return { chance: 0, damage: 0 };
  return { chance: (buff?.[0]?.[1] ?? 0) / 10_000, damage: findRow('skillLvs', skill)?.damageB ?? 0 };
}

/** Of the one in use, for the general and his owner. */
export const effectInUse = ({ formation, formations }: PartnerProgress): Properties =>
  formation ? formationEffect(formation, formations[formation]!) : {};

/**
 * All parts are summed first and raised works on the whole total, so a part added after it would
 * be left out of the raise.
 */
function propertiesOf(progress: PartnerProgress): Record<number, number> {
  const { rank, star, skills, grades, formations } = progress;
  const total = sum([
    findRow('partners', rank)!.properties!,
    effectInUse(progress),
    star ? (starRow(rank, star)!.properties as Properties) : {},
    ...Object.values(skills).map(skillGains),
    ...Object.keys(skills).map((slot) => gradeBuff(Number(slot), grades[Number(slot)] ?? 1)),
    ...Object.entries(formations).map(([type, level]) => formationGains(Number(type), level)),
  ]);
  return Object.fromEntries(raised(total));
}

const formationGains = (type: number, level: number): Properties =>
  (formationRow(type, level)?.properties ?? {}) as Properties;

/** What the grade of a slot lends him for good. */
function gradeBuff(slot: number, grade: number): Properties {
  // The defaults let a missing row and an empty buff list both end as no buff id, and so as no
  // gain.
  const [[buffId] = []] = gradeRow(slot, grade)?.buff ?? [];
  // The buff of the fourth slot is a chance that fixedDamage reads, so it must not count as
  // lasting properties too.
  if (slot === fixedDamageBook || !buffId) return {};
  return Object.fromEntries(findRow('buffs', buffId)?.buffValue ?? []);
}

/** What he gives his owner. */
export function roleGains({ rank, star, skills, grades }: PartnerProgress): Properties {
  // The setting is in ten-thousandths: at 2500 the owner gets a quarter, so a skill gain of 40
  // lends him 10.
  const share = gameConf.partnerSkillModePropertyAddition / 10_000;
  const ofSkills = [...sum(Object.values(skills).map(skillGains))].map(([id, amount]) => [
    id,
    amount * share,
  ]);
  // Goes through all books and not just the open slots, so a slot still locked counts with grade
  // 1.
  const books = [...rowsOf('partnerBooks').keys()].map(Number);
  return Object.fromEntries(
    sum([
      findRow('partners', rank)!.roleProperties!,
      star ? starRow(rank, star)!.roleProperties! : {},
      Object.fromEntries(ofSkills),
      ...books.map((book) => (gradeRow(book, grades[book] ?? 1)?.roleProperties ?? {}) as Properties),
    ]),
  );
}
