/** Three columns and a place: x right, y up, z towards the viewer. */
export type Matrix = readonly [
  xx: number,
  xy: number,
  xz: number,
  yx: number,
  yy: number,
  yz: number,
  zx: number,
  zy: number,
  zz: number,
  x: number,
  y: number,
  z: number,
];

export type Vector = readonly [x: number, y: number, z: number];

const radians = Math.PI / 180;

export const identity: Matrix = [1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0];

export function multiply(a: Matrix, b: Matrix): Matrix {
  const column = (x: number, y: number, z: number): Vector => [
    a[0] * x + a[3] * y + a[6] * z,
    a[1] * x + a[4] * y + a[7] * z,
    a[2] * x + a[5] * y + a[8] * z,
  ];
  const [x, y, z] = column(b[9], b[10], b[11]);
  return [
    ...column(b[0], b[1], b[2]),
    ...column(b[3], b[4], b[5]),
    ...column(b[6], b[7], b[8]),
    x + a[9],
    y + a[10],
    z + a[11],
  ];
}

export const chain = (...matrices: Matrix[]): Matrix => matrices.reduce(multiply);

export const move = (x: number, y: number, z = 0): Matrix => [1, 0, 0, 0, 1, 0, 0, 0, 1, x, y, z];

export const stretch = (x: number, y = x, z = x): Matrix => [x, 0, 0, 0, y, 0, 0, 0, z, 0, 0, 0];

/** Degrees. Positive bends forward what hangs down, and backward what stands up. */
export function turnX(degrees: number): Matrix {
  const [c, s] = [Math.cos(degrees * radians), Math.sin(degrees * radians)];
  return [1, 0, 0, 0, c, -s, 0, s, c, 0, 0, 0];
}

/** Degrees. Positive turns what looks at the viewer to the right. */
export function turnY(degrees: number): Matrix {
  const [c, s] = [Math.cos(degrees * radians), Math.sin(degrees * radians)];
  return [c, 0, -s, 0, 1, 0, s, 0, c, 0, 0, 0];
}

/** Degrees. Positive turns clockwise, as seen. */
export function turnZ(degrees: number): Matrix {
  const [c, s] = [Math.cos(degrees * radians), Math.sin(degrees * radians)];
  return [c, -s, 0, s, c, 0, 0, 0, 1, 0, 0, 0];
}

/** The same way, one long. */
export function unit([x, y, z]: Vector): Vector {
  const length = Math.hypot(x, y, z) || 1;
  return [x / length, y / length, z / length];
}
