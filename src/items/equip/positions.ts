/*
 * Works out what can be improved on an equipment position and sends the requests that do it. The
 * checks read the position's record from the player, fetch the table row one level or star
 * further, and compare its requirements and costs with what the player has. Rows that the tables
 * lack are remembered in one set for both lookups. Requests go through `claim`, and each answer
 * passes through `improve`, which shows the changes before it stores them; further events for
 * other views follow after that.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { mainRoleOwner } from '../../core/player/collections/EquipItem';
import { propId } from '../../shell/constants/propId';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { type Amounts, formatProp, mergeProperties, rangeOf } from '../props/propTexts';
import { showPropChanges } from './propChanges';
import { getEquipByPos } from './wearing';

/** What is done to a position stays there, whatever is worn. */

const starsOfTier = 9;
const effectMs = 300;
const surprise = { star: 3 } as const;
const badge = { forge: 6, star: 17 } as const;

/**
 * Position 3 at level 12 gives 30012. Levels have to stay below 10,000, or they would run into the
 * keys of the next position.
 */
export const getEquipRefineIndex = (pos: number, level: number): number => 10_000 * pos + level;
/**
 * Position 3 with 12 stars gives 3012, which leaves room for 999 stars.
 */
export const getEquipStarIndex = (pos: number, stars: number): number => 1000 * pos + stars;

/**
 * Nine stars fill a level, and the ninth still belongs to it: 9 stars are level 1 with 9, 10 stars
 * are level 2 with 1. No stars give 0 and 0, as `lv &&` stops before the subtraction, which would
 * make 9 of them.
 */
export function getStarLevelDetail(stars: number): { lv: number; subLv: number } {
  const lv = Math.ceil(stars / starsOfTier);
  return { lv, subLv: lv && stars - starsOfTier * (lv - 1) };
}

/** Rows beyond the top level, which the server doesn't have; nobody has to ask twice. */
const beyondTop = new Set<string>();
type Getter<Row> = (id: number) => Promise<Row | null>;

async function findServedRow<Row>(table: string, get: Getter<Row>, id: number): Promise<Row | null> {
  // The table name is part of the key because ids of the two tables can coincide: position 1 at
  // level 5 and position 10 with 5 stars both give 10005.
  if (beyondTop.has(table + id)) return null;
  const row = await get(id);
  // Only a lookup that was answered without a row is noted. One that rejects leaves at the `await`
  // and is tried again next time.
  if (!row) beyondTop.add(table + id);
  return row;
}

/** Null for level 0 and beyond the top. */
export const getRefineRow = async (pos: number, level: number): Promise<Data.EquipRefine | null> =>
  level > 0
    ? findServedRow('refine', (id) => Data.getEquipRefineAsync(id), getEquipRefineIndex(pos, level))
    : null;
export const getStarRow = async (pos: number, stars: number): Promise<Data.StrengthenStar | null> =>
  stars > 0
    ? findServedRow('star', (id) => Data.getStrengthenStarAsync(id), getEquipStarIndex(pos, stars))
    : null;

const player = () => gameGlobal.manager.player.me;
const slotAt = (pos: number) => player().getHammer(mainRoleOwner, pos);
const isForgeOpen = (): boolean => gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.jinglian);

export async function checkEquipCanRefine(pos: number): Promise<boolean> {
  const piece = getEquipByPos(pos);
  if (!piece || !isForgeOpen()) return false;
  // A position without a record counts as level 0, so the check asks for the row of level 1.
  const row = await getRefineRow(pos, (slotAt(pos)?.refine ?? 0) + 1);
  if (!row || player().level < row.level || piece.stage < row.stageNeed) return false;
  return checkCostsEnough(row.needItems);
}

/** Stars open with refining, whatever their own key says. */
export async function checkEquipCanStar(pos: number): Promise<boolean> {
  if (!getEquipByPos(pos) || !isForgeOpen()) return false;
  const row = await getStarRow(pos, (slotAt(pos)?.star ?? 0) + 1);
  // No row means that there is no further star. This test comes first, as the others read the row.
  return row !== null && player().level >= row.levelLimit && checkCostsEnough(row.costitem);
}

/** What the stars of a position add to a piece's properties, as texts; null without stars. */
export async function getStarProps(properties: Amounts, pos: number): Promise<Record<number, string> | null> {
  const row = await getStarRow(pos, slotAt(pos)?.star ?? 0);
  const percent = row?.levelProperty ?? 0;
  if (!percent) return null;
  const texts: Record<number, string> = {};
  for (const id of mergeProperties(Object.keys(properties).map(Number))) {
    const ends = rangeOf(id);
    // A property is left out as soon as one of its ends has no value; the calculation below relies
    // on that.
    if (id === propId.attackSpeed || ends.some((end) => properties[end] === undefined)) continue;
    // Rounded down: 250 at 15 percent gives 37. The ends of a range are joined by a dash.
    texts[id] = ends.map((end) => formatProp(end, Math.floor((properties[end]! * percent) / 100))).join('-');
  }
  return texts;
}

// ---------------------------------------------------------------- improving

interface Improvement extends pb.Message {
  hero?: pb.Hero;
  ownerHammer?: pb.OwnerHammer;
}

/** The goods have been taken over already. */
function improve({ hero, ownerHammer }: Improvement, effectId: number): void {
  // Compares the answer with the properties the player still has. After `updateHeros` there would
  // be no difference left to show.
  showPropChanges(hero);
  if (ownerHammer) player().updateOwnerHammer(ownerHammer);
  player().updateHeros(hero);
  eventBus.event(GameEvent.SHOW_COMMON_EFFECT, [effectId, effectMs, 0]);
}

export async function reqEquipStrength(ownerType: number, pos: number, useDiamond: boolean): Promise<void> {
  const answer = await claim(new pb.EquipStrengthenReq({ ownerType, pos, useDiamond }), { repeats: true });
  if (!answer) return;
  improve(answer, answer.isCrit ? 15 : 6);
  // These events follow `improve`, so that their listeners find the new values in the player.
  eventBus.event(GameEvent.EQUIP_STRENGTH_EFFECT_SHOW, [answer.isCrit]);
  eventBus.event(GameEvent.EQUIP_HAMMER_CHANGED);
  eventBus.event(GameEvent.BADGE_UPDATE, badge.forge);
}

/** Tells whether the star was won; null when there was no attempt. */
export async function reqEquipUpgradeStar(ownerType: number, pos: number): Promise<boolean | null> {
  const answer = await claim(new pb.EquipUpgradeStarReq({ ownerType, pos }), { repeats: true });
  if (!answer) return null;
  // A lost attempt gets here as well: its answer is stored and announced like that of a won one,
  // and only the result differs.
  improve(answer, 8);
  eventBus.event(GameEvent.EQUIP_HAMMER_CHANGED);
  eventBus.event(GameEvent.BADGE_UPDATE, badge.star);
  gameGlobal.manager.surpriseGift.tryStartSurpriseAiActivity(surprise.star);
  return !answer.isFailed;
}

export async function reqEquipStarBreak(ownerType: number, pos: number, useDiamond: boolean): Promise<void> {
  const answer = await claim(new pb.EquipStarBreakReq({ ownerType, pos, useDiamond }));
  if (answer) improve(answer, 1);
}

export async function reqEquipUpgradeGem(ownerType: number, pos: number, useDiamond: boolean): Promise<void> {
  const answer = await claim(new pb.EquipUpgradeGemReq({ ownerType, pos, useDiamond }), { repeats: true });
  if (answer) improve(answer, 16);
}
