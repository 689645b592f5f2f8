/*
 * Finds the figure that belongs to a folder and an id. Fighters and citizens go from id to name
 * through the content tables and from name to figure through the rows; an id that fails on either
 * step still gets a figure, picked by its number. Layer tells which part of the figure the files
 * show, such as the body alone or a single piece of gear.
 */
import { cityTables } from '../../tables/content/city';
import { partnerTables } from '../../tables/content/growth/partners';
import { monsterTables } from '../../tables/content/monsters';
import type { Figure } from './plans/Figure';
import type { Layer } from './plans/person';
import { cartFigures } from './rows/carts';
import { championFigures } from './rows/champions';
import { citizenFigures } from './rows/citizens';
import { monsterFigures } from './rows/monsters';
import { horses } from './rows/mounts';
import { gearFigure, roleFigure } from './rows/roles';

interface Model {
  figure: Figure;
  layer: Layer;
}

/** The figure of the files under "fight.d/<folder>/<id>/"; null for folders without figures. */
export function modelAt(folder: string, id: number): Model | null {
  switch (folder) {
    case 'monster':
    case 'hero':
      return { figure: fighterFigures[monsterNames.get(id) ?? ''] ?? anyOf(beasts, id), layer: 'all' };
    case 'npc':
      return { figure: citizenFigures[citizenNames.get(id) ?? ''] ?? anyOf(citizens, id), layer: 'all' };
    case 'pet':
      return { figure: shrink(anyOf(beasts, id)), layer: 'all' };
    case 'roleSp':
      return { figure: roleFigure(id), layer: 'body' };
    case 'horse':
      return { figure: { plan: 'beast', look: horses[id % horses.length]! }, layer: 'all' };
    case 'weapon':
    case 'wings':
    case 'shield':
      return { figure: gearFigure(folder, id), layer: folder };
    default:
      return null;
  }
}

/** Ids under which the tables show monsters, partners, who come from the same files, and citizens. */
export const monsterNames = namesById({ ...monsterTables.monsters, ...partnerTables.partners });
export const citizenNames = namesById(cityTables.npcs);

const citizens = Object.values(citizenFigures);
/**
 * Where two of these sets share a name, the later one wins.
 */
export const fighterFigures: Readonly<Record<string, Figure>> = {
  ...monsterFigures,
  ...championFigures,
  ...cartFigures,
};
const beasts = Object.values(monsterFigures).filter(({ plan }) => plan === 'beast' || plan === 'bird');

/**
 * Rows spell the id in two ways, and displayID is taken first. If two rows share an id, the later
 * name stays.
 */
function namesById(rows: object | undefined): Map<number, string> {
  return new Map(
    Object.values(
      (rows ?? {}) as Record<string, { displayID?: number; displayId?: number; name: string }>,
    ).map(({ displayID, displayId, name }) => [(displayID ?? displayId)!, name]),
  );
}

/** The same one for the same id. */
function anyOf(figures: readonly Figure[], id: number): Figure {
  // The remainder of a negative number is negative in JavaScript, so the sign is dropped first: -7
  // among 5 figures gives index 2.
  return figures[Math.abs(id) % figures.length]!;
}

function shrink(figure: Figure): Figure {
  return { ...figure, look: { ...figure.look, size: 0.5 } } as Figure;
}
