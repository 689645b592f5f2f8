/*
 * Picks a portrait from the numbers in a path, without chance or stored state, so the same path
 * gives the same face.
 */
import type { Drawing } from '../paint/index';
import type { PictureRule } from './picturePath';
import { heroes, heroines } from './portraits';

const size = 160;

/** The chosen heads of players, and a face for everybody else, always the same one. */
export const peopleRule: PictureRule = ({ path, folder, name }) => {
  // The first run of digits counts; a name without digits gives 0.
  const number = Number(/\d+/.exec(name)?.[0] ?? 0);
  if (folder === 'role.d/male') return portrait(number, false);
  if (folder === 'role.d/female') return portrait(number, true);
  if (/^(npcIcon|partnerCard|role|head)/.test(folder) || /^headIco/.test(name)) {
    // The path's length shifts the choice, so equal numbers in different folders can differ.
    return portrait(number * 7 + path.length, number % 3 === 0);
  }
  return undefined;
};

function portrait(number: number, female: boolean): Drawing {
  const faces = female ? heroines : heroes;
  const face = faces[number % faces.length]!;
  return { painter: 'portrait', width: size, height: size, options: { ...face, female, seed: number + 1 } };
}
