/*
 * Covers the heirlooms: requests to change, improve, buy and smelt them, questions about better
 * pieces and affordable levels, and the properties and skill of their suits. Worn pieces and those
 * in the bag live in one collection and are told apart by their owner. Changing or improving a
 * piece passes through `takePieces`, which updates that collection and then sends
 * `INHERIT_CHANGED`; the remaining functions read the player's record and the tables.
 */
import { Data, rowsOf } from '#data';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { mainRoleOwner } from '../../core/player/collections/EquipItem';
import { InheritItem } from '../../core/player/collections/InheritItem';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { keyValueListToMap } from '../../shell/records';
import type { Amounts } from '../props/propTexts';

const weaponPart = 1;
/**
 * Row ids of suits are this plus the level, so level 1 is row 1001.
 */
const firstSuitRow = 1000;

const player = () => gameGlobal.manager.player.me;
/**
 * No owner means the piece is not worn, so a worn piece is never counted as material or offered as
 * a better one.
 */
const inBag = (type: number): InheritItem[] =>
  player().inherit.filter((piece) => !piece.owner && piece.type === type);

export const getInheritWorn = (type: number): InheritItem | undefined =>
  player().inherit.find((piece) => piece.owner === mainRoleOwner && piece.type === type);

// ---------------------------------------------------------------- requests

export async function reqInheritEquipChange(id: number, pos: number): Promise<boolean> {
  return takePieces(await claim(new pb.InheritEquipChangeReq({ id, pos })));
}
export async function reqInheritEquipUpdate(pos: number): Promise<boolean> {
  return takePieces(await claim(new pb.InheritEquipUpdateReq({ pos })));
}
export async function reqInheritEquipBuy(id: number): Promise<boolean> {
  // True says that the purchase went through. The collection is not updated here, nor is
  // `INHERIT_CHANGED` sent; the same goes for smelting.
  return (await claim(new pb.InheritEquipBuyReq({ id }), { show: 'dialog' })) !== null;
}
export async function reqInheritEquipSmelt(ids: number[]): Promise<boolean> {
  return (await claim(new pb.InheritEquipSmeltReq({ ids }), { show: 'lines' })) !== null;
}

function takePieces(answer: { inheritEquips: pb.InheritEquip[] } | null): boolean {
  if (!answer) return false;
  // Must come before the event, or listeners would read the old pieces.
  player().inherit.updateData(answer.inheritEquips);
  eventBus.event(GameEvent.INHERIT_CHANGED);
  return true;
}

// ---------------------------------------------------------------- pieces

/** Pieces of the bag are what a level costs; a better one counts for more. */
export const getInheritLvUpCount = ({ type }: InheritItem): number =>
  inBag(type).reduce((sum, { quality }) => sum + quality, 0);

export function chcekInheritCanLevelUp(piece: InheritItem | null | undefined): boolean {
  // Without a row for the next quality the piece is at its end, and the answer is no however much
  // the bag holds.
  if (!piece || !getInheritLevelUpItemByType(piece.type, piece.quality + 1)) return false;
  return getInheritLvUpCount(piece) >= piece.lvlUpCost.value;
}

/** The best that lies in the bag, if it beats what is worn. */
export function getBetterInherit(type: number): InheritItem | null {
  // Highest grade first. An empty bag leaves `best` undefined, which ends in null like a best
  // piece that is no promotion.
  const [best] = inBag(type).sort((one, other) => other.grade - one.grade);
  return best?.isPromotion ? best : null;
}
export const checkInheritHasBetter = (type: number): boolean => getBetterInherit(type) !== null;

export const checkInheritCanExchange = (): boolean =>
  rowsOf(Data.exchange, Data.getExchange).some(({ costItem }) => checkCostsEnough(costItem));

/**
 * Builds a sample piece from the tables, not one the player owns. Where several rows share part
 * and grade, the last one counts; null if there is none.
 */
export function getInheritLevelUpItemByType(type: number, grade: number): InheritItem | null {
  const row = rowsOf(Data.spreadEquips, Data.getSpreadEquip).findLast(
    (each) => each.part === type && each.grade === grade,
  );
  return row ? pieceOf(row) : null;
}
export function getInheritItemById(id: number): InheritItem | null {
  const row = Data.getSpreadEquip(id);
  // An unknown id gives null and not an empty piece.
  return row && pieceOf(row);
}
const pieceOf = ({ id, part }: Data.SpreadEquip): InheritItem =>
  InheritItem.create(new pb.InheritEquip({ index: id, pos: part }));

// ---------------------------------------------------------------- suits

const suitRow = (level: number): Data.SpreadEquipSet | null => Data.getSpreadEquipSet(firstSuitRow + level);

/** What the suit gives through a part, and what its next stage will. */
export function getInheritSuitProps(part: number): Amounts[] {
  // A part without a suit shows what the first level would give.
  const level = player().inheritSuits[part] || 1;
  const current = suitRow(level);
  // A suit row has three part columns with matching property columns. A part found in `part2`
  // takes its values from `properties2`; one found nowhere yields a single empty record.
  const column = ([1, 2, 3] as const).find((n) => current?.[`part${n}`] === part);
  if (!current || !column) return [{}];
  const propertiesOf = (row: Data.SpreadEquipSet): Amounts => keyValueListToMap(row[`properties${column}`]);
  // At level 2 the rows are 1002 and 1003. With no suit yet, level 1 is itself what lies ahead, so
  // row 1001 stands alone. At the last level there is no later row, and again just one record is
  // returned.
  const next = player().inheritSuits[part] ? suitRow(level + 1) : null;
  const later = next ? propertiesOf(next) : {};
  return Object.keys(later).length ? [propertiesOf(current), later] : [propertiesOf(current)];
}

/**
 * Goes from the suit row over its passive trigger to a skill level id; 0 if any link is missing.
 */
const skillOf = (row: Data.SpreadEquipSet | null | undefined): number =>
  (row?.psvId && Data.getPassiveTrigger(row.psvId)?.psvSkillLvlId) || 0;

/** The skill of the weapon's suit, or that of its next stage. */
export function getCurInheritSkill(next = false): number {
  const level = player().inheritSuits[weaponPart];
  // With a suit at level 3, `next` reads row 1004. Past the last level the row is null and the
  // result 0, the same as without a suit.
  return level ? skillOf(suitRow(level + (next ? 1 : 0))) : 0;
}

/** Its level; as long as there is no suit, what the first one will bring. */
export const getInheritSkillLevel = (): number =>
  getCurInheritSkill() || skillOf(rowsOf(Data.spreadEquipSets, Data.getSpreadEquipSet)[0]);

/**
 * `getInheritSkillLevel` returns the id of a skill level row, not a plain level, which is why it
 * can serve as the key here. 0 stands for no skill.
 */
export const getCurInheritShowSkillId = (): number => Data.getSkillLv(getInheritSkillLevel())?.skillID ?? 0;
