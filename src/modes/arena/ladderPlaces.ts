/** Where somebody stands on the arena's column, and what is drawn for him. Measures in points. */
export interface LadderPlace {
  side: 'left' | 'center' | 'right';
  /** Distance from that side. */
  margin: number;
  y: number;
  decorations: readonly Decoration[];
}

export interface Decoration {
  kind: 'cloud' | 'podium' | 'pedestal' | 'stairs';
  side: 'left' | 'center' | 'right';
  margin: number;
  y: number;
  isMirrored?: boolean;
}

const podium = 3;
const champions = 10;
const stepHeight = 160;
const margins = { cell: 53, pedestal: 73, podium: 25 } as const;

/**
 * The first three share the top, the others climb from side to side; after the best ten come the player and his
 * neighbours, in such an order that he stands on the right.
 */
export function ladderPlaces(count: number, own: number): { places: LadderPlace[]; height: number } {
  const places: LadderPlace[] = [];
  let y = 0;
  for (let position = 0; position < count; position++) {
    if (position < podium) {
      places.push(onPodium(position));
      if (position === podium - 1) y += 400;
      continue;
    }
    const isBest = position < champions;
    const isRight = isBest ? position % 2 === 1 : (position - own) % 2 === 0;
    const side = isRight ? 'right' : 'left';
    const isLast = isBest ? position === champions - 1 : position === count - 1;
    const decorations: Decoration[] = [{ kind: 'pedestal', side, margin: margins.pedestal, y: y + 150 }];
    if (!isLast && position < count - 1)
      decorations.push({ kind: 'stairs', side: 'center', margin: 0, y: y + 210, isMirrored: !isRight });
    const top = y;
    y += isBest && isLast ? 310 : stepHeight;
    if (isBest && isLast) decorations.push({ kind: 'cloud', side: 'center', margin: 0, y });
    places.push({ side, margin: margins.cell, y: top, decorations });
  }
  const height = y + 150;
  if (places.length) addCloud(places, height - 150);
  return { places, height };
}

function onPodium(position: number): LadderPlace {
  if (position > 0)
    return { side: position === 1 ? 'left' : 'right', margin: margins.podium, y: 90, decorations: [] };
  const decorations: Decoration[] = [
    { kind: 'cloud', side: 'center', margin: 0, y: 300 },
    { kind: 'podium', side: 'center', margin: 0, y: 250 },
  ];
  return { side: 'center', margin: 0, y: 50, decorations };
}

function addCloud(places: LadderPlace[], y: number): void {
  const last = places.at(-1)!;
  last.decorations = [...last.decorations, { kind: 'cloud', side: 'center', margin: 0, y }];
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
