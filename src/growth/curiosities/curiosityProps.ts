import type { Data } from '#data';
import { mapAmounts, sumAmounts } from '../shared/sumAmounts';

type Growth = Pick<Data.ArtifactExpression, 'display' | 'displayup' | 'lvl'>;

/** What strength and stars give together; without a tier for the strength nothing is told. */
export function curiosityProps(
  { properties }: Pick<Data.ArtifactCuriosities, 'properties'>,
  tier: Growth | null,
  strength: number,
  star: number,
): Record<number, number> {
  if (!tier) return {};
  const { display, displayup, lvl } = tier;
  const levels = strength + 1 - lvl;
  return sumAmounts([
    mapAmounts(display, (value) => Math.floor(value + value * displayup * levels)),
    mapAmounts(properties, (value) => Math.floor(value * star)),
  ]);
}
