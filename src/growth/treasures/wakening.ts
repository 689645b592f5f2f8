/*
 * Finds the awakening a treasure is at, what it adds, and whether a further step is open to the
 * player. The awakenings of the various treasures share one table with ids from 1, while levels
 * and stages come from the player's collection. `canRaiseTreasure` brings both ways of growing
 * together.
 */
import { Data } from '#data';
import type { Amounts } from '../../items/props/propTexts';
import { checkCostsEnough } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { mapAmounts } from '../shared/sumAmounts';
import { stageOf, treasureKinds, treasureRowId } from './treasureKinds';

/** The row of an awakening, and the next of the same treasure. */
export interface Wakening {
  row: Data.TreasureWaken;
  next: Data.TreasureWaken | null;
}

/**
 * Goes through the table by id; null if no row has this kind and level.
 */
export function findWakening(kind: number, level: number): Wakening | null {
  for (let id = 1; id <= Data.maxTreasureWakens; id++) {
    const row = Data.getTreasureWaken(id);
    if (row?.type === kind && row.level === level) return { row, next: nextOf(row) };
  }
  return null;
}

export function wakeningAt(id: number): Wakening | null {
  const row = Data.getTreasureWaken(id);
  return row && { row, next: nextOf(row) };
}

/**
 * Relies on the awakenings of a treasure having consecutive ids in rising order. After the last
 * one comes another type or no row, and both give null.
 */
function nextOf({ id, type }: Data.TreasureWaken): Data.TreasureWaken | null {
  const next = Data.getTreasureWaken(id + 1);
  return next?.type === type ? next : null;
}

export const canWaken = ({ row, next }: Wakening, stage: number): boolean =>
  next !== null && stage >= row.stageNeed && checkCostsEnough(row.item);

/** "战轮总属性+5%" */
export const bonusText = ({ type, propertyPercent }: Data.TreasureWaken): string =>
  `${treasureKinds[type]!.name}总属性+${propertyPercent / 100}%`;

/**
 * Percentages are in hundredths and amounts are rounded up: 101 with 500, which is 5%, gives
 * 106.05 and so 107.
 */
export function withBonus(properties: Amounts, { propertyPercent }: Data.TreasureWaken): Amounts {
  return mapAmounts(properties, (amount) => Math.ceil((amount * (10_000 + propertyPercent)) / 10_000));
}

/** What the player has of a treasure; one that is still locked is at level 0. */
export function ownTreasure(kind: number): { level: number; combat: number; wakenLv: number } {
  return gameGlobal.manager.player.me.treasures.get(kind) ?? { level: 0, combat: 0, wakenLv: 0 };
}

/**
 * Level 21 is in stage 3; a locked treasure is in stage 0.
 */
export const ownStage = (kind: number): number => stageOf(ownTreasure(kind).level);

/** By a level, or by awakening it. One that is locked can always be taken. */
export async function canRaiseTreasure(kind: number): Promise<boolean> {
  const { level, wakenLv } = ownTreasure(kind);
  const id = treasureRowId(kind, level);
  const [row, next] = await Data.getTreasureAsync([id, id + 1]);
  // At level 0 there is no present row but a next one, which gives true; at the last level the
  // next one is missing, which gives false.
  if (!next || !row) return Boolean(next);
  if (!gameGlobal.manager.condition.checkIsEnough(row.condition)) return false;
  const wakening = findWakening(kind, wakenLv);
  return checkCostsEnough(row.item) || (wakening !== null && canWaken(wakening, stageOf(level)));
}
