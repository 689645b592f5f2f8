/*
 * Turns table rows, a level and chance into the numbers of a piece: its properties, its score and
 * the next level at which it grows. Growing pieces read a row picked by level, others their own
 * row; the rolled `props` are then added, and the score is taken from both. `valueNewPieces` runs
 * this chain on fresh goods and writes the results into them. Washing uses the same roll and score
 * again for worn pieces.
 */
import type { pb } from '#pb';
import { propId } from '../../../src/shell/constants/propId';
import { growsUpTo } from '../../tables/content/equipment';
import { combatOf, powerAt } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { sum } from '../core/hero';
import type { Properties } from '../feature';
import type { Player } from '../player';

/** Of the role's power at the piece's stage, for each step of its quality. */
const randomShare = 0.003;
/** For each stage. */
const specialMaxima = {
  [propId.accuracy]: 2,
  [propId.agility]: 2,
  [propId.criticalLevel]: 3,
  [propId.toughness]: 3,
};
/**
 * A roll of this colour gives the full maximum, as colours are sixths of it.
 */
const topColor = 6;
const mostProps = 6;

/**
 * The `!` holds only while the index has a row in the table.
 */
export const equipRow = ({ index }: pb.Equip): Row<'equipments'> => findRow('equipments', index)!;

/** Pieces of one kind grow with whoever wears them, up to a level of their own. */
export const growsWithOwner = (piece: pb.Equip): boolean => Boolean(equipRow(piece).specialType);
const topOf = (piece: pb.Equip): number => growsUpTo(equipRow(piece).type!);
/**
 * The row's key is the index followed by the level in four digits: index 7001 at role level 85,
 * with a top of 80, reads 70010080. Undefined sends the callers back to the piece's own row.
 */
const growthOf = (piece: pb.Equip, roleLevel: number): Row<'EquipGrowUps'> | undefined => {
  if (!growsWithOwner(piece)) return undefined;
  const level = Math.min(roleLevel, topOf(piece));
  return findRow('EquipGrowUps', Number(`${piece.index}${String(level).padStart(4, '0')}`));
};
export const basePropertiesOf = (piece: pb.Equip, level: number): Properties =>
  (growthOf(piece, level) ?? equipRow(piece)).properties ?? {};
export const stageOf = (piece: pb.Equip, level: number): number =>
  (growthOf(piece, level) ?? equipRow(piece)).stage!;

export const propertiesOf = (piece: pb.Equip, level: number): Properties =>
  Object.fromEntries(sum([basePropertiesOf(piece, level), Object.fromEntries(piece.props)]));

export const scoreOf = (piece: pb.Equip, level: number): number => combatOf(propertiesOf(piece, level));

/**
 * Other pieces count as level 10 * stage, whoever wears them. At level 75 an amount of 3 gives
 * ceil(22.5) = 23. The special maxima come last, so they win over a power entry with the same id.
 */
export function maximaOf(piece: pb.Equip, roleLevel: number): Map<number, number> {
  const { stage = 1, grade = 1 } = equipRow(piece);
  const level = growsWithOwner(piece) ? Math.min(roleLevel, topOf(piece)) : 10 * stage;
  const special = Object.entries(specialMaxima).map(
    ([id, amount]) => [Number(id), Math.ceil((amount * level) / 10)] as const,
  );
  const power = Object.entries(powerAt(level, randomShare * grade));
  return new Map([...power.map(([id, amount]) => [Number(id), amount] as const), ...special]);
}

/** Some of the possible properties; the colour tells how near each is to its maximum. */
export function rollProps(piece: pb.Equip, { clock, level }: Player): Pick<pb.Equip, 'props' | 'propColors'> {
  const maxima = [...maximaOf(piece, level)];
  const props = new Map<number, number>();
  const propColors = new Map<number, number>();
  for (let left = clock.between(1, mostProps); left > 0; left--) {
    // Splicing takes the drawn entry out, so no property is rolled twice.
    const [[id, maximum] = [0, 0]] = maxima.splice(clock.between(0, maxima.length - 1), 1);
    const color = clock.between(1, topColor);
    propColors.set(id, color);
    // A maximum of 16 in colour 4 gives round(10.67) = 11. The lower bound keeps small maxima from
    // rounding to 0.
    props.set(id, Math.max(1, Math.round((maximum * color) / topColor)));
  }
  return { props, propColors };
}

/** Pieces that grow get other random properties at every tenth level: the next one, or 0 when there is none. */
const levelsOfGrowth = 10;
/**
 * Level 34 answers 40, and level 40 already answers 50.
 */
export const growsAt = (piece: pb.Equip, level: number): number =>
  growsWithOwner(piece) && level < topOf(piece)
    ? levelsOfGrowth * (Math.floor(level / levelsOfGrowth) + 1)
    : 0;

/** New pieces come with all that the player compares them by. */
export function valueNewPieces(goods: pb.Goods, player: Player): void {
  for (const equip of goods.equips) {
    // The roll must come first, since the score reads `props`. From here on `equip.grade` is that
    // score, while the row's `grade` remains the quality.
    Object.assign(equip, rollProps(equip, player));
    equip.grade = scoreOf(equip, player.level);
    equip.growUpLvl = growsAt(equip, player.level);
  }
  for (const gem of goods.gems) gem.combat = combatOf(findRow('GemStones', gem.itemIdx)?.property ?? {});
  for (const rune of goods.zodiacs) rune.combat = combatOf(runeRow(rune).properties ?? {});
  for (const piece of goods.gossips) piece.combat = combatOf(gossipRow(piece).properties ?? {});
  for (const piece of goods.inheritEquips) piece.combat = combatOf(heirloomProperties(piece));
}

export const runeRow = ({ index }: pb.ZodiacRune): Row<'ZodiacRunes'> => findRow('ZodiacRunes', index)!;
export const gossipRow = ({ index }: pb.Gossip): Row<'Gossips'> => findRow('Gossips', index)!;
export const heirloomRow = ({ index }: pb.InheritEquip): Row<'spreadEquips'> =>
  findRow('spreadEquips', index)!;
export const heirloomProperties = (piece: pb.InheritEquip): Properties =>
  Object.fromEntries(heirloomRow(piece).properties ?? []);
