import type { Data } from '#data';

/** What a skill of this level does; numbers in the text are shares in percent. */
export function skillText({
  des,
  damageA,
  damageB,
}: Pick<Data.SkillLv, 'des' | 'damageA' | 'damageB'>): string {
  const values = [damageA / 100, damageB / 100];
  let next = 0;
  return des
    .replace(/\{(\d)\}/g, (_, place: string) => String(values[Number(place)] ?? ''))
    .replace(/%[sd]/g, () => String(values[next++] ?? ''));
}
