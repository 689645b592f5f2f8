import { identity, type Matrix, multiply } from './Matrix';
import type { Shape } from './shapes';

export interface Material {
  /** "#rrggbb" */
  color: string;
  /** 0 cloth to 1 polished metal. */
  shine?: number;
  /** Shines by itself: 0 to 1. */
  glow?: number;
  /** Lets through what is behind: 1 is solid. */
  alpha?: number;
}

/** A figure in one pose: shapes where they stand, each in its material. */
export class Solid {
  readonly points: number[] = [];
  readonly normals: number[] = [];
  readonly triangles: number[] = [];
  /** Material and part of each triangle. */
  readonly materialOf: number[] = [];
  readonly partOf: number[] = [];
  readonly materials: Material[] = [];
  private parts = 0;

  add(shape: Shape, material: Material, matrix: Matrix = identity): void {
    const first = this.points.length / 3;
    const { points, normals, triangles } = shape;
    for (let at = 0; at < points.length; at += 3) {
      this.points.push(...apply(matrix, points[at]!, points[at + 1]!, points[at + 2]!, 1));
      this.normals.push(...apply(matrix, normals[at]!, normals[at + 1]!, normals[at + 2]!, 0));
    }
    let number = this.materials.indexOf(material);
    if (number < 0) number = this.materials.push(material) - 1;
    this.parts++;
    for (let at = 0; at < triangles.length; at += 3) {
      this.triangles.push(first + triangles[at]!, first + triangles[at + 1]!, first + triangles[at + 2]!);
      this.materialOf.push(number);
      this.partOf.push(this.parts);
    }
  }

  /** Takes over all of another figure. */
  join(other: Solid): this {
    const [first, firstPart] = [this.points.length / 3, this.parts];
    const materials = other.materials.map((material) => this.materials.push(material) - 1);
    this.points.push(...other.points);
    this.normals.push(...other.normals);
    this.triangles.push(...other.triangles.map((point) => first + point));
    this.materialOf.push(...other.materialOf.map((material) => materials[material]!));
    this.partOf.push(...other.partOf.map((part) => firstPart + part));
    this.parts += other.parts;
    return this;
  }

  /** Hangs shapes onto a limb: `at(matrix)` adds them relative to it. */
  on(matrix: Matrix): (shape: Shape, material: Material, place?: Matrix) => void {
    return (shape, material, place = identity) => this.add(shape, material, multiply(matrix, place));
  }
}

function apply(m: Matrix, x: number, y: number, z: number, moved: number): [number, number, number] {
  return [
    m[0] * x + m[3] * y + m[6] * z + m[9] * moved,
    m[1] * x + m[4] * y + m[7] * z + m[10] * moved,
    m[2] * x + m[5] * y + m[8] * z + m[11] * moved,
  ];
}
