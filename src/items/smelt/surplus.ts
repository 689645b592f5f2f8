/** What the choice looks at; grades are the scores of pieces. */
export interface Candidate {
  id: number;
  equipmentId: number;
  equipType: number;
  level: number;
  grade: number;
}

interface Ranked {
  piece: Candidate;
  /** Worn pieces of its part that it beats. */
  rank: number;
}

/**
 * Pieces that would improve no place of the body. Of those that would, as many stay as there are places; what the
 * role can't wear yet is kept apart, piece by piece of its kind. `wornGrades` has a grade for each place of a part,
 * 0 for an empty one, the lowest first.
 */
export function findSurplus<Piece extends Candidate>(
  pieces: readonly Piece[],
  wornGrades: (part: number) => readonly number[],
  playerLevel: number,
): Piece[] {
  const surplus = new Set<Candidate>();
  const groups = new Map<string, Ranked[]>();
  for (const piece of pieces) {
    const rank = wornGrades(piece.equipType).filter((grade) => grade < piece.grade).length;
    if (rank === 0) {
      surplus.add(piece);
      continue;
    }
    const key = piece.level > playerLevel ? `kind ${piece.equipmentId}` : `part ${piece.equipType}`;
    const group = groups.get(key) ?? [];
    group.push({ piece, rank });
    groups.set(key, group);
  }
  for (const group of groups.values()) {
    const places = wornGrades(group[0]!.piece.equipType).length;
    for (const { piece } of thinOut(group, places)) surplus.add(piece);
  }
  return pieces.filter((piece) => surplus.has(piece));
}

/** What is left when the best have taken their places: a piece takes the best place that it improves. */
function thinOut(group: Ranked[], places: number): Ranked[] {
  const sorted = group.sort((one, other) => other.piece.grade - one.piece.grade);
  let free = places;
  let kept = 0;
  while (free > 0 && kept < places && kept < sorted.length) {
    const { rank } = sorted[kept]!;
    free = rank >= free ? free - 1 : rank - 1;
    kept++;
  }
  return sorted.slice(kept);
}
