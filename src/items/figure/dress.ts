import { gameConf } from '#data';
import { gameGlobal } from '../../shell/gameGlobal';

const male = 0;
/** Bodies of women follow those of men. */
const femaleBody = 1000;

/** The player's figure with these looks of clothes and weapon; whoever has none is shown in plain ones. */
export function dress(clothes = 0, weapon = 0): [body: number, weapon: number] {
  const isMale = gameGlobal.manager.player.me.sex === male;
  const plainClothes = isMale ? gameConf.DefaultClothDisplayIdMale : gameConf.DefaultClothDisplayIdFemale;
  const plainWeapon = isMale ? gameConf.DefaultWeaponDisplayIdMale : gameConf.DefaultWeaponDisplayIdFemale;
  return [clothes ? clothes + (isMale ? 0 : femaleBody) : plainClothes, weapon || plainWeapon];
}

/** How the player looks in a fashion; 0 for one that nobody knows. */
export const ownFashionBody = (fashionId: number): number => {
  const { fashion, player } = gameGlobal.manager;
  return fashion.getDisplayIdByFashionId(fashionId, player.me.sex);
};

/** Motion of figures that stand in a screen. */
export const screenMotion = 9;
