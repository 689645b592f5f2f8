/*
 * Keeps one shared table of which actors stand on which cell. The grid methods turn cell
 * coordinates into a key and skip missing ones; the key methods do the counting. Nothing remembers
 * an actor's cell, so whoever moves one must delete it with the old coordinates before they are
 * lost.
 */
import { CELL_HEIGHT, CELL_WIDTH, cellKey } from './cells';

export interface Occupant {
  readonly id: number;
  readonly actorType: number | undefined;
}

export interface Occupancy {
  /**
   * Equals `actors.size`, as both change together.
   */
  count: number;
  /** Types of the actors by their ids. */
  readonly actors: Map<number, number | undefined>;
}

/** Who stands where. */
export class GridOccupancy {
  /** By cell key; a cell on which nobody stands has no record. */
  static readonly dic = new Map<number, Occupancy>();

  static getKeyByGrid(x: number, y: number): number {
    return cellKey(x, y);
  }

  static getKeyByCoo(pixelX: number, pixelY: number): number {
    return cellKey(Math.floor(pixelX / CELL_WIDTH), Math.floor(pixelY / CELL_HEIGHT));
  }

  static addKey(key: number, { id, actorType }: Occupant): void {
    let cell = GridOccupancy.dic.get(key);
    if (!cell) GridOccupancy.dic.set(key, (cell = { count: 0, actors: new Map() }));
    // Adding an actor twice counts once and keeps the first type.
    if (cell.actors.has(id)) return;
    cell.actors.set(id, actorType);
    cell.count++;
  }

  static delKey(key: number, { id }: Occupant): void {
    const cell = GridOccupancy.dic.get(key);
    // An actor who is not on the cell leaves the count alone.
    if (!cell?.actors.delete(id)) return;
    cell.count--;
    if (cell.count <= 0) GridOccupancy.dic.delete(key);
  }

  static isValid(x: number | null | undefined, y: number | null | undefined): boolean {
    // Tests the type, since 0 is a valid coordinate.
    return typeof x === 'number' && typeof y === 'number';
  }

  static addGrid(x: number | null | undefined, y: number | null | undefined, actor: Occupant): void {
    if (GridOccupancy.isValid(x, y)) GridOccupancy.addKey(cellKey(x!, y!), actor);
  }

  static delGrid(x: number | null | undefined, y: number | null | undefined, actor: Occupant): void {
    if (GridOccupancy.isValid(x, y)) GridOccupancy.delKey(cellKey(x!, y!), actor);
  }

  static hasGrid(x: number, y: number): Occupancy | undefined {
    return GridOccupancy.dic.get(cellKey(x, y));
  }
}
