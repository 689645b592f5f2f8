export class Vector2D {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  /** This vector as a sum of parts along both axes: `a` times x plus `b` times y. */
  multiply(a: number, b: number): number {
    return a * this.x + b * this.y;
  }

  multiplyVector(other: Vector2D): number {
    return this.multiply(other.x, other.y);
  }

  /** How far along this vector the other one reaches, as a share of its length. */
  projection(other: Vector2D): number {
    return this.multiplyVector(other) / this.len2();
  }

  /** The length squared. */
  len2(): number {
    return this.x * this.x + this.y * this.y;
  }
}
