/*
 * Answers what a player does with his partner: calls him, raises his stars, ranks, skills and
 * grades, and learns and sets formations. Requests that change him, apart from the first call,
 * pass through activePartner, then pay, and then change the shared progress; payment comes from
 * climb, buySteps, take or trade. After that the power is counted anew and the scene is told,
 * mostly through recordAfter. The progress and the formulas that read it come from partnerRecord.
 */
import { pb } from '#pb';
import { rowsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { looksChanged, powerChanged, sum } from '../core/hero';
import { meets } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player, Stack } from '../player';
import { whereaboutsOf } from '../scene/whereabouts';
import {
  effectInUse,
  formationRow,
  gradeRow,
  type PartnerProgress,
  partnerOf,
  partnerProgress,
  roleGains,
  starRow,
  starsOfRank,
} from './partnerRecord';

const formationLevels = 10;

/** Each slot comes with the skill of its book. */
function openSlots(progress: PartnerProgress): void {
  for (let rank = 1; rank <= progress.rank; rank++) {
    const slot = findRow('partners', rank)!.skillOpen!;
    if (!slot) continue;
    progress.skills[slot] ??= findRow('partnerBooks', slot)!.skillLvId!;
    progress.grades[slot] ??= 1;
  }
}

function activate(player: Player): void {
  const progress = player.part(partnerProgress);
  // Calling him twice is no error and changes nothing.
  if (progress.active) return;
  if (player.level < partnerLevel()) throw new Refusal(1, `需要达到${partnerLevel()}级`);
  // Must be set before powerChanged, as the power of the partner is empty while he is not active.
  progress.active = true;
  openSlots(progress);
  powerChanged(player);
  player.part(whereaboutsOf).scene?.partnerChanged(player, true);
}

function activePartner(player: Player): PartnerProgress {
  const progress = player.part(partnerProgress);
  if (!progress.active) throw new Refusal(1, '尚未激活战将');
  return progress;
}

function advance(player: Player, progress: PartnerProgress): pb.Goods {
  const row = findRow('partners', progress.rank)!;
  if (!findRow('partners', progress.rank + 1)) throw new Refusal(1, '已达最高等级');
  if (!meets(player, row.condition)) throw new Refusal(1, '未达到升阶条件');
  // Payment comes after both checks and before any change, so a refusal leaves rank and stars as
  // they were. The price stands in the row of the rank that is left, not of the one reached.
  const goods = player.take(...row.rankConsume!);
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
  // Adds the next price to all that is already chosen, because steps often want the same item.
  // With 5 books, a step for 2 and one for 4 would each be payable alone, but not together.
  const canPay = (price: readonly Stack[]): boolean =>
    [...sum([...costs, ...price].map(([id, count]) => ({ [id]: count })))].every(
      ([id, count]) => player.owned(id) >= count,
    );
  let steps = 0;
  // The first step is accepted without asking canPay, so a player who cannot afford it is left to
  // take, below. Further steps need isAll and enough goods. No price means that there is no such
  // step and ends the loop.
  for (let price = priceOf(0); price && (steps === 0 || (isAll && canPay(price))); price = priceOf(steps)) {
    costs.push(...price);
    steps++;
  }
  // No step at all means that even the first had no price, so the top was reached before.
  if (steps === 0) throw new Refusal(1, '已达最高等级');
  return { steps, goods: player.take(...costs) };
}

/**
 * Must run after the progress has changed: the power, the scene and the record in the answer all
 * show the new state.
 */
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
              costs: starRow(progress.rank, star)!.starConsume!,
            })).goods;
      return new pb.PartnerStarUpAck(recordAfter(player, goods));
    },

    PartnerSkillUpReq({ slot, oneKey, isUpSlot }, player) {
      const { skills, grades } = activePartner(player);
      const skill = skills[slot];
      if (!skill) throw new Refusal(1, '技能尚未解锁');
      const grade = grades[slot] ?? 1;
      const { steps, goods } = buySteps(player, oneKey, (step) => {
        // The ids of a skill's levels follow each other, so adding the steps finds the next level.
        // The price of a level stands in its own row.
        if (!isUpSlot) return findRow('skillLvs', skill + step + 1)?.item;
        // Unlike a level, a grade is priced in the row that is left, so the next row is looked up
        // just to see that it exists. Only the first entry of the cost is charged.
        return gradeRow(slot, grade + step + 1) && gradeRow(slot, grade + step)!.cost!.slice(0, 1);
      });
      if (isUpSlot) grades[slot] = grade + steps;
      else skills[slot] = skill + steps;
      return new pb.PartnerSkillUpAck(recordAfter(player, goods));
    },

    /** Another skill for a slot. What the former one had cost comes back. */
    PartnerSkillLearnReq({ slot, itemId }, player) {
      const { skills } = activePartner(player);
      const former = skills[slot];
      const book = [...rowsOf('partnerBooks').values()].find((row) => row.itemId === itemId);
      if (!former || !book) throw new Refusal(1, '技能尚未解锁');
      // Drops the level from an id: 1_202_005 and 1_202_001 both give 1202, so a skill counts as
      // known at whatever level.
      const familyOf = (skillLevelId: number): number => Math.floor(skillLevelId / 1000);
      // Looks at all slots, this one too, so no skill can be held twice or learnt over itself.
      if (Object.values(skills).some((id) => familyOf(id) === familyOf(book.skillLvId!)))
        throw new Refusal(1, '已习得此技能');
      const gains = findRow('skillLvs', former)?.skillReturn ?? [];
      // One trade takes the book and gives back the return of the former skill. The slot then
      // starts with the level of the book but keeps its grade.
      const goods = player.trade({ costs: [[itemId, 1]], gains });
      skills[slot] = book.skillLvId!;
      return new pb.PartnerSkillLearnAck(recordAfter(player, goods));
    },

    PartnerMatrixLvlReq({ matrixType }, player) {
      const { formations } = activePartner(player);
      const row = findRow('partnerMatrixs', matrixType);
      if (!row) throw new Refusal(1, '法阵不存在');
      // The first level is paid by the row of the formation, later ones by the row of the level
      // before: level 2 of formation 1 reads row 10001. Past the tenth no price is given.
      const { goods } = climb(player, formations, matrixType, (level) => {
        if (level > formationLevels) return undefined;
        return { costs: (level === 1 ? row : formationRow(matrixType, level - 1)!).consume! };
      });
      return new pb.PartnerMatrixLvlAck(recordAfter(player, goods));
    },

    PartnerMatrixSetReq({ matrixType }, player) {
      const progress = activePartner(player);
      if (!progress.formations[matrixType]) throw new Refusal(1, '尚未激活此法阵');
      // Set before the calls below, since both power and display read the formation in use.
      progress.formation = matrixType;
      powerChanged(player);
      looksChanged(player);
      player.part(whereaboutsOf).scene?.partnerChanged(player);
      return new pb.PartnerMatrixSetAck({ matrixType });
    },
  },

  power(player) {
    const progress = player.part(partnerProgress);
    // Every formation learnt gives the role its own properties, whether in use or not. The effect
    // of the one in use comes on top.
    const formations = Object.entries(progress.formations).map(
      ([type, level]) => formationRow(Number(type), level)!.roleProperties!,
    );
    return {
      [moduleId.petEnter]: progress.active ? roleGains(progress) : {},
      [moduleId.partnerMatrix]: Object.fromEntries(sum([effectInUse(progress), ...formations])),
    };
  },

  display(player) {
    const { formation } = player.part(partnerProgress);
    return formation ? { partnerMatrixId: formation } : {};
  },

  master(player) {
    const progress = player.part(partnerProgress);
    Object.assign(progress, { rank: 5, star: 3, active: true, formations: { 1: 10, 2: 3 }, formation: 1 });
    // Needed before the skills are raised: it fills slot 1, and adding 4 to an empty slot would
    // give no number.
    openSlots(progress);
    Object.assign(progress.skills, { 1: progress.skills[1]! + 4 });
    progress.grades[1] = 3;
  },

  login: (player) => ({ partner: partnerOf(player) }),
};

/**
 * The level is the second number of the first condition. Being a constant, this function may stand
 * below its users only because they run after the module has loaded.
 */
const partnerLevel = (): number => findRow('moduleOpens', moduleId.petEnter)!.condition![0]![1];
