import type { ImageBase, Label } from '#engine';

export interface RankEntry {
  id: number;
  rank: number;
  name: string;
  score: number;
}

export interface RankRow {
  imgRank: ImageBase;
  lblRank: Label;
  lblName: Label;
  lblValue: Label;
}

/** The first places have a picture in place of their number. */
export const medals = 3;

export function showRankRow(row: RankRow, { rank, name }: RankEntry, value: string): void {
  const hasMedal = rank <= medals;
  row.imgRank.visible = hasMedal;
  row.lblRank.visible = !hasMedal;
  if (hasMedal) row.imgRank.skin = `fight/img_nub${rank}.png`;
  row.lblRank.text = String(rank);
  row.lblName.text = name;
  row.lblValue.text = value;
}

/** The highest score first; of equal ones the later entry. */
export function rankByScore<Entry extends { score: number }>(
  entries: readonly Entry[],
): (Entry & { rank: number })[] {
  return [...entries]
    .reverse()
    .sort((one, other) => other.score - one.score)
    .map((entry, index) => ({ ...entry, rank: index + 1 }));
}
