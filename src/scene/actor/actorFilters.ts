import { ColorMatrixFilter, type Filter, GlowFilter, stage } from '#engine';
import { GRAY_COLOR_MATRIX } from '../map/colors';

const makers = {
  /** Dear for each pixel, and gone in a moment: fine pixels would not be seen. */
  glow: () =>
    Object.assign(new GlowFilter({ color: '#ff0000', distance: 7, outerStrength: 3 }), { resolution: 1 }),
  gray: () => matrixFilter(GRAY_COLOR_MATRIX),
  red: () =>
    matrixFilter([...[1.2, 0, 0, 0.3, 0], ...[0, 0.2, 0, 0, 0], ...[0, 0, 0.2, 0, 0], ...[0, 0, 0, 1, 0]]),
  green: () =>
    matrixFilter([...[0.5, 0, 0, 0, 0], ...[0, 1.2, 0, 0, 0], ...[0, 0, 0.5, 0, 0], ...[0, 0, 0, 1, 0]]),
};

const lists = new Map<string, Filter[]>();

/** All figures share the filters. */
export function actorFilter(name: keyof typeof makers): Filter[] {
  let list = lists.get(name);
  if (!list) lists.set(name, (list = [makers[name]()]));
  return list;
}

/** The first hit comes in the middle of a fight. */
export function prepareActorFilters(): void {
  stage.prepareFilters([...actorFilter('glow'), ...actorFilter('gray')]);
}

function matrixFilter(matrix: readonly number[]): ColorMatrixFilter {
  const filter = new ColorMatrixFilter();
  filter.matrix = [...matrix] as typeof filter.matrix;
  return filter;
}
