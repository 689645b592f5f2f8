/*
 * Builds triangle meshes as flat number lists, with three numbers to a point and three to a
 * normal. Round forms go through `surface`: `lathe`, `ball` and `tube` hand it a function of (u,
 * v), `limb` goes by way of `lathe`, and it adds the triangles, the smoothed normals and, for
 * closed forms, an even seam. `plate` and `block` fill the lists themselves and set their normals
 * directly. In grid forms the order of a triangle's corners decides which way its normal points,
 * so points, rows and triangles have to keep their order.
 */
import { unit, type Vector } from './Matrix';

/** Triangles between points with normals. */
export interface Shape {
  points: number[];
  normals: number[];
  triangles: number[];
}

const tau = Math.PI * 2;

/** A grid of points from a function of two shares; the normals follow the surface. */
export function surface(
  columns: number,
  rows: number,
  at: (u: number, v: number) => Vector,
  closed = false,
): Shape {
  const shape: Shape = { points: [], normals: [], triangles: [] };
  for (let row = 0; row <= rows; row++) {
    for (let column = 0; column <= columns; column++) shape.points.push(...at(column / columns, row / rows));
  }
  // Points lie row by row and include both edge columns, so a row holds one more point than it has
  // cells. With 2 columns, row 1 starts at index 3 and its first cell gives the triangles 3, 4, 6
  // and 4, 7, 6.
  const width = columns + 1;
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const corner = row * width + column;
      shape.triangles.push(
        corner,
        corner + 1,
        corner + width,
        corner + 1,
        corner + width + 1,
        corner + width,
      );
    }
  }
  shape.normals = smoothNormals(shape);
  // The first and last column share their places but not their indices, so each has gathered only
  // the faces on its own side. Left apart, they would show as a crease in the shading.
  if (closed) joinSeam(shape.normals, columns, rows);
  return shape;
}

/**
 * Turned on a lathe round the y axis: heights and radii in turn, from top to bottom. `depth` squeezes it from front
 * to back, `girth` makes it thicker all round.
 */
export function lathe(profile: readonly number[], depth = 1, sides = 12, girth = 1): Shape {
  // Going from top to bottom is what turns the normals outwards; a profile listed upwards would be
  // lit from the inside. It needs at least two rings, as a single one makes `rows` 0 and `v` NaN.
  const rings = inPairs(profile);
  const rows = rings.length - 1;
  return surface(
    sides,
    rows,
    (u, v) => {
      // `v` comes in as row / rows, so the product can miss a whole number by a rounding error;
      // rounding gives back the exact ring.
      const [y, radius] = rings[Math.round(v * rows)]!;
      return [Math.sin(u * tau) * (radius * girth), y, Math.cos(u * tau) * (radius * girth) * depth];
    },
    true,
  );
}

const inPairs = (numbers: readonly number[]): [number, number][] =>
  Array.from({ length: numbers.length / 2 }, (_, i) => [numbers[2 * i]!, numbers[2 * i + 1]!]);

export function ball(x: number, y = x, z = x, sides = 12): Shape {
  // Twelve sides give 7 rows; small balls keep at least 5, so that they stay round from pole to
  // pole.
  const rows = Math.max(5, Math.round(sides * 0.6));
  return surface(
    sides,
    rows,
    (u, v) => {
      const ring = Math.sin(v * Math.PI);
      return [Math.sin(u * tau) * ring * x, Math.cos(v * Math.PI) * y, Math.cos(u * tau) * ring * z];
    },
    true,
  );
}

/** A limb from the origin down to -length, round at both ends. */
export function limb(length: number, top: number, bottom: number, bulge = 0, depth = 1): Shape {
  // The caps reach past the given length: limb(10, 2, 1) runs from y = 2 to y = -11, with radius
  // 1.5 at y = -4. The tips stop at radius 0.01 instead of 0, so their triangles keep an area to
  // take a normal from.
  const middle = (top + bottom) / 2 + bulge;
  return lathe(
    [
      ...[top, 0.01],
      ...[top * 0.72, top * 0.7],
      ...[0, top],
      ...[-length * 0.4, middle],
      ...[-length, bottom],
      ...[-length - bottom * 0.72, bottom * 0.7],
      ...[-length - bottom, 0.01],
    ],
    depth,
    10,
  );
}

/** A soft tube along points; radii are given at its points too. */
export function tube(path: readonly Vector[], radii: readonly number[], sides = 8): Shape {
  const rows = path.length - 1;
  const frames = path.map((_, index) => {
    // The direction at a point is taken from its two neighbours; at the ends the clamped index
    // makes the point its own neighbour. Those two points must differ, or there is no direction.
    const [before, after] = [path[Math.max(0, index - 1)]!, path[Math.min(rows, index + 1)]!];
    const along = unit([after[0] - before[0], after[1] - before[1], after[2] - before[2]]);
    // A reference axis almost parallel to the path would make the cross product vanish, so y takes
    // over from z once the path runs mostly along z.
    const side = unit(cross(along, Math.abs(along[2]) > 0.9 ? [0, 1, 0] : [0, 0, 1]));
    // With the factors in this order the normals of the tube point outwards; swapped, they would
    // point in.
    return [side, cross(side, along)] as const;
  });
  return surface(
    sides,
    rows,
    (u, v) => {
      const index = Math.round(v * rows);
      const [a, b] = frames[index]!;
      const [x, y, z] = path[index]!;
      const radius = radii[index]!;
      const [c, s] = [Math.cos(u * tau) * radius, Math.sin(u * tau) * radius];
      return [x + a[0] * c + b[0] * s, y + a[1] * c + b[1] * s, z + a[2] * c + b[2] * s];
    },
    true,
  );
}

/** A plate cut along an outline in the xy plane (x and y in turn), thickest in the middle like a blade. */
export function plate(edge: readonly number[], thickness: number): Shape {
  const outline = inPairs(edge);
  const shape: Shape = { points: [], normals: [], triangles: [] };
  const count = outline.length;
  // The mean of the outline's points is the hub of both fans, so it has to see the whole outline,
  // or triangles fold over each other.
  const middleX = outline.reduce((sum, [x]) => sum + x, 0) / count;
  const middleY = outline.reduce((sum, [, y]) => sum + y, 0) / count;
  for (const side of [1, -1]) {
    const first = shape.points.length / 3;
    shape.points.push(middleX, middleY, (side * thickness) / 2);
    shape.normals.push(0, 0, side);
    for (const [x, y] of outline) {
      shape.points.push(x, y, 0);
      shape.normals.push(...unit([(x - middleX) * 0.08, (y - middleY) * 0.08, side]));
    }
    for (let index = 0; index < count; index++) {
      shape.triangles.push(first, first + 1 + index, first + 1 + ((index + 1) % count));
    }
  }
  return shape;
}

function smoothNormals({ points, triangles }: Shape): number[] {
  const normals = new Array<number>(points.length).fill(0);
  for (let at = 0; at < triangles.length; at += 3) {
    const a = triangles[at]! * 3;
    const b = triangles[at + 1]! * 3;
    const c = triangles[at + 2]! * 3;
    const acx = points[c]! - points[a]!;
    const acy = points[c + 1]! - points[a + 1]!;
    const acz = points[c + 2]! - points[a + 2]!;
    const abx = points[b]! - points[a]!;
    const aby = points[b + 1]! - points[a + 1]!;
    const abz = points[b + 2]! - points[a + 2]!;
    for (const corner of [a, b, c]) {
      // The cross product is left at its full length, twice the triangle's area, so large faces
      // weigh more in a shared normal.
      normals[corner]! += acy * abz - acz * aby;
      normals[corner + 1]! += acz * abx - acx * abz;
      normals[corner + 2]! += acx * aby - acy * abx;
    }
  }
  for (let at = 0; at < normals.length; at += 3) {
    // A point that touches only triangles without area has a zero sum; dividing by 1 keeps it zero
    // instead of NaN.
    const length = Math.hypot(normals[at]!, normals[at + 1]!, normals[at + 2]!) || 1;
    for (let axis = 0; axis < 3; axis++) normals[at + axis]! /= length;
  }
  return normals;
}

/** The first and the last column of a closed surface are the same points. */
function joinSeam(normals: number[], columns: number, rows: number): void {
  for (let row = 0; row <= rows; row++) {
    const first = row * (columns + 1) * 3;
    const last = first + columns * 3;
    for (let axis = 0; axis < 3; axis++) {
      const sum = normals[first + axis]! + normals[last + axis]!;
      normals[first + axis] = normals[last + axis] = sum / 2;
    }
  }
}

function cross(a: Vector, b: Vector): Vector {
  return [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]];
}

/** A box round the origin. */
export function block(width: number, height: number, depth: number): Shape {
  const shape: Shape = { points: [], normals: [], triangles: [] };
  const half = [width / 2, height / 2, depth / 2] as const;
  for (const axis of [0, 1, 2]) {
    for (const side of [-1, 1]) {
      // Each face gets four points of its own, 24 in all, because a shared corner could hold only
      // one normal for three faces and the edges would look rounded.
      const first = shape.points.length / 3;
      for (const [u, v] of [
        [-1, -1],
        [1, -1],
        [1, 1],
        [-1, 1],
      ] as const) {
        const corner = [0, 0, 0];
        corner[axis] = side * half[axis]!;
        corner[(axis + 1) % 3] = u * half[(axis + 1) % 3]!;
        corner[(axis + 2) % 3] = v * half[(axis + 2) % 3]!;
        const normal = [0, 0, 0];
        normal[axis] = side;
        shape.points.push(...corner);
        shape.normals.push(...normal);
      }
      shape.triangles.push(first, first + 1, first + 2, first, first + 2, first + 3);
    }
  }
  return shape;
}
