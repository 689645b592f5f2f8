/*
 * Lists the clip paths of figures and gear, and measures the figures to print the client's tables
 * as the text of a module. Two records of ids and motions drive this: the paths come from both,
 * the sizes and the printed module from kinds alone, so gear has clips but no rows of sizes. Sizes
 * are measured on the built solids, so a change to how a figure is drawn can change the tables,
 * which must then be printed again.
 */
import { citizenNames, modelAt, monsterNames } from './catalog';
import { type Motion, motionFrames } from './clips/motions';
import { buildFigure, halfTurned } from './plans/Figure';
import { boundsOf } from './solid/render';

/**
 * Each id is combined with each motion, so a row may hold only motions that suit all its ids.
 */
interface Kind {
  ids: readonly number[];
  motions: readonly Motion[];
}

const fighting: readonly Motion[] = ['stand', 'walk', 'run', 'attack', 'skill', 'onhit', 'dead', 'show'];
/** The first of each is what a new role wears, the others are the clothes of the ten stages. */
const firstBodies = { man: 1000, woman: 2000 } as const;
const bodies = 11;
const pets = 14;
/**
 * Consecutive ids: count(1000, 11) gives 1000 to 1010.
 */
const count = (from: number, length: number): number[] => Array.from({ length }, (_, index) => from + index);

/** The figures that the tables name, by the client's kinds of models. */
const kinds: Record<string, Kind> = {
  monster: { ids: [...monsterNames.keys()], motions: fighting },
  roleSp: {
    ids: [...count(firstBodies.man, bodies), ...count(firstBodies.woman, bodies)],
    motions: [...fighting, 'jump'],
  },
  hero: { ids: [], motions: [] },
  npc: { ids: [...citizenNames.keys()], motions: ['stand'] },
  partner: { ids: [], motions: [] },
  pet: { ids: count(1000, pets), motions: ['stand', 'walk', 'show'] },
};

const gearMotions: readonly Motion[] = ['stand', 'walk', 'run', 'attack', 'onhit', 'dead', 'jump'];
/** What roles carry and ride, by its folder. */
const gear: Record<string, Kind> = {
  weapon: { ids: [...count(3000, bodies), ...count(4000, bodies)], motions: gearMotions },
  wings: { ids: count(1000, bodies), motions: gearMotions },
  shield: { ids: count(1, bodies), motions: gearMotions },
  horse: { ids: count(1, bodies), motions: gearMotions },
};
/** Up to down; the others are mirrored. */
const directions = [0, 1, 2, 3, 4];

/** The clips of all figures, without extension. */
export function* figurePaths(): Iterable<string> {
  // The two records are merged by key, so a folder named in both would lose its row from kinds.
  for (const [folder, { ids, motions }] of Object.entries({ ...kinds, ...gear })) {
    for (const id of ids) {
      for (const motion of motions) {
        // "show" has a single view, the others one for each direction: a pet with stand, walk and
        // show yields 5 + 5 + 1 = 11 paths.
        if (motion === 'show') yield `fight.d/${folder}/${id}/show`;
        else for (const direction of directions) yield `fight.d/${folder}/${id}/${direction}_${motion}`;
      }
    }
  }
}

/** Width and height of every figure, by kind and id. */
export function modelSizes(): Record<string, Record<number, [width: number, height: number]>> {
  return Object.fromEntries(
    Object.entries(kinds).map(([kind, { ids }]) => [
      kind,
      Object.fromEntries(ids.map((id) => [id, sizeOf(kind, id)])),
    ]),
  );
}

/** The client's table of model sizes and frames as a module of its own. */
export function renderModelTables(): string {
  const sizes = Object.entries(modelSizes()).map(([kind, models]) => {
    const rows = Object.entries(models).map(([id, size]) => `    ${id}: [${size.join(', ')}],`);
    // A kind without ids still gets an empty entry, because the printed Record type demands every
    // key of ModelKind.
    return rows.length ? `  ${kind}: {\n${rows.join('\n')}\n  },` : `  ${kind}: {},`;
  });
  const frames = Object.entries(kinds).map(([kind, { motions }]) => {
    const rows = motions.map((motion) => `${motion}: [${motionFrames[motion].join(', ')}]`);
    return rows.length ? `  ${kind}: { ${rows.join(', ')} },` : `  ${kind}: {},`;
  });
  // The kinds' names are printed both as a union of strings and as bare property names, so they
  // have to be valid identifiers.
  return `// Made by "npx tsx tools/models.ts" from the figures that the world draws.

export type ModelKind = ${Object.keys(kinds)
    .map((kind) => `'${kind}'`)
    .join(' | ')};
type Pair = readonly [number, number];

/** Width and height in points, by resource id. */
export const ModelSizeTable: Record<ModelKind, Record<number, Pair | undefined>> = {
${sizes.join('\n')}
};

const framesOfKind: Record<ModelKind, Record<string, Pair | undefined>> = {
${frames.join('\n')}
};

/** Frames and frames a second, by resource id and motion. */
export const ModelFrameTable = Object.fromEntries(
  Object.entries(ModelSizeTable).map(([kind, sizes]) => [
    kind,
    Object.fromEntries(Object.keys(sizes).map((id) => [id, framesOfKind[kind as ModelKind]])),
  ]),
) as Record<ModelKind, Record<number, Record<string, Pair | undefined> | undefined>>;
`;
}

/**
 * Measures the first frame of standing, half turned. An id that the catalog does not know would
 * throw here, so kinds may name only ids that modelAt finds.
 */
function sizeOf(kind: string, id: number): [width: number, height: number] {
  const { figure, layer } = modelAt(kind, id)!;
  const { width, height, y } = boundsOf(buildFigure(figure, 'stand', 0, halfTurned, layer));
  // y is the top edge and negative above the origin, so -y is the height over the ground. With y
  // -118 and height 124 the 6 points below the ground are dropped and 118 remains; a figure that
  // floats keeps its own smaller height.
  return [width, Math.min(height, -y)];
}
