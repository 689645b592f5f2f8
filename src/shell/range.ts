/** `value`, kept between the two bounds in whichever order they come. */
export function range(value: number, one: number, other: number): number {
  return Math.min(Math.max(value, Math.min(one, other)), Math.max(one, other));
}
