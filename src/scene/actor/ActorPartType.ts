/** The clips of which a figure is put together. */
export const ActorPartType = {
  BODY: 1,
  WINGS: 2,
  WEAPON: 3,
  BLADE: 4,
  SHADOW: 5,
  HORSE: 6,
  ARTIFACT: 7,
  BUFF: 8,
  FLY_WHEEL: 9,
  SHIELD: 10,
} as const;

/** Folders under "fight.d/"; that of a body depends on whose it is. */
export const partFolders: Readonly<Record<number, string | undefined>> = {
  [ActorPartType.WINGS]: 'wings',
  [ActorPartType.WEAPON]: 'weapon',
  [ActorPartType.BLADE]: 'blade',
  [ActorPartType.SHADOW]: 'shadow',
  [ActorPartType.HORSE]: 'horse',
  [ActorPartType.ARTIFACT]: 'horse',
  [ActorPartType.BUFF]: 'effect',
  [ActorPartType.FLY_WHEEL]: 'flyWheel',
  [ActorPartType.SHIELD]: 'shield',
};
