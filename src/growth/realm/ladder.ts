import type { Data } from '#data';

/** Steps of a level; the breakthrough follows as the ninth. */
export const maxSteps = 8;

export interface PropAmount {
  key: number;
  value: number;
}

/** Rows by layer from 1 on. */
type Layers = readonly (Data.Hierarchy | null)[];

/** Of the step at a position from 1 to 9. The last one of a layer is the advance, which asks for something else. */
export function costsOf(
  { maxLevel, levelConsume, breachConsume }: Data.Hierarchy,
  level: number,
  position: number,
): Data.ItemInfo[] {
  if (position <= maxSteps) return levelConsume;
  return level < maxLevel ? breachConsume : [];
}

/** Early, middle and late levels of a layer; 4 for layers that are too short for it. */
export function stageOf(maxLevel: number, level: number): number {
  if (maxLevel < 3 || level === 0) return 4;
  const third = Math.floor(maxLevel / 3);
  if (level <= third) return 1;
  return level <= 2 * third + (maxLevel % 3 === 2 ? 1 : 0) ? 2 : 3;
}

/** What all steps so far have added to the property of a position, before that step and after it. */
export function stepGain(
  layers: Layers,
  layer: number,
  level: number,
  position: number,
): { preAttr: PropAmount; curAttr: PropAmount } {
  const key = layers[layer - 1]?.levelAttribute[position - 1]?.key ?? 0;
  let before = 0;
  let gain = 0;
  layers.slice(0, layer).forEach((row, index) => {
    if (!row) return;
    row.levelAttribute.forEach((attribute, place) => {
      if (attribute.key !== key) return;
      const step = place + 1;
      if (index + 1 < layer) {
        before += attribute.value * (row.maxLevel - (step > maxSteps ? 1 : 0));
        return;
      }
      before += attribute.value * (level - 1 + (step < position ? 1 : 0));
      if (step === position) gain = attribute.value;
    });
  });
  return { preAttr: { key, value: before }, curAttr: { key, value: before + gain } };
}

/** What completed layers give, before this one is complete and after. */
export function bonusOf(layers: Layers, layer: number): { preAtt: PropAmount; curAtt: PropAmount }[] {
  const totals: { preAtt: PropAmount; curAtt: PropAmount }[] = [];
  layers.slice(0, layer).forEach((row, index) => {
    row?.layerAttribute.forEach(({ key, value }, place) => {
      totals[place] ??= { preAtt: { key, value: 0 }, curAtt: { key, value: 0 } };
      totals[place].curAtt.value += value;
      if (index + 1 < layer) totals[place].preAtt.value += value;
    });
  });
  return totals;
}
