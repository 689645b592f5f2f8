/*
 * Makes the rows for twelve pets, ten stars for each, and the bonuses for stars counted over all
 * pets. The place of a pet in `kinds` is its id, from which `petStarId` derives the star rows. A
 * pet put in the middle would therefore renumber those after it.
 */
import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';

/** Pets gather what lies about. Each looks like the young of a beast or bird of the wild. */
const kinds: readonly { name: string; displayId: number }[] = [
  { name: '雪团', displayId: 1005 },
  { name: '小狸奴', displayId: 1001 },
  { name: '竹团子', displayId: 1002 },
  { name: '赤砂幼豺', displayId: 1004 },
  { name: '霜牙崽', displayId: 1008 },
  { name: '白毛团', displayId: 1003 },
  { name: '小山君', displayId: 1012 },
  { name: '踏云崽', displayId: 1010 },
  { name: '雷羽雏', displayId: 1011 },
  { name: '玉角', displayId: 1007 },
  { name: '墨点', displayId: 1009 },
  { name: '金尾', displayId: 1000 },
];
export const topPetStar = 10;
export const petIds: readonly number[] = kinds.map((_, index) => index + 1);
/**
 * Pet 12 with star 10 is 1210.
 */
export const petStarId = (petId: number, star: number): number => 100 * petId + star;
/** One fruit is enough for the first friend. */
const fruitFor = (petId: number, star: number): number =>
  petId === 1 && star === 1 ? 1 : (4 + petId) * star;

/**
 * Twelve pets with ten stars make 120, so the last goal leaves twenty to spare. Fewer pets or
 * stars could put it out of reach.
 */
const totalStars = [10, 25, 45, 70, 100];

export const petTables: Tables = {
  pets: rowsFrom(1, kinds.length, (id) => ({ id, ...kinds[id - 1]! })),
  petStars: byId(
    kinds.flatMap((_, i) =>
      Array.from({ length: topPetStar }, (_, s): Row<'petStars'> => {
        const [petId, petStar] = [i + 1, s + 1];
        const id = petStarId(petId, petStar);
        // Level and share both rise with the star, from 0.002 at level 40 to 0.02 at level 85.
        // Past the first fruit, pet 1 asks 10 for star 2; pet 12 asks 160 for star 10.
        return {
          id,
          petId,
          petStar,
          starConsume: [[item.petFood, fruitFor(petId, petStar)]],
          properties: powerAt(35 + 5 * petStar, 0.002 * petStar),
        };
      }),
    ),
  ),
  petTotalStars: rowsFrom(1, totalStars.length, (id) => ({
    id,
    star: totalStars[id - 1]!,
    properties: powerAt(40 + 10 * id, 0.01),
  })),
};
