/*
 * Keeps the stars of each pet and the pet shown beside the role, and answers for the list, the
 * rows of the star table, new stars and the choice of the pet. A pet without stars counts as not
 * won yet, and its first star wins it. Every pet owned adds its properties to power, shown or not,
 * and the sum of all stars adds further bonuses.
 */
import { pb } from '#pb';
import { rowText } from '../../tables/build';
import { petIds, petStarId, topPetStar } from '../../tables/content/growth/pets';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { looksChanged, sum } from '../core/hero';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player } from '../player';

const petsOf = () => ({
  stars: {} as Record<number, number>,
  /** The pet beside the role, or 0. */
  shown: 0,
});
/**
 * The most rows that one request can get. Of 600 asked for, the last 100 are dropped.
 */
const mostRows = 500;

const totalStarOf = (player: Player): number =>
  Object.values(player.part(petsOf).stars).reduce((total, star) => total + star, 0);

/** Those still to be won over as well: the client shows all that it is told of. */
function listOf(player: Player) {
  const { stars, shown } = player.part(petsOf);
  return {
    equipId: shown,
    totalStar: totalStarOf(player),
    petList: petIds.map((id) => ({ id, star: stars[id] ?? 0, maxStar: topPetStar })),
  };
}

/** Every number of stars that is reached adds its own. */
function totalStarBonuses(totalStar: number): Properties[] {
  const bonuses: Properties[] = [];
  // Relies on rows numbered from 1 without a gap and with rising star numbers, as the first
  // missing or unreached row ends the search. With rows for 5, 10 and 20 stars, a total of 12
  // gives the first two.
  for (let id = 1; ; id++) {
    const row = findRow('petTotalStars', id);
    if (!row || row.star! > totalStar) return bonuses;
    bonuses.push(row.properties!);
  }
}

export const pets: Feature = {
  answers: {
    PetListReq: (_, player) => new pb.PetListAck(listOf(player)),

    GetPetLevelTableReq: ({ pets: asked }) =>
      new pb.GetPetLevelTableAck({
        data: asked.slice(0, mostRows).map(({ id, star }) => {
          const rowId = petStarId(id, star);
          const row = findRow('petStars', rowId);
          // The row id is computed from numbers that the client sends, and an odd pair could land
          // on the row of another pet, so the row must confirm both. A pair that fails still takes
          // its place in the answer, which keeps it in step with the request.
          return row?.petId === id && row.petStar === star ? rowText('petStars', rowId) : '';
        }),
      }),

    PetStarUpReq({ id }, player) {
      // The id becomes a key of the stars, so it has to be a known pet before anything is stored
      // under it.
      if (!petIds.includes(id)) throw new Refusal(1, '宠物不存在');
      const { goods } = climb(player, player.part(petsOf).stars, id, (star) => {
        // The price stands in the row of the star to be reached; above the top star there is no
        // price.
        const row = star <= topPetStar ? findRow('petStars', petStarId(id, star)) : undefined;
        return row && { costs: row.starConsume! };
      });
      // The display holds the total of all stars, so a star for any pet changes the looks, not
      // just one for the pet shown.
      if (player.part(petsOf).shown) looksChanged(player);
      return new pb.PetStarUpAck({ ...listOf(player), goodsChanges: goods });
    },

    PetEquipReq({ id }, player) {
      const state = player.part(petsOf);
      if (!state.stars[id]) throw new Refusal(1, '尚未激活此宠物');
      state.shown = id;
      looksChanged(player);
      return new pb.PetEquipAck({ equipId: id });
    },
  },

  power(player) {
    const owned = Object.entries(player.part(petsOf).stars);
    const gains = owned.map(([id, star]) => findRow('petStars', petStarId(Number(id), star))!.properties!);
    // The total is counted over all pets, so it can open a bonus that no single pet reaches.
    const total = sum([...gains, ...totalStarBonuses(totalStarOf(player))]);
    return { [moduleId.pet]: Object.fromEntries(total) };
  },

  display(player) {
    const { stars, shown } = player.part(petsOf);
    // With no pet shown, the total of the stars is not displayed either.
    if (!shown) return {};
    return { petInfo: { petId: shown, petStar: stars[shown], totalStar: totalStarOf(player) } };
  },

  master(player) {
    const state = player.part(petsOf);
    Object.assign(state.stars, { 1: 5, 2: 3, 3: topPetStar, 6: 1 });
    state.shown = 2;
  },
};
