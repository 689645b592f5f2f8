import { pb } from '#pb';
import { rowsOf } from '../../tables/build';
import { gameConf } from '../../tables/content/settings/gameConf';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Row } from '../../tables/rows';
import { looksChanged, powerChanged, sum } from '../core/hero';
import { meets } from '../events/meets';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player, Stack } from '../player';
import { whereaboutsOf } from '../scene/whereabouts';

const progressOf = () => ({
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
type Progress = ReturnType<typeof progressOf>;

const starsOfRank = 10;
const formationLevels = 10;
/** Of the general's own numbers, these grow by shares in parts of 10,000. */
const shares: readonly [share: number, grows: readonly number[]][] = [
  [100270, [100010]],
  [100280, [100040, 100050]],
  [100290, [100060, 100070]],
];
/** The skill of this book strikes for a fixed damage; the grade of its slot is the chance of that. */
const fixedDamageBook = 4;

const starRow = (rank: number, star: number) => findRow('partnerStars', starsOfRank * (rank - 1) + star);
const gradeRow = (book: number, grade: number) => findRow('partnerSkillAdvances', 1000 * book + grade);
const formationRow = (type: number, level: number) => findRow('partnerMatrixLvls', 10_000 * type + level);
const bookOf = (slot: number) => findRow('partnerBooks', slot);

// ---------------------------------------------------------------- what he is

export type PartnerRecord = ReturnType<typeof partnerOf>;

/** The player's general as the client knows him. */
export function partnerOf(player: Player) {
  const progress = player.part(progressOf);
  const { rank, star, active, skills, grades, formations, formation } = progress;
  const properties = propertiesOf(progress);
  const ownSkill = (findRow('partners', rank)!.skills as Record<number, number>)[1]!;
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
  const { skills, grades } = player.part(progressOf);
  const skill = skills[fixedDamageBook];
  const buff = gradeRow(fixedDamageBook, grades[fixedDamageBook] ?? 1)?.buff as number[][] | undefined;
  if (!skill) return { chance: 0, damage: 0 };
  return { chance: (buff?.[0]?.[1] ?? 0) / 10_000, damage: findRow('skillLvs', skill)?.damageB ?? 0 };
}

function propertiesOf({ rank, star, skills, grades, formations }: Progress): Record<number, number> {
  const total = sum([
    findRow('partners', rank)!.properties as Properties,
    star ? (starRow(rank, star)!.properties as Properties) : {},
    ...Object.values(skills).map(skillGains),
    ...Object.keys(skills).map((slot) => gradeBuff(Number(slot), grades[Number(slot)] ?? 1)),
    ...Object.entries(formations).map(([type, level]) => formationGains(Number(type), level)),
  ]);
  for (const [share, grows] of shares) {
    const factor = 1 + (total.get(share) ?? 0) / 10_000;
    for (const id of grows) total.set(id, Math.round((total.get(id) ?? 0) * factor));
  }
  return Object.fromEntries(total);
}

const formationGains = (type: number, level: number): Properties =>
  (formationRow(type, level)?.properties ?? {}) as Properties;

const skillGains = (skillLevelId: number): Properties =>
  Object.fromEntries(
    ((findRow('skillLvs', skillLevelId)?.property ?? []) as number[][]).map(([id, amount]) => [id, amount]),
  );

/** What the grade of a slot lends him for good. */
function gradeBuff(slot: number, grade: number): Properties {
  const [[buffId] = []] = (gradeRow(slot, grade)?.buff ?? []) as number[][];
  if (slot === fixedDamageBook || !buffId) return {};
  return Object.fromEntries((findRow('buffs', buffId)?.buffValue ?? []) as [number, number][]);
}

/** What he gives his owner. */
function roleGains({ rank, star, skills, grades }: Progress): Properties {
  const share = gameConf.partnerSkillModePropertyAddition / 10_000;
  const ofSkills = [...sum(Object.values(skills).map(skillGains))].map(([id, amount]) => [
    id,
    amount * share,
  ]);
  const books = [...rowsOf('partnerBooks').keys()].map(Number);
  return Object.fromEntries(
    sum([
      findRow('partners', rank)!.roleProperties as Properties,
      star ? (starRow(rank, star)!.roleProperties as Properties) : {},
      Object.fromEntries(ofSkills),
      ...books.map((book) => (gradeRow(book, grades[book] ?? 1)?.roleProperties ?? {}) as Properties),
    ]),
  );
}

// ---------------------------------------------------------------- how he grows

/** Each slot comes with the skill of its book. */
function openSlots(progress: Progress): void {
  for (let rank = 1; rank <= progress.rank; rank++) {
    const slot = findRow('partners', rank)!.skillOpen!;
    if (!slot) continue;
    progress.skills[slot] ??= bookOf(slot)!.skillLvId!;
    progress.grades[slot] ??= 1;
  }
}

function activate(player: Player): void {
  const progress = player.part(progressOf);
  if (progress.active) return;
  if (player.level < partnerLevel()) throw new Refusal(1, `需要达到${partnerLevel()}级`);
  progress.active = true;
  openSlots(progress);
  powerChanged(player);
  player.part(whereaboutsOf).scene?.partnerChanged(player, true);
}

function activePartner(player: Player): Progress {
  const progress = player.part(progressOf);
  if (!progress.active) throw new Refusal(1, '尚未激活战将');
  return progress;
}

function advance(player: Player, progress: Progress): pb.Goods {
  const row = findRow('partners', progress.rank)!;
  if (!findRow('partners', progress.rank + 1)) throw new Refusal(1, '已达最高等级');
  if (!meets(player, row.condition)) throw new Refusal(1, '未达到升阶条件');
  const goods = player.take(...(row.rankConsume as Stack[]));
  progress.rank++;
  progress.star = 0;
  openSlots(progress);
  powerChanged(player);
  return goods;
}

/** Takes the price of one step, or of as many as the player can pay. */
function buySteps(
  player: Player,
  isAll: boolean,
  priceOf: (step: number) => readonly Stack[] | undefined,
): { steps: number; goods: pb.Goods } {
  const costs: Stack[] = [];
  const canPay = (price: readonly Stack[]): boolean =>
    [...sum([...costs, ...price].map(([id, count]) => ({ [id]: count })))].every(
      ([id, count]) => player.owned(id) >= count,
    );
  let steps = 0;
  for (let price = priceOf(0); price && (steps === 0 || (isAll && canPay(price))); price = priceOf(steps)) {
    costs.push(...price);
    steps++;
  }
  if (steps === 0) throw new Refusal(1, '已达最高等级');
  return { steps, goods: player.take(...costs) };
}

const recordAfter = (player: Player, goodsChanges: pb.Goods) => {
  powerChanged(player);
  player.part(whereaboutsOf).scene?.partnerChanged(player);
  return { partner: partnerOf(player), goodsChanges };
};

export const partner: Feature = {
  answers: {
    /** Looks at the partner, or calls him for the first time. */
    PartnerLoadReq({ activate: isCalled }, player) {
      if (isCalled) activate(player);
      return new pb.PartnerLoadAck({ partner: partnerOf(player) });
    },

    /** A star, or from the tenth on the next rank. */
    PartnerStarUpReq(_, player) {
      const progress = activePartner(player);
      const goods =
        progress.star === starsOfRank
          ? advance(player, progress)
          : climb(player, progress, 'star', (star) => ({
              costs: starRow(progress.rank, star)!.starConsume as Stack[],
            })).goods;
      return new pb.PartnerStarUpAck(recordAfter(player, goods));
    },

    PartnerSkillUpReq({ slot, oneKey, isUpSlot }, player) {
      const { skills, grades } = activePartner(player);
      const skill = skills[slot];
      if (!skill) throw new Refusal(1, '技能尚未解锁');
      const grade = grades[slot] ?? 1;
      const { steps, goods } = buySteps(player, oneKey, (step) => {
        if (!isUpSlot) return findRow('skillLvs', skill + step + 1)?.item as Stack[] | undefined;
        return (
          gradeRow(slot, grade + step + 1) && (gradeRow(slot, grade + step)!.cost as Stack[]).slice(0, 1)
        );
      });
      if (isUpSlot) grades[slot] = grade + steps;
      else skills[slot] = skill + steps;
      return new pb.PartnerSkillUpAck(recordAfter(player, goods));
    },

    /** Another skill for a slot. What the former one had cost comes back. */
    PartnerSkillLearnReq({ slot, itemId }, player) {
      const { skills } = activePartner(player);
      const former = skills[slot];
      const book = ([...rowsOf('partnerBooks').values()] as Row<'partnerBooks'>[]).find(
        (row) => row.itemId === itemId,
      );
      if (!former || !book) throw new Refusal(1, '技能尚未解锁');
      const familyOf = (skillLevelId: number): number => Math.floor(skillLevelId / 1000);
      if (Object.values(skills).some((id) => familyOf(id) === familyOf(book.skillLvId!)))
        throw new Refusal(1, '已习得此技能');
      const gains = (findRow('skillLvs', former)?.skillReturn ?? []) as Stack[];
      const goods = player.trade({ costs: [[itemId, 1]], gains });
      skills[slot] = book.skillLvId!;
      return new pb.PartnerSkillLearnAck(recordAfter(player, goods));
    },

    PartnerMatrixLvlReq({ matrixType }, player) {
      const { formations } = activePartner(player);
      const row = findRow('partnerMatrixs', matrixType);
      if (!row) throw new Refusal(1, '法阵不存在');
      const { goods } = climb(player, formations, matrixType, (level) => {
        if (level > formationLevels) return undefined;
        return { costs: (level === 1 ? row : formationRow(matrixType, level - 1)!).consume as Stack[] };
      });
      return new pb.PartnerMatrixLvlAck(recordAfter(player, goods));
    },

    PartnerMatrixSetReq({ matrixType }, player) {
      const progress = activePartner(player);
      if (!progress.formations[matrixType]) throw new Refusal(1, '尚未激活此法阵');
      progress.formation = matrixType;
      looksChanged(player);
      return new pb.PartnerMatrixSetAck({ matrixType });
    },
  },

  power(player) {
    const progress = player.part(progressOf);
    const formations = Object.entries(progress.formations).map(
      ([type, level]) => formationRow(Number(type), level)!.roleProperties as Properties,
    );
    return {
      [moduleId.petEnter]: progress.active ? roleGains(progress) : {},
      [moduleId.partnerMatrix]: Object.fromEntries(sum(formations)),
    };
  },

  display(player) {
    const { formation } = player.part(progressOf);
    return formation ? { partnerMatrixId: formation } : {};
  },

  master(player) {
    const progress = player.part(progressOf);
    Object.assign(progress, { rank: 5, star: 3, active: true, formations: { 1: 10, 2: 3 }, formation: 1 });
    openSlots(progress);
    Object.assign(progress.skills, { 1: progress.skills[1]! + 4 });
    progress.grades[1] = 3;
  },

  login: (player) => ({ partner: partnerOf(player) }),
};

const partnerLevel = (): number => findRow('moduleOpens', moduleId.petEnter)!.condition![0]![1];
