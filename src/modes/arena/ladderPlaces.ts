/** Where something stands on the arena's column. Measures in points. */
export interface LadderPlace {
  side: 'left' | 'center' | 'right';
  /** Distance from that side. */
  margin: number;
  y: number;
}

export interface Decoration extends LadderPlace {
  kind: 'cloud' | 'podium' | 'pedestal' | 'stairs';
  isMirrored?: boolean;
}

interface Ladder {
  places: readonly LadderPlace[];
  decorations: readonly Decoration[];
  height: number;
}

const champions = 10;
const stepHeight = 160;
const margins = { cell: 53, pedestal: 73 } as const;
const podiumPlaces: readonly LadderPlace[] = [
  { side: 'center', margin: 0, y: 50 },
  { side: 'left', margin: 25, y: 90 },
  { side: 'right', margin: 25, y: 90 },
];

/**
 * The first three share the top, the others climb from side to side; after the best ten come the player and his
 * neighbours, in such an order that he stands on the right.
 */
export function ladderPlaces(count: number, own: number): Ladder {
  if (count === 0) return { places: [], decorations: [], height: 150 };
  const places = podiumPlaces.slice(0, count);
  const decorations: Decoration[] = [
    { kind: 'cloud', side: 'center', margin: 0, y: 250 },
    { kind: 'podium', side: 'center', margin: 0, y: 200 },
    ...places
      .slice(1)
      .map(({ side, margin, y }) => ({ kind: 'pedestal', side, margin: margin + 20, y: y + 150 }) as const),
  ];
  let y = count < podiumPlaces.length ? 0 : 400;
  for (let position = podiumPlaces.length; position < count; position++) {
    const isBest = position < champions;
    const isRight = isBest ? position % 2 === 1 : (position - own) % 2 === 0;
    const side = isRight ? 'right' : 'left';
    const isLast = isBest ? position === champions - 1 : position === count - 1;
    places.push({ side, margin: margins.cell, y });
    decorations.push({ kind: 'pedestal', side, margin: margins.pedestal, y: y + 150 });
    if (!isLast && position < count - 1)
      decorations.push({ kind: 'stairs', side: 'center', margin: 0, y: y + 210, isMirrored: !isRight });
    y += isBest && isLast ? 310 : stepHeight;
    if (isBest && isLast) decorations.push({ kind: 'cloud', side: 'center', margin: 0, y });
  }
  decorations.push({ kind: 'cloud', side: 'center', margin: 0, y });
  return { places, decorations, height: y + 150 };
}

/** What the player may do with somebody: nothing with those far above him, nor with himself. */
export function actionFor(
  position: number,
  own: number,
  ownRank: number,
  count: number,
): 'challenge' | 'crush' | null {
  if (position === own) return null;
  if (position > own) return 'crush';
  const reach = own === count - 1 ? 4 : 3;
  return ownRank > champions && own - position > reach ? null : 'challenge';
}
