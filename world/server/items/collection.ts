/*
 * Lets a player give up equipment pieces to fill the positions of collection sets, and turns
 * filled positions into properties. The one state is a record of positions by set, kept with the
 * player. Collecting adds to it, while the answers and the power hook work the properties out anew
 * from it, so no total is stored that could go stale.
 */
import { pb } from '#pb';
import { equipParts } from '../../../src/shell/constants/equipment';
import { rowsOf } from '../../tables/build';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { powerChanged, sum } from '../core/hero';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { equipRow } from './pieceValues';

/** Positions by set that a piece was given up for. */
const collectedOf = (): Record<number, number[]> => ({});

/**
 * Thresholds add up: with 3 positions filled, properties with an `activeNum` of 1, 2 and 3 all
 * count. The row lookup can assert its result because a set id is stored only after its row was
 * found.
 */
function propertiesOf(player: Player): Properties {
  const active = Object.entries(player.part(collectedOf)).flatMap(([setId, positions]) =>
    findRow('EquipCollections', Number(setId))!
      .propertyId!.map((id) => findRow('CollectionPropertys', id)!)
      .filter(({ activeNum }) => positions.length >= activeNum!)
      .map(({ property }) => property!),
  );
  return Object.fromEntries(sum(active));
}

function totals(player: Player) {
  const properties = propertiesOf(player);
  // Object keys are strings, but the message wants numeric property ids.
  const userProps = new Map(Object.entries(properties).map(([id, amount]) => [Number(id), amount]));
  return { userProps, collectionCombat: combatOf(properties) };
}

export const collection: Feature = {
  answers: {
    LoadEquipCollectionReq(_, player) {
      const collected = player.part(collectedOf);
      const collections = [...rowsOf('EquipCollections').keys()].map((setId) => ({
        setId,
        posId: collected[setId] ?? [],
      }));
      return new pb.LoadEquipCollectionAck({ collections, ...totals(player) });
    },

    CollectEquipCollectionReq({ pos, equipBagId, setId }, player) {
      const piece = player.pieces.equips.get(equipBagId);
      if (piece?.lock) throw new Refusal(1, '请先解锁该装备');
      const collected = player.part(collectedOf);
      const taken = collected[setId] ?? [];
      // The piece must exist, be worn by nobody, be listed in the set and be of a type that may
      // sit at `pos`. One type can fit several positions, so `pos` comes from the request.
      const fits =
        piece &&
        !piece.owner &&
        findRow('EquipCollections', setId)?.item?.includes(piece.index) &&
        equipParts[equipRow(piece).type!]?.pos.includes(pos);
      if (!fits || taken.includes(pos)) throw new Refusal(1, '该装备不能收集到这里');
      const goodchanges = player.trade({ usedUp: [equipBagId] });
      // Written after the trade, so a trade that throws leaves the position open. It assigns a new
      // array because `taken` may be the fallback, which the record doesn't hold.
      collected[setId] = [...taken, pos];
      powerChanged(player);
      const collections = [{ setId, posId: collected[setId] }];
      return new pb.CollectEquipCollectionAck({ collections, ...totals(player), goodchanges });
    },
  },

  power: (player) => ({ [moduleId.equipCollection]: propertiesOf(player) }),
};
