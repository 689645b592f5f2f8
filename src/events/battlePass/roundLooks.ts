import { Data } from '#data';
import { SkinPath } from '../../base/SkinPath';

const fashionIds = [1005, 1004, 1008, 1010];

/** What the figure wears beside the round's levels. */
export const fashionOfRound = (round: number): Data.Fashion | null =>
  Data.getFashion(fashionIds[round - 1] ?? fashionIds[0]!);

/** The title that comes with the best tier. */
export function titleOfRound(round: number): string {
  const row = Data.getActivityPlusReward(round);
  return row ? SkinPath.getMedalIconSkin(row.resources) : '';
}
