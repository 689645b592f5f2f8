/** Of the words about a formation that works. */
export const effectColor = '#fff5b2';

export const formationClip = (resource: number | string): string => `fight.d/Phalanx/${resource}/0.json`;
