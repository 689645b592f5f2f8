import { Data } from '#data';

/** The clip of a cart on its way to the right, without extension; null until the tables know the kind. */
export async function guardClip(kind: number): Promise<string | null> {
  const monsterId = Data.getEscortFightConf(kind)?.monsterId;
  const monster = monsterId ? await Data.getMonsterAsync(monsterId) : undefined;
  return monster ? `fight.d/monster/${monster.displayID}/2_stand` : null;
}
