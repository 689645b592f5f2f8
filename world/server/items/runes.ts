/*
 * Lets the player wear runes, merge them into better ones and draw power from them. A worn rune is
 * one whose `owner` is the main role, and the suits are worked out anew from those runes whenever
 * they are asked for. The suits feed the power, the effect ids sent to the client and the level of
 * one skill. Whatever alters the worn runes has to call `powerChanged`.
 */
import { pb } from '#pb';
import { rowsOf } from '../../tables/build';
import { zodiacId } from '../../tables/content/items';
import { runeSkill } from '../../tables/content/skills';
import { findRow, rowWith } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Row } from '../../tables/rows';
import { mainRole, powerChanged, sum } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { runeRow } from './pieceValues';

const wornRunes = (player: Player): pb.ZodiacRune[] =>
  [...player.pieces.zodiacs.values()].filter(({ owner }) => owner === mainRole);

/** Of the suits for one number of runes the best that the worn ones make up. */
function suitsOf(player: Player): number[] {
  // A row is met when enough worn runes reach its grade. Worn grades 3, 3, 2, 2 meet a row for two
  // runes of grade 3 and one for four of grade 2; both stay, as `best` keeps one row for each
  // number of runes.
  const grades = wornRunes(player).map((rune) => runeRow(rune).grade!);
  const best = new Map<number, Row<'ZodiacRuneSets'>>();
  for (const row of rowsOf('ZodiacRuneSets').values()) {
    const isMet = grades.filter((grade) => grade >= row.grade!).length >= row.num!;
    if (isMet && row.grade! > (best.get(row.num!)?.grade ?? 0)) best.set(row.num!, row);
  }
  return [...best.values()].map(({ id }) => id!);
}

/** A whole suit lends a skill. */
export function runeSkillLevel(player: Player, skillId: number): number {
  // The boolean becomes level 1 or 0.
  return Number(
    skillId === runeSkill && suitsOf(player).some((id) => findRow('ZodiacRuneSets', id)!.skillId === skillId),
  );
}

const collection = (player: Player): pb.ZodiacRuneNtf =>
  new pb.ZodiacRuneNtf({ zodiacs: [...player.pieces.zodiacs.values()], effectIds: suitsOf(player) });

export const runes: Feature = {
  answers: {
    ZodiacRuneChangeReq({ id }, player) {
      const rune = player.pieces.zodiacs.get(id);
      if (!rune) throw new Refusal(1, '没有这枚生肖符');
      const { levelNeed = 0, zodiacType } = runeRow(rune);
      if (player.level < levelNeed) throw new Refusal(1, `需要达到${levelNeed}级`);
      // Runes of the same type give way to the new one. The rune itself is left out, or it would
      // be listed twice in the answer when it is already worn.
      const before = wornRunes(player).filter(
        (worn) => runeRow(worn).zodiacType === zodiacType && worn !== rune,
      );
      for (const worn of before) worn.owner = 0;
      rune.owner = mainRole;
      powerChanged(player);
      return new pb.ZodiacRuneChangeAck({ zodiacs: [...before, rune], effectIds: suitsOf(player) });
    },

    ZodiacRuneMergeReq({ target, ids }, player) {
      const recipe = rowWith('ZodiacRuneComposes', 'zodiacId', target);
      // The recipe raises the balance of an index and each given rune lowers it, and all must end
      // at 0. A need of four met by three leaves 1, and a rune foreign to the recipe leaves -1;
      // both are refused.
      const needed = new Map<number, number>();
      for (const [id, count] of recipe?.costItemId ?? []) needed.set(id, (needed.get(id) ?? 0) + count);
      const given = ids.map((id) => player.pieces.zodiacs.get(id));
      for (const rune of given) if (rune) needed.set(rune.index, (needed.get(rune.index) ?? 0) - 1);
      if (!recipe || [...needed.values()].some((count) => count !== 0)) throw new Refusal(1, '合成材料不足');
      // Noted before the trade uses the runes up.
      const usesWorn = given.some((rune) => rune?.owner);
      const goodsChange = player.trade({ usedUp: ids, gains: [[target, 1]] });
      if (usesWorn) {
        powerChanged(player);
        // The list is built when the callback runs, so it shows the runes and suits as they are
        // after the merge.
        setImmediate(() => player.push(collection(player)));
      }
      return new pb.ZodiacRuneMergeAck({ goodsChange });
    },
  },

  /** Wears four of a kind and has enough to compose more. */
  master(player) {
    for (const sign of [1, 2, 3, 4, 5]) player.give([zodiacId(sign, 2), 4]);
    for (const sign of [1, 2, 3, 4]) {
      const rune = [...player.pieces.zodiacs.values()].find(({ index }) => index === zodiacId(sign, 2));
      rune!.owner = mainRole;
    }
  },

  entered(player) {
    if (player.pieces.zodiacs.size) player.push(collection(player));
  },

  power(player) {
    const worn = wornRunes(player).map((rune) => runeRow(rune).properties!);
    // Without worn runes the suits are not looked up at all.
    const suits = worn.length ? suitsOf(player).map((id) => findRow('ZodiacRuneSets', id)!.properties!) : [];
    return { [moduleId.zodiac]: Object.fromEntries(sum([...worn, ...suits])) };
  },
};
