import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { type Row, rowsFrom, type Tables } from '../../rows';

/** Pets gather what lies about. Their figures are those of beasts and birds, in small. */
const names = [
  '雪团',
  '小狸奴',
  '竹团子',
  '赤砂幼豺',
  '霜牙崽',
  '白毛团',
  '小山君',
  '踏云崽',
  '雷羽雏',
  '玉角',
  '墨点',
  '金尾',
];
export const topPetStar = 10;
export const petIds: readonly number[] = names.map((_, index) => index + 1);
export const petStarId = (petId: number, star: number): number => 100 * petId + star;
/** One fruit is enough for the first friend. */
const fruitFor = (petId: number, star: number): number =>
  petId === 1 && star === 1 ? 1 : (4 + petId) * star;

const totalStars = [10, 25, 45, 70, 100];

export const petTables: Tables = {
  pets: rowsFrom(1, names.length, (id) => ({ id, name: names[id - 1]!, displayId: 999 + id })),
  petStars: Object.fromEntries(
    names.flatMap((_, i) =>
      Array.from({ length: topPetStar }, (_, s): [number, Row<'petStars'>] => {
        const [petId, petStar] = [i + 1, s + 1];
        const id = petStarId(petId, petStar);
        return [
          id,
          {
            id,
            petId,
            petStar,
            starConsume: [[item.petFood, fruitFor(petId, petStar)]],
            properties: powerAt(35 + 5 * petStar, 0.002 * petStar),
          },
        ];
      }),
    ),
  ),
  petTotalStars: rowsFrom(1, totalStars.length, (id) => ({
    id,
    star: totalStars[id - 1]!,
    properties: powerAt(40 + 10 * id, 0.01),
  })),
};
