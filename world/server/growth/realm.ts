/*
 * Moves a player through layers, levels and steps, and turns the place reached into properties. A
 * request works out the next place and its price, pays, stores the place and has the power counted
 * anew. The place is the whole state: what was gained on the way is summed again from the rows of
 * all layers up to the present one.
 */
import { pb } from '#pb';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { powerChanged, sum } from '../core/hero';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';

/** The eight steps of a level; the breakthrough is the ninth. */
const steps = 8;
const advanceByCondition = 1;

const realmOf = () => ({ layer: 1, level: 1, index: 0 });

/**
 * Gives the live state and not a copy: later moves show through it, and just the type forbids
 * writing.
 */
export const realmPlace = (player: Player): Readonly<ReturnType<typeof realmOf>> => player.part(realmOf);

/** Moves to the next place and tells what that costs. */
function nextPlace(player: Player): { place: ReturnType<typeof realmOf>; costs: readonly Stack[] } {
  const { layer, level, index } = player.part(realmOf);
  const row = findRow('hierarchy', layer)!;
  // A layer without maxLevel is the last and has no steps to take.
  if (!row.maxLevel) throw new Refusal(1, '已达最高境界');
  if (index < steps) return { place: { layer, level, index: index + 1 }, costs: row.levelConsume! };
  if (level < row.maxLevel)
    return { place: { layer, level: level + 1, index: 0 }, costs: row.breachConsume! };
  // The same pair is read in two ways: as an item and its count to pay, or, for
  // advanceByCondition, with the value as the player level required and nothing to pay.
  const [key, value] = row.condition![0]!;
  const place = { layer: layer + 1, level: 1, index: 0 };
  if (row.advancedType !== advanceByCondition) return { place, costs: [[key, value]] };
  if (player.level < value) throw new Refusal(1, `需要达到${value}级`);
  return { place, costs: [] };
}

/** Layer and level that are complete, and the steps of the present level. */
function propertiesOf({ layer, level, index }: ReturnType<typeof realmOf>): Properties {
  const gains: Properties[] = [];
  for (let id = 1; id <= layer; id++) {
    const { levelAttribute = [], layerAttribute = [], maxLevel = 0 } = findRow('hierarchy', id)!;
    levelAttribute.forEach(([key, amount]: readonly number[], place: number) => {
      // A finished layer counts its steps once per level, but the breakthrough once less, as the
      // last level is left by the change of layer: 10 levels give 10 and 9. In the present layer,
      // level 3 with index 2 counts the first two steps 3 times, the other steps and the
      // breakthrough twice.
      const times =
        id < layer
          ? maxLevel - (place < steps ? 0 : 1)
          : level - 1 + (place < index && place < steps ? 1 : 0);
      gains.push({ [key!]: amount! * times });
    });
    // The bonus of a layer comes only when it has been left behind.
    if (id < layer) gains.push(Object.fromEntries(layerAttribute));
  }
  return Object.fromEntries(sum(gains));
}

export const realm: Feature = {
  answers: {
    HierarchyInfoReq: (_, player) => new pb.HierarchyInfoAck(player.part(realmOf)),

    HierarchyLevelUpReq(_, player) {
      const { place, costs } = nextPlace(player);
      // Paid before the place is stored, so a refused trade leaves the player where he was.
      const goodsChanges = player.trade({ costs });
      Object.assign(player.part(realmOf), place);
      powerChanged(player);
      return new pb.HierarchyLevelUpAck({ ...place, goodsChanges });
    },
  },

  power: (player) => ({ [moduleId.jingjie]: propertiesOf(player.part(realmOf)) }),
  master: (player) => Object.assign(player.part(realmOf), { layer: 4, level: 5, index: 5 }),
};
