/*
 * Decides which runes the main role should put on, which ones are given up for a new one, and
 * which suits the worn ones make. All of it starts from the player's rune list, where a rune
 * without an owner lies in the bag. Wearing and composing send a request and announce the change
 * once the answer is in, and composing can go straight on to wearing its product. Meanwhile a flag
 * on the quick use manager holds back the rune check there.
 */
import { Data, rowsOf } from '#data';
import { timers } from '#engine';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { mainRoleOwner } from '../../core/player/collections/EquipItem';
import type { ZodiacItem } from '../../core/player/collections/ZodiacItem';
import { BagTag } from '../../shell/constants/itemKinds';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { type KeyValue, sumByKey } from '../../shell/records';

const badges = [10, 9];
const composeBadges = [10];
/**
 * The highest grade that the suit functions work with: worn grades 3 and 4 still give 2, grades 3
 * and 1 give 1, and nothing worn gives 2.
 */
const suitGrade = 2;
const settleMs = 1000;

const player = () => gameGlobal.manager.player.me;
const wornRunes = (): ZodiacItem[] => player().zodiacs.filter(({ owner }) => owner === mainRoleOwner);

// ---------------------------------------------------------------- wearing

export const getZodiacSuitActiveNum = (): number => wornRunes().length;

/** Of several better runes the newest. */
export function getBetterZodiacs(type: number): ZodiacItem | null {
  const { zodiacs, level } = player();
  const worn = wornRunes().find(({ zodiacType }) => zodiacType === type);
  // An empty place counts as grade -1, so that even a rune of grade 0 is better.
  const better = zodiacs.filter(
    (rune) =>
      !rune.owner &&
      rune.zodiacType === type &&
      rune.config.levelNeed <= level &&
      rune.grade > (worn?.grade ?? -1),
  );
  // The last in the list, not the one of the highest grade: with grade 1 worn and grades 3 and 2
  // in the bag, in this order, it is the 2.
  return better.at(-1) ?? null;
}
export const checkCanEquipBetterZodiacs = (type: number): boolean => getBetterZodiacs(type) !== null;

export async function reqZodiacRuneChange(id: number): Promise<boolean> {
  const answer = await claim(new pb.ZodiacRuneChangeReq({ id }));
  if (!answer) return false;
  // Suits and runes are both stored before the events, so that listeners find the two up to date.
  player().updateZodiacsSuits(answer.effectIds);
  player().zodiacs.updateData(answer.zodiacs);
  eventBus.event(GameEvent.ZODIACS_CHANGED);
  eventBus.event(GameEvent.BADGE_UPDATE, badges);
  return true;
}

// ---------------------------------------------------------------- composing

export const getZodiacCountsById = (itemId: number): number =>
  player().zodiacs.filter((rune) => rune.itemId === itemId).length;

export function checkCanComposeZodiacs(row: Data.ZodiacRuneCompose | null): boolean {
  const needed = sumByKey(row?.costItemId ?? []);
  // `every` is true for an empty list. Without the test of the length a missing row would pass as
  // one that can be composed.
  return needed.length > 0 && needed.every(({ key, value }) => getZodiacCountsById(key) >= value);
}
export const checkSuitGradeZodiacsCanCompose = (rows: readonly Data.ZodiacRuneCompose[]): boolean =>
  rows.some(checkCanComposeZodiacs);

/**
 * A target without a rune row needs no level and so counts as wearable.
 */
const canWear = (itemId: number): boolean => (Data.getZodiacRune(itemId)?.levelNeed ?? 0) <= player().level;

/**
 * The runes that are given up. Worn ones go first, as the product takes their place; runes of the bag do when
 * the role can't wear the product (`target`) yet.
 */
export function getZodiacCostIds(costs: readonly KeyValue[], target = 0): number[] {
  // Factor for sorting by owner, which is 0 in the bag: -1 puts higher owner numbers first, 1 puts
  // the bag first.
  const wornFirst = canWear(target) ? -1 : 1;
  const ids: number[] = [];
  for (const { key, value } of costs) {
    // Anything but a rune goes in by its item id, once and whatever the `value`; runes go in by
    // their own ids.
    if (Data.getItem(key)?.bagTag !== BagTag.zodiac) {
      ids.push(key);
      continue;
    }
    // Runes that are picked already are passed over, so that two costs of the same item don't take
    // one rune twice.
    const free = player()
      .zodiacs.filter(({ itemId, id }) => itemId === key && !ids.includes(id))
      .sort((one, other) => (one.owner - other.owner) * wornFirst);
    // With too few runes the list is just shorter; nothing here reports it.
    ids.push(...free.slice(0, value).map(({ id }) => id));
  }
  return ids;
}

/** A better product is put on at once. Quick use keeps still until everything has settled. */
export async function reqZodiacRuneMerge(target: number, ids: number[]): Promise<boolean> {
  const { quickUse } = gameGlobal.manager;
  const ignoredBefore = quickUse.ignorZodiacCheck;
  // Set before the request goes out, so that it already holds when the answer brings the product.
  quickUse.ignorZodiacCheck = true;
  const answer = await claim(new pb.ZodiacRuneMergeReq({ target, ids }), {
    show: 'dialog',
    badges: composeBadges,
  });
  if (!answer) {
    // Nothing was composed, so the flag goes back to what it was, which needn't be false.
    quickUse.ignorZodiacCheck = ignoredBefore;
    return false;
  }
  // Covers the two returns below that don't clear the flag themselves.
  timers.once(settleMs, quickUse, clearFlag);
  eventBus.event(GameEvent.ZODIACS_CHANGED);
  if (wornRunes().some(({ itemId }) => itemId === target)) return true;
  const product = player().zodiacs.find(({ itemId, owner }) => itemId === target && !owner);
  if (!product) return true;
  if (product.isPromotion && canWear(target)) await reqZodiacRuneChange(product.id);
  clearFlag();
  return true;
}

export function clearFlag(): void {
  gameGlobal.manager.quickUse.ignorZodiacCheck = false;
}

// ---------------------------------------------------------------- suits

export const getMinZodiacsGrade = (): number =>
  Math.min(suitGrade, ...wornRunes().map(({ config }) => config.grade));

/** One for each animal: what is worn, or what would belong there. */
export function getCurAllSuitZodiacs(): Data.ZodiacRune[] {
  // Worn runes are entered first, so a row of the table only fills a type of which none is worn.
  const runes = new Map(wornRunes().map(({ config }) => [config.zodiacType, config]));
  const grade = getMinZodiacsGrade();
  for (const row of rowsOf(Data.ZodiacRunes, Data.getZodiacRune)) {
    if (row.grade === grade && !runes.has(row.zodiacType)) runes.set(row.zodiacType, row);
  }
  return [...runes.values()].sort((one, other) => one.zodiacType - other.zodiacType);
}

/** The suits of the present grade, active ones in their places. */
export function getZodiacSuitIds(): Data.ZodiacRuneSet[] {
  const grade = getMinZodiacsGrade();
  const byNumber = (one: Data.ZodiacRuneSet, other: Data.ZodiacRuneSet): number => one.num - other.num;
  const suits = rowsOf(Data.ZodiacRuneSets, Data.getZodiacRuneSet)
    .filter((row) => row.grade === grade)
    .sort(byNumber);
  // An active suit replaces the one at the same index, which is why the list has to be sorted by
  // `num` before. An id without a row leaves the suit that was there.
  player().zodiacsSuits.forEach((id, index) => {
    suits[index] = Data.getZodiacRuneSet(id) ?? suits[index]!;
  });
  // An unknown id beyond the end of the list leaves an undefined entry, which is dropped here. The
  // second sort is needed because the replacements bring their own `num`.
  return suits.filter(Boolean).sort(byNumber);
}

/**
 * A suit without a row or with skill 0 adds nothing, as `flatMap` dissolves the empty list.
 */
export const getCurZodiacsActiveSkill = (setIds: readonly number[]): number[] =>
  setIds.flatMap((id) => Data.getZodiacRuneSet(id)?.skillId || []);
